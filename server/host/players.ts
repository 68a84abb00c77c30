import { randomBytes } from 'node:crypto';
import type { Account, Accounts } from '../accounts';

/** Players who come through the page that stands in for the host. The host knows each by an id and a secret key. */
export class HostPlayers {
  readonly #accounts: Accounts;
  readonly #keys = new Map<string, string>();

  constructor(accounts: Accounts) {
    this.#accounts = accounts;
  }

  /** The page brings the pair that it got last time, so that a reload does not make a new player. */
  enter(openId: unknown, openKey: unknown) {
    if (this.find(openId, openKey)) return { openId, openKey };
    const { username } = this.#accounts.register();
    const key = randomBytes(16).toString('hex');
    this.#keys.set(username, key);
    return { openId: username, openKey: key };
  }

  find(openId: unknown, openKey: unknown): Account | undefined {
    const id = String(openId);
    const key = this.#keys.get(id);
    return key !== undefined && key === openKey ? this.#accounts.find(id) : undefined;
  }
}
