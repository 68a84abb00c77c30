import type { Account } from '../accounts';
import type { Clock } from '../clock';

/** How often players have done something today. */
export class DayCounts {
  readonly #clock: Clock;
  readonly #days = new WeakMap<Account, { day: number; counts: Map<string, number> }>();

  constructor(clock: Clock) {
    this.#clock = clock;
  }

  get(account: Account, what: string) {
    return this.#today(account).get(what) ?? 0;
  }

  add(account: Account, what: string) {
    this.#today(account).set(what, this.get(account, what) + 1);
  }

  #today(account: Account) {
    const day = this.#clock.today();
    const known = this.#days.get(account);
    if (known?.day === day) return known.counts;
    const counts = new Map<string, number>();
    this.#days.set(account, { day, counts });
    return counts;
  }
}
