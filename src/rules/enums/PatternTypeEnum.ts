/**
 * The groups of a hand. Nothing here uses them, as the win check has its own in `GroupTypeEnum`; they stay for rules
 * that are written against these numbers.
 */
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
