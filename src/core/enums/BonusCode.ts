/**
 * Reward points: where a reward can be taken by an ad or a share.
 * Room levels in the names: XIN_SHOU novice, PING_MIN common, GAO_SHOU expert, DA_SHI master,
 * ZONG_SHI grandmaster, WANG_ZHE king, DIAN_FENG peak.
 * Five members share the value 0, so a code of 0 does not tell them apart.
 */
export const BonusCode = {
  /** None (shares that carry no reward). */
  DEFAULT: 0,
  /** Invitation from a room. */
  ROOM_INVITE: 1,
  /** The host's own share menu (top right). */
  RIGHT_UP: 4,
  /** Test point answered by the offline table's bonus stub. */
  TEST_VIDEO: 13,
  /** Test point answered by the offline table's bonus stub. */
  TEST_SHARE: 14,
  /** Reward of the customer-service conversation. */
  CUSTOMER_AWARD: 15,
  /** Free beans in the hall. */
  FREE_JIN_DOU: 1003,
  /** Hall bankruptcy feedback. */
  HALL_BANKRUPTCY_FEEDBACK: 1004,
  /** Relief during a round, novice room. */
  ROOM_RELIEF_XIN_SHOU: 1005,
  /** Relief during a round, common room. */
  ROOM_RELIEF_PING_MIN: 1006,
  /** Relief during a round, expert room. */
  ROOM_RELIEF_GAO_SHOU: 1007,
  /** Relief during a round, master room. */
  ROOM_RELIEF_DA_SHI: 1008,
  /** Relief during a round, grandmaster room. */
  ROOM_RELIEF_ZONG_SHI: 1013,
  /** Relief during a round, king room. */
  ROOM_RELIEF_WANG_ZHE: 1014,
  /** Relief during a round, peak room. */
  ROOM_RELIEF_DIAN_FENG: 1017,
  /** Relief at the settlement, novice room. */
  ROOM_RELIEF_SETTLEMENT_XIN_SHOU: 1009,
  /** Relief at the settlement, common room. */
  ROOM_RELIEF_SETTLEMENT_PING_MIN: 1010,
  /** Relief at the settlement, expert room. */
  ROOM_RELIEF_SETTLEMENT_GAO_SHOU: 1011,
  /** Relief at the settlement, master room. */
  ROOM_RELIEF_SETTLEMENT_DA_SHI: 1012,
  /** Relief at the settlement, grandmaster room. */
  ROOM_RELIEF_SETTLEMENT_ZONG_SHI: 1015,
  /** Relief at the settlement, king room. */
  ROOM_RELIEF_SETTLEMENT_WANG_ZHE: 1016,
  /** Relief at the settlement, peak room. */
  ROOM_RELIEF_SETTLEMENT_DIAN_FENG: 1018,
  /** Daily check-in. */
  CHECK_IN: 3001,
  /** Newcomer check-in. */
  NEW_COMER_CHECK_IN: 3002,
  /** Round without losing. */
  GAME_WITHOUT_LOSING: 4001,
  /** Benefit (beans for a broke player). */
  BENEFIT: 5001,
  /** Complete victory. */
  COMPLETE_VICTORY: 6001,
  /** Lucky critical hit. */
  LUCKY_CRIT: 6002,
  /** Second currency for an ad in the iOS store. */
  IOS_STORE_AD_SECOND_MONEY: 1020,
  /** Second currency for a share in the iOS store. */
  IOS_STORE_SHARE_SECOND_MONEY: 1021,
  /** Red-dragon card. */
  HONG_ZHONG_CARD: 99999,
  /** Polite invitation. */
  POLITE_INVITATION: 99998,
  /** The hall's lucky turntable. */
  HALL_LUCK_TURN_TABLE: 99997,
  /** Paying respects to the god of wealth. */
  BAI_CAI_SHEN: 1200,
  /** Round task. */
  ROUND_TASK: 1300,
  /** Critical-hit card (same value as DEFAULT). */
  BAO_JI_KA: 0,
  /** Win-shield card (same value as DEFAULT). */
  HU_DUN_KA: 0,
  /** Revive card (same value as DEFAULT). */
  FU_HUO_KA: 0,
  /** Super double card (same value as DEFAULT). */
  CHAO_JI_JIA_BEI_KA: 0,
} as const;
export type BonusCode = (typeof BonusCode)[keyof typeof BonusCode];
