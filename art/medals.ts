/** What a call is written on: a medal for each kind of call, and the richest for a win. */
import { gold } from './metal';
import { type Drawings, drawing } from './sheet';
import { around, circle, linear, path, place, radial } from './svg';

const SIZE = 240;

const medal = (svg: string) => drawing(SIZE, SIZE, place(svg, SIZE / 2, SIZE / 2));

/** Polished stone in a golden setting. */
const stone = (r: number, light: string, dark: string) =>
  circle(0, 0, r, { fill: gold }) +
  circle(0, 0, r - 6, { fill: radial([0.5, 0.35, 0.7], light, dark), stroke: '#5a3208', strokeWidth: 1.5 }) +
  circle(0, 0, r - 14, { fill: 'none', stroke: '#ffe7a3', strokeWidth: 1.6, opacity: 0.7 });

const studded = (light: string, dark: string) =>
  around(24, circle(0, -99, 9, { fill: linear('#fff1bd', '#d79a32') })) + stone(100, light, dark);

const blossom =
  around(5, circle(0, -58, 52, { fill: gold })) +
  around(5, circle(0, -58, 47, { fill: linear('#ffc4d6', '#e0608e') })) +
  circle(0, 0, 70, { fill: radial([0.5, 0.5, 0.5], ['#9c2a5c', 0.55], ['#d9558a', 1, 0]) });

const petal = (length: number, fill: string) =>
  path(`M-21 -78 Q-20 ${14 - length} 0 ${-length} Q20 ${14 - length} 21 -78Z`, {
    fill,
    stroke: '#a8640e',
    strokeWidth: 1.2,
  });

/** A sun of golden lotus petals. */
const sun =
  around(16, petal(115, linear('#fff6c8', '#e9a02a'))) +
  around(16, petal(103, linear('#ffffe8', '#ffcf55')), 11.25) +
  stone(86, '#ffb53a', '#b8480a');

export const medals: Drawings = {
  'medal/jade': medal(studded('#3fbf8c', '#0b4f3c')),
  'medal/lapis': medal(studded('#5b8fe0', '#1a2f74')),
  'medal/blossom': medal(blossom),
  'medal/sun': medal(sun),
};
