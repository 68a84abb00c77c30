import { hasCompleteSize, isPossibleHand } from './handChecks';
import { findsSplit, visitSplits } from './splits';
import { copiesIn, UNITS, wildsForGroups, wildsForGroupsAndPair } from './suitNeeds';
import { faceOf, suitOf } from './tiles';

/**
 * Whether the plain tiles and so many wilds form a complete hand: one pair and groups of three, or seven
 * pairs. `voidSuit` is the suit that the seat must be rid of first, 0 for none.
 */
export function isComplete(plain: readonly number[], wilds: number, voidSuit = 0): boolean {
  if (!hasCompleteSize(plain, wilds) || !isPossibleHand(plain, wilds, voidSuit)) return false;

  const suits = [0, 0, 0, 0];
  let oddTiles = 0;
  for (const tile of plain) {
    const suit = suitOf(tile);
    const value = faceOf(tile);
    const copies = copiesIn(suits[suit], value);
    // Ting lists also try the fifth copy of a tile. That is too rare to have a place in the tables.
    if (copies === 4) return findsSplit((visitor) => visitSplits(plain, wilds, voidSuit, visitor));
    suits[suit] += UNITS[value];
    oddTiles += copies % 2 === 0 ? 1 : -1;
  }

  if (plain.length + wilds === 14 && oddTiles <= wilds) return true; // seven pairs
  return wildsForHand(suits[1], suits[2], suits[3]) <= wilds;
}

/** The fewest wilds that complete the three suits. Spare wilds come in threes and are a group themselves. */
function wildsForHand(characters: number, dots: number, bamboo: number): number {
  const a = wildsForGroups(characters);
  const b = wildsForGroups(dots);
  const c = wildsForGroups(bamboo);
  return Math.min(
    wildsForGroupsAndPair(characters) + b + c,
    a + wildsForGroupsAndPair(dots) + c,
    a + b + wildsForGroupsAndPair(bamboo),
  );
}
