import type { Component } from './component';
import { contain } from './errors';

interface Timer {
  owner: Component;
  run: () => void;
  seconds: number;
  left: number;
  repeats: boolean;
  /** The frame it was set in; it gets its first dt in the next one. */
  born: number;
  dropped: boolean;
}

/** Component timers: they count frame time, stand still while their owner is inactive and end with it. */
export class ComponentTimers {
  #timers: Timer[] = [];
  #frame = 0;

  add(owner: Component, run: () => void, seconds: number, repeats: boolean): void {
    if (owner.isDestroyed) return;
    const born = this.#frame;
    this.#timers.push({ owner, run, seconds, left: seconds, repeats, born, dropped: false });
  }

  remove(owner: Component, run?: () => void): void {
    for (const timer of this.#timers) {
      if (timer.owner === owner && (!run || timer.run === run)) timer.dropped = true;
    }
  }

  beginFrame(frame: number): void {
    this.#frame = frame;
  }

  advance(dt: number): void {
    const present = this.#timers.length;
    for (let i = 0; i < present; i++) {
      const timer = this.#timers[i];
      if (timer.dropped || timer.born === this.#frame || !timer.owner.isLive) continue;
      timer.left -= dt;
      if (timer.left > 1e-9) continue;
      if (timer.repeats) timer.left = Math.max(timer.left + timer.seconds, 0);
      else timer.dropped = true;
      contain(`${timer.owner.constructor.name} timer`, timer.run);
    }
    if (this.#timers.some((timer) => timer.dropped)) {
      this.#timers = this.#timers.filter((timer) => !timer.dropped);
    }
  }

  get size(): number {
    return this.#timers.length;
  }
}
