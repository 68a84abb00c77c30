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
        this.activeCount++;
        try {
          task().then(
            (value) => {
              resolve(value);
              this.next();
            },
            (reason) => {
              reject(reason);
              this.stop();
            },
          );
        } catch (error) {
          LogUtil.error(error);
          this.next();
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

  /** One has ended. A task that outlives a `stop` counts no longer, or two would follow it at once. */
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
