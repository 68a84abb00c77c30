/**
 * How a call is written:
 * - `claim`, `kong`, `flower`: small, at the seat that calls, in the colour of what it does;
 * - `win`: at the seat, as large as a win deserves; `shout` for the longer ones;
 * - `strike`: light without a word, on the tile that has won;
 * - `pattern`: across the middle of the table;
 * - `opening`, `draw`: the same for the start of a round and for one that nobody wins;
 * - `penalty`: a strip at the seat that pays.
 */
export type Look =
  'claim' | 'kong' | 'flower' | 'win' | 'shout' | 'strike' | 'pattern' | 'opening' | 'draw' | 'penalty';

/** What is called at the table, by the name of the effect. */
export const often = {
  PENG: ['碰', 'claim'],
  GANG: ['杠', 'kong'],
  BU_HUA: ['补花', 'flower'],
  HUA_GANG: ['花杠', 'flower'],
  HU: ['胡', 'win'],
  ZI_MO: ['自摸', 'win'],
  HU_EFFECT: ['', 'strike'],
  QIANG_GANG_HU: ['抢杠胡', 'shout'],
  YI_PAO_DUO_XIANG: ['一炮多响', 'shout'],
  START_GAME: ['开局', 'opening'],
  HUANG_ZHUANG: ['荒庄', 'draw'],
  GANG_SHANG_KAI_HUA: ['杠上开花', 'pattern'],
  MIAO_SHOU_HUI_CHUN: ['妙手回春', 'pattern'],
  HAI_DI_LAO_YUE: ['海底捞月', 'pattern'],
  DI_HU: ['地胡', 'pattern'],
  TIAN_HU: ['天胡', 'pattern'],
  DUI_DUI_HU: ['对对胡', 'pattern'],
  QI_DUI: ['七对', 'pattern'],
  SHUANG_QI_DUI: ['双七对', 'pattern'],
  HUN_YI_SE: ['混一色', 'pattern'],
  QING_YI_SE: ['清一色', 'pattern'],
  WU_HUA_GUO: ['无花果', 'pattern'],
  QUAN_QIU_DU_DIAO: ['全球独钓', 'pattern'],
  YA_JUE: ['压绝', 'pattern'],
  BI_XIA_HU: ['比下胡', 'pattern'],
  TUI_SHUI: ['退税', 'penalty'],
  CHA_HUA_ZHU: ['查花猪', 'penalty'],
  CHA_DA_JIAO: ['查大叫', 'penalty'],
  HU_JIAO_ZHUAN_YI: ['呼叫转移', 'penalty'],
  LIAN_DA_FA_FEN: ['连打罚分', 'penalty'],
  ZHUI_DA_FA_FEN: ['追打罚分', 'penalty'],
} as const satisfies Record<string, readonly [text: string, look: Look]>;

/** Patterns that are seldom won. Their characters are fetched once play has begun. */
export const rare = {
  SHI_BA_LUO_HAN: '十八罗汉',
  SAN_AN_KE: '三暗刻',
  QUAN_DAN: '全单',
  QUAN_SHUANG: '全双',
  WU_XING_BA_GUA: '五行八卦',
  QI_SHOU_JIAO: '起手叫',
  XIA_YU: '下雨',
  GUA_FENG: '刮风',
  QING_YAO_JIU: '清幺九',
  QUAN_SHUANG_KE: '全双刻',
  SAN_JIE_GAO: '三节高',
  SI_JIE_GAO: '四节高',
  YI_SE_SHUANG_LONG_HUI: '一色双龙会',
  SHI_ER_JIN_CHAI: '十二金钗',
  SI_AN_KE: '四暗刻',
  JIU_LIAN_BAO_DENG: '九莲宝灯',
  LV_YI_SE: '绿一色',
  LIU_LIU_DA_SHUN: '六六大顺',
  WU_GU_FENG_DENG: '五谷丰登',
  SI_FANG_LAI_CAI: '四方来财',
  SAN_YANG_KAI_TAI: '三阳开泰',
  SHUANG_XI_LIN_MEN: '双喜临门',
  HAN_YA_XI_FU_JING: '寒鸦栖复惊',
  LIAN_LIU: '连六',
  HONG_ZHONG_JIN_GOU_GOU: '红中金钩钓',
  JIN_RAN_YOU_XU: '井然有序',
  BAI_WAN_SHI: '百万石',
  BAI_CHUAN_HUI: '百川汇',
  QUAN_JIA_TONG: '全家筒',
  XI_XIANG_FENG: '喜相逢',
  YI_SE_SAN_BU_GAO: '一色三步高',
  YI_SE_SI_BU_GAO: '一色四步高',
  TUI_BU_DAO: '推不倒',
  QUAN_QIU_REN: '全求人',
  HONG_ZHONG_START: '红中开局',
} as const;

/** Cards that change what is paid. */
export const cards = { crit: '暴击', shield: '包赔卡' };
