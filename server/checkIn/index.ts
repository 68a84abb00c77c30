/*
 * Hands out beans and VIP experience for one claim per calendar day, over a cycle of seven days.
 * The state kept with the account is the first day of the cycle and how its days were claimed.
 * Everything reads it through `present`, which first replaces a cycle that is over, so both
 * showing the days and claiming one work on a current cycle. A claim needs the nonce that `days`
 * gave out.
 */
import { BonusGetTypeEnum } from '../../src/core/enums/BonusGetTypeEnum';
import { CheckInTypeEnum } from '../../src/core/enums/CheckInTypeEnum';
import { CheckStateEnum } from '../../src/core/enums/CheckStateEnum';
import { CmdType } from '../../src/net/CmdType';
import { CheckInCmd } from '../../src/net/messages';
import { accountState } from '../accountState';
import type { Feature } from '../feature';
import { answered, Refusal, unasked, type Who } from '../requests';
import { beans, vipExp } from '../rewards/goods';
import { privilegesOf } from '../rewards/privileges';

const PURPOSE = 'check-in';
const BEANS = [100_000, 100_000, 100_000, 100_000, 100_000, 100_000, 225_000];
const DAYS = BEANS.length;
/** After a video. */
const MULTIPLE = 2;
const EXTRA = [vipExp(10)];

/** The day on which the cycle began, and how each of its days was claimed. */
const cycleOf = accountState('checkIn', () => ({ start: 0, claimed: {} as Record<number, CheckStateEnum> }));

/** A cycle begins with a claim and lasts seven days of the calendar: one that is missed is lost. */
function present({ server, account }: Who) {
  const cycle = cycleOf(account);
  const now = server.clock.today();
  // The date of a machine that is set right may go back.
  const isWithin = now >= cycle.start && now < cycle.start + DAYS;
  // A cycle without a claim starts anew whenever it is looked at, so its first day becomes that of
  // the first claim. One begun on day 100 covers days 100 to 106; on day 107 the next one starts,
  // whatever was missed.
  const isOver = !isWithin || Object.keys(cycle.claimed).length === 0;
  if (isOver) Object.assign(cycle, { start: now, claimed: {} });
  // `today` lies between 0 and 6 and serves as index into `BEANS`. `claimed` is the stored object
  // itself, so what `claim` writes into it is remembered.
  return { claimed: cycle.claimed, today: now - cycle.start };
}

/**
 * The answer to a claim calls this after claiming, so that today's new state is in it. Days
 * without a claim, whether missed or still to come, look the same.
 */
function days(who: Who) {
  const { claimed, today } = present(who);
  return {
    nonceCode: who.server.nonces.present(who.account, PURPOSE),
    oneDayCheckinInfo: Array.from({ length: DAYS }, (_, day) => ({
      checkinStatus:
        claimed[day] ?? (day === today ? CheckStateEnum.NO_CHECK : CheckStateEnum.CAN_NOT_CHECKIN),
      limitAcqType: BonusGetTypeEnum.VEDIO_AD,
    })),
  };
}

/**
 * At a privilege multiple of 1, the seventh day brings 225,000 beans, or 450,000 after a video.
 */
function awardOf(who: Who, day: number) {
  const plain = BEANS[day] * privilegesOf(who).checkInMultiple;
  return { normalProps: [beans(plain)], limitProps: [beans(plain * MULTIPLE)] };
}

function record(who: Who) {
  const { claimed, today } = present(who);
  const checkinAward = BEANS.map((_, day) => awardOf(who, day));
  return { ...days(who), ableCheckin: !(today in claimed), checkinAward, extra: EXTRA };
}

function claim(who: Who, hasWatched: boolean) {
  const { claimed, today } = present(who);
  if (today in claimed) throw new Refusal('今日已签到，请明天再来~');
  // Marked before the goods are given, so a second claim on the same day meets the refusal above.
  claimed[today] = hasWatched ? CheckStateEnum.LIMIT_CHECKIN : CheckStateEnum.NORMAL_CHECKIN;
  const { normalProps, limitProps } = awardOf(who, today);
  // The video doubles the beans alone; `EXTRA` is added once either way.
  return who.server.grants.give(who.account, [...(hasWatched ? limitProps : normalProps), ...EXTRA]);
}

/** Beans for coming back, day after day. */
export const checkIn: Feature = {
  requests: {
    [CmdType.GET_USER_CHECK_IN_INFO]: answered(
      CmdType.GET_USER_CHECK_IN_INFO,
      CheckInCmd.GetUserCheckinInfo,
      CheckInCmd.GetUserCheckinInfoResult,
      record,
    ),
    [CmdType.ACQ_CHECK_IN_AWARD]: answered(
      CmdType.ACQ_CHECK_IN_AWARD,
      CheckInCmd.AcqCheckinAward,
      CheckInCmd.AcqCheckinAwardResult,
      (who, { acqType, nonceCode }) => ({
        unreceivedProps: who.server.grants.claimWithNonce(who.account, PURPOSE, nonceCode, () =>
          claim(who, acqType === CheckInTypeEnum.VIDEO_TYPE),
        ),
        ...days(who),
      }),
    ),
  },

  hallPushes: (who) => [
    unasked(CmdType.GET_USER_CHECK_IN_INFO_RESULT, CheckInCmd.GetUserCheckinInfoResult, record(who)),
  ],
};
