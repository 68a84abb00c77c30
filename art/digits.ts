/** Digits as pictures, for numbers that change often or fly about. A frame is named `font/<font>/<character>`. */
import { type Drawings, drawing } from './sheet';
import { linear, shadow, word } from './svg';

interface Look {
  /**
   * The string is walked by code point, so each sign must be a single code point to get one frame;
   * a sign listed twice would write the same key again.
   */
  characters: string;
  size: number;
  fill: string;
  edge: string;
}

const sums = '+-0123456789.万亿';

/**
 * The key becomes the middle part of the frame name. `reward` holds the sign × where `win` and
 * `crit` hold the letter x, so a caller has to ask for the exact character of its font.
 */
const fonts: Record<string, Look> = {
  /** Sums won, gold, and lost, blue-grey. */
  win: { characters: `x${sums}`, size: 52, fill: linear('#fffbe0', '#ffd95c', '#f19a1c'), edge: '#7a2408' },
  lose: { characters: sums, size: 52, fill: linear('#f4fbff', '#b4cbdc', '#7d98b0'), edge: '#1f3244' },
  crit: {
    characters: 'x0123456789',
    size: 72,
    fill: linear('#fff6b8', '#ff9a3c', '#d62a1a'),
    edge: '#4a0a08',
  },
  reward: {
    characters: '×0123456789.万亿',
    size: 64,
    fill: linear('#ffffff', '#ffe27a', '#ffb02e'),
    edge: '#8a3008',
  },
  count: {
    characters: '0123456789',
    size: 60,
    fill: linear('#ffffff', '#ffe9b0', '#f3b64a'),
    edge: '#3b1c10',
  },
  'count-off': {
    characters: '0123456789',
    size: 60,
    fill: linear('#f2efe9', '#b9b1a5', '#8f877b'),
    edge: '#3d3833',
  },
  place: {
    characters: '0123456789未上榜',
    size: 40,
    fill: linear('#fff6d8', '#d8b070', '#a8752f'),
    edge: '#4a2a14',
  },
  'place-top': {
    characters: '0123456789',
    size: 48,
    fill: linear('#fffbe0', '#ffcf45', '#ee8312'),
    edge: '#7a1a08',
  },
};

function digits(name: string, { characters, size, fill, edge }: Look): Drawings {
  const drawings: Drawings = {};
  for (const character of characters) {
    // Box and outline grow with the size to leave room around the sign: size 52 gives 70.2 × 67.6,
    // drawn as 70 × 68, with an outline of 8.32.
    const width = size * 1.35;
    const height = size * 1.3;
    const svg = word(character, width / 2, height / 2, size, 'black', {
      fill,
      stroke: edge,
      strokeWidth: size * 0.16,
      strokeLinejoin: 'round',
      paintOrder: 'stroke',
      filter: shadow(1.5, 1, '#000000', 0.35),
    });
    drawings[`font/${name}/${character}`] = {
      ...drawing(Math.round(width), Math.round(height), svg),
      trim: true,
    };
  }
  return drawings;
}

/**
 * Built once as the module loads, and nested by font: `numberFonts.count` holds `font/count/0` to
 * `font/count/9`.
 */
export const numberFonts = Object.fromEntries(
  Object.entries(fonts).map(([name, look]) => [name, digits(name, look)]),
);
