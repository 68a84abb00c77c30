/** The `giftType` of a pushed limited props gift. */
export const GiftBagTypeEnum = {
  ENTER_ROOM: 1,
  /** Opens the bankruptcy gift bag dialog. */
  BANKRUPTCY: 2,
} as const;
export type GiftBagTypeEnum = (typeof GiftBagTypeEnum)[keyof typeof GiftBagTypeEnum];
