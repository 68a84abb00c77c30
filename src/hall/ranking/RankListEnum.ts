/** The pages of the ranking dialog, in the order of their tabs. */
export const RankListEnum = {
  LIST: 0,
  HISTORY: 1,
} as const;
export type RankListEnum = (typeof RankListEnum)[keyof typeof RankListEnum];
