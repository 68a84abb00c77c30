/*
 * Checks how the client at the table recovers after its page was asleep or its link became slow or
 * died. atTable brings a player to the moment of the own turn, and the tests then disturb the link
 * by replacing the handler of its frames, or let time pass on the host without running the app.
 * Afterwards the app runs again, and the countdown, the sounds, the login or the messages on the
 * screen are checked.
 */
import { expect, it, vi } from 'vitest';
import type { ServerLink } from '../../server/server';
import { SceneEnum } from '../../src/core/enums/SceneEnum';
import { ServerGameState } from '../../src/core/enums/ServerGameState';
import { resources, scenes } from '../../src/engine';
import { RoomCmd } from '../../src/net/messages';
import { TableCountDown } from '../../src/table/tiles/compass/TableCountDown';
import { startSettings } from '../startSettings';
import { reads } from './finger';
import { isOpen, sitAtRuin } from './goBroke';
import { startTogether } from './startTogether';

type Together = Awaited<ReturnType<typeof startTogether>>;

function placeOf({ server }: Together) {
  const place = server.rooms.placeOf(server.accounts.all[0]);
  if (!place) throw new Error('the player has no seat');
  return place;
}

/**
 * The handlers of this link are where the frames for the client pass, and the tests exchange
 * onFrame there to hold, delay or lose them.
 */
const linkOf = (together: Together) => placeOf(together).player.link as ServerLink;

/** The clock of a phone stands still while it sleeps. What is sent meanwhile comes when it wakes up. */
function sleep(together: Together, seconds: number): void {
  const { host } = together.app;
  const { handlers } = linkOf(together);
  const { onFrame } = handlers;
  const held: Uint8Array[] = [];
  // Frames are collected instead of delivered while the time passes. They are handed over in their
  // old order before the page is shown, so the client wakes up with the whole backlog before it.
  handlers.onFrame = (frame) => held.push(frame);
  host.hide();
  host.pass(1000 * seconds);
  // Notes how much of the passed time the phone's own clock has missed.
  host.slept += 1000 * seconds;
  handlers.onFrame = onFrame;
  for (const frame of held) onFrame(frame);
  host.show();
}

/** A player whose turn it is. */
async function atTable() {
  const together = await startTogether();
  const { app } = together;
  await app.run(20, () => scenes.current === SceneEnum.HALL);
  appContext.networkManager.send(appContext.cmdBuilder.createChooseRoom(3001));
  expect(await app.run(20, () => scenes.current === SceneEnum.ROOM)).toBe(true);
  const { table, player } = placeOf(together);
  // Music and effects are switched on, as the checks for silence would otherwise prove nothing.
  appContext.sdk.setStorageSync('user_setting_storage', '{"bgmIsOpen":1,"efxIsOpen":1}');
  /** Waits for the turn of the player, or of the one so many seats before. */
  const turnOf = async (seatsBefore: number) => {
    // Seats run from 1 to 4 in a circle. For player 3 and one seat before, (3 + 3 - 1) % 4 + 1 is
    // 2; with 0 it is 3 again.
    const number = ((player.number + 3 - seatsBefore) % 4) + 1;
    const isTurn = () => table.round?.state === ServerGameState.CHU_PAI && table.round.turn.number === number;
    expect(await app.run(40, isTurn)).toBe(true);
  };
  await turnOf(0);
  await app.run(1);
  return { ...together, table, player, turnOf };
}

it.each([
  { seconds: 7, seatsBefore: 0 },
  { seconds: 8, seatsBefore: 1 },
])(
  'a phone that is locked for $seconds s, $seatsBefore seats before the own turn, shows what is left of it in silence',
  async ({ seconds, seatsBefore }) => {
    const together = await atTable();
    const { app, table, player, turnOf } = together;
    if (seatsBefore > 0) {
      // The last tile of the hand is thrown, since the own turn must end before that of the seat
      // before can come.
      const tile = table.round?.turn.hand.at(-1) ?? 0;
      appContext.networkManager.send(appContext.cmdBuilder.createPlayCard(tile));
      await turnOf(seatsBefore);
    }
    sleep(together, seconds);
    await app.run(0.1);
    // Sounds are loaded through resources.load, so a second without a call is a second without a
    // new sound.
    const sounds = vi.spyOn(resources, 'load');
    await app.run(1);
    // Asks the server for a fresh record of the round, whose time left is what the countdown must
    // show.
    const { gameData = new Uint8Array() } = table.recordFor(player);
    const [{ count }] = scenes.node?.getComponentsInChildren(TableCountDown) ?? [];
    expect(count).toBe(RoomCmd.GameData.fromBinary(gameData).leftTime);
    expect(sounds).not.toHaveBeenCalled();
  },
);

it('a line that has become slower for good is as loud as before', async () => {
  const together = await atTable();
  const { app } = together;
  const sounds = vi.spyOn(resources, 'load');
  await app.run(30);
  const before = sounds.mock.calls.length;
  const { handlers } = linkOf(together);
  const { onFrame } = handlers;
  // Every frame arrives 4 s late but in the old order. The first of them need these 4 s, which
  // therefore pass before the counting starts again.
  handlers.onFrame = (frame) => void app.host.setTimer(() => onFrame(frame), 4000);
  await app.run(4);
  sounds.mockClear();
  await app.run(30);
  // The 30 s before the delay are the measure. The hands differ, so more than half as many sounds
  // is enough; a client that took all late frames for a backlog would stay mute.
  expect(sounds.mock.calls.length).toBeGreaterThan(before / 2);
});

it('a phone that sleeps again during the login tells that the seat is gone', async () => {
  const { app, server } = await atTable();
  // Time passes without the app running, and the page is then shown. No frames are held back as in
  // sleep, because the server has crashed just before.
  const sleepOn = (seconds: number) => {
    app.host.pass(1000 * seconds);
    app.host.slept += 1000 * seconds;
    app.host.show();
  };
  // What has come behind the locked screen still lies there when the page logs in.
  app.host.pass(90_000);
  server.crash();
  sleepOn(30);
  await app.run(1);
  server.crash();
  sleepOn(300);
  expect(await app.run(10, reads('座位已不再保留，请返回大厅'))).toBe(true);
});

it('a link that has died behind a locked screen is made anew after 5 s, whatever has come before', async () => {
  const together = await atTable();
  const { app } = together;
  app.host.pass(40_000);
  // From here the line is dead both ways: nothing the client sends leaves, and below nothing from
  // the server arrives.
  const send = vi.spyOn(appContext.networkManager, 'send').mockImplementation(() => {});
  linkOf(together).handlers.onFrame = () => {};
  app.host.pass(20_000);
  app.host.show();
  // The frames of the first 40 s are still unread. They must be there for the test to mean
  // anything, since the client could mistake them for a sign that the link lives.
  expect(appContext.cmdRouter.hasUnread).toBe(true);
  expect(await app.run(5.2, () => !appContext.loginManager.loginRoomOk)).toBe(true);
  // The new login has to get through, so sending works again.
  send.mockRestore();
  expect(await app.run(5, () => appContext.loginManager.loginRoomOk)).toBe(true);
});

it('who goes broke asleep sees how long there is relief, and nothing else in the last second', async () => {
  const broke = await sitAtRuin(startSettings());
  const { app, seat } = broke;
  appContext.networkManager.send(appContext.cmdBuilder.createPlayCard(28));
  // Goes on in steps of 100 ms until the server has marked the seat as broke, so that the sleep
  // starts at that point and 14 s are left after it.
  while (!seat()?.isBroke) app.host.pass(100);
  sleep(broke, 60);
  expect(await app.run(2, reads('剩余时间：14s'))).toBe(true);
  expect(await app.run(15, isOpen('ResurgenceDialog'))).toBe(false);
  expect(seat()?.isOut).toBe(true);
});
