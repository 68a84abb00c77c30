/** Operations on a reward point that are reported to the ad platform's incentive strategy. */
export const IncentiveOperateEnum = {
  SHOW: 1,
  CLICK: 2,
  CLOSE: 3,
  SUCCESS: 4,
  FAIL: 5,
  SHARE_ENTER: 6,
} as const;
export type IncentiveOperateEnum = (typeof IncentiveOperateEnum)[keyof typeof IncentiveOperateEnum];
