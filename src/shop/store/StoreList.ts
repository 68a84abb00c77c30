import { News } from '../../core/data/News';
import type { GoodsEnum } from '../../core/enums/GoodsEnum';
import type { ShopDetailResultType } from '../../core/enums/ShopDetailResultType';
import { BaseItemList } from '../../core/ui/list/BaseItemList';
import type { ScrollView } from '../../engine';
import { ShopDataKey } from './ShopDataKey';
import type { ShopDetailData } from './ShopDetailData';

/** A shelf of the shop: it asks for its goods when it is shown, and draws whatever of their kind arrives. */
export abstract class StoreList<T> extends BaseItemList<T> {
  scrollView!: ScrollView;

  abstract goodsType: GoodsEnum;
  /** All shelves watch one container, where the late answer to another shelf's request lands, too. */
  protected abstract readonly recordType: ShopDetailResultType;

  storeDetailTimestamp = 0;

  readonly #detail: News<ShopDetailData<T>> = new News<ShopDetailData<T>>(ShopDataKey.STORE_DETAIL).keptIn(
    this,
    'storeDetailTimestamp',
  );

  show(): void {
    this.node.active = true;
    this.getStoreInfo();
    // What lies there now is from before.
    this.#detail.arrived();
  }

  hide(): void {
    this.clear();
    this.node.active = false;
  }

  getStoreInfo(): void {
    appContext.networkManager.send(shopModule.cmdBuilder.createGetStoreInfo(this.goodsType));
  }

  override clear(): void {
    super.clear();
    if (this.scrollView.isLoaded) this.scrollView.toStart();
  }

  override update(): void {
    const detail = this.#detail.arrived() ? this.#detail.value : null;
    if (detail?.type === this.recordType) this.display(detail.dataList);
  }

  protected abstract display(goods: T[]): void;
}
