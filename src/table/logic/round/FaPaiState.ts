/*
 * On entering, the state announces the successful match, drops what was kept from the last round,
 * and then reports the new one to the statistics. The counting is done by plain functions that
 * work on the shared `appContext`, `gameContext` and `LoadStatics`. `forgetLastRound` is exported
 * so that it can run without this state being entered.
 */
import {
  DailyAtLeastFinishGameEventDataEnum,
  QuibEventEnum,
  TableEventDataEnum,
} from '../../../core/analytics/QuibEventEnum';
import { RoundStatisticsEnum } from '../../../core/analytics/RoundStatisticsEnum';
import { DataEnum } from '../../../core/enums/DataEnum';
import { InputListenerEnum } from '../../../core/enums/InputListenerEnum';
import { JinDanFlowEventType } from '../../../core/enums/JinDanFlowEventType';
import { LocalStorageEnum } from '../../../core/enums/LocalStorageEnum';
import { RechargeLabelEnum } from '../../../core/enums/RechargeLabelEnum';
import { ServerGameState } from '../../../core/enums/ServerGameState';
import { LoadStatics } from '../../../core/LoadStatics';
import { PushChongChuJiangHuInfoHandler } from '../../../roundend/revive/PushChongChuJiangHuInfoHandler';
import { TableStateAdapter } from './TableStateAdapter';

/** What the server has prepared for the player in this round, for developers. */
const scenarios = ['小赢', '小输', '大赢', '大输', '升场', '破产'];

/** The tiles are dealt: what belonged to the last round ends, and the new one is counted. */
export class FaPaiState extends TableStateAdapter {
  readonly code = ServerGameState.FA_PAI;

  /** New players choose their next room themselves. */
  override start(): void {
    super.start();
    const settings = appContext.configMgr.getRemoteGameConfigData();
    // Nothing in this state switches it back on.
    if (settings && LoadStatics.activeLabel === RechargeLabelEnum.NEW_USER) settings.quickStartSwitch = false;
  }

  override initialize(): void {
    const { listenerMgr, statisticsMgr } = appContext;
    statisticsMgr.addQuibIndividualBehavior('match_success');
    statisticsMgr.firstRoundSendEvent(RoundStatisticsEnum.ENTER_DEALING);
    listenerMgr.trigger(InputListenerEnum.RESET_JIAO_HUAN_CARD);
    // Old data goes first, so that the events of the new round are reported after `initQuibParam`
    // has run.
    forgetLastRound();
    reportRound();
    showScenario();
  }
}

/** Also for a round whose deal the player has missed. */
export function forgetLastRound(): void {
  PushChongChuJiangHuInfoHandler.isUserReviveCard = false;
  appContext.dataRep.clearContainer(DataEnum.PUSH_LIMIT_PROPS_GIFT_INFO_RESULT);
  gameContext.gameDataHelper.initQuibParam();
}

function reportRound(): void {
  const { statisticsMgr } = appContext;
  const { gameDataHelper } = gameContext;
  // The ticket is a cost, so it is entered as a negative amount: a ticket of 500 becomes -500.
  statisticsMgr.addGoldEggEventDataToList(
    JinDanFlowEventType.MEN_PIAO,
    JinDanFlowEventType.MEN_PIAO,
    -gameDataHelper.getRoomTicket(),
  );
  statisticsMgr.addDailyRoundEventData(DailyAtLeastFinishGameEventDataEnum.AT_LEASE_FINISH_GAME);
  reportEvent(QuibEventEnum.AT_LEAST_FINISH_GAME);
  if (gameDataHelper.isCustomRechargeGame()) reportEvent(QuibEventEnum.SCENE_ROUND);
  statisticsMgr.uploadBrokenSituation(
    gameDataHelper.getBrokenSituationCode() ?? '',
    TableEventDataEnum.ENTER,
  );
  // A round count of 0 means that no round has been counted yet, so the player is marked as new to
  // the game.
  if (appContext.userHelper.roundCount === 0) LoadStatics.isGameNewUser = true;
  // This has to come before the event below, whose name carries the number with this round
  // included: the second round of the day reports `match_success_round_2`.
  LoadStatics.addTodayPlayedRound();
  statisticsMgr.addQuibNewUserEvent(`match_success_round_${LoadStatics.todayPlayedRound}`);
}

/** Players whom an ad brought today are counted once more by themselves. */
function reportEvent(code: QuibEventEnum): void {
  const { statisticsMgr } = appContext;
  statisticsMgr.addQuibEvent(code);
  // Both must hold, the ad and the registration today; the prefixed event comes on top of the
  // plain one.
  if (LoadStatics.isAdSourceUser && LoadStatics.isTodayRegistUser) {
    statisticsMgr.addQuibEvent(`mai_liang_new_user_${code}`);
  }
}

function showScenario(): void {
  if (!appContext.sdk.getStorageSync(LocalStorageEnum.DEBUG_MODE)) return;
  const info = gameContext.gameDataHelper.getRoundTypeInfo();
  // `scenes` is an index from 0, so 0 shows 小赢 and 5 shows 破产; a number outside the list leaves
  // the name out of the toast.
  if (info) appContext.uiMgr.showToast(`进入${scenarios[info.scenes] ?? ''}局`);
}
