/** The tile backs that are sold: a stone, and what is inlaid in its middle. For the shop's pictures and the table. */
import type { Shades } from './metal';
import { around, circle, ellipse, mirrored, path, place, rect } from './svg';

/**
 * Pairs the three shades of each back's stone with an inlay, listed by number. The inlays are
 * strings of SVG laid out around the origin, so that whoever draws a tile can place and scale
 * them.
 */
const gilt = '#ffe3a0';
const line = (strokeWidth: number, stroke = gilt) => ({
  fill: 'none',
  stroke,
  strokeWidth,
  strokeLinecap: 'round',
});

/**
 * The fish lies to the right of the origin, from about x = -10 to x = 43, which is why the record
 * moves it 14 to the left.
 */
export const koi = (fill: string, spot: string) =>
  path('M4 -46 C30 -44 40 -14 28 12 C24 22 18 28 12 32 C18 14 14 -4 2 -16 C-10 -26 -10 -44 4 -46Z', {
    fill,
  }) +
  path('M14 28 C22 36 22 46 18 54 C14 46 10 42 8 38 C2 40 -4 40 -10 38 C-2 32 6 28 14 28Z', { fill }) +
  path('M28 -30 L43 -30 L33 -16Z M2 -18 L-6 -4 L10 -8Z', { fill }) +
  ellipse(20, -18, 6, 9, { fill: spot }) +
  circle(4, -37, 2.4, { fill: '#7a1410' });

const star =
  around(4, path('M0 -34 L7 -7 L0 0 L-7 -7Z', { fill: '#e9b84f' })) +
  around(4, path('M0 -20 L4 -5 L0 0 L-4 -5Z', { fill: gilt }), 45) +
  rect(-42, -59, 84, 118, 9, line(2.5, '#e9b84f'));

const leaf = path('M0 0 C8 -8 24 -8 34 0 C24 5 8 5 0 0Z', { fill: '#f2fbd2' });
/**
 * Three pieces of 31 at steps of 34 leave gaps of 3 for the joints. Only the leaves are mirrored,
 * as the stem is already symmetrical.
 */
const bamboo =
  [-50, -16, 18].map((y) => rect(-5, y, 10, 31, 4, { fill: '#f2fbd2' })).join('') +
  mirrored(place(leaf, 6, -18, 1, -34) + place(leaf, 6, 16, 0.9, -20));

const cloud =
  mirrored(
    path(
      'M0 -22 C8 -36 28 -28 24 -12 C44 -14 46 16 24 16 C12 16 12 2 22 2 M24 16 C16 26 6 24 0 32',
      line(5.5),
    ),
  ) + circle(0, -4, 5, { fill: gilt });

export const tileBacks: Record<number, { shades: Shades; inlay: string }> = {
  4202: {
    shades: { light: '#f4705a', middle: '#d2382a', dark: '#a8201a' },
    inlay: place(koi(gilt, '#f0604a'), -14, -2),
  },
  4203: { shades: { light: '#5a5864', middle: '#2e2c35', dark: '#17161b' }, inlay: star },
  4204: { shades: { light: '#a9d86e', middle: '#6fae3e', dark: '#478a2e' }, inlay: bamboo },
  4205: { shades: { light: '#b496ea', middle: '#7f58c8', dark: '#5a38a0' }, inlay: cloud },
};
