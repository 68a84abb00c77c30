import { Component, type Node, type Prefab, type Size2D } from '../../../engine';
import type { LogData } from '../LogData';
import type { LogItem } from './LogItem';

/** Shows any number of lines in a few rows, which move from one end to the other as the content scrolls. */
export abstract class BaseLogReuseList extends Component {
  itemPrefab: Prefab | null = null;
  /** Of the window in which the content scrolls. */
  viewHeight = 100;
  contentNode!: Node;
  contentUI!: Size2D;
  itemH = 100;

  /** The line that the first row shows. */
  index = 0;
  dataList: LogData[] = [];
  /** From top to bottom. */
  itemList: LogItem[] = [];
  _slotCount = 0;
  /** The line that the next row gets. */
  itemID = 0;
  selectedSlot = -1;
  /** Where the content stood in the last frame. */
  lastHeight = -100;

  /** 1 while later lines come into view, -1 while earlier ones do. */
  #direction = 0;

  abstract createNewItem(slot: number): LogItem | null;
  abstract onUpdate(): void;

  /** Lays the rows out anew, with the line `first` at the top. */
  initData(lines: LogData[], slots: number, first = 0): void {
    for (const item of this.itemList) item.getNode().active = false;
    this.index = this.selectedSlot = first;
    this._slotCount = slots;
    this.itemList = Array.from({ length: slots }, (_, slot) => this.createNewItem(slot) ?? []).flat();
    this.showLines(lines);
    this.contentNode.y = this.index * this.itemH;
  }

  /** Keeps the place in the list, if it still has one. */
  protected showLines(lines: LogData[]): void {
    this.dataList = lines;
    this.contentUI.height = lines.length * this.itemH;
    this.index = Math.max(0, Math.min(this.index, lines.length - this._slotCount));
    this.itemID = this.index;
    for (const item of this.itemList) this.#fill(item, this.itemID++);
  }

  override update(): void {
    this.onUpdate();
    if (this.itemList.length > 0) this.#followScroll();
  }

  /** Moves one row a frame, also when the content has stopped: so a fling is caught up with. */
  #followScroll(): void {
    const height = this.contentNode.y;
    if (height !== this.lastHeight) this.#direction = Math.sign(height - this.lastHeight);
    this.lastHeight = height;

    const rows = this.itemList;
    const first = rows[0].getNode().y + height;
    const last = rows[rows.length - 1].getNode().y + height;
    // Rows that a fling has left behind go after it, also when the content has turned back since.
    if (last - this.itemH > -this.viewHeight) this.#direction = 1;
    else if (first < 0) this.#direction = -1;
    if (this.#direction > 0 && first > this.itemH && this.index + this._slotCount < this.dataList.length) {
      rows.push(...rows.splice(0, 1));
      this.#fill(rows[rows.length - 1], this.index++ + this._slotCount);
    } else if (this.#direction < 0 && last < -(this.itemH + this.viewHeight) && this.index > 0) {
      rows.unshift(...rows.splice(-1));
      this.#fill(rows[0], --this.index);
    }
  }

  #fill(item: LogItem, index: number): void {
    const node = item.getNode();
    const line = this.dataList[index];
    node.y = -index * this.itemH;
    node.active = line !== undefined;
    if (line) item.bindData(index, index === this.selectedSlot, line);
  }
}
