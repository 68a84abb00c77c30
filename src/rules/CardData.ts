import { faceOf, suitOf } from './tiles';

/** One tile, taken apart into suit and face value. */
export class CardData {
  readonly index: number;
  readonly type: number;
  readonly value: number;

  constructor(tile: number) {
    this.index = tile;
    this.type = suitOf(tile);
    this.value = faceOf(tile);
  }
}
