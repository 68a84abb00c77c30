/** The states of a table effect. */
export const EffectStateEnum = {
  IDLE: 0,
  PLAYING: 1,
  DONE: 2,
} as const;
export type EffectStateEnum = (typeof EffectStateEnum)[keyof typeof EffectStateEnum];
