/*
 * Carries the whole sale of a gift bag and leaves the names and the endings to its subclasses.
 * bindData stores the offer, decides between diamonds and money, fills the labels and reports the
 * display. A tap then leads to exchange or to buy, and when the goods are there these call
 * finishExchange or finishPurchase. The reports take their price from the stored recharge record,
 * so that must be set before the first of them is sent.
 */
import {
  QuibEventEnum,
  type QuibGiftTypeEnum,
  QuibRechargeGiftEnum,
} from '../../core/analytics/QuibEventEnum';
import type { UserBehaviorCodeEnum } from '../../core/analytics/UserBehaviorCodeEnum';
import { UserBehaviorTypeEnum } from '../../core/analytics/UserBehaviorTypeEnum';
import { DataEnum } from '../../core/enums/DataEnum';
import type { PayRechargeTypeEnum } from '../../core/enums/PayRechargeTypeEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { RoomUtil } from '../../core/room/RoomUtil';
import { ClosingDialog } from '../../core/ui/ClosingDialog';
import { showVipExperience } from '../../core/ui/showVipExperience';
import { open } from '../../core/ui/views';
import { StringExtension } from '../../core/util/StringExtension';
import { isValid, type Label, type Layout, type Node } from '../../engine';
import { ask } from '../../net/ask';
import type { BonusCmd, RechargeCmd } from '../../net/messages';
import { countOffer, reportOffer } from '../offers/offerReports';
import { yuanOf } from '../offers/yuanOf';

/** What tells the gift bags apart in the reports. */
export interface GiftBagNames {
  /**
   * Handed to the payment helper with the recharge record.
   */
  purchase: PayRechargeTypeEnum;
  /**
   * Goes with the show, click, hide and receive reports.
   */
  behaviour: UserBehaviorCodeEnum;
  /**
   * Goes with the counts of displays, clicks, receipts and exchanges.
   */
  gift: QuibGiftTypeEnum;
  /**
   * Goes with the recharge gift events for a display and for a click on the way to a payment.
   */
  kind: QuibRechargeGiftEnum;
  /** The named events begin with this … */
  events: string;
  /** … and the individual behaviours with this. */
  steps: string;
}

/** A bag of beans for a player who is short of them. Whoever has enough diamonds pays with them, others with money. */
export abstract class GiftBagDialog extends ClosingDialog {
  protected abstract readonly names: GiftBagNames;

  // Linked by the prefab.
  jinDouLabel!: Label;
  diamondLabel!: Label;
  /** The beans on usual days, and in their place what an activity makes of them. */
  contentLayout!: Layout;
  /**
   * Active while an activity runs, when contentLayout is not. The three labels below are filled in
   * that case alone.
   */
  activityNode!: Node;
  baseLabel!: Label;
  extraLabel!: Label;
  percentLabel!: Label;
  vipExpNode!: Node;
  vipExpLabel!: Label;

  /**
   * Null until bindData finds a record. buy then stops, and the name in payDetail is empty.
   */
  recharge: RechargeCmd.Recharge | null = null;
  /**
   * The code goes to the server with an exchange; the diamonds below are shown on the button and
   * named in the report.
   */
  exchangeCode = 0;
  exchangeDiamond = 0;
  /** Decided when the gift is shown. */
  isCanChange = false;

  /** The player has the goods that were paid with money, or with diamonds. */
  protected abstract finishPurchase(): void;
  protected abstract finishExchange(): void;
  /** The server has taken the diamonds. */
  protected onExchanged(): void {}
  /**
   * Called at each successful bindData, after isCanChange is set. The base class shows no tip.
   */
  protected showTip(_gift: BonusCmd.LimitPropsGiftRechargeInfo, _beans: number): void {}

  override onDisable(): void {
    this.reportBehaviour(UserBehaviorTypeEnum.HIDE);
  }

  bindData(gift: BonusCmd.PushLimitPropsGiftInfo): void {
    const { limitPropsGiftChargeInfo: forMoney, limitPropsGiftExchangeInfo: forDiamonds } = gift;
    // Both halves are needed, since one gives the price in money and the other the price in
    // diamonds. Without either, the fields and labels stay as they were and no display is
    // reported.
    if (!forMoney || !forDiamonds) {
      LogUtil.log('gift bag without its prices', forMoney, forDiamonds);
      return;
    }
    const { code, exchangeNeedDiamonds: price, exchangeAbleAcqGoldCoins: beans } = forDiamonds;
    this.recharge = forMoney.recharge ?? null;
    this.exchangeCode = code;
    this.exchangeDiamond = price;
    // An unknown balance counts as 0, and an exact one is enough: at a price of 30, a player with
    // 30 diamonds exchanges and one with 29 pays with money.
    this.isCanChange = (appContext.userHelper.sceondMoney ?? 0) >= price;
    const shown = this.isCanChange ? beans : forMoney.rechargeAbleAcqGoldCoins;
    this.jinDouLabel.string = StringExtension.getCnSimpleNumber(shown);
    this.diamondLabel.string = String(price);
    // Needs this.recharge, from which the price in the reports is taken.
    this.#reportDisplay();
    // The inner call also switches between the usual and the activity view, so it has to run
    // whether or not a subclass shows a tip. With 400,000 beans and 50 percent extra, the tip gets
    // 600,000.
    this.showTip(forMoney, beans + this.#showActivity(gift, beans));
    showVipExperience(this.vipExpNode, this.vipExpLabel, this.recharge?.goods ?? []);
  }

  clickBuyOrExchange(): void {
    // Taps while the dialog is closing neither report nor pay.
    if (this.isClosing) return;
    this.reportBehaviour(UserBehaviorTypeEnum.CLICK);
    if (this.isCanChange) this.exchange();
    else this.buy();
  }

  buy(): void {
    if (!this.recharge) {
      LogUtil.log('gift bag without a recharge record');
      return;
    }
    this.#reportClick('buy');
    appContext.statisticsMgr.addRechargeGiftEventData(
      this.names.kind,
      QuibRechargeGiftEnum.CLICK,
      this.#yuan,
    );
    this.#reportEvent('点击支付');
    // Nothing is closed here: the subclass decides in finishPurchase, which runs when the payment
    // helper calls back.
    appContext.paymentHelper.pay(this.recharge, this.names.purchase, () => this.finishPurchase());
  }

  /**
   * Asks the server to take the diamonds, then opens the dialog for the props and gives it
   * finishExchange as its callback. onExchanged therefore comes before the props are shown,
   * finishExchange after.
   */
  exchange(): void {
    this.#reportClick('exchange');
    ask<BonusCmd.LimitPropsGiftExchangeResult>(
      appContext.cmdBuilder.createExchangeLimitPropsGiftInfo(this.exchangeCode),
      DataEnum.EXCHANGE_LIMIT_PROPS_GIFT_INFO_RESULT,
      ({ unreceivedProps: grant }) => {
        this.onExchanged();
        if (grant) open(UIEnum.ACQUIRE_UNRECEIVED_PROPS_DIALOG, [grant, () => this.finishExchange()]);
        else LogUtil.log('no props in the exchange');
      },
      () => isValid(this) && this.closeDialog(),
    );
  }

  /**
   * The room and the name run together without a mark between them: room A, gift B and 6 yuan give
   * AB_6元.
   */
  get payDetail(): string {
    return `${RoomUtil.getCurrentRoomStr()}${this.recharge?.name ?? ''}_${this.#yuan}元`;
  }

  protected reportBehaviour(what: UserBehaviorTypeEnum): void {
    reportOffer(this.names.behaviour, this.#yuan, what);
  }

  /**
   * Includes the RECEIVE behaviour, so a subclass that calls this must not report it again.
   */
  protected reportPurchase(): void {
    this.reportBehaviour(UserBehaviorTypeEnum.RECEIVE);
    countOffer(this.names.gift, this.#yuan, QuibEventEnum.RECHARGE_RECEIVE);
    this.#reportEvent('获得奖励');
  }

  /**
   * Leaves out the RECEIVE behaviour, which the subclasses send themselves, each at its own
   * moment.
   */
  protected reportExchange(): void {
    countOffer(this.names.gift, this.#yuan, QuibEventEnum.RECHARGE_EXCHANGE);
    appContext.statisticsMgr.sendEvent(`${this.names.events}_兑换成功`, { diamond: this.exchangeDiamond });
  }

  protected reportClose(): void {
    this.#reportEvent('点击关闭');
    this.#reportStep('close');
  }

  get #yuan(): number {
    return yuanOf(this.recharge);
  }

  /** Gives back the beans that an activity adds. */
  #showActivity(gift: BonusCmd.PushLimitPropsGiftInfo, beans: number): number {
    const { extraGiftPercent, activityStartTime, activityEndTime } = gift;
    // All three must be set and not zero. The times are tested for nothing else here, so even 1
    // and 2 will do.
    const isRunning = Boolean(extraGiftPercent && activityStartTime && activityEndTime);
    this.activityNode.active = isRunning;
    this.contentLayout.node.active = !isRunning;
    if (!isRunning) return 0;
    // A percentage on top of the beans: 400,000 at 50 gives 200,000. The result is not rounded.
    const extra = (beans * extraGiftPercent) / 100;
    this.percentLabel.string = `${extraGiftPercent}%`;
    this.extraLabel.string = `${StringExtension.getCnSimpleNumber(extra)}金豆`;
    this.baseLabel.string = `${StringExtension.getCnSimpleNumber(beans)}金豆`;
    return extra;
  }

  #reportDisplay(): void {
    this.reportBehaviour(UserBehaviorTypeEnum.SHOW);
    this.#reportEvent('显示成功');
    this.#reportStep('show');
    countOffer(this.names.gift, this.#yuan, QuibEventEnum.RECHARGE_DISPLAY);
    appContext.statisticsMgr.addRechargeGiftEventData(
      this.names.kind,
      QuibRechargeGiftEnum.DISPLAY,
      this.#yuan,
    );
  }

  #reportClick(way: 'buy' | 'exchange'): void {
    countOffer(this.names.gift, this.#yuan, QuibEventEnum.RECHARGE_CLICK);
    this.#reportStep(`click_${way}`);
  }

  #reportEvent(what: string): void {
    appContext.statisticsMgr.payEvent(`${this.names.events}_${what}`, this.payDetail);
  }

  /**
   * The price ends the name, as in enterRoomGiftbag_dialog_click_buy_6, so the same step at two
   * prices counts as two behaviours.
   */
  #reportStep(step: string): void {
    appContext.statisticsMgr.addQuibIndividualBehavior(`${this.names.steps}_${step}_${this.#yuan}`);
  }
}
