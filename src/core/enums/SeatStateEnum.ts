/** What a seat's state list can hold. There is no 4 and no 5. */
export const SeatStateEnum = {
  /** Nothing special. */
  DEFAULT: 0,
  /** Ting declared from the deal. */
  DI_TING: 1,
  /** Ting. */
  NORMAL_TING: 2,
  /** Has won. */
  HU_PAI: 3,
  /** Heavenly win. */
  TIAN_HU: 6,
  /** Broke, waiting for a recharge. */
  WAIT_RECHARGE: 7,
  /** Gave up, out of the round. */
  GIVE_UP: 8,
  /** Discarded the tile another player won on. */
  DIAN_PAO: 9,
  /** Concealed hand. */
  MENG_QING: 11,
  /** Won on a self-drawn tile. */
  ZI_MO: 10,
} as const;
export type SeatStateEnum = (typeof SeatStateEnum)[keyof typeof SeatStateEnum];
