/** The name of the game and the cards of its play modes. */
import { block, type Pose } from './block';
import { gold, type Shades } from './metal';
import { type Drawings, drawing } from './sheet';
import {
  around,
  blur,
  circle,
  clip,
  ellipse,
  group,
  linear,
  path,
  place,
  radial,
  rect,
  shadow,
  word,
} from './svg';
import { sparkle } from './treasure';

/**
 * `modeCard` lets the ground run from `middle` at the top to `dark` at the bottom and uses `light`
 * just for the glow behind the tiles.
 */
const crimson: Shades = { light: '#f2704a', middle: '#b32a22', dark: '#4f0d10' };
const amber: Shades = { light: '#ffc95e', middle: '#d9780f', dark: '#6a2c06' };
const jade: Shades = { light: '#5fd3a8', middle: '#1c8262', dark: '#06382c' };

/** A card of 300 × 380 units with the tiles of its mode and its name below them. */
function modeCard(theme: Shades, name: string, line: string, tiles: string): string {
  // The rays are 320 units long and the glow has a radius of 230, both more than the window of 272
  // × 352 can hold, so the picture is cut to it.
  const inside = clip(rect(14, 12, 272, 352, 22, {}));
  // Nested plates make the frame: 3 units of gold, 3 of brown, then a gold line of 1 around the
  // picture. Inside, the dark veil follows the tiles, so it shades their feet and gives the
  // writing a calm ground. The writing comes after the clipped group and is not cut.
  return (
    rect(10, 14, 280, 360, 28, { fill: '#000000', opacity: 0.55, filter: blur(5) }) +
    rect(7, 5, 286, 366, 29, { fill: gold }) +
    rect(10, 8, 280, 360, 26, { fill: '#3b1c10' }) +
    rect(13, 11, 274, 354, 23, { fill: gold }) +
    group(
      rect(14, 12, 272, 352, 0, { fill: linear(theme.middle, theme.dark) }) +
        circle(150, 150, 230, {
          fill: radial(
            [0.5, 0.5, 0.5],
            [theme.light, 0, 0.95],
            [theme.light, 0.5, 0.35],
            [theme.light, 1, 0],
          ),
        }) +
        place(
          around(14, path('M0 0 L-17 -320 H17Z', { fill: linear(['#fff3c4', 0, 0], ['#fff3c4', 1, 0.3]) })),
          150,
          150,
        ) +
        ellipse(150, 246, 128, 22, { fill: '#000000', opacity: 0.45, filter: blur(9) }) +
        tiles +
        rect(14, 268, 272, 100, 0, {
          fill: linear(['#1a0a06', 0, 0], ['#1a0a06', 0.3, 0.72], ['#1a0a06', 1, 0.9]),
        }),
      { clipPath: inside },
    ) +
    rect(15.5, 13.5, 269, 349, 21, { fill: 'none', stroke: '#fff0c0', strokeWidth: 1.4, opacity: 0.55 }) +
    word(name, 150, 310, 46, 'title', {
      fill: linear('#fffbe8', '#ffdf8c', '#f0a93a'),
      stroke: '#3b1305',
      strokeWidth: 7,
      strokeLinejoin: 'round',
      paintOrder: 'stroke',
    }) +
    word(line, 150, 346, 21, 'text', { fill: '#f7e3b4' })
  );
}

/**
 * Codes and poses are matched by index, so both lists need the same length. Later blocks are
 * painted over earlier ones, so poses are listed from back to front.
 */
const stand = (codes: (number | undefined)[], poses: Pose[]) =>
  codes.map((code, i) => block(code, poses[i])).join('');

/**
 * Mirrored about the card's middle at x 150: 64 pairs with 236 and 117 with 183, with the signs of
 * yaw and roll swapped. The larger inner pair comes last and stands in front.
 */
const fourDragons = stand(
  [41, 41, 41, 41],
  [
    { x: 64, y: 172, scale: 0.64, yaw: 26, roll: -14, pitch: 18 },
    { x: 236, y: 172, scale: 0.64, yaw: -26, roll: 14, pitch: 18 },
    { x: 117, y: 152, scale: 0.76, yaw: 10, roll: -5, pitch: 18 },
    { x: 183, y: 152, scale: 0.76, yaw: -10, roll: 5, pitch: 18 },
  ],
);

/**
 * Rows of one, two and three from the back to the front, growing from 0.62 to 0.7. The middle
 * block of the front row is last, so it overlaps its neighbours.
 */
const sixDragons = stand(
  [41, 41, 41, 41, 41, 41],
  [
    { x: 150, y: 84, scale: 0.62, pitch: 22 },
    { x: 112, y: 142, scale: 0.64, yaw: 8, pitch: 22 },
    { x: 188, y: 142, scale: 0.64, yaw: -8, pitch: 22 },
    { x: 70, y: 204, scale: 0.68, yaw: 14, pitch: 22 },
    { x: 230, y: 204, scale: 0.68, yaw: -14, pitch: 22 },
    { x: 150, y: 208, scale: 0.7, pitch: 22 },
  ],
);

/**
 * The two outer tiles mirror each other, and the larger middle one is painted last, in front of
 * both.
 */
const noDragon = stand(
  [24, 26, 25],
  [
    { x: 72, y: 166, scale: 0.74, yaw: 22, roll: -11, pitch: 18 },
    { x: 228, y: 166, scale: 0.74, yaw: -22, roll: 11, pitch: 18 },
    { x: 150, y: 150, scale: 0.92, pitch: 18 },
  ],
);

/** The name of the game: a tile with the red dragon among golden brush strokes. */
function logo(): string {
  // The wide gap between the first two signs, at x 98 and 394, is left for the tile, which stands
  // at 244.
  const characters: [text: string, x: number, y: number, size: number][] = [
    ['红', 98, 98, 156],
    ['麻', 394, 92, 146],
    ['将', 526, 100, 146],
  ];
  // Fill and stroke share one paint, so `width` just makes the writing bolder, by half of it on
  // either side. Stacking bold to thin gives the outlines.
  const written = (fill: string, width: number, dy = 0) =>
    characters
      .map(([text, x, y, size]) =>
        word(text, x, y + dy, size, 'brush', {
          fill,
          stroke: fill,
          strokeWidth: width,
          strokeLinejoin: 'round',
        }),
      )
      .join('');
  // From back to front: blurred shadow, brown at 13, gold at 5, the bright face at 0.8. Each layer
  // shows only where the next is thinner: 4 units of brown, then about 2 of gold. The shadow's
  // opacity is set on the group, so overlapping strokes do not darken it twice.
  return (
    group(written('#2a0f06', 18, 6), { opacity: 0.75, filter: blur(3) }) +
    written('#4a1a08', 13) +
    written('#d08a26', 5) +
    written(linear('#fffdf0', '#ffe394', '#f4a92f'), 0.8) +
    ellipse(244, 174, 74, 12, { fill: '#000', opacity: 0.45, filter: blur(6) }) +
    block(41, { x: 244, y: 100, scale: 1.04, pitch: 18, yaw: -10, roll: 4 }) +
    sparkle(316, 26, 17, '#fffbe9') +
    sparkle(606, 34, 13, '#fffbe9')
  );
}

/**
 * The mode numbers in the keys skip 2, so they cannot be worked out from an entry's position.
 */
export const hall: Drawings = {
  'hall/mode-1': drawing(300, 380, modeCard(crimson, '红中血流', '四张红中 · 胡了再胡', fourDragons)),
  'hall/mode-3': drawing(300, 380, modeCard(amber, '六红中', '六张红中 · 百搭更多', sixDragons)),
  'hall/mode-4': drawing(300, 380, modeCard(jade, '无红中', '没有百搭 · 全凭手艺', noDragon)),
};

/**
 * The shadow is cast by the whole group, so the signs and the tile do not throw shadows on one
 * another.
 */
export const title: Drawings = {
  logo: drawing(640, 200, group(logo(), { filter: shadow(2, 3, '#1a0d06', 0.4) })),
};
