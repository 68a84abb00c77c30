/** How the reward of a reward point is taken. */
export const BonusGetTypeEnum = {
  /** Granted without an ad or a share. */
  FREE: 0,
  /** By watching a rewarded video. */
  VEDIO_AD: 1,
  /** By sharing. */
  SHARE: 2,
  /** No attempt left. */
  NONE_COUNTS: 4,
} as const;
export type BonusGetTypeEnum = (typeof BonusGetTypeEnum)[keyof typeof BonusGetTypeEnum];
