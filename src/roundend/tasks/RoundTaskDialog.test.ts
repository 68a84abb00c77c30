/*
 * Checks fillOf with four stages but three places.
 */
import { expect, it } from 'vitest';
import { RoomCmd } from '../../net/messages';
import { fillOf } from './RoundTaskDialog';

it.each([
  [0, 0],
  [2, 0.4 / 3],
  [5, 0.32],
  [8, 0.5],
  [15, 0.9],
  [20, 1],
])('after %i rounds the bar reaches %f', (playerGameCount, fill) => {
  // After 5 rounds, 2 of the 5 between stages 3 and 8 are done: 0.2 + 0.4 * 0.3 = 0.32.
  const stages = [3, 8, 15, 20].map((gameTaskCount) =>
    RoomCmd.RoundTaskInfo.create({ gameTaskCount, playerGameCount }),
  );
  expect(fillOf(stages, [0.2, 0.5, 0.9])).toBeCloseTo(fill);
});
