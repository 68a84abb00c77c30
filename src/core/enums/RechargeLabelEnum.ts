/** The player's activity label as the gate login reports it. */
export const RechargeLabelEnum = {
  NEW_USER: -2,
  TODAY_NEW_USER: -1,
  YESTERDAY_NEW_USER: 0,
  THREE_DAY_NEW_USER: 1,
  SEVEN_DAY_NEW_USER: 2,
  FOURTEEN_DAY_NEW_USER: 3,
  THIRTY_DAY_NEW_USER: 4,
} as const;
export type RechargeLabelEnum = (typeof RechargeLabelEnum)[keyof typeof RechargeLabelEnum];
