/** The kinds of records with which the store answers. */
export const ShopDetailResultType = {
  /** Beans for diamonds. */
  EXCHANGE: 1,
  /** Diamonds for money. */
  RECHARGE: 2,
  DECORATION: 3,
} as const;
export type ShopDetailResultType = (typeof ShopDetailResultType)[keyof typeof ShopDetailResultType];
