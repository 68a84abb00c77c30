/** The level of a room, counted from 1. */
export const RoomIdTypeEnum = {
  XIN_SHOU: 1,
  PING_MING: 2,
  GAO_SHOU: 3,
  DA_SHI: 4,
  ZONG_SHI: 5,
  WANG_ZHE: 6,
  DIAN_FENG: 7,
} as const;
export type RoomIdTypeEnum = (typeof RoomIdTypeEnum)[keyof typeof RoomIdTypeEnum];
