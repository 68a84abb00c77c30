/** The levels of the host's own log managers. */
export const LogLevelEnum = {
  LOG: 1,
  INFO: 2,
  WARN: 3,
  DEBUG: 4,
  ERROR: 5,
} as const;
export type LogLevelEnum = (typeof LogLevelEnum)[keyof typeof LogLevelEnum];
