/*
 * Opens the ranking views on made-up data. A sample stores what its view reads before opening it,
 * stores an answer once the view is up, or passes the data as arguments. `inSeason` lays the
 * common ground for the panel and the list pages: a user and a season at a given level.
 */
import { DataEnum } from '../../core/enums/DataEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import { beans } from '../../gallery/sampleGoods';
import type { Samples } from '../../gallery/samples';
import { HallCmd, UnreceivedCmd, UserCmd } from '../../net/messages';
import { store } from '../../net/store';
import { RankListEnum } from './RankListEnum';

const tiers = [1, 2, 3, 4, 5, 6, 7, 8, 9];
const names = ['大四喜', 'Mahjong Mike', '快乐苹果', '清风徐来水波不兴', '小明同学'];

/**
 * At level 7 the next level takes 50 * 7 = 350 points, of which 180 are there, and the award of
 * tier 7 is `beans(350_000)`.
 */
function inSeason(currentLevel: number, acqAwardLevel: number): void {
  const user = { nickname: names[3], money: 1_286_000, secondMoney: 3260, qLevel: currentLevel, qScore: 180 };
  store(DataEnum.USER, UserCmd.User.create(user));
  const season = HallCmd.GetQualifyingInfoResult.create({
    qNumber: 12,
    qTime: '2024.10.01 - 2024.10.31',
    currentLevel,
    currentLevelScore: 180,
    nextLevelScore: 50 * currentLevel,
    acqAwardLevel,
    qLevelAwardData: tiers.map((level) => ({ level, levelAward: beans(50_000 * level) })),
  });
  store(DataEnum.GET_QUALIFYING_INFO_RESULT, season);
}

const showPanel = (level: number, claimed: number) => () => {
  inSeason(level, claimed);
  open(UIEnum.RANKING_PANEL);
};

const showPage = (page: RankListEnum, key: string, answer: object) => () => {
  inSeason(7, 7);
  // Nothing sent from here on leaves the client, so no real answer competes with the one stored
  // below.
  appContext.networkManager.send = () => {};
  appContext.uiMgr.showUI(UIEnum.RANKING_LIST_DIALOG, (dialog) => {
    dialog.bindData(page);
    // Stored after `bindData`, so the answer comes to a dialog that already knows which page it
    // shows.
    store(key, answer);
  });
};

export default {
  RankingPanel: showPanel(7, 5),
  'RankingPanel-top': showPanel(9, 9),
  RankingListDialog: showPage(RankListEnum.LIST, DataEnum.GET_RANKING_LIST_INFO_RESULT, {
    mineOrder: 201,
    rankingListData: tiers.map((order) => ({
      order,
      level: 10 - order,
      levelScore: Math.round(1200 / order),
      nickname: names[order % names.length],
      levelAwardMoney: 9_000_000 / order,
    })),
  }),
  'RankingListDialog-history': showPage(RankListEnum.HISTORY, DataEnum.GET_HISTORY_LEVEL_INFO_RESULT, {
    historyLevelData: tiers.map((level) => ({ qNumber: level + 2, level })),
  }),
  RankAwardDialog() {
    appContext.networkManager.send = () => {};
    // The award grows with the square of the level: 900,000 for tier 3 and 8,100,000 for tier 9.
    const qAward = tiers.map((level) => ({ level, awardMoney: 100_000 * level ** 2 }));
    appContext.uiMgr.showUI(UIEnum.RANK_AWARD_DIALOG, () =>
      store(DataEnum.GET_QUALIFYING_AWARD_INFO_RESULT, { qAward }),
    );
  },
  SeasonUpdateDialog() {
    // No `qRankingList` is given, so a press on the button takes the way of a player without a
    // place, to the ranking panel. The title counts on from 11 and says S12.
    store(
      DataEnum.HALL_LOGIN_EXTRA_DATA,
      HallCmd.HallLoginExtraData.create({ rankingListAward: { qNumber: 11 } }),
    );
    open(UIEnum.SEASON_UPDATE);
  },
  SeasonUpdateAwardDialog() {
    // Season, place and grant; the close callback is left out, as nobody waits here.
    open(UIEnum.SEASON_UPDATE_AWARD, [
      11,
      12,
      UnreceivedCmd.UnreceivedProps.create({ props: [beans(4_900_000)] }),
    ]);
  },
} satisfies Samples;
