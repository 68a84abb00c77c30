/** The kinds of privilege of a VIP level. */
export const VipAwardCodeEnum = {
  /** The level's own gift. */
  TE_QUAN_GIFT: 1,
  DAILY_GIFT: 2,
  DECORATION: 3,
  CHECK_AWARD: 4,
  /** A share on top of every win. */
  HU_ADD: 5,
  RELIEF: 6,
} as const;
export type VipAwardCodeEnum = (typeof VipAwardCodeEnum)[keyof typeof VipAwardCodeEnum];
