import { LogUtil } from '../../log/LogUtil';

/** Shows one pop-up and calls `goOn` when it is done or not wanted, or `stopAll` when no other may follow. */
export type PopUIExecutor = (goOn: (value?: unknown) => void, stopAll: (reason?: unknown) => void) => void;

type Task = () => Promise<unknown>;

/**
 * Shows pop-ups one after the other.
 *
 *     const popUps = new PopUIManager();
 *     popUps.addTask((goOn) => uiMgr.showUI(UIEnum.CHECK_IN_DIALOG, (dialog) => dialog.bindCloseCallback(goOn)));
 */
export class PopUIManager {
  concurrency = 1;
  queue: Array<() => void> = [];
  tasks: Array<Promise<unknown>> = [];
  activeCount = 0;

  addTask(executor: PopUIExecutor): void {
    this.push(() => new Promise(executor));
  }

  push(task: Task): void {
    const outcome = new Promise((resolve, reject) => {
      const run = () => {
        // Whoever outlives a `stop` has no say in the row that follows, or two pop-ups would open at once.
        const row = this.queue;
        const inRow = (go: () => void) => void (row === this.queue && go());
        this.activeCount++;
        try {
          task().then(
            (value) => {
              resolve(value);
              inRow(() => this.next());
            },
            (reason) => {
              reject(reason);
              inRow(() => this.stop());
            },
          );
        } catch (error) {
          LogUtil.error(error);
          inRow(() => this.next());
        }
      };
      if (this.activeCount < this.concurrency) run();
      else this.queue.push(run);
    });
    outcome.catch((reason) => {
      if (reason) LogUtil.error(reason);
    });
    this.tasks.push(outcome);
  }

  /** One has ended. */
  next(): void {
    this.activeCount = Math.max(0, this.activeCount - 1);
    this.queue.shift()?.();
  }

  /** Drops the pop-ups that wait. */
  stop(): void {
    this.activeCount = 0;
    this.queue = [];
  }
}
