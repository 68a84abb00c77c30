/*
 * Plays out one discard as a script that pauses and asks through its yields and returns the turn
 * that follows. The tile goes from the hand to the discards, the other seats choose, and then a
 * win, a kong, a pung or simply the next seat decides how the round goes on.
 */
import { OperateEnum } from '../../../src/core/enums/OperateEnum';
import { RecordEnum } from '../../../src/core/enums/RecordEnum';
import { ServerGameState as State } from '../../../src/core/enums/ServerGameState';
import { SHOWN } from '../../../src/core/enums/shownTimes';
import { PengGangType } from '../../../src/rules/enums/PengGangType';
import { sortHand } from '../../../src/rules/order';
import { layMeld, showKong } from './kongs';
import { offersOnDiscard } from './offers';
import type { ScoreEvent } from './payments';
import type { Round, Seat } from './Round';
import { askOthers, nextTurn, type Script, type Turn } from './script';
import { removeTile } from './tiles';
import { winOnClaim } from './winnings';

/** The seat discards, and the others may claim: wins go before kongs, kongs before pungs. */
export function* discard(round: Round, seat: Seat, tile: number, kong?: ScoreEvent): Script<Turn> {
  removeTile(seat.hand, tile);
  sortHand(seat.hand);
  seat.discards.push(tile);
  seat.hasDiscarded = true;
  // Set before the pause, so that the tile and its seat are known while the discard is shown.
  round.claimable = { tile, from: seat };
  round.state = State.CHU_PAI;
  yield { pause: SHOWN.discard };

  const choices = yield* askOthers(round, seat, (other) => offersOnDiscard(round, other, tile));
  const claims = [...choices].filter(([, { type }]) => type !== OperateEnum.PASS);
  if (claims.length === 0) return nextTurn(round, seat);
  // A claimed tile leaves the discards before anybody lays it down; otherwise it would lie open
  // twice and openCopies would count it too often.
  removeTile(seat.discards, tile);
  const win = yield* winOnClaim(round, RecordEnum.HU, choices, kong);
  if (win) return win;

  // Kong and pung are not ranked here: the first claim in the list is the only one carried out, so
  // the choices must arrive with the right one in front.
  const [[claimer, { type }]] = claims;
  if (type === OperateEnum.GANG) {
    layMeld(claimer, PengGangType.GANG_MING, tile, seat);
    return yield* showKong(round, claimer, PengGangType.GANG_MING, [seat]);
  }
  layMeld(claimer, PengGangType.PENG, tile, seat);
  // The tile now belongs to the meld and can no longer be claimed. The claimer takes the turn
  // directly, whatever seats lie between.
  round.claimable = null;
  return { seat: claimer, from: 'pung' };
}
