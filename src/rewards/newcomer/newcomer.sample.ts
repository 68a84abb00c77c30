/*
 * Opens both looks of the week's dialog with made-up data, so they can be seen without a server's
 * answer.
 */
import { PropCodeEnum } from '../../core/enums/PropCodeEnum';
import { RechargeType } from '../../core/enums/RechargeType';
import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import { beans, diamonds, goods, turnOnVip, vipExp } from '../../gallery/sampleGoods';
import type { Samples } from '../../gallery/samples';
import { HallCmd } from '../../net/messages';

/**
 * What comes on top of the beans, by day: the third brings a card and the seventh 30 diamonds.
 */
const presents = [[], [], [goods(PropCodeEnum.CRIT_CARD, 1)], [], [], [], [diamonds(30)]];

/**
 * Prices are in hundredths of a yuan: 1800 is 18 yuan, which is 60% of the 30 on the tag, and 600
 * is half of 12.
 */
const offers = [
  {
    type: RechargeType.MONTH_CARD,
    price: 1800,
    originalPriceTag: '原价30元',
    disCountTag: '6折',
    goods: [goods(15, 1, 30 * 86_400_000), beans(1_800_000), vipExp(1800)],
  },
  {
    type: RechargeType.FIRST_RECHARGE,
    price: 600,
    originalPriceTag: '原价12元',
    disCountTag: '5折',
    goods: [beans(1_200_000), diamonds(60), vipExp(600)],
  },
];

/**
 * Builds a week from one state per day. More than seven states would throw, because presents has
 * no eighth entry to spread. The multiplied beans are five times the plain ones, in line with
 * `multiple`: day 3 has 150,000 and 750,000.
 */
function week(states: number[], isBought: boolean) {
  turnOnVip();
  return HallCmd.GetNewcomersLimitLuxuryGiftDataResult.create({
    activityLeftDay: 4,
    oneDayCheckinInfo: states.map((checkinStatus, i) => ({
      dayNo: i + 1,
      checkinStatus,
      acqType: 1,
      normalProps: [beans((i + 1) * 50_000), ...presents[i]],
      limitProps: [beans((i + 1) * 250_000), ...presents[i]],
    })),
    nonceCode: 'sample',
    multiple: 5,
    accumulatedGamesCountToday: 1,
    completeGameCount: 5,
    award: beans(100_000),
    newcomersGifts: offers,
    ableBuyNewcomersFirstGift: !isBought,
    extra: [vipExp(10)],
  });
}

export default {
  NewcomersLimitLuxuryGiftDialog: () =>
    open(UIEnum.NEW_COMERS_LIMIT_LUXURY_GIFT_DIALOG, [week([3, 2, 1, 0, 0, 0, 0], false)]),
  NewNewcomersLimitLuxuryGiftDialog: () =>
    open(UIEnum.NEW_NEW_COMERS_LIMIT_LUXURY_GIFT_DIALOG, [week([3, 2, 3, 3, 0, 0, 0], true)]),
} satisfies Samples;
