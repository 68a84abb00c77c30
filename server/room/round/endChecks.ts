import { RecordEnum } from '../../../src/core/enums/RecordEnum';
import { payHua, refund } from './payments';
import { hasWon, type Round, type Seat } from './Round';
import { canWinWith, waitsFor, worthOfWait } from './wins';

const KONGS: readonly number[] = [RecordEnum.XIA_YU, RecordEnum.GUA_FENG, RecordEnum.XIA_YU_MING_GANG];

/**
 * When the wall is empty, seats that never won and are not ready either give back what their kongs brought, and
 * pay each ready seat that never won the best win it was waiting for.
 */
export function settleEnd(round: Round): void {
  const unlucky = round.seats.filter((seat) => !seat.isOut && !hasWon(seat));
  const ready = unlucky.filter((seat) => waitsFor(round, seat.hand).length > 0);
  const unready = unlucky.filter((seat) => !ready.includes(seat));

  for (const seat of unready) refundKongs(round, seat);
  for (const seat of ready) {
    const hua = bestWin(round, seat);
    if (hua > 0 && unready.length > 0) payHua(round, RecordEnum.CHA_DA_JIAO, seat, unready, hua);
  }
}

function refundKongs(round: Round, owner: Seat) {
  const kongs = round.events.filter(
    ({ kind, seat, isPassedOn }) => KONGS.includes(kind) && seat === owner.number && !isPassedOn,
  );
  for (const kong of kongs)
    for (const payment of kong.payments)
      if (!round.seats[payment.seat - 1].isOut) refund(round, kong, owner, payment);
}

function bestWin(round: Round, seat: Seat): number {
  const waits = waitsFor(round, seat.hand);
  const wins = waits.map((tile) => worthOfWait(round, seat, seat.hand, tile, waits));
  return Math.max(0, ...wins.filter((worth) => canWinWith(seat, worth)).map(({ hua }) => hua));
}
