/*
 * Checks that a write without usable rooms keeps the rooms already held, yet still moves the time
 * forward.
 */
import { expect, it } from 'vitest';
import { startCore } from '../../core/testing';
import { HallCmd } from '../../net/messages';
import { ChoosePlayModeDataContainer } from './ChoosePlayModeDataContainer';

it('holds the rooms of the last mode that has any', () => {
  startCore();
  const container = new ChoosePlayModeDataContainer('rooms');
  const rooms = HallCmd.ClassicModeData.create({ roomInfo: [{ roomId: 3001 }] });
  container.write({ code: 3, data: HallCmd.ClassicModeData.toBinary(rooms) }, 1);
  container.write({ code: 2, data: new Uint8Array() }, 2);
  // A mode with rooms, but with bytes that fail to decode: the error is caught and logged, and the
  // earlier rooms stay.
  container.write({ code: 4, data: Uint8Array.of(0x0a, 99) }, 3);
  container.write(null, 4);
  expect(container.read()).toEqual(rooms);
  expect(container.timestamp).toBe(4);
});
