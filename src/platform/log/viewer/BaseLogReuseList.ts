import { Component, type Node, type Prefab, type Size2D } from '../../../engine';
import type { LogData } from '../LogData';
import type { LogItem } from './LogItem';

/** Shows any number of lines in a few rows, which move from one end to the other as the content scrolls. */
export abstract class BaseLogReuseList extends Component {
  itemPrefab: Prefab | null = null;
  contentNode!: Node;
  contentUI!: Size2D;
  itemH = 100;

  /** The line that the first row shows. */
  index = 0;
  dataList: LogData[] = [];
  /** From top to bottom. */
  itemList: LogItem[] = [];
  selectedSlot = -1;

  abstract createNewItem(slot: number): LogItem | null;
  abstract onUpdate(): void;

  /** Lays the rows out anew, with the line `first` at the top. */
  initData(lines: LogData[], slots: number, first = 0): void {
    for (const item of this.itemList) item.getNode().active = false;
    this.index = this.selectedSlot = first;
    this.contentNode.y = first * this.itemH;
    this.itemList = Array.from({ length: slots }, (_, slot) => this.createNewItem(slot) ?? []).flat();
    this.showLines(lines);
  }

  /** Keeps the place in the list. */
  protected showLines(lines: LogData[]): void {
    this.dataList = lines;
    this.contentUI.height = lines.length * this.itemH;
    for (const [slot, item] of this.itemList.entries()) this.#fill(item, this.index + slot);
  }

  /** One row a frame, also when the content has stopped: so a fling is caught up with. */
  override update(): void {
    this.onUpdate();
    const rows = this.itemList;
    const wanted = Math.min(Math.floor(this.contentNode.y / this.itemH), this.dataList.length - rows.length);
    if (rows.length === 0 || this.index === Math.max(wanted, 0)) return;
    if (this.index < wanted) {
      rows.push(...rows.splice(0, 1));
      this.#fill(rows[rows.length - 1], this.index++ + rows.length);
    } else {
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
