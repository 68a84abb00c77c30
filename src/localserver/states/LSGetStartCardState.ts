/*
 * Deals the starting hands from the wall, sorts them and leaves time to see them before the swap
 * of tiles begins.
 */
import { LSGameStateCodeEnum } from '../LSGameStateCodeEnum';
import type { LSGameStateData } from '../LSGameStateData';
import { sortHand } from '../play/hand';
import { LSPauseState } from './LSPauseState';

/** The deal. */
export class LSGetStartCardState extends LSPauseState {
  readonly code = LSGameStateCodeEnum.GET_START_CARD;
  intervalTime = 4;

  initialize({ round }: LSGameStateData): void {
    this.log('enter get start card state');
    for (const seat of round.seats) {
      // A negative start cuts from the wall's end. The banker's 14 and three times 13 leave 59 of
      // 112 tiles.
      seat.handCards = round.cards.splice(seat.isBanker ? -14 : -13);
      sortHand(seat);
    }
    this.writeGameData(round);
  }

  finish(): LSGameStateCodeEnum {
    return LSGameStateCodeEnum.HUAN_SAN_ZHANG;
  }
}
