/**
 * Props and currencies in the player's assets, rewards and offers.
 * Their names, descriptions and icons stand in `config/PropConfig`.
 */
export const PropCodeEnum = {
  /** None. */
  DEFAULT: -1,
  /** Beans, the currency played for. */
  GOLDEN_EGG: 1,
  /** Diamonds. */
  ZUAN_SHI: 2,
  /** Lucky turntable draw. */
  TURN_TABLE: 3,
  /** Unlimited loss cover. */
  SHILED: 4,
  /** Loss-cover card. */
  SHIELD_CARD: 5,
  /** Red-dragon card, novice room. */
  LAI_ZI_FU_CARD_XIN_SHOU: 6,
  /** Red-dragon card, common room. */
  LAI_ZI_FU_CARD_PING_MING: 7,
  /** Red-dragon card, expert room. */
  LAI_ZI_FU_CARD_GAO_SHOU: 8,
  /** Red-dragon card, master room. */
  LAI_ZI_FU_CARD_DA_SHI: 9,
  /** Red-dragon card, grandmaster room. */
  LAI_ZI_FU_CARD_ZONG_SHI: 10,
  /** Red-dragon card, king room. */
  LAI_ZI_FU_CARD_WANG_ZHE: 11,
  /** Critical hit. */
  BAO_JI_KA: 12,
  /** Magic card for 30 days. */
  MAGIC_CARD_30: 13,
  /** Permanent magic card. */
  MAGIC_CARD_PERMANENT: 14,
  /** Magic card. */
  MAGIC_CARD_1: 18,
  /** Critical-hit card. */
  CRIT_CARD: 19,
  /** Revive card. */
  REVIVE_CARD: 20,
  /** Super double card. */
  CHAO_JI_JIA_BEI_KA: 21,
  /** VIP experience. */
  VIP: 23,
  /** Nail decoration of the hand. */
  NAIL: 4200,
  /** Card back. */
  CARD_BACK: 4201,
} as const;
export type PropCodeEnum = (typeof PropCodeEnum)[keyof typeof PropCodeEnum];
