import { accountState } from '../accountState';
import type { Account, Accounts } from '../accounts';
import { digestOf, newSecret } from '../secrets';

const atHost = accountState('host', () => ({ keyDigest: '' }));

/** Players who come through the page that stands in for the host. The host knows each by an id and a secret key. */
export class HostPlayers {
  readonly #accounts: Accounts;

  constructor(accounts: Accounts) {
    this.#accounts = accounts;
  }

  /** The page brings the pair that it got last time, so that a reload does not make a new player. */
  enter(openId: unknown, openKey: unknown) {
    if (this.find(openId, openKey)) return { openId, openKey };
    const account = this.#accounts.register();
    const key = newSecret();
    atHost(account).keyDigest = digestOf(key);
    return { openId: account.username, openKey: key };
  }

  find(openId: unknown, openKey: unknown): Account | undefined {
    const account = this.#accounts.find(String(openId));
    return account && atHost(account).keyDigest === digestOf(openKey) ? account : undefined;
  }
}
