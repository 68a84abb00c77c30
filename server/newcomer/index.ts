/*
 * Joins the check-in days, the round task and the two offers into one feature of the server. The
 * first request gathers all three for the dialog, and the other two claim a day or the task's
 * award. In the answer to a check-in the claim runs before the days and the nonce are read, so the
 * list already shows the day as claimed.
 */
import { CmdType } from '../../src/net/CmdType';
import { CheckInCmd, HallCmd } from '../../src/net/messages';
import type { Feature } from '../feature';
import { answered, type Who } from '../requests';
import {
  claimDay,
  DAYS,
  dayOfWeek,
  daysOf,
  EXTRA,
  isNewcomer,
  MULTIPLE,
  nonceOf,
  refuseAfterWeek,
} from './days';
import { OFFERS, offersFor } from './offers';
import { claimTask, countRound, taskOf, unclaimedTask } from './rounds';

/**
 * The refusal comes first, which keeps the days left from falling to 0: day 1 gives 7 and day 7
 * gives 1, today included.
 */
function weekOf(who: Who) {
  refuseAfterWeek(who);
  return {
    activityLeftDay: DAYS - dayOfWeek(who) + 1,
    oneDayCheckinInfo: daysOf(who),
    nonceCode: nonceOf(who),
    multiple: MULTIPLE,
    extra: EXTRA,
    ...taskOf(who),
    ...offersFor(who),
  };
}

/** The first seven days of an account. */
export const newcomer: Feature = {
  requests: {
    [CmdType.GET_NEW_COMERS_LIMIT_LUXURY_GIFT_DATA]: answered(
      CmdType.GET_NEW_COMERS_LIMIT_LUXURY_GIFT_DATA,
      HallCmd.GetNewcomersLimitLuxuryGiftData,
      HallCmd.GetNewcomersLimitLuxuryGiftDataResult,
      weekOf,
    ),
    [CmdType.ACQ_NEW_COMER_CHECK_IN_AWARD]: answered(
      CmdType.ACQ_NEW_COMER_CHECK_IN_AWARD,
      CheckInCmd.NewcomersAcqCheckinAward,
      CheckInCmd.NewcomersAcqCheckinAwardResult,
      (who, claim) => ({
        unreceivedProps: claimDay(who, claim),
        newcomersOneDayCheckinInfo: daysOf(who),
        nonceCode: nonceOf(who),
      }),
    ),
    [CmdType.NEW_COMERS_ACQ_ACCUMULATED_GAMES_AWARD]: answered(
      CmdType.NEW_COMERS_ACQ_ACCUMULATED_GAMES_AWARD,
      HallCmd.NewcomersAcqAccumulatedGamesAward,
      HallCmd.NewcomersAcqAccumulatedGamesAwardResult,
      (who) => ({ unreceivedProps: claimTask(who) }),
    ),
  },

  // From the eighth day on the list is empty, the same limit at which the dialog's data is
  // refused.
  offers: (who) => (isNewcomer(who) ? OFFERS : []),
  unclaimed: unclaimedTask,
  hallData: (who) => ({ hasNewcomersLimitLuxuryGift: isNewcomer(who) }),

  // Only rounds for beans count towards the task. The account's age is not looked at here, but
  // where the task is shown or claimed.
  onSettled(who, { isForBeans }) {
    if (isForBeans) countRound(who);
  },
};
