/** What the extra data of an acquired grant holds: the red-dragon card information or the month-card data. */
export const AcqUnreceivedPropsExtraTypeEnum = {
  HONG_ZHONG_CARD: 1,
  MONTH_CARD: 2,
} as const;
export type AcqUnreceivedPropsExtraTypeEnum =
  (typeof AcqUnreceivedPropsExtraTypeEnum)[keyof typeof AcqUnreceivedPropsExtraTypeEnum];
