/*
 * Gives the turn to the banker, throws two dice and shows them for two seconds before the start
 * cards are dealt.
 */
import { MathUtil } from '../../core/util/MathUtil';
import { LSGameStateCodeEnum } from '../LSGameStateCodeEnum';
import type { LSGameStateData } from '../LSGameStateData';
import { LSPauseState } from './LSPauseState';

/** The banker throws the dice. */
export class LSRollDiceState extends LSPauseState {
  readonly code = LSGameStateCodeEnum.ROLL_DICE;
  intervalTime = 2;

  initialize({ round }: LSGameStateData): void {
    this.log('enter roll dice state');
    // Without a banker the turn stays where it was.
    round.curSeat = round.seats.find(({ isBanker }) => isBanker)?.num ?? round.curSeat;
    // The upper bound is exclusive, so each die shows 1 to 6.
    round.dice = [MathUtil.randomRangeInt(1, 7), MathUtil.randomRangeInt(1, 7)];
    this.writeGameData(round);
  }

  finish(): LSGameStateCodeEnum {
    return LSGameStateCodeEnum.GET_START_CARD;
  }
}
