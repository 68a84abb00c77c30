import { LogUtil } from '../../core/log/LogUtil';

export type BannerTask = (done: () => void, failed: () => void) => void;

/** Runs the banner's loads and hides one after the other. A task ends when it calls back, or throws. */
export class BannerTaskManager {
  static readonly instance = new BannerTaskManager();

  readonly concurrency = 1;
  readonly #waiting: BannerTask[] = [];
  #running = 0;

  add(task: BannerTask): void {
    this.#waiting.push(task);
    this.#startNext();
  }

  #startNext(): void {
    const task = this.#running < this.concurrency && this.#waiting.shift();
    if (!task) return;
    this.#running++;
    let isOver = false;
    const end = () => {
      if (isOver) return;
      isOver = true;
      this.#running--;
      this.#startNext();
    };
    try {
      task(end, end);
    } catch (error) {
      LogUtil.error('banner', error);
      end();
    }
  }
}
