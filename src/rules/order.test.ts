/*
 * Checks that `sortHand` reorders the caller's own array, and that `shuffle`, fed every pair of
 * draws it can ask for, reaches every order of three tiles.
 */
import { describe, expect, it } from 'vitest';
import { shuffle, sortHand } from './order';

describe('sortHand', () => {
  it.each([
    ['the void suit last', [23, 41, 12, 21, 41, 35], 2, [41, 41, 12, 35, 21, 23]],
    ['no void suit', [35, 23, 41, 12], 0, [41, 12, 23, 35]],
    ['nothing but the void suit', [23, 21, 22], 2, [21, 22, 23]],
    ['no tiles', [], 2, []],
  ])('%s', (_, hand, voidSuit, sorted) => {
    sortHand(hand, voidSuit);
    expect(hand).toEqual(sorted);
  });
});

describe('shuffle', () => {
  it('gives every order the same share of the draws', () => {
    // Walk through all that the generator could draw: 3 times 2 draws, 6 orders.
    const orders = new Set<string>();
    for (const first of [0, 1, 2])
      for (const second of [0, 1]) {
        const draws = [first, second];
        const tiles = [11, 12, 13];
        // The first draw picks among three places for index 2, the second among two for index 1.
        // Six draws with six different results leave each order exactly one.
        shuffle(tiles, () => draws.shift() ?? 0);
        orders.add(tiles.join());
      }
    expect(orders.size).toBe(6);
  });
});
