/** The type of a round: any but `NORMAL_ROUND` also carries the scenes of its scenario. */
export const RoundTypeInfoEnum = {
  NORMAL_ROUND: 1,
  SCENE_ROUND: 2,
  UP_ROUND: 3,
} as const;
export type RoundTypeInfoEnum = (typeof RoundTypeInfoEnum)[keyof typeof RoundTypeInfoEnum];
