/*
 * Opens the two gift bags for the gallery with a made-up gift, once also with a running activity.
 */
import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import type { Samples } from '../../gallery/samples';
import { BonusCmd } from '../../net/messages';

/**
 * The fields in more come last and replace those of the same name whole, nested ones included.
 */
const gift = (more = {}) =>
  BonusCmd.PushLimitPropsGiftInfo.create({
    limitPropsGiftChargeInfo: {
      recharge: { price: 300 },
      rechargeAbleAcqGoldCoins: 400_000,
      rechargeNeedDiamonds: 30,
    },
    limitPropsGiftExchangeInfo: { exchangeAbleAcqGoldCoins: 400_000, exchangeNeedDiamonds: 30 },
    ...more,
  });

export default {
  BankruptcyGiftBagDialog: () => open(UIEnum.BANKRUPTCY_GIFT_BAG_DIALOG, [gift()]),
  'BankruptcyGiftBagDialog-activity': () =>
    open(UIEnum.BANKRUPTCY_GIFT_BAG_DIALOG, [
      gift({ extraGiftPercent: 50, activityStartTime: 1, activityEndTime: 2 }),
    ]),
  // Whether the sample shows the way by diamonds or by money depends on the player's balance,
  // which must reach 30.
  EnterRoomGiftBagDialog: () => open(UIEnum.ENTER_ROOM_GIFT_BAG_DIALOG, [gift()]),
} satisfies Samples;
