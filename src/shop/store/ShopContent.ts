/*
 * Switches between the five shelves of the shop by showing the one that belongs to the given tab
 * and hiding the others.
 */
import { Component } from '../../engine';
import type { AvatarFrameStoreList, DecorationItemList, TableClothItemList } from '../decorations/lists';
import type { ExchangeItemList, RechargeItemList } from '../packs/lists';
import { ShopTypeEnum } from './ShopTypeEnum';

/** The shelves of the shop, of which one shows. */
export class ShopContent extends Component {
  exchangeItemList!: ExchangeItemList;
  rechargeItemList!: RechargeItemList;
  decorationList!: DecorationItemList;
  tableClothList!: TableClothItemList;
  avatarFrameList!: AvatarFrameStoreList;

  bindData(tab: ShopTypeEnum): void {
    // Built on each call, because the shelves are linked after this component has been
    // constructed. A tab missing from these pairs would leave every shelf hidden.
    const shelves = [
      [ShopTypeEnum.JIN_DOU, this.exchangeItemList],
      [ShopTypeEnum.DIAMOND, this.rechargeItemList],
      [ShopTypeEnum.DECORATION, this.decorationList],
      [ShopTypeEnum.TABLE_CLOTH, this.tableClothList],
      [ShopTypeEnum.AVATAR_FRAME, this.avatarFrameList],
    ] as const;
    for (const [own, shelf] of shelves) {
      if (own === tab) shelf.show();
      else shelf.hide();
    }
  }
}
