import { isComplete } from './isComplete';
import { RED_DRAGON } from './redDragon';
import { SUIT_TILES, separateWilds } from './tiles';

/**
 * The tiles that complete a ready hand: suit tiles in rising order, then the red dragon (41), which fits
 * wherever anything does. Empty when the hand is not ready. A tile of which no copy is left may be among them.
 */
export function waitsOf(plain: readonly number[], wilds: number, voidSuit = 0): number[] {
  const waits = SUIT_TILES.filter((tile) => isComplete([...plain, tile], wilds, voidSuit));
  return waits.length > 0 ? [...waits, RED_DRAGON] : waits;
}

/** A discard that leaves the hand ready, and the hand that it leaves. */
export interface ReadyDiscard {
  discard: number;
  plain: number[];
  wilds: number;
}

/**
 * The discards that leave a hand of one tile too many ready, in the order of the hand, a red dragon last.
 * Equal tiles that stand side by side are tried once.
 */
export function readyDiscards(hand: readonly number[], voidSuit = 0): ReadyDiscard[] {
  const { plain, wilds } = separateWilds(hand);
  const candidates = plain
    .map((discard, i) => ({ discard, plain: plain.filter((_, other) => other !== i), wilds }))
    .filter(({ discard }, i) => discard !== plain[i - 1]);
  if (wilds > 0) candidates.push({ discard: RED_DRAGON, plain, wilds: wilds - 1 });
  // One more wild stands for the tile still to come.
  return candidates.filter((left) => isComplete(left.plain, left.wilds + 1, voidSuit));
}
