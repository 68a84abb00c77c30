/** Keys of the data containers of the shop. */
export const ShopDataKey = {
  GET_STORE_INFO_RESULT: 'get_store_info_result',
  STORE_DETAIL: 'store_detail',
  EXCHANGE_PROPS_RESULT: 'exchange_props_result',
} as const;
export type ShopDataKey = (typeof ShopDataKey)[keyof typeof ShopDataKey];
