import { contain } from '../../engine';

/** A wait for a condition. Whatever its callbacks do, it ends once. */
export class TaskWrapper {
  started = false;
  done = false;
  /** Seconds of frame time since the start. */
  runTime = 0;

  constructor(
    readonly checker: (() => boolean) | null,
    readonly onComplete: (() => void) | null,
    /** Seconds; 0 or less to wait for ever. */
    readonly timeout: number,
    readonly onTimeout: (() => void) | null,
  ) {}

  start(): void {
    this.started = true;
    this.done = false;
    this.runTime = 0;
  }

  update(dt: number): void {
    if (!this.started || this.done) return;
    this.runTime += dt;
    if (this.timeout > 0 && this.runTime > this.timeout) this.#end(this.onTimeout);
    else if (this.#holds()) this.#end(this.onComplete);
  }

  /** A condition that fails does not hold. */
  #holds(): boolean {
    let holds = false;
    contain('condition of a task', () => {
      holds = Boolean(this.checker?.());
    });
    return holds;
  }

  /** Done comes first: a callback that fails must not be called again. */
  #end(callback: (() => void) | null): void {
    this.done = true;
    if (callback) contain('callback of a task', callback);
  }
}
