/** The reminders that the player can be asked to subscribe to. */
export const SubscribeEnum = {
  CHECK_IN: 1,
  PIGGY_BANK: 2,
} as const;
export type SubscribeEnum = (typeof SubscribeEnum)[keyof typeof SubscribeEnum];
