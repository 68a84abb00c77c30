/*
 * Fills the labels of the single gift and adds this dialog's reports to the shared purchase flow.
 * Binding stores the price data through the base class and then writes either the usual or the
 * activity labels. A press is reported first and then handed to the base class, which calls back
 * into the hooks here as the payment or exchange moves on.
 */
import { QuibEventEnum, QuibRechargeGiftEnum } from '../../../core/analytics/QuibEventEnum';
import { RoundStatisticsEnum } from '../../../core/analytics/RoundStatisticsEnum';
import { UserBehaviorTypeEnum } from '../../../core/analytics/UserBehaviorTypeEnum';
import { PayRechargeTypeEnum } from '../../../core/enums/PayRechargeTypeEnum';
import { StringExtension } from '../../../core/util/StringExtension';
import type { Label } from '../../../engine';
import type { RoomCmd } from '../../../net/messages';
import { reportRevive, reportReviveBehaviour } from '../reviveReports';
import { ReviveGiftItem } from './ReviveGiftItem';

/** The only gift of its dialog. */
export class SingleResurgenceItem extends ReviveGiftItem {
  protected readonly purchase = PayRechargeTypeEnum.SINGLE_RESURGENCE_DIALOG;
  protected readonly behaviour = 'singleResurgence_dialog';

  // Linked by the prefab: those of usual days, or those of activities.
  shieldCount: Label | null = null;
  /**
   * Gets the amount with `金豆` in front, whereas `newYearjinDouCount` gets the bare amount.
   */
  jinDouCount: Label | null = null;
  newYearShieldCount: Label | null = null;
  newYearjinDouCount: Label | null = null;
  /** What the activity adds. */
  extraJinDouLabel: Label | null = null;

  /**
   * Chooses the event in `#report`, so it must be set before a press.
   */
  isFirstRevive = false;

  bindData(gift: RoomCmd.ReviveGiftData, isNewYear: boolean, percent: number, isFirstRevive = false): void {
    this.isFirstRevive = isFirstRevive;
    // Sets the recharge that `price` and the reports read, and decides between exchange and
    // payment.
    this.bindPrice(gift);
    const { ableAcqGoldCoins } = gift;
    const beans = StringExtension.getCnSimpleNumber(ableAcqGoldCoins);
    const { newYearShieldCount, newYearjinDouCount, extraJinDouLabel, shieldCount, jinDouCount } = this;
    // One item has the labels of only one panel linked, so the null checks keep a mismatched call
    // from writing to labels that are not there.
    if (isNewYear && newYearShieldCount && newYearjinDouCount && extraJinDouLabel) {
      // The bonus is a share of the gift's beans: 1,880,000 at 50 percent gives 940,000, which is
      // then shortened for display.
      extraJinDouLabel.string = `金豆${StringExtension.getCnSimpleNumber((ableAcqGoldCoins * percent) / 100)}`;
      newYearjinDouCount.string = beans;
      newYearShieldCount.string = '包赔卡';
    } else if (!isNewYear && shieldCount && jinDouCount) {
      jinDouCount.string = `金豆${beans}`;
      shieldCount.string = '包赔卡';
    }
  }

  override clickBuyOrExchange(): void {
    // Covers both ways of paying, as `reportClick` is called only from `buy`. It precedes the base
    // call so that the click is reported before anything the purchase sends.
    reportReviveBehaviour(UserBehaviorTypeEnum.CLICK, this.price);
    super.clickBuyOrExchange();
  }

  protected reportClick(): void {
    const { SINGLE_REVIVE_FIRST_CLICK_BUY, ROOM_RESURGENCE_DIALOG_CLICK_RECEIVE } = RoundStatisticsEnum;
    this.#report(SINGLE_REVIVE_FIRST_CLICK_BUY, ROOM_RESURGENCE_DIALOG_CLICK_RECEIVE);
    reportRevive(QuibEventEnum.RECHARGE_CLICK, this.recharge);
    const { REVIVE, CLICK } = QuibRechargeGiftEnum;
    appContext.statisticsMgr.addRechargeGiftEventData(REVIVE, CLICK, this.price);
  }

  /**
   * Called from the payment callback before the dialog closes, while the recharge is still bound.
   */
  protected reportPaid(): void {
    reportReviveBehaviour(UserBehaviorTypeEnum.RECEIVE, this.price);
    const { SINGLE_REVIVE_FIRST_GET_AWARD, ROOM_RESURGENCE_DIALOG_GET_AWARD } = RoundStatisticsEnum;
    this.#report(SINGLE_REVIVE_FIRST_GET_AWARD, ROOM_RESURGENCE_DIALOG_GET_AWARD);
    reportRevive(QuibEventEnum.RECHARGE_RECEIVE, this.recharge);
  }

  /**
   * Sends no award event, because the base class sends that one when the reward is confirmed.
   */
  protected override reportExchanged(): void {
    reportReviveBehaviour(UserBehaviorTypeEnum.RECEIVE, this.price);
  }

  /**
   * A first revive gift sends a plain event; any other sends a pay event with room, recharge name
   * and price.
   */
  #report(first: string, later: string): void {
    if (this.isFirstRevive) appContext.statisticsMgr.sendEvent(first);
    else appContext.statisticsMgr.payEvent(later, this.payDetail);
  }
}
