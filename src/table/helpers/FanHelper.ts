import { type FanInfo, priceOf } from '../../rules/fan/FanInfo';
import type { HuInfo } from '../../rules/fan/HuInfo';
import { patterns, patternsOfHand, patternsOfSplit } from '../../rules/fan/patterns';
import type { Meld } from '../../rules/Meld';
import { configuredCount } from './configuredCount';

/** What a win is worth. Each pattern's test is a member too, under the pattern's name. */
export interface IFanHelper extends Patterns {
  /** The worth of a hand, red dragons as 41, that wins on a tile. Every split of the hand adds its patterns. */
  checkFan(
    hand: readonly number[],
    winningTile: number,
    melds: readonly Meld[] | undefined,
    voidSuit: number,
    isSelfDrawn?: boolean,
  ): FanInfo;
  /** The codes of the patterns that one split shows. */
  getFan(info: HuInfo): number[];
}

type Patterns = typeof patterns;
const PatternTests = class {} as new () => Patterns;
Object.assign(PatternTests.prototype, patterns);

export class FanHelper extends PatternTests implements IFanHelper {
  /** A self-drawn win is worth the same. */
  checkFan(
    hand: readonly number[],
    winningTile: number,
    melds: readonly Meld[] | undefined,
    voidSuit: number,
    _isSelfDrawn = false,
  ): FanInfo {
    return priceOf(patternsOfHand(hand, winningTile, melds, voidSuit), configuredCount);
  }

  getFan(info: HuInfo): number[] {
    return patternsOfSplit(info);
  }
}
