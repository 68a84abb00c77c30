import { type Vec3, vec3 } from '../../../engine';
import type { SeatDataWrapper } from '../../data/SeatDataWrapper';

/** Places of a hand, from its owner's left. The last is that of a drawn tile and lies a little apart. */
export const SLOTS = 14;
export const DRAWN = SLOTS - 1;

const PITCH = 2.8;

export function slotPlace(index: number): Vec3 {
  return vec3(index === DRAWN ? 20 : 15 - PITCH * (DRAWN - 1 - index));
}

/** What the places of a hand hold, filled from the right: the tile, 0 where it is not known, nothing where there is none. */
export function slotTiles({ heldCards, heldCount, hasDrawn }: SeatDataWrapper): Array<number | undefined> {
  const end = hasDrawn ? SLOTS : DRAWN;
  return Array.from({ length: SLOTS }, (_, i) =>
    i >= end - heldCount && i < end ? (heldCards[heldCards.length - end + i] ?? 0) : undefined,
  );
}
