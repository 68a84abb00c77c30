/** Keys of the data containers of the backpack. */
export const BackpackDataKey = {
  GET_BAG_ITEMS_INFO_RESULT: 'get_bag_items_info_result',
  OPREATE_BAG_ITEM_RESULT: 'opreate_bag_item_result',
} as const;
export type BackpackDataKey = (typeof BackpackDataKey)[keyof typeof BackpackDataKey];
