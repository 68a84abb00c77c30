/** The nine tiers of ranked play: plaques of 180 × 180 units and their names. */
import { emoji } from './emoji';
import { type Drawings, drawing } from './sheet';
import { group, linear, linearAlong, path, place, shadow, word } from './svg';
import { gem, sparkle } from './treasure';

interface Material {
  light: string;
  middle: string;
  dark: string;
  field: [string, string];
}

const bronze: Material = {
  light: '#f6cda9',
  middle: '#b8693c',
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

function plaque({ light, middle, dark, field }: Material, wings: number, emblem: string): string {
  const metal = linearAlong([0, 0, 1, 1], light, [middle, 0.4], [dark, 0.75], middle);
  const side = (flip: number) =>
    `<g transform="scale(${flip} 1)">${Array.from({ length: wings }, (_, i) =>
      place(
        path('M0 0 C14 -20 34 -20 42 -36 C46 -12 30 12 0 14Z', {
          fill: metal,
          stroke: dark,
          strokeWidth: 1.8,
        }),
        44 - i * 4,
        -16 + i * 24,
        0.95 - i * 0.14,
        i * 16,
      ),
    ).join('')}</g>`;
  return group(
    place(
      side(1) +
        side(-1) +
        path(shield, { fill: metal, stroke: dark, strokeWidth: 3, strokeLinejoin: 'round' }) +
        place(path(shield, { fill: linear(...field), stroke: dark, strokeWidth: 2.5 }), 0, 1, 0.8) +
        place(
          path('M-52 -56 H-20 L0 -66 L20 -56 H52 V-20 C20 -34 -20 -34 -52 -20Z', {
            fill: '#ffffff',
            opacity: 0.16,
          }),
          0,
          1,
          0.78,
        ) +
        emblem,
      90,
      90,
      1.03,
    ),
    { filter: shadow(3, 3, '#1a0d06', 0.5) },
  );
}

/** As many stars as the tier is high. */
const stars = (count: number, fill: string) =>
  Array.from({ length: count }, (_, i) =>
    sparkle((i - (count - 1) / 2) * 25, count === 3 && i === 1 ? -12 : 2, 14, fill),
  ).join('');

const tiers: ReadonlyArray<[name: string, plaque: string]> = [
  ['倔强青铜', plaque(bronze, 0, stars(1, '#ffe0c2'))],
  ['不屈白银', plaque(silver, 0, stars(2, '#ffffff'))],
  ['荣耀黄金', plaque(gold, 1, stars(3, '#fff3b8'))],
  ['尊贵铂金', plaque(platinum, 1, place(gem(), 0, 0, 0.5))],
  ['流光翡翠', plaque(jade, 2, emoji('four-leaf-clover', 0, 0, 58))],
  ['永恒钻石', plaque(diamond, 2, place(gem(), 0, -1, 0.66))],
  ['最强王者', plaque(crimson, 3, emoji('crown', 0, -2, 68))],
  ['无敌雀神', plaque(violet, 3, emoji('phoenix-bird', 0, -1, 70))],
  ['独孤求败', plaque(night, 3, emoji('crossed-swords', 0, 0, 64))],
];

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
  tiers.flatMap(([text, svg], i) => [
    [`rank/${i + 1}`, drawing(180, 180, svg)],
    [`rank-name/${i + 1}`, drawing(260, 60, name(text))],
  ]),
);
