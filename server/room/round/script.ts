import { OperateEnum } from '../../../src/core/enums/OperateEnum';
import { ServerGameState as State } from '../../../src/core/enums/ServerGameState';
import { waitForBeans } from './bankruptcy';
import { type Answer, discardOffer, type Offer, offerFor } from './offers';
import type { ScoreEvent } from './payments';
import { hasWon, othersAfter, type Round, type Seat } from './Round';
import type { Worth } from './worth';

/**
 * A moment of the round at which the table is shown to the players. The script of a round stops at each of them:
 *
 *     for (const moment of playRound(round)) {
 *       // show the round, wait for `pause`, and when it asks until `isDecided`
 *     }
 */
export interface Moment {
  /** Nothing else is shown for so long, in ms, because the players' tables are still moving. */
  pause: number;
  /** Waits for the seats with offers. Other moments take an answer that comes in time, but don't wait for one. */
  asks?: boolean;
  /** What has just been paid. */
  events?: ScoreEvent[];
  /** Seats that have just lost all their beans: their players are offered help, and the round waits for them. */
  broke?: readonly Seat[];
}

export type Script<T = void> = Generator<Moment, T, void>;

/** Who is next, and where its tile comes from. After a pung there is none to draw. */
export interface Turn {
  seat: Seat;
  from: 'deal' | 'draw' | 'kong' | 'pung';
  /** What the kong before this turn brought. */
  kong?: ScoreEvent;
}

export interface Choice extends Answer {
  /** Of a win. */
  worth?: Worth;
}

/** In turn order. */
export type Choices = Map<Seat, Choice>;

export function nextTurn(round: Round, seat: Seat): Turn {
  return { seat: othersAfter(round, seat)[0], from: 'draw' };
}

/** What the seats have chosen. Whatever else was offered is gone. */
export function takeChoices(seats: readonly Seat[]): Choices {
  const choices: Choices = new Map();
  for (const seat of seats) {
    const { answer } = seat;
    if (answer) choices.set(seat, { ...answer, worth: offerFor(seat.offers, answer)?.worth });
    seat.offers = [];
    seat.answer = null;
  }
  return choices;
}

/** Asks all seats that are offered something. */
export function* askOthers(round: Round, seat: Seat, offersTo: (other: Seat) => Offer[]): Script<Choices> {
  const others = othersAfter(round, seat);
  for (const other of others) other.offers = isAbsent(other) ? [] : offersTo(other);
  if (others.every(({ offers }) => offers.length === 0)) return new Map();
  round.state = State.OPERATE;
  yield { pause: 0, asks: true };
  const choices = takeChoices(others);
  // Players' buttons go away with a record without offers; new offers right behind the old ones would not show.
  if ([...choices.values()].every(({ type }) => type === OperateEnum.PASS)) yield { pause: 0 };
  return choices;
}

/** A seat that stays silent discards its last tile, and from then on whatever it draws. */
export function* askForDiscard(round: Round, seat: Seat): Script<number> {
  round.state = State.CHU_PAI;
  seat.offers = [discardOffer(seat)];
  yield { pause: 0, asks: true };
  const tile = takeChoices([seat]).get(seat)?.tile;
  if (tile === undefined) seat.isAway = true;
  return tile ?? lastTile(seat);
}

/** Shows a payment. Seats that it has left without beans may get some before the round goes on. */
export function* showPayment(round: Round, pause: number, ...events: ScoreEvent[]): Script {
  yield { pause, events };
  yield* waitForBeans(round);
}

/** Seats that are away are offered nothing, but one that has won goes on winning by itself. */
export function isAbsent(seat: Seat): boolean {
  return seat.isAway && !hasWon(seat);
}

/** The seat has no choice but to discard what it draws. */
export function playsAlone(seat: Seat): boolean {
  return seat.isAway || hasWon(seat);
}

export function lastTile(seat: Seat): number {
  return seat.hand[seat.hand.length - 1];
}
