/*
 * Works out the seven check-in days of a new account and pays for them. The account's age and its
 * list of claimed days give each day a state, and the state together with the player's privileges
 * gives its goods. The list that is shown and the claim that is paid both go through the same
 * card, so they follow the same rules. A claim must bring a nonce that was handed out for the same
 * purpose.
 */
import { BonusGetTypeEnum } from '../../src/core/enums/BonusGetTypeEnum';
import { NewComerCheckInType } from '../../src/core/enums/NewComerCheckInType';
import { NewComerCheckStateEnum as State } from '../../src/core/enums/NewComerCheckStateEnum';
import { PropCodeEnum } from '../../src/core/enums/PropCodeEnum';
import type { CheckInCmd } from '../../src/net/messages';
import { accountState } from '../accountState';
import { Refusal, type Who } from '../requests';
import { beans, diamonds, type Goods, vipExp } from '../rewards/goods';
import { privilegesOf } from '../rewards/privileges';

const PURPOSE = 'newcomer check-in';
export const DAYS = 7;
/** Of the beans, after a video. */
export const MULTIPLE = 5;
export const EXTRA = [vipExp(10)];
/** What some days bring beside their beans. */
const PRESENTS: Partial<Record<number, Goods[]>> = {
  3: [{ code: PropCodeEnum.CRIT_CARD, count: 1 }],
  7: [diamonds(30)],
};

/**
 * Holds day numbers counted from the account's first day, not calendar days. A claim pushes onto
 * this very array.
 */
const claimedDays = accountState('newcomerDays', (): number[] => []);

/** The day on which the account was made is 1. */
export const dayOfWeek = ({ server: { clock }, account }: Who, day = clock.today()) =>
  1 + day - clock.dayOf(account.createTime);

/**
 * Day 7 still counts, day 8 no longer does. Pass `day` to ask about another day than today.
 */
export const isNewcomer = (who: Who, day?: number) => dayOfWeek(who, day) <= DAYS;

export function refuseAfterWeek(who: Who) {
  if (!isNewcomer(who)) throw new Refusal('新人活动已结束');
}

function goodsOf(who: Who, dayNo: number, hasWatched: boolean): Goods[] {
  // Day 3 brings 150,000 beans, or 750,000 after a video. The presents are not multiplied by the
  // video.
  const goods = [beans(dayNo * 50_000 * (hasWatched ? MULTIPLE : 1)), ...(PRESENTS[dayNo] ?? [])];
  const { checkInMultiple } = privilegesOf(who);
  // The privilege multiplies presents as well as beans. Only code and count are carried over, so a
  // present with a `leftTime` would lose it here.
  return goods.map(({ code, count = 0 }) => ({ code, count: count * checkInMultiple }));
}

function stateOf(who: Who, dayNo: number) {
  const today = dayOfWeek(who);
  if (claimedDays(who.account).includes(dayNo)) return State.CHECKED;
  // A claim passes the client's number straight in. There is no check against DAYS: within the
  // week `today` is at most 7, which rules out day 8.
  if (dayNo < 1 || dayNo > today) return State.CAN_NOT_CHECKIN;
  return dayNo === today ? State.NO_CHECK : State.NO_CHECK_CAN_RESIGIN;
}

export const nonceOf = ({ server, account }: Who) => server.nonces.present(account, PURPOSE);

function cardOf(who: Who, dayNo: number) {
  const checkinStatus = stateOf(who, dayNo);
  return {
    dayNo,
    checkinStatus,
    acqType: BonusGetTypeEnum.VEDIO_AD,
    // A missed day always takes a video, so its card shows one amount however the player's switch stands.
    normalProps: goodsOf(who, dayNo, checkinStatus === State.NO_CHECK_CAN_RESIGIN),
    limitProps: goodsOf(who, dayNo, true),
  };
}

export const daysOf = (who: Who) => Array.from({ length: DAYS }, (_, i) => cardOf(who, i + 1));

export function claimDay(who: Who, { acqType, dayNo, nonceCode }: CheckInCmd.NewcomersAcqCheckinAward) {
  const { server, account } = who;
  return server.grants.claimWithNonce(account, PURPOSE, nonceCode, () => {
    refuseAfterWeek(who);
    // Read the card before the day is pushed below, as afterwards its state would be CHECKED.
    const { checkinStatus: state, normalProps, limitProps } = cardOf(who, dayNo);
    // Plain and video claims both want today; only RESIGN_TYPE wants a missed day. A dialog left
    // open past midnight thus gets the refusal about the changed date.
    const wanted = acqType === NewComerCheckInType.RESIGN_TYPE ? State.NO_CHECK_CAN_RESIGIN : State.NO_CHECK;
    if (state === State.CHECKED) throw new Refusal('奖励已领取');
    if (state !== wanted) throw new Refusal('日期已变化，请重新打开');
    // Comes after the refusals, so that a refused claim leaves the day open.
    claimedDays(account).push(dayNo);
    // For a missed day `normalProps` already holds the video amount: day 2 gives 500,000 beans.
    // EXTRA is added last and stays unmultiplied.
    const goods = acqType === NewComerCheckInType.VIDEO_TYPE ? limitProps : normalProps;
    return server.grants.give(account, [...goods, ...EXTRA]);
  });
}
