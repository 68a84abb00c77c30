import { TableEffectTypeEnum as Effect } from '../../core/enums/TableEffectTypeEnum';

/** How long the animation of a table effect is, in seconds; 2 for the kinds that are not named. */
const lengths: Readonly<Record<number, number>> = {
  [Effect.HU]: 0.95,
  [Effect.ZI_MO]: 0.96,
  [Effect.XIA_YU]: 1,
  [Effect.QIANG_GANG_HU]: 1.16,
  [Effect.WU_XING_BA_GUA]: 1.3,
  [Effect.QUAN_SHUANG_KE]: 1.47,
  [Effect.SCORE]: 1.5,
  [Effect.SI_JIE_GAO]: 1.6,
  [Effect.YI_SE_SHUANG_LONG_HUI]: 1.6,
  [Effect.SAN_AN_KE]: 1.6,
  [Effect.LIAN_DA_FA_FEN]: 1.6,
  [Effect.ZHUI_DA_FA_FEN]: 1.6,
  [Effect.SAN_JIE_GAO]: 1.62,
  [Effect.QING_YAO_JIU]: 1.67,
  [Effect.GUA_FENG]: 1.68,
  [Effect.HAI_DI_LAO_YUE]: 1.68,
  [Effect.GANG_SHANG_KAI_HUA]: 1.69,
  [Effect.YI_PAO_DUO_XIANG]: 1.7,
  [Effect.JIU_LIAN_BAO_DENG]: 1.7,
  [Effect.MIAO_SHOU_HUI_CHUN]: 1.7,
  [Effect.QI_SHOU_JIAO]: 1.8,
  [Effect.QING_YI_SE]: 1.81,
  [Effect.TIAN_HU]: 2.23,
};

const PLAYBACK_SPEED = 2.5;

/** How long a table effect plays, in whole milliseconds. */
export function effectTime(kind: number | undefined): number {
  const seconds = lengths[kind ?? 0] ?? 2;
  return Math.round((1000 * seconds) / PLAYBACK_SPEED);
}
