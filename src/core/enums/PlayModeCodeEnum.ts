/** The play modes as the hall login names the player's last one. */
export const PlayModeCodeEnum = {
  CLASSIC: 100,
  JOKER: 200,
  FRIEND: 1000,
} as const;
export type PlayModeCodeEnum = (typeof PlayModeCodeEnum)[keyof typeof PlayModeCodeEnum];
