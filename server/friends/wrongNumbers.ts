import type { Account } from '../accounts';
import { type Call, Refusal } from '../requests';
import type { GameServer } from '../server';

/** So many within so many ms. Friends who mistype need a few; who tries all numbers needs weeks to find a table. */
const WITHIN = 10 * 60_000;
const OF_ACCOUNT = 10;
/**
 * New accounts cost nothing, so their address counts too: one that friends behind a router share has more to spend. A
 * count for the whole server would let a stranger lock out everybody.
 */
const OF_IP = 100;

const counts = new WeakMap<GameServer, Map<Account | string, number>>();

export function refuseGuesser({ server, account, link }: Call): void {
  const countOf = (who: Account | string) => counts.get(server)?.get(who) ?? 0;
  if (countOf(account) >= OF_ACCOUNT || countOf(link.ip) >= OF_IP)
    throw new Refusal('输错房间号的次数太多，请稍后再试');
}

export function countWrongNumber({ server, account, link }: Call): void {
  const ofServer = counts.get(server) ?? new Map<Account | string, number>();
  counts.set(server, ofServer);
  for (const who of [account, link.ip]) {
    const count = ofServer.get(who) ?? 0;
    if (count === 0) server.clock.after(WITHIN, () => ofServer.delete(who));
    ofServer.set(who, count + 1);
  }
}
