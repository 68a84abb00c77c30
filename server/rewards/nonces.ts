import { randomBytes } from 'node:crypto';
import type { Account } from '../accounts';
import { Refusal } from '../requests';

const KEPT_OUTCOMES = 50;

interface Purse {
  /** The next code of each purpose. */
  present: Map<string, string>;
  /** What came of the codes that were used, the newest last. */
  outcomes: Map<string, unknown>;
}

/**
 * One-time codes for claims that the client sends until they are answered. The second time, a code has the same outcome
 * as the first time, and nothing else happens.
 */
export class Nonces {
  readonly #purses = new WeakMap<Account, Purse>();

  /** The code that goes out with an offer. It stays the same until it is used. */
  present(account: Account, purpose: string) {
    const { present } = this.#purseOf(account);
    const code = present.get(purpose) ?? randomBytes(8).toString('hex');
    present.set(purpose, code);
    return code;
  }

  /** Runs the claim if the code is the present one. A claim that is refused leaves the code as it was. */
  use<T>(account: Account, purpose: string, code: string, claim: () => T): T {
    const { present, outcomes } = this.#purseOf(account);
    const key = `${purpose} ${code}`;
    if (outcomes.has(key)) return outcomes.get(key) as T;
    if (!code || present.get(purpose) !== code) throw new Refusal('奖励已失效，请重新打开');
    const outcome = claim();
    present.delete(purpose);
    outcomes.set(key, outcome);
    for (const old of outcomes.keys()) {
      if (outcomes.size <= KEPT_OUTCOMES) break;
      outcomes.delete(old);
    }
    return outcome;
  }

  #purseOf(account: Account) {
    const purse = this.#purses.get(account) ?? { present: new Map(), outcomes: new Map() };
    this.#purses.set(account, purse);
    return purse;
  }
}
