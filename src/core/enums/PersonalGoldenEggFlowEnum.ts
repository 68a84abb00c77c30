/** Why the player's own beans changed during a round, as analytics reports it. */
export const PersonalGoldenEggFlowEnum = {
  HU: '胡',
  XIA_YU: '下雨_暗杠',
  GANG: '杠',
  ZI_MO: '自摸',
  HU_JIAO_ZHUAN_YI: '呼叫转移',
  TUI_SHUI: '退税',
  CHA_HUA_ZHU: '查花猪',
  CHA_DA_JIAO: '查大叫',
  HUA_GANG: '花杠',
  FA_FENG: '罚分',
} as const;
export type PersonalGoldenEggFlowEnum =
  (typeof PersonalGoldenEggFlowEnum)[keyof typeof PersonalGoldenEggFlowEnum];
