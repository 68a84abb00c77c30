import { HuTypeEnum as Hu } from '../../rules/enums/HuTypeEnum';

/** A pattern that counts; its name and what it counts stand in `config/fan`. */
export interface Pattern {
  code: number;
  holdsWhen: string;
  /** A hand in its groups; its very last tile is the one that wins. The first `melds` groups are pungs laid down. */
  example?: { groups: number[][]; melds?: number };
  needsDragon?: boolean;
}

const three = (tile: number) => [tile, tile, tile];
const pairs = (...tiles: number[]) => tiles.map((tile) => [tile, tile]);
const run = (first: number) => [first, first + 1, first + 2];

/** The plainest of wins, without and with a red dragon. */
export const plainHand = [three(23), run(11), run(24), run(33), [38, 38]];
export const wildHand = [[12, 41, 14], [27, 27, 41], run(23), run(35), [19, 19]];

/** Those that show in the tiles first, then those that come from how the hand was won. */
export const patterns: readonly Pattern[] = [
  {
    code: Hu.SHUANG_QI_DUI,
    holdsWhen: '七个对子，其中两对是同一种牌',
    example: { groups: pairs(13, 13, 17, 22, 28, 34, 39) },
  },
  { code: Hu.QI_DUI, holdsWhen: '七个对子', example: { groups: pairs(11, 15, 18, 23, 26, 32, 37) } },
  {
    code: Hu.QING_YI_SE,
    holdsWhen: '只有一种花色，手里没有红中',
    example: { groups: [run(31), run(33), run(36), three(39), [32, 32]] },
  },
  {
    code: Hu.QUAN_QIU_DU_DIAO,
    holdsWhen: '碰、杠了四组，只剩一张牌单钓',
    example: { groups: [three(12), three(18), three(25), three(37), [21, 21]], melds: 4 },
  },
  {
    code: Hu.HUN_YI_SE,
    holdsWhen: '只有一种花色，加上红中',
    example: { groups: [run(21), run(24), run(27), [22, 23, 41], [25, 25]] },
    needsDragon: true,
  },
  {
    code: Hu.DUI_DUI_HU,
    holdsWhen: '四组刻子或杠，加一对',
    example: { groups: [three(14), three(22), three(29), three(36), [17, 17]], melds: 1 },
  },
  {
    code: Hu.MEN_QING,
    holdsWhen: '没有碰过，也没有杠过',
    example: { groups: [run(12), run(16), run(25), three(31), [38, 38]] },
  },
  { code: Hu.TIAN_HU, holdsWhen: '庄家起手就胡牌' },
  { code: Hu.DI_HU, holdsWhen: '闲家第一次出牌前就胡牌，此前无人碰、杠' },
  { code: Hu.WU_HUA_GUO, holdsWhen: '胡牌时一张花牌也没有' },
  { code: Hu.YA_JUE, holdsWhen: '胡的那张牌，另外三张都已打出或碰出，被胡走的不算' },
  { code: Hu.DA_GANG_KAI_HUA, holdsWhen: '杠后补摸的牌自摸，总花数翻倍' },
  { code: Hu.XIAO_GANG_KAI_HUA, holdsWhen: '补花摸到的牌自摸' },
  { code: Hu.MIAO_SHOU_HUI_CHUN, holdsWhen: '摸到牌墙的最后一张牌自摸' },
  { code: Hu.HAI_DI_LAO_YUE, holdsWhen: '胡本局最后打出的那张牌' },
  { code: Hu.QIANG_GANG_HU, holdsWhen: '胡别人碰后要杠的那张牌' },
];
