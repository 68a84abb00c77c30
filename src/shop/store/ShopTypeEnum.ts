/** The tabs of the shop, from the top. */
export const ShopTypeEnum = {
  DIAMOND: 1,
  /** Beans. */
  JIN_DOU: 2,
  DECORATION: 3,
  TABLE_CLOTH: 4,
  AVATAR_FRAME: 5,
} as const;
export type ShopTypeEnum = (typeof ShopTypeEnum)[keyof typeof ShopTypeEnum];
