/*
 * Keeps functions in the order they were added and runs those of one phase, each within its own
 * `contain`.
 */
import { contain } from '../errors';
import type { Touch2D, TouchPhase } from './touch';

type Listener = (touch: Touch2D) => void;

/** Functions that hear of touches. `owner` becomes their `this`. */
export class TouchListeners {
  #listeners: Array<{ phase: TouchPhase; run: Listener; owner: unknown }> = [];

  get isEmpty(): boolean {
    return this.#listeners.length === 0;
  }

  on(phase: TouchPhase, run: Listener, owner?: unknown): void {
    this.#listeners.push({ phase, run, owner });
  }

  off(phase: TouchPhase, run: Listener, owner?: unknown): void {
    // Phase, function and owner must all match; what was added twice goes at once.
    this.#listeners = this.#listeners.filter(
      (listener) => listener.phase !== phase || listener.run !== run || listener.owner !== owner,
    );
  }

  tell(phase: TouchPhase, touch: Touch2D): void {
    // `on` pushes into this same array: without the copy, a listener added by a running one would
    // hear this touch too.
    for (const { phase: wanted, run, owner } of [...this.#listeners]) {
      if (wanted === phase) contain(`touch ${phase}`, () => run.call(owner, touch));
    }
  }
}
