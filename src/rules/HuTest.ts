import { CardGroup } from './CardGroup';
import type { GroupTypeEnum } from './GroupTypeEnum';
import { isComplete } from './isComplete';
import { fromTingTile } from './redDragon';
import { findsSplit, type SplitVisitor, visitGroups, visitSplits } from './splits';
import { suitOf } from './tiles';

/** The search for complete hands, with the wilds given as a number apart from the plain tiles. */
export class HuTest {
  /** Whether the tiles and wilds form a complete hand. Sorts the given list. */
  canHuLaizi(plain: number[], wilds: number, voidSuit: number): boolean {
    plain.sort((a, b) => a - b);
    return isComplete(plain, wilds, voidSuit);
  }

  /** Appends every split of a complete hand to `splits`. Sorts the given list. */
  getHuResult(plain: number[], wilds: number, voidSuit: number, splits: CardGroup[][]): void {
    plain.sort((a, b) => a - b);
    visitSplits(plain, wilds, voidSuit, new SplitRecorder(splits));
  }

  /** Whether the tiles and wilds form groups of three only. */
  isPu(plain: readonly number[], wilds: number): boolean {
    return findsSplit((visitor) => visitGroups(plain, wilds, visitor));
  }

  /** Appends the groups so far to `splits`, once for each way to put the tiles into groups of three. */
  isPuResult(
    plain: readonly number[],
    wilds: number,
    groups: readonly CardGroup[],
    splits: CardGroup[][],
  ): void {
    visitGroups(plain, wilds, new SplitRecorder(splits, groups));
  }

  /** A stopwatch for developers, who put what they want timed between its two readings. */
  Test(now: () => number, log: (milliseconds: number) => void): void {
    const start = now();
    log(now() - start);
  }
}

class SplitRecorder implements SplitVisitor {
  readonly #groups: CardGroup[];
  readonly #splits: CardGroup[][];

  constructor(splits: CardGroup[][], groups: readonly CardGroup[] = []) {
    this.#splits = splits;
    this.#groups = [...groups];
  }

  take(kind: GroupTypeEnum, start: number, wilds: number): void {
    this.#groups.push(new CardGroup(start, suitOf(fromTingTile(start)), kind, wilds));
  }

  putBack(): void {
    this.#groups.pop();
  }

  complete(): void {
    this.#splits.push([...this.#groups]);
  }
}
