import { CardIndexEnum } from './enums/CardIndexEnum';

/** The red dragon, the wild tile, in hands, melds, discards and walls. */
export const RED_DRAGON = 41;

/** A tile of a hand, as ting lists write it. */
export function toTingTile(tile: number): number {
  return tile === RED_DRAGON ? CardIndexEnum.HONG_ZHONG : tile;
}

/** A tile of a ting list, as hands hold it. */
export function fromTingTile(tile: number): number {
  return tile === CardIndexEnum.HONG_ZHONG ? RED_DRAGON : tile;
}
