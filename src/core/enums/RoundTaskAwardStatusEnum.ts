/** The state of a round task's award. */
export const RoundTaskAwardStatusEnum = {
  NOT_AVAILABLE: 0,
  /** Reached, not yet taken. */
  AVALIABLE_NOT_GAIN: 1,
  /** Taken. */
  AVALIABLE_GAINED: 2,
} as const;
export type RoundTaskAwardStatusEnum =
  (typeof RoundTaskAwardStatusEnum)[keyof typeof RoundTaskAwardStatusEnum];
