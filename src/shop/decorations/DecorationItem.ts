/*
 * Fills one shelf cell from an offer: name and picture by way of the prop config, price and term
 * from the offer itself. An unknown prop code empties the name and the picture, and an offer
 * without `props` gets an empty price.
 */
import { PropPathEnum } from '../../core/enums/PropPathEnum';
import { BaseItem } from '../../core/ui/list/BaseItem';
import type { Label, Node, Sprite, SpriteFrame } from '../../engine';
import type { StoreCmd } from '../../net/messages';
import { propConfigOf, showDecoration } from './showDecoration';
import { showTerm } from './showTerm';

/** A decoration on its shelf, with its price in diamonds. */
export class DecorationItem extends BaseItem<StoreCmd.DecorationItemInfo> {
  decorationName!: Label;
  price!: Label;
  propIcon!: Sprite;
  isSelectNode!: Node;
  propTime!: Label;
  propTimeSpriteNode!: Sprite;
  propTimeSpriteFrame: Array<SpriteFrame | null> = [];

  override bindData(offer: StoreCmd.DecorationItemInfo): void {
    super.bindData(offer);
    showDecoration(propConfigOf(offer.code), this.decorationName, this.propIcon, PropPathEnum.MID_TEX);
    this.price.string = String(offer.props?.count ?? '');
    // The cell has the three fields of a `TermTag` and so passes itself. A limit of -1 shows 永久
    // with picture 1, 0 hides the tag, and 60000 shows the time left with picture 0.
    showTerm(this, offer.timeLimit);
  }

  override select(isSelected: boolean): void {
    this.isSelectNode.active = isSelected;
  }
}
