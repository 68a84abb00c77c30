import { RED_DRAGON } from '../redDragon';
import type { groupPatterns } from './groupPatterns';
import type { HuInfo } from './HuInfo';
import { isOneSuit } from './tilePatterns';

const isEveryPlainValue = ({ allCards }: HuInfo, fits: (value: number) => boolean): boolean =>
  allCards.every(({ index, value }) => index === RED_DRAGON || fits(value));

const plainKinds = ({ indexMap }: HuInfo): number => indexMap.size - Number(indexMap.has(RED_DRAGON));

/** Four triplets and a pair. */
const hasFiveKinds = (info: HuInfo): boolean => plainKinds(info) <= 5;

/**
 * What the tiles of a hand must be like if any split of them is to show a pattern. It is asked once, and spares
 * asking hundreds of splits in vain.
 */
export const mayShow: Partial<Record<keyof typeof groupPatterns, (info: HuInfo) => boolean>> = {
  BIAN_ZHANG: ({ target }) => target?.value === 3 || target?.value === 7,
  KAN_ZHANG: ({ target }) => target?.value !== 1 && target?.value !== 9,
  DUI_DUI_PENG: hasFiveKinds,
  SI_AN_KE: hasFiveKinds,
  QUAN_SHUANG_KE: ({ allCards }) => allCards.every(({ value }) => value % 2 === 0),
  SAN_JIE_GAO: isOneSuit,
  SI_JIE_GAO: isOneSuit,
  YI_SE_SHUANG_LONG_HUI: isOneSuit,
  SHI_ER_JIN_CHAI: ({ groups }) => groups.kongs === 3,
  LAO_SHAO_PEI: ({ indexMap }) =>
    [10, 20, 30].some((suit) => {
      const missing = [1, 2, 3, 7, 8, 9].filter((value) => !indexMap.has(suit + value));
      return missing.length <= (indexMap.get(RED_DRAGON) ?? 0);
    }),
  QUAN_DAI_WU: (info) => isEveryPlainValue(info, (value) => value >= 3 && value <= 7),
  QUAN_DAI_YAO: (info) => isEveryPlainValue(info, (value) => value <= 3 || value >= 7),
};
