/*
 * Runs the daily task of five rounds for beans. Settled rounds raise one day count and a claim
 * raises another; the task's status is derived from the two, with no state of its own.
 */
import { NewcomersLimitLuxuryRoundStatusEnum as Status } from '../../src/core/enums/NewcomersLimitLuxuryRoundStatusEnum';
import { Refusal, type Who } from '../requests';
import { beans, type Goods } from '../rewards/goods';
import { isNewcomer, refuseAfterWeek } from './days';

const PLAYED = 'newcomer rounds';
/**
 * Names the day count of claims, the grant and the entry among the unclaimed goods.
 */
const TASK = 'newcomer task';
const ROUNDS = 5;
const AWARD = beans(100_000);

export const countRound = ({ server, account }: Who) => server.dayCounts.add(account, PLAYED);

/**
 * A claim outranks the number of rounds: after it the status stays GAINED, however many more are
 * played.
 */
export function taskOf({ server, account }: Who) {
  const played = server.dayCounts.get(account, PLAYED);
  const status = played >= ROUNDS ? Status.CAN_GAIN : Status.CANNOT_GAIN;
  return {
    accumulatedGamesCountToday: played,
    completeGameCount: ROUNDS,
    award: AWARD,
    acqStatus: server.dayCounts.get(account, TASK) > 0 ? Status.GAINED : status,
  };
}

export function claimTask(who: Who) {
  const { server, account } = who;
  return server.grants.claim(account, TASK, () => {
    refuseAfterWeek(who);
    const { acqStatus } = taskOf(who);
    if (acqStatus === Status.GAINED) throw new Refusal('奖励已领取');
    if (acqStatus === Status.CANNOT_GAIN) throw new Refusal('今日对局数还不够哦~');
    // This count is what turns the status to GAINED, so it must follow the checks and precede the
    // award.
    server.dayCounts.add(account, TASK);
    return [AWARD];
  });
}

/**
 * The week is checked for the day on which `end` falls, not for today. When nothing is due the
 * entry stays, with an empty list.
 */
export function unclaimedTask(who: Who, end: number): Record<string, Goods[]> {
  const isDue = isNewcomer(who, who.server.clock.dayOf(end)) && taskOf(who).acqStatus === Status.CAN_GAIN;
  return { [TASK]: isDue ? [AWARD] : [] };
}
