/** The command codes of the backpack. */
export const BackpackCmdType = {
  GET_BAG_ITEMS_INFO: 20110,
  GET_BAG_ITEMS_INFO_RESULT: 20111,
  OPREATE_BAG_ITEM: 20115,
  OPREATE_BAG_ITEM_RESULT: 20116,
} as const;
export type BackpackCmdType = (typeof BackpackCmdType)[keyof typeof BackpackCmdType];
