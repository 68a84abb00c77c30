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
    if (this.admit(openId, openKey)) return { openId, openKey };
    const key = newSecret();
    return { openId: this.#register(key).username, openKey: key };
  }

  /** To the host, who has closed the account is the same player as before. Here they begin anew. */
  admit(openId: unknown, openKey: unknown): Account | undefined {
    const isNew = isPair(openId, openKey) && !this.#accounts.find(String(openId));
    return isNew ? this.#register(String(openKey), String(openId)) : this.find(openId, openKey);
  }

  find(openId: unknown, openKey: unknown): Account | undefined {
    const account = this.#accounts.find(String(openId));
    return account && atHost(account).keyDigest === digestOf(openKey) ? account : undefined;
  }

  #register(openKey: string, openId?: string): Account {
    const account = this.#accounts.register(openId);
    atHost(account).keyDigest = digestOf(openKey);
    return account;
  }
}

/** Whether they look as `enter` makes them: a short key could be guessed. */
const isPair = (openId: unknown, openKey: unknown) =>
  /^u\d{10}$/.test(String(openId)) && /^[0-9a-f]{32}$/.test(String(openKey));
