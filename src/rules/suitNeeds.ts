/**
 * How many wilds one suit needs. No group crosses suits, so a hand is judged suit by suit, and what was
 * found out about an arrangement of one suit is remembered for every later hand that holds it.
 *
 * An arrangement is one number: in base 5, a digit for each face value says how many copies are held.
 */

/** What one copy of each face value, 1 to 9, adds to an arrangement. */
export const UNITS: readonly number[] = [0, 1, 5, 25, 125, 625, 3125, 15625, 78125, 390625];
const ARRANGEMENTS = 5 ** 9;

const forGroups = new Uint8Array(ARRANGEMENTS);
const forGroupsAndPair = new Uint8Array(ARRANGEMENTS);

/** The fewest wilds with which all tiles of the suit stand in runs and triplets. */
export function wildsForGroups(suit: number): number {
  const known = forGroups[suit];
  if (known > 0) return known - 1;
  const wilds = searchGroups(suit);
  forGroups[suit] = wilds + 1;
  return wilds;
}

/** The same with one pair besides, which may be made of two wilds. */
export function wildsForGroupsAndPair(suit: number): number {
  const known = forGroupsAndPair[suit];
  if (known > 0) return known - 1;
  let fewest = wildsForGroups(suit) + 2;
  for (let value = 1; value <= 9; value++) {
    const tiles = Math.min(2, copiesIn(suit, value));
    if (tiles > 0) fewest = Math.min(fewest, 2 - tiles + wildsForGroups(suit - tiles * UNITS[value]));
  }
  forGroupsAndPair[suit] = fewest + 1;
  return fewest;
}

/** The lowest tile must stand in some group: tries each one that it can stand in. */
function searchGroups(suit: number): number {
  if (suit === 0) return 0;
  let lowest = 1;
  while (copiesIn(suit, lowest) === 0) lowest++;

  const tiles = Math.min(3, copiesIn(suit, lowest));
  let fewest = 3 - tiles + wildsForGroups(suit - tiles * UNITS[lowest]);
  for (let start = Math.max(1, lowest - 2); start <= Math.min(7, lowest); start++) {
    let rest = suit;
    let missing = 0;
    for (let value = start; value < start + 3; value++) {
      if (copiesIn(suit, value) > 0) rest -= UNITS[value];
      else missing++;
    }
    fewest = Math.min(fewest, missing + wildsForGroups(rest));
  }
  return fewest;
}

/** How many copies of a face value an arrangement holds. */
export function copiesIn(suit: number, value: number): number {
  return Math.floor(suit / UNITS[value]) % 5;
}
