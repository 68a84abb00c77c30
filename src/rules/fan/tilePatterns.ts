import type { CardData } from '../CardData';
import { PengGangType } from '../enums/PengGangType';
import type { Meld } from '../Meld';
import type { HuInfo } from './HuInfo';

/** The patterns that show in the tiles and melds alone, however the hand is split. */
export const tilePatterns = {
  DAI_GEN: (info: HuInfo) => kongs(info).length > 0,

  XIAO_YU_5: (info: HuInfo) => info.allCards.every((card) => card.value < 5),

  DA_YU_5: (info: HuInfo) => info.allCards.every((card) => card.value > 5),

  SHUANG_MING_GANG: (info: HuInfo) =>
    kongs(info).filter((meld) => meld.type === PengGangType.GANG_MING).length === 2,

  MEN_QING: (info: HuInfo) => !info.pengGangList?.length,

  DUAN_YAO_JIU: (info: HuInfo) => !info.allCards.some(isEnd),

  JIN_GOU_DIAO: (info: HuInfo) => info.handCards.length === 1,

  /** One to nine of one suit. */
  QING_LONG: ({ indexMap }: HuInfo) =>
    [10, 20, 30].some((suit) => ONE_TO_NINE.every((value) => indexMap.has(suit + value))),

  QING_YI_SE: isOneSuit,

  JIU_LIAN_BAO_DENG: (info: HuInfo) =>
    isOneSuit(info) &&
    info.handCards
      .map((card) => card.value)
      .sort((a, b) => a - b)
      .every((value, i) => value === NINE_GATES[i]),

  SHI_BA_LUO_HAN: (info: HuInfo) => info.pengGangList?.length === 4 && kongs(info).length === 4,

  QING_YAO_JIU: (info: HuInfo) => info.allCards.every(isEnd),
};

const ONE_TO_NINE = [1, 2, 3, 4, 5, 6, 7, 8, 9];
const NINE_GATES = [1, 1, 1, 2, 3, 4, 5, 6, 7, 8, 9, 9, 9];

/** The wild red dragon is a suit of its own here, so a hand that holds one is never of one suit. */
export function isOneSuit({ allCards }: HuInfo): boolean {
  return allCards.every((card) => card.type === allCards[0].type);
}

function isEnd(card: CardData): boolean {
  return card.value === 1 || card.value === 9;
}

function kongs({ pengGangList = [] }: HuInfo): Meld[] {
  return pengGangList.filter(({ type }) => type === PengGangType.GANG_AN || type === PengGangType.GANG_MING);
}
