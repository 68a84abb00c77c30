/** What the incentive strategy says for a rewarded-video unit. */
export const IncentiveStateEnum = {
  /** The unit is not under the strategy; the daily share limit decides. */
  DEFAUT: 1001,
  /** Take the reward by sharing. */
  TENCENT_SHARE: 1002,
  /** Take the reward by a video. */
  TENCENT_VIDEO: 1003,
  /** The strategy names neither; the daily share limit decides. */
  TENCENT_NULL: 1004,
} as const;
export type IncentiveStateEnum = (typeof IncentiveStateEnum)[keyof typeof IncentiveStateEnum];
