import { host } from '../../engine';
import type { LSGameData } from '../LSGameData';
import { LSGameStateCodeEnum } from '../LSGameStateCodeEnum';
import type { LSGameStateData } from '../LSGameStateData';
import { sortHand } from '../play/hand';
import { hasVoidSuit, suggestVoidSuit } from '../play/suggestions';
import { DECISION_SECONDS, LSTableStateAdapter } from './LSTableStateAdapter';

/** Each seat names the suit that it does without; who has not when the time is up takes the suggested one. */
export class LSDingQueState extends LSTableStateAdapter {
  readonly code = LSGameStateCodeEnum.DING_QUE_STATE;
  /** Seconds to look at the hand in its new order. */
  intervalTime = 2;

  #isChoiceSeen = false;
  #isDecided = false;

  initialize({ round }: LSGameStateData): void {
    this.log('enter ding que state');
    this.timeout = (DECISION_SECONDS + this.intervalTime) * 1000;
    this.#isChoiceSeen = false;
    this.#isDecided = false;
    round.countdown = DECISION_SECONDS;
    for (const seat of round.seats) seat.recommendQueType = suggestVoidSuit(seat.handCards);
    this.writeGameData(round);
  }

  override update(_dt: number, { round }: LSGameStateData): void {
    if (round.seats.length !== 4 || this.#isDecided) return;
    if (host.elapsed() - this.startTime >= DECISION_SECONDS * 1000) this.#decideForAll(round);
    else this.#followChoices(round);
  }

  /** The banker holds a tile too many, and is asked as after a draw. */
  finish(): LSGameStateCodeEnum {
    return LSGameStateCodeEnum.CHECK_OPERATE;
  }

  #followChoices(round: LSGameData): void {
    for (const seat of round.seats) if (hasVoidSuit(seat)) seat.huanSanZhangIn = [];
    const own = round.ownSeat;
    if (this.#isChoiceSeen || !own || !hasVoidSuit(own)) return;
    this.#isChoiceSeen = true;
    sortHand(own);
    round.countdown = 0;
    this.writeGameData(round);
  }

  #decideForAll(round: LSGameData): void {
    this.#isDecided = true;
    for (const seat of round.seats) {
      if (!hasVoidSuit(seat)) seat.queType = seat.recommendQueType;
      seat.huanSanZhangIn = [];
      sortHand(seat);
    }
    this.writeGameData(round);
  }
}
