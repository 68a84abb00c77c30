import type { LSGameStateData } from '../LSGameStateData';
import { LSTableStateAdapter } from './LSTableStateAdapter';

/** Lasts while the table shows something. It counts frame time, as the table's animations do. */
export abstract class LSPauseState extends LSTableStateAdapter {
  /** Seconds. */
  abstract intervalTime: number;
  timer = 0;

  override reset(): void {
    super.reset();
    this.timer = 0;
  }

  override update(dt: number, data: LSGameStateData): void {
    this.timer += dt;
    if (this.timer > this.intervalTime) data.finish = true;
  }
}
