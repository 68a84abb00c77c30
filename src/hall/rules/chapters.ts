/*
 * Holds the text of the rules as data and fits it to the number of red dragons. Some numbers, such
 * as the flowers for a plain win, come from imported constants, so the text follows when those
 * change. With 0 dragons the chapter on the wild dragon and the dragon's tile fall away and the
 * total reads 108; with 6 it reads 114. The friend room's number in the last chapter is looked up
 * by its own mode and does not depend on the argument.
 */
import { dragonsOf, GameModeEnum } from '../../core/enums/GameModeEnum';
import { FLOWERS_FOR_A_PLAIN_WIN, HUA_OF_A_WIN } from '../../rules/plainWin';
import { RED_DRAGON } from '../../rules/redDragon';
import { plainHand, wildHand } from './patterns';

/** A part of the rules, with tiles in groups where they help. */
export interface Chapter {
  title: string;
  lines: string[];
  /**
   * Each inner list is drawn as a group of its own; without this field the chapter has words only.
   */
  tiles?: number[][];
}

/**
 * The first two groups exist once per tile and the last one four times, which makes the 8 + 12 =
 * 20 flowers of the text. The short lessons caption these groups by position, so a new group needs
 * a caption there.
 */
export const flowerSets = [
  [61, 62, 63, 64],
  [65, 66, 67, 68],
  [51, 52, 53],
];

/** The rules of the mode with so many red dragons. */
export const chaptersFor = (dragons: number): Chapter[] => [
  {
    title: '用牌',
    lines: [
      `万、筒、条各 36 张${dragons ? `，红中 ${dragons} 张` : '，没有红中'}，共 ${108 + dragons} 张，另有花牌 20 张。`,
      '每人起手 13 张，庄家 14 张并先出牌。轮到自己时摸一张、打一张。',
    ],
    tiles: [[11, 15, 19], [21, 25, 29], [31, 35, 39], ...(dragons ? [[RED_DRAGON]] : [])],
  },
  {
    title: '胡牌',
    lines: [
      '凑成四组加一对就能胡，每组是三张相连或三张相同的牌；七个对子也能胡。',
      `碰过或杠过，又没有番型，就是平胡：还要有 ${FLOWERS_FOR_A_PLAIN_WIN} 张花牌才能胡。不碰不杠（门清）就不用花牌。`,
      '可以碰、杠，不能吃。几家同时要一张牌时，胡先于杠，杠先于碰；可以一炮多响。',
    ],
    tiles: plainHand,
  },
  ...(dragons ? [wildDragon] : []),
  {
    title: '花牌',
    lines: [
      '春夏秋冬、梅兰竹菊各一张，「发」「白」「福」各四张。摸到花牌会自动亮出，并补摸一张。',
      `平胡至少要有 ${FLOWERS_FOR_A_PLAIN_WIN} 张花牌才能胡。不碰不杠（门清）不用花牌，有番型也不用。`,
      '花牌也叫硬花：「还需硬花数」就是平胡还差几张花牌。',
    ],
    tiles: flowerSets,
  },
  {
    title: '花数',
    lines: [
      `胡牌花数 = 成牌 ${HUA_OF_A_WIN} + 番型 + 硬花 + 软花，不封顶。输赢 = 花数 × 房间底分。`,
      '硬花：每张花牌 1 花。软花：缺一门 1 花，单听 1 花，每个明杠 1 花，每个暗杠 2 花。',
      '点炮由点炮的人付，自摸由其余每家各付一份。',
    ],
  },
  {
    title: '杠分',
    lines: [
      '暗杠：每家付 10 花。碰后杠：每家付 5 花。明杠：打出这张牌的人付 10 花。',
      '花杠：集齐春夏秋冬、梅兰竹菊或四张相同的花牌，每家付 10 花。',
      '呼叫转移：杠后打出的牌点炮，这次的杠分转给胡牌的人。',
    ],
  },
  {
    title: '血流成河',
    lines: [
      '胡牌后不离场：手牌不再变化，摸到的牌自动打出，遇到能胡的牌就再胡一次。',
      '牌墙摸完，或有三家认输，本局才结束。',
    ],
  },
  {
    title: '终局',
    lines: [
      '查大叫：没胡过也没听牌的人，按最大可胡花数，赔给每位听牌而没胡过的人。',
      '退税：没胡过也没听牌的人，退还本局收到的杠分（花杠除外）。',
    ],
  },
  {
    title: '道具卡',
    lines: [
      '暴击卡：胡牌时使用，这次赢的金豆翻倍。超级加倍卡：每局第一次胡牌自动使用，赢四倍。',
      '包赔卡：每局第一次要为别人胡牌付豆时自动使用，这次不用付。好友房里道具卡不生效。',
    ],
  },
  {
    title: '金豆',
    lines: [
      '每局开始收取门票。每次最多输掉身上的金豆；输光后可以补充金豆继续，或者认输。',
      `好友房只记积分，不动金豆，使用 ${dragonsOf(GameModeEnum.FRIEND)} 张红中；无人胡牌的下一局为比下胡，胡牌花数翻倍。`,
    ],
  },
];

const wildDragon: Chapter = {
  title: '红中',
  lines: ['红中是百搭，胡牌时可以当作任何一张万、筒、条。', '红中不能用来碰、杠；打出的红中，谁也不能要。'],
  tiles: wildHand,
};
