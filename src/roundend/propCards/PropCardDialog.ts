/*
 * Runs the sale of a prop card: a push fills in two packs, a press pays for one of them, and a
 * reward or the close button ends the dialog. Subclasses supply the card, while labels, payment,
 * reports and closing are shared here. bindData has to run before the buttons have anything to
 * sell. #finish reports and closes but does not call the opener itself; that is left to onDisable.
 */
import type { PayRechargeTypeEnum } from '../../core/enums/PayRechargeTypeEnum';
import type { PropCodeEnum } from '../../core/enums/PropCodeEnum';
import { ClosingDialog } from '../../core/ui/ClosingDialog';
import type { Label } from '../../engine';
import type { BonusCmd, GameCmd, RechargeCmd } from '../../net/messages';
import { yuanOf } from '../../payment/offers/yuanOf';

type Recharge = RechargeCmd.Recharge;

/** What tells the offers of the cards apart. */
export interface CardOnOffer {
  /**
   * Matched against the goods of a pack to find how many cards it holds.
   */
  code: PropCodeEnum;
  name: string;
  /** The name in reports, when that is an older one. */
  reportedAs?: string;
  purchase: PayRechargeTypeEnum;
}

/** Two packs of one prop card, offered after a round. However it closes, its opener hears of it. */
export abstract class PropCardDialog extends ClosingDialog {
  /**
   * Assigned by the subclass's own field, which is set after this class's constructor has run, so
   * field initialisers here cannot read it.
   */
  abstract readonly card: CardOnOffer;

  // Linked by the prefab.
  morePriceLabel!: Label;
  mostPriceLabel!: Label;
  moreCardLabel!: Label;
  mostCardLabel!: Label;

  /**
   * Null until a push with at least two packs arrives; #buy answers null with a toast.
   */
  moreRecharge: Recharge | null = null;
  mostRecharge: Recharge | null = null;
  /** The reward point of a free card. */
  bonusInfo: BonusCmd.BonusInfo | null = null;
  propType = 0;

  override onShow(): void {
    this.#report('显示成功');
  }

  override onDisable(): void {
    this.runCloseCallback();
  }

  bindData(push: GameCmd.PushPropStoreData | null | undefined): void {
    if (!push?.propStoreData) return;
    const { recharge, bonusInfo, propsType } = push.propStoreData;
    // The lower code is taken as the smaller pack: codes 7 and 3, in that order, give 3 as `more`
    // and 7 as `most`.
    const [more, most] = recharge.sort((a, b) => a.code - b.code);
    if (most) {
      this.moreRecharge = more;
      this.mostRecharge = most;
      this.morePriceLabel.string = `${yuanOf(more)}元`;
      this.mostPriceLabel.string = `${yuanOf(most)}元`;
    }
    this.bonusInfo = bonusInfo ?? null;
    this.propType = propsType;
    this.displayCard();
  }

  displayCard(): void {
    const { code, name } = this.card;
    const show = (pack: Recharge | null, label: Label) => {
      // A pack may hold other goods too, so the card is looked up by its code. A count of 3 reads
      // 暴击卡x3; without a match the label keeps its text.
      const cards = pack?.goods.find((goods) => goods.code === code);
      if (cards) label.string = `${name}x${cards.count}`;
    };
    show(this.moreRecharge, this.moreCardLabel);
    show(this.mostRecharge, this.mostCardLabel);
  }

  clickMore(): void {
    this.#buy(this.moreRecharge);
  }

  clickMost(): void {
    this.#buy(this.mostRecharge);
  }

  /** For layouts that offer a free card. */
  clickFree(): void {
    const { bonusInfoHelper, uiMgr } = appContext;
    this.#report('点击视频');
    if (!this.bonusInfo) {
      uiMgr.showToast('缺少视频数据！');
      return;
    }
    // The dialog closes when the answer carries unreceivedProps. Otherwise a toast is shown and it
    // stays open.
    bonusInfoHelper.acquireBonusInfoAaward(this.bonusInfo.code, ({ unreceivedProps }) => {
      if (unreceivedProps) this.#finish('获得奖励_视频');
      else uiMgr.showToast('缺少奖励数据~');
    });
  }

  clickClose(): void {
    this.#finish('点击关闭');
  }

  #buy(pack: Recharge | null): void {
    // Reported before the check, so a press without a pack counts as well.
    this.#report('点击支付');
    if (pack) appContext.paymentHelper.pay(pack, this.card.purchase, () => this.#finish('获得奖励_充值'));
    else appContext.uiMgr.showToast('缺少礼包数据！');
  }

  #finish(how: string): void {
    this.#report(how);
    this.closeDialog();
  }

  #report(what: string): void {
    // The shield card is shown as 包赔卡 but reports 结算_护盾卡_点击关闭 when closed; a card without
    // reportedAs reports its name.
    const { name, reportedAs = name } = this.card;
    appContext.statisticsMgr.sendEvent(`结算_${reportedAs}_${what}`);
  }
}
