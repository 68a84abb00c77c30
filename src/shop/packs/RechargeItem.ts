/*
 * Shows one pack of diamonds on a card and starts the payment for it. `bindData` keeps the pack
 * and decides whether it still counts as a first purchase, which settles both the gift burst on
 * the card and the kind under which `clickRecharge` reports. When the goods come, the callback
 * reports again and tells listeners that a recharge went through.
 */
import { QuibEventEnum, QuibGiftTypeEnum } from '../../core/analytics/QuibEventEnum';
import { InputListenerEnum } from '../../core/enums/InputListenerEnum';
import { PayRechargeTypeEnum } from '../../core/enums/PayRechargeTypeEnum';
import { PropCodeEnum } from '../../core/enums/PropCodeEnum';
import { showVipExperience } from '../../core/ui/showVipExperience';
import type { Label, Node } from '../../engine';
import type { RechargeCmd, StoreCmd } from '../../net/messages';
import { stored } from '../../net/store';
import { countOffer } from '../../payment/offers/offerReports';
import { yuanOf } from '../../payment/offers/yuanOf';
import { ShopDataKey } from '../store/ShopDataKey';
import { ShopStatisticsEnum } from '../store/ShopStatisticsEnum';
import { BaseStoreItem } from './BaseStoreItem';

/** Diamonds for money; more of them the first time. */
export class RechargeItem extends BaseStoreItem<RechargeCmd.Recharge> {
  firstRechargeGiftNode!: Node;
  firstRechargeGiftLabel!: Label;
  zuanShiLow!: Node;
  zuanShiHight!: Node;
  vipExpNode!: Node;
  vipExpLabel!: Label;

  rechargeData: RechargeCmd.Recharge | null = null;
  isFirstRecharge = false;

  override bindData(pack: RechargeCmd.Recharge | null): void {
    if (!pack) return;
    this.rechargeData = pack;
    this.showGoods(pack, this.zuanShiLow, this.zuanShiHight);
    this.priceLabel.string = `${yuanOf(pack)}元`;
    // The pack's own flag is not enough: a pack flagged as first that the stored shop reply lists
    // as bought gives false here, and its burst stays hidden.
    this.isFirstRecharge = pack.isFirstRecharge && !hasBought(pack.code);
    const bonus = pack.extra.find(({ code }) => code === PropCodeEnum.ZUAN_SHI);
    this.firstRechargeGiftNode.active = this.isFirstRecharge && bonus !== undefined;
    // Without a diamond bonus the text is empty, and the burst around it is hidden as well.
    this.firstRechargeGiftLabel.string = String(bonus?.count ?? '');
    showVipExperience(this.vipExpNode, this.vipExpLabel, pack.goods);
  }

  getYuanPrice(): number {
    return this.rechargeData ? yuanOf(this.rechargeData) : -1;
  }

  /**
   * A pack named 60钻石 at 6 yuan gives `60钻石_6元`. Without a pack it would read `undefined_-1元`, so
   * `clickRecharge` leaves before using it.
   */
  get payDetail(): string {
    return `${this.rechargeData?.name}_${this.getYuanPrice()}元`;
  }

  clickRecharge(): void {
    const { listenerMgr, paymentHelper, statisticsMgr } = appContext;
    statisticsMgr.addQuibIndividualBehavior('shop_diamond_click_recharge');
    if (!this.rechargeData) return;
    // By the time the goods come, the cell may show something else.
    const detail = this.payDetail;
    const yuan = this.getYuanPrice();
    // Settled before paying, so that the click and the receipt are counted under the same kind
    // even if the cell is bound again in between.
    const kind = this.isFirstRecharge ? QuibGiftTypeEnum.FIRST_RECHARGE : QuibGiftTypeEnum.SHOP;
    statisticsMgr.newUserEvent(ShopStatisticsEnum.SHOP_PANEL_ANDROID_RECHAGE_CLICK, { detail });
    countOffer(kind, yuan, QuibEventEnum.RECHARGE_CLICK);
    paymentHelper.pay(this.rechargeData, PayRechargeTypeEnum.SHOP, () => {
      statisticsMgr.payEvent(ShopStatisticsEnum.SHOP_PANEL_RECHAGE_GET_SUCCESS, detail);
      // `ShopPanel` listens for this while it is enabled and binds its current tab again.
      listenerMgr.trigger(InputListenerEnum.SHOP_RECHARGE_SUCCESS);
      countOffer(kind, yuan, QuibEventEnum.RECHARGE_RECEIVE);
    });
  }
}

/**
 * Before any shop reply is stored the list is empty, so the pack counts as not bought and its own
 * flag decides.
 */
function hasBought(code: number): boolean {
  const packs = stored<StoreCmd.GetStoreInfoResult>(ShopDataKey.GET_STORE_INFO_RESULT)?.rechargeInfo ?? [];
  return packs.some((pack) => pack.code === code && pack.hasBought);
}
