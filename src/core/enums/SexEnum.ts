/** The player's sex as the servers send it. */
export const SexEnum = {
  NONE: 0,
  /** Male. */
  NAN: 1,
  /** Female. */
  NV: 2,
} as const;
export type SexEnum = (typeof SexEnum)[keyof typeof SexEnum];
