/*
 * Lays down kongs and collects what they earn. A kong of a seat's own tiles is either laid whole
 * or added to a pung once nobody has robbed it; both paths end in one payment step, whose returned
 * turn makes the owner draw again and carries the payment on to the following discard. Flower sets
 * are paid separately and leave the turn alone.
 */
import { RecordEnum } from '../../../src/core/enums/RecordEnum';
import { ServerGameState as State } from '../../../src/core/enums/ServerGameState';
import { SHOWN } from '../../../src/core/enums/shownTimes';
import { PengGangType } from '../../../src/rules/enums/PengGangType';
import { sortHand } from '../../../src/rules/order';
import { offersOnKong } from './offers';
import { type KongType, payFlowerKong, payKong } from './payments';
import { othersAfter, type Round, type Seat } from './Round';
import { askOthers, type Script, showPayment, type Turn } from './script';
import { flowerKongs, removeTile } from './tiles';
import { winOnClaim } from './winnings';

/** A kong of the seat's own tiles. Others may win on the tile that it adds to a pung. */
export function* makeKong(round: Round, seat: Seat, tile: number): Script<Turn> {
  const pung = seat.melds.find(({ card }) => card === tile);
  if (!pung) {
    layMeld(seat, PengGangType.GANG_AN, tile, seat);
    return yield* showKong(round, seat, PengGangType.GANG_AN, othersAfter(round, seat));
  }

  // Must be set before the others are asked: without it winOnClaim returns null, and its `from` is
  // who pays the robbers.
  round.claimable = { tile, from: seat };
  const choices = yield* askOthers(round, seat, (other) => offersOnKong(round, other, tile));
  // The tile leaves the hand either way, to a robber or into the kong.
  removeTile(seat.hand, tile);
  sortHand(seat.hand);
  const robbery = yield* winOnClaim(round, RecordEnum.QIANG_GANG_HU, choices);
  if (robbery) return robbery;
  // Reached only without a robbery; a robbed pung stays a pung and earns nothing.
  pung.type = PengGangType.PENG_HOU_GANG;
  return yield* showKong(round, seat, PengGangType.PENG_HOU_GANG, othersAfter(round, seat));
}

/** The payment for a kong, after which its owner draws a tile in place of the fourth. */
export function* showKong(round: Round, seat: Seat, type: KongType, payers: Seat[]): Script<Turn> {
  const kong = payKong(round, seat, type, payers);
  round.turn = seat;
  round.claimable = null;
  round.state = State.OPERATE;
  yield* showPayment(round, SHOWN.kong, kong);
  return { seat, from: 'kong', kong };
}

/** Pays for the sets that the newest flowers of a seat have completed. */
export function* showFlowerKongs(round: Round, seat: Seat, newest: number): Script {
  for (let sets = newFlowerKongs(seat, newest); sets > 0; sets--)
    yield* showPayment(round, SHOWN.flowerKong, payFlowerKong(round, seat));
}

export function newFlowerKongs({ flowers }: Seat, newest: number): number {
  // The newest flowers stand last: with 61, 62, 63, 64 and `newest` 1 this is 1 - 0 = 1. With
  // `newest` 0 it is 0.
  return flowerKongs(flowers) - flowerKongs(flowers.slice(0, flowers.length - newest));
}

export function layMeld(seat: Seat, type: PengGangType, tile: number, source: Seat): void {
  // The tiles missing from four, or from three for a pung, come from `source`.
  const ownTiles = type === PengGangType.GANG_AN ? 4 : type === PengGangType.GANG_MING ? 3 : 2;
  for (let i = 0; i < ownTiles; i++) removeTile(seat.hand, tile);
  sortHand(seat.hand);
  seat.melds.push({ type, card: tile, source: source.number });
}
