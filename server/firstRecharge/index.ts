/*
 * Offers three gifts to players who have not bought one of them yet. A single check of the
 * account's orders, `isDue`, decides everything a client gets: the records or a refusal on
 * request, the offers, the flag in the hall data and the push nobody asked for. The records are
 * built once when the module loads and are the same for each player.
 */
import { PropCodeEnum } from '../../src/core/enums/PropCodeEnum';
import { CmdType } from '../../src/net/CmdType';
import { HallCmd } from '../../src/net/messages';
import type { Feature } from '../feature';
import { type Offer, rechargeRecord } from '../recharge/offers';
import { answered, Refusal, unasked, type Who } from '../requests';
import { beans, diamonds, vipExp } from '../rewards/goods';

const draws = (count: number) => ({ code: PropCodeEnum.TURN_TABLE, count });

/**
 * The map adds `vipExp` of a hundred per yuan to the end of each gift's goods: 600, 3,000 and
 * 9,800.
 */
const gifts: Offer[] = [
  { code: 301, name: '6元首充礼包', yuan: 6, goods: [beans(1_200_000), diamonds(60), draws(1)] },
  { code: 302, name: '30元首充礼包', yuan: 30, goods: [beans(6_000_000), diamonds(300), draws(2)] },
  {
    code: 303,
    name: '98元首充礼包',
    yuan: 98,
    goods: [beans(19_600_000), diamonds(980), draws(3)],
    // The treasure box: the beans and diamonds of the other two.
    firstExtra: [beans(7_200_000), diamonds(360)],
  },
].map((gift) => ({ ...gift, goods: [...gift.goods, vipExp(gift.yuan * 100)] }));

/** Beans and diamonds of each would cost three times as much in the shop. */
const records = gifts.map((gift) => ({
  ...rechargeRecord(gift, true),
  originalPriceTag: String(gift.yuan * 3),
  disCountTag: '3.3折',
}));

/**
 * All three must still be first orders, so buying one withdraws the other two as well.
 */
const isDue = ({ server, account }: Who) => gifts.every((gift) => server.orders.isFirst(account, gift));

/** Three gifts, of which each player may buy one. */
export const firstRecharge: Feature = {
  requests: {
    [CmdType.GET_FIRST_RECHARGE_GIFT_DATA]: answered(
      CmdType.GET_FIRST_RECHARGE_GIFT_DATA,
      HallCmd.GetFirstRechargeGiftData,
      HallCmd.GetFirstRechargeGiftDataResult,
      (who) => {
        if (!isDue(who)) throw new Refusal('您已购买过首充礼包');
        return { recharge: records };
      },
    ),
  },

  offers: (who) => (isDue(who) ? gifts : []),

  hallData: (who) => ({ isBoughtFirstGift: !isDue(who) }),

  hallPushes: (who) =>
    isDue(who)
      ? [
          unasked(CmdType.GET_FIRST_RECHARGE_GIFT_DATA_RESULT, HallCmd.GetFirstRechargeGiftDataResult, {
            recharge: records,
          }),
        ]
      : [],
};
