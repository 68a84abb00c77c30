import { Component, instantiate, type Node, type Prefab, type Size, sizeOf } from '../../../engine';
import { BaseReuseItem } from './BaseReuseItem';

/**
 * A scrolling grid for lists of any length: it has only as many cells as its window shows, plus one row, and moves
 * a whole row from one end to the other as the content scrolls. Cells come one a frame, so that a long list opens
 * without a jerk.
 *
 * A subclass looks for news in `onUpdate` and calls `initData`, or `refreshData` to keep the place.
 */
export class BaseReuseList<T = unknown> extends Component {
  /** Its root carries a `BaseReuseItem`. */
  itemPrefab!: Prefab;
  viewSize: Size = { width: 0, height: 0 };
  /** What the scroll view moves. Its origin is its top left corner. */
  content!: Node;
  itemSize: Size = { width: 0, height: 0 };

  dataList: T[] = [];
  /** In the order of the cells, row by row. */
  itemList: Array<BaseReuseItem<T>> = [];
  /** Rows and columns of cells. */
  row = 0;
  col = 0;
  slotCount = 0;
  isSpawning = false;
  spawnCount = 0;
  /** The row of the data that the first cells show. */
  curRow = 0;
  lastHeight = 0;

  /** 1 while later rows come into view, -1 while earlier ones do. */
  #direction = 0;

  /** Starts afresh at the top. */
  initData(records: readonly T[]): void {
    for (const item of this.itemList) item.getNode().destroy();
    this.itemList = [];
    this.#toTop();
    this.row = Math.ceil(this.viewSize.height / this.itemSize.height) + 1;
    this.col = Math.floor(this.viewSize.width / this.itemSize.width);
    this.slotCount = this.row * this.col;
    this.#store(records);
    this.spawnCount = 0;
    this.isSpawning = true;
  }

  /** Shows newer records in the present cells. The place in the list stays unless its length has changed. */
  refreshData(records: readonly T[] | null | undefined): void {
    if (this.isSpawning) return;
    if (records && records.length !== this.dataList.length) this.#toTop();
    this.#store(records ?? []);
    this.itemList.forEach((item, slot) => {
      this.#fill(item, this.curRow + Math.floor(slot / this.col), slot % this.col);
    });
  }

  /** Every frame once the cells are there. */
  onUpdate(_dt: number): void {}

  override update(dt: number): void {
    if (this.isSpawning) this.#spawn();
    if (this.isSpawning) return;
    this.onUpdate(dt);
    if (this.itemList.length > 0) this.#followScroll();
  }

  #spawn(): void {
    const item = instantiate(this.itemPrefab)?.getComponent<BaseReuseItem<T>>(BaseReuseItem);
    if (item) {
      this.content.addChild(item.getNode());
      this.itemList.push(item);
      this.#fill(item, Math.floor(this.spawnCount / this.col), this.spawnCount % this.col);
    }
    this.spawnCount++;
    this.isSpawning = this.spawnCount < this.slotCount;
  }

  /**
   * Moves at most one row a frame. After a fling it goes on at the same edge until that has caught up; both edges
   * at once would throw a row to and fro in a window that is no whole number of rows high.
   */
  #followScroll(): void {
    const height = this.content.y;
    if (height !== this.lastHeight) this.#direction = Math.sign(height - this.lastHeight);
    this.lastHeight = height;
    if (this.#direction > 0) {
      const first = this.itemList[0].getNode();
      if (first.y + height > this.itemSize.height / 2) this.#moveTopRowDown();
    } else if (this.#direction < 0) {
      const last = this.itemList[this.itemList.length - 1].getNode();
      if (last.y + height < -(this.itemSize.height / 2 + this.viewSize.height)) this.#moveBottomRowUp();
    }
  }

  #moveTopRowDown(): void {
    if (this.curRow >= this.#dataRows - this.row) return;
    const cells = this.itemList.splice(0, this.col);
    cells.forEach((item, column) => {
      this.#fill(item, this.curRow + this.row, column);
    });
    this.itemList.push(...cells);
    this.curRow++;
  }

  #moveBottomRowUp(): void {
    if (this.curRow <= 0) return;
    this.curRow--;
    const cells = this.itemList.splice(-this.col);
    cells.forEach((item, column) => {
      this.#fill(item, this.curRow, column);
    });
    this.itemList.unshift(...cells);
  }

  /** Puts a cell into its place and shows the record that belongs there, if there is one. */
  #fill(item: BaseReuseItem<T>, row: number, column: number): void {
    const { width, height } = this.itemSize;
    const node = item.getNode();
    node.setPosition((column + 0.5) * width, -(row + 0.5) * height);
    const index = row * this.col + column;
    node.active = index < this.dataList.length;
    if (node.active) item.bindData(this.dataList[index]);
  }

  #store(records: readonly T[]): void {
    this.dataList = [...records];
    sizeOf(this.content).height = this.#dataRows * this.itemSize.height;
  }

  #toTop(): void {
    this.curRow = 0;
    this.content.y = 0;
  }

  get #dataRows(): number {
    return Math.ceil(this.dataList.length / this.col);
  }
}
