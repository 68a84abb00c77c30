import { type Vec3, vec3 } from '../../../engine';
import type { SeatDataWrapper } from '../../data/SeatDataWrapper';

/** Places of a hand, from its owner's left. The last is that of a drawn tile and lies a little apart. */
export const SLOTS = 14;
export const DRAWN = SLOTS - 1;

const PITCH = 2.8;

export function slotPlace(index: number): Vec3 {
  return vec3(index === DRAWN ? 20 : 15 - PITCH * (DRAWN - 1 - index));
}

/**
 * What the places of a hand hold: the tile, 0 where it is not known, nothing where there is none. They are filled from
 * the right. Records put all the tiles that a seat has won on at the end of its hand, which has room for one of them.
 */
export function slotTiles({ cardCount, handCards, huCardData }: SeatDataWrapper): Array<number | undefined> {
  const won = huCardData.length;
  const held = cardCount - won;
  const spare = Math.max(held % 3 === 1 ? won - 1 : won, 0);
  const count = cardCount - spare;
  const tiles = [...handCards];
  tiles.splice(tiles.length - won, spare);

  const end = count % 3 === 2 ? SLOTS : DRAWN;
  return Array.from({ length: SLOTS }, (_, i) =>
    i >= end - count && i < end ? (tiles[tiles.length - end + i] ?? 0) : undefined,
  );
}
