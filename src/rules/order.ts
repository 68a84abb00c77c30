import { RED_DRAGON } from './redDragon';
import { suitOf } from './tiles';

/** Puts a hand in order, in place: red dragons, the tiles to keep, the tiles of the void suit; each part rising. */
export function sortHand(hand: number[], voidSuit = 0): void {
  const part = (tile: number) => (tile === RED_DRAGON ? 0 : suitOf(tile) === voidSuit ? 2 : 1);
  hand.sort((a, b) => part(a) - part(b) || a - b);
}

/** Shuffles in place, every order as likely as any other. `randomInt` draws from `from` up to but not `to`. */
export function shuffle(tiles: number[], randomInt: (from: number, to: number) => number): void {
  for (let i = tiles.length - 1; i > 0; i--) {
    const j = randomInt(0, i + 1);
    [tiles[i], tiles[j]] = [tiles[j], tiles[i]];
  }
}
