/*
 * Shows one first-purchase gift and takes the player from the tap to the paid gift. bindData keeps
 * the recharge record that clickBuy later pays for, and clickBuy reports the tap before it hands
 * over to the payment helper. When the payment calls back, onPaid hides the dialog, marks the
 * stored login data, tells the listeners and reports the receipt.
 */
import { HallStatisticEnum } from '../../core/analytics/HallStatisticEnum';
import { QuibEventEnum, QuibGiftTypeEnum } from '../../core/analytics/QuibEventEnum';
import { UserBehaviorCodeEnum } from '../../core/analytics/UserBehaviorCodeEnum';
import { UserBehaviorTypeEnum } from '../../core/analytics/UserBehaviorTypeEnum';
import { DataEnum } from '../../core/enums/DataEnum';
import { InputListenerEnum } from '../../core/enums/InputListenerEnum';
import { PayRechargeTypeEnum } from '../../core/enums/PayRechargeTypeEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { showVipExperience } from '../../core/ui/showVipExperience';
import { Component, type Label, type Node } from '../../engine';
import type { HallCmd, RechargeCmd } from '../../net/messages';
import { stored } from '../../net/store';
import { countOffer, reportOffer } from '../offers/offerReports';
import { yuanOf } from '../offers/yuanOf';
import { type HallFirstRechargeGiftAward, showAwards } from './HallFirstRechargeGiftAward';

/** One of the gifts for a first purchase. */
export class HallFirstRechargeGiftItem extends Component {
  priceLabel!: Label;
  originalPriceLabel!: Label;
  discountLabel!: Label;
  awards: HallFirstRechargeGiftAward[] = [];
  vipExpNode!: Node;
  vipExpLabel!: Label;

  /**
   * Null until bindData has run, and clickBuy does nothing while it is.
   */
  recharge: RechargeCmd.Recharge | null = null;

  bindData(gift: RechargeCmd.Recharge): void {
    this.recharge = gift;
    this.priceLabel.string = `${yuanOf(gift)}元`;
    this.originalPriceLabel.string = `原价:${gift.originalPriceTag}元`;
    this.discountLabel.string = gift.disCountTag;
    showAwards(this.awards, gift.goods);
    showVipExperience(this.vipExpNode, this.vipExpLabel, gift.goods);
  }

  clickBuy(): void {
    if (!this.recharge) return;
    // Worked out before the payment, so that the reports of the receipt carry the same price as
    // those of the click, even if the item is bound to another gift meanwhile.
    const yuan = yuanOf(this.recharge);
    reportOffer(UserBehaviorCodeEnum.FIRST_RECHARGE, yuan, UserBehaviorTypeEnum.CLICK);
    appContext.statisticsMgr.sendEvent(HallStatisticEnum.HALL_FIRST_RECHARGE_GIFT_CLICK_DRAW);
    countOffer(QuibGiftTypeEnum.HALL_FIRST_RECHARGE, yuan, QuibEventEnum.RECHARGE_CLICK);
    appContext.paymentHelper.pay(this.recharge, PayRechargeTypeEnum.HALL_FIRST_RECHARGE_GIFT, () =>
      onPaid(yuan),
    );
  }
}

/**
 * Stands outside the class and needs just the price, so it does not depend on the item once the
 * dialog is hidden.
 */
function onPaid(yuan: number): void {
  const { listenerMgr, statisticsMgr, uiMgr } = appContext;
  uiMgr.hideUI(UIEnum.HALL_FIRST_RECHARGE_GIFT_DIALOG);
  // Changed where it lies: a new timestamp would make all else that the login said news again.
  const login = stored<HallCmd.HallLoginExtraData>(DataEnum.HALL_LOGIN_EXTRA_DATA);
  // Set before the trigger, so that a listener that reads the login data finds the gift already
  // bought. Without stored login data nothing is marked and the rest goes on.
  if (login) login.isBoughtFirstGift = true;
  listenerMgr.trigger(InputListenerEnum.HALL_FIRST_RECHARGE_SUCCESS);
  reportOffer(UserBehaviorCodeEnum.FIRST_RECHARGE, yuan, UserBehaviorTypeEnum.RECEIVE);
  statisticsMgr.sendEvent(HallStatisticEnum.HALL_FIRST_RECHARGE_GIFT_GET_REWARD);
  countOffer(QuibGiftTypeEnum.HALL_FIRST_RECHARGE, yuan, QuibEventEnum.RECHARGE_RECEIVE);
}
