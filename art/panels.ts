/** Panels, ribbons, rows, strips and the other surfaces that the interface lays things on. */
import { colours } from '../src/core/ui/kit/colours';
import { corners, edged, glass, gold, notched, paper, wood } from './metal';
import { bar, type Drawings, drawing, stretchy } from './sheet';
import { blur, circle, group, linear, linearAlong, path, radial, rect, shadow } from './svg';

/** Warm paper in a frame of lacquered wood and gold. The outer 20 units hold its shadow. */
function paperPanel(size: number, frame: number, ornament: number): string {
  // The canvas without the 20 units of shadow on each side. Every rectangle below covers the one
  // before and leaves only a rim of it to be seen, with a smaller radius to keep the corners
  // parallel. For 260 and a frame of 16, gold shows from 20, wood from 22.5, gold again from 36
  // and paper from 38. The meanders start at 49 and end at 83, within the border of 100 that the
  // large panel declares; a larger ornament or frame must stay within it too.
  const inner = size - 40;
  return (
    rect(20, 26, inner, inner, 30, { fill: '#000', opacity: 0.5, filter: blur(7) }) +
    rect(20, 20, inner, inner, 30, { fill: gold }) +
    rect(22.5, 22.5, inner - 5, inner - 5, 27.5, { fill: wood }) +
    rect(24, 24, inner - 8, inner - 8, 26, {
      fill: 'none',
      stroke: '#c98a5c',
      strokeWidth: 1.5,
      opacity: 0.55,
    }) +
    rect(20 + frame, 20 + frame, inner - frame * 2, inner - frame * 2, 19, { fill: gold }) +
    rect(22 + frame, 22 + frame, inner - frame * 2 - 4, inner - frame * 2 - 4, 17, { fill: paper }) +
    // The frame throws a little shade on the paper.
    rect(23.5 + frame, 23.5 + frame, inner - frame * 2 - 7, inner - frame * 2 - 7, 16, {
      fill: 'none',
      stroke: linear(['#8a5a2c', 0, 0.45], ['#8a5a2c', 0.3, 0.12], ['#8a5a2c', 1, 0.1]),
      strokeWidth: 4,
    }) +
    corners(33 + frame, 33 + frame, inner - frame * 2 - 26, inner - frame * 2 - 26, ornament, '#d9b26a')
  );
}

/** A title on a jade ribbon whose ends fold back behind it. */
function ribbon(): string {
  // The x is the outer tip, and a flip of -1 mirrors the tail inwards from there. The left one
  // spans 6 to 52, the right one 254 to 208.
  const tail = (x: number, flip: number) =>
    `<g transform="translate(${x} 0) scale(${flip} 1)">${
      path('M0 26 H46 V84 H0 L16 55 Z', { fill: linear('#157257', '#0a3f30') }) +
      path('M46 84 L30 74 H46Z', { fill: '#062a20' }) +
      path('M2.5 29.5 H46 M3 80.5 H44', { stroke: '#d9a441', strokeWidth: 2, opacity: 0.8 })
    }</g>`;
  // The tails come first, so the ribbon, which starts at 34, hides their inner ends. One filter on
  // the group gives the whole outline a single shadow.
  return group(
    tail(6, 1) +
      tail(254, -1) +
      rect(34, 8, 192, 66, 12, { fill: gold }) +
      rect(36.5, 10.5, 187, 61, 10, { fill: linear(['#3fb389', 0], ['#1d8464', 0.5], ['#0f5a45', 1]) }) +
      rect(40, 12, 180, 20, 8, { fill: linear(['#ffffff', 0, 0.32], ['#ffffff', 1, 0]) }) +
      rect(42, 16, 176, 50, 6, { fill: 'none', stroke: '#f1d083', strokeWidth: 1.4, opacity: 0.75 }),
    { filter: shadow(4, 3.5, '#1a0d06', 0.45) },
  );
}

/** A sheet of paper to lay a thing on: a shop cell, a prop, a record. */
function card(top: string, bottom: string, edge: string): string {
  // The blurred shade lies 5 units lower than the sheet, so it shows mainly along the foot. edged
  // keeps its line inside the given box, so the sheet ends exactly at 95 and 94.
  return (
    rect(6, 9, 88, 88, 15, { fill: '#5a3516', opacity: 0.3, filter: blur(2.5) }) +
    edged(5, 4, 90, 90, 16, linear(top, bottom), edge, 2.4) +
    rect(8.5, 7.5, 83, 83, 12.5, { fill: 'none', stroke: '#ffffff', strokeWidth: 1.6, opacity: 0.75 })
  );
}

/** A thing to win or own stands in it, 150 × 176 with room for its count at the bottom. */
function propCard(): string {
  // The dark foot for the count is a path, because only its lower corners are round. Their radius
  // of 16 repeats that of the face above, whose lower edge is also 165.5; change one and the other
  // must follow, or the foot sticks out.
  return (
    rect(7, 11, 136, 162, 18, { fill: '#4a2a10', opacity: 0.35, filter: blur(3.5) }) +
    rect(5, 4, 140, 164, 18, { fill: gold }) +
    rect(7.5, 6.5, 135, 159, 16, { fill: linear('#fffaf0', '#f8e6c0', '#efcf95') }) +
    rect(11, 10, 128, 112, 12, { fill: radial([0.5, 0.45, 0.62], '#ffffff', ['#fdf0cf', 0.6], '#f5dca6') }) +
    path('M7.5 128 H142.5 V149.5 A16 16 0 0 1 126.5 165.5 H23.5 A16 16 0 0 1 7.5 149.5Z', {
      fill: linear('#7a4526', '#4c2716'),
    }) +
    path('M7.5 128 H142.5', { stroke: '#f0c766', strokeWidth: 2 })
  );
}

function medalPlaque(): string {
  // Twenty-four points, 15 degrees apart, lie by turns 74 and 66 from the middle, which gives
  // twelve blunt teeth. Sine for x and minus cosine for y put the first point at the top and go
  // clockwise: 80 4, then 97.1 14.2. Joined by L, they need only the M in front and the Z behind
  // to form a closed path.
  const points = Array.from({ length: 24 }, (_, i) => {
    const r = i % 2 ? 66 : 74;
    const a = (i * Math.PI) / 12;
    return `${(80 + r * Math.sin(a)).toFixed(1)} ${(78 - r * Math.cos(a)).toFixed(1)}`;
  }).join('L');
  return group(
    path(`M${points}Z`, { fill: gold, stroke: '#8a5a16', strokeWidth: 2, strokeLinejoin: 'round' }) +
      circle(80, 78, 58, { fill: linear('#8a4f2d', '#3b1c10') }) +
      circle(80, 78, 58, { fill: 'none', stroke: '#ffe7a3', strokeWidth: 2.5 }) +
      circle(80, 78, 51, { fill: 'none', stroke: '#d9a441', strokeWidth: 1.5, opacity: 0.8 }),
    { filter: shadow(3, 3, '#1a0d06', 0.5) },
  );
}

/**
 * Shared by the strip and by the cover over its ends. The cover is solid for the first 15 percent
 * and then clears; with another colour than the strip's it would show as a patch instead of hiding
 * the text.
 */
const MARQUEE = '#24130d';

/**
 * A radius of 17 is half the height of 34, so the ends are full half circles.
 */
const marquee = () => rect(1, 3, 298, 34, 17, { fill: MARQUEE, stroke: '#b98a3a', strokeWidth: 1.4 });

/** Lies over each end of the marquee's text, so that characters fade there. */
const marqueeEnd = () =>
  rect(0, 0, 44, 28, 0, { fill: linearAlong([0, 0, 1, 0], [MARQUEE, 0.15], [MARQUEE, 1, 0]) });

/**
 * The tail hangs at the lower left, from x 46 to its tip at 30. The first of the borders given for
 * 'panel/bubble' is that same 46, so a moved tail needs another border as well. Box and tail are
 * one path, so the outline runs on without a seam between them.
 */
function bubble(): string {
  return path(
    'M30 10 H90 A22 22 0 0 1 112 32 V46 A22 22 0 0 1 90 68 H46 L30 84 L32 68 H30 A22 22 0 0 1 8 46 V32 A22 22 0 0 1 30 10Z',
    {
      fill: linear('#fffaf0', '#f6e6c4'),
      stroke: '#c48f3c',
      strokeWidth: 2,
      filter: shadow(3, 3, '#000000', 0.35),
    },
  );
}

/** A row of a list, by its looks: plain, chosen, and the player's own. */
function row(top: string, bottom: string, edge: string): string {
  // The white line lies 3 units inside the box, and its radius is 2.5 smaller, so it follows the
  // coloured edge around the corners.
  return (
    edged(2, 2, 96, 66, 14, linear(top, bottom), edge, 1.8) +
    rect(5, 4.5, 90, 60, 11.5, { fill: 'none', stroke: '#ffffff', strokeWidth: 1.4, opacity: 0.6 })
  );
}

/**
 * Width and height must agree with the numbers inside each drawing, and the border after them must
 * hold whatever may not be stretched. The pill's round ends take 28 units and its border is 30;
 * 'panel/line' fades over the first 42 of 120 and its border is 50, so only its even middle is
 * pulled. Names count as well: index.ts picks 'panel/card-jade', 'panel/marquee' and
 * 'panel/marquee-end' by name for the loading sheet.
 */
export const panels: Drawings = {
  'panel/large': stretchy(260, 260, 100, paperPanel(260, 16, 34)),
  'panel/small': stretchy(200, 200, 80, paperPanel(200, 11, 22)),
  'panel/ribbon': bar(260, 92, 90, ribbon()),
  'panel/glass': stretchy(
    72,
    72,
    26,
    edged(2, 2, 68, 68, 18, glass, '#c9953f', 1.6) +
      rect(5, 5, 62, 62, 15.5, { fill: 'none', stroke: '#ffe7a3', strokeWidth: 1, opacity: 0.16 }),
  ),
  'panel/pill': bar(96, 56, 30, edged(2, 2, 92, 52, 26, glass, '#c9953f', 1.6)),
  'panel/card': stretchy(100, 100, 32, card('#fffdf6', '#f6e5c2', '#cfa258')),
  'panel/card-chosen': stretchy(100, 100, 32, card('#fff6d6', '#ffdf93', '#f08a1c')),
  'panel/card-jade': stretchy(100, 100, 32, card('#e9fbf1', '#b6e6cf', '#2f9c78')),
  'panel/card-dark': stretchy(
    100,
    100,
    32,
    edged(5, 4, 90, 90, 16, linear('#5d3420', '#321a10'), '#c9953f', 2) +
      rect(8, 7, 84, 84, 13, { fill: 'none', stroke: '#ffe7a3', strokeWidth: 1, opacity: 0.25 }),
  ),
  'panel/inset': stretchy(
    64,
    64,
    22,
    edged(1, 1, 62, 62, 15, linear('#e6cfa2', '#f1dfba'), '#c9a468', 1.5) +
      path('M4 18 A13 13 0 0 1 17 4 H47 A13 13 0 0 1 60 18', {
        fill: 'none',
        stroke: '#9c7238',
        strokeWidth: 2.5,
        opacity: 0.35,
      }),
  ),
  'panel/row': stretchy(100, 70, 26, row('#fffbf0', '#f7e8c9', '#dcb97c')),
  'panel/row-own': stretchy(100, 70, 26, row('#fff0c2', '#ffd880', '#e8931f')),
  'panel/row-head': stretchy(
    100,
    52,
    20,
    edged(2, 2, 96, 48, 12, linear('#2b8f70', '#125b46'), '#d9a441', 1.6),
  ),
  'panel/input': stretchy(
    72,
    60,
    22,
    edged(2, 2, 68, 56, 14, linear('#f3e3c0', '#fffaf0'), '#b98a45', 2) +
      path('M7 16 A10 10 0 0 1 17 6.5 H55 A10 10 0 0 1 65 16', {
        fill: 'none',
        stroke: '#8a6229',
        strokeWidth: 2,
        opacity: 0.3,
      }),
  ),
  'panel/prop': drawing(150, 176, propCard()),
  'panel/medal': drawing(160, 160, medalPlaque()),
  'panel/marquee': bar(300, 40, 30, marquee()),
  'panel/marquee-end': drawing(44, 28, marqueeEnd()),
  'panel/bubble': drawing(120, 92, bubble(), [46, 30, 30, 40]),
  'panel/shadow': stretchy(
    96,
    96,
    40,
    rect(24, 24, 48, 48, 12, { fill: '#000', opacity: 0.65, filter: blur(9) }),
  ),
  'panel/line': bar(
    120,
    4,
    50,
    rect(0, 1, 120, 2, 0, {
      fill: linearAlong(
        [0, 0, 1, 0],
        ['#b98a45', 0, 0],
        ['#b98a45', 0.35],
        ['#b98a45', 0.65],
        ['#b98a45', 1, 0],
      ),
    }),
  ),
  'panel/plaque': stretchy(
    100,
    60,
    24,
    path(notched(3, 3, 94, 54, 9), { fill: wood, stroke: gold, strokeWidth: 2.5 }) +
      path(notched(7.5, 7.5, 85, 45, 7), {
        fill: 'none',
        stroke: colours.gold,
        strokeWidth: 1,
        opacity: 0.5,
      }),
  ),
};
