/*
 * Fills the cards with the gifts the server offers and swaps the headline during an activity.
 * bindData first lets the parent work out whether there is an activity, because the headline and
 * the cards both depend on isNewYear and newYearPercent. Countdown, closing and giving up come
 * from the parent, which calls back into timeLabels and reportClose.
 */
import { QuibEventEnum } from '../../../core/analytics/QuibEventEnum';
import { RoundStatisticsEnum } from '../../../core/analytics/RoundStatisticsEnum';
import { UIEnum } from '../../../core/enums/UIEnum';
import { LogUtil } from '../../../core/log/LogUtil';
import type { Label, Node } from '../../../engine';
import type { RoomCmd } from '../../../net/messages';
import { reportRevive } from '../reviveReports';
import type { ResurgenceItem } from './ResurgenceItem';
import { ReviveGiftDialog } from './ReviveGiftDialog';

/** Up to three gifts to choose from. */
export class ResurgenceDialog extends ReviveGiftDialog {
  /**
   * The parent's closeDialog hides the view of this name.
   */
  protected readonly view = UIEnum.RESURGENCE_DIALOG;

  // Linked by the prefab.
  timeLimit!: Label;
  itemList: ResurgenceItem[] = [];
  activityTimeLabel!: Label;
  percentLabel!: Label;
  /** Without an activity, and with one. */
  background!: Node;
  newYearBackground!: Node;

  protected get timeLabels(): Label[] {
    return [this.timeLimit];
  }

  override onShow(): void {
    appContext.statisticsMgr.sendEvent(RoundStatisticsEnum.ROOM_RESURGENCE_DIALOG_SHOW_SUCCESS);
    super.onShow();
    // Null, because no single gift has been chosen yet.
    reportRevive(QuibEventEnum.RECHARGE_DISPLAY, null);
    appContext.statisticsMgr.addQuibIndividualBehavior('resurgence_dialog_show');
  }

  /**
   * An absent or empty offer is only logged: no card is filled and no time runs.
   */
  bindData(offer: RoomCmd.PushReviveGiftData | null | undefined, seconds: number): void {
    if (!offer?.reviveGiftData?.length) {
      LogUtil.log('no revive gifts');
      return;
    }
    // Sets isNewYear only if the percentage and both times are present and not zero, so a
    // half-filled activity looks like none.
    this.bindActivity(offer);
    if (this.isNewYear) this.#showActivity(offer);
    // Copied before sorting, because sort works in place and would reorder the message itself.
    // Codes 3, 1, 2 end up on the cards as 1, 2, 3.
    const gifts = [...offer.reviveGiftData].sort((a, b) => a.code - b.code);
    for (const [i, item] of this.itemList.entries()) {
      // Gifts beyond the number of cards are not shown: of four, the one with the highest code is
      // left out.
      if (gifts[i]) item.bindData(gifts[i], this.isNewYear, this.newYearPercent);
    }
    this.startCountdown(seconds);
  }

  /**
   * The parent calls this on a close before it decides whether to ask for confirmation, but not
   * once a gift has been bought.
   */
  protected reportClose(): void {
    appContext.statisticsMgr.sendEvent(RoundStatisticsEnum.ROOM_RESURGENCE_DIALOG_CLICK_CLOSE);
    appContext.statisticsMgr.addQuibIndividualBehavior('resurgence_dialog_close');
  }

  /**
   * With 20 percent the label reads "20%金豆", and the days are joined as in "02.01-02.15".
   */
  #showActivity({ activityStartTime, activityEndTime }: RoomCmd.PushReviveGiftData): void {
    this.background.active = false;
    this.newYearBackground.active = true;
    this.percentLabel.string = `${this.newYearPercent}%金豆`;
    this.activityTimeLabel.string = `${dayOf(activityStartTime)}-${dayOf(activityEndTime)}`;
  }
}

/** 02.05 for the fifth of February. */
function dayOf(time: number): string {
  // Uses the time zone of the device. getMonth counts from 0, hence the 1 added below.
  const date = new Date(time);
  return [date.getMonth() + 1, date.getDate()].map((part) => String(part).padStart(2, '0')).join('.');
}

declare global {
  interface Views {
    ResurgenceDialog: ResurgenceDialog;
  }
}
