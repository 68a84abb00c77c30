import { uiHelper } from '../../../core/ui/uiHelper';

/** The player gives up the round: the others play on, and what it has come to so far is shown. */
export function giveUp(): void {
  const { cmdBuilder, networkManager, statisticsMgr, uiMgr } = appContext;
  const { gameDataHelper } = gameContext;
  networkManager.send(cmdBuilder.createGiveUp());
  statisticsMgr.addSceneTransformate();
  gameDataHelper.isUploadSceneTransformate = true;
  if (gameDataHelper.isCustomRechargeGame()) {
    statisticsMgr.addVideoIdQueryData(gameDataHelper.rechargeName, gameDataHelper.getVideoID() ?? '');
  }
  if (gameDataHelper.getCurSmallSettlementSwitch()) uiMgr.showUI(uiHelper.smallSettlement);
}
