import { type Vec3, vec3 } from '../../engine';

/** Places of the own hand, from the left. The last is that of a drawn tile and stands a little apart. */
export const SLOTS = 14;
export const DRAWN = SLOTS - 1;

/** From one tile of the row to the next. */
export const PITCH = 2.75;

const LAST_OF_ROW = 14.5;
const DRAWN_X = 18.5;

export function slotPlace(index: number): Vec3 {
  return vec3(index === DRAWN ? DRAWN_X : LAST_OF_ROW - PITCH * (DRAWN - 1 - index), 0, 0);
}
