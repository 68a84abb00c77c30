/** The type of a recharge offer. */
export const RechargeType = {
  NORMAL_REVIVE_GIFT: 1,
  FIRST_REVIVE_GIFT: 2,
  MONTH_CARD: 10,
  FIRST_RECHARGE: 11,
} as const;
export type RechargeType = (typeof RechargeType)[keyof typeof RechargeType];
