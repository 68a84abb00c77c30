/*
 * Checks which splits of a hand the search finds and in what order, using small hands with known
 * answers and random hands compared with a plainer search. `splitsOf` collects the splits and
 * `short` turns them into text that is easy to compare. The last cases call the search for groups
 * without a pair directly.
 */
import { describe, expect, it } from 'vitest';
import type { CardGroup } from './CardGroup';
import { GroupTypeEnum } from './GroupTypeEnum';
import { HuTest } from './HuTest';
import { plainSplits } from './testing/plainSplits';
import { randomHands } from './testing/randomHands';

const huTest = new HuTest();

function splitsOf(plain: number[], wilds: number, voidSuit = 0): CardGroup[][] {
  const splits: CardGroup[][] = [];
  huTest.getHuResult(plain, wilds, voidSuit, splits);
  return splits;
}

/** A split in short: pairs as 11=, triplets as 11*, runs as 11-, followed by the wilds in the group. */
function short(split: CardGroup[]): string {
  const signs = { [GroupTypeEnum.DUI]: '=', [GroupTypeEnum.AN_KE]: '*', [GroupTypeEnum.SHUN]: '-' };
  return split
    .map(({ startCard, groupType, laiziCount }) => {
      return `${startCard?.index}${signs[groupType as keyof typeof signs]}${laiziCount || ''}`;
    })
    .join(' ');
}

describe('getHuResult', () => {
  it('lists seven pairs first, with the wilds that are left paired with each other', () => {
    // Twelve tiles give six pairs, with the four 11s counted as two of them, and the two wilds
    // make the seventh. That pair is recorded with no wilds in its count, so no digit follows it
    // here.
    const [first] = splitsOf([11, 11, 11, 11, 12, 12, 13, 13, 14, 14, 15, 15], 2);
    expect(short(first)).toBe('11= 11= 12= 13= 14= 15= 100001=');
    expect(first[6].cardType).toBe(4);
  });

  it('lets a wild complete a run at either end, by rising pair, the pair of wilds last', () => {
    // The wild stands for 11 or for 14. In the first case the group is named after a tile that the
    // hand does not hold.
    expect(splitsOf([25, 25, 12, 13], 1).map(short)).toEqual(['25= 11-1', '25= 12-1']);
    // With 35 as the pair, the third 35 and both wilds form a run from 33, 34 or 35, or a triplet.
    // With the wilds as the pair, the three 35s stay together.
    expect(splitsOf([35, 35, 35], 2).map(short)).toEqual([
      '35= 33-2',
      '35= 34-2',
      '35= 35-2',
      '35= 35*2',
      '100001=2 35*',
    ]);
  });

  it('gives wilds that are left over no group', () => {
    // The eleven plain tiles are complete by themselves, so this split leaves all three wilds out.
    const splits = splitsOf([11, 11, 22, 22, 22, 25, 25, 25, 37, 37, 37], 3).map(short);
    expect(splits).toContain('11= 22* 25* 37*');
  });

  it('lists nothing for an incomplete hand or one with a tile of the void suit', () => {
    expect(splitsOf([11, 11, 22, 23, 25], 0)).toEqual([]);
    // This hand would be complete, but 22, 23 and 24 are of the void suit.
    expect(splitsOf([11, 11, 22, 23, 24], 0, 2)).toEqual([]);
  });

  it('lists the very splits of the plain search, in its order', () => {
    for (const { plain, wilds } of randomHands(1500, 4))
      expect(splitsOf([...plain], wilds)).toEqual(plainSplits(plain, wilds));
  });
});

describe('groups without a pair', () => {
  it('isPu accepts wilds left over and refuses what is no hand', () => {
    expect(huTest.isPu([12, 13, 14], 1)).toBe(true);
    expect(huTest.isPu([18, 19], 1)).toBe(true);
    // 11 and 14 are too far apart for one run, so two groups would need four wilds.
    expect(huTest.isPu([11, 14], 3)).toBe(false);
    expect(huTest.isPu([51, 51, 51], 0)).toBe(false);
    // Only 11 and 13 can share a run, so these tiles need nine groups. That is refused however
    // many wilds there are.
    expect(huTest.isPu([11, 13, 16, 19, 21, 24, 27, 31, 34, 37], 1000)).toBe(false);
  });

  it('isPuResult continues the groups found so far and leaves them as they are', () => {
    const [[pair, run]] = splitsOf([25, 25, 11, 12, 13], 0);
    const splits: CardGroup[][] = [];
    const soFar = [pair];
    huTest.isPuResult([11, 12, 13], 0, soFar, splits);
    expect(splits).toEqual([[pair, run]]);
    // The search works on its own copy of the groups, so the caller's list keeps just the pair.
    expect(soFar).toEqual([pair]);
  });
});
