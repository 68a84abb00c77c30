/** The level of a room, counted from 0. */
export const RoomType = {
  XIN_SHOU: 0,
  PING_MIN: 1,
  GAO_SHOU: 2,
  DA_SHI: 3,
  ZONG_SHI: 4,
  WANG_ZHE: 5,
  DIAN_FENG: 6,
} as const;
export type RoomType = (typeof RoomType)[keyof typeof RoomType];
