/** The god of wealth in parts that move, and his shrine. */
import { gold, jade } from './metal';
import { type Drawings, drawing } from './sheet';
import {
  around,
  blur,
  circle,
  ellipse,
  group,
  lifted,
  linear,
  mirrored,
  path,
  place,
  radial,
  rect,
  word,
} from './svg';
import { ingot, sparkle } from './treasure';

/**
 * Builds a figure and its surroundings as strings of SVG markup joined with +, so what comes later
 * in a sum is painted over what comes before. Robe, hands and head share one origin near the mouth
 * and simply add up to the whole figure. Robe, hands and hat are constants, while `head` is a
 * function because the face is exchanged. `shrine` moves and enlarges the parts into separate
 * pictures.
 */
const silk = linear('#e2493a', '#96160f');
const skin = linear('#ffe3c8', '#f5bd93');
const stroke = (d: string, colour: string, strokeWidth: number) =>
  path(d, { fill: 'none', stroke: colour, strokeWidth, strokeLinecap: 'round' });

/** An old coin, as it is woven into his robe. */
const cash = (x: number, y: number) =>
  circle(x, y, 10, { fill: 'none', stroke: '#f3c455', strokeWidth: 2.2, opacity: 0.85 }) +
  rect(x - 3.5, y - 3.5, 7, 7, 0, { fill: 'none', stroke: '#f3c455', strokeWidth: 1.8, opacity: 0.85 });

/**
 * What exists on both sides is written for the right one, with x above 0, and goes through
 * `mirrored`.
 */
const robe =
  path('M-96 120 C-104 40 -60 14 0 14 C60 14 104 40 96 120Z', {
    fill: silk,
    stroke: '#5c0c0c',
    strokeWidth: 3,
  }) +
  path('M-22 16 L0 52 L22 16Z', { fill: '#fff3d6' }) +
  stroke('M-30 16 L0 66 L30 16', '#e9b84f', 7) +
  stroke('M-93 110 C-60 100 60 100 93 110', '#e9b84f', 8) +
  mirrored(cash(60, 48));

/**
 * The order makes him hold the ingot: sleeves first, the ingot over them, the fists last and in
 * front.
 */
const hands =
  mirrored(
    path('M98 66 C108 96 92 120 58 114 L50 78 C66 78 84 72 98 66Z', {
      fill: silk,
      stroke: '#5c0c0c',
      strokeWidth: 2.5,
    }) + stroke('M56 80 L63 112', '#e9b84f', 8),
  ) +
  place(ingot(), 0, 90, 0.95) +
  mirrored(circle(47, 98, 13, { fill: '#f9cda6', stroke: '#b8764c', strokeWidth: 2 }));

/**
 * An eye is the line of the right one alone, which `head` mirrors; a mouth spans both sides of x =
 * 0. The dozing mouth is two half circles of radius 4 between x -4 and 4, a round hole.
 */
const faces = {
  smiling: { eye: 'M10 -30 C14 -38 24 -38 30 -30', mouth: 'M-9 6 C-4 13 4 13 9 6 C5 8 -5 8 -9 6Z' },
  dozing: { eye: 'M10 -32 C14 -26 24 -26 30 -32', mouth: 'M-4 9 A4 4 0 1 0 4 9 A4 4 0 1 0 -4 9Z' },
  laughing: { eye: 'M30 -37 L12 -32 L29 -26', mouth: 'M-14 4 C-12 26 12 26 14 4 C6 7 -6 7 -14 4Z' },
};

const hat =
  mirrored(
    path('M50 -80 C84 -94 116 -92 122 -82 C116 -72 84 -70 50 -76Z', {
      fill: '#2a1712',
      stroke: gold,
      strokeWidth: 2.5,
    }),
  ) +
  path(
    'M-52 -52 C-56 -88 -34 -92 -32 -116 C-16 -128 16 -128 32 -116 C34 -92 56 -88 52 -52 C20 -64 -20 -64 -52 -52Z',
    {
      fill: silk,
      stroke: gold,
      strokeWidth: 4,
    },
  ) +
  circle(0, -86, 12, { fill: gold }) +
  circle(0, -86, 7, { fill: jade });

/**
 * Painted from back to front. Mouth and moustache must follow the beard, which would cover them,
 * and the hat comes last to hide the top of the face.
 */
function head(face: keyof typeof faces): string {
  const { eye, mouth } = faces[face];
  return (
    mirrored(ellipse(50, -22, 9, 17, { fill: '#f5bd93' })) +
    circle(0, -28, 50, { fill: skin }) +
    path('M-44 -16 C-46 44 -16 58 0 70 C16 58 46 44 44 -16 C30 4 16 2 0 0 C-16 2 -30 4 -44 -16Z', {
      fill: linear('#3a2722', '#1a0f0c'),
    }) +
    path(mouth, { fill: '#e2594a' }) +
    mirrored(
      path('M0 -7 C8 -13 18 -10 30 2 C18 4 6 3 0 -1Z', { fill: '#1a0f0c' }) +
        stroke(eye, '#2a1712', 4.5) +
        stroke('M9 -45 C16 -50 27 -49 35 -43', '#2a1712', 3) +
        circle(31, -17, 7.5, { fill: '#f28a72', opacity: 0.6 }),
    ) +
    ellipse(0, -14, 8, 6, { fill: '#efa47c' }) +
    hat
  );
}

/** All of him, about 250 × 250 around his chin. */
export const wealthGod = robe + hands + head('smiling');

/**
 * The lines between the tiles start 18 apart at the ridge and end 26 apart at the eaves, so they
 * fan out: the first runs from x 122 to 74, the seventh straight down at 230.
 */
const roof =
  path(
    'M4 62 C50 74 84 52 108 22 H352 C376 52 410 74 456 62 C448 94 420 104 392 104 H68 C40 104 12 94 4 62Z',
    {
      fill: jade,
      stroke: gold,
      strokeWidth: 4,
      strokeLinejoin: 'round',
    },
  ) +
  Array.from({ length: 13 }, (_, i) =>
    stroke(`M${122 + i * 18} 26 L${74 + i * 26} 100`, '#0b4636', 2.5),
  ).join('') +
  rect(96, 12, 268, 16, 8, { fill: gold }) +
  rect(132, 62, 196, 56, 9, { fill: '#2a130c', stroke: gold, strokeWidth: 4 }) +
  word('招财进宝', 230, 90, 41, 'brush', { fill: linear('#fff6cf', '#f0b13c') });

/**
 * `mirrored` works around x = 0, so the pillars are drawn there and moved to the middle, 230,
 * afterwards. The right one then stands from 390 to 424, over the wall's edge at 410.
 */
const niche =
  rect(50, 96, 360, 400, 0, { fill: radial([0.5, 0.45, 0.62], '#ffcf6b', '#d9551f', '#6d1210') }) +
  place(
    around(18, path('M0 0 L-12 -178 H12Z', { fill: linear(['#fff3c4', 0, 0], ['#fff3c4', 1, 0.6]) })),
    230,
    280,
  ) +
  place(
    mirrored(
      rect(160, 96, 34, 400, 4, { fill: silk, stroke: '#5c0c0c', strokeWidth: 2 }) +
        rect(156, 112, 42, 14, 3, { fill: gold }) +
        rect(166, 130, 7, 340, 3, { fill: '#ffffff', opacity: 0.2 }),
    ),
    230,
    0,
  );

/**
 * The sticks lean apart, from half of x at the foot to x at the tip. They come first so that the
 * rim hides their feet.
 */
const burner =
  [-13, 0, 13]
    .map((x) => stroke(`M${x * 0.5} 0 L${x} -46`, '#8f1a17', 3) + circle(x, -47, 3, { fill: '#ffe9a8' }))
    .join('') +
  mirrored(stroke('M30 2 C48 -6 48 20 30 20', '#b97a1e', 5) + rect(14, 28, 9, 14, 3, { fill: '#8a5a16' })) +
  path('M-34 0 H34 C38 42 -38 42 -34 0Z', { fill: gold, stroke: '#8a4f0c', strokeWidth: 2 }) +
  rect(-38, -5, 76, 9, 4, { fill: gold, stroke: '#8a4f0c', strokeWidth: 1.5 });

const ingots = place(ingot(), 136, 66, 0.42) + place(ingot(), 180, 66, 0.42) + place(ingot(), 158, 47, 0.42);

const altar = place(
  rect(-206, 92, 412, 58, 8, { fill: silk, stroke: '#5c0c0c', strokeWidth: 2.5 }) +
    rect(-196, 104, 392, 38, 5, { fill: 'none', stroke: '#f3c455', strokeWidth: 1.6 }) +
    rect(-220, 80, 440, 18, 8, { fill: gold, stroke: '#8a4f0c', strokeWidth: 1.5 }) +
    [60, 110, 160].map((x) => mirrored(cash(x, 123))).join('') +
    mirrored(ingots) +
    place(burner, 0, 100),
  230,
  0,
);

/** Each part is drawn so large, with the point that it turns about in the middle of its picture. */
const SCALE = 1.24;
/**
 * 156 and 165 are half of 312 and 330. The hat's wings reach 122 to each side, times 1.24 about
 * 151, so they just fit into the width.
 */
const headWith = (face: keyof typeof faces) => drawing(312, 330, place(head(face), 156, 165, SCALE));

/**
 * The offsets depend on `SCALE` too: the robe's y from 14 to 120 becomes about 4 to 136 in a
 * picture 140 high.
 */
export const shrine: Drawings = {
  'god/shrine': drawing(460, 500, niche + lifted(roof)),
  'god/altar': drawing(460, 164, lifted(altar)),
  'god/robe': drawing(260, 140, place(robe, 130, -13, SCALE)),
  'god/hands': drawing(270, 100, place(hands, 135, -66, SCALE)),
  'god/smiling': headWith('smiling'),
  'god/dozing': headWith('dozing'),
  'god/laughing': headWith('laughing'),
  'god/ingot': drawing(64, 44, place(ingot(), 32, 17, 0.5) + sparkle(50, 8, 7)),
  'god/smoke': drawing(40, 40, circle(20, 20, 10, { fill: '#fff6e8', filter: blur(4) })),
  'god/snore': drawing(
    44,
    44,
    group(word('Z', 22, 20, 36, 'black', { fill: '#fff6dc' }), {
      stroke: '#6d1210',
      strokeWidth: 4,
      paintOrder: 'stroke',
    }),
  ),
};
