/** The suit of a tile: its code divided by 10, rounded down. Also the void suit of a seat. */
export const CardTypeEnum = {
  DEFAULT: 0,
  WAN: 1,
  TONG: 2,
  TIAO: 3,
  HONG_ZHONG: 4,
} as const;
export type CardTypeEnum = (typeof CardTypeEnum)[keyof typeof CardTypeEnum];
