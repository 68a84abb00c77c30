import { HuTest } from '../../rules/HuTest';
import type { Meld } from '../../rules/Meld';
import { separateWilds } from '../../rules/tiles';
import {
  type DiscardTingData,
  discardTingList,
  type TingData,
  type TingOdds,
  tingList,
} from '../../rules/tingList';
import { tableQueries } from './tableQueries';

/** Wins and ting lists of whole hands, which hold the red dragons as 41. */
export interface IHuHelper {
  /** Whether the hand is complete. */
  checkHu(hand: readonly number[], voidSuit: number): boolean;
  /** For a hand of one tile too many: the discards that leave it ready, each with what it then waits for. */
  getDiscardTingList(hand: readonly number[], voidSuit: number, melds: readonly Meld[]): DiscardTingData[];
  /** What a ready hand waits for. Copies left are counted in the given round record, else in the current one. */
  getTingList(
    hand: readonly number[],
    voidSuit: number,
    melds: readonly Meld[],
    gameData?: object,
  ): TingData[];
  getTingListWithLaizi(
    plain: readonly number[],
    wilds: number,
    melds: readonly Meld[],
    voidSuit: number,
    gameData?: object,
  ): TingData[];
}

export class HuHelper implements IHuHelper {
  readonly #huTest = new HuTest();

  checkHu(hand: readonly number[], voidSuit: number): boolean {
    const { plain, wilds } = separateWilds(hand);
    return this.#huTest.canHuLaizi(plain, wilds, voidSuit);
  }

  getDiscardTingList(hand: readonly number[], voidSuit: number, melds: readonly Meld[]): DiscardTingData[] {
    return discardTingList(hand, voidSuit, oddsAtTable(melds, voidSuit));
  }

  getTingList(
    hand: readonly number[],
    voidSuit: number,
    melds: readonly Meld[],
    gameData?: object,
  ): TingData[] {
    const { plain, wilds } = separateWilds(hand);
    return this.getTingListWithLaizi(plain, wilds, melds, voidSuit, gameData);
  }

  getTingListWithLaizi(
    plain: readonly number[],
    wilds: number,
    melds: readonly Meld[],
    voidSuit: number,
    gameData?: object,
  ): TingData[] {
    return tingList(plain, wilds, voidSuit, oddsAtTable(melds, voidSuit, gameData));
  }
}

function oddsAtTable(melds: readonly Meld[], voidSuit: number, gameData?: object): TingOdds {
  return {
    fanOf: (hand, winningTile) => gameContext.fanHelper.checkFan(hand, winningTile, melds, voidSuit),
    leftOf: (tingCard) => tableQueries().getCardLeft(tingCard, gameData),
  };
}
