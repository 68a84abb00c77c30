import { CardData } from '../../rules/CardData';
import type { CardGroup } from '../../rules/CardGroup';
import { type FanInfo, priceOf } from '../../rules/fan/FanInfo';
import { HuInfo } from '../../rules/fan/HuInfo';
import { patterns, patternsOfHand, patternsOfSplit } from '../../rules/fan/patterns';
import { HuTest } from '../../rules/HuTest';
import type { Meld } from '../../rules/Meld';
import { separateWilds } from '../../rules/tiles';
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
    const codes = this.#isUntouched
      ? patternsOfHand(hand, winningTile, melds, voidSuit)
      : this.#askEachSplit(hand, winningTile, melds, voidSuit);
    return priceOf(codes, configuredCount);
  }

  getFan(info: HuInfo): number[] {
    return patternsOfSplit(info, this);
  }

  /** No script has replaced a member, so the search may take its short cuts past them. */
  get #isUntouched(): boolean {
    return this.getFan === getFan && names.every((name) => this[name] === patterns[name]);
  }

  #askEachSplit(
    hand: readonly number[],
    tile: number,
    melds: readonly Meld[] | undefined,
    voidSuit: number,
  ): number[] {
    const { plain, wilds } = separateWilds([...hand, tile]);
    const splits: CardGroup[][] = [];
    new HuTest().getHuResult(plain, wilds, voidSuit, splits);
    const cards = hand.map((held) => new CardData(held));
    return [
      ...new Set(splits.flatMap((split) => this.getFan(new HuInfo(cards, new CardData(tile), melds, split)))),
    ];
  }
}

const { getFan } = FanHelper.prototype;
const names = Object.keys(patterns) as (keyof Patterns)[];
