/*
 * Checks which pattern codes a winning hand yields and what they multiply to. The table runs
 * `patternsOfHand` and `priceOf` together, with counts from the configuration. The last test
 * compares the search, which keeps one running tally over all splits, with a slow reference that
 * builds a fresh `HuInfo` for each split.
 */
import { describe, expect, it } from 'vitest';
import rows from '../../resources/config/fan.json';
import { CardData } from '../CardData';
import { HuTypeEnum as Hu } from '../enums/HuTypeEnum';
import { PengGangType } from '../enums/PengGangType';
import type { Meld } from '../Meld';
import { readTiles } from '../readTiles';
import { plainSplits } from '../testing/plainSplits';
import { randomHands } from '../testing/randomHands';
import { priceOf } from './FanInfo';
import { HuInfo } from './HuInfo';
import { patternsOfHand, patternsOfSplit } from './patterns';

const { PENG, GANG_MING, GANG_AN } = PengGangType;
/**
 * A code without a row gives undefined here, which `priceOf` turns into NaN for the whole product.
 */
const counts = new Map(rows.map((row) => [row.type, row.count]));
/** The product of patterns of which one has no count. */
const NO_SUM = Number.NaN;

const melded = (...melds: [type: number, card: number][]): Meld[] =>
  melds.map(([type, card]) => ({ type, card }));

describe('the patterns of a hand', () => {
  // Expected codes stand largest first, as `priceOf` sorts them. The sum is a product: small tiles
  // count 2 and a closed hand 20, so `m123444 p1234 s234` on 21 gives 40. No patterns leave the
  // empty product 1, while a count of 0, as for `DAI_GEN`, makes the whole sum 0.
  it.each<[hand: string, winningTile: number, melds: Meld[] | undefined, fan: number[], sum: number]>([
    ['m12356 p456 s33789', 17, undefined, [Hu.MEN_QING], 20],
    ['m12356 p456 s33789', 17, [], [Hu.MEN_QING], 20],
    ['m12789 p234 s33456', 13, [], [Hu.LAO_SHAO_PEI, Hu.BIAN_ZHANG, Hu.MEN_QING], 80],
    ['m24 p234678 s34588', 13, [], [Hu.DUAN_YAO_JIU, Hu.KAN_ZHANG, Hu.MEN_QING], 80],
    ['m123444 p1234 s234', 21, [], [Hu.XIAO_YU_5, Hu.MEN_QING], 40],
    ['m678999 p678 s6789', 36, [], [Hu.DA_YU_5, Hu.MEN_QING], 40],
    ['m1234567892355', 14, [], [Hu.QING_LONG, Hu.LAO_SHAO_PEI, Hu.QING_YI_SE, Hu.MEN_QING], 9600],
    ['m345567 p2456 s557', 25, [], [], 1], // not complete
    ['m345567 p4565 s555', 25, [], [Hu.DUAN_YAO_JIU, Hu.KAN_ZHANG, Hu.QUAN_DAI_WU, Hu.MEN_QING], NO_SUM],
    ['m1122334455667', 17, [], [Hu.LIAN_QI_DUI, Hu.XIAO_QI_DUI, Hu.QING_YI_SE, Hu.MEN_QING], NO_SUM],
    ['m1111 p335566 s779', 39, [], [Hu.LONG_QI_DUI, Hu.XIAO_QI_DUI, Hu.MEN_QING], NO_SUM],
    [
      'p1122335778899',
      25,
      [],
      [Hu.LAO_SHAO_PEI, Hu.YI_SE_SHUANG_LONG_HUI, Hu.XIAO_QI_DUI, Hu.QING_YI_SE, Hu.MEN_QING],
      NO_SUM,
    ],
    [
      'm1112345678999',
      15,
      [],
      [Hu.QING_LONG, Hu.SHUANG_AN_KE, Hu.JIU_LIAN_BAO_DENG, Hu.QING_YI_SE, Hu.MEN_QING],
      NO_SUM,
    ],
    ['m2223334446799', 18, [], [Hu.SAN_JIE_GAO, Hu.SAN_AN_KE, Hu.QING_YI_SE, Hu.MEN_QING], 57600],
    [
      'm2223334445558',
      18,
      [],
      [
        Hu.SAN_JIE_GAO,
        Hu.DUI_DUI_PENG,
        Hu.DUAN_YAO_JIU,
        Hu.SI_AN_KE,
        Hu.SI_JIE_GAO,
        Hu.QING_YI_SE,
        Hu.MEN_QING,
      ],
      NO_SUM,
    ],
    // With melds.
    [
      'm88 p22444 s666',
      22,
      melded([PENG, 12]),
      [Hu.QUAN_SHUANG_KE, Hu.SAN_AN_KE, Hu.DUI_DUI_PENG, Hu.DUAN_YAO_JIU],
      384,
    ],
    ['m12356 p456 s33', 17, melded([GANG_MING, 38]), [Hu.DAI_GEN], 0],
    [
      's9',
      39,
      melded([PENG, 11], [GANG_MING, 19], [GANG_MING, 29], [GANG_AN, 31]),
      [
        Hu.JIN_GOU_DIAO,
        Hu.SHUANG_MING_GANG,
        Hu.DAI_GEN,
        Hu.QING_YAO_JIU,
        Hu.QUAN_DAI_YAO,
        Hu.SHI_ER_JIN_CHAI,
      ],
      NO_SUM,
    ],
    [
      'p5',
      25,
      melded([GANG_AN, 12], [GANG_AN, 23], [GANG_MING, 36], [GANG_AN, 18]),
      [Hu.JIN_GOU_DIAO, Hu.DUAN_YAO_JIU, Hu.DAI_GEN, Hu.SHI_BA_LUO_HAN],
      NO_SUM,
    ],
    // The wild is a tile of value one and of a suit of its own: no single suit, no "no ends", and four of a kind.
    ['m2468 p3377 s2 zzzz', 32, [], [Hu.SHUANG_AN_KE, Hu.LONG_QI_DUI, Hu.XIAO_QI_DUI, Hu.MEN_QING], NO_SUM],
    ['m234 z', 41, melded([PENG, 22], [PENG, 33], [PENG, 14]), [Hu.XIAO_YU_5], 2],
  ])('%s wins on %i', (hand, winningTile, melds, fanArr, sum) => {
    const fan = priceOf(patternsOfHand(readTiles(hand), winningTile, melds, 0), (code) => counts.get(code));
    // `toEqual` takes NaN as equal to NaN, so the rows with `NO_SUM` can match.
    expect(fan).toEqual({ maxFan: fanArr[0] ?? 0, fanArr, sum });
  });

  it('are none when the hand holds a tile of the void suit', () => {
    // Suit 2 bars p456, so no split is ever visited. `MEN_QING` would show in the tiles alone, but
    // those patterns are asked only once a split was found.
    expect(patternsOfHand(readTiles('m12356 p456 s33789'), 17, [], 2)).toEqual([]);
  });

  it('are those of all its splits together, each looked at alone', () => {
    for (const { plain, wilds } of randomHands(1000, 4)) {
      // Wilds go back in as 41, since `patternsOfHand` separates them itself. The first tile
      // becomes the winning one, which is a wild if there are no plain tiles.
      const [winningTile, ...hand] = [...plain, ...Array<number>(wilds).fill(41)];
      // Enough melds are kept to bring the hand to four groups and a pair. With the winning tile
      // counted, 14 tiles give slice(4) and no meld, 8 give slice(2) and the last two, 2 give
      // slice(0) and all four.
      const melds = melded([PENG, 23], [GANG_MING, 15], [GANG_AN, 39], [PENG, 17]).slice(
        (plain.length + wilds - 2) / 3,
      );
      const cards = hand.map((tile) => new CardData(tile));
      const union = plainSplits(plain, wilds).flatMap((split) =>
        patternsOfSplit(new HuInfo(cards, new CardData(winningTile), melds, split)),
      );
      // Sets, because several splits can show the same pattern and the search lists codes in the
      // order it finds them.
      expect(new Set(patternsOfHand(hand, winningTile, melds, 0))).toEqual(new Set(union));
    }
  });
});
