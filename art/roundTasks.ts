/** The prizes for rounds played, from the smallest to the largest, and the sign of the way to them. */
import { luckyBag } from './giftBags';
import { gold, wood } from './metal';
import { lacquer, strewn } from './posters';
import { rewards } from './rewards';
import { type Drawings, drawing } from './sheet';
import { group, linear, path, place, rect, shadow } from './svg';
import { bean, heap, ingot } from './treasure';

/**
 * The filter sits on the group, so the shadow follows the outline of the whole picture instead of
 * falling from one part onto the next.
 */
const lifted = (svg: string) => group(svg, { filter: shadow(2.5, 2.5, '#1a0d06', 0.4) });

/**
 * The position in this list becomes the number in the frame name, so a prize put in the middle
 * renames those after it.
 */
const prizes = [
  place(heap(bean(), 2), 10, 14),
  place(luckyBag(lacquer, '#6d1210', '福'), 100, 96, 0.58),
  rewards['reward/chest-open'].svg + place(ingot(), 34, 152, 0.46, -10) + strewn(0.34, [166, 160]),
];

/**
 * Two frames for each prize: the first yields task/prize-0 and task/taken-0. The opacity is set on
 * the group, so a taken prize fades as one picture and its overlapping parts do not show through
 * each other.
 */
export const roundTasks: Drawings = Object.fromEntries(
  prizes.flatMap((prize, i) => [
    [`task/prize-${i}`, drawing(200, 184, lifted(prize))],
    [`task/taken-${i}`, drawing(200, 184, group(prize, { opacity: 0.35 }))],
  ]),
);

/** A scroll with things ticked off. */
function scroll(): string {
  const ink = { fill: 'none', strokeWidth: 3.5, strokeLinecap: 'round', strokeLinejoin: 'round' };
  const row = (y: number) =>
    path(`M24 ${y} l4 4 l7 -9`, { ...ink, stroke: '#d63a2b' }) +
    path(`M42 ${y} H60`, { ...ink, stroke: '#a8845a' });
  // The gold bar runs from x 7 to 77 and the wood over it from 13 to 71, which leaves a gold knob
  // of 6 at either end.
  const rod = (y: number) =>
    rect(7, y + 2, 70, 6, 3, { fill: gold }) + rect(13, y, 58, 10, 4, { fill: wood });
  return (
    rect(16, 12, 52, 56, 0, { fill: linear('#fffaf0', '#f0dfbd'), stroke: '#2fa07a', strokeWidth: 3 }) +
    [28, 41, 54].map(row).join('') +
    rod(5) +
    rod(64) +
    place(bean(), 66, 58, 0.32)
  );
}

export const roundTaskIcon: Drawings = { 'hall/round-task': drawing(84, 84, lifted(scroll())) };
