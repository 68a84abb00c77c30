/** The scenes by name. */
export const SceneEnum = {
  /** Start scene: the root, the loading panel. */
  START: 'start',
  /** The hall. */
  HALL: 'hall',
  /** The table. */
  ROOM: 'game2D',
  /** The table (same scene as ROOM). */
  ROOM_2D: 'game2D',
  /** The offline table of the green edition. */
  GREEN_ROOM: 'green_room',
} as const;
export type SceneEnum = (typeof SceneEnum)[keyof typeof SceneEnum];
