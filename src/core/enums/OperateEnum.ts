/** Operations offered to a seat and answered by it. There is no 6. */
export const OperateEnum = {
  NONE: 1,
  PENG: 2,
  GANG: 3,
  HU: 4,
  ZI_MO: 5,
  PASS: 7,
  PLAY_CARD: 8,
} as const;
export type OperateEnum = (typeof OperateEnum)[keyof typeof OperateEnum];
