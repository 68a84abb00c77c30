/*
 * Opens the offer dialogs with made-up data. The messages are built once, when the module loads,
 * and the samples share them. Some samples hand their data to the dialog as it opens, others put
 * it in the store first. `forCustomer` wraps them all, so the sample user is stored before a
 * dialog opens.
 */
import { DataEnum } from '../../core/enums/DataEnum';
import { PropCodeEnum } from '../../core/enums/PropCodeEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import { beans, diamonds } from '../../gallery/sampleGoods';
import type { Samples } from '../../gallery/samples';
import { GameCmd, HallCmd, RoomCmd } from '../../net/messages';
import { store } from '../../net/store';
import { propCards } from '../propsCentre/propCards';
import { forCustomer, offer } from './sampleOffers';

/**
 * The gift for 6 yuan has 1,200,000 beans, 60 diamonds and one turntable prop, and `offer` adds a
 * VIP count of 600. Only the third gift has extras.
 */
const firstGifts = HallCmd.GetFirstRechargeGiftDataResult.create({
  recharge: [6, 30, 98].map((yuan, i) =>
    offer(
      yuan,
      [beans(yuan * 200_000), diamonds(yuan * 10), { code: PropCodeEnum.TURN_TABLE, count: i + 1 }],
      {
        originalPriceTag: String(yuan * 3),
        disCountTag: '3.3折',
        extra: i === 2 ? [beans(7_200_000), diamonds(360)] : [],
      },
    ),
  ),
});

/**
 * `leftCount` alternates between 0 and 1 from card to card, so both cases can be seen. Counts and
 * prices pair by index: 3 for 6 yuan, 10 for 18, 30 for 45.
 */
const cardPacks = GameCmd.GetPropStoreDataResult.create({
  propStoreData: propCards.map((code, i) => ({
    propsType: code,
    bonusInfo: { leftCount: i % 2 },
    recharge: [3, 10, 30].map((count, size) => offer([6, 18, 45][size], [{ code, count }])),
  })),
});

/**
 * The first card lasts 7 days, costs 6 yuan, brings 420,000 beans and has `原价14元` as its former
 * price. It alone has a discount.
 */
const monthCards = [7, 30, 90].map((day, i) => ({
  day,
  hasDiscount: i === 0,
  recharge: offer([6, 30, 68][i], [beans(day * 60_000)], { originalPriceTag: `原价${day * 2}元` }),
}));

/**
 * Takes the discounted card, so the plaque shows, and has no figure of 0, so no row is hidden.
 */
const privileges = HallCmd.GetMonthCardPrivilegeInfoResult.create({
  discountMonthCards: monthCards[0],
  dailyFreeRedDragonCount: 5,
  checkinMultiple: 2,
  bankruptMultiple: 2,
  turntable: 3,
  roundAddition: 2,
});

const samples: Samples = {
  HallFirstRechargeGiftDialog: () => open(UIEnum.HALL_FIRST_RECHARGE_GIFT_DIALOG, [firstGifts]),
  'HallFirstRechargeGiftDialog-box': () =>
    appContext.uiMgr.showUI(UIEnum.HALL_FIRST_RECHARGE_GIFT_DIALOG, (dialog) => {
      dialog.bindData(firstGifts);
      dialog.clickBoxGift();
    }),
  PropsDialog() {
    store(DataEnum.GET_PROP_STORE_DATA_RESULT, cardPacks);
    open(UIEnum.PROPS_DIALOG);
  },
  DailyGiftBagDialog: () =>
    open(UIEnum.DAILY_GIFT_BAG_DIALOG, [
      { recharge: offer(6, [beans(1_200_000)], { originalPriceTag: '12' }) },
    ]),
  // The first offer names no goods, yet `offer` still gives it a VIP count of 3000.
  MagicCardDialog: () =>
    open(UIEnum.MAGIC_CARD_DIALOG, [
      RoomCmd.MagicCardInfo.create({ currentRecharge: [offer(30, []), offer(98, [beans(8_880_000)])] }),
    ]),
  MonthCardDialog() {
    // Must be stored under this key, since `MonthCardDialog` takes no data when it opens and reads
    // its privileges through `News`.
    store(DataEnum.GET_MONTH_CARD_PRIVILEGE_INFO_RESULT, privileges);
    open(UIEnum.MONTH_CARD_DIALOG);
  },
  MonthCardBuyDialog: () => open(UIEnum.MONTH_CARD_BUY_DIALOG, [{ monthCards }]),
};

export default forCustomer(samples);
