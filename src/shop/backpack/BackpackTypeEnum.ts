/** The groups of tabs in the backpack. */
export const BackpackTypeEnum = {
  /** Ornaments. */
  SHI_PIN: 10000,
  /** What lies on the table. */
  PAI_ZHUO: 20000,
} as const;
export type BackpackTypeEnum = (typeof BackpackTypeEnum)[keyof typeof BackpackTypeEnum];
