/** The direction in which the swap of three tiles passes them. */
export const JiaoHuanPaiEnum = {
  /** No direction yet. */
  DEFAULT: 0,
  ANTI_CLOCKWISE: 1,
  CLOCKWISE: 2,
  OPPOSITE: 3,
} as const;
export type JiaoHuanPaiEnum = (typeof JiaoHuanPaiEnum)[keyof typeof JiaoHuanPaiEnum];
