import { PengGangType } from '../../rules/enums/PengGangType';
import type { SeatDataWrapper } from '../data/SeatDataWrapper';

const meldSizes: Readonly<Record<number, number>> = {
  [PengGangType.PENG]: 3,
  [PengGangType.GANG_AN]: 4,
  [PengGangType.GANG_MING]: 4,
  [PengGangType.PENG_HOU_GANG]: 4,
};

/** Copies of a tile that the player sees: in the own hand, and lying open before any seat. */
export function visibleCopies(tile: number, seats: readonly SeatDataWrapper[]): number {
  let copies = 0;
  for (const seat of seats) {
    if (seat.isMine) for (const other of seat.heldCards) if (other === tile) copies++;
    // A discard that several seats won counts once.
    for (const { huCard, isFirstHuPai } of seat.huCardData) if (huCard === tile && isFirstHuPai) copies++;
    for (const other of seat.playedCards) if (other === tile) copies++;
    for (const { card, type } of seat.pengGangList) if (card === tile) copies += meldSizes[type] ?? 0;
  }
  return copies;
}
