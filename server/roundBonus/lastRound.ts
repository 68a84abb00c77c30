import { GameModeEnum } from '../../src/core/enums/GameModeEnum';
import { accountState } from '../accountState';
import type { Account } from '../accounts';
import { Refusal, type Who } from '../requests';
import type { Goods } from '../rewards/goods';
import type { Grant } from '../rewards/grants';
import { modeOf } from '../rooms';

/** What may be added to a round. */
export type Bonus = 'victory' | 'lucky crit' | 'refund';

export const PER_DAY = 3;

/** The player's last round for beans, and the bonuses that have been claimed for it. */
export const lastRoundOf = accountState('roundBonus', () => ({
  number: 0,
  roomId: 0,
  bottomPoint: 0,
  gain: 0,
  claimed: [] as Bonus[],
}));

/** A refund follows any loss, the others a win with six red dragons. */
function isDue(account: Account, bonus: Bonus): boolean {
  const { gain, roomId, claimed } = lastRoundOf(account);
  if (claimed.includes(bonus)) return false;
  return bonus === 'refund' ? gain < 0 : gain > 0 && modeOf(roomId) === GameModeEnum.LIU_GE_HONG_ZHONG;
}

/** How often the player may still have it today; 0 when the last round does not earn it. */
export const leftCount = ({ server, account }: Who, bonus: Bonus): number =>
  isDue(account, bonus) ? PER_DAY - server.dayCounts.get(account, bonus) : 0;

/** Once a round. */
export function claimBonus(who: Who, bonus: Bonus, earn: () => Goods[]): Grant {
  const { server, account } = who;
  const round = lastRoundOf(account);
  return server.grants.claim(account, `${bonus} for round ${round.number}`, () => {
    if (leftCount(who, bonus) <= 0) throw new Refusal('奖励已领取');
    round.claimed.push(bonus);
    server.dayCounts.add(account, bonus);
    return earn();
  });
}
