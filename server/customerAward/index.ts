/*
 * Tells the client how large the award is and whether today's has been taken, and hands it out on
 * request. The day's count is what links the two requests: `isClaimed` reads it under the purpose
 * with which the award is claimed.
 */
import { CmdType } from '../../src/net/CmdType';
import { HallCmd } from '../../src/net/messages';
import type { Feature } from '../feature';
import { answered, type Who } from '../requests';
import { claimOnceADay } from '../rewards/claimOnceADay';
import { beans } from '../rewards/goods';

/**
 * Goes to both the lookup and the claim, so the two have to keep the same text.
 */
const PURPOSE = 'customer award';
/**
 * Used for the amount shown and for the beans granted, which therefore agree.
 */
const AWARD = 880_000;

const isClaimed = ({ server, account }: Who) => server.dayCounts.get(account, PURPOSE) > 0;

/** Beans for a visit to the support's chat. Nobody can prove one: it is believed once a day. */
export const customerAward: Feature = {
  requests: {
    [CmdType.GET_CUSTOMER_AWARD_INFO]: answered(
      CmdType.GET_CUSTOMER_AWARD_INFO,
      HallCmd.GetCustomerAwardInfo,
      HallCmd.GetCustomerAwardInfoResult,
      (who) => ({ awardCount: AWARD, hasAcq: isClaimed(who) }),
    ),
    [CmdType.ACQ_CUSTOMER_AWARD]: answered(
      CmdType.ACQ_CUSTOMER_AWARD,
      HallCmd.AcqCustomerAward,
      HallCmd.AcqCustomerAwardResult,
      (who) => ({ unreceivedProps: claimOnceADay(who, PURPOSE, [beans(AWARD)]) }),
    ),
  },
};
