/*
 * Lets the player spend a revive card before a configured time runs out. bindData shows the award
 * and starts the countdown; clickBuy asks the server, and from then on the dialog is paused and
 * busy until the answer. Success hides it and shows the goods, while closing or time running out
 * hides it and runs the close callback, which moves the comeback queue on to its next offer.
 */
import { RoundStatisticsEnum } from '../../../core/analytics/RoundStatisticsEnum';
import { DataEnum } from '../../../core/enums/DataEnum';
import { UIEnum } from '../../../core/enums/UIEnum';
import { StringExtension } from '../../../core/util/StringExtension';
import type { Label } from '../../../engine';
import { askPaid } from '../../../net/ask';
import type { GameCmd } from '../../../net/messages';
import { OfferDialog } from '../OfferDialog';
import { PushChongChuJiangHuInfoHandler } from '../PushChongChuJiangHuInfoHandler';

/** Lets a player without beans use a revive card. Goes by itself after some seconds. */
export class ReviveCardDialog extends OfferDialog {
  // Linked by the prefab.
  rewardLabel!: Label;
  timeLimit!: Label;

  /** The server has been asked: time stands still until it has answered. */
  #isAsking = false;

  override onShow(): void {
    appContext.statisticsMgr.sendEvent(RoundStatisticsEnum.REVIVE_CARD_DIALOG_SHOW_SUCCESS);
  }

  bindData(): void {
    const beans = gameContext.gameDataHelper.getReviveCardAward();
    this.rewardLabel.string = `x${StringExtension.getCnSimpleNumber(beans)}`;
    const seconds = appContext.configMgr.getRemoteGameConfigData()?.reviveCardCountDown;
    // Without a configured value, or with 0, no countdown runs and the dialog doesn't close by
    // itself.
    if (seconds) this.startCountdown(seconds);
  }

  override get isBusy(): boolean {
    // ReviveOffer keeps an outdated offer alive while this is true, so the dialog isn't taken away
    // before the answer.
    return this.#isAsking;
  }

  protected override get isPaused(): boolean {
    return this.#isAsking;
  }

  protected showTime(seconds: number): void {
    this.timeLimit.string = `(${seconds}s)`;
  }

  protected onTimeUp(): void {
    this.#close(RoundStatisticsEnum.REVIVE_CARD_DIALOG_AUTO_CLOSE);
  }

  clickBuy(): void {
    appContext.statisticsMgr.sendEvent(RoundStatisticsEnum.REVIVE_CARD_DIALOG_CLICK_REVIVE);
    this.#isAsking = true;
    askPaid<GameCmd.UseReviveCardResult>(
      appContext.cmdBuilder.createUseReviveCard(),
      DataEnum.USE_REVIVE_CARD_RESULT,
      (answer) => this.#showReward(answer),
      () => {
        // After a failure the countdown goes on from where it stood, and the player can try again
        // or close.
        this.#isAsking = false;
      },
    );
  }

  clickClose(): void {
    this.#close(RoundStatisticsEnum.REVIVE_CARD_DIALOG_CLICK_CLOSE);
  }

  /** The offers that would follow are not needed any more. */
  #showReward({ unreceivedProps }: GameCmd.UseReviveCardResult): void {
    // The close callback is left out on purpose: it would open the next offer of the queue.
    this.#hide();
    const onConfirm = () => {
      // Set on confirming the goods; #offerCard then skips the card.
      PushChongChuJiangHuInfoHandler.isUserReviveCard = true;
    };
    appContext.uiMgr.showUI(UIEnum.ACQUIRE_UNRECEIVED_PROPS_DIALOG, (dialog) =>
      dialog.bindData(unreceivedProps ?? null, onConfirm),
    );
  }

  #close(event: string): void {
    appContext.statisticsMgr.sendEvent(event);
    this.#hide();
    this.runCloseCallback();
  }

  #hide(): void {
    // Stops the count first, so that update can't call onTimeUp while the dialog is going.
    this.stopCountdown();
    appContext.uiMgr.hideUI(UIEnum.REVIVE_CARD_DIALOG, this);
  }
}

declare global {
  interface Views {
    ReviveCardDialog: ReviveCardDialog;
  }
}
