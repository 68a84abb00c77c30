/** The reward for the first, second, … bankruptcy of a day. */
export const HallBankruptcyFeedbackCodeEnum = {
  /** The player has not gone broke so often. */
  NO_RECEIVE: 0,
  CAN_RECEIVE: 1,
  ALREADY_RECEIVE: 2,
} as const;
export type HallBankruptcyFeedbackCodeEnum =
  (typeof HallBankruptcyFeedbackCodeEnum)[keyof typeof HallBankruptcyFeedbackCodeEnum];
