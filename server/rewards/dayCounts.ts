import { accountState } from '../accountState';
import type { Account } from '../accounts';
import type { Clock } from '../clock';

const counted = accountState('dayCounts', () => ({ day: 0, counts: {} as Record<string, number> }));

/** How often players have done something today. */
export class DayCounts {
  readonly #clock: Clock;

  constructor(clock: Clock) {
    this.#clock = clock;
  }

  get(account: Account, what: string) {
    return this.#today(account)[what] ?? 0;
  }

  add(account: Account, what: string) {
    this.#today(account)[what] = this.get(account, what) + 1;
  }

  #today(account: Account) {
    const state = counted(account);
    const day = this.#clock.today();
    if (state.day !== day) Object.assign(state, { day, counts: {} });
    return state.counts;
  }
}
