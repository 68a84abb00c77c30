/*
 * Suggests three tiles to each seat and waits for the player's choice, which is shown to the table
 * as soon as it is made. When time is up, seats without a choice set their suggested tiles aside,
 * so that the exchange that follows finds three from everybody.
 */
import { LSGameStateCodeEnum } from '../LSGameStateCodeEnum';
import type { LSGameStateData } from '../LSGameStateData';
import { hasSetAside, setAside, suggestSwap } from '../play/suggestions';
import { DECISION_SECONDS, LSTableStateAdapter } from './LSTableStateAdapter';

/** Each seat sets three tiles aside. The bots never choose, so this always takes its whole time. */
export class LSHuanSanZhangState extends LSTableStateAdapter {
  readonly code = LSGameStateCodeEnum.HUAN_SAN_ZHANG;

  #isChoiceSeen = false;

  initialize({ round }: LSGameStateData): void {
    this.log('enter huan san zhang state');
    this.timeout = DECISION_SECONDS * 1000;
    this.#isChoiceSeen = false;
    round.countdown = DECISION_SECONDS;
    for (const seat of round.seats) seat.recommendExchangeCard = suggestSwap(seat.handCards);
    this.writeGameData(round);
  }

  override update(_dt: number, { round }: LSGameStateData): void {
    const own = round.ownSeat;
    // The flag lets the choice be published once, not again at each update. Choosing stops the
    // countdown but does not end the state.
    if (round.seats.length !== 4 || this.#isChoiceSeen || !own || !hasSetAside(own)) return;
    this.#isChoiceSeen = true;
    round.countdown = 0;
    this.writeGameData(round);
  }

  finish({ round }: LSGameStateData): LSGameStateCodeEnum {
    // Seats that have chosen are skipped, or they would lose three more tiles.
    for (const seat of round.seats) if (!hasSetAside(seat)) setAside(seat, seat.recommendExchangeCard);
    return LSGameStateCodeEnum.JIAO_HUAN_PAI;
  }
}
