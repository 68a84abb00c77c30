import { HuTypeEnum as Hu } from './enums/HuTypeEnum';

/** How a hand was won, as opposed to what it shows. */
const winWays: ReadonlySet<number> = new Set([
  Hu.GANG_SHANG_KAI_HUA,
  Hu.MIAO_SHOU_HUI_CHUN,
  Hu.HAI_DI_LAO_YUE,
  Hu.DI_HU,
  Hu.YI_PAO_DUO_XIANG,
  Hu.TIAN_HU,
]);

/** The patterns that have an effect of their own. */
const handPatterns: ReadonlySet<number> = new Set([
  Hu.SHI_BA_LUO_HAN,
  Hu.QING_YI_SE,
  Hu.SAN_AN_KE,
  Hu.QUAN_DAN,
  Hu.QUAN_SHUANG,
  Hu.WU_XING_BA_GUA,
  Hu.BI_XIA_HU,
  Hu.DUI_DUI_HU,
  Hu.HUANG_ZHUANG,
  Hu.HUN_YI_SE,
  Hu.QI_DUI,
  Hu.QUAN_QIU_DU_DIAO,
  Hu.SHUANG_QI_DUI,
  Hu.WU_HUA_GUO,
  Hu.YA_JUE,
  Hu.QI_SHOU_JIAO,
  Hu.XIAO_GANG_KAI_HUA,
  Hu.DA_GANG_KAI_HUA,
  Hu.PING_HU,
]);

/** The codes of a score event that say how the hand was won, and those of the patterns it shows, each in order. */
export function separateWinWays(codes: readonly number[]): [winWays: number[], handPatterns: number[]] {
  return [codes.filter((code) => winWays.has(code)), codes.filter((code) => handPatterns.has(code))];
}
