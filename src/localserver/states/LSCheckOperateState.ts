import { LSGameStateCodeEnum } from '../LSGameStateCodeEnum';
import type { LSGameStateData } from '../LSGameStateData';
import { hasDrawn } from '../play/hand';
import { hasOffers, offerOnDiscard, offerOnDraw } from '../play/offers';
import { LSTableStateAdapter } from './LSTableStateAdapter';

/** Makes the offers: after a draw to the drawer, after a discard to everybody else. */
export class LSCheckOperateState extends LSTableStateAdapter {
  readonly code = LSGameStateCodeEnum.CHECK_OPERATE;

  #isOwnCheck = false;

  initialize(data: LSGameStateData): void {
    this.log('enter check operate state');
    const { round } = data;
    const { seatOnTurn } = round;
    this.#isOwnCheck = hasDrawn(seatOnTurn);
    if (this.#isOwnCheck) offerOnDraw(seatOnTurn);
    else for (const seat of round.seats) if (seat !== seatOnTurn) offerOnDiscard(seat, round.lastCard);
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
