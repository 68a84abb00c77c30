/** The kinds of score events. */
export const RecordEnum = {
  ERROR: -1,
  XIA_YU: 0,
  GUA_FENG: 1,
  XIA_YU_MING_GANG: 2,
  HUA_GANG: 3,
  ZHUI_DA_FA_FEN: 4,
  LIAN_DA_FA_FEN: 5,
  QIANG_GANG_HU: 6,
  HU: 100,
  ZIMO: 101,
  HU_JIAO_ZHUAN_YI: 200,
  TUI_SHUI: 300,
  CHA_HUA_ZHU: 301,
  CHA_DA_JIAO: 302,
} as const;
/**
 * The union of the listed values alone: 6 and 100 belong to it, while 7 to 99 do not.
 */
export type RecordEnum = (typeof RecordEnum)[keyof typeof RecordEnum];
