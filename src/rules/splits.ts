import { GroupTypeEnum } from './GroupTypeEnum';
import { hasCompleteSize, isPossibleHand } from './handChecks';
import { RED_DRAGON, toTingTile } from './redDragon';
import { faceOf } from './tiles';

/**
 * Follows the search for splits. A hand with wilds splits in thousands of ways that differ in a group or two,
 * so the search tells which group it takes and which it puts back, and builds no lists.
 */
export interface SplitVisitor {
  /** `start` is the lowest tile of the group; `wilds` says how many wilds stand in it. */
  take(kind: GroupTypeEnum, start: number, wilds: number): void;
  /** Undoes the latest `take`, with the same arguments. */
  putBack(kind: GroupTypeEnum, start: number, wilds: number): void;
  /** The groups taken at this moment are one whole split. */
  complete(): void;
}

/** How many copies of each tile are left, by tile code. */
type Copies = Uint8Array;

const LAST_TILE = 39;
/** The tiles that a run can start with: ones to sevens. */
const startsRun = Array.from(
  { length: LAST_TILE + 1 },
  (_, tile) => tile > 10 && faceOf(tile) >= 1 && faceOf(tile) <= 7,
);
/** The tile that a pair of two wilds is written with. */
const WILD_PAIR = toTingTile(RED_DRAGON);

/**
 * Visits every way in which the tiles and wilds form a complete hand: seven pairs first, then the hands of a
 * pair and groups of three, by rising tile of the pair, a pair of wilds last. Wilds left over when all tiles
 * have a group form none of their own. An incomplete hand has no splits.
 */
export function visitSplits(
  plain: readonly number[],
  wilds: number,
  voidSuit: number,
  visitor: SplitVisitor,
): void {
  if (!hasCompleteSize(plain, wilds) || !isPossibleHand(plain, wilds, voidSuit)) return;
  const copies = countCopies(plain);
  if (plain.length + wilds === 14) visitSevenPairs(copies, wilds, visitor);

  for (let tile = 1; tile <= LAST_TILE; tile++) {
    // A second copy is always used before a wild: the other way round only tells the same pair again.
    const own = Math.min(2, copies[tile]);
    const missing = 2 - own;
    if (own === 0 || missing > wilds) continue;
    copies[tile] -= own;
    visitor.take(GroupTypeEnum.DUI, tile, missing);
    placeTiles(copies, wilds - missing, visitor);
    visitor.putBack(GroupTypeEnum.DUI, tile, missing);
    copies[tile] += own;
  }

  if (wilds >= 2) {
    visitor.take(GroupTypeEnum.DUI, WILD_PAIR, 2);
    placeTiles(copies, wilds - 2, visitor);
    visitor.putBack(GroupTypeEnum.DUI, WILD_PAIR, 2);
  }
}

/** Each odd copy takes a wild, and the wilds that remain pair with each other. */
function visitSevenPairs(copies: Copies, wilds: number, visitor: SplitVisitor): void {
  const pairs: { tile: number; missing: number }[] = [];
  let wildsLeft = wilds;
  for (let tile = 1; tile <= LAST_TILE; tile++) {
    for (let own = copies[tile]; own > 0; own -= 2) {
      const missing = own === 1 ? 1 : 0;
      wildsLeft -= missing;
      pairs.push({ tile, missing });
    }
  }
  if (wildsLeft < 0) return;
  for (; wildsLeft > 0; wildsLeft -= 2) pairs.push({ tile: WILD_PAIR, missing: 0 });

  for (const { tile, missing } of pairs) visitor.take(GroupTypeEnum.DUI, tile, missing);
  visitor.complete();
  for (const { tile, missing } of pairs.reverse()) visitor.putBack(GroupTypeEnum.DUI, tile, missing);
}

/** Visits every way to put the tiles into runs and triplets alone, with no pair. Wilds may be left over. */
export function visitGroups(plain: readonly number[], wilds: number, visitor: SplitVisitor): void {
  if (isPossibleHand(plain, wilds, 0)) placeTiles(countCopies(plain), wilds, visitor);
}

/** Whether a visit comes to any split at all. */
export function findsSplit(visit: (visitor: SplitVisitor) => void): boolean {
  let found = false;
  const ignore = () => {};
  visit({
    take: ignore,
    putBack: ignore,
    complete: () => {
      found = true;
    },
  });
  return found;
}

function countCopies(plain: readonly number[]): Copies {
  const copies = new Uint8Array(LAST_TILE + 1);
  for (const tile of plain) copies[tile]++;
  return copies;
}

/**
 * The lowest tile left must stand in some group: tries each run that it fits into, from the lowest start,
 * then its triplet, and goes on with the tiles that remain.
 */
function placeTiles(copies: Copies, wilds: number, visitor: SplitVisitor, from = 1): void {
  let lowest = from;
  while (lowest <= LAST_TILE && copies[lowest] === 0) lowest++;
  if (lowest > LAST_TILE) {
    visitor.complete();
    return;
  }

  for (let start = lowest - 2; start <= lowest; start++) {
    if (!startsRun[start]) continue;
    const first = copies[start] > 0 ? 1 : 0;
    const second = copies[start + 1] > 0 ? 1 : 0;
    const third = copies[start + 2] > 0 ? 1 : 0;
    const missing = 3 - first - second - third;
    if (missing > wilds) continue;
    copies[start] -= first;
    copies[start + 1] -= second;
    copies[start + 2] -= third;
    visitor.take(GroupTypeEnum.SHUN, start, missing);
    placeTiles(copies, wilds - missing, visitor, lowest);
    visitor.putBack(GroupTypeEnum.SHUN, start, missing);
    copies[start] += first;
    copies[start + 1] += second;
    copies[start + 2] += third;
  }

  const own = Math.min(3, copies[lowest]);
  const missing = 3 - own;
  if (missing > wilds) return;
  copies[lowest] -= own;
  visitor.take(GroupTypeEnum.AN_KE, lowest, missing);
  placeTiles(copies, wilds - missing, visitor, lowest);
  visitor.putBack(GroupTypeEnum.AN_KE, lowest, missing);
  copies[lowest] += own;
}
