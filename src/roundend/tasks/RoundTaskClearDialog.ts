/*
 * Shows how far a player has come towards a prize and lets them stay or leave. bindData fills the
 * bar, its label and the prize and makes room for a banner, which goes again when the view is
 * disabled. Showing, hiding and both buttons are each reported.
 */
import { GameListenerEnum } from '../../core/enums/GameListenerEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { BaseUI } from '../../core/ui/BaseUI';
import type { Label, Node, Sprite } from '../../engine';
import type { UserCmd } from '../../net/messages';
import { BannerManager } from '../../rewards/ads/BannerManager';
import { makeRoomForBanner } from '../../rewards/ads/makeRoomForBanner';
import type { AwardItem } from '../../rewards/claim/AwardItem';

/** Reminds a player who wants to leave the room of the prize that is only some rounds away. */
export class RoundTaskClearDialog extends BaseUI {
  // Linked by the prefab.
  award!: AwardItem;
  progress!: Sprite;
  progressLabel!: Label;
  content!: Node;
  bannerNode!: Node;

  override onShow(): void {
    appContext.statisticsMgr.sendEvent('对局提示面板_显示成功');
  }

  override onHide(): void {
    appContext.statisticsMgr.sendEvent('对局提示面板_关闭');
  }

  override onDisable(): void {
    BannerManager.hideBannerAd();
  }

  /**
   * `needed` must be above 0, as it divides: 2 of 3 rounds fill the bar to about 0.67, with the
   * label 2/3.
   */
  bindData(played: number, needed: number, prize?: UserCmd.Props | null): void {
    this.progress.fill = played / needed;
    this.progressLabel.string = `${played}/${needed}`;
    // Without a prize the cell keeps its former content.
    if (prize) this.award.bindData(prize);
    makeRoomForBanner(this, 100);
  }

  clickContinue(): void {
    appContext.statisticsMgr.sendEvent('对局提示面板_点击继续');
    appContext.uiMgr.hideUI(UIEnum.ROUND_TASK_CLEAR_DIALOG);
  }

  /** The change of scene takes the reminder along. */
  clickLeave(): void {
    appContext.statisticsMgr.sendEvent('对局提示面板_点击离开');
    // Triggered before the request to leave goes out, while the player is still in the room.
    appContext.listenerMgr.trigger(GameListenerEnum.RECOVERY_CARD_POOL);
    appContext.networkManager.send(appContext.cmdBuilder.createLeaveRoom());
  }
}

declare global {
  interface Views {
    RoundTaskClearDialog: RoundTaskClearDialog;
  }
}
