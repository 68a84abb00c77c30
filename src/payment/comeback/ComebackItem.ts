/*
 * Shows one comeback pack and carries its purchase through. bindData fills the labels and keeps
 * the recharge, clickBuy reports the click and starts the payment, and #finish runs as the
 * payment's callback to report the reward and close the dialog. The item has the same recharge and
 * percent fields as the dialog, so both can be passed to the helpers in comebackReports.
 */
import { QuibEventEnum, QuibGiftTypeEnum, QuibRechargeGiftEnum } from '../../core/analytics/QuibEventEnum';
import { UserBehaviorTypeEnum } from '../../core/analytics/UserBehaviorTypeEnum';
import { DataEnum } from '../../core/enums/DataEnum';
import { InputListenerEnum } from '../../core/enums/InputListenerEnum';
import { PayRechargeTypeEnum } from '../../core/enums/PayRechargeTypeEnum';
import { StringExtension } from '../../core/util/StringExtension';
import { Component, type Label } from '../../engine';
import type { BonusCmd, RechargeCmd } from '../../net/messages';
import { stored } from '../../net/store';
import { countOffer } from '../offers/offerReports';
import { yuanOf } from '../offers/yuanOf';
import type { ComebackDialog } from './ComebackDialog';
import { detailOf, percentOf, reportComeback, reportComebackStep } from './comebackReports';

/** One comeback pack with its price. */
export class ComebackItem extends Component {
  // Linked by the prefab.
  dialog!: ComebackDialog;
  percentLabel!: Label;
  jinDouLabel!: Label;
  priceLabel!: Label;

  recharge: RechargeCmd.Recharge | null = null;
  percent = 0;

  bindData(offer: BonusCmd.ComeBackGiftInfo | null | undefined): void {
    if (!offer) {
      LogUtil.log('no comeback offer');
      return;
    }
    // Without a recharge the labels are still filled, but clickBuy will refuse to pay.
    this.recharge = offer.recharge ?? null;
    this.percent = offer.multi;
    // A multi of 2 reads 200%, and 1.1 reads 110%.
    this.percentLabel.string = `${percentOf(offer.multi)}%`;
    this.jinDouLabel.string = `${StringExtension.getCnSimpleNumber(offer.multiGetMoney)}金豆`;
    this.priceLabel.string = `${yuanOf(this.recharge)}元`;
  }

  get combackDetail(): { comback: string } {
    return detailOf(this);
  }

  clickBuy(): void {
    // Held in a local, so #finish counts the code of the pack that was paid for even if bindData
    // has replaced the field by then.
    const { recharge } = this;
    if (!recharge) {
      LogUtil.log('comeback offer without a recharge record');
      return;
    }
    const { statisticsMgr, paymentHelper } = appContext;
    const { COMEBACK, CLICK } = QuibRechargeGiftEnum;
    // The click is reported before the payment starts, so it counts even when the player does not
    // go through with it.
    reportComeback(this, UserBehaviorTypeEnum.CLICK);
    countOffer(QuibGiftTypeEnum.COME_BACK_DIALOG, recharge.code, QuibEventEnum.RECHARGE_CLICK);
    statisticsMgr.sendEvent('东山再起_点击充值', this.combackDetail);
    statisticsMgr.addRechargeGiftEventData(COMEBACK, CLICK, yuanOf(recharge));
    reportComebackStep(this, 'click_buy');
    paymentHelper.pay(recharge, PayRechargeTypeEnum.COME_BACK, () => this.#finish(recharge));
  }

  #finish({ code }: RechargeCmd.Recharge): void {
    reportComeback(this, UserBehaviorTypeEnum.RECEIVE);
    appContext.statisticsMgr.sendEvent('东山再起_获得奖励', this.combackDetail);
    const pushed = stored<BonusCmd.PushComeBackGiftInfo>(DataEnum.PUSH_COME_BACK_GIFT_INFO);
    // Has to happen before the dialog closes, since closeDialog clears the container under this
    // same key. The listeners triggered next can then already see the icon switched off.
    if (pushed) pushed.showIcon = false;
    appContext.listenerMgr.trigger(InputListenerEnum.HALL_COMEBACK_SUCCESS);
    countOffer(QuibGiftTypeEnum.COME_BACK_DIALOG, code, QuibEventEnum.RECHARGE_RECEIVE);
    reportComebackStep(this, 'close');
    this.dialog.closeDialog();
  }
}
