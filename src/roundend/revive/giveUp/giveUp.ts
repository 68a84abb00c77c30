import type { SeatStateEnum } from '../../../core/enums/SeatStateEnum';
import { ServerGameState } from '../../../core/enums/ServerGameState';
import { uiHelper } from '../../../core/ui/uiHelper';

/** The player gives up the round: the others play on, and what it has come to so far is shown. */
export function giveUp(isTimeUp = false): void {
  appContext.networkManager.send(appContext.cmdBuilder.createGiveUp(isTimeUp));
  reportGivenUp();
  showSmallSettlement();
}

export function reportGivenUp(): void {
  const { statisticsMgr } = appContext;
  const { gameDataHelper } = gameContext;
  statisticsMgr.addSceneTransformate();
  gameDataHelper.isUploadSceneTransformate = true;
  if (gameDataHelper.isCustomRechargeGame()) {
    statisticsMgr.addVideoIdQueryData(gameDataHelper.rechargeName, gameDataHelper.getVideoID() ?? '');
  }
}

/** Whether a round runs in which the player's seat has this state. */
export function isOwnSeatState(state: SeatStateEnum): boolean {
  const { gameDataHelper } = gameContext;
  const isRunning = gameDataHelper.getGameState() < ServerGameState.ROUND_END;
  return isRunning && Boolean(gameDataHelper.getMineSeatData()?.seatState.includes(state));
}

/** Only in the modes that have one. */
export function showSmallSettlement(): void {
  if (gameContext.gameDataHelper.getCurSmallSettlementSwitch())
    appContext.uiMgr.showUI(uiHelper.smallSettlement);
}
