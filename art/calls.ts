/** The characters of calls and winning patterns, in gold, one by one: they hit the table one after the other. */
import { cards, often, rare } from '../src/table/effects/calls/words';
import { ink } from './ink';
import { medals } from './medals';
import { type Drawings, drawing } from './sheet';
import { group, linear, mask, path, rect, word } from './svg';

const SIZE = 150;

/** Where the brush ran dry, the deeper gold below shows. */
const dryness = (() => {
  const streaks = [26, 52, 66, 92, 117]
    .map((y, i) =>
      path(`M${8 + ((i * 37) % 50)} ${y + 10} Q75 ${y - 4} ${SIZE - ((i * 29) % 55)} ${y - 9}`, {
        fill: 'none',
        stroke: '#000000',
        strokeWidth: 1.4 + (i % 3) * 0.8,
        strokeLinecap: 'round',
        opacity: 0.45,
      }),
    )
    .join('');
  return mask(rect(0, 0, SIZE, SIZE, 0, { fill: '#ffffff' }) + streaks);
})();

function character(sign: string): string {
  const write = (fill: string, width: number, dy = 0) =>
    word(sign, SIZE / 2, SIZE / 2 + dy, 128, 'brush', {
      fill,
      stroke: fill,
      strokeWidth: width,
      strokeLinejoin: 'round',
    });
  return (
    group(write('#1c0703', 12, 5), { opacity: 0.6 }) +
    write('#5a1409', 12) +
    write('#ffb62e', 5.5) +
    write('#f2922a', 1) +
    group(write(linear('#fffef4', ['#fff0b4', 0.45], ['#ffca4a', 1]), 1), { mask: dryness })
  );
}

const written = (signs: string): Drawings =>
  Object.fromEntries(
    [...new Set(signs)].map((sign) => [`font/call/${sign}`, drawing(SIZE, SIZE, character(sign))]),
  );

const textsOften = [...Object.values(often).map(([text]) => text), ...Object.values(cards)].join('');
const textsRare = Object.values(rare).join('');

/** For the calls of every round. */
export const calls: Drawings = { ...ink, ...medals, ...written(textsOften) };

/** For patterns that few rooms count. */
export const rareCalls = written([...textsRare].filter((sign) => !textsOften.includes(sign)).join(''));
