import { mkdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Account } from './accounts';
import type { Scheduler } from './clock';

const FORMAT = 1;
/** Changes that follow each other within so many ms are written together. */
const DELAY = 500;

/** The disk has not taken the players. That has been printed, once for all attempts in a row. */
export class NotSaved extends Error {}

/** The one file in which the players outlive the process. It is replaced as a whole, so it is never half written. */
export class AccountFile {
  readonly #path: string;
  readonly #scheduler: Scheduler;
  readonly #accounts: () => Account[];
  readonly #print: (line: string) => void;
  #written = '';
  #isDue = false;
  #isFailing = false;

  constructor(
    folder: string,
    scheduler: Scheduler,
    accounts: () => Account[],
    print: (line: string) => void,
  ) {
    mkdirSync(folder, { recursive: true });
    this.#path = join(folder, 'accounts.json');
    this.#scheduler = scheduler;
    this.#accounts = accounts;
    this.#print = print;
  }

  /** Nobody when there is no file yet. Any other failure throws: to start afresh would overwrite all players. */
  read(): Account[] {
    const accounts = this.#parse();
    if (!accounts)
      throw new Error(`${this.#path} cannot be read: mend it, or move it away to start without its players`);
    const byName = new Map<string, Account>();
    for (const account of accounts) {
      const other = byName.get(account.username);
      if (other) throw new Error(`${this.#path} has ${oneNameOf(other, account)}`);
      byName.set(account.username, account);
    }
    return accounts;
  }

  #parse(): Account[] | null {
    try {
      // This also drops the mark that some editors write before the text.
      const { format, accounts } = JSON.parse(new TextDecoder().decode(readFileSync(this.#path)));
      return format === FORMAT && accounts.every(isAccount) ? accounts : null;
    } catch (error) {
      return (error as NodeJS.ErrnoException).code === 'ENOENT' ? [] : null;
    }
  }

  /** Throws `NotSaved` when it fails, and then goes on trying by itself. */
  write() {
    const text = JSON.stringify({ format: FORMAT, accounts: this.#accounts() });
    if (text === this.#written) return;
    try {
      this.#replaceWith(text);
    } catch (error) {
      const line = `The players cannot be saved, so nobody new gets in, and nobody can pay. ${this.#path} stays as it was`;
      if (!this.#isFailing) this.#print(`${line} (${(error as Error).message})`);
      this.#isFailing = true;
      this.writeSoon();
      throw new NotSaved(line);
    }
    if (this.#isFailing) this.#print('The players are saved again');
    this.#isFailing = false;
    this.#written = text;
  }

  /** Something may have changed. */
  writeSoon() {
    if (this.#isDue) return;
    this.#isDue = true;
    this.#scheduler.after(DELAY, () => {
      this.#isDue = false;
      try {
        this.write();
      } catch (error) {
        if (!(error instanceof NotSaved)) throw error;
      }
    });
  }

  /**
   * A nearly full disk takes a part of a write without an error. `writeFileSync` then writes on and fails, which the
   * libraries for atomic writes do not. The draft has always the same name, so that of a killed server goes too.
   */
  #replaceWith(text: string) {
    const draft = `${this.#path}.tmp`;
    try {
      writeFileSync(draft, text, { mode: 0o600, flush: true });
      renameSync(draft, this.#path);
    } catch (error) {
      rmSync(draft, { force: true });
      throw error;
    }
  }
}

/** As a swap leaves it that was made by half. Only one of them would outlive the start. */
function oneNameOf(...players: [Account, Account]): string {
  const who = players.map(({ nickname, accountId }) => `"${nickname}" (accountId ${accountId})`);
  return `one username, "${players[0].username}", for two players, ${who.join(' and ')}: finish the swap, or give one of them any other username`;
}

function isAccount({ username, accountId, money, tokenDigests, cards, decorations, state }: Account) {
  return (
    typeof username === 'string' &&
    [accountId, money].every((number) => Number.isSafeInteger(number) && number >= 0) &&
    Array.isArray(tokenDigests) &&
    [cards, decorations, state].every((record) => record && typeof record === 'object')
  );
}
