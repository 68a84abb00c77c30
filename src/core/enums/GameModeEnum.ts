/** The play modes. */
export const GameModeEnum = {
  /** Blood-flow rooms (four red dragons). */
  XUE_LIU_CHENG_HE: 1,
  /** Friend rooms. */
  FRIEND: 2,
  /** Six red dragons. */
  LIU_GE_HONG_ZHONG: 3,
  /** No red dragon. */
  WU_HONG_ZHONG: 4,
} as const;
export type GameModeEnum = (typeof GameModeEnum)[keyof typeof GameModeEnum];

/** The red dragons in the wall. */
export const dragonsOf = (mode: GameModeEnum | null | undefined): number =>
  mode === GameModeEnum.LIU_GE_HONG_ZHONG ? 6 : mode === GameModeEnum.WU_HONG_ZHONG ? 0 : 4;
