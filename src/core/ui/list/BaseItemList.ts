import { Component, instantiate, type Node, type Prefab, touchAreaOf } from '../../../engine';
import { BaseItem } from './BaseItem';

/**
 * A short list: one cell for each record, made when first needed and hidden when there are fewer records.
 * A `Layout` on the parent places them.
 *
 *     list.refreshList(mails);
 *     list.selectFirst();
 */
export class BaseItemList<T = unknown> extends Component {
  contentParent!: Node;
  /** Its root carries a `BaseItem`. */
  itemPrefab!: Prefab;

  lastItems: Array<BaseItem<T> | undefined> = [];

  /** A record that is null leaves its cell as it was. */
  refreshList(records: ReadonlyArray<T | null> | null | undefined): void {
    if (!records) return;
    const count = Math.max(records.length, this.lastItems.length);
    for (let i = 0; i < count; i++) {
      const record = records[i];
      if (i >= records.length) this.#hide(this.lastItems[i]);
      else if (record !== null && record !== undefined && !this.#bind(i, record)) return;
    }
  }

  select(chosen: BaseItem<T> | null): void {
    for (const item of this.lastItems) item?.select(item === chosen);
  }

  selectFirst(): void {
    const first = this.lastItems[0];
    this.select(first?.node.active ? first : null);
  }

  clear(): void {
    for (const item of this.lastItems) this.#hide(item);
  }

  resetParentPosition(): void {
    this.contentParent.setPosition(0, 0, 0);
  }

  /** False when there is no cell to show the record. */
  #bind(i: number, record: T): boolean {
    const known = this.lastItems[i];
    const item = known ?? this.createItem();
    if (!item) return false;
    this.lastItems[i] = item;
    item.node.active = true;
    item.bindData(record);
    return true;
  }

  createItem(): BaseItem<T> | null {
    const node = instantiate(this.itemPrefab);
    const item = node?.getComponent<BaseItem<T>>(BaseItem) ?? null;
    if (!node || !item) return null;
    this.contentParent.addChild(node);
    touchAreaOf(node).listeners.on('end', () => this.select(item));
    return item;
  }

  #hide(item: BaseItem<T> | undefined): void {
    if (item) item.node.active = false;
  }
}
