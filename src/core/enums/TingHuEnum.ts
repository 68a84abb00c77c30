/** The kinds of tiles that a ready hand waits on. */
export const TingHuEnum = {
  /** Plain win. */
  PING_HU: 0,
  /** Big win. */
  DA_HU: 1,
  ZHUAN_PING_HU: 2,
} as const;
export type TingHuEnum = (typeof TingHuEnum)[keyof typeof TingHuEnum];
