import { OperateEnum } from '../../core/enums/OperateEnum';
import type { LSGameData } from '../LSGameData';
import type { LSSeatData } from '../LSSeatData';

/** Takes the first copy of each tile out of the hand. */
export function takeOut({ handCards }: LSSeatData, tiles: readonly number[]): void {
  for (const tile of tiles) {
    const at = handCards.indexOf(tile);
    if (at >= 0) handCards.splice(at, 1);
  }
}

/** Each tile as often as it is named. */
export function holds({ handCards }: LSSeatData, tiles: readonly number[]): boolean {
  const copies = (list: readonly number[], tile: number) => list.filter((other) => other === tile).length;
  return tiles.every((tile) => copies(handCards, tile) >= copies(tiles, tile));
}

export function sortHand({ handCards, queType }: LSSeatData): void {
  gameContext.cardHelper.sort(handCards, queType);
}

/** The seat holds a tile too many. */
export const hasDrawn = ({ handCards }: LSSeatData): boolean => handCards.length % 3 === 2;

/** The tile that was drawn, as long as the hand has not been sorted since. */
export const lastTile = ({ handCards }: LSSeatData): number => handCards[handCards.length - 1];

export function discard(round: LSGameData, seat: LSSeatData, tile: number): void {
  takeOut(seat, [tile]);
  seat.playedCards.push(tile);
  seat.lastOperate = OperateEnum.PLAY_CARD;
  round.lastCard = tile;
}
