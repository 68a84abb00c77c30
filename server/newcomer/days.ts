import { BonusGetTypeEnum } from '../../src/core/enums/BonusGetTypeEnum';
import { NewComerCheckInType } from '../../src/core/enums/NewComerCheckInType';
import { NewComerCheckStateEnum as State } from '../../src/core/enums/NewComerCheckStateEnum';
import { PropCodeEnum } from '../../src/core/enums/PropCodeEnum';
import type { CheckInCmd } from '../../src/net/messages';
import { accountState } from '../accountState';
import { Refusal, type Who } from '../requests';
import { beans, diamonds, type Goods, vipExp } from '../rewards/goods';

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

const claimedDays = accountState('newcomerDays', (): number[] => []);

/** The day on which the account was made is 1. */
export const dayOfWeek = ({ server: { clock }, account }: Who) =>
  1 + clock.today() - clock.dayOf(account.createTime);

export const isNewcomer = (who: Who) => dayOfWeek(who) <= DAYS;

export function refuseAfterWeek(who: Who) {
  if (!isNewcomer(who)) throw new Refusal('新人活动已结束');
}

const goodsOf = (dayNo: number, multiple = 1) => [
  beans(dayNo * 50_000 * multiple),
  ...(PRESENTS[dayNo] ?? []),
];

function stateOf(who: Who, dayNo: number) {
  const today = dayOfWeek(who);
  if (claimedDays(who.account).includes(dayNo)) return State.CHECKED;
  if (dayNo < 1 || dayNo > today) return State.CAN_NOT_CHECKIN;
  return dayNo === today ? State.NO_CHECK : State.NO_CHECK_CAN_RESIGIN;
}

export const nonceOf = ({ server, account }: Who) => server.nonces.present(account, PURPOSE);

export const daysOf = (who: Who) =>
  Array.from({ length: DAYS }, (_, i) => ({
    dayNo: i + 1,
    checkinStatus: stateOf(who, i + 1),
    acqType: BonusGetTypeEnum.VEDIO_AD,
    normalProps: goodsOf(i + 1),
    limitProps: goodsOf(i + 1, MULTIPLE),
  }));

export function claimDay(who: Who, { acqType, dayNo, nonceCode }: CheckInCmd.NewcomersAcqCheckinAward) {
  const { server, account } = who;
  return server.nonces.use(account, PURPOSE, nonceCode, () => {
    refuseAfterWeek(who);
    const state = stateOf(who, dayNo);
    const wanted = acqType === NewComerCheckInType.RESIGN_TYPE ? State.NO_CHECK_CAN_RESIGIN : State.NO_CHECK;
    if (state === State.CHECKED) throw new Refusal('奖励已领取');
    if (state !== wanted) throw new Refusal('日期已变化，请重新打开');
    claimedDays(account).push(dayNo);
    const multiple = acqType === NewComerCheckInType.VIDEO_TYPE ? MULTIPLE : 1;
    return server.grants.give(account, [...goodsOf(dayNo, multiple), ...EXTRA]);
  });
}
