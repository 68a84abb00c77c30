import { CardTypeEnum } from '../../../rules/enums/CardTypeEnum';

/** The suits in the order of their buttons and pictures. */
export const shownSuits: readonly number[] = [CardTypeEnum.WAN, CardTypeEnum.TIAO, CardTypeEnum.TONG];

export const suitNames: Readonly<Record<number, string>> = {
  [CardTypeEnum.WAN]: '万',
  [CardTypeEnum.TIAO]: '条',
  [CardTypeEnum.TONG]: '筒',
};
