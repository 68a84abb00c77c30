/** Why a part of a seat's score changed. */
export const ScoreComposedTypeEnum = {
  NORMAL: 0,
  /** Reduced by a shield card. */
  SHIELD: 1,
  /** Multiplied by a crit card. */
  CRIT: 2,
  /** From a double bet. */
  JIA_BEI: 3,
  /** From added fan. */
  JIA_FAN: 4,
  JIA_FAN_AND_BEI: 5,
  MONTH_CARD: 6,
  VIP: 7,
} as const;
export type ScoreComposedTypeEnum = (typeof ScoreComposedTypeEnum)[keyof typeof ScoreComposedTypeEnum];
