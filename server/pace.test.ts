/*
 * Checks that one player's repeated presses, or many guests coming and going, cannot flood the
 * others at a table. The tests count the frames that reach a player who sits there, and move the
 * time by hand, so the limits of `keepPace` are met exactly. The last test makes sure that the
 * limit at a table holds for each address by itself.
 */
import { expect, test } from 'vitest';
import { CmdType } from '../src/net/CmdType';
import { RoomCmd } from '../src/net/messages';
import type { SteppedScheduler } from './clock';
import { type Friend, joinRoom, openRoom, playersFrom } from './friends/testing';
import { sitDown, sitDownToo } from './room/testing';
import { startServer, type TestLink } from './testing';

/**
 * Each entry does one thing of which the host is told, by the name that goes into the test's
 * title.
 */
const presses: Record<string, (guest: Friend) => unknown> = {
  phrases: ({ link }) => link.send(CmdType.SEND_TEXT_MSG, RoomCmd.SendTextMsg, { textCode: 101 }),
  props: ({ link }) =>
    link.send(CmdType.DO_INTER_ACTION, RoomCmd.DoInterAction, { interActionCode: 201, toSeatNum: 1 }),
  'getting ready': (guest) => guest.ready(),
  'going and coming'(guest) {
    guest.leave();
    guest.enter();
  },
};

test.each(Object.keys(presses))(
  'a neighbour hears of %s as fast as a person presses, and no faster',
  (name) => {
    const world = startServer();
    const host = openRoom(world);
    const guest = joinRoom(world, host.inviteCode);
    const framesOf = (count: number, pause: number) => {
      // Lets the presses of the run before drop out of the window: one that is exactly 2000 ms old
      // no longer counts.
      world.time.step(2000);
      // Forgets the frames of joining and of earlier runs, so that only this run is counted.
      host.link.frames.length = 0;
      for (let i = 0; i < count; i++) {
        presses[name](guest);
        world.time.step(pause);
      }
      return host.link.frames.length;
    };
    const each = framesOf(1, 0);
    // At 500 ms apart only three earlier presses lie in the window, so all 20 pass. Without `each
    // > 0` a host who hears nothing would satisfy the equation too.
    expect([each > 0, framesOf(20, 500)]).toEqual([true, 20 * each]);
    // 300 presses at 3 ms take 900 ms, less than one window. The bound of five leaves a little
    // room above the four that may pass.
    expect(framesOf(300, 3)).toBeLessThanOrEqual(5 * each);
  },
);

test.each<[string, () => { link: TestLink; time: SteppedScheduler; visit: () => unknown }]>([
  [
    'coin',
    () => {
      const waiting = sitDown();
      return Object.assign(waiting, { visit: () => sitDownToo(waiting).link.link.close() });
    },
  ],
  [
    "friends'",
    () => {
      const world = startServer();
      const host = openRoom(world);
      return Object.assign(host, { visit: () => joinRoom(world, host.inviteCode).leave() });
    },
  ],
])('many guests who come and go do not flood a %s table', (_, open) => {
  const { link, time, visit } = open();
  // The 200 visits start within 1990 ms, all inside one window. A single frame for each would
  // already make 200, four times the bound.
  for (let i = 0; i < 200; i++) {
    visit();
    time.step(10);
  }
  expect(link.frames.length).toBeLessThan(50);
});

test('strangers who come and go keep no friend from elsewhere out', () => {
  const world = startServer();
  const joinFrom = playersFrom(world);
  const host = openRoom(world);
  // No time passes between the visits, so the first address is far beyond its eight. The friend
  // comes from another address and must still reach the host's table.
  for (let i = 0; i < 50; i++) joinFrom('203.0.113.1', host.inviteCode).leave();
  expect(joinFrom('203.0.113.2', host.inviteCode).table).toBe(host.table);
});
