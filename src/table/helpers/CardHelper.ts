import { MathUtil } from '../../core/util/MathUtil';
import { shuffle, sortHand } from '../../rules/order';

export interface ICardHelper {
  /** Puts a hand in order, in place, the tiles of the void suit last. */
  sort(hand: number[], voidSuit: number): void;
  shuffle(tiles: number[]): void;
}

export class CardHelper implements ICardHelper {
  sort(hand: number[], voidSuit: number): void {
    sortHand(hand, voidSuit);
  }

  shuffle(tiles: number[]): void {
    shuffle(tiles, MathUtil.randomRangeInt);
  }
}
