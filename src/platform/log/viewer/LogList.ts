/*
 * Keeps the log list in step with the lines held by the native log utility. Each update compares
 * the number of lines with the last number seen and goes on only when the two differ. Hiding the
 * list saves its position for the next showing, while a filter or a clear drops that position.
 */
import { instantiate } from '../../../engine';
import { LogType } from '../LogData';
import { BaseLogReuseList } from './BaseLogReuseList';
import { LogItem } from './LogItem';

const SLOTS_AFTER_FILTER = 31;

/** The kept lines of the console, as they come, with filters by level. */
export class LogList extends BaseLogReuseList {
  /** Where the list stood when it was hidden. */
  lastIndex = 0;
  lastLength = 0;
  /** By slot. */
  allListItem: LogItem[] = [];
  maxCount = 16;

  override onEnable(): void {
    this.initData(appContext.nativeLogUtil.getLog(), this.maxCount, this.lastIndex);
  }

  override onDisable(): void {
    this.lastIndex = this.index;
  }

  onUpdate(): void {
    const lines = appContext.nativeLogUtil.getLog();
    if (lines.length === this.lastLength) return;
    this.lastLength = lines.length;
    // With `maxCount` at 16, 15 lines go through `initData` again, while 16 or more go to
    // `showLines`.
    if (lines.length < this.maxCount) this.initData(lines, this.maxCount);
    else this.showLines(lines);
  }

  createNewItem(slot: number): LogItem | null {
    // A slot keeps its item once made, so asking again gives the same one. Without a prefab, or a
    // `LogItem` on it, the answer is null.
    const item =
      this.allListItem[slot] ?? (this.itemPrefab && instantiate(this.itemPrefab)?.getComponent(LogItem));
    if (!item) return null;
    if (!item.getNode().parent) this.contentNode.addChild(item.getNode());
    this.allListItem[slot] = item;
    return item;
  }

  clickAll(): void {
    this.#filter(LogType.ALL);
  }

  clickInfo(): void {
    this.#filter(LogType.INFO);
  }

  clickWran(): void {
    this.#filter(LogType.WARN);
  }

  clickError(): void {
    this.#filter(LogType.ERROR);
  }

  clickClear(): void {
    appContext.nativeLogUtil.clearLog();
    this.#filter();
  }

  #filter(type?: LogType): void {
    const lines = appContext.nativeLogUtil.getLog(type);
    this.lastIndex = 0;
    this.lastLength = lines.length;
    this.initData(lines, SLOTS_AFTER_FILTER);
  }
}
