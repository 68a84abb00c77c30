import { Refusal, type Who } from '../requests';
import type { Goods } from './goods';
import type { Grant } from './grants';

/** For a claim without a nonce: the day's grant until it has been taken, and then a refusal. */
export function claimOnceADay({ server, account }: Who, purpose: string, goods: Goods[]): Grant {
  return server.grants.claim(account, `${purpose} on ${server.clock.today()}`, () => {
    if (server.dayCounts.get(account, purpose) > 0) throw new Refusal('奖励已领取');
    server.dayCounts.add(account, purpose);
    return goods;
  });
}
