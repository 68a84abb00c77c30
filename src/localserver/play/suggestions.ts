/*
 * Works out which tiles to swap and which suit to do without, both from the suits ordered by
 * length, and tells whether a seat has made these two choices. Tiles outside the three suits are
 * not counted.
 */
import { CardTypeEnum } from '../../rules/enums/CardTypeEnum';
import { suitOf } from '../../rules/tiles';
import type { LSSeatData } from '../LSSeatData';
import { takeOut } from './hand';

export const SWAPPED = 3;
/** Of two that are equally good, the earlier one is suggested. */
export const SUITS: readonly CardTypeEnum[] = [CardTypeEnum.WAN, CardTypeEnum.TONG, CardTypeEnum.TIAO];

function shortestFirst(hand: readonly number[]) {
  const suits = SUITS.map((suit) => ({ suit, tiles: hand.filter((tile) => suitOf(tile) === suit) }));
  return suits.sort((a, b) => a.tiles.length - b.tiles.length);
}

/** The first tiles of the shortest suit that has enough. */
export function suggestSwap(hand: readonly number[]): number[] {
  // With suits of 2, 5 and 6 tiles, the 2 are too few, so the first three of the 5 are suggested.
  const suit = shortestFirst(hand).find(({ tiles }) => tiles.length >= SWAPPED);
  return suit?.tiles.slice(0, SWAPPED) ?? [];
}

/**
 * A suit with no tiles at all is the shortest, and so wins here.
 */
export const suggestVoidSuit = (hand: readonly number[]): CardTypeEnum => shortestFirst(hand)[0].suit;

export const hasSetAside = ({ exchangeCards }: LSSeatData): boolean => exchangeCards.length === SWAPPED;

/**
 * The tiles must be in the hand: takeOut passes over one that is missing, but exchangeCards would
 * still list it.
 */
export function setAside(seat: LSSeatData, tiles: readonly number[]): void {
  seat.exchangeCards = [...tiles];
  takeOut(seat, tiles);
}

export const hasVoidSuit = ({ queType }: LSSeatData): boolean => SUITS.includes(queType);
