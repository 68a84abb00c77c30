import { SUIT_TILES, suitOf } from './tiles';

const isSuitTile: readonly boolean[] = Array.from({ length: 40 }, (_, tile) => SUIT_TILES.includes(tile));

/**
 * Whether a seat could hold these tiles and win with them: suit tiles only, none of the void suit, no more
 * than 14 with the wilds. Every search asks this first, and so ends soon whatever it is given.
 */
export function isPossibleHand(plain: readonly number[], wilds: number, voidSuit: number): boolean {
  if (wilds < 0 || plain.length + wilds > 14) return false;
  return plain.every((tile) => isSuitTile[tile] && suitOf(tile) !== voidSuit);
}

/** A complete hand is one pair and groups of three: 2, 5, 8, 11 or 14 tiles. */
export function hasCompleteSize(plain: readonly number[], wilds: number): boolean {
  return (plain.length + wilds) % 3 === 2;
}
