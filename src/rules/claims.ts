import { PengGangType } from './enums/PengGangType';
import type { Meld } from './Meld';
import { RED_DRAGON } from './redDragon';
import { suitOf } from './tiles';

/*
 * The claims that a seat may make with its concealed hand. Only real copies count: a wild never helps, and the
 * red dragon itself is never claimed. `voidSuit` is the suit that the seat must be rid of, 0 for none.
 */

/** Pung of another seat's discard. */
export function canPung(hand: readonly number[], discard: number, voidSuit = 0): boolean {
  return isClaimable(discard, voidSuit) && copiesOf(hand, discard) >= 2;
}

/** Exposed kong with another seat's discard. */
export function canKong(hand: readonly number[], discard: number, voidSuit = 0): boolean {
  return isClaimable(discard, voidSuit) && copiesOf(hand, discard) >= 3;
}

/** The tiles that the seat can lay down as a concealed kong, in the order of the hand. */
export function concealedKongs(hand: readonly number[], voidSuit = 0): number[] {
  return [...new Set(hand)].filter((tile) => isClaimable(tile, voidSuit) && copiesOf(hand, tile) === 4);
}

/** Whether the tile just drawn, the last of the hand, makes a kong of one of the seat's pungs. */
export function canAddToPung(hand: readonly number[], melds: readonly Meld[], voidSuit = 0): boolean {
  const drawn = hand.at(-1);
  return (
    drawn !== undefined &&
    isClaimable(drawn, voidSuit) &&
    melds.some((meld) => meld.type === PengGangType.PENG && meld.card === drawn)
  );
}

function isClaimable(tile: number, voidSuit: number): boolean {
  return tile !== RED_DRAGON && suitOf(tile) !== voidSuit;
}

function copiesOf(hand: readonly number[], tile: number): number {
  return hand.filter((other) => other === tile).length;
}
