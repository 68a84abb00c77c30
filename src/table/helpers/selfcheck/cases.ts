/*
 * These are the fixed questions for the claim, win and discard rules, kept as plain data that
 * `CardHelpTest` walks through. In a hand, m, p and s stand for the tens 1, 2 and 3 and z for the
 * wild 41, so m1 is 11 and s9 is 39.
 */
import { CardTypeEnum } from '../../../rules/enums/CardTypeEnum';
import { PengGangType } from '../../../rules/enums/PengGangType';
import type { Meld } from '../../../rules/Meld';

const { WAN, TONG, TIAO } = CardTypeEnum;

/** Hands are written as `readTiles` reads them. */
export type YesOrNoCase = [hand: string, tile: number, voidSuit: number, expected: boolean];

/**
 * Wilds do not help here: two m1 and a wild make no kong with 11, and neither do three wilds with
 * a discarded 41.
 */
export const exposedKongCases: YesOrNoCase[] = [
  ['m111 s234', 11, TONG, true],
  ['m15 s9999', 39, TONG, true],
  ['m11 s234', 11, TONG, false],
  ['m11 s234 z', 11, TONG, false],
  ['m111 s234', 11, WAN, false],
  ['m111 s234', 12, TONG, false],
  ['m1 zzz', 41, TONG, false],
];

export const concealedKongCases: [hand: string, voidSuit: number][] = [
  ['m1111 s2', TONG],
  ['m1111 s2222', TONG],
  ['m1111 p2222 s3333 m45', TONG],
  ['m1111 s2', WAN],
  ['m111 s22', TONG],
  ['m111 s2 z', TONG],
  ['m1 zzzz', TONG],
  ['m999 s5 m9', TONG],
  ['p5555 m123 s789 m9', TIAO],
];

/**
 * The tile must be there twice without wilds, and not in the void suit.
 */
export const pungCases: YesOrNoCase[] = [
  ['m11 s23', 11, TONG, true],
  ['m111 s2', 11, TONG, true],
  ['m1 s99 z', 39, TONG, true],
  ['p55 s23', 25, TIAO, true],
  ['m5 s23 m5', 15, TONG, true],
  ['m1 s234', 11, TONG, false],
  ['m1 s23 z', 11, TONG, false],
  ['m12 zz', 13, TONG, false],
  ['m12 zz', 41, TONG, false],
  ['m11 s23', 11, WAN, false],
  ['m11 s23', 31, TONG, false],
  ['m1', 11, TONG, false],
];

/** The tile is only logged. */
export const winCases: YesOrNoCase[] = [
  ['m123567 s23456799', 17, TONG, true],
  ['m113355 s22446699', 39, TONG, true],
  ['m135 s234567999 zz', 15, TONG, true],
  ['m1 z', 11, TONG, true],
  ['m123567 s23456799', 17, WAN, false],
  ['m123568 s23456799', 18, TONG, false],
];

/**
 * The second hand has eight tiles, and its two kongs count as three each: 8 + 2 × 3 = 14. All
 * eight are of the void suit, so its list is empty.
 */
export const discardCases: [hand: number[], voidSuit: number, melds: Meld[]][] = [
  [[24, 24, 24, 25, 26, 27, 28, 28, 32, 32, 34, 38, 38, 28], WAN, []],
  [[31, 31, 32, 33, 34, 34, 36, 34], TIAO, [11, 25].map((card) => ({ type: PengGangType.GANG_MING, card }))],
];
