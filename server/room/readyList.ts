import type { PartialMessage } from '@protobuf-ts/runtime';
import { TingHuEnum } from '../../src/core/enums/TingHuEnum';
import type { RoomCmd } from '../../src/net/messages';
import { RED_DRAGON, toTingTile } from '../../src/rules/redDragon';
import { readyDiscards } from '../../src/rules/waits';
import type { Round, Seat } from './round/Round';
import { valueOn, waitsFor } from './round/wins';

/**
 * What the seat waits for, and what a win on each tile is worth. With a tile too many in the hand there is one
 * entry for each discard that leaves it ready.
 */
export function readyList(round: Round, seat: Seat): PartialMessage<RoomCmd.TingData>[] {
  if (seat.hand.length % 3 === 1) {
    const tingCard = waitingTiles(round, seat, seat.hand);
    return tingCard.length > 0 ? [{ tingCard }] : [];
  }
  return readyDiscards(seat.hand).map(({ discard, plain, wilds }) => ({
    discardCard: discard,
    tingCard: waitingTiles(round, seat, [...plain, ...Array<number>(wilds).fill(RED_DRAGON)]),
  }));
}

function waitingTiles(round: Round, seat: Seat, hand: readonly number[]): PartialMessage<RoomCmd.TingCard>[] {
  const waits = waitsFor(round, hand);
  return waits.map((tile) => {
    const { hua, isBig } = valueOn(round, seat, hand, tile, { waits });
    return {
      ting_Card: toTingTile(tile),
      huType: isBig ? TingHuEnum.DA_HU : TingHuEnum.PING_HU,
      totalFan: hua,
    };
  });
}
