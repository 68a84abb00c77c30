/*
 * Sorts the packs of a shelf by rank before they are shown. The two concrete lists add no
 * behaviour and differ in the goods they name and the kind of record they take.
 */
import { GoodsEnum } from '../../core/enums/GoodsEnum';
import { ShopDetailResultType } from '../../core/enums/ShopDetailResultType';
import type { RechargeCmd, StoreCmd } from '../../net/messages';
import { StoreList } from '../store/StoreList';
import type { Pack } from './BaseStoreItem';

/** Packs stand by their rank, the smallest first. */
export abstract class PackList<T extends Pack> extends StoreList<T> {
  protected display(packs: T[]): void {
    // `sort` works in place, so the array handed in is reordered too.
    this.refreshList(packs.sort((a, b) => a.order - b.order));
  }
}

export class RechargeItemList extends PackList<RechargeCmd.Recharge> {
  goodsType = GoodsEnum.DIAMOND;
  protected readonly recordType = ShopDetailResultType.RECHARGE;
}

export class ExchangeItemList extends PackList<StoreCmd.Exchange> {
  goodsType = GoodsEnum.JIN_DOU;
  protected readonly recordType = ShopDetailResultType.EXCHANGE;
}
