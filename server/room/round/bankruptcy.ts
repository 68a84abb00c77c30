import { ServerGameState } from '../../../src/core/enums/ServerGameState';
import type { Round, Seat } from './Round';
import type { Script } from './script';

/** The round stands still for seats that have just lost all their beans: each gets some and plays on, or is out. */
export function* waitForBeans(round: Round): Script {
  const broke = round.seats.filter((seat) => !seat.isOut && !hasBeans(round, seat));
  if (broke.length === 0) return;
  for (const seat of broke) seat.isBroke = true;
  const { state, turn } = round;
  const { offers } = turn;
  round.state = ServerGameState.OPERATE;
  turn.offers = [];
  yield { pause: 0, asks: true, broke };
  round.state = state;
  turn.offers = offers;
}

/** The round waits for this seat no longer. */
export function decideBankruptcy(round: Round, seat: Seat): void {
  seat.isBroke = false;
  seat.isOut = !hasBeans(round, seat);
}

function hasBeans(round: Round, { number }: Seat): boolean {
  return round.bank.moneyOf(number) > 0;
}
