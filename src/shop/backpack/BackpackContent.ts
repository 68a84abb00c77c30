/*
 * Shows the player's items of one kind: `bindData` picks the list for the kind, hides the other
 * two and fills the chosen one from the reply.
 */
import { GoodsEnum } from '../../core/enums/GoodsEnum';
import { Component, type Node } from '../../engine';
import type { HallCmd } from '../../net/messages';
import type { BackpackList, HeadFrameItemList, OrnamentsItemList, TableItemList } from './lists';
import type { PropDetail } from './PropDetail';

/** The three lists of the backpack, of which one shows, and the large view that they share. */
export class BackpackContent extends Component {
  ornamentsItemList!: OrnamentsItemList;
  tableItemList!: TableItemList;
  headFrameItemList!: HeadFrameItemList;
  propDetails!: PropDetail;
  /** Says that there is nothing of the kind. */
  emptyNode!: Node;

  /**
   * A missing reply or a kind without a list leaves the view as it was. Only the chosen list is
   * cleared, so a hidden one keeps its old cells until its turn comes.
   */
  bindData(kind: GoodsEnum, reply: HallCmd.GetUserBagItemsInfoResult | null): void {
    const shown = this.listOf(kind);
    if (!reply || !shown) return;
    shown.clear();
    for (const list of [this.ornamentsItemList, this.tableItemList, this.headFrameItemList]) {
      list.node.active = list === shown;
    }
    shown.bindData(reply.items, this.propDetails, kind);
    this.emptyNode.active = reply.items.length === 0;
  }

  /**
   * Several kinds share a list: `RING` and `GLOVES` both give `ornamentsItemList`. A new kind
   * needs a case here, or `bindData` ignores its replies.
   */
  listOf(kind: number): BackpackList | null {
    switch (kind) {
      case GoodsEnum.GLOVES:
      case GoodsEnum.SHOU_ZHUO:
      case GoodsEnum.RING:
      case GoodsEnum.MEI_JIA:
        return this.ornamentsItemList;
      case GoodsEnum.TABLE_CLOTH:
      case GoodsEnum.CARD:
        return this.tableItemList;
      case GoodsEnum.AVATAR_FRAME:
        return this.headFrameItemList;
      default:
        return null;
    }
  }
}
