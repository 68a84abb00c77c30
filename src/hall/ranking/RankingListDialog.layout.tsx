/*
 * Builds the ranking dialog with its two pages, the leaderboard and the past seasons, and the tabs
 * that switch them. Both pages have the same frame: headings, a scrolling window of rows, a notice
 * for an empty list, and the player's own row below. Each page hands its list component to the
 * dialog, which shows one and hides the other. Cell builders link an item's fields, so listed rows
 * and own rows share their columns.
 */
import { Avatar, colours, Dialog, Surface, Tab, type } from '../../core/ui/kit';
import type { BaseReuseList } from '../../core/ui/list/BaseReuseList';
import {
  frame,
  Label,
  Layout,
  link,
  type Node,
  on,
  type Prefab,
  part,
  prefab,
  ScrollView,
  Sprite,
  ToggleGroup,
} from '../../engine';
import { Beans, EMBLEM, headings, ROW, ROW_FACE } from './columns.layout';
import { RankHistoryItem } from './RankHistoryItem';
import { RankHistoryList } from './RankHistoryList';
import { RankItem } from './RankItem';
import { RankItemList } from './RankItemList';
import { RankingListDialog } from './RankingListDialog';

/**
 * The visible part of the rows. The scroll view and the list's viewSize both take it, so they
 * can't drift apart.
 */
const WINDOW = { width: ROW.width, height: 376 };
const HEAD_Y = 218;
const OWN_Y = -250;

/**
 * Column positions by heading. The cells below read the same numbers, so moving a column here
 * moves its heading and cells together.
 */
const ranking = { 名次: -370, 玩家名称: -160, '段位/分数': 100, 奖励: 330 };
const history = { 赛季: -300, 段位名称: 0, 段位图标: 300 };

export const rankingListDialog = prefab(RankingListDialog, (dialog) => {
  // bindData picks a tab by page number, so ListTab has to stand before HistoryTab, as 0 and 1 in
  // RankListEnum.
  dialog.tabs = new ToggleGroup();
  const tab = { width: 230, height: 84 };
  return (
    <Dialog name="RankingListDialog" y={-16} width={1000} height={650} onClose={on(dialog, 'clickClose')}>
      {rankingPage(dialog)}
      {historyPage(dialog)}
      <Layout name="Tabs" y={308} spacing={12} use={[dialog.tabs]}>
        <Tab name="ListTab" text="排行榜" {...tab} onCheck={on(dialog, 'checkRankList')} />
        <Tab name="HistoryTab" text="赛季纪录" {...tab} onCheck={on(dialog, 'checkRankHistory')} />
      </Layout>
    </Dialog>
  );
});

/**
 * Both pages start inactive; the list's show switches its page on.
 */
function rankingPage(dialog: RankingListDialog): Node {
  return part(RankItemList, (list) => {
    dialog.rankList = list;
    return (
      <node name="Ranking" active={false}>
        {headings(HEAD_Y, ranking)}
        {rows(list, prefab(RankItem, listedPlayer))}
        {nothing('本赛季还没有人上榜', link(list, 'noPlayers'))}
        {part(RankItem, (item) => {
          list.mineRank = item;
          // The note stands in the award column, because bindMineData fills no award.
          const row = ownRow(...player(item), <Label {...type.note} x={ranking.奖励} string="我的排名" />);
          // Hidden until bindMine has the player's place and switches it on.
          row.active = false;
          return row;
        })}
      </node>
    );
  });
}

function historyPage(dialog: RankingListDialog): Node {
  const pastSeason = prefab(RankHistoryItem, (item) => (
    <Surface name="RankHistoryItem" look="row" {...ROW_FACE}>
      {season(item)}
    </Surface>
  ));
  return part(RankHistoryList, (list) => {
    dialog.historyList = list;
    return (
      <node name="Seasons" active={false}>
        {headings(HEAD_Y, history)}
        {rows(list, pastSeason)}
        {nothing('还没有往期赛季的纪录', link(list, 'noHistory'))}
        {part(RankHistoryItem, (item) => {
          // This row stays visible from the start, unlike the leaderboard's own row: its data is
          // bound in show, without waiting for an answer.
          list.mineRank = item;
          return ownRow(...season(item), <Label {...type.note} x={-392} string="本赛季" />);
        })}
      </node>
    );
  });
}

/**
 * Gives the list its row prefab and sizes, and links the node inside the scroll view as its
 * content. The inset is 12 larger than the window, which leaves a margin of 6 on each side.
 */
function rows<T>(list: BaseReuseList<T>, row: Prefab): Node {
  list.itemPrefab = row;
  list.itemSize = ROW;
  list.viewSize = WINDOW;
  return (
    <Surface look="inset" y={-4} width={WINDOW.width + 12} height={WINDOW.height + 12}>
      <ScrollView name="Rows" {...WINDOW}>
        <node nodeRef={link(list, 'content')} />
      </ScrollView>
    </Surface>
  );
}

/** In place of the rows. */
const nothing = (text: string, nodeRef: (node: Node) => void): Node => (
  <node name="Nothing" active={false} nodeRef={nodeRef}>
    <Sprite frame={frame('season/nothing')} y={30} scale={1.2} />
    <Label {...type.head} color={colours.inkSoft} y={-84} string={text} />
  </node>
);

/**
 * Takes the cells as arguments, so a page can add its own note to the shared ones.
 */
const ownRow = (...cells: Node[]): Node => (
  <Surface name="Own" look="own" y={OWN_Y} {...ROW_FACE}>
    {cells}
  </Surface>
);

function listedPlayer(item: RankItem): Node {
  // In these three arrays the first entry is for places 1 to 3 and the second for the others, as
  // bindData in RankItem indexes them.
  item.awardFrames = [frame('season/more-beans'), frame('bean')];
  item.orderFonts = ['place-top', 'place'];
  item.backgroundFrames = [frame('panel/card-chosen'), frame('panel/row')];
  return (
    <Surface name="RankItem" look="row" {...ROW_FACE} ref={link(item, 'background')}>
      {player(item)}
      <Beans x={ranking.奖励} iconRef={link(item, 'awardIcon')} labelRef={link(item, 'awardLabel')} />
    </Surface>
  );
}

/**
 * Offsets are taken from the column: with 玩家名称 at -160 the avatar sits at -236 and the name starts
 * at -190.
 */
const player = (item: RankItem): Node[] => [
  <Label font="place" fontSize={40} x={ranking.名次} ref={link(item, 'orderLabel')} />,
  <Avatar size={62} x={ranking.玩家名称 - 76} spriteRef={link(item, 'avatar')} />,
  <Label {...type.body} x={ranking.玩家名称 - 30} anchorX={0} ref={link(item, 'nameLabel')} />,
  <Sprite x={ranking['段位/分数'] - 36} {...EMBLEM} ref={link(item, 'rankIcon')} />,
  <Label {...type.head} x={ranking['段位/分数'] + 12} anchorX={0} ref={link(item, 'scoreLabel')} />,
];

/**
 * Links all three fields that RankHistoryItem writes to; a cell left out would leave its field
 * unset when a season is bound.
 */
const season = (item: RankHistoryItem): Node[] => [
  <Label {...type.sum} x={history.赛季} ref={link(item, 'seasonLabel')} />,
  <Label {...type.head} x={history.段位名称} ref={link(item, 'rankName')} />,
  <Sprite x={history.段位图标} {...EMBLEM} ref={link(item, 'rankIcon')} />,
];
