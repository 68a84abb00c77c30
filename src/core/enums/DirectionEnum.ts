/** Positions at the table as the player sees them. */
export const DirectionEnum = {
  /** No seat. */
  NONE: 0,
  /** The player's own seat. */
  BOTTOM: 1,
  /** The seat to the right. */
  RIGHT: 2,
  /** The seat opposite. */
  TOP: 3,
  /** The seat to the left. */
  LEFT: 4,
  /** The middle of the table (effects shown for the whole table). */
  CENTER: 5,
} as const;
export type DirectionEnum = (typeof DirectionEnum)[keyof typeof DirectionEnum];
