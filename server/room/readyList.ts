import type { PartialMessage } from '@protobuf-ts/runtime';
import { TingHuEnum } from '../../src/core/enums/TingHuEnum';
import type { RoomCmd } from '../../src/net/messages';
import { RED_DRAGON, toTingTile } from '../../src/rules/redDragon';
import { readyDiscards } from '../../src/rules/waits';
import type { Offer } from './round/offers';
import { huaDue } from './round/payments';
import type { Round, Seat } from './round/Round';
import { waitsFor, worthOfWait } from './round/wins';

/**
 * What the seat waits for, and what a win on each tile is worth. With a tile too many in the hand there is one
 * entry for each discard that leaves it ready.
 *
 * The button of a win takes its figure from this list, so the tile on offer stands there with what it will be paid.
 */
export function readyList(round: Round, seat: Seat): PartialMessage<RoomCmd.TingData>[] {
  const win = seat.offers.find(({ worth }) => worth);
  if (seat.hand.length % 3 === 1) {
    const tingCard = waitingTiles(round, seat, seat.hand, win);
    return tingCard.length > 0 ? [{ tingCard }] : [];
  }
  return readyDiscards(seat.hand).map(({ discard, plain, wilds }) => {
    const hand = [...plain, ...Array<number>(wilds).fill(RED_DRAGON)];
    const isWithoutDrawn = discard === seat.hand.at(-1);
    return {
      discardCard: discard,
      tingCard: waitingTiles(round, seat, hand, isWithoutDrawn ? win : undefined),
    };
  });
}

function waitingTiles(
  round: Round,
  seat: Seat,
  hand: readonly number[],
  offer?: Offer,
): PartialMessage<RoomCmd.TingCard>[] {
  const waits = waitsFor(round, hand);
  return waits.map((tile) => {
    const offered = offer?.tiles.includes(tile) ? offer.worth : undefined;
    const { hua, isBig } = offered ?? worthOfWait(round, seat, hand, tile, waits);
    return {
      ting_Card: toTingTile(tile),
      huType: isBig ? TingHuEnum.DA_HU : TingHuEnum.PING_HU,
      totalFan: offered ? huaDue(round, seat, offered) : hua,
    };
  });
}
