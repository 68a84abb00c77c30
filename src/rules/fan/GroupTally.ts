import { GroupTypeEnum } from '../GroupTypeEnum';
import type { SplitVisitor } from '../splits';
import { faceOf } from '../tiles';

/**
 * What the patterns ask about the groups of a hand, as plain counts. A group adds to them when it is taken
 * and takes the same away when it is put back, so the search for splits keeps them right at every step.
 */
export class GroupTally implements Pick<SplitVisitor, 'take' | 'putBack'> {
  pairs = 0;
  /** Triplets of the concealed hand and melded ones; kongs are counted apart. */
  concealedTriplets = 0;
  meldedTriplets = 0;
  kongs = 0;
  /** Runs by the tile they start with, and concealed triplets by their tile. */
  readonly runsFrom = new Uint8Array(40);
  readonly tripletsOf = new Uint8Array(40);
  /** Pairs whose value is not five. */
  pairsWithoutFive = 0;
  /** Groups of any kind that hold no five, and groups that hold neither a one nor a nine. */
  groupsWithoutFive = 0;
  groupsWithoutEnd = 0;

  take(kind: GroupTypeEnum, start: number): void {
    this.count(kind, start, 1);
  }

  putBack(kind: GroupTypeEnum, start: number): void {
    this.count(kind, start, -1);
  }

  private count(kind: GroupTypeEnum, start: number, by: 1 | -1): void {
    const value = faceOf(start);
    if (kind === GroupTypeEnum.SHUN) {
      this.runsFrom[start] += by;
      if (value < 3 || value > 5) this.groupsWithoutFive += by;
      if (value !== 1 && value !== 7) this.groupsWithoutEnd += by;
      return;
    }

    if (value !== 5) this.groupsWithoutFive += by;
    if (value !== 1 && value !== 9) this.groupsWithoutEnd += by;
    if (kind === GroupTypeEnum.DUI) {
      this.pairs += by;
      if (value !== 5) this.pairsWithoutFive += by;
    } else if (kind === GroupTypeEnum.AN_KE) {
      this.concealedTriplets += by;
      this.tripletsOf[start] += by;
    } else if (kind === GroupTypeEnum.MING_KE) {
      this.meldedTriplets += by;
    } else {
      this.kongs += by;
    }
  }
}
