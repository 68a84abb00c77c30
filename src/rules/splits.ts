import { GroupTypeEnum } from './GroupTypeEnum';
import { hasCompleteSize, isPossibleHand } from './handChecks';
import { RED_DRAGON, toTingTile } from './redDragon';
import { UNITS, wildsForGroups } from './suitNeeds';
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
  /** Groups that share their lowest tile are then taken in one order only, which spares most splits of a wild hand. */
  readonly ignoresOrder?: boolean;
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
  const search = new GroupSearch(copies, visitor);
  if (plain.length + wilds === 14) visitSevenPairs(copies, wilds, visitor);

  for (let tile = 1; tile <= LAST_TILE; tile++) {
    // A second copy is always used before a wild: the other way round only tells the same pair again.
    const own = Math.min(2, copies[tile]);
    const missing = 2 - own;
    if (own === 0 || missing > wilds) continue;
    copies[tile] -= own;
    visitor.take(GroupTypeEnum.DUI, tile, missing);
    search.place(plain.length - own, wilds - missing);
    visitor.putBack(GroupTypeEnum.DUI, tile, missing);
    copies[tile] += own;
  }

  if (wilds >= 2) {
    visitor.take(GroupTypeEnum.DUI, WILD_PAIR, 2);
    search.place(plain.length, wilds - 2);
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
  if (isPossibleHand(plain, wilds, 0))
    new GroupSearch(countCopies(plain), visitor).place(plain.length, wilds);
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

/** The search for groups of three. It takes its tiles out of the copies, and leaves them as they were. */
class GroupSearch {
  constructor(
    private readonly copies: Copies,
    private readonly visitor: SplitVisitor,
  ) {}

  /**
   * The lowest of the tiles that are left must stand in some group: tries each run that it fits into, from the
   * lowest start, then its triplet, and goes on with the tiles that remain. A group is not taken when the rest
   * of its suit would need more wilds than there are.
   *
   * @param from the lowest tile of the group before
   * @param firstRun where the runs begin that another copy of that tile has yet to be tried in
   * @param begun the arrangement of what is left of that tile's suit
   */
  place(left: number, wilds: number, from = 1, firstRun = 0, begun = 0): void {
    const { copies, visitor } = this;
    if (left === 0) {
      visitor.complete();
      return;
    }
    let lowest = from;
    while (copies[lowest] === 0) lowest++;

    const value = faceOf(lowest);
    const suit = begun === 0 ? arrangementFrom(copies, lowest) : begun;
    const isAgain = lowest === from && visitor.ignoresOrder;
    for (let start = Math.max(lowest - 2, isAgain ? firstRun : 0); start <= lowest; start++) {
      if (!startsRun[start]) continue;
      const first = copies[start] > 0 ? 1 : 0;
      const second = copies[start + 1] > 0 ? 1 : 0;
      const third = copies[start + 2] > 0 ? 1 : 0;
      const missing = 3 - first - second - third;
      const at = value + start - lowest;
      const rest = suit - first * UNITS[at] - second * UNITS[at + 1] - third * UNITS[at + 2];
      if (missing > wilds || missing + wildsFor(rest) > wilds) continue;
      copies[start] -= first;
      copies[start + 1] -= second;
      copies[start + 2] -= third;
      visitor.take(GroupTypeEnum.SHUN, start, missing);
      this.place(left - 3 + missing, wilds - missing, lowest, start, rest);
      visitor.putBack(GroupTypeEnum.SHUN, start, missing);
      copies[start] += first;
      copies[start + 1] += second;
      copies[start + 2] += third;
    }

    const own = Math.min(3, copies[lowest]);
    const missing = 3 - own;
    const rest = suit - own * UNITS[value];
    if (missing + wildsFor(rest) > wilds) return;
    copies[lowest] -= own;
    visitor.take(GroupTypeEnum.AN_KE, lowest, missing);
    this.place(left - own, wilds - missing, lowest, lowest + 1, rest);
    visitor.putBack(GroupTypeEnum.AN_KE, lowest, missing);
    copies[lowest] += own;
  }
}

/** Of a suit, from its lowest tile on. Not a number with the fifth copy of a tile, which ting lists also try. */
function arrangementFrom(copies: Copies, lowest: number): number {
  let suit = 0;
  for (let tile = lowest, value = faceOf(lowest); value <= 9; tile++, value++) {
    suit += copies[tile] > 4 ? Number.NaN : copies[tile] * UNITS[value];
  }
  return suit;
}

/** 0 where the tables cannot tell. */
const wildsFor = (suit: number): number => (suit > 0 ? wildsForGroups(suit) : 0);
