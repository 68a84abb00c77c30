/*
 * Defines the two offers for new accounts and describes them for the dialog, with the usual price
 * beside the reduced one. The same objects serve the feature's list of offers and the records, so
 * a price changed here changes in both.
 */
import { RechargeType } from '../../src/core/enums/RechargeType';
import { DAY } from '../clock';
import { type Offer, rechargeRecord } from '../recharge/offers';
import type { Who } from '../requests';
import { beans, diamonds, vipExp } from '../rewards/goods';
import { MONTH_CARD } from '../rewards/lastingGoods';

const monthCard: Offer = {
  code: 7101,
  name: '新人月卡',
  yuan: 18,
  goods: [{ code: MONTH_CARD, count: 1, leftTime: 30 * DAY }, beans(1_800_000), vipExp(1800)],
};

const firstGift: Offer = {
  code: 7102,
  name: '新人首充',
  yuan: 6,
  goods: [beans(1_200_000), diamonds(60), vipExp(600)],
  limit: 'once',
};

export const OFFERS = [monthCard, firstGift];

/**
 * The discount is told in tenths of the usual price: 18 of 30 yuan gives 6折, 6 of 12 gives 5折.
 * Choose prices that divide evenly, or the tag shows a long fraction.
 */
const reduced = (offer: Offer, type: RechargeType, usualYuan: number) => ({
  ...rechargeRecord(offer, false),
  type,
  originalPriceTag: `原价${usualYuan}元`,
  disCountTag: `${(10 * offer.yuan) / usualYuan}折`,
});

/**
 * Only the first gift is limited to one purchase, so only for it are the orders asked.
 */
export const offersFor = ({ server, account }: Who) => ({
  newcomersGifts: [
    reduced(monthCard, RechargeType.MONTH_CARD, 30),
    reduced(firstGift, RechargeType.FIRST_RECHARGE, 12),
  ],
  ableBuyNewcomersFirstGift: server.orders.allows(account, firstGift),
});
