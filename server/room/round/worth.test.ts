/*
 * Checks `worthOf` in two ways. A table lays a few changed fields over one plain winning hand and
 * gives the exact patterns and hua expected. After it, random complete hands go both to `worthOf`,
 * which finds shapes by counting copies, and to a search here that walks through the splits; the
 * two must agree on pairs and triplets.
 */
import { expect, test } from 'vitest';
import { HuTypeEnum as Hu } from '../../../src/rules/enums/HuTypeEnum';
import { PengGangType } from '../../../src/rules/enums/PengGangType';
import { GroupTypeEnum } from '../../../src/rules/GroupTypeEnum';
import { isComplete } from '../../../src/rules/isComplete';
import { RED_DRAGON } from '../../../src/rules/redDragon';
import { visitSplits } from '../../../src/rules/splits';
import { randomHands } from '../../../src/rules/testing/randomHands';
import { type WinningHand, worthOf } from './worth';

/**
 * The codes that worth.ts keeps to itself, so a change there has to be made here too.
 */
const EXPOSED_KONG = 9;
const CONCEALED_KONG = 10;
const pungs = (...tiles: number[]) => tiles.map((card) => ({ type: PengGangType.PENG, card }));

/** 12 13 (14) 22 22 and three pungs: worth nothing but the win and its one flower. */
const plain: WinningHand = {
  hand: [12, 13, 22, 22],
  tile: 14,
  melds: pungs(33, 37, 28),
  flowers: 1,
  ways: [],
  isSingleWait: false,
  isLastCopy: false,
};
const sixPairs = [11, 11, 13, 13, 22, 22, 25, 25, 31, 31, 35, 35];

// Patterns stand in the order of what they count, and those that count the same in the order
// `worthOf` adds them. For the kongs the hua are 20 for the win, 1 flower and 1 + 1 + 2 soft
// flowers, 25 in all.
test.each<[string, Partial<WinningHand>, number[], number]>([
  ['nothing special', {}, [Hu.PING_HU], 21],
  ['a single wait', { isSingleWait: true }, [Hu.DAN_TING, Hu.PING_HU], 22],
  ['a suit missing', { hand: [12, 13, 18, 18], melds: pungs(33, 37, 38) }, [Hu.QUE_YI_MEN, Hu.PING_HU], 22],
  [
    'kongs',
    {
      melds: [
        { type: PengGangType.GANG_MING, card: 33 },
        { type: PengGangType.PENG_HOU_GANG, card: 37 },
        { type: PengGangType.GANG_AN, card: 28 },
      ],
    },
    [EXPOSED_KONG, CONCEALED_KONG, Hu.PING_HU],
    25,
  ],
  ['one suit', { hand: [12, 13, 18, 18], melds: pungs(11, 17, 19) }, [Hu.QING_YI_SE], 81],
  ['one suit and a wild', { hand: [12, 13, 18, 41], melds: pungs(11, 17, 19) }, [Hu.HUN_YI_SE], 61],
  ['triplets', { hand: [12, 12, 22, 22], tile: 12 }, [Hu.DUI_DUI_HU], 61],
  ['triplets with wilds', { hand: [12, 41, 22, 22], tile: 41 }, [Hu.DUI_DUI_HU], 61],
  [
    'one tile in hand',
    { hand: [22], tile: 22, melds: pungs(33, 37, 28, 15) },
    [Hu.QUAN_QIU_DU_DIAO, Hu.DUI_DUI_HU],
    121,
  ],
  ['no flower', { flowers: 0 }, [Hu.WU_HUA_GUO], 60],
  ['the last copy', { isLastCopy: true }, [Hu.YA_JUE], 61],
  ['no meld', { hand: [12, 13, 22, 22, 28, 28, 28, 33, 33, 33, 37, 37, 37], melds: [] }, [Hu.MEN_QING], 41],
  ['seven pairs', { hand: [...sixPairs, 39], tile: 39, melds: [] }, [Hu.QI_DUI, Hu.MEN_QING], 121],
  ['two equal pairs', { hand: [...sixPairs, 35], tile: 35, melds: [] }, [Hu.SHUANG_QI_DUI, Hu.MEN_QING], 201],
  ['a pair of wilds', { hand: [...sixPairs, 41], tile: 41, melds: [] }, [Hu.SHUANG_QI_DUI, Hu.MEN_QING], 201],
  ['the tile for a flower', { ways: [Hu.XIAO_GANG_KAI_HUA] }, [Hu.XIAO_GANG_KAI_HUA], 41],
  ['the tile after a kong', { ways: [Hu.DA_GANG_KAI_HUA] }, [Hu.DA_GANG_KAI_HUA], 42],
])('%s', (_, changes, patterns, hua) => {
  expect(worthOf({ ...plain, ...changes })).toMatchObject({ patterns, hua });
});

test('pairs and triplets are found wherever the hand can be split so', () => {
  const shapes: number[] = [Hu.DUI_DUI_HU, Hu.QI_DUI, Hu.SHUANG_QI_DUI];
  const hands = randomHands(3000, 6).filter(({ plain, wilds }) => isComplete(plain, wilds));
  for (const { plain, wilds } of hands) {
    const tiles = [...plain, ...Array<number>(wilds).fill(RED_DRAGON)];
    const { patterns } = worthOf({ hand: tiles.slice(1), tile: tiles[0], melds: [], flowers: 1, ...noWay });
    expect(patterns.filter((pattern) => shapes.includes(pattern))).toEqual(bestShape(plain, wilds));
  }
});

/**
 * Declared after the test that spreads it, which works since vitest runs the test bodies only once
 * the whole module has been loaded.
 */
const noWay = { ways: [], isSingleWait: false, isLastCopy: false };

/** The best of all splits, one by one. */
function bestShape(plain: number[], wilds: number) {
  // The groups of the split being walked, kept as a stack: what `take` pushes `putBack` removes,
  // so `complete` sees one whole split.
  const groups: { kind: GroupTypeEnum; start: number }[] = [];
  let best = 0;
  visitSplits(plain, wilds, 0, {
    take: (kind, start) => groups.push({ kind, start }),
    putBack: () => groups.pop(),
    complete: () => {
      const pairs = groups.filter(({ kind }) => kind === GroupTypeEnum.DUI).map(({ start }) => start);
      // Seven pairs with fewer than seven different tiles hold two equal ones; a pair of red
      // dragons (41) can double one of the others.
      const isDouble = new Set(pairs).size < 7 || pairs.some((tile) => tile > 40);
      // The enum codes are compared, not what the patterns count, so a better shape needs the
      // higher code.
      if (pairs.length === 7) best = Math.max(best, isDouble ? Hu.SHUANG_QI_DUI : Hu.QI_DUI);
      else if (groups.every(({ kind }) => kind !== GroupTypeEnum.SHUN)) best = Math.max(best, Hu.DUI_DUI_HU);
    },
  });
  return best > 0 ? [best] : [];
}
