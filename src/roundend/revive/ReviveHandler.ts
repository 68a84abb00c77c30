import { SceneEnum } from '../../core/enums/SceneEnum';
import { LoadStatics } from '../../core/LoadStatics';
import { LogUtil } from '../../core/log/LogUtil';
import { UIType } from '../../core/ui/UIManager';
import { uiHelper } from '../../core/ui/uiHelper';
import { scenes } from '../../engine';
import { BaseCmdHandler } from '../../net/handlers/BaseCmdHandler';

/** The player has lost all beans, and the room server waits some time for new ones. Subclasses say how to get them. */
export abstract class ReviveHandler<Offer> extends BaseCmdHandler<Offer> {
  /** An offer that comes with the login, to a player who comes back, waits until the table is open. */
  override update(dt: number): void {
    if (!canOffer() || isTableOpen()) super.update(dt);
  }

  handle(offer: Offer | null): void {
    if (!offer) {
      LogUtil.log('no revive data');
      return;
    }
    if (!canOffer()) {
      appContext.networkManager.send(appContext.cmdBuilder.createGiveUp());
      return;
    }
    const { gameDataHelper } = gameContext;
    if (gameDataHelper.isCustomRechargeGame()) gameDataHelper.isFirstBroken = true;
    gameDataHelper.isLoseWinBroken = true;
    this.offer(offer);
  }

  protected abstract offer(offer: Offer): void;
}

/** Nothing is for sale offline, nor while a store reviews the game. */
const canOffer = (): boolean => !LoadStatics.isGreenVersion && !appContext.configHelper.getGiftCheck();

const isTableOpen = (): boolean =>
  scenes.current === SceneEnum.ROOM && appContext.uiMgr.isUIShow(UIType.PANEL, uiHelper.getGamePanel());
