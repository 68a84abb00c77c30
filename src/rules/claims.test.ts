/*
 * Runs the claim checks on small hands written as bare tile codes, with the expected answer beside
 * each. The tables for pungs and exposed kongs pair a hand that passes with near misses that break
 * one condition: the void suit, too few real copies, or a red dragon. Concealed kongs and added
 * kongs follow with separate hands.
 */
import { describe, expect, it } from 'vitest';
import { canAddToPung, canKong, canPung, concealedKongs } from './claims';
import { CardTypeEnum } from './enums/CardTypeEnum';
import { PengGangType } from './enums/PengGangType';

const { WAN, TIAO } = CardTypeEnum;

describe('claims', () => {
  it.each([
    ['two copies', [41, 11, 11, 31], 11, TIAO, true],
    ['the void suit', [41, 11, 11, 31], 11, WAN, false],
    ['one copy and wilds', [41, 41, 11, 31], 11, TIAO, false],
    ['red dragons', [41, 41, 41], 41, TIAO, false],
    ['an empty hand', [], 11, TIAO, false],
  ])('a pung with %s', (_, hand, discard, voidSuit, expected) => {
    expect(canPung(hand, discard, voidSuit)).toBe(expected);
  });

  it.each([
    ['three copies', [11, 11, 11, 31], 11, TIAO, true],
    ['the void suit', [11, 11, 11, 31], 11, WAN, false],
    ['two copies and a wild', [11, 11, 41], 11, TIAO, false],
    ['four copies of another tile', [11, 11, 11, 11, 33], 12, TIAO, false],
    ['red dragons', [41, 41, 41], 41, TIAO, false],
  ])('an exposed kong with %s', (_, hand, discard, voidSuit, expected) => {
    expect(canKong(hand, discard, voidSuit)).toBe(expected);
  });

  it('concealed kongs, in the order of the hand', () => {
    const hand = [12, 11, 41, 41, 12, 12, 11, 11, 11, 12, 41, 41, 31];
    // The order comes from first appearance: 12 stands before 11 in the hand. All four 41s are
    // there too, yet a red dragon is not claimable.
    expect(concealedKongs(hand, TIAO)).toEqual([12, 11]);
    expect(concealedKongs(hand, WAN)).toEqual([]);
  });

  it('a pung becomes a kong only with the tile just drawn', () => {
    const pung = { type: PengGangType.PENG, card: 15 };
    expect(canAddToPung([23, 24, 15], [{ type: PengGangType.PENG, card: 16 }, pung])).toBe(true);
    expect(canAddToPung([23, 24, 15], [pung], WAN)).toBe(false);
    // The seat holds 15, but the last tile is 24, and only that one counts as drawn.
    expect(canAddToPung([15, 23, 24], [pung])).toBe(false);
    expect(canAddToPung([23, 24, 15], [{ type: PengGangType.GANG_MING, card: 15 }])).toBe(false);
    expect(canAddToPung([], [pung])).toBe(false);
  });
});
