/** What the daily activities share, and the cards of the dialog that gathers them. */
import { buttonOf, roundButtonWith } from './buttons';
import { gold, jade, type Shades } from './metal';
import { pig } from './piggyBank';
import { rewards } from './rewards';
import { bar, type Drawings, drawing } from './sheet';
import {
  around,
  blur,
  circle,
  ellipse,
  lifted,
  linear,
  mirrored,
  path,
  place,
  radial,
  rect,
  word,
} from './svg';
import { bean, gem, heap, ingot, sparkle } from './treasure';
import { wholeWheel } from './turntable';
import { wealthGod } from './wealthGod';
import { shareMark, videoMark } from './widgets';

/**
 * Makes two tables of finished pictures, `welfare` with buttons, signs and rewards, and
 * `welfareHub` with round figures and the boards. Both are put together from markup strings, some
 * made here and some imported, such as the wheel, the pig and the god of wealth. Most loose parts
 * are drawn around 0,0, and whoever uses them moves and shrinks them into a picture; the purse
 * serves both tables in this way.
 */
const red = linear('#e2493a', '#96160f');

/** A button that says how its reward is earned; it grows behind the mark. */
const earning = (look: 'main' | 'grey', mark: string) =>
  drawing(160, 92, buttonOf(look, 160) + place(mark, 30, 20, 0.88), [80, 42, 42, 42]);

/**
 * Drawn around 0,0. With half of its stroke it reaches 32 to each side, so at 38,36 in a picture
 * of 76 × 80 it keeps 6 at the sides, 4 above and 12 below.
 */
const tick =
  circle(0, 0, 30, { fill: jade, stroke: '#e8fff5', strokeWidth: 4 }) +
  path('M-14 1 L-4 12 L15 -11', {
    fill: 'none',
    stroke: '#ffffff',
    strokeWidth: 7,
    strokeLinecap: 'round',
    strokeLinejoin: 'round',
  });

/** A little sign that points down at something. */
const pointing = (text: string, fill: string) =>
  drawing(
    128,
    58,
    lifted(
      path('M20 4 H108 A16 16 0 0 1 108 38 H73 L64 48 L55 38 H20 A16 16 0 0 1 20 4Z', {
        fill,
        stroke: '#fff0c8',
        strokeWidth: 2.5,
      }) + word(text, 64, 21, 22, 'title', { fill: '#fffdf4' }),
    ),
  );

/**
 * The three beans come first, so the purse covers their lower parts and they seem to stick out of
 * its neck. The gold band then hides the narrow place at y -28. The square is drawn around 0,0
 * because it is turned by 45 degrees there before it moves to y 30, behind the character.
 */
const purse =
  [[-30, -66, -20], [28, -68, 30], [0, -80, 0]].map(([x, y, turn]) => place(bean(), x, y, 0.5, turn)).join('') + // biome-ignore format: beans
  path('M-34 -28 L-58 -62 C-30 -48 30 -48 58 -62 L34 -28 C104 10 96 84 0 84 C-96 84 -104 10 -34 -28Z', {
    fill: red,
    stroke: '#5c0c0c',
    strokeWidth: 3,
    strokeLinejoin: 'round',
  }) +
  rect(-40, -34, 80, 13, 6.5, { fill: gold }) +
  place(rect(-28, -28, 56, 56, 6, { fill: gold }), 0, 30, 1, 45) +
  word('福', 0, 30, 50, 'brush', { fill: '#96160f' }) +
  place(bean(), 66, 70, 0.46, 20);

/** More and more of them, each in 180 × 150. */
const riches = [
  ...[0, 1, 2, 3].map((size) => lifted(heap(bean(), size))),
  lifted(heap(bean(), 3) + place(ingot(), 52, 112, 0.56, -8) + place(ingot(), 128, 112, 0.56, 8)),
  lifted(place(purse, 90, 78, 0.74)),
  place(rewards['reward/chest-open'].svg, 2, -10, 0.88),
];

/**
 * The names `welfare/beans-1` to `welfare/beans-7` come from the places in `riches`, counted from
 * 1: heaps of beans are 1 to 4, the heap with ingots is 5, the purse 6 and the open chest 7.
 * Something put in between would shift the names of what follows.
 */
export const welfare: Drawings = {
  'earn/main-video': earning('main', videoMark),
  'earn/main-share': earning('main', shareMark),
  'earn/grey-video': earning('grey', videoMark),
  'earn/grey-share': earning('grey', shareMark),
  'welfare/rule': drawing(72, 72, roundButtonWith(72, word('?', 36, 34, 40, 'black', { fill: '#fff0c8' }))),
  'welfare/tick': drawing(76, 80, lifted(place(tick, 38, 36))),
  'welfare/today': pointing('今日可领', linear('#ff7a5c', '#c4221a')),
  'welfare/tomorrow': pointing('明日可领', jade),
  'welfare/halo': drawing(
    128,
    128,
    circle(64, 64, 64, { fill: radial([0.5, 0.5, 0.5], ['#ffc04a', 0, 0.85], ['#ffc04a', 1, 0]) }),
  ),
  ...Object.fromEntries(riches.map((svg, i) => [`welfare/beans-${i + 1}`, drawing(180, 150, svg)])),
  'welfare/gems': drawing(180, 150, lifted(heap(gem(), 1))),
};

// The things below are about 200 wide, around their middle.

const calendar =
  rect(-70, -66, 140, 152, 14, { fill: '#d9c49a' }) +
  rect(-70, -74, 140, 152, 14, { fill: linear('#fffdf4', '#f3e4c2') }) +
  path('M-70 -30 V-60 A14 14 0 0 1 -56 -74 H56 A14 14 0 0 1 70 -60 V-30Z', { fill: red }) +
  mirrored(rect(30, -88, 12, 34, 6, { fill: gold, stroke: '#8a4f0c', strokeWidth: 1.5 })) +
  word('签', 0, 24, 96, 'brush', { fill: '#b9261c' });

/** A speech bubble that wears a headset. */
const support =
  path('M-76 0 C-80 -104 80 -104 76 0', { fill: 'none', stroke: '#3b1c10', strokeWidth: 11 }) +
  path('M0 -64 C88 -64 88 58 6 62 L-38 86 L-30 56 C-88 34 -80 -64 0 -64Z', {
    fill: linear('#fffdf4', '#f0dfbd'),
  }) +
  mirrored(
    rect(64, -24, 26, 54, 12, { fill: red, stroke: gold, strokeWidth: 3 }) +
      path('M14 -10 C18 -22 32 -22 36 -10', {
        fill: 'none',
        stroke: '#2a1712',
        strokeWidth: 6,
        strokeLinecap: 'round',
      }) +
      ellipse(40, 8, 10, 7, { fill: '#f28a72', opacity: 0.6 }),
  ) +
  path('M-14 10 C-12 34 12 34 14 10Z', { fill: '#c4382a' }) +
  path('M78 28 C76 50 60 54 42 52', { fill: 'none', stroke: '#3b1c10', strokeWidth: 5 }) +
  circle(38, 52, 8, { fill: gold });

/**
 * Eight prizes in turn, beans and gems: four of a kind stand 90 degrees apart, and the gems are
 * turned by 45 to fall between the beans. All are 168 from the centre of the wheel.
 */
const prizes = around(4, place(bean(), 0, -168, 0.95)) + around(4, place(gem(), 0, -168, 0.85), 45);

/**
 * `svg` has to be drawn around 0,0, since its origin is put at 110,110, the middle of the picture.
 * The glow comes first and lies behind it; the two sparkles come last and lie in front.
 */
const figure = (svg: string) =>
  drawing(
    220,
    220,
    circle(110, 110, 108, { fill: radial([0.5, 0.5, 0.5], ['#fff3c4', 0, 0.8], ['#fff3c4', 1, 0]) }) +
      lifted(place(svg, 110, 110)) +
      sparkle(26, 44, 11, '#fffbe9') +
      sparkle(196, 30, 8, '#fffbe9'),
  );

/** A lacquered board that grows sideways. */
const board = ({ light, middle, dark }: Shades) =>
  bar(
    100,
    440,
    40,
    rect(7, 12, 86, 422, 24, { fill: '#3b1c10', opacity: 0.5, filter: blur(3) }) +
      rect(4, 4, 92, 426, 24, { fill: gold }) +
      rect(8, 8, 84, 418, 20, { fill: linear([light, 0], [middle, 0.45], [dark, 1]) }) +
      rect(12, 12, 76, 410, 16, { fill: 'none', stroke: '#fff0c0', strokeWidth: 1.4, opacity: 0.5 }),
  );

/**
 * Things made for other pictures are larger than the 200 or so that a figure holds, so they are
 * shrunk here: the god of wealth, about 250 wide, becomes 250 × 0.72 = 180.
 */
export const welfareHub: Drawings = {
  'hub/check-in': figure(calendar),
  'hub/turntable': figure(place(wholeWheel(prizes), 0, 4, 0.3)),
  'hub/wealth-god': figure(place(wealthGod, 0, 0, 0.72)),
  'hub/piggy-bank': figure(place(pig, 0, 4, 0.56)),
  'hub/free-beans': figure(purse),
  'hub/support': figure(support),
  'hub/board-red': board({ light: '#f2704a', middle: '#b32a22', dark: '#4f0d10' }),
  'hub/board-amber': board({ light: '#ffc95e', middle: '#d9780f', dark: '#6a2c06' }),
  'hub/board-jade': board({ light: '#5fd3a8', middle: '#1c8262', dark: '#06382c' }),
  'hub/board-blue': board({ light: '#7fb6ea', middle: '#2d62a6', dark: '#12244f' }),
};
