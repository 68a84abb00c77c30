/** The kinds of groups in a split hand or among the melds. */
export const GroupTypeEnum = {
  /** Run of three consecutive values of one suit. */
  SHUN: 0,
  /** Triplet claimed from a discard. */
  MING_KE: 1,
  /** Triplet found in the concealed hand. */
  AN_KE: 2,
  /** Pair. */
  DUI: 3,
  /** Exposed kong. */
  MING_GANG: 4,
  /** Concealed kong. */
  AN_GANG: 5,
} as const;
export type GroupTypeEnum = (typeof GroupTypeEnum)[keyof typeof GroupTypeEnum];
