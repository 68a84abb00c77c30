import { OperateEnum } from '../../core/enums/OperateEnum';
import type { LSGameData } from '../LSGameData';
import { LSGameStateCodeEnum } from '../LSGameStateCodeEnum';
import type { LSGameStateData } from '../LSGameStateData';
import { answer, hasAnswered, hasOffers, offerOf } from '../play/offers';
import { resolveAnswers } from '../play/resolution';
import { DECISION_SECONDS, LSTableStateAdapter } from './LSTableStateAdapter';

/** Waits for the answers to the offers, and carries them out. */
export class LSOperateState extends LSTableStateAdapter {
  readonly code = LSGameStateCodeEnum.OPERATE;
  /** Seconds after which a seat that has won before takes its next win. */
  readonly AUTO_HU_TIMEOUT = 2;

  #time = 0;
  #hasWonForWinners = false;

  initialize({ round }: LSGameStateData): void {
    this.log('enter operate state');
    this.timeout = DECISION_SECONDS * 1000;
    this.#time = 0;
    this.#hasWonForWinners = false;
    round.countdown = DECISION_SECONDS;
    this.writeGameData(round);
  }

  override update(dt: number, data: LSGameStateData): void {
    localServer.aiManager.updateSelf(dt);
    this.#time += dt;
    if (!this.#hasWonForWinners && this.#time > this.AUTO_HU_TIMEOUT) {
      this.#hasWonForWinners = true;
      winForWinners(data.round);
    }
    if (isDecided(data.round)) data.finish = true;
  }

  finish({ round }: LSGameStateData): LSGameStateCodeEnum {
    this.operate(round);
    return LSGameStateCodeEnum.PLAY_EFFECT;
  }

  operate(round: LSGameData): void {
    resolveAnswers(round);
    this.writeGameData(round);
  }
}

function winForWinners({ seats }: LSGameData): void {
  for (const seat of seats) {
    const win = offerOf(seat, OperateEnum.HU);
    if (seat.isHu && win) answer(seat, OperateEnum.HU, win.cards[0]);
  }
}

/** The first seat with offers ends the wait for all, but no bot's haste takes a win from the player. */
function isDecided({ seats, ownSeat }: LSGameData): boolean {
  if (ownSeat && offerOf(ownSeat, OperateEnum.HU) && !hasAnswered(ownSeat)) return false;
  const first = seats.find(hasOffers);
  return !first || hasAnswered(first);
}
