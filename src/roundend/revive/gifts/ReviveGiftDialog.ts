import { ReviveTypeCode } from '../../../core/enums/ReviveTypeCode';
import { UIEnum } from '../../../core/enums/UIEnum';
import type { Label } from '../../../engine';
import type { RechargeCmd } from '../../../net/messages';
import { giveUp } from '../giveUp/giveUp';
import { OfferDialog } from '../OfferDialog';
import { offerOpener } from '../ReviveOffer';

interface ExtraGift {
  extraGiftPercent: number;
  activityStartTime: number;
  activityEndTime: number;
}

/** Beans for sale to a player who has lost all of them. When the time has run out the player gives up the round. */
export abstract class ReviveGiftDialog extends OfferDialog {
  protected abstract readonly view: UIEnum;

  /** For some days the gifts hold more beans than usual, by so many percent. */
  isNewYear = false;
  newYearPercent = 0;

  /** The player is paying in diamonds, or has done so: time stands still. */
  #isBuying = false;
  #isBought = false;

  protected abstract get timeLabels(): Label[];
  protected abstract reportClose(): void;
  protected reportGiveUp(): void {}
  /** What the confirmation is told about the gift. */
  protected get offered(): RechargeCmd.Recharge | null {
    return null;
  }

  override onShow(): void {
    appContext.paymentHelper.payUserRouteExperienceEvent(undefined, ReviveTypeCode.RESURGENCE_GOOD_SHOW);
  }

  override get isBusy(): boolean {
    return this.#isBuying || super.isBusy;
  }

  protected override get isPaused(): boolean {
    return this.#isBuying;
  }

  protected onTimeUp(): void {
    this.sendGiveUp(true);
    this.closeDialog();
    appContext.uiMgr.hideUI(UIEnum.REVIVE_GIVE_UP_DIALOG);
  }

  onClickClose(): void {
    if (this.#isBought) {
      // Only the reward is still to be taken.
      this.closeDialog();
      return;
    }
    this.reportClose();
    if (gameContext.gameDataHelper.getCurReviveGiveUpSwitch()) {
      offerOpener().showUI(UIEnum.REVIVE_GIVE_UP_DIALOG, (confirmation) =>
        confirmation.bindData(this.offered),
      );
      return;
    }
    this.reportGiveUp();
    this.sendGiveUp();
    this.closeDialog();
  }

  /** From the request on, because its answer may come when the time would have run out. */
  startBuying(): void {
    this.#isBuying = true;
  }

  endBuying(isBought: boolean): void {
    this.#isBuying = isBought;
    this.#isBought = isBought;
  }

  /** The dialog goes after that, so that the bright table doesn't come back for a moment before the settlement. */
  sendGiveUp(isTimeUp = false): void {
    giveUp(isTimeUp);
  }

  closeDialog(): void {
    this.stopCountdown();
    appContext.uiMgr.hideUI(this.view, this);
  }

  protected bindActivity({ extraGiftPercent, activityStartTime, activityEndTime }: ExtraGift): void {
    if (!extraGiftPercent || !activityStartTime || !activityEndTime) return;
    this.isNewYear = true;
    this.newYearPercent = extraGiftPercent;
  }

  protected showTime(seconds: number): void {
    for (const label of this.timeLabels) label.string = String(seconds);
  }
}
