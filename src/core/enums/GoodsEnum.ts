/** The kinds of goods in the shop and the backpack. */
export const GoodsEnum = {
  /** Beans. */
  JIN_DOU: 1,
  /** Diamonds. */
  DIAMOND: 2,
  /** Gloves. */
  GLOVES: 3,
  /** Bracelets. */
  SHOU_ZHUO: 4,
  /** Rings. */
  RING: 5,
  /** Nail art. */
  MEI_JIA: 6,
  /** Table cloths. */
  TABLE_CLOTH: 7,
  /** Card backs. */
  CARD: 8,
  /** Avatar frames. */
  AVATAR_FRAME: 9,
} as const;
export type GoodsEnum = (typeof GoodsEnum)[keyof typeof GoodsEnum];
