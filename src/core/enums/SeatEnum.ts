/** The wind seats shown by the compass. */
export const SeatEnum = {
  EAST: 1,
  SOUTH: 2,
  WEST: 3,
  NORTH: 4,
} as const;
export type SeatEnum = (typeof SeatEnum)[keyof typeof SeatEnum];
