/** The kinds of melds. */
export const PengGangType = {
  NONE: -1,
  PENG: 1,
  /** Exposed kong. */
  GANG_MING: 2,
  /** Concealed kong. */
  GANG_AN: 3,
  /** Kong added to a peng. */
  PENG_HOU_GANG: 4,
} as const;
export type PengGangType = (typeof PengGangType)[keyof typeof PengGangType];
