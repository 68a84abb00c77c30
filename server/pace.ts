import type { Account } from './accounts';
import { type Call, Refusal } from './requests';
import type { Table } from './room/Table';

/** At most so many presses within so many ms. More than one, as a slow link brings them in bunches. */
const PRESSES = 4;
const WITHIN = 2000;
/** Of all who come to one table from one address: new accounts cost nothing, and others must still get in. */
const AT_TABLE = 8;

const pressTimes = new WeakMap<Account | Table, Map<string, number[]>>();

/**
 * Refuses what comes faster than a person can press. For all that a player can repeat at will and the others at the
 * table are told of: their clients take one frame each time they draw, so a flood would hold back their round.
 */
export function keepPace({ server, account, link }: Call, table?: Table): void {
  const now = server.clock.now();
  const count = (presser: Account | Table, most: number, ip = '') => {
    const times = pressTimes.get(presser) ?? new Map<string, number[]>();
    pressTimes.set(presser, times);
    // The machine's clock may have been set back.
    const recent = (times.get(ip) ?? []).filter((time) => Math.abs(now - time) < WITHIN);
    if (recent.length >= most) throw new Refusal('操作太快了，请稍后再试');
    times.set(ip, [...recent, now]);
  };
  count(account, PRESSES);
  if (table) count(table, AT_TABLE, link.ip);
}
