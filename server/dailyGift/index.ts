/*
 * Sells one gift a day and shows it in the hall until it is bought. The request and the push carry
 * the same prepared `recharge` record, and both ask `isDue` first. Once the gift is bought, the
 * request is refused and the push is left out.
 */
import { CmdType } from '../../src/net/CmdType';
import { HallCmd } from '../../src/net/messages';
import type { Feature } from '../feature';
import { type Offer, rechargeRecord } from '../recharge/offers';
import { answered, Refusal, unasked, type Who } from '../requests';
import { beans, vipExp } from '../rewards/goods';

/** Twice the beans that the same money buys in the shop. */
const gift: Offer = {
  code: 321,
  name: '每日礼包',
  yuan: 6,
  goods: [beans(1_200_000), vipExp(600)],
  limit: 'daily',
};

/**
 * Built once, since it is the same for every player. The tag is twice the 6 yuan of the price.
 */
const recharge = { ...rechargeRecord(gift, false), originalPriceTag: '12' };

const isDue = ({ server, account }: Who) => server.orders.allows(account, gift);

export const dailyGift: Feature = {
  requests: {
    [CmdType.GET_DAILY_GIFT_INFO]: answered(
      CmdType.GET_DAILY_GIFT_INFO,
      HallCmd.GetDailyGift,
      HallCmd.GetDailyGiftResult,
      (who) => {
        if (!isDue(who)) throw new Refusal('今日礼包已购买，明天再来吧~');
        return { recharge };
      },
    ),
  },

  // Needs no `isDue`, because the `limit` of an offer is checked besides.
  offers: () => [gift],

  hallPushes: (who) =>
    isDue(who) ? [unasked(CmdType.GET_DAILY_GIFT_INFO_RESULT, HallCmd.GetDailyGiftResult, { recharge })] : [],
};
