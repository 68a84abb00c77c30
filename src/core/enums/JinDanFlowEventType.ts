/** Why beans changed outside the score events, as analytics reports it. */
export const JinDanFlowEventType = {
  /** A recharge. */
  RECHARGE: '充值',
  /** A reward point (share or video). */
  SHARE_POINT: '分享点',
  /** The table's entry fee. */
  MEN_PIAO: '门票',
  /** A settlement. */
  JIE_SUAN: '结算',
  /** An exchange of diamonds. */
  ZUAN_SHI_EXCHANGE: '钻石兑换',
  /** Information of a round. */
  GAME_INFO: '牌局信息',
} as const;
export type JinDanFlowEventType = (typeof JinDanFlowEventType)[keyof typeof JinDanFlowEventType];
