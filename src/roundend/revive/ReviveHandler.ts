import { SceneEnum } from '../../core/enums/SceneEnum';
import { LoadStatics } from '../../core/LoadStatics';
import { LogUtil } from '../../core/log/LogUtil';
import { UIType } from '../../core/ui/UIManager';
import { uiHelper } from '../../core/ui/uiHelper';
import { scenes } from '../../engine';
import { BaseCmdHandler } from '../../net/handlers/BaseCmdHandler';
import { ReviveOffer, type RevivePush } from './ReviveOffer';

/** The player has lost all beans, and the room server waits some time for new ones. Subclasses say how to get them. */
export abstract class ReviveHandler<Push extends RevivePush> extends BaseCmdHandler<Push> {
  /**
   * An offer that comes with the login, to a player who comes back, waits until the table is open, and until what the
   * player has asked of the last one has been answered or given up.
   */
  override update(dt: number): void {
    ReviveOffer.current?.update();
    if (!this.hasNews) return;
    if (!canOffer() || (isTableOpen() && !ReviveOffer.current?.isBusy)) super.update(dt);
  }

  handle(push: Push | null): void {
    if (!push) {
      LogUtil.log('no revive data');
      return;
    }
    if (!canOffer()) {
      appContext.networkManager.send(appContext.cmdBuilder.createGiveUp());
      return;
    }
    const offer = new ReviveOffer(push, this._lastTimeStamp);
    if (offer.isOutdated) return;
    const { gameDataHelper } = gameContext;
    if (gameDataHelper.isCustomRechargeGame()) gameDataHelper.isFirstBroken = true;
    gameDataHelper.isLoseWinBroken = true;
    offer.begin();
    this.present(push, offer);
  }

  protected abstract present(push: Push, offer: ReviveOffer): void;
}

/** Nothing is for sale offline, nor while a store reviews the game. */
const canOffer = (): boolean => !LoadStatics.isGreenVersion && !appContext.configHelper.getGiftCheck();

const isTableOpen = (): boolean =>
  scenes.current === SceneEnum.ROOM && appContext.uiMgr.isUIShow(UIType.PANEL, uiHelper.getGamePanel());
