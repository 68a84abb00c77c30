/*
 * Offers a 30-day and a permanent magic card and takes the player through the purchase. bindData
 * tells the two records apart by the order of their codes, keeps them for the clicks and has each
 * MagicCardOffer show its own. Both clicks go through the function buy, which reports, pays and
 * hides the dialog once paid. Whatever hides it, onDisable runs the close callback, so the other
 * methods do not.
 */
import { QuibNewUserEventCodeEnum } from '../../core/analytics/QuibEventEnum';
import { PayRechargeTypeEnum } from '../../core/enums/PayRechargeTypeEnum';
import { PropCodeEnum } from '../../core/enums/PropCodeEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { LoadStatics } from '../../core/LoadStatics';
import { BaseUI } from '../../core/ui/BaseUI';
import { showVipExperience } from '../../core/ui/showVipExperience';
import { StringExtension } from '../../core/util/StringExtension';
import type { Label, Node } from '../../engine';
import type { RechargeCmd, RoomCmd } from '../../net/messages';
import { yuanOf } from '../offers/yuanOf';

type Recharge = RechargeCmd.Recharge;

/** Where one of the two cards shows its offer. */
export class MagicCardOffer {
  priceLabel!: Label;
  vipExpNode!: Node;
  vipExpLabel!: Label;

  show(offer: Recharge): void {
    this.priceLabel.string = `${yuanOf(offer)}元`;
    showVipExperience(this.vipExpNode, this.vipExpLabel, offer.goods);
  }
}

/** Sells the magic card, with which every round may start with a red dragon: for 30 days, or for ever. */
export class MagicCardDialog extends BaseUI {
  // Linked by the prefab.
  readonly thirty = new MagicCardOffer();
  readonly permanent = new MagicCardOffer();
  jinDouLabel!: Label;

  /**
   * Null until bindData gets both cards; a click before that ends in a toast.
   */
  thirtyRecharge: Recharge | null = null;
  permanentRecharge: Recharge | null = null;

  override onShow(): void {
    appContext.statisticsMgr.addQuibIndividualBehavior('magic_card_show');
    appContext.statisticsMgr.sendEvent('神卡_显示成功');
    reportRound(QuibNewUserEventCodeEnum.DISPLAY_CLICK_KAI_JU_SHEN_KA_PAGE_ROUND_);
  }

  /** However it was closed. */
  override onDisable(): void {
    this.runCloseCallback();
  }

  bindData(info: RoomCmd.MagicCardInfo | null | undefined): void {
    // Sorts the message's own list. The lower code is taken as the 30-day card and the next as the
    // permanent one, so codes 12 and 11 give 11 for 30 days and 12 for ever. Further records are
    // ignored.
    const [thirty, permanent] = info?.currentRecharge.sort((a, b) => a.code - b.code) ?? [];
    // If there is a second record there is a first, so this one test covers both. With fewer than
    // two the dialog keeps what it had.
    if (!permanent) return;
    this.thirtyRecharge = thirty;
    this.permanentRecharge = permanent;
    this.thirty.show(thirty);
    this.permanent.show(permanent);
    // The beans are found among the goods by this prop code, and without them the label shows the
    // number for 0.
    const beans = permanent.goods.find(({ code }) => code === PropCodeEnum.GOLDEN_EGG);
    this.jinDouLabel.string = StringExtension.getCnSimpleNumber(beans?.count ?? 0);
  }

  clickThirty(): void {
    buy(this.thirtyRecharge, '30', '30天');
  }

  clickPermanent(): void {
    buy(this.permanentRecharge, 'permanent', '终身');
  }

  clickClose(): void {
    const { statisticsMgr, uiMgr } = appContext;
    reportRound(QuibNewUserEventCodeEnum.DISPLAY_CLOSE_KAI_JU_SHEN_KA_PAGE_ROUND_);
    statisticsMgr.sendEvent('神卡_点击关闭');
    uiMgr.hideUI(UIEnum.MAGIC_CARD_DIALOG);
    statisticsMgr.addQuibIndividualBehavior('magic_card_close');
  }
}

/** The two reports call the term differently. */
function buy(offer: Recharge | null, behaviour: string, term: string): void {
  // The three reports go out before the offer is checked, so a click counts even when there is
  // nothing to sell.
  const { cmdBuilder, networkManager, paymentHelper, statisticsMgr, uiMgr } = appContext;
  reportRound(QuibNewUserEventCodeEnum.DISPLAY_CLICK_RECHARGE_KAI_JU_SHEN_KA_PAGE_ROUND_);
  statisticsMgr.addQuibIndividualBehavior(`magic_card_click_${behaviour}`);
  statisticsMgr.sendEvent(`神卡_点击支付_${term}`);
  if (!offer) {
    uiMgr.showToast('缺少礼包数据！');
    return;
  }
  paymentHelper.pay(offer, PayRechargeTypeEnum.MAGIC_CARD, () => {
    // The views below follow the answer.
    networkManager.send(cmdBuilder.createGetStartWithLaiZiInfo());
    // This leads to onDisable, and so to the close callback.
    uiMgr.hideUI(UIEnum.MAGIC_CARD_DIALOG);
    statisticsMgr.sendEvent(`神卡_支付成功_${term}`);
  });
}

/**
 * Puts the number of rounds played today at the end of the event: after 5 rounds it ends in 5, so
 * each number makes an event of its own.
 */
const reportRound = (event: QuibNewUserEventCodeEnum): void =>
  appContext.statisticsMgr.addQuibNewUserEvent(`${event}${LoadStatics.todayPlayedRound}`);

declare global {
  interface Views {
    MagicCardDialog: MagicCardDialog;
  }
}
