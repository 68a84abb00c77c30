/** Pictures of the welfare dialogs. */
import { emoji } from './emoji';
import { wheel } from './icons';
import { gold } from './metal';
import { type Drawings, drawing } from './sheet';
import { around, blur, circle, ellipse, group, linear, path, place, rect, shadow, word } from './svg';
import { bean, ingot, sparkle } from './treasure';

const lifted = (svg: string) => group(svg, { filter: shadow(4, 4, '#1a0d06', 0.45) });

/** A lacquer chest; open, it spills golden beans. */
function chest(isOpen: boolean): string {
  const body =
    rect(26, 92, 148, 76, 10, { fill: linear('#c0432f', '#6d1210'), stroke: '#4a0c0a', strokeWidth: 2.5 }) +
    [40, 150].map((x) => rect(x - 4, 92, 16, 76, 2, { fill: gold })).join('') +
    rect(26, 92, 148, 9, 3, { fill: gold }) +
    rect(84, 92, 32, 32, 7, { fill: gold, stroke: '#8a5a16', strokeWidth: 1.5 }) +
    circle(100, 105, 5, { fill: '#4a2410' }) +
    rect(98, 106, 4, 10, 1, { fill: '#4a2410' });
  if (!isOpen) {
    return (
      path('M26 94 C26 40 174 40 174 94Z', {
        fill: linear('#e2604a', '#9a1f18'),
        stroke: '#4a0c0a',
        strokeWidth: 2.5,
      }) +
      path('M36 92 C38 64 42 58 52 56 V92Z M148 56 C158 58 162 64 164 92 H148Z', { fill: gold }) +
      body
    );
  }
  const spots = [
    [56, 84],
    [78, 76],
    [100, 82],
    [122, 75],
    [144, 84],
    [68, 68],
    [92, 60],
    [114, 62],
    [134, 68],
  ];
  return (
    path('M30 66 C26 8 174 8 170 66Z', { fill: linear('#7a1c16', '#4a0c0a'), stroke: gold, strokeWidth: 5 }) +
    ellipse(100, 66, 74, 34, { fill: '#ffd76a', opacity: 0.7, filter: blur(9) }) +
    spots.map(([x, y], i) => place(bean(), x, y, 0.33, i * 37)).join('') +
    body +
    sparkle(58, 46, 14, '#fffbe9') +
    sparkle(146, 40, 11, '#fffbe9')
  );
}

/** The god of wealth with his hat, beard and ingot. */
function wealthGod(): string {
  const wing = (flip: number) =>
    `<g transform="scale(${flip} 1)">${path('M58 -82 C84 -92 116 -92 122 -82 C116 -72 84 -72 58 -78Z', { fill: '#2a1712', stroke: gold, strokeWidth: 2.5 })}</g>`;
  return place(
    // Robe and sleeves.
    path('M-96 120 C-104 40 -60 14 0 14 C60 14 104 40 96 120Z', {
      fill: linear('#e2493a', '#96160f'),
      stroke: '#5c0c0c',
      strokeWidth: 3,
    }) +
      path('M-22 16 L0 52 L22 16Z', { fill: '#fff3d6' }) +
      path('M-96 104 C-60 92 60 92 96 104', { fill: 'none', stroke: gold, strokeWidth: 8 }) +
      path('M-30 16 L0 66 L30 16', { fill: 'none', stroke: gold, strokeWidth: 7 }) +
      // Head.
      circle(0, -28, 50, { fill: linear('#ffe3c8', '#f5bd93') }) +
      path('M-44 -16 C-46 44 -16 58 0 70 C16 58 46 44 44 -16 C30 4 16 2 0 0 C-16 2 -30 4 -44 -16Z', {
        fill: linear('#3a2722', '#1a0f0c'),
      }) +
      path('M-20 -4 C-10 -12 -4 -10 0 -6 C4 -10 10 -12 20 -4 C12 4 4 2 0 -1 C-4 2 -12 4 -20 -4Z', {
        fill: '#1a0f0c',
      }) +
      path('M-9 6 C-4 12 4 12 9 6 C5 8 -5 8 -9 6Z', { fill: '#c4382a' }) +
      path('M-30 -30 C-24 -38 -14 -38 -10 -30 M10 -30 C14 -38 24 -38 30 -30', {
        fill: 'none',
        stroke: '#2a1712',
        strokeWidth: 4.5,
        strokeLinecap: 'round',
      }) +
      circle(-30, -16, 7, { fill: '#f28a72', opacity: 0.6 }) +
      circle(30, -16, 7, { fill: '#f28a72', opacity: 0.6 }) +
      // Hat.
      wing(1) +
      wing(-1) +
      path(
        'M-52 -52 C-56 -88 -34 -92 -32 -116 C-16 -128 16 -128 32 -116 C34 -92 56 -88 52 -52 C20 -64 -20 -64 -52 -52Z',
        { fill: linear('#e2493a', '#96160f'), stroke: gold, strokeWidth: 4 },
      ) +
      circle(0, -84, 12, { fill: gold }) +
      circle(0, -84, 7, { fill: linear('#7fe0b8', '#14694f') }) +
      // The ingot in his hands.
      place(ingot(), 0, 92, 0.95) +
      circle(-52, 92, 15, { fill: '#f9cda6', stroke: '#b8764c', strokeWidth: 2 }) +
      circle(52, 92, 15, { fill: '#f9cda6', stroke: '#b8764c', strokeWidth: 2 }),
    140,
    140,
  );
}

/** The wheel of fortune without its prizes: eight fields around the middle. */
function bigWheel(): string {
  const field = (i: number) =>
    `<g transform="rotate(${i * 45})">${path('M0 0 L-76.5 -184.8 A200 200 0 0 1 76.5 -184.8Z', {
      fill: i % 2 ? linear('#fff6dc', '#f7dca0') : linear('#ffc56a', '#f08a2c'),
      stroke: '#b8690f',
      strokeWidth: 2,
    })}</g>`;
  return Array.from({ length: 8 }, (_, i) => field(i)).join('');
}

const wheelRim =
  circle(0, 0, 216, { fill: 'none', stroke: '#6d1210', strokeWidth: 34 }) +
  circle(0, 0, 231, { fill: 'none', stroke: gold, strokeWidth: 6 }) +
  circle(0, 0, 201, { fill: 'none', stroke: gold, strokeWidth: 5 }) +
  around(24, circle(0, -216, 6.5, { fill: linear('#fffbe0', '#ffd257') }));

export const rewards: Drawings = {
  'reward/chest': drawing(200, 180, lifted(chest(false))),
  'reward/chest-open': drawing(200, 180, lifted(chest(true))),
  'reward/ingot': drawing(140, 90, lifted(place(ingot(), 70, 40))),
  'reward/wealth-god': drawing(280, 280, lifted(wealthGod())),
  'reward/piggy-bank': drawing(200, 200, lifted(emoji('pig-face', 100, 100, 180))),
  'reward/wheel': drawing(410, 410, place(bigWheel(), 205, 205)),
  'reward/wheel-rim': drawing(480, 480, lifted(place(wheelRim, 240, 238))),
  'reward/pointer': drawing(
    90,
    120,
    lifted(
      path('M45 4 L72 60 A34 34 0 1 1 18 60Z', {
        fill: linear('#ff8a5c', '#c4221a'),
        stroke: gold,
        strokeWidth: 5,
      }) + circle(45, 76, 17, { fill: gold }),
    ),
  ),
  'reward/calendar': drawing(120, 120, lifted(emoji('tear-off-calendar', 60, 60, 108))),
  'reward/spin': drawing(120, 120, lifted(place(wheel(110), 60, 59))),
  'reward/free': drawing(
    94,
    40,
    path('M4 4 H90 V36 H4Z', { fill: linear('#ff7a5c', '#c4221a'), stroke: '#ffe0b0', strokeWidth: 2 }) +
      word('免费', 47, 20, 22, 'title', { fill: '#fff6dc' }),
  ),
};
