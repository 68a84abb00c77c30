import { type Call, Refusal } from '../requests';
import type { GameServer } from '../server';

/** So many within so many ms. Friends who mistype need a few; who tries all numbers needs months to find a table. */
const WRONG_NUMBERS = 30;
const WITHIN = 10 * 60_000;

/**
 * By address: new accounts cost nothing, and one count for the whole server would let a stranger lock out all friends.
 */
const counts = new WeakMap<GameServer, Map<string, number>>();

export function refuseGuesser({ server, link }: Call): void {
  const count = counts.get(server)?.get(link.address) ?? 0;
  if (count >= WRONG_NUMBERS) throw new Refusal('输错房间号的次数太多，请稍后再试');
}

export function countWrongNumber({ server, link: { address } }: Call): void {
  const ofServer = counts.get(server) ?? new Map<string, number>();
  counts.set(server, ofServer);
  const count = ofServer.get(address) ?? 0;
  if (count === 0) server.clock.after(WITHIN, () => ofServer.delete(address));
  ofServer.set(address, count + 1);
}
