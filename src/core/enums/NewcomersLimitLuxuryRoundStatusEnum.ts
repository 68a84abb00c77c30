/** The reward for the rounds that a newcomer plays on one day. */
export const NewcomersLimitLuxuryRoundStatusEnum = {
  CANNOT_GAIN: 0,
  CAN_GAIN: 1,
  GAINED: 2,
} as const;
export type NewcomersLimitLuxuryRoundStatusEnum =
  (typeof NewcomersLimitLuxuryRoundStatusEnum)[keyof typeof NewcomersLimitLuxuryRoundStatusEnum];
