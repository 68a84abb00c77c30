/** A day of the newcomer's week. */
export const NewComerCheckStateEnum = {
  /** A later day. */
  CAN_NOT_CHECKIN: 0,
  /** Today, and still to be claimed. */
  NO_CHECK: 1,
  /** Missed; a video or a share makes up for it. */
  NO_CHECK_CAN_RESIGIN: 2,
  CHECKED: 3,
} as const;
export type NewComerCheckStateEnum = (typeof NewComerCheckStateEnum)[keyof typeof NewComerCheckStateEnum];
