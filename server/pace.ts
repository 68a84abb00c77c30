import type { Account } from './accounts';
import { Refusal, type Who } from './requests';
import type { Table } from './room/Table';

/** At most so many presses within so many ms. More than one, as a slow link brings them in bunches. */
const PRESSES = 4;
const WITHIN = 2000;
/** Of all at one table together: new accounts cost nothing. */
const AT_TABLE = 8;

const pressTimes = new WeakMap<Account | Table, number[]>();

/**
 * Refuses what comes faster than a person can press. For all that a player can repeat at will and the others at the
 * table are told of: their clients take one frame each time they draw, so a flood would hold back their round.
 */
export function keepPace({ server, account }: Who, table?: Table): void {
  const now = server.clock.now();
  const count = (presser: Account | Table, most: number) => {
    // The machine's clock may have been set back.
    const recent = (pressTimes.get(presser) ?? []).filter((time) => Math.abs(now - time) < WITHIN);
    if (recent.length >= most) throw new Refusal('操作太快了，请稍后再试');
    pressTimes.set(presser, [...recent, now]);
  };
  count(account, PRESSES);
  if (table) count(table, AT_TABLE);
}
