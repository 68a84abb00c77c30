/** Where a purchase was started. */
export const PayRechargeTypeEnum = {
  COME_BACK: 1,
  BANKRPUTCY_GIFT: 2,
  DAILY_GIFT_BAG: 3,
  HALL_FIRST_RECHARGE_GIFT: 4,
  RESURGENCE_DIALOG: 5,
  SINGLE_RESURGENCE_DIALOG: 6,
  ENTER_ROOM_GIFT: 7,
  SHOP: 8,
  RETURN_JIANG_HU: 9,
  MAGIC_CARD: 10,
  MONTH_CARD: 11,
  CIRT_CARD: 12,
  SHIELD_CARD: 13,
  REVIVE_CARD: 14,
  CHAO_JI_JIA_BEI_KA: 15,
  FIRST_RECHARGE_BEANS: 16,
  FIRST_RECHARGE_PROPS: 17,
} as const;
/**
 * The union of the numbers 1 to 17, derived from the object, so a new member widens it; a plain
 * `number` does not fit without narrowing.
 */
export type PayRechargeTypeEnum = (typeof PayRechargeTypeEnum)[keyof typeof PayRechargeTypeEnum];
