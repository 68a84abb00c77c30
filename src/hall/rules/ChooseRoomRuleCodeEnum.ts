/** The sets of rules that the dialogs explain. */
export const ChooseRoomRuleCodeEnum = {
  LIU_HONG_ZHONG: 1,
  SI_HONG_ZHONG: 2,
  WU_HONG_ZHONG: 3,
} as const;
export type ChooseRoomRuleCodeEnum = (typeof ChooseRoomRuleCodeEnum)[keyof typeof ChooseRoomRuleCodeEnum];
