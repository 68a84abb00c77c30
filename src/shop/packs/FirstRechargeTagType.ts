/** The tag of a pack of beans: the price in yuan of the first purchase that it goes with. */
export const FirstRechargeTagType = {
  NO_TAG: -100,
  SIX_YUAN: 6,
  EIGHTEEN_YUAN: 18,
  THIRTY_YUAN: 30,
  SIXTY_EIGHT_YUAN: 68,
  ONE_HUNDRED_AND_TWENTY_EIGHT_YUAN: 128,
} as const;
export type FirstRechargeTagType = (typeof FirstRechargeTagType)[keyof typeof FirstRechargeTagType];
