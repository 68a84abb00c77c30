import { NewcomersLimitLuxuryRoundStatusEnum as Status } from '../../src/core/enums/NewcomersLimitLuxuryRoundStatusEnum';
import { Refusal, type Who } from '../requests';
import { claimOnceADay } from '../rewards/claimOnceADay';
import { beans } from '../rewards/goods';
import { refuseAfterWeek } from './days';

const PLAYED = 'newcomer rounds';
const CLAIMED = 'newcomer task';
const ROUNDS = 5;
const AWARD = beans(100_000);

export const countRound = ({ server, account }: Who) => server.dayCounts.add(account, PLAYED);

export function taskOf({ server, account }: Who) {
  const played = server.dayCounts.get(account, PLAYED);
  const status = played >= ROUNDS ? Status.CAN_GAIN : Status.CANNOT_GAIN;
  return {
    accumulatedGamesCountToday: played,
    completeGameCount: ROUNDS,
    award: AWARD,
    acqStatus: server.dayCounts.get(account, CLAIMED) > 0 ? Status.GAINED : status,
  };
}

export function claimTask(who: Who) {
  refuseAfterWeek(who);
  if (taskOf(who).acqStatus === Status.CANNOT_GAIN) throw new Refusal('今日对局数还不够哦~');
  return claimOnceADay(who, CLAIMED, [AWARD]);
}
