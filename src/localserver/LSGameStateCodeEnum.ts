/**
 * The states of an offline round. The one that writes the record gives it its number, which the table reads as the
 * round state of the same number.
 */
export const LSGameStateCodeEnum = {
  DEFAULT: 0,
  MATCHING: 1010,
  INIT_TABLE: 100,
  ROLL_DICE: 150,
  GET_START_CARD: 200,
  HUAN_SAN_ZHANG: 300,
  JIAO_HUAN_PAI: 310,
  DING_QUE_STATE: 400,
  OPERATE: 502,
  GET_CARD: 503,
  PLAY_EFFECT: 504,
  PLAY_CARD: 505,
  CHECK_OPERATE: 506,
  BANKRUPTCY: 507,
  END: 700,
  DELAY: 800,
  /** No state: what the table is in while a round runs. */
  GAING: 1100,
} as const;
export type LSGameStateCodeEnum = (typeof LSGameStateCodeEnum)[keyof typeof LSGameStateCodeEnum];
