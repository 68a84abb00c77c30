/** The state of the player's magic card. */
export const MagicCardStatusEnum = {
  NOT_BUY: 0,
  /** Bought for a limited time. */
  BUY_LIMIT: 1,
  BUY_PERMANENT: 2,
} as const;
export type MagicCardStatusEnum = (typeof MagicCardStatusEnum)[keyof typeof MagicCardStatusEnum];
