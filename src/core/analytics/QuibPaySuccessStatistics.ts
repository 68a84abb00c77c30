/*
 * Translates the kind of a purchase into the gift name that analytics uses and reports the sale at
 * once through the statistics manager.
 */
import { PayRechargeTypeEnum } from '../enums/PayRechargeTypeEnum';
import { QuibRechargeGiftEnum } from './QuibEventEnum';

/**
 * Partial, because not every purchase is a gift from such an offer. Two kinds share REVIVE, so the
 * report cannot tell them apart.
 */
const gifts: Partial<Record<PayRechargeTypeEnum, QuibRechargeGiftEnum>> = {
  [PayRechargeTypeEnum.BANKRPUTCY_GIFT]: QuibRechargeGiftEnum.BROKEN,
  [PayRechargeTypeEnum.ENTER_ROOM_GIFT]: QuibRechargeGiftEnum.ENTER_ROOM,
  [PayRechargeTypeEnum.DAILY_GIFT_BAG]: QuibRechargeGiftEnum.DAILY,
  [PayRechargeTypeEnum.COME_BACK]: QuibRechargeGiftEnum.COMEBACK,
  [PayRechargeTypeEnum.SINGLE_RESURGENCE_DIALOG]: QuibRechargeGiftEnum.REVIVE,
  [PayRechargeTypeEnum.RETURN_JIANG_HU]: QuibRechargeGiftEnum.REVIVE,
};

/** Counts the gifts that were bought, by where they were offered. */
export const QuibPaySuccessStatistics = {
  getQuibRechargeGiftEnum: (type: PayRechargeTypeEnum): QuibRechargeGiftEnum | null => gifts[type] ?? null,

  /** The price is in yuan. */
  sendQuibPaySuccessStatistics(type: PayRechargeTypeEnum, price: number): void {
    const gift = QuibPaySuccessStatistics.getQuibRechargeGiftEnum(type);
    // Kinds without an entry give null and are passed over silently.
    if (gift) appContext.statisticsMgr.addRechargeGiftEventData(gift, QuibRechargeGiftEnum.SUCCESS, price);
  },
};
