/** Treasures that several dialogs show. */
import { gold } from './metal';
import { type Drawings, drawing } from './sheet';
import { blur, circle, ellipse, lifted, linear, path, place, rect } from './svg';
import { bean, ingot, sparkle } from './treasure';
import { wealthGod } from './wealthGod';

/** A lacquer chest; open, it spills golden beans. */
function chest(isOpen: boolean): string {
  // Shared by both states and painted after lid and beans, so its rim at 92 covers the lower edge
  // of whatever stands behind it.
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
  // Five beans near the rim and four heaped above them; each next one turns 37 degrees more, so
  // the repeated picture is less noticeable.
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
  // From back to front: raised lid, glow, beans, chest, sparkles. With the chest any earlier, the
  // beans would lie on its face instead of inside.
  return (
    path('M30 66 C26 8 174 8 170 66Z', { fill: linear('#7a1c16', '#4a0c0a'), stroke: gold, strokeWidth: 5 }) +
    ellipse(100, 66, 74, 34, { fill: '#ffd76a', opacity: 0.7, filter: blur(9) }) +
    spots.map(([x, y], i) => place(bean(), x, y, 0.33, i * 37)).join('') +
    body +
    sparkle(58, 46, 14, '#fffbe9') +
    sparkle(146, 40, 11, '#fffbe9')
  );
}

export const rewards: Drawings = {
  'reward/chest': drawing(200, 180, lifted(chest(false))),
  'reward/chest-open': drawing(200, 180, lifted(chest(true))),
  'reward/ingot': drawing(140, 90, lifted(place(ingot(), 70, 40))),
  'reward/wealth-god': drawing(280, 280, lifted(place(wealthGod, 140, 140))),
};
