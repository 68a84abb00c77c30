/** The command codes of the shop. */
export const ShopCmdType = {
  GET_STORE_INFO: 20500,
  GET_STORE_INFO_RESULT: 20501,
  EXCHANGE_PROPS: 20504,
  EXCHANGE_PROPS_RESULT: 20505,
} as const;
export type ShopCmdType = (typeof ShopCmdType)[keyof typeof ShopCmdType];
