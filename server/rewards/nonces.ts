import { randomBytes } from 'node:crypto';
import { accountState } from '../accountState';
import type { Account } from '../accounts';
import { Refusal } from '../requests';

const KEPT_OUTCOMES = 50;

const purseOf = accountState('nonces', () => ({
  /** The next code of each purpose. */
  present: {} as Record<string, string>,
  /** What came of the codes that were used, the newest last. */
  used: [] as { purpose: string; code: string; outcome?: object | string | number | boolean | null }[],
}));

/**
 * One-time codes for claims that the client sends until they are answered. The second time, a code has the same outcome
 * as the first time, and nothing else happens.
 */
export class Nonces {
  /** The code that goes out with an offer. It stays the same until it is used. */
  present(account: Account, purpose: string) {
    const { present } = purseOf(account);
    present[purpose] ??= randomBytes(8).toString('hex');
    return present[purpose];
  }

  /**
   * Runs the claim if the code is the present one. A claim that is refused leaves the code as it was.
   * Its outcome is saved with the account, so it must be plain data.
   */
  use<T>(account: Account, purpose: string, code: string, claim: () => T): T {
    const purse = purseOf(account);
    const known = purse.used.find((use) => use.purpose === purpose && use.code === code);
    if (known) return known.outcome as T;
    if (!code || purse.present[purpose] !== code) throw new Refusal('奖励已失效，请重新打开');
    const outcome = claim();
    delete purse.present[purpose];
    purse.used = [...purse.used, { purpose, code, outcome: outcome as object }].slice(-KEPT_OUTCOMES);
    return outcome;
  }
}
