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

  /** Told when a player's day is over, with its last moment. Its counts can still be read. */
  onDayOver = (_account: Account, _end: number) => {};

  get(account: Account, what: string) {
    this.turn(account);
    return counted(account).counts[what] ?? 0;
  }

  set(account: Account, what: string, count: number) {
    this.turn(account);
    counted(account).counts[what] = count;
  }

  add(account: Account, what: string) {
    this.set(account, what, this.get(account, what) + 1);
  }

  /** Ends the player's last day, if that has not been done. A day ends for a player when they next do something. */
  turn(account: Account) {
    const state = counted(account);
    const { day } = state;
    const today = this.#clock.today();
    if (day === today) return;
    // First, for whoever is told asks for counts.
    state.day = today;
    this.onDayOver(account, this.#clock.endOf(day));
    state.counts = {};
  }
}
