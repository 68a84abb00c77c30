/** The feature that a user-behaviour record is about: hall features from 10001, gift dialogs from 20001. */
export const UserBehaviorCodeEnum = {
  /** Daily check-in. */
  DAILY_CHECK: 10001,
  /** Wealth-god blessing. */
  BAI_CAI_SHEN: 10002,
  /** Lucky turntable. */
  LUCKY_DRAW: 10003,
  /** Bankruptcy feedback. */
  BANKRUPTCY_BACK: 10004,
  /** Desktop shortcut (no caller). */
  DESKTOP: 10005,
  /** Start with a red dragon. */
  START_HONG_ZHONG: 10006,
  /** Enter-room gift. */
  ENTER_ROOM: 20001,
  /** Revive gift. */
  RELIVE: 20002,
  /** Bankruptcy gift. */
  BANKRUPTCY: 20003,
  /** Daily gift. */
  DALIY: 20004,
  /** Come-back gift. */
  COME_BACK: 20005,
  /** First-recharge gift. */
  FIRST_RECHARGE: 20006,
} as const;
export type UserBehaviorCodeEnum = (typeof UserBehaviorCodeEnum)[keyof typeof UserBehaviorCodeEnum];
