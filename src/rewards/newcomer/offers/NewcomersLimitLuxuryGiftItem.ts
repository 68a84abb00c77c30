/*
 * Shows one offer and takes the player through buying it. bindData keeps the offer and whether the
 * first gift may still be bought, and clickBuy reads both at the press. After a payment, or when
 * the dialog behind the explain button closes, the whole week is asked for again, because the
 * offers and the days arrive together in that one answer.
 */
import { QuibEventEnum, QuibGiftTypeEnum } from '../../../core/analytics/QuibEventEnum';
import { DataEnum } from '../../../core/enums/DataEnum';
import { PayRechargeTypeEnum } from '../../../core/enums/PayRechargeTypeEnum';
import { UIEnum } from '../../../core/enums/UIEnum';
import { showVipExperience } from '../../../core/ui/showVipExperience';
import { Component, type Label, type Node, type Sprite } from '../../../engine';
import { ask } from '../../../net/ask';
import type { RechargeCmd } from '../../../net/messages';
import { countOffer } from '../../../payment/offers/offerReports';
import { yuanOf } from '../../../payment/offers/yuanOf';
import { fillCells } from '../../claim/fillCells';
import { offerFirstRecharge } from '../../welfare/offerFirstRecharge';
import { hideNewcomerWeek, openNewcomerWeek } from '../newcomerViews';
import type { NewcomersLimitLuxuryGiftAward } from './NewcomersLimitLuxuryGiftAward';

/** What the layout has made a cell for. */
export const OfferKind = { MONTH_CARD: 0, FIRST_RECHARGE: 1 } as const;
export type OfferKind = (typeof OfferKind)[keyof typeof OfferKind];

/** One offer with its goods and its price. */
export class NewcomersLimitLuxuryGiftItem extends Component {
  // Set by the prefab.
  kind: OfferKind = OfferKind.MONTH_CARD;
  awards: NewcomersLimitLuxuryGiftAward[] = [];
  priceLabel!: Label;
  originalPriceLabel!: Label;
  discountLabel!: Label;
  buySprites: Sprite[] = [];
  vipExpNode!: Node;
  vipExpLabel!: Label;

  recharge: RechargeCmd.Recharge | null = null;
  /**
   * Counts only for a first purchase; a month card ignores it.
   */
  canBuyFirstGift = true;

  /** How the reports call the offer. */
  get payDetail(): string {
    return this.recharge ? `${this.recharge.name}_${yuanOf(this.recharge)}元` : '';
  }

  bindData(recharge: RechargeCmd.Recharge, canBuyFirstGift: boolean): void {
    this.recharge = recharge;
    this.canBuyFirstGift = canBuyFirstGift;
    fillCells(this.awards, recharge.goods, (cell, prop) => cell.bindData(prop));
    this.priceLabel.string = `${yuanOf(recharge)}元`;
    this.originalPriceLabel.string = recharge.originalPriceTag;
    this.discountLabel.string = recharge.disCountTag;
    // Grey is only the look. The press still arrives, and clickBuy answers it with a toast.
    for (const sprite of this.buySprites) sprite.grey = this.#isSoldOut;
    showVipExperience(this.vipExpNode, this.vipExpLabel, recharge.goods);
  }

  clickBuy(): void {
    const { paymentHelper, statisticsMgr, uiMgr } = appContext;
    const { recharge, payDetail } = this;
    // Comes before the report, so a press on a sold-out offer is not counted as an attempt to pay.
    if (this.#isSoldOut) {
      uiMgr.showToast('您已购买过该礼包~');
      return;
    }
    statisticsMgr.payEvent('新手七日签到_点击支付', payDetail);
    if (!recharge) {
      uiMgr.showToast('缺少礼包数据!');
      return;
    }
    countOffer(QuibGiftTypeEnum.MONTH_CARD, yuanOf(recharge), QuibEventEnum.RECHARGE_CLICK);
    const entry = this.#isMonthCard
      ? PayRechargeTypeEnum.MONTH_CARD
      : PayRechargeTypeEnum.HALL_FIRST_RECHARGE_GIFT;
    // Offer and payDetail are those of the press, so the reports name what was paid for even if
    // the cell has been bound to another offer since.
    paymentHelper.pay(recharge, entry, () => onPaid(recharge, payDetail));
  }

  /** What is bought there may raise what the days bring. */
  clickExplain(): void {
    // Wrapped so that nothing a callback may pass ends up as the onFailure of openNewcomerWeek.
    const refresh = () => openNewcomerWeek();
    if (!this.#isMonthCard) {
      offerFirstRecharge(refresh);
      return;
    }
    const request = appContext.cmdBuilder.createGetMonthCardPrivilegeInfo();
    // The dialog is opened from the answer's callback, so it does not appear before the privilege
    // data has arrived.
    ask(request, DataEnum.GET_MONTH_CARD_PRIVILEGE_INFO_RESULT, () =>
      appContext.uiMgr.showUI(UIEnum.MONTH_CARD_DIALOG, (dialog) => {
        dialog.hiddenCallback = refresh;
      }),
    );
  }

  get #isMonthCard(): boolean {
    return this.kind === OfferKind.MONTH_CARD;
  }

  /**
   * Turns true only for a first purchase with canBuyFirstGift false.
   */
  get #isSoldOut(): boolean {
    return !this.#isMonthCard && !this.canBuyFirstGift;
  }
}

/**
 * Runs after a successful payment. It sends for the month card's privileges without waiting for
 * them, then refreshes the week.
 */
function onPaid(recharge: RechargeCmd.Recharge, payDetail: string): void {
  const { cmdBuilder, networkManager, statisticsMgr } = appContext;
  networkManager.send(cmdBuilder.createGetMonthCardPrivilegeInfo());
  // If the fresh week cannot be had, the dialog is hidden, so the offer just bought does not stay
  // on screen as still for sale.
  openNewcomerWeek(hideNewcomerWeek);
  statisticsMgr.payEvent('新手七日签到_获得奖励', payDetail);
  countOffer(QuibGiftTypeEnum.MONTH_CARD, yuanOf(recharge), QuibEventEnum.RECHARGE_RECEIVE);
}
