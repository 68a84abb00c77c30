/** What the user did with a feature. */
export const UserBehaviorTypeEnum = {
  SHOW: 1,
  CLICK: 2,
  RECEIVE: 3,
  HIDE: 4,
  ICON_CLICK: 5,
} as const;
export type UserBehaviorTypeEnum = (typeof UserBehaviorTypeEnum)[keyof typeof UserBehaviorTypeEnum];
