/** What can pop up by itself in the room panel, by its name in the remote configuration. */
export const ChooseRoomPopUIEnum = {
  DAILY_GIFT_BAG_DIALOG: 'daily_gift_bag_dialog',
} as const;
export type ChooseRoomPopUIEnum = (typeof ChooseRoomPopUIEnum)[keyof typeof ChooseRoomPopUIEnum];
