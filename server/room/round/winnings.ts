import { RecordEnum } from '../../../src/core/enums/RecordEnum';
import { ServerGameState as State } from '../../../src/core/enums/ServerGameState';
import { SHOWN } from '../../../src/core/enums/shownTimes';
import { HuTypeEnum } from '../../../src/rules/enums/HuTypeEnum';
import { passKongOn, payWin, type ScoreEvent } from './payments';
import { othersAfter, type Round, type Seat } from './Round';
import { type Choices, nextTurn, type Script, showPayment, type Turn } from './script';
import type { Worth } from './worth';

/** All other seats pay for a win with a drawn tile. The winner's hand stays as it was before. */
export function* winOnDraw(round: Round, seat: Seat, worth: Worth, isCrit?: boolean): Script<Turn> {
  const tile = seat.hand.pop() as number;
  seat.won.push({ tile, isFirst: true });
  round.claimable = null;
  round.state = State.OPERATE;
  const payers = othersAfter(round, seat);
  const win = payWin(round, { kind: RecordEnum.ZIMO, seat, payers, tile, worth, isCrit });
  yield* showPayment(round, SHOWN.win, win);
  return nextTurn(round, seat);
}

/**
 * The seats that chose to win on the tile that lies there are paid by whom it came from, in turn order. When that
 * seat discarded it after a kong, what the kong brought goes to the first of them.
 */
export function* winOnClaim(
  round: Round,
  kind: RecordEnum,
  choices: Choices,
  kong?: ScoreEvent,
): Script<Turn | null> {
  const winners = [...choices].flatMap(([seat, { worth, isCrit }]) =>
    worth ? [{ seat, worth, isCrit }] : [],
  );
  if (winners.length === 0 || !round.claimable) return null;
  const { tile, from } = round.claimable;
  round.claimable = null;
  round.state = State.OPERATE;

  const wins = winners.map(({ seat, worth, isCrit }, i) => {
    seat.won.push({ tile, isFirst: i === 0 });
    if (winners.length > 1) worth.patterns.push(HuTypeEnum.YI_PAO_DUO_XIANG);
    return payWin(round, { kind, seat, payers: [from], tile, worth, isCrit });
  });
  yield* showPayment(round, SHOWN.win, ...wins);

  if (kong && !from.isOut)
    yield* showPayment(round, SHOWN.kong, passKongOn(round, kong, from, winners[0].seat));
  return nextTurn(round, winners[winners.length - 1].seat);
}
