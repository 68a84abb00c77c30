import { ReviveTypeCode } from '../../../core/enums/ReviveTypeCode';
import { UIEnum } from '../../../core/enums/UIEnum';
import { BaseUI } from '../../../core/ui/BaseUI';
import type { Label } from '../../../engine';
import type { RechargeCmd } from '../../../net/messages';
import { giveUp } from '../giveUp/giveUp';

interface ExtraGift {
  extraGiftPercent: number;
  activityStartTime: number;
  activityEndTime: number;
}

/** Beans for sale to a player who has lost all of them. When the time has run out the player gives up the round. */
export abstract class ReviveGiftDialog extends BaseUI {
  protected abstract readonly view: UIEnum;

  /** Seconds until the player gives up. */
  waitTime = 0;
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

  override update(dt: number): void {
    if (this.waitTime <= 0 || this.#isBuying) return;
    this.waitTime -= dt;
    if (this.waitTime > 0) {
      this.#showTime(Math.floor(this.waitTime));
      return;
    }
    this.closeDialog();
    this.sendGiveUp();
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
      appContext.uiMgr.showUI(UIEnum.REVIVE_GIVE_UP_DIALOG, (confirmation) =>
        confirmation.bindData(this.offered),
      );
      return;
    }
    this.reportGiveUp();
    this.closeDialog();
    this.sendGiveUp();
  }

  /** From the request on, because its answer may come when the time would have run out. */
  startBuying(): void {
    this.#isBuying = true;
  }

  endBuying(isBought: boolean): void {
    this.#isBuying = isBought;
    this.#isBought = isBought;
  }

  sendGiveUp(): void {
    giveUp();
  }

  /** It may take a while to go, and must not give up once more meanwhile. */
  closeDialog(): void {
    this.waitTime = 0;
    appContext.uiMgr.hideUI(this.view);
  }

  protected bindActivity({ extraGiftPercent, activityStartTime, activityEndTime }: ExtraGift): void {
    if (!extraGiftPercent || !activityStartTime || !activityEndTime) return;
    this.isNewYear = true;
    this.newYearPercent = extraGiftPercent;
  }

  protected startCountdown(seconds: number): void {
    this.waitTime = seconds;
    this.#showTime(seconds);
  }

  #showTime(seconds: number): void {
    for (const label of this.timeLabels) label.string = String(seconds);
  }
}
