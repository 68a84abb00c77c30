/** A countdown in its owner's frame time. */
export class Timer {
  running = true;
  /** Seconds since `play`. */
  timer = 0;
  interval = 0;
  callback: (() => void) | null = null;

  play(interval: number, callback?: (() => void) | null): void {
    this.running = true;
    this.timer = 0;
    this.interval = interval;
    this.callback = callback ?? null;
  }

  update(dt: number): void {
    if (!this.running) return;
    this.timer += dt;
    if (this.timer < this.interval) return;
    // Cleared before the callback, so that a callback which calls `play` again leaves the timer
    // running.
    this.running = false;
    this.callback?.();
  }

  /**
   * Ends the countdown without calling back; the time counted so far stays in `timer`.
   */
  stop(): void {
    this.running = false;
  }
}
