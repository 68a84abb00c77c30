import { host } from '../../../engine';

/**
 * The beans or points that a player is seen to have. The server tells the new sum before the win has been called out, so
 * during a round a change waits until its beans have flown.
 */
export class Purse {
  #owner: string | undefined;
  #shown = 0;
  /** Until when a change waits. */
  #due: number | null = null;

  /** A change that has waited for `longestCall` milliseconds comes without beans. */
  count(owner: string | undefined, sum: number, longestCall: number): number {
    if (sum !== this.#shown && longestCall > 0 && owner === this.#owner) {
      this.#due ??= host.elapsed() + longestCall;
      if (host.elapsed() < this.#due) return this.#shown;
    }
    this.#owner = owner;
    this.#shown = sum;
    this.#due = null;
    return sum;
  }

  /** Beans leave it or arrive after so many milliseconds. */
  changeIn(milliseconds: number): void {
    this.#due = host.elapsed() + milliseconds;
  }

  /** So much of a change that waits is called out now. */
  changeBy(amount: number): void {
    if (this.#due !== null) this.#shown += amount;
  }
}
