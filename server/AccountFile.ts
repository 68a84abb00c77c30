import { mkdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import writeFileAtomic from 'write-file-atomic';
import type { Account } from './accounts';
import type { Scheduler } from './clock';

const FORMAT = 1;
/** Changes that follow each other within so many ms are written together. */
const DELAY = 500;

/** The one file in which the players outlive the process. It is replaced as a whole, so it is never half written. */
export class AccountFile {
  readonly #path: string;
  readonly #scheduler: Scheduler;
  readonly #accounts: () => Account[];
  #written = '';
  #isDue = false;

  constructor(folder: string, scheduler: Scheduler, accounts: () => Account[]) {
    mkdirSync(folder, { recursive: true });
    this.#path = join(folder, 'accounts.json');
    this.#scheduler = scheduler;
    this.#accounts = accounts;
  }

  /** Nobody when there is no file yet. Any other failure throws: to start afresh would overwrite all players. */
  read(): Account[] {
    try {
      const { format, accounts } = JSON.parse(readFileSync(this.#path, 'utf8'));
      if (format === FORMAT && accounts.every(isAccount)) return accounts;
    } catch (error) {
      if ((error as NodeJS.ErrnoException).code === 'ENOENT') return [];
    }
    throw new Error(`${this.#path} cannot be read: mend it, or move it away to start without its players`);
  }

  write() {
    const text = JSON.stringify({ format: FORMAT, accounts: this.#accounts() });
    if (text === this.#written) return;
    writeFileAtomic.sync(this.#path, text, { mode: 0o600 });
    this.#written = text;
  }

  /** Something may have changed. */
  writeSoon() {
    if (this.#isDue) return;
    this.#isDue = true;
    this.#scheduler.after(DELAY, () => {
      this.#isDue = false;
      this.write();
    });
  }
}

function isAccount({ username, accountId, money, tokenDigests, cards, decorations, state }: Account) {
  return (
    typeof username === 'string' &&
    [accountId, money].every((number) => Number.isSafeInteger(number) && number >= 0) &&
    Array.isArray(tokenDigests) &&
    [cards, decorations, state].every((record) => record && typeof record === 'object')
  );
}
