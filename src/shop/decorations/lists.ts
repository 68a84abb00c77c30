import { GoodsEnum } from '../../core/enums/GoodsEnum';
import { DecorationShelf } from './DecorationShelf';

/** A shelf with tabs empties itself for the next kind. */
abstract class ShelfWithTabs extends DecorationShelf {
  override getStoreInfo(): void {
    this.clear();
    super.getStoreInfo();
  }
}

/** What the hand wears. */
export class DecorationItemList extends ShelfWithTabs {
  goodsType: GoodsEnum = GoodsEnum.GLOVES;
  protected readonly behaviour = 'shop_decoration_click_exchange';
}

/** Cloths and the backs of tiles. */
export class TableClothItemList extends ShelfWithTabs {
  goodsType: GoodsEnum = GoodsEnum.TABLE_CLOTH;
  protected readonly behaviour = 'shop_table_cloth_click_exchange';
}

export class AvatarFrameStoreList extends DecorationShelf {
  goodsType: GoodsEnum = GoodsEnum.AVATAR_FRAME;
  protected readonly behaviour = 'shop_avatar_frame_click_exchange';
}
