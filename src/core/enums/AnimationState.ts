/** Which flower replacement the table is playing. */
export const AnimationState = {
  /** None. */
  DEFAULT: 0,
  /** The player's own flower replacement. */
  BU_HUA: 1,
  /** Another seat's flower replacement. */
  OTHER_BU_HUA: 2,
} as const;
export type AnimationState = (typeof AnimationState)[keyof typeof AnimationState];
