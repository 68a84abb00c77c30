/*
 * Checks complete hands, waits and useful discards as HuHelper finds them with the real rules.
 * Prices and copies left come from two mocks whose answers follow from the tile, so each expected
 * entry can be worked out by hand. Red dragons are 41 in a hand but 100001 in the lists of waits.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { CardTypeEnum } from '../../rules/enums/CardTypeEnum';
import { HuHelper } from './HuHelper';

const huHelper = new HuHelper();

/** A table that prices a win by its tile and has as many copies left as the tile's value. */
const checkFan = vi.fn((_hand: number[], tile: number) => ({ maxFan: 0, fanArr: [], sum: tile }));
/**
 * So 13 has 3 copies left and 16 has 6; 41 and 100001 both give 1.
 */
const getCardLeft = vi.fn((tile: number) => tile % 10);

beforeEach(() => vi.stubGlobal('gameContext', { fanHelper: { checkFan }, gameDataHelper: { getCardLeft } }));
afterEach(() => {
  vi.unstubAllGlobals();
  // Recorded calls must go, or a later test could pass on the calls of an earlier one.
  vi.clearAllMocks();
});

const price = (sum: number) => ({ maxFan: 0, fanArr: [], sum });

describe('checkHu', () => {
  it('takes each red dragon for a wild and leaves the hand as it is', () => {
    // The 41 stands in for the third tile beside 11 and 12, and 25-25 is the pair.
    const hand = [25, 41, 12, 11, 25];
    expect(huHelper.checkHu(hand, 0)).toBe(true);
    expect(huHelper.checkHu(hand, CardTypeEnum.TONG)).toBe(false);
    expect(hand).toEqual([25, 41, 12, 11, 25]);
  });
});

describe('getTingList', () => {
  it('lists each tile with its worth and the copies left, the red dragon last and as 100001', () => {
    const melds = [{ type: 1, card: 39 }];
    expect(huHelper.getTingList([14, 15, 22, 22], 0, melds)).toEqual([
      { tingCard: 13, fan: price(13), leftCount: 3 },
      { tingCard: 16, fan: price(16), leftCount: 6 },
      { tingCard: 100001, fan: price(41), leftCount: 1 },
    ]);
    // The wait is listed as 100001, yet it is priced as 41, the form that hands use.
    expect(checkFan).toHaveBeenLastCalledWith([14, 15, 22, 22], 41, melds, 0);
  });

  it('prices the whole hand with its red dragons, and counts in the record that it is given', () => {
    const record = { seats: [] };
    const list = huHelper.getTingList([41], 0, [], record);
    // A lone wild pairs with whatever comes: 27 suit tiles and the red dragon make 28.
    expect(list).toHaveLength(28);
    expect(checkFan).toHaveBeenCalledWith([41], 11, [], 0);
    expect(getCardLeft).toHaveBeenCalledWith(11, record);
  });

  // The hand of fourteen is already complete, so it has no room for another tile.
  it.each([
    ['a hand that is not ready', [11, 15, 22, 22]],
    ['no hand', []],
    ['a hand of fourteen', [11, 11, 11, 12, 12, 12, 13, 13, 13, 14, 14, 14, 15, 15]],
    ['a hand with a flower', [51, 14, 15, 22]],
  ])('%s waits for nothing', (_, hand) => {
    expect(huHelper.getTingList(hand, 0, [])).toEqual([]);
  });
});

describe('getDiscardTingList', () => {
  // Each entry is flattened to the discard followed by its waits, which leaves prices and copies
  // out of the comparison.
  const discards = (hand: number[], voidSuit = 0) =>
    huHelper
      .getDiscardTingList(hand, voidSuit, [])
      .map(({ chupai, tingData }) => [chupai, ...tingData.map((ting) => ting.tingCard)]);

  it('lists each useful discard once, in the order of the hand, with what is then waited for', () => {
    expect(discards([14, 15, 22, 22, 37])).toEqual([[37, 13, 16, 100001]]);
    // Throwing one 22 leaves a pair and 37-38, open to 36 and 39. Throwing 37 or 38 keeps the
    // triplet and waits to pair the other.
    expect(discards([22, 22, 22, 37, 38])).toEqual([
      [22, 36, 39, 100001],
      [37, 38, 100001],
      [38, 37, 100001],
    ]);
  });

  it('puts the discard of a red dragon last, and goes on with one wild less', () => {
    const list = discards([41, 22, 22, 22, 37]);
    expect(list.map(([discard]) => discard)).toEqual([22, 37, 41]);
    // Without its wild the hand is 22-22-22 and 37, which needs another 37 or a red dragon.
    expect(list[2]).toEqual([41, 37, 100001]);
  });

  it('wants the void suit gone', () => {
    const { TIAO } = CardTypeEnum;
    expect(discards([14, 15, 22, 22, 37], TIAO)).toEqual([[37, 13, 16, 100001]]);
    // One discard cannot clear both 37 and 38. With no void suit, throwing 15 would leave the hand
    // ready for 36 and 39.
    expect(discards([15, 22, 22, 37, 38], TIAO)).toEqual([]);
  });
});
