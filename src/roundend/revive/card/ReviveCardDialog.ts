import { RoundStatisticsEnum } from '../../../core/analytics/RoundStatisticsEnum';
import { DataEnum } from '../../../core/enums/DataEnum';
import { UIEnum } from '../../../core/enums/UIEnum';
import { BaseUI } from '../../../core/ui/BaseUI';
import { StringExtension } from '../../../core/util/StringExtension';
import type { Label } from '../../../engine';
import type { GameCmd } from '../../../net/messages';
import { NetTaskHelper } from '../../../net/NetTaskHelper';
import { PushChongChuJiangHuInfoHandler } from '../PushChongChuJiangHuInfoHandler';

/** Lets a player without beans use a revive card. Goes by itself after some seconds. */
export class ReviveCardDialog extends BaseUI {
  // Linked by the prefab.
  rewardLabel!: Label;
  timeLimit!: Label;

  waitTime = 0;

  /** The server has been asked: time stands still until it has answered. */
  #isAsking = false;

  override onShow(): void {
    appContext.statisticsMgr.sendEvent(RoundStatisticsEnum.REVIVE_CARD_DIALOG_SHOW_SUCCESS);
  }

  bindData(): void {
    const beans = gameContext.gameDataHelper.getReviveCardAward();
    this.rewardLabel.string = `x${StringExtension.getCnSimpleNumber(beans)}`;
    this.waitTime = appContext.configMgr.getRemoteGameConfigData()?.reviveCardCountDown ?? 0;
  }

  override update(dt: number): void {
    if (this.waitTime <= 0 || this.#isAsking) return;
    this.waitTime -= dt;
    if (this.waitTime > 0) this.timeLimit.string = `(${Math.floor(this.waitTime)}s)`;
    else this.#close(RoundStatisticsEnum.REVIVE_CARD_DIALOG_AUTO_CLOSE);
  }

  clickBuy(): void {
    appContext.statisticsMgr.sendEvent(RoundStatisticsEnum.REVIVE_CARD_DIALOG_CLICK_REVIVE);
    this.#isAsking = true;
    appContext.networkManager.send(appContext.cmdBuilder.createUseReviveCard());
    NetTaskHelper.executeNetTask<GameCmd.UseReviveCardResult>(
      DataEnum.USE_REVIVE_CARD_RESULT,
      (answer) => this.#showReward(answer),
      () => {
        this.#isAsking = false;
      },
    );
  }

  clickClose(): void {
    this.#close(RoundStatisticsEnum.REVIVE_CARD_DIALOG_CLICK_CLOSE);
  }

  /** The offers that would follow are not needed any more. */
  #showReward({ unreceivedProps }: GameCmd.UseReviveCardResult): void {
    this.#hide();
    const onConfirm = () => {
      PushChongChuJiangHuInfoHandler.isUserReviveCard = true;
    };
    appContext.uiMgr.showUI(UIEnum.ACQUIRE_UNRECEIVED_PROPS_DIALOG, (dialog) =>
      dialog.bindData(unreceivedProps ?? null, onConfirm),
    );
  }

  #close(event: string): void {
    appContext.statisticsMgr.sendEvent(event);
    this.#hide();
    this.closeCallback?.();
  }

  /** It may take a while to go, and must not make the next offer once more meanwhile. */
  #hide(): void {
    this.waitTime = 0;
    appContext.uiMgr.hideUI(UIEnum.REVIVE_CARD_DIALOG);
  }
}

declare global {
  interface Views {
    ReviveCardDialog: ReviveCardDialog;
  }
}
