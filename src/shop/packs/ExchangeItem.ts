/*
 * Shows one pack of beans on a card and buys it for diamonds. `bindData` keeps the pack, and the
 * price, the question and the purchase all read it from there. A press goes through
 * `clickRecharge`, which asks first, and then through `exchangeJinDan`, which checks the diamonds
 * and sends the order.
 */
import { JinDanFlowEventType } from '../../core/enums/JinDanFlowEventType';
import type { Layout, Node } from '../../engine';
import type { StoreCmd } from '../../net/messages';
import { beansIn } from '../../rewards/claim/beansIn';
import { buyForDiamonds, hasDiamonds } from '../store/buyForDiamonds';
import { BaseStoreItem } from './BaseStoreItem';

/** Beans for diamonds. */
export class ExchangeItem extends BaseStoreItem<StoreCmd.Exchange> {
  /** Holds the price. */
  layout!: Layout;
  jinDouLow!: Node;
  jinDouHight!: Node;

  exchangeData: StoreCmd.Exchange | null = null;

  override bindData(pack: StoreCmd.Exchange | null): void {
    if (!pack) return;
    this.exchangeData = pack;
    this.showGoods(pack, this.jinDouLow, this.jinDouHight);
    this.priceLabel.string = String(this.getPrice());
    // The price has to be written first, since its width decides how the gem and the number stand
    // side by side.
    this.layout.refresh();
    this.layout.node.active = true;
    this.firstRechargeTag.frame = this.getFirstRechargeSpriteFrame(pack.tag);
    this.statusTag.frame = null;
    this.firstRechargeDoubleTag.frame = null;
  }

  /**
   * Gives -1 while no pack or no price is known, so a price of 0 stays distinct from a missing
   * one.
   */
  getPrice(): number {
    return this.exchangeData?.price?.count ?? -1;
  }

  clickRecharge(): void {
    appContext.statisticsMgr.addQuibIndividualBehavior('shop_jin_dou_click_exchange');
    if (!this.exchangeData) return;
    // The finger may have met the pack beside the one that it meant.
    appContext.uiMgr.showConfirmCancelTip(
      '',
      `${this.exchangeData.name}，${this.getPrice()}钻石\n是否确认购买?`,
      () => this.exchangeJinDan(),
      () => {},
    );
  }

  exchangeJinDan(): void {
    const { statisticsMgr, uiMgr } = appContext;
    // The diamonds are checked at the time of the answer, not when the question opens.
    if (!this.exchangeData || !hasDiamonds(this.getPrice())) {
      uiMgr.showToast('道具不足！');
      return;
    }
    // The beans reported are those found in the props handed to the callback, not those that the
    // pack promised.
    buyForDiamonds(this.exchangeData.code, 0, ({ props }) =>
      statisticsMgr.addGoldEggEventDataToList(
        '钻石兑换',
        JinDanFlowEventType.ZUAN_SHI_EXCHANGE,
        beansIn(props),
      ),
    );
  }
}
