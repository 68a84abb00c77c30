/** What greets a new player. */
import { buttonOf } from './buttons';
import { corners, gold, jade } from './metal';
import { type Drawings, drawing, stretchy } from './sheet';
import { blur, circle, ellipse, lifted, linear, mirrored, path, place, rect, word } from './svg';
import { bean, gem, ingot, sparkle } from './treasure';

/**
 * Builds the gift, the silk panel, the lantern and the week's button labels for new players. The
 * figures are drawn around their own origin from the shared gold, jade and treasure pieces, then
 * moved into a canvas by place. Later parts cover earlier ones, so the order of the sums matters.
 */
const red = linear('#e2493a', '#96160f');

/**
 * The two inner ellipses share the height of the body, so they meet at its poles like ribs. The
 * gold caps come last and cover those meeting points at -38 and 38.
 */
const lantern =
  path('M0 -70 V-40 M0 44 V60', { stroke: '#d9a441', strokeWidth: 3 }) +
  path('M-4 58 H4 L9 92 H-9Z', { fill: gold }) +
  ellipse(0, 0, 46, 38, { fill: linear('#ff8a5c', '#c4221a') }) +
  [30, 12]
    .map((rx) => ellipse(0, 0, rx, 38, { fill: 'none', stroke: '#ffd98a', strokeWidth: 1.6, opacity: 0.8 }))
    .join('') +
  [-44, 34].map((y) => rect(-19, y, 38, 10, 3, { fill: gold })).join('');

/** A box that cannot hold all that is in it; its lid flies off. */
const present =
  place(ingot(), -46, -28, 0.62, -18) +
  place(gem(), 52, -32, 0.56, 16) +
  [
    [-4, -44],
    [-74, -6],
    [18, -14],
    [76, -6],
    [-26, -8],
  ]
    .map(([x, y]) => place(bean(), x, y, 0.5, x))
    .join('') + // biome-ignore format: beans
  rect(-98, 0, 196, 116, 12, { fill: red, stroke: '#5c0c0c', strokeWidth: 3 }) +
  rect(-20, 0, 40, 116, 0, { fill: gold }) +
  circle(0, 56, 36, { fill: gold }) +
  circle(0, 56, 30, { fill: jade }) +
  word('礼', 0, 56, 46, 'brush', { fill: '#fff6dc' }) +
  place(
    mirrored(
      path('M0 -18 C20 -70 76 -58 56 -26 C44 -14 20 -16 0 -18Z', {
        fill: gold,
        stroke: '#8a4f0c',
        strokeWidth: 2.5,
      }),
    ) +
      rect(-108, -18, 216, 36, 10, { fill: red, stroke: '#5c0c0c', strokeWidth: 3 }) +
      rect(-20, -20, 40, 39, 4, { fill: gold }),
    -8,
    -98,
    1,
    -11,
  ) +
  sparkle(124, -70, 18, '#ffe9a0') +
  sparkle(-128, -30, 13, '#ffe9a0');

/**
 * The box reaches 116 below its origin, so at 178 it ends at 294 of 310.
 */
export const welcomeGift: Drawings = {
  'welcome/present': drawing(300, 310, lifted(place(present, 150, 178))),
};

/** Red silk in place of paper. As on the kit's panels, the outer 20 units hold its shadow. */
const silk =
  rect(20, 26, 220, 220, 30, { fill: '#000000', opacity: 0.5, filter: blur(7) }) +
  rect(20, 20, 220, 220, 30, { fill: gold }) +
  rect(25, 25, 210, 210, 25, { fill: linear('#c9352a', '#7d1412') }) +
  rect(34, 34, 192, 192, 18, { fill: 'none', stroke: '#f3c455', strokeWidth: 2 }) +
  corners(45, 45, 170, 170, 34, '#e9b84f');

/**
 * The silk's corner meanders run from 45 to about 80, inside the border of 100, so stretching the
 * middle leaves them whole.
 */
export const festive: Drawings = {
  'festive/silk': stretchy(260, 260, 100, silk),
  'festive/lantern': drawing(110, 340, lifted(place(lantern, 55, 240))),
};

/**
 * The button is 220 wide like the canvas, and 110 centres the text on it; change them together.
 * With paintOrder the outline lies under the fill, so only its outer half, 2.5 units, shows and
 * thin strokes stay readable.
 */
const saying = (look: 'main' | 'second' | 'grey', text: string, stroke: string) =>
  drawing(
    220,
    92,
    buttonOf(look, 220) +
      word(text, 110, 41, 36, 'title', {
        fill: '#fffdf4',
        stroke,
        strokeWidth: 5,
        strokeLinejoin: 'round',
        paintOrder: 'stroke',
      }),
  );

export const newcomerWeek: Drawings = {
  'newcomer/play': saying('second', '去对局', '#0a4a38'),
  'newcomer/claim': saying('main', '领取', '#9a4208'),
  'newcomer/claimed': saying('grey', '已领取', '#57514a'),
};
