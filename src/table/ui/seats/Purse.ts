import { host } from '../../../engine';
import type { UserCmd } from '../../../net/messages';

/** Milliseconds. No call takes so long: a change that has waited for it comes without beans. */
const LONGEST_WAIT = 2800;

/**
 * The beans that a player is seen to have. The server tells the new sum before the win has been called out, so during a
 * round a change waits until its beans have flown.
 */
export class Purse {
  #owner: string | undefined;
  #shown = 0;
  #due: number | null = null;

  count(user: UserCmd.User | undefined, isRound: boolean): number {
    const money = user?.money ?? 0;
    if (money !== this.#shown && isRound && user?.username === this.#owner) {
      this.#due ??= host.elapsed() + LONGEST_WAIT;
      if (host.elapsed() < this.#due) return this.#shown;
    }
    this.#owner = user?.username;
    this.#shown = money;
    this.#due = null;
    return money;
  }

  /** Beans leave it or arrive after so many milliseconds. */
  changeIn(milliseconds: number): void {
    this.#due = host.elapsed() + milliseconds;
  }
}
