import fanRows from '../../src/resources/config/fan.json';
import { priceOf } from '../../src/rules/fan/FanInfo';
import { patternsOfHand } from '../../src/rules/fan/patterns';
import { isComplete } from '../../src/rules/isComplete';
import { RED_DRAGON } from '../../src/rules/redDragon';
import { randomHands } from '../../src/rules/testing/randomHands';
import { discardTingList, type TingOdds } from '../../src/rules/tingList';
import { waitsOf } from '../../src/rules/waits';
import type { Figure } from '../bench';

const hands = randomHands(4000, 4).filter(
  ({ plain, wilds }) => plain.length + wilds === 14 && isDealt(plain),
);
const closed = hands.filter(({ wilds }) => wilds === 0);
const wild = hands.filter(({ wilds }) => wilds === 4);

const counts = new Map(fanRows.map((row) => [row.type, row.count]));
const odds: TingOdds = {
  fanOf: (hand, winningTile) => priceOf(patternsOfHand(hand, winningTile, [], 0), (code) => counts.get(code)),
  leftOf: () => 4,
};

/** How long the rules think, on hands that are complete or close to it: the slow ones. */
export function benchRules(): Figure[] {
  const test = ({ plain, wilds }: (typeof hands)[number]) => isComplete(plain, wilds);
  const lists = wild.slice(0, 100).map(({ plain }) => [...plain, ...Array<number>(4).fill(RED_DRAGON)]);
  const tingLists = timeEach(lists, (hand) => discardTingList(hand, 0, odds));
  return [
    { name: 'win test, 14 tiles', value: 1000 * average(closed, test), unit: 'µs', aim: 0.5 },
    { name: 'win test, 10 tiles and 4 wilds', value: 1000 * average(wild, test), unit: 'µs', aim: 5 },
    {
      name: 'waits of 9 tiles and 4 wilds',
      value: average(wild, ({ plain }) => waitsOf(plain.slice(1), 4)),
      unit: 'ms',
      aim: 1,
    },
    {
      name: 'discard-ting list of 10 tiles and 4 wilds, average hand',
      value: tingLists.reduce((sum, time) => sum + time) / tingLists.length,
      unit: 'ms',
      aim: 5,
    },
    {
      name: 'discard-ting list of 10 tiles and 4 wilds, slowest hand',
      value: Math.max(...tingLists),
      unit: 'ms',
      aim: 5,
    },
  ];
}

/** The random hands also hold fifth copies of a tile, which no wall has. */
function isDealt(plain: readonly number[]): boolean {
  return plain.every((tile) => plain.filter((other) => other === tile).length <= 4);
}

/** Milliseconds for one input, over all of them together; the best of several runs, the first to warm up. */
function average<T>(inputs: readonly T[], run: (input: T) => unknown): number {
  const times = Array.from({ length: 8 }, () => {
    const start = performance.now();
    for (const input of inputs) run(input);
    return (performance.now() - start) / inputs.length;
  });
  return Math.min(...times);
}

/** Milliseconds for each input by itself. */
function timeEach<T>(inputs: readonly T[], run: (input: T) => unknown): number[] {
  average(inputs, run);
  return inputs.map((input) => average([input], run));
}
