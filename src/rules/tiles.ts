import { RED_DRAGON } from './redDragon';

/** The 27 suit tiles in rising order: characters, dots, bamboo. */
export const SUIT_TILES: readonly number[] = [10, 20, 30].flatMap((suit) =>
  [1, 2, 3, 4, 5, 6, 7, 8, 9].map((value) => suit + value),
);

export function suitOf(tile: number): number {
  return Math.floor(tile / 10);
}

export function faceOf(tile: number): number {
  return tile % 10;
}

/** Parts a hand into its plain tiles, in their order, and the number of its wild red dragons. */
export function separateWilds(hand: readonly number[]): { plain: number[]; wilds: number } {
  const plain = hand.filter((tile) => tile !== RED_DRAGON);
  return { plain, wilds: hand.length - plain.length };
}
