/*
 * Builds the five pages of the short introduction, each with a title, a tray of tiles and a few
 * lines of text. The helpers hand and named make the captioned groups for the tray. The plain
 * hand, the wild hand and the flower sets are shared with the detailed rules, so a change to them
 * shows in both places.
 */
import { colours, type } from '../../core/ui/kit';
import { type Children, frame, Label, Layout, type Node, RichText, Sprite } from '../../engine';
import { fanOf } from '../../roundend/settlement/fanLine';
import { HuTypeEnum } from '../../rules/enums/HuTypeEnum';
import { FLOWERS_FOR_A_PLAIN_WIN } from '../../rules/plainWin';
import { flowerSets } from './chapters';
import { plainHand, wildHand } from './patterns';
import { Tiles } from './tiles.layout';

/**
 * The tag is meant for RichText, so this belongs in the lines of a lesson and not in a title or
 * caption, which are plain labels.
 */
const stress = (words: string) => `<color=${colours.red}>${words}</color>`;

/**
 * Name and count go straight into the sentence, so a pattern used here must have a row in fanOf.
 */
function worthOf(pattern: number): string {
  const row = fanOf(pattern);
  return `${row?.name}加 ${row?.count} 花`;
}

/** A page: what it is about, tiles on felt, and the rule in words. */
const lesson = (title: string, shown: Children, lines: string[]): Node => (
  <node name="Lesson">
    <Label {...type.head} fontSize={40} color={colours.jadeDeep} y={196} string={title} />
    <Sprite frame={frame('settle/tray')} y={52} width={970} height={220}>
      <Layout spacing={20} across="start">
        {shown}
      </Layout>
    </Sprite>
    <RichText {...type.body} y={-72} anchorY={1} lineHeight={44} string={lines.join('\n')} />
  </node>
);

/** Tiles with a word below them. */
const named = (caption: string, groups: number[][], size = 56): Node => (
  <Layout direction="column" spacing={10}>
    <Tiles groups={groups} size={size} />
    <Label {...type.light} color={colours.goldLight} string={caption} />
  </Layout>
);

/**
 * Captions go by position: if a group is added or moved in a shared hand, its caption has to
 * follow.
 */
const hand = (groups: number[][], captions: string[]): Node[] =>
  groups.map((tiles, i) => named(captions[i], [tiles]));

/**
 * The fourth page works out one win: 20 + 4 + 1 = 25, and 25 * 50 = 1250. That text is fixed and
 * must change with the hand and its four flowers. Its 18 tiles are 44 wide, because at the default
 * 56 they would need 1008 and the tray has 970. On the fifth page 16 and 17 wait for 15 or 18, the
 * tiles shown as wins.
 */
export const lessons = (): Node[] => [
  lesson('凑成四组加一对', hand(plainHand, ['刻子', '顺子', '顺子', '顺子', '对子']), [
    `摸一张、打一张，先凑齐${stress('四组加一对')}（或七个对子）就能胡牌。`,
    `别人打出的牌可以${stress('碰')}、${stress('杠')}、${stress('胡')}，不能吃。`,
    '杠牌当场就有收入。',
  ]),
  lesson('红中是百搭', hand(wildHand, ['当作三万', '当作七筒', '顺子', '顺子', '对子']), [
    `胡牌时，红中可以${stress('当作任何一张牌')}，缺什么就补什么。`,
    '红中不能用来碰、杠；打出的红中，谁也不能要。',
    '「无红中」玩法里没有这张牌。',
  ]),
  lesson('平胡要有四张花', hand(flowerSets, ['春夏秋冬', '梅兰竹菊', '各四张']), [
    '摸到花牌会自动亮出，再补一张；每张花牌让胡牌多算 1 花。',
    `碰过或杠过的普通牌型，${stress(`至少要有 ${FLOWERS_FOR_A_PLAIN_WIN} 张花牌（硬花）`)}才能胡。`,
    '不碰不杠（门清）不用花牌；有对对胡、清一色、无花果等番型也不用。',
  ]),
  lesson(
    '输赢按花数算',
    [named('成牌 20  +  硬花 4  +  软花 1（单听）  =  25 花', [...plainHand, [61, 62, 51, 51]], 44)],
    [
      `${stress('花数 × 房间底分')}就是输赢。这手平胡碰过三筒，底分 50 时赢 1250 金豆。`,
      `番型越大花数越多，${worthOf(HuTypeEnum.QI_DUI)}，${worthOf(HuTypeEnum.QING_YI_SE)}。`,
      `点炮一家付，${stress('自摸三家都付')}；金豆不够的，有多少付多少。`,
    ],
  ),
  lesson(
    '胡了还能再胡',
    [
      named(
        '手牌不再变化',
        [
          [11, 12, 13],
          [24, 25, 26],
          [33, 34, 35],
          [38, 38],
          [16, 17],
        ],
        50,
      ),
      named('一胡再胡', [[15, 18, 15]], 50),
    ],
    [
      `胡牌后继续留在桌上，来一张胡一张，${stress('直到牌墙摸完')}。`,
      `终局时没胡过也没听牌的人，要赔给听牌而没胡过的人（${stress('查大叫')}），`,
      `还要退还杠分（${stress('退税')}）。`,
    ],
  ),
];
