import type { FanInfo } from './fan/FanInfo';
import { RED_DRAGON, toTingTile } from './redDragon';
import { readyDiscards, waitsOf } from './waits';

/** One tile that a ready hand waits for. */
export interface TingData {
  /** The tile, a red dragon as 100001. */
  tingCard: number;
  /** What a win on it is worth. */
  fan: FanInfo;
  /** How many copies are still out. */
  leftCount: number;
}

/** A discard that leaves the hand ready, and what the hand then waits for. */
export interface DiscardTingData {
  /** The tile as the hand holds it. */
  chupai: number;
  tingData: TingData[];
}

/** What a ting list needs to know beside the tiles. */
export interface TingOdds {
  /** The worth of a hand that wins on a tile, both with red dragons as 41. */
  fanOf(hand: readonly number[], winningTile: number): FanInfo;
  /** The copies of a tile that are still out; asked with the tile as ting lists write it. */
  leftOf(tingCard: number): number;
}

export function tingList(
  plain: readonly number[],
  wilds: number,
  voidSuit: number,
  odds: TingOdds,
): TingData[] {
  const waits = waitsOf(plain, wilds, voidSuit);
  if (waits.length === 0) return [];
  const hand = [...plain, ...new Array<number>(wilds).fill(RED_DRAGON)];
  return waits.map((tile) => {
    const tingCard = toTingTile(tile);
    return { tingCard, fan: odds.fanOf(hand, tile), leftCount: odds.leftOf(tingCard) };
  });
}

export function discardTingList(
  hand: readonly number[],
  voidSuit: number,
  odds: TingOdds,
): DiscardTingData[] {
  return readyDiscards(hand, voidSuit).map(({ discard, plain, wilds }) => ({
    chupai: discard,
    tingData: tingList(plain, wilds, voidSuit, odds),
  }));
}
