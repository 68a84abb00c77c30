/** A day of the daily check-in. */
export const CheckStateEnum = {
  /** Today, and still to be claimed. */
  NO_CHECK: 0,
  NORMAL_CHECKIN: 1,
  /** Claimed with the larger reward. */
  LIMIT_CHECKIN: 2,
  /** A later day, or a missed one. */
  CAN_NOT_CHECKIN: 3,
} as const;
export type CheckStateEnum = (typeof CheckStateEnum)[keyof typeof CheckStateEnum];
