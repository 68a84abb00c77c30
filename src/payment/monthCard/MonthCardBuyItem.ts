/*
 * Shows one month card and starts its purchase. `bindData` keeps the recharge and writes the
 * labels from it, and `clickBuy` later pays for that same recharge, so what is bought is what was
 * bound last. `clear` drops the recharge, after which a click brings only a toast.
 */
import { QuibEventEnum, QuibGiftTypeEnum } from '../../core/analytics/QuibEventEnum';
import { PayRechargeTypeEnum } from '../../core/enums/PayRechargeTypeEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { RoomUtil } from '../../core/room/RoomUtil';
import { showVipExperience } from '../../core/ui/showVipExperience';
import { StringExtension } from '../../core/util/StringExtension';
import { Component, type Label, type Node } from '../../engine';
import type { HallCmd, RechargeCmd } from '../../net/messages';
import { beansIn } from '../../rewards/claim/beansIn';
import { countOffer } from '../offers/offerReports';
import { yuanOf } from '../offers/yuanOf';

/** A month card for so many days. */
export class MonthCardBuyItem extends Component {
  dayLabel!: Label;
  jinDouLabel!: Label;
  priceLabel!: Label;
  originalPriceLabel!: Label;
  vipExpNode!: Node;
  vipExpLabel!: Label;

  /**
   * Null while the item has nothing to sell; `clickBuy` relies on this to refuse.
   */
  recharge: RechargeCmd.Recharge | null = null;

  /**
   * A recharge named `A` with a price of 3000 fen ends in `A_30元`; without a recharge the end is
   * `_0元`.
   */
  get payDetail(): string {
    return `${RoomUtil.getCurrentRoomStr()}${this.recharge?.name ?? ''}_${yuanOf(this.recharge)}元`;
  }

  bindData({ day, recharge }: HallCmd.MonthCard): void {
    // A card without a recharge can't be paid for, so the item goes blank and doesn't keep the
    // card bound before.
    if (!recharge) {
      this.clear();
      return;
    }
    this.recharge = recharge;
    this.dayLabel.string = `${day}天`;
    this.jinDouLabel.string = `${StringExtension.getCnSimpleNumber(beansIn(recharge.goods))}豆`;
    this.priceLabel.string = `${yuanOf(recharge)}元`;
    this.originalPriceLabel.string = recharge.originalPriceTag;
    showVipExperience(this.vipExpNode, this.vipExpLabel, recharge.goods);
  }

  clear(): void {
    this.recharge = null;
    for (const label of [this.dayLabel, this.jinDouLabel, this.priceLabel, this.originalPriceLabel]) {
      label.string = '';
    }
    this.vipExpNode.active = false;
  }

  clickBuy(): void {
    const { cmdBuilder, networkManager, paymentHelper, statisticsMgr, uiMgr } = appContext;
    // Both are read before the payment starts. The item may be bound anew or cleared before the
    // callback runs, and the reports must still name the card that was bought.
    const { recharge, payDetail } = this;
    // Comes before the check for a recharge, so clicks on an empty item are reported too.
    statisticsMgr.payEvent('月卡界面_点击支付', payDetail);
    if (!recharge) {
      uiMgr.showToast('缺少礼包数据!');
      return;
    }
    countOffer(QuibGiftTypeEnum.MONTH_CARD, yuanOf(recharge), QuibEventEnum.RECHARGE_CLICK);
    paymentHelper.pay(recharge, PayRechargeTypeEnum.MONTH_CARD, () => {
      // The dialog below follows the answer.
      networkManager.send(cmdBuilder.createGetMonthCardPrivilegeInfo());
      uiMgr.hideUI(UIEnum.MONTH_CARD_BUY_DIALOG);
      statisticsMgr.payEvent('月卡界面_获得奖励', payDetail);
      countOffer(QuibGiftTypeEnum.MONTH_CARD, yuanOf(recharge), QuibEventEnum.RECHARGE_RECEIVE);
    });
  }
}
