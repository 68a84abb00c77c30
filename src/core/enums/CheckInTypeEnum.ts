/** How a day of the daily check-in is claimed. */
export const CheckInTypeEnum = {
  NORMAL_TYPE: 0,
  /** The larger reward, after a video or a share. */
  VIDEO_TYPE: 1,
} as const;
export type CheckInTypeEnum = (typeof CheckInTypeEnum)[keyof typeof CheckInTypeEnum];
