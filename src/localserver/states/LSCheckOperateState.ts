/*
 * Decides what follows a draw or a discard. The size of the hand on turn tells the two apart, and
 * the offers made on entry then lead to OPERATE, to a discard, or to the next seat's draw.
 */
import { LSGameStateCodeEnum } from '../LSGameStateCodeEnum';
import type { LSGameStateData } from '../LSGameStateData';
import { hasDrawn } from '../play/hand';
import { hasOffers, offerOnDiscard, offerOnDraw } from '../play/offers';
import { othersThan } from '../play/turns';
import { LSTableStateAdapter } from './LSTableStateAdapter';

/** Makes the offers: after a draw to the drawer, after a discard to everybody else who is playing. */
export class LSCheckOperateState extends LSTableStateAdapter {
  readonly code = LSGameStateCodeEnum.CHECK_OPERATE;

  #isOwnCheck = false;

  initialize(data: LSGameStateData): void {
    this.log('enter check operate state');
    const { round } = data;
    const { seatOnTurn } = round;
    // Kept for finish. A hand of 14 leaves 2 when divided by 3 and has drawn; one of 13 leaves 1
    // and has discarded. Melds take three tiles from this count, so the test still holds after
    // them.
    this.#isOwnCheck = hasDrawn(seatOnTurn);
    if (this.#isOwnCheck) offerOnDraw(seatOnTurn);
    else for (const seat of othersThan(round, seatOnTurn)) offerOnDiscard(seat, round.lastCard);
    this.writeGameData(round);
    data.finish = true;
  }

  finish({ round }: LSGameStateData): LSGameStateCodeEnum {
    if (round.seats.some(hasOffers)) return LSGameStateCodeEnum.OPERATE;
    if (this.#isOwnCheck) return LSGameStateCodeEnum.PLAY_CARD;
    this.next(round);
    return LSGameStateCodeEnum.GET_CARD;
  }
}
