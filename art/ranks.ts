/** The nine tiers of ranked play: plaques and their names. */
import * as borne from './rankEmblems';
import { type Drawings, drawing } from './sheet';
import {
  circle,
  group,
  lifted,
  linear,
  linearAlong,
  mirrored,
  path,
  place,
  radial,
  shadow,
  word,
} from './svg';
import { gem, ingot, sparkle } from './treasure';

/**
 * light, middle and dark make the metal of frame and feathers; field colours the face inside it.
 */
interface Material {
  light: string;
  middle: string;
  dark: string;
  /**
   * The first is the middle of the face and the second its rim; the first also shades the jewel at
   * the top.
   */
  field: [string, string];
}

const bronze: Material = {
  light: '#f6cda9',
  middle: '#d48a52',
  dark: '#5c2a12',
  field: ['#8f5230', '#4a2210'],
};
const silver: Material = {
  light: '#ffffff',
  middle: '#a9b8c8',
  dark: '#42536a',
  field: ['#74879c', '#34465c'],
};
const gold: Material = {
  light: '#fff3b8',
  middle: '#f0b23c',
  dark: '#8a4f0c',
  field: ['#c97c1a', '#6e3a08'],
};
const platinum: Material = {
  light: '#f4fffc',
  middle: '#9fd3cf',
  dark: '#2f6a70',
  field: ['#4f9aa0', '#1c4d58'],
};
const jade: Material = {
  light: '#d4ffe8',
  middle: '#3fb488',
  dark: '#0b5640',
  field: ['#1f9b75', '#073f30'],
};
const diamond: Material = {
  light: '#f0fbff',
  middle: '#7cc4f5',
  dark: '#1c4f96',
  field: ['#3d8fdd', '#163a7c'],
};
/**
 * Shares its metal with violet and night: the three highest tiers are told apart by field, emblem
 * and stars.
 */
const crimson: Material = {
  light: '#fff1bd',
  middle: '#f3c455',
  dark: '#9a5d12',
  field: ['#d8402f', '#6d1210'],
};
const violet: Material = {
  light: '#fff1bd',
  middle: '#f3c455',
  dark: '#9a5d12',
  field: ['#8a5fd0', '#3a1c78'],
};
const night: Material = {
  light: '#fff1bd',
  middle: '#f3c455',
  dark: '#9a5d12',
  field: ['#4a4458', '#131118'],
};

const shield = 'M0 -66 L20 -56 H52 V4 C52 36 26 54 0 68 C-26 54 -52 36 -52 4 V-56 H-20Z';

const star = 'M0 -10 L2.9 -3.6 L9.5 -3.1 L4.6 1.6 L5.9 8.1 L0 4.8 L-5.9 8.1 L-4.6 1.6 L-9.5 -3.1 L-2.9 -3.6Z';

/** Of 180 × 180 units. Every three tiers have the same number of feathers, and count one to three stars. */
function plaque({ light, middle, dark, field }: Material, emblem: string, index: number): string {
  const metal = linearAlong([0, 0, 1, 1], light, [middle, 0.4], [dark, 0.85], middle);
  const bright = { fill: linear(light, middle), stroke: dark, strokeWidth: 1.6, strokeLinejoin: 'round' };
  // Index 0 to 2 gives two feathers, 3 to 5 three and 6 to 8 five. Each further one sits lower and
  // nearer the middle, is smaller and turns 13 degrees more: the fifth is at (30, 36), scaled by
  // 0.62 and turned by 52.
  const feathers = Array.from({ length: [2, 3, 5][Math.floor(index / 3)] }, (_, i) =>
    place(
      path('M0 0 C14 -20 32 -22 40 -42 C48 -14 30 12 0 14Z', bright),
      42 - i * 3,
      -24 + i * 15,
      0.98 - i * 0.09,
      i * 13,
    ),
  );
  const count = 1 + (index % 3);
  const stars = Array.from({ length: count }, (_, i) => {
    // Counts from the middle of the row: two stars get -0.5 and 0.5, three get -1, 0 and 1. The
    // outer ones of three therefore sit at x -21 and 21 and at y 54 against 61, following the
    // shield's pointed foot.
    const side = i - (count - 1) / 2;
    return place(
      path(star, { ...bright, fill: linear('#fffbe0', '#ffc23a') }),
      side * 21,
      61 - Math.abs(side) * 7,
      1.1,
    );
  });
  const face = radial([0.5, 0.42, 0.62], field[0], field[1]);
  // Reversing the feathers paints the first and largest last, on top of the others; the shield
  // then covers their roots. An emblem of about 120 units shrinks to some 82, within the face's
  // width of 85.
  return group(
    place(
      mirrored(feathers.reverse().join('')) +
        path(shield, { fill: metal, stroke: dark, strokeWidth: 2.4, strokeLinejoin: 'round' }) +
        place(path(shield, { fill: 'none', stroke: light, strokeWidth: 1.2, opacity: 0.8 }), 0, 0, 0.95) +
        place(path(shield, { fill: face, stroke: dark, strokeWidth: 2.5 }), 0, 1, 0.82) +
        mirrored(circle(47, -50.5, 2.6, bright) + circle(47, 4, 2.6, bright)) +
        path('M0 -76 L9 -63 L0 -52 L-9 -63Z', { ...bright, fill: linear(light, field[0]) }) +
        lifted(place(emblem, 0, -4, 0.68)) +
        stars.join(''),
      90,
      90,
      1.02,
    ),
    { filter: shadow(3, 2.5, '#1a0d06', 0.5) },
  );
}

/**
 * Position is rank: it sets the picture's number, the feathers and the stars, so a tier put in
 * between renumbers and redecorates those after it.
 */
const tiers: ReadonlyArray<[name: string, material: Material, emblem: string]> = [
  ['倔强青铜', bronze, borne.cash],
  ['不屈白银', silver, borne.silverIngot],
  ['荣耀黄金', gold, ingot() + sparkle(36, -38, 13)],
  ['尊贵铂金', platinum, borne.lotus],
  ['流光翡翠', jade, borne.jadeRing],
  ['永恒钻石', diamond, place(gem(), 0, 4, 1.12)],
  ['最强王者', crimson, borne.crown],
  ['无敌雀神', violet, borne.phoenix],
  ['独孤求败', night, borne.swords],
];

/**
 * Built once and used twice: scaled by 0.6 to 108 for the small pictures, and at the full 180 on
 * the large sheets.
 */
const plaques = tiers.map(([, material, emblem], i) => plaque(material, emblem, i));

/**
 * With paintOrder 'stroke' the outline lies beneath the letters; otherwise its inner half, 3.5
 * units, would eat into them.
 */
function name(text: string): string {
  return word(text, 130, 30, 46, 'title', {
    fill: linear('#fffdee', '#ffe08a', '#f5a32b'),
    stroke: '#5a1a0a',
    strokeWidth: 7,
    strokeLinejoin: 'round',
    paintOrder: 'stroke',
  });
}

/** "rank/1" to "rank/9" and "rank-name/1" to "rank-name/9". */
export const rankDrawings: Drawings = Object.fromEntries(
  tiers.flatMap(([text], i) => [
    [`rank/${i + 1}`, drawing(108, 108, place(plaques[i], 0, 0, 0.6))],
    [`rank-name/${i + 1}`, drawing(260, 60, name(text))],
  ]),
);

/** A player sees only their own tier large, so each has a sheet to itself. */
export const largeRankSheets: Record<string, Drawings> = Object.fromEntries(
  plaques.map((svg, i) => [`rank-${i + 1}`, { [`rank-large/${i + 1}`]: drawing(180, 180, svg) }]),
);
