import type { HuInfo } from './HuInfo';
import { isOneSuit } from './tilePatterns';

/** The patterns that depend on how the hand is split. They run for every split, so what fails soonest comes first. */
export const groupPatterns = {
  /** Won at the inner end of an outer run: on the three of 123 or the seven of 789. */
  BIAN_ZHANG: ({ target, groups }: HuInfo) => {
    if (target?.value === 3) return groups.runsFrom[target.index - 2] > 0;
    return target?.value === 7 && groups.runsFrom[target.index] > 0;
  },

  /** Won in the middle of a run. */
  KAN_ZHANG: ({ target, groups }: HuInfo) => target !== undefined && groups.runsFrom[target.index - 1] > 0,

  SHUANG_AN_KE: ({ groups }: HuInfo) => groups.concealedTriplets === 2,

  DUI_DUI_PENG: hasFourTriplets,

  SAN_AN_KE: ({ groups }: HuInfo) => groups.concealedTriplets === 3,

  XIAO_QI_DUI: ({ groups }: HuInfo) => groups.pairs === 7,

  SAN_JIE_GAO: (info: HuInfo) => hasNeighbouringTriplets(info, 3),

  QUAN_SHUANG_KE: (info: HuInfo) =>
    hasFourTriplets(info) && info.allCards.every((card) => card.value % 2 === 0),

  LONG_QI_DUI: ({ groups, pengGangList, indexMap }: HuInfo) =>
    groups.pairs >= 7 && !pengGangList?.length && [...indexMap.values()].includes(4),

  /** 123 123 55 789 789. */
  YI_SE_SHUANG_LONG_HUI: (info: HuInfo) => {
    const { runsFrom, pairsWithoutFive } = info.groups;
    return (
      pairsWithoutFive === 0 &&
      runsFrom[11] + runsFrom[21] + runsFrom[31] === 2 &&
      runsFrom[17] + runsFrom[27] + runsFrom[37] === 2 &&
      isOneSuit(info)
    );
  },

  SHI_ER_JIN_CHAI: ({ groups }: HuInfo) => groups.kongs === 3,

  SI_JIE_GAO: (info: HuInfo) => hasNeighbouringTriplets(info, 4),

  QUAN_DAI_WU: ({ groups }: HuInfo) => groups.groupsWithoutFive === 0,

  SI_AN_KE: ({ groups }: HuInfo) => groups.concealedTriplets === 4,

  QUAN_DAI_YAO: ({ groups }: HuInfo) => groups.groupsWithoutEnd === 0,

  LIAN_QI_DUI: ({ groups, indexMap }: HuInfo) =>
    groups.pairs >= 7 && Math.max(...indexMap.keys()) - Math.min(...indexMap.keys()) === 6,

  /** 123 and 789 of one suit. */
  LAO_SHAO_PEI: ({ groups: { runsFrom } }: HuInfo) =>
    (runsFrom[11] > 0 && runsFrom[17] > 0) ||
    (runsFrom[21] > 0 && runsFrom[27] > 0) ||
    (runsFrom[31] > 0 && runsFrom[37] > 0),
};

/** Kongs are no triplets here. */
function hasFourTriplets({ groups }: HuInfo): boolean {
  return groups.concealedTriplets + groups.meldedTriplets === 4;
}

/** Concealed triplets of so many neighbouring values, in a hand of one suit. */
function hasNeighbouringTriplets(info: HuInfo, length: number): boolean {
  const { concealedTriplets, tripletsOf } = info.groups;
  if (concealedTriplets < length || !isOneSuit(info)) return false;
  let row = 0;
  return tripletsOf.some((count) => {
    row = count > 0 ? row + 1 : 0;
    return row === length;
  });
}
