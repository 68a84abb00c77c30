/*
 * Sends the statistics of the settlement: that it was shown, how the round ended, and which way
 * the player went on. Nothing is stored here; the state is read from `appContext` and
 * `gameContext` at the time of the call, so both must be set by then. `reportRound` hands the seat
 * and the player who has grown too rich to helpers of their own. The functions do not keep track
 * of earlier calls, so it is for the caller to report once.
 */
import { countEvent } from '../../core/analytics/countEvent';
import {
  QuibEventEnum,
  QuibNewUserEventCodeEnum,
  QuibVideoDataEnum,
  TableEventDataEnum,
} from '../../core/analytics/QuibEventEnum';
import { RoundStatisticsEnum } from '../../core/analytics/RoundStatisticsEnum';
import { SettlementStatisticsEnum } from '../../core/analytics/SettlementStatisticsEnum';
import { GameModeEnum } from '../../core/enums/GameModeEnum';
import { SeatStateEnum } from '../../core/enums/SeatStateEnum';
import { LoadStatics } from '../../core/LoadStatics';
import { RoomUtil } from '../../core/room/RoomUtil';
import type { SeatDataWrapper } from '../../table/data/SeatDataWrapper';
import { reportFans } from '../../table/reportFans';
import { countRound } from './countRound';

/** The settlement is on the screen. */
export function reportShown(): void {
  const { statisticsMgr } = appContext;
  statisticsMgr.sendEvent(RoundStatisticsEnum.BIG_SETTLEMENT_DIALOG_SHOW_SUCCESS);
  statisticsMgr.firstRoundSendEvent(RoundStatisticsEnum.SETTLEMENT_SHOW_SUCCESS);
  if (!gameContext.gameDataHelper.isUploadSceneTransformate) statisticsMgr.addSceneTransformate();
}

/** How the round went for the player. */
export function reportRound(own: SeatDataWrapper | undefined): void {
  // Without an own seat, only what concerns the seat is skipped; the rest is still reported.
  if (own) reportSeat(own);
  if (isTooRich()) reportRise();
  countRound(QuibNewUserEventCodeEnum.SETTLEMENT_SUCCESS_ROUND_);
  if (RoomUtil.getPlayMode(RoomUtil.getRoomId()) !== GameModeEnum.WU_HONG_ZHONG) {
    appContext.statisticsMgr.addQuibVideoDataEvent(QuibVideoDataEnum.SETTLEMENT_HZMJ_START_ROUND_DISPLAY);
  }
}

function reportSeat({ user, seatState, eventRecord }: SeatDataWrapper): void {
  const { statisticsMgr } = appContext;
  const { gameDataHelper } = gameContext;
  // The round number becomes part of the event's name, so each round up to and including the
  // twentieth has an event of its own.
  if (LoadStatics.isNewUser && user && user.roundCount <= 20) {
    statisticsMgr.sendEvent(`${RoundStatisticsEnum.NEW_FINISH_ROUND}${user.roundCount}`);
  }
  // An empty list of states does not count as having stayed, so such a seat adds no video id
  // either.
  const hasStayed = seatState.length > 0 && !seatState.includes(SeatStateEnum.GIVE_UP);
  if (hasStayed && gameDataHelper.isCustomRechargeGame()) {
    statisticsMgr.addVideoIdQueryData(gameDataHelper.rechargeName, gameDataHelper.getVideoID() ?? '');
  }
  reportFans(eventRecord);
}

/** Rooms without an upper limit say so by 0, by -1 or not at all. */
function isTooRich(): boolean {
  const upper = RoomUtil.getCurRoomConfig()?.upper ?? 0;
  // The limit itself is still allowed: with an upper of 5000, money of 5000 is not too rich and
  // 5001 is. Money that is not known counts as 0.
  return upper > 0 && (appContext.userHelper.money ?? 0) > upper;
}

function reportRise(): void {
  countEvent(QuibEventEnum.UP_ROUND);
  const situation = gameContext.gameDataHelper.getBrokenSituationCode() ?? '';
  appContext.statisticsMgr.uploadBrokenSituation(situation, TableEventDataEnum.RISE);
}

export function reportReturn(): void {
  const { statisticsMgr } = appContext;
  countRound(QuibNewUserEventCodeEnum.CLICK_RETURN_HALL_ROUND_);
  statisticsMgr.sendEvent(RoundStatisticsEnum.BIG_SETTLEMENT_DIALOG_CLICK_RETURN_HALL);
  statisticsMgr.newUserEvent(SettlementStatisticsEnum.CLICK_RETURN);
  statisticsMgr.firstRoundSendEvent(RoundStatisticsEnum.SETTLEMENT_RETURN);
  statisticsMgr.addQuibIndividualBehavior('settlement_dialog_click_returnHall');
}

export function reportNext(): void {
  const { statisticsMgr } = appContext;
  statisticsMgr.sendEvent('结算_点击普通开局');
  statisticsMgr.sendEvent(RoundStatisticsEnum.BIG_SETTLEMENT_DIALOG_CLICK_AGAIN);
  statisticsMgr.newUserEvent(SettlementStatisticsEnum.CLICK_NEXT);
  statisticsMgr.firstRoundSendEvent(RoundStatisticsEnum.SETTLEMENT_ONE_MORE_ROUND);
  statisticsMgr.addQuibIndividualBehavior('settlement_dialog_click_next');
  // One press goes to two counters, and unlike in `reportRound` the play mode is not asked.
  countRound(QuibNewUserEventCodeEnum.TRY_AGAIN_ROUND_);
  countRound(QuibNewUserEventCodeEnum.HZMJ_START_ROUND_SETTLEMENT_CLICK_ROUND_);
}
