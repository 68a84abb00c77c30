/** Accessible features that light the invitation red dot of the hall. */
export const RedDotCodeEnum = {
  GAME_MATCH_MISSION: 10,
  HAS_INVITATION_PLAYER: 20,
} as const;
export type RedDotCodeEnum = (typeof RedDotCodeEnum)[keyof typeof RedDotCodeEnum];
