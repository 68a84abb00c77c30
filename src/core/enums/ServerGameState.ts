/** States of the table. */
export const ServerTableState = {
  WAITING: 1000,
  MATCHING: 1010,
  GAMING: 1100,
  FINISH: 2000,
} as const;
export type ServerTableState = (typeof ServerTableState)[keyof typeof ServerTableState];

/** States of the round. */
export const ServerGameState = {
  /** Opening of the round. */
  START_ROUND: 100,
  /** Dice roll. */
  DICE: 150,
  /** Dealing. */
  FA_PAI: 200,
  /** Choosing three tiles to swap. */
  HUAN_SAN_ZHANG: 300,
  /** Exchange of the swapped tiles. */
  JIAO_HUAN_PAI: 310,
  /** Choosing the void suit. */
  DING_QUE: 400,
  /** Choosing to add a double. */
  JIA_BEI: 410,
  /** Choosing to double. */
  FAN_BEI: 420,
  /** Play. */
  ROUNDING: 500,
  /** Play: set-up. */
  INITIALIZE: 501,
  /** Play: a seat decides on an offered operation. */
  OPERATE: 502,
  /** Play: a seat draws. */
  MO_PAI: 503,
  /** Play: a seat draws after a kong. */
  MO_PAI_AFTER_GANG: 504,
  /** Play: a seat discards. */
  CHU_PAI: 505,
  /** Play: robbing a kong. */
  QIANG_GANG_HU: 506,
  /** The round has ended. */
  ROUND_END: 600,
  /** Settlement between rounds. */
  BETWEEN_ROUND: 700,
  /** Finished. */
  FINISH: 800,
  /** No round (also the state of an empty view model). */
  ERROR: -1,
} as const;
export type ServerGameState = (typeof ServerGameState)[keyof typeof ServerGameState];
