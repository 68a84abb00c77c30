import { GoodsEnum } from '../../core/enums/GoodsEnum';
import { PropPathEnum } from '../../core/enums/PropPathEnum';
import { ShopDetailResultType } from '../../core/enums/ShopDetailResultType';
import { UIEnum } from '../../core/enums/UIEnum';
import type { BaseItem } from '../../core/ui/list/BaseItem';
import { open } from '../../core/ui/views';
import type { Label, Node, Sprite, Toggle } from '../../engine';
import type { StoreCmd } from '../../net/messages';
import { StoreList } from '../store/StoreList';
import { propConfigOf, showDecoration } from './showDecoration';

type Offer = StoreCmd.DecorationItemInfo;

/** Nails and cloths fill their picture; all else stands before a ring of light. */
export const standsInLight = (kind: number): boolean =>
  kind !== GoodsEnum.MEI_JIA && kind !== GoodsEnum.TABLE_CLOTH;

/** Decorations for sale, and the chosen one large beside them. */
export abstract class DecorationShelf extends StoreList<Offer> {
  goodsDetailNode!: Node;
  decorationBorder: Node | null = null;
  decorationName!: Label;
  decorationDes!: Label;
  decorationSprite!: Sprite;

  selectItem: BaseItem<Offer> | null = null;

  protected readonly recordType = ShopDetailResultType.DECORATION;
  /** A press on the buy button, in the reports. */
  protected abstract readonly behaviour: string;

  /** The text of a tab is its kind of goods. */
  clickMenu(toggle: Toggle, text: string): void {
    if (!toggle.isChecked) return;
    this.goodsType = Number(text) as GoodsEnum;
    if (this.decorationBorder) this.decorationBorder.active = standsInLight(this.goodsType);
    this.getStoreInfo();
  }

  /** What has left the shelf cannot be bought any more. */
  override clear(): void {
    super.clear();
    this.select(null);
  }

  override select(cell: BaseItem<Offer> | null): void {
    super.select(cell);
    this.selectItem = cell;
    this.goodsDetailNode.active = cell !== null;
    const offer = cell?.data;
    if (!offer) return;
    const config = propConfigOf(offer.code);
    if (!config) return;
    showDecoration(config, this.decorationName, this.decorationSprite, PropPathEnum.BIG_TEX);
    this.decorationDes.string = offer.description;
  }

  clickExchange(): void {
    const { statisticsMgr, uiMgr } = appContext;
    statisticsMgr.addQuibIndividualBehavior(this.behaviour);
    const offer = this.selectItem?.data;
    if (offer) open(UIEnum.DECORATION_BUY_DETAIL_DIALOG, [offer]);
    else uiMgr.showToast(this.selectItem ? '缺少商品数据' : '请选中商品');
  }

  protected display(offers: Offer[]): void {
    this.refreshList(offers);
    this.selectFirst();
  }
}
