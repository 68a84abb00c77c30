/** What the one-more-round request of the settlement screens asks for. */
export const OneMoreRoundTypeEnum = {
  /** Another round in the same room. */
  NORMAL: 0,
  /** Move on to the next scenario or room. */
  NEXT_SCENE: 1,
  /** Another round with a red-dragon card. */
  HONG_ZHONG: 2,
} as const;
export type OneMoreRoundTypeEnum = (typeof OneMoreRoundTypeEnum)[keyof typeof OneMoreRoundTypeEnum];
