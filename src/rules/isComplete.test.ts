/*
 * Tests the yes-or-no win check in three ways: chosen hands, input that must be turned down, and
 * random hands compared with a plain search for splits. The first two pin down single rules, the
 * last covers combinations nobody listed.
 */
import { describe, expect, it } from 'vitest';
import { isComplete } from './isComplete';
import { plainSplits } from './testing/plainSplits';
import { randomHands } from './testing/randomHands';

describe('isComplete', () => {
  // The eight paired tiles fail because seven pairs count only at 14 tiles. The fifth 11 leaves
  // the table lookup and goes through `findsSplit` instead.
  it.each([
    ['a pair and a triplet of wilds', [], 5, true],
    ['seven pairs that also form runs', [11, 11, 12, 12, 13, 13, 14, 14, 15, 15, 16, 16, 17, 17], 0, true],
    ['seven pairs, one with a wild', [11, 11, 12, 12, 14, 14, 23, 23, 25, 25, 26, 26, 27], 1, true],
    ['three odd tiles and one wild', [11, 11, 12, 12, 14, 14, 23, 23, 25, 25, 26, 28, 38], 1, false],
    ['no seven pairs in a smaller hand', [11, 11, 13, 13, 15, 15, 17, 17], 0, false],
    ['a wild below 18 19', [18, 19, 25, 25], 1, true],
    ['no run across two suits', [19, 21, 22, 25, 25], 0, false],
    ['three wilds over', [11, 11, 22, 22, 22, 25, 25, 25, 37, 37, 37], 3, true],
    ['the fifth copy of a tile, as ting lists try it', [11, 11, 11, 11, 11], 0, true],
  ])('%s', (_, plain, wilds, expected) => {
    expect(isComplete(plain, wilds)).toBe(expected);
  });

  it('bars every tile of the void suit, but not the wilds', () => {
    expect(isComplete([11, 11, 22, 23, 24], 0, 2)).toBe(false);
    expect(isComplete([11, 11, 22, 23, 24], 0, 3)).toBe(true);
    expect(isComplete([], 5, 1)).toBe(true);
  });

  // Several rows have a size that fits, so another check must stop them: 10 tiles and 1000 wilds
  // leave remainder 2 when divided by 3, and so do 3 tiles and -1 wilds.
  it.each([
    ['an empty hand', [], 0],
    ['thirteen tiles', [11, 11, 11, 12, 12, 12, 13, 13, 13, 14, 14, 14, 15], 0],
    ['seventeen tiles', Array(17).fill(11), 0],
    ['an endless number of wilds', [11, 13, 16, 19, 21, 24, 27, 31, 34, 37], 1000],
    ['fewer wilds than none', [11, 11, 11], -1],
    ['a pair of flowers', [51, 51], 0],
    ['a pair of codes between the suits', [20, 20], 0],
    ['a red dragon among the plain tiles', [41, 41], 0],
    ['no numbers', [Number.NaN, Number.NaN], 0],
  ])('%s is not complete', (_, plain, wilds) => {
    expect(isComplete(plain, wilds)).toBe(false);
  });

  it('agrees with the plain search on thousands of hands', () => {
    const hands = randomHands(6000, 5);
    const wrong = hands.filter(
      ({ plain, wilds }) => isComplete(plain, wilds) !== plainSplits(plain, wilds).length > 0,
    );
    expect(wrong).toEqual([]);
    const complete = hands.filter(({ plain, wilds }) => isComplete(plain, wilds)).length;
    // Agreement would prove little if nearly all hands were complete or nearly none, so the sample
    // must hold a fair share of both.
    expect(complete / hands.length).toBeGreaterThan(0.3);
    expect(complete / hands.length).toBeLessThan(0.9);
  });
});
