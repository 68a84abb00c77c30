/*
 * Checks the room table of each coin mode for gaps between neighbouring rooms and for entry limits
 * too low for the flower price.
 */
import { expect, test } from 'vitest';
import { COIN_MODES, roomsOfMode } from './rooms';

test.each(COIN_MODES)(
  'in mode %i nobody is too rich for a room and too poor for the next, or soon broke there',
  (mode) => {
    const rooms = roomsOfMode(mode);
    expect(rooms.at(-1)?.upper).toBe(0);
    // The slice shifts the index, so rooms[i] is the next cheaper room.
    rooms.slice(1).forEach(({ lower, bottomPoint }, i) => {
      expect(rooms[i].upper || Infinity).toBeGreaterThanOrEqual(lower);
      expect(lower / bottomPoint).toBeGreaterThanOrEqual(1200);
    });
  },
);
