import type { Account } from './accounts';

/** What comes back from JSON as it went in: no maps, sets, dates or functions. */
type Plain<T> = T extends (...args: never[]) => unknown ? never : { [K in keyof T]: Plain<T[K]> };

const names = new Set<string>();

/**
 * Declares what a feature remembers of each player. It is changed in place, saved with the account and deleted with it.
 *
 *     const checkIns = accountState('checkIn', () => ({ days: 0, lastDay: 0 }));
 *     checkIns(account).days++;
 */
export function accountState<T extends object>(name: string, initial: () => T & NoInfer<Plain<T>>) {
  if (names.has(name)) throw new Error(`Two features keep their state under the name ${name}`);
  names.add(name);
  return (account: Account): T => {
    account.state[name] ??= initial();
    return account.state[name] as T;
  };
}
