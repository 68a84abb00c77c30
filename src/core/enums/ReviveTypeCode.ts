/** The step of a revive offer that is reported as the player's route experience. */
export const ReviveTypeCode = {
  NULL: 0,
  /** The offer was shown. */
  RESURGENCE_GOOD_SHOW: 1,
  /** The offer was bought. */
  RESURGENCE_GOOD_BUY: 2,
} as const;
export type ReviveTypeCode = (typeof ReviveTypeCode)[keyof typeof ReviveTypeCode];
