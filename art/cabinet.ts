/** The furniture of the shop and the backpack, and the cards on which offers show their goods. */
import { edged, gold, type Shades } from './metal';
import { type Drawings, drawing, stretchy } from './sheet';
import {
  around,
  circle,
  ellipse,
  group,
  linear,
  linearAlong,
  mask,
  path,
  place,
  radial,
  rect,
  shadow,
  word,
} from './svg';
import { crimson, emerald, violet } from './vessels';

/**
 * Draws the shop's furnishings and the cards behind goods as SVG, and gathers them in two tables,
 * `wares` and `cabinet`. Card backgrounds and valance flaps are functions of three shades, so one
 * shape serves several colours; the other pieces are fixed strings made once at load. The tables
 * wrap each piece in a drawing whose size has to match the coordinates used in the piece.
 */
const windows: Record<string, Shades> = {
  blue: { light: '#3f8fd6', middle: '#1f559c', dark: '#122a5c' },
  red: { light: '#e2573c', middle: '#ab2620', dark: '#5c1010' },
  purple: { light: '#9468dc', middle: violet.dark, dark: '#22104c' },
  jade: { light: '#38a884', middle: '#176c53', dark: '#08382c' },
};

/**
 * The gradient runs from dark to light, with the middle shade at 0.4. The thin inner line has its
 * corners end at 6 + 9 = 15, inside the 18 that `wares` gives to `stretchy`.
 */
const lacquer = ({ light, middle, dark }: Shades) =>
  edged(0, 0, 96, 128, 14, linear(dark, [middle, 0.4], light), gold, 2.5) +
  rect(6, 6, 84, 116, 9, { fill: 'none', stroke: '#ffe7a3', strokeWidth: 1, opacity: 0.35 });

/** Rays that fade, behind goods. */
const light =
  group(place(around(16, path('M0 0 L-13 -128 H13Z', { fill: '#fff3c4' })), 128, 128), {
    mask: mask(circle(128, 128, 128, { fill: radial([0.5, 0.5, 0.5], '#777', '#000') })),
  }) + circle(128, 128, 100, { fill: radial([0.5, 0.5, 0.5], ['#fff6d8', 0, 0.6], ['#fff6d8', 1, 0]) });

/** One flap of the valance along the upper edge; they hang side by side. */
function flap({ light, middle, dark }: Shades): string {
  // Left open so that it can be stroked as the hem alone; adding V0 H0Z closes it into the whole
  // flap. Both ends lie at y = 78, so neighbours meet. The curve dips to 94.5 and its shadow, 7
  // lower, to 101.5, which fits the height of 106.
  const hem = 'M0 78 C14 100 82 100 96 78';
  return (
    path(`${hem} V0 H0Z`, { fill: '#000', opacity: 0.35, transform: 'translate(0 7)' }) +
    path(`${hem} V0 H0Z`, { fill: linear(dark, [middle, 0.75], light) }) +
    path(`${hem} V0 H0Z`, {
      fill: linearAlong(
        [0, 0, 1, 0],
        ['#000', 0, 0.3],
        ['#000', 0.35, 0],
        ['#000', 0.65, 0],
        ['#000', 1, 0.3],
      ),
    }) +
    path(hem, { fill: 'none', stroke: '#f3c455', strokeWidth: 3.5 }) +
    rect(0, 0, 96, 5, 0, { fill: gold })
  );
}

/**
 * The colours change only from left to right, so copies stacked on top of each other join without
 * a seam.
 */
const column =
  rect(0, 0, 270, 64, 0, { fill: linearAlong([0, 0, 1, 0], '#1c0c07', ['#3a1c10', 0.5], '#28120a') }) +
  rect(256, 0, 14, 64, 0, { fill: linearAlong([0, 0, 1, 0], '#5a2f1c', '#9a5c34', '#3a1c10') }) +
  rect(254, 0, 2.5, 64, 0, { fill: '#e9b84f' });

/** A round stand of wood with a cushion. */
const stand =
  path('M14 34 V48 C14 84 266 84 266 48 V34Z', {
    fill: linearAlong([0, 0, 1, 0], '#2a130c', '#8a4f2d', '#2a130c'),
  }) +
  ellipse(140, 34, 126, 27, { fill: gold }) +
  ellipse(140, 32, 116, 22, { fill: radial([0.5, 0.45, 0.6], '#f0604a', '#7a1512') });

/** A seal with a jagged edge, for what comes on top. */
const burst = place(
  group(
    around(14, path('M-10 -38 L0 -49 L10 -38Z', { fill: '#ffd766' })) + circle(0, 0, 40, { fill: gold }),
    {
      filter: shadow(2, 2),
    },
  ) + circle(0, 0, 36.5, { fill: linear('#ff6a4c', '#b81c18') }),
  54,
  53,
);

/** A bill under a magnifying glass. */
const orders = group(
  rect(14, 6, 50, 64, 6, { fill: linear('#fffdf4', '#ecdcb8'), stroke: '#a8814c', strokeWidth: 1.5 }) +
    path('M23 20 H55 M23 31 H55 M23 42 H38', { stroke: '#c4382a', strokeWidth: 4, strokeLinecap: 'round' }) +
    path('M64 58 L76 71', { stroke: '#8a4f2d', strokeWidth: 8, strokeLinecap: 'round' }) +
    circle(54, 48, 15, { fill: '#bfe8ff', fillOpacity: 0.75, stroke: gold, strokeWidth: 5 }),
  { filter: shadow(2, 2) },
);

/**
 * Painting the stroke first puts the fill over its inner half: only 2.5 of the 5 units show,
 * outside the strokes of the characters, which stay as thick as the font has them.
 */
const buttonWord = (text: string) =>
  drawing(
    120,
    56,
    word(text, 60, 28, 36, 'title', {
      fill: '#fffdf4',
      stroke: '#9a4208',
      strokeWidth: 5,
      strokeLinejoin: 'round',
      paintOrder: 'stroke',
    }),
  );

/**
 * An entry added to `windows` becomes a card here by itself, under 'ware/' and its name.
 */
export const wares: Drawings = {
  ...Object.fromEntries(
    Object.entries(windows).map(([name, shades]) => [`ware/${name}`, stretchy(96, 128, 18, lacquer(shades))]),
  ),
  'ware/light': drawing(256, 256, light),
  'ware/burst': drawing(108, 108, burst),
};

/**
 * In the jade flap the two shades after the spread replace those of `emerald`; placed before it,
 * they would be overwritten.
 */
export const cabinet: Drawings = {
  'cabinet/flap-red': drawing(96, 106, flap(crimson)),
  'cabinet/flap-jade': drawing(96, 106, flap({ ...emerald, light: '#3fb488', middle: '#1c7a5c' })),
  'cabinet/column': drawing(270, 64, column),
  'cabinet/stand': drawing(280, 84, stand),
  'cabinet/orders': drawing(84, 84, orders),
  'cabinet/use': buttonWord('使用'),
  'cabinet/take-off': buttonWord('卸下'),
};
