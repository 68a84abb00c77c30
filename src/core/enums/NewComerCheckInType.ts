/** How a day of the newcomer's week is claimed. */
export const NewComerCheckInType = {
  NORMAL_TYPE: 0,
  /** Multiplied, after a video or a share. */
  VIDEO_TYPE: 1,
  /** A missed day. */
  RESIGN_TYPE: 2,
} as const;
export type NewComerCheckInType = (typeof NewComerCheckInType)[keyof typeof NewComerCheckInType];
