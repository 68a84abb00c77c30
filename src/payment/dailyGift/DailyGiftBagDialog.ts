/*
 * Sells the gift of the day and reports each step from display to reward. bindData stores the
 * recharge, from which the price, the event detail and the payment are all taken, so it has to
 * come before clickBuy can do anything. A payment ends in #onPaid, which marks today's gift as
 * bought and hides the dialog; clickClose hides it without that mark. Reports that belong together
 * go through #report.
 */
import { HallStatisticEnum } from '../../core/analytics/HallStatisticEnum';
import { QuibEventEnum, QuibGiftTypeEnum, QuibRechargeGiftEnum } from '../../core/analytics/QuibEventEnum';
import { UserBehaviorCodeEnum } from '../../core/analytics/UserBehaviorCodeEnum';
import { UserBehaviorTypeEnum } from '../../core/analytics/UserBehaviorTypeEnum';
import { changeToday } from '../../core/data/changeToday';
import { PayRechargeTypeEnum } from '../../core/enums/PayRechargeTypeEnum';
import { PropCodeEnum } from '../../core/enums/PropCodeEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { LogUtil } from '../../core/log/LogUtil';
import { BaseUI } from '../../core/ui/BaseUI';
import { showVipExperience } from '../../core/ui/showVipExperience';
import type { ExplainTouchpad } from '../../core/ui/tip/ExplainTouchpad';
import { StringExtension } from '../../core/util/StringExtension';
import type { Label, Node } from '../../engine';
import type { HallCmd, RechargeCmd } from '../../net/messages';
import { BannerManager } from '../../rewards/ads/BannerManager';
import { beansIn } from '../../rewards/claim/beansIn';
import { countOffer, reportOffer } from '../offers/offerReports';
import { yuanOf } from '../offers/yuanOf';

/** One pack of beans a day, for less than its price. */
export class DailyGiftBagDialog extends BaseUI {
  // Linked by the prefab.
  originalPriceLabel!: Label;
  priceLabel!: Label;
  jinDouLabel!: Label;
  explain!: ExplainTouchpad;
  vipExpNode!: Node;
  vipExpLabel!: Label;

  recharge: RechargeCmd.Recharge | null = null;

  /**
   * The empty string means that no gift is bound yet; #sendEvent turns it into null.
   */
  get dailyGiftDetail(): { dailyGift: string } | '' {
    return this.recharge ? { dailyGift: `${this.#yuan}元` } : '';
  }

  override onDisable(): void {
    // Done here rather than in clickClose, so the banner also goes when the dialog is hidden after
    // a payment.
    BannerManager.hideBannerAd();
    this.#report(UserBehaviorTypeEnum.HIDE);
  }

  bindData(gift: HallCmd.GetDailyGiftResult | null | undefined): void {
    // Without a recharge nothing is bound or reported as shown, and clickBuy stays without effect.
    if (!gift?.recharge) {
      LogUtil.error('缺少每日礼包数据', gift);
      return;
    }
    // Set ahead of the reports, because #yuan and dailyGiftDetail read it.
    this.recharge = gift.recharge;
    const { statisticsMgr } = appContext;
    this.#report(UserBehaviorTypeEnum.SHOW, HallStatisticEnum.DAILY_GIFT_DIALOG_SHOW_SUCCESS);
    statisticsMgr.addQuibIndividualBehavior(`dailyGiftbag_dialog_show_${this.#yuan}`);
    countOffer(QuibGiftTypeEnum.DAILY_GIFT_DIALOG, this.#yuan, QuibEventEnum.RECHARGE_DISPLAY);
    statisticsMgr.addRechargeGiftEventData(
      QuibRechargeGiftEnum.DAILY,
      QuibRechargeGiftEnum.DISPLAY,
      this.#yuan,
    );

    const { goods, originalPriceTag } = this.recharge;
    this.originalPriceLabel.string = `原价:${originalPriceTag}元`;
    this.priceLabel.string = `${this.#yuan}元`;
    // A gift without goods leaves the label as it was instead of showing a sum of nothing.
    if (goods.length > 0)
      this.jinDouLabel.string = `x${StringExtension.getCnSimpleNumber(beansIn(goods))}金豆`;
    this.explain.bindData(PropCodeEnum.GOLDEN_EGG);
    showVipExperience(this.vipExpNode, this.vipExpLabel, goods);
  }

  clickBuy(): void {
    if (!this.recharge) return;
    const { paymentHelper, statisticsMgr } = appContext;
    this.#report(UserBehaviorTypeEnum.CLICK, HallStatisticEnum.DAILY_GIFT_DIALOG_CLICK_BUY);
    statisticsMgr.addRechargeGiftEventData(
      QuibRechargeGiftEnum.DAILY,
      QuibRechargeGiftEnum.CLICK,
      this.#yuan,
    );
    statisticsMgr.addQuibIndividualBehavior(`dailyGiftbag_dialog_click_buy_${this.#yuan}`);
    countOffer(QuibGiftTypeEnum.DAILY_GIFT_DIALOG, this.#yuan, QuibEventEnum.RECHARGE_CLICK);
    // The callback marks the purchase, so starting a payment alone does not use up today's gift.
    paymentHelper.pay(this.recharge, PayRechargeTypeEnum.DAILY_GIFT_BAG, () => this.#onPaid());
  }

  clickClose(): void {
    this.#sendEvent(HallStatisticEnum.DAILY_GIFT_DIALOG_CLICK_CLOSE);
    appContext.statisticsMgr.addQuibIndividualBehavior(`dailyGiftbag_dialog_close_${this.#yuan}`);
    // Called when the player closes the dialog by hand; #onPaid hides it without making this call.
    this.runCloseCallback();
    appContext.uiMgr.hideUI(UIEnum.DAILY_GIFT_BAG_DIALOG);
  }

  /**
   * May be read while recharge is still null, as when onDisable reports on a dialog that never got
   * its gift.
   */
  get #yuan(): number {
    return yuanOf(this.recharge);
  }

  #onPaid(): void {
    this.#report(UserBehaviorTypeEnum.RECEIVE, HallStatisticEnum.DAILY_GIFT_DIALOG_GET_REWARD);
    countOffer(QuibGiftTypeEnum.DAILY_GIFT_DIALOG, this.#yuan, QuibEventEnum.RECHARGE_RECEIVE);
    // The same flag that askForDailyGift sets when the server refuses, so a bought gift and a
    // refused one look alike for the rest of the day.
    changeToday((today) => {
      today.hasBuyDailyRechargeGift = true;
    });
    appContext.uiMgr.hideUI(UIEnum.DAILY_GIFT_BAG_DIALOG);
  }

  /**
   * The offer report is sent each time, the statistic event only if one is given: HIDE, for
   * instance, passes none.
   */
  #report(what: UserBehaviorTypeEnum, event?: HallStatisticEnum): void {
    reportOffer(UserBehaviorCodeEnum.DALIY, this.#yuan, what);
    if (event) this.#sendEvent(event);
  }

  #sendEvent(event: HallStatisticEnum): void {
    appContext.statisticsMgr.sendEvent(event, this.dailyGiftDetail || null);
  }
}

declare global {
  interface Views {
    DailyGiftBagDialog: DailyGiftBagDialog;
  }
}
