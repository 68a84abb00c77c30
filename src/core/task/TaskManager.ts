import { TaskWrapper } from './TaskWrapper';

/** Waits for conditions, each tested once per frame: for a server's answer, for a link that is back. */
export class TaskManager {
  #tasks: TaskWrapper[] = [];

  /** Calls back once: when the condition holds, or when `timeout` seconds have run out. */
  executeTask(
    checker: (() => boolean) | null,
    onComplete?: (() => void) | null,
    timeout = 10,
    onTimeout?: (() => void) | null,
  ): void {
    this.#tasks.push(new TaskWrapper(checker, onComplete ?? null, timeout, onTimeout ?? null));
  }

  /** Tasks that a callback adds are first tested in the next pass. */
  update(dt: number): void {
    for (const task of [...this.#tasks]) {
      if (!task.started) task.start();
      task.update(dt);
    }
    this.#tasks = this.#tasks.filter((task) => !task.done);
  }
}
