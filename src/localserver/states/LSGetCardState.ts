/*
 * Moves one tile from the wall to the seat on turn and sends it on to be checked for offers.
 * Whether the wall was empty is noted on entry, because finish chooses the next state from it.
 */
import { LogUtil } from '../../core/log/LogUtil';
import { LSGameStateCodeEnum } from '../LSGameStateCodeEnum';
import type { LSGameStateData } from '../LSGameStateData';
import { LSTableStateAdapter } from './LSTableStateAdapter';

/** The seat on turn draws. An empty wall ends the round. */
export class LSGetCardState extends LSTableStateAdapter {
  readonly code = LSGameStateCodeEnum.GET_CARD;

  #wasWallEmpty = false;

  initialize(data: LSGameStateData): void {
    this.log('enter get card state');
    const { round } = data;
    const tile = round.cards.pop();
    this.#wasWallEmpty = tile === undefined;
    if (tile !== undefined) {
      const seat = round.seatOnTurn;
      // The tile goes to the end and the hand stays unsorted, since lastTile finds the drawn tile
      // by that place.
      seat.handCards.push(tile);
      LogUtil.log('计算弃听');
      const { discardTingList } = seat;
      if (discardTingList.length > 0) LogUtil.log('弃听', discardTingList);
    }
    this.writeGameData(round);
    data.finish = true;
  }

  finish(): LSGameStateCodeEnum {
    return this.#wasWallEmpty ? LSGameStateCodeEnum.END : LSGameStateCodeEnum.CHECK_OPERATE;
  }
}
