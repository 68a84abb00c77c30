import { OperateEnum } from '../../../src/core/enums/OperateEnum';
import { ServerGameState as State } from '../../../src/core/enums/ServerGameState';
import { SHOWN } from '../../../src/core/enums/shownTimes';
import { deal } from './deal';
import { discard } from './discard';
import { settleEnd } from './endChecks';
import { makeKong, newFlowerKongs, showFlowerKongs } from './kongs';
import { discardOffer, offersOnDraw } from './offers';
import { hasWon, isDecidedByBankruptcy, type Round, type Seat, tilesLeft } from './Round';
import {
  askForDiscard,
  type Choice,
  isAbsent,
  lastTile,
  nextTurn,
  playsAlone,
  type Script,
  type Turn,
  takeChoices,
} from './script';
import { isFlower } from './tiles';
import { winOnDraw } from './winnings';
import type { Source } from './wins';

/** The whole round, from the rise of the wall to the settlement. */
export function* playRound(round: Round): Script {
  yield { pause: SHOWN.start };
  round.state = State.DICE;
  yield { pause: SHOWN.dice };
  deal(round);
  for (const { number } of round.seats) round.bank.pay(number, -round.rules.roundTicket, 'ticket');
  round.state = State.FA_PAI;
  yield { pause: SHOWN.deal };
  for (const seat of round.seats) seat.dealt = [];
  round.state = State.ROUNDING;
  yield { pause: SHOWN.dealt };
  for (const seat of round.seats) yield* showFlowerKongs(round, seat, seat.flowers.length);

  const { banker } = round;
  let turn: Turn | null = banker.isOut ? nextTurn(round, banker) : { seat: banker, from: 'deal' };
  while (turn && !isDecidedByBankruptcy(round)) turn = yield* takeTurn(round, turn);

  round.state = State.ROUND_END;
  yield { pause: round.seats.some(hasWon) ? SHOWN.end : SHOWN.noWinner };
  settleEnd(round);
  round.state = State.BETWEEN_ROUND;
  yield { pause: 0 };
}

/** Returns whose turn is next, or null when no tile is left to draw. */
function* takeTurn(round: Round, { seat, from, kong }: Turn): Script<Turn | null> {
  round.turn = seat;
  if (from === 'pung') return yield* discard(round, seat, yield* askForDiscard(round, seat));

  round.state = State.MO_PAI;
  const sources: Source[] = [from];
  if (from !== 'deal') {
    if (tilesLeft(round) === 0) return null;
    draw(round, seat);
    if (seat.replaced.length > 0) sources.push('flower');
  }

  const choice = yield* askOnDraw(round, seat, sources);
  if (isDecidedByBankruptcy(round)) return null;
  if (choice?.worth) return yield* winOnDraw(round, seat, choice.worth, choice.isCrit);
  if (choice?.type === OperateEnum.GANG) return yield* makeKong(round, seat, choice.tile);
  if (choice?.type === OperateEnum.PLAY_CARD) return yield* discard(round, seat, choice.tile, kong);
  const tile = playsAlone(seat) ? lastTile(seat) : yield* askForDiscard(round, seat);
  return yield* discard(round, seat, tile, kong);
}

/** Draws until the tile is no flower. */
function draw(round: Round, seat: Seat) {
  let tile = round.wall.pop() as number;
  for (; isFlower(tile); tile = round.wall.pop() as number) seat.replaced.push(tile);
  seat.flowers.push(...seat.replaced);
  seat.hand.push(tile);
}

/** Returns how long the moment to come must last for the tables to show the replacement of the flowers. */
function* showFlowers(round: Round, seat: Seat): Script<number> {
  const count = seat.replaced.length;
  if (count === 0) return 0;
  const othersWatch = round.people.some((number) => number !== seat.number);
  const pause = othersWatch ? 600 * (count + 2) : 350 * count + 400;
  if (newFlowerKongs(seat, count) === 0) return pause;
  yield { pause };
  seat.replaced = [];
  yield* showFlowerKongs(round, seat, count);
  return 0;
}

/**
 * Kongs and a win with the tile just drawn. A discard is taken at this moment too, but the seat has more time
 * for it afterwards.
 */
function* askOnDraw(round: Round, seat: Seat, sources: Source[]): Script<Choice | undefined> {
  const wasAbsent = isAbsent(seat);
  // Whoever is away may be back before the flowers are paid.
  seat.offers = offersOnDraw(round, seat, sources);
  const asks = !wasAbsent && seat.offers.length > 0;
  const rest = playsAlone(seat) ? SHOWN.discard : SHOWN.draw;
  if (!hasWon(seat)) seat.offers.push(discardOffer(seat));
  const pause = yield* showFlowers(round, seat);
  if (!isDecidedByBankruptcy(round)) yield { pause: asks ? pause : pause + rest, asks };
  seat.replaced = [];
  const choice = takeChoices([seat]).get(seat);
  const isBack = wasAbsent && !isAbsent(seat);
  return isBack && !choice ? yield* askOnDraw(round, seat, sources) : choice;
}
