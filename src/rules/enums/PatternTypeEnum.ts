/** The groups into which the win check splits a hand. */
export const PatternTypeEnum = {
  /** Run of three consecutive tiles. */
  SHUN_ZI: 1,
  /** Three of a kind. */
  KE_ZI_3: 2,
  /** Four of a kind. */
  KE_ZI_4: 3,
  /** Pair. */
  DUI_ZI: 4,
} as const;
export type PatternTypeEnum = (typeof PatternTypeEnum)[keyof typeof PatternTypeEnum];
