/** The closed hand, under the name that the settle marks use: the same code as `MEN_QING` of `HuTypeEnum`. */
export const FanEnum = {
  MENG_QING: 11,
} as const;
export type FanEnum = (typeof FanEnum)[keyof typeof FanEnum];
