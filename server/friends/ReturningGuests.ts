import type { Account, Accounts } from '../accounts';
import type { PlayerLink } from '../links';

/**
 * So often between two rounds may those of one address be sent away for their absence, and still come back: once for
 * each of three guests. After more departures they would sit down ready, and be dealt in.
 */
const ABSENCES = 3;

/** Who has sat at a friends' table, and may come back to it after the host has sent them away. */
export class ReturningGuests {
  /** Everybody who has sat here, with their addresses. */
  readonly #ips = new WeakMap<Account, string>();
  readonly #unwanted = new WeakSet<Account>();
  /** Where those came from, with the newest account of that moment: a later one may be theirs, and costs nothing. */
  readonly #closedIps = new Map<string, number>();
  readonly #absences = new Map<Account | string, number>();
  /** Those who were only absent. */
  readonly #missing = new Set<Account>();

  constructor(private readonly accounts: Accounts) {}

  add(account: Account, { ip }: PlayerLink) {
    this.#ips.set(account, ip);
  }

  refuses(account: Account, { ip }: PlayerLink): boolean {
    return this.#unwanted.has(account) || account.accountId > (this.#closedIps.get(ip) ?? Infinity);
  }

  /** Whoever was only absent may come back, though not for ever. Those who live with the host are told apart by name. */
  turnAway(account: Account, isAbsent: boolean, host: PlayerLink) {
    const ip = this.#ips.get(account) ?? '';
    const who = ip === host.ip ? account : ip;
    const absences = this.#absences.get(who) ?? 0;
    if (isAbsent && absences < ABSENCES) {
      this.#absences.set(who, absences + 1);
      this.#missing.add(account);
      return;
    }
    this.#unwanted.add(account);
    if (who === ip && !this.#closedIps.has(ip)) this.#closedIps.set(ip, this.accounts.lastId);
  }

  /** Whoever was sent away stays out of the round that follows. */
  misses(account: Account): boolean {
    return this.#missing.has(account);
  }

  /** Once that round is over. */
  forgetAbsences() {
    this.#absences.clear();
    this.#missing.clear();
  }
}
