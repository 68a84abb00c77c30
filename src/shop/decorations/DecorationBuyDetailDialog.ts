/*
 * Shows one offer and starts its purchase. `bindData` keeps the offer, its order and its prop
 * config; `clickBuy` then works from these, checks the price against the player's diamonds and
 * passes the purchase to `buyForDiamonds`. Each stage is reported through `#report`, which adds
 * the name from the prop config.
 */
import type { PropConfigData } from '../../core/config/PropConfigData';
import { PropPathEnum } from '../../core/enums/PropPathEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { BaseUI } from '../../core/ui/BaseUI';
import type { Label, Sprite, SpriteFrame } from '../../engine';
import type { StoreCmd } from '../../net/messages';
import { buyForDiamonds, hasDiamonds } from '../store/buyForDiamonds';
import { propConfigOf, showDecoration } from './showDecoration';
import { showTerm } from './showTerm';

const count = (what: string): void =>
  appContext.statisticsMgr.addQuibIndividualBehavior(`decoration_buy_detail_${what}`);

/** The last look at a decoration, its term and its price, before the diamonds are spent. */
export class DecorationBuyDetailDialog extends BaseUI {
  // Linked by the prefab.
  goodsName!: Label;
  goodsDes!: Label;
  goodsPrice!: Label;
  goodsSprite!: Sprite;
  propTime!: Label;
  propTimeSpriteNode!: Sprite;
  propTimeSpriteFrame: Array<SpriteFrame | null> = [];

  data: StoreCmd.DecorationItemInfo | null = null;
  propData: PropConfigData | null = null;
  order = 0;

  override onShow(): void {
    count('show');
  }

  bindData(offer: StoreCmd.DecorationItemInfo): void {
    this.data = offer;
    this.order = offer.order;
    this.propData = propConfigOf(offer.code);
    if (!this.propData) return;
    // Comes after `propData` is set, because the event carries the name found there.
    this.#report('显示成功');
    showDecoration(this.propData, this.goodsName, this.goodsSprite, PropPathEnum.SMALL_TEX);
    this.goodsDes.string = offer.description;
    this.goodsPrice.string = String(offer.props?.count ?? '');
    showTerm(this, offer.timeLimit);
  }

  clickBuy(): void {
    count('click_buy');
    if (!this.data) {
      appContext.uiMgr.showToast('缺少商品数据');
      return;
    }
    this.#report('点击购买');
    const { exchangeCode, props: price } = this.data;
    // An offer without `props` shows an empty price and cannot be bought: the press is reported,
    // then nothing more happens.
    if (!price) return;
    // A price above what the player has ends here with a toast, before `buyForDiamonds` is called,
    // and the dialog stays open.
    if (!hasDiamonds(price.count)) {
      appContext.uiMgr.showToast('您的钻石不足！');
      this.#report('支付失败');
      return;
    }
    // The press itself does not hide the dialog; it closes when this callback runs. The callback
    // for 支付成功 only reports.
    const onTaken = () => {
      this.closeDialog();
      this.#report('获得奖励');
    };
    buyForDiamonds(exchangeCode, this.order, onTaken, () => this.#report('支付成功'));
  }

  clickClose(): void {
    this.#report('点击关闭');
    this.closeDialog();
  }

  /**
   * Both ways out pass here, so "close" is counted after a purchase as well as after a press on
   * the close button, while the event 点击关闭 belongs to the button alone.
   */
  closeDialog(): void {
    count('close');
    appContext.uiMgr.hideUI(UIEnum.DECORATION_BUY_DETAIL_DIALOG);
  }

  #report(what: string): void {
    appContext.statisticsMgr.sendEvent(`装扮购买界面_${what}`, { name: this.propData?.name });
  }
}

declare global {
  interface Views {
    DecorationBuyDetailDialog: DecorationBuyDetailDialog;
  }
}
