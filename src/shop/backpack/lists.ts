import { GoodsEnum } from '../../core/enums/GoodsEnum';
import type { BaseItem } from '../../core/ui/list/BaseItem';
import { BaseItemList } from '../../core/ui/list/BaseItemList';
import type { HallCmd } from '../../net/messages';
import type { PropDetail } from './PropDetail';

type Item = HallCmd.BagItemInfo;

/** What the player owns of one kind. */
export abstract class BackpackList extends BaseItemList<Item> {
  abstract type: GoodsEnum;
  detail: PropDetail | null = null;
  selectItem: BaseItem<Item> | null = null;

  /** The same kind again keeps the chosen place, as long as something lies there. */
  bindData(items: Item[], detail: PropDetail, type: GoodsEnum): void {
    this.detail = detail;
    if (items.length === 0) {
      detail.node.active = false;
      return;
    }
    this.refreshList(items);
    const kept = type === this.type && this.selectItem?.node.active ? this.selectItem : null;
    this.type = type;
    if (kept) this.select(kept);
    else this.selectFirst();
  }

  override select(cell: BaseItem<Item> | null): void {
    super.select(cell);
    this.selectItem = cell;
    if (!this.detail) return;
    this.detail.node.active = Boolean(cell?.data);
    if (cell?.data) this.detail.bindData(cell.data, this.type);
  }
}

/** What the hand wears. */
export class OrnamentsItemList extends BackpackList {
  type: GoodsEnum = GoodsEnum.GLOVES;
}

/** Cloths and the backs of tiles. */
export class TableItemList extends BackpackList {
  type: GoodsEnum = GoodsEnum.TABLE_CLOTH;
}

export class HeadFrameItemList extends BackpackList {
  type: GoodsEnum = GoodsEnum.AVATAR_FRAME;
}
