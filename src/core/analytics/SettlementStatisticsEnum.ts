/** Named events of the settlement buttons. */
export const SettlementStatisticsEnum = {
  CLICK_RETURN: '结算_返回_点击',
  CLICK_NEXT: '结算_下一局_点击',
  CLICK_GAME_DETAIL: '结算_对局流水详情_点击',
} as const;
export type SettlementStatisticsEnum =
  (typeof SettlementStatisticsEnum)[keyof typeof SettlementStatisticsEnum];
