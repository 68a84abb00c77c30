import { QuibRechargeGiftEnum } from '../../core/analytics/QuibEventEnum';
import { ListenerEnum } from '../../core/enums/ListenerEnum';
import { LocalStorageEnum } from '../../core/enums/LocalStorageEnum';
import type { PayRechargeTypeEnum } from '../../core/enums/PayRechargeTypeEnum';
import { PropCodeEnum } from '../../core/enums/PropCodeEnum';
import { ClosingDialog } from '../../core/ui/ClosingDialog';
import type { PropsCardItem } from '../../core/ui/widget/PropsCardItem';
import type { TimeLimit } from '../../core/ui/widget/TimeLimit';
import { StringExtension } from '../../core/util/StringExtension';
import { host, type Label, type SpriteFrame } from '../../engine';
import type { RechargeCmd, UserCmd } from '../../net/messages';
import { yuanOf } from '../offers/yuanOf';

/** What tells the two gifts apart. */
export interface FirstGift {
  /** Where its recharge record lists the beans, and where the cards. */
  beans: 'goods' | 'extra';
  cards: 'goods' | 'extra';
  purchase: PayRechargeTypeEnum;
  kind: QuibRechargeGiftEnum;
  /** The named events begin with this … */
  events: string;
  /** … and those of new players with this. */
  rounds: string;
}

/** In the order of `propIcons`. */
const cardCodes: readonly number[] = [
  PropCodeEnum.CRIT_CARD,
  PropCodeEnum.SHIELD_CARD,
  PropCodeEnum.REVIVE_CARD,
  PropCodeEnum.CHAO_JI_JIA_BEI_KA,
];

/** A gift for newcomers who have never bought anything. It goes by itself when its time is over. */
export abstract class FirstRechargeDialog extends ClosingDialog {
  protected abstract readonly gift: FirstGift;

  // Linked by the prefab.
  jinDouLabel!: Label;
  originalPriceLabel!: Label;
  priceLabel!: Label;
  propCards: PropsCardItem[] = [];
  propIcons: Array<SpriteFrame | null> = [];
  timeLimit!: TimeLimit;

  recharge: RechargeCmd.Recharge | null = null;
  /** Milliseconds since 1970. */
  giftExpireTime = 0;

  override update(): void {
    if (this.giftExpireTime <= host.now()) this.decline();
  }

  bindData(recharge: RechargeCmd.Recharge | null | undefined, expireTime: number): void {
    if (!recharge || !expireTime) {
      // The opener has yet to bind its callback: the first frame closes the dialog.
      this.#report('点击关闭', 'click_close');
      return;
    }
    this.recharge = recharge;
    this.giftExpireTime = expireTime;
    this.timeLimit.bindData(expireTime);
    const beans = recharge[this.gift.beans].find(({ code }) => code === PropCodeEnum.GOLDEN_EGG);
    if (beans) this.jinDouLabel.string = StringExtension.getCnSimpleNumber(beans.count);
    this.originalPriceLabel.string = recharge.originalPriceTag;
    this.priceLabel.string = `¥${yuanOf(recharge)}`;
    this.#showCards(recharge[this.gift.cards]);
    this.#report('显示成功', 'display');
    this.#count(QuibRechargeGiftEnum.DISPLAY);
  }

  clickBuy(): void {
    const { paymentHelper, uiMgr, userHelper, sdk, listenerMgr } = appContext;
    const round = userHelper.roundCount;
    this.#report('点击支付', 'click_recharge');
    this.#count(QuibRechargeGiftEnum.CLICK);
    if (!this.recharge) {
      uiMgr.showToast('缺少礼包数据！');
      return;
    }
    paymentHelper.pay(this.recharge, this.gift.purchase, () => {
      this.#report('获得奖励', 'success', round);
      this.#count(QuibRechargeGiftEnum.SUCCESS);
      sdk.removeStorageSync(LocalStorageEnum.FIRST_RECHARGE_GIFT_EXPIRE_TIME);
      listenerMgr.trigger(ListenerEnum.ROOM_FIRST_RECHARGE_GIFT);
      this.closeDialog();
    });
  }

  clickCloseDialog(): void {
    this.#report('点击关闭', 'click_close');
    this.decline();
  }

  #showCards(cards: readonly UserCmd.Props[]): void {
    for (const [i, slot] of this.propCards.entries()) {
      const icon = this.propIcons[cardCodes.indexOf(cards[i]?.code)] ?? null;
      slot.node.active = icon !== null;
      slot.bindData(icon, cards[i] ?? null);
    }
  }

  #report(event: string, step: string, round = appContext.userHelper.roundCount): void {
    appContext.statisticsMgr.sendEvent(`${this.gift.events}_${event}`);
    appContext.statisticsMgr.addQuibNewUserEvent(`${this.gift.rounds}_${step}_round_${round ?? 0}`);
  }

  #count(step: QuibRechargeGiftEnum): void {
    appContext.statisticsMgr.addRechargeGiftEventData(this.gift.kind, step, yuanOf(this.recharge));
  }
}
