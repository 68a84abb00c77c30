import { QuibNewUserEventCodeEnum } from '../../core/analytics/QuibEventEnum';
import { DataEnum } from '../../core/enums/DataEnum';
import { OneMoreRoundTypeEnum } from '../../core/enums/OneMoreRoundTypeEnum';
import { SceneEnum } from '../../core/enums/SceneEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { BaseUI } from '../../core/ui/BaseUI';
import { type Node, type RichText, scenes } from '../../engine';
import type { HallCmd } from '../../net/messages';
import { NetTaskHelper } from '../../net/NetTaskHelper';
import { isOk } from '../../net/ResultCode';
import { BannerManager } from '../../rewards/ads/BannerManager';
import { makeRoomForBanner } from '../../rewards/ads/makeRoomForBanner';
import { askForRound } from '../nextround/roomFit';
import { countRound } from '../settlement/countRound';

/** Offers a player whose beans do not fit a room the way to one that they fit. */
export class QuickStartTip extends BaseUI {
  msg!: RichText;
  content!: Node;
  bannerNode!: Node;

  roomId = 0;
  oneMoreRoundTypeEnum: OneMoreRoundTypeEnum = OneMoreRoundTypeEnum.NEXT_SCENE;

  /** The mask lies below tips, so the button itself has to see that it is pressed once. */
  #isWaiting = false;

  bindData(
    message: string,
    roomId: number,
    type: OneMoreRoundTypeEnum = OneMoreRoundTypeEnum.NEXT_SCENE,
  ): void {
    appContext.statisticsMgr.sendEvent('快速开始面板_显示');
    appContext.statisticsMgr.addQuibIndividualBehavior('quickStart_tip_show');
    this.msg.string = message;
    this.roomId = roomId;
    this.oneMoreRoundTypeEnum = type;
    countRound(QuibNewUserEventCodeEnum.SHENG_JIANG_TIPS_PAGE_DISPLAY_ROUND_);
    makeRoomForBanner(this, 100, 0.9);
  }

  clickConfirm(): void {
    if (this.#isWaiting) return;
    countRound(QuibNewUserEventCodeEnum.SHENG_JIANG_TIPS_PAGE_CLICK_START_ROUND_);
    appContext.statisticsMgr.sendEvent('快速开始面板_点击开始');
    appContext.statisticsMgr.addQuibIndividualBehavior('quickStart_tip_click_confirm');
    if (scenes.current === SceneEnum.ROOM) this.#askForNextRound();
    else this.#chooseRoom();
  }

  closeTip(): void {
    countRound(QuibNewUserEventCodeEnum.SHENG_JIANG_TIPS_PAGE_CLICK_CLOSE_ROUND_);
    this.#hide();
    appContext.statisticsMgr.addQuibIndividualBehavior('quickStart_tip_close');
    appContext.statisticsMgr.sendEvent('快速开始面板_点击关闭');
  }

  override onDisable(): void {
    BannerManager.hideBannerAd();
  }

  /** The server finds the room. */
  #askForNextRound(): void {
    askForRound(this.oneMoreRoundTypeEnum);
    this.#hide();
  }

  /** On a refusal the tip stays; what is said about it is up to the handler of the answer. */
  #chooseRoom(): void {
    this.#isWaiting = true;
    appContext.networkManager.send(appContext.cmdBuilder.createChooseRoom(this.roomId));
    NetTaskHelper.executeNetTask<HallCmd.ChooseRoomResult>(
      DataEnum.CHOOSE_ROOM_RESULT,
      () => this.#hide(),
      (reply) => {
        this.#isWaiting = isOk(reply);
      },
      false,
    );
  }

  #hide(): void {
    appContext.uiMgr.hideUI(UIEnum.QUICK_START_TIP, this);
  }
}

declare global {
  interface Views {
    QuickStartTip: QuickStartTip;
  }
}
