/*
 * Checks what happens when scenes or their files arrive late and the game has moved on meanwhile.
 * The tests put timers before `scenes.load` or `scenes.preload`, ask for a table through
 * `RoomUtil.quickStart`, and upset the seat, the line or the player's wishes during the wait. In
 * the end the page must fit the server's state: `isPlayed` compares the tiles on show with those
 * the server holds, and other tests look at the scene, the dialogs and the login flags.
 */
import { expect, it, onTestFinished, vi } from 'vitest';
import type { SteppedScheduler } from '../../server/clock';
import { openRoom } from '../../server/friends/testing';
import type { GameServer } from '../../server/server';
import { takeOver } from '../../server/testing';
import { AnimationState } from '../../src/core/enums/AnimationState';
import { SceneEnum } from '../../src/core/enums/SceneEnum';
import { ServerGameState } from '../../src/core/enums/ServerGameState';
import { RoomUtil } from '../../src/core/room/RoomUtil';
import { host, scenes } from '../../src/engine';
import { dialogs } from './afterWelcome';
import { reads, seen } from './finger';
import { inHall } from './inHall';
import { heldTable, shownTable } from './shownTable';
import { startTogether } from './startTogether';

/** The round is on, and the table shows it as it stands. */
const isPlayed = (server: GameServer) => () =>
  scenes.current === SceneEnum.ROOM &&
  Number(gameContext.gameDataHelper.getGameState()) > ServerGameState.ROUNDING &&
  String(shownTable()) === String(heldTable(server));

/** The deal begins some five seconds after the player has asked for a table, and lasts three. */
it.each([3, 4, 5, 6, 7, 8, 10])('a table that opens only after %d seconds catches up', async (seconds) => {
  const { app, server } = await startTogether({ bots: 'idle', turnSeconds: 600 });
  await app.run(20, () => scenes.current === SceneEnum.HALL);
  // Bound before the spy is set, since the mock would otherwise end up calling itself.
  const load = scenes.load.bind(scenes);
  const isLate = vi.spyOn(scenes, 'load');
  isLate.mockImplementation((name, done) => void host.setTimer(() => load(name, done), seconds * 1000));

  RoomUtil.quickStart();
  expect(await app.run(30, () => scenes.current === SceneEnum.ROOM)).toBe(true);
  isLate.mockRestore();
  expect(await app.run(12, isPlayed(server))).toBe(true);
  // A table that catches up must not have thrown on messages that came before its scene was there.
  expect(app.errors).toEqual([]);
});

/** The files of all scenes come after so many seconds. */
function fetchLate(seconds: number) {
  const preload = scenes.preload.bind(scenes);
  // A fixed moment, not a delay for each request: with 8 seconds, files asked for at once take 8,
  // and files asked for 3 seconds later take 5. So all of them arrive together.
  const end = host.elapsed() + seconds * 1000;
  const isLate = vi.spyOn(scenes, 'preload').mockImplementation((name, ...rest) => {
    host.setTimer(() => preload(name, ...rest), end - host.elapsed());
  });
  onTestFinished(() => isLate.mockRestore());
}

it('a round waits for the files of its table', async () => {
  const { app } = await inHall({ bots: 'idle', turnSeconds: 600 });
  fetchLate(8);
  RoomUtil.quickStart();
  expect(await app.run(20, () => scenes.current === SceneEnum.ROOM)).toBe(true);
  // A moment for the table to settle. The files took 8 seconds, longer than a deal usually waits,
  // yet the round must not have started.
  await app.run(0.2);
  expect(gameContext.gameDataHelper.getGameState()).toBeLessThan(ServerGameState.START_ROUND);
});

it('a friend’s link that is opened while the files of a table come is followed instead', async () => {
  const { app, server } = await inHall({ bots: 'idle', turnSeconds: 600 });
  const time = { step: (ms: number) => app.host.pass(ms) } as SteppedScheduler;
  const inviteCode = String(openRoom({ server, time }).inviteCode);
  fetchLate(5);
  RoomUtil.quickStart();
  // Two of the five seconds have passed, so the link arrives while the files are still on their
  // way.
  await app.run(2);
  Object.assign(appContext.sdk.getPlatformTempData() ?? {}, { inviteCode, timestamp: host.now() });
  expect(await app.run(20, reads(inviteCode))).toBe(true);
});

/** The scene takes so many seconds to open. */
function delay(scene: SceneEnum, seconds: number) {
  const load = scenes.load.bind(scenes);
  const isLate = vi.spyOn(scenes, 'load').mockImplementation((name, ...rest) => {
    // Other scenes pass through a timer of 0, so the given one alone is held up.
    host.setTimer(() => load(name, ...rest), name === scene ? seconds * 1000 : 0);
  });
  onTestFinished(() => isLate.mockRestore());
  return isLate;
}

it('a table that comes after its seat is lost leaves the player in the hall, from where another opens', async () => {
  const { app, server, account, tap } = await inHall({ bots: 'idle', turnSeconds: 600 });
  const isLate = delay(SceneEnum.ROOM, 40);
  RoomUtil.quickStart();
  // The seat has to be won before it can be lost. `standUp` then takes it away and `crash` breaks
  // the line, so the new login to the room fails, while the scene of the table is still loading.
  await app.run(10, () => appContext.loginManager.loginRoomOk);
  server.rooms.standUp(account);
  server.crash();
  expect(await app.run(30, reads('登录房间服务器失败'))).toBe(true);
  await tap('ButtonConfirm');
  expect(await app.run(20, () => appContext.loginManager.loginHallOk)).toBe(true);
  // Outlasts the 40 seconds of the delay, so the late table has had its chance to open over the
  // hall.
  await app.run(60);
  expect([scenes.current, Boolean(seen('QuickStart')), dialogs()]).toEqual([SceneEnum.HALL, true, []]);

  // The next table loads at its usual pace, which shows that the abandoned one blocks nothing.
  isLate.mockRestore();
  RoomUtil.quickStart();
  expect(await app.run(40, isPlayed(server))).toBe(true);
});

it('a hall that comes late does not open over the next table', async () => {
  const { app, server } = await inHall({ bots: 'idle', turnSeconds: 600 });
  RoomUtil.quickStart();
  expect(await app.run(40, isPlayed(server))).toBe(true);
  delay(SceneEnum.HALL, 15);
  appContext.networkManager.send(appContext.cmdBuilder.createLeaveRoom());
  await app.run(10, () => appContext.loginManager.loginHallOk);
  // The player is logged in to the hall, but its scene needs 15 seconds and is not there yet. The
  // next table is asked for in this gap, and the 20 seconds after it let the late hall arrive.
  await app.run(7);
  RoomUtil.quickStart();
  await app.run(20);
  expect(await app.run(40, isPlayed(server))).toBe(true);
  expect(seen('Chat')).toBeDefined();
});

it.each(['another page has taken over', 'the line is dead'])(
  'a table that opens while %s has its chat and round tasks once the player is back',
  async (cause) => {
    const { app, server, account, tap } = await inHall({ bots: 'idle', turnSeconds: 600 });
    delay(SceneEnum.ROOM, 15);
    RoomUtil.quickStart();
    // One second before the table opens. The line is broken now, so the scene appears while the
    // player is not logged in to the room.
    await app.run(14);
    const isTaken = cause === 'another page has taken over';
    const openSocket = vi.spyOn(appContext.networkManager, 'openSocket');
    if (isTaken) takeOver(server, account);
    else {
      // Each new attempt to connect fails until the mock is restored. When another page has taken
      // over, the socket is left alone and the player has to confirm before coming back.
      openSocket.mockImplementation(() => {
        throw new Error('no network');
      });
    }
    server.crash();
    expect(await app.run(5, () => scenes.current === SceneEnum.ROOM)).toBe(true);
    await app.run(1);
    expect(appContext.loginManager.loginRoomOk).toBe(false);

    openSocket.mockRestore();
    if (isTaken) await tap('ButtonConfirm');
    expect(await app.run(20, () => appContext.loginManager.loginRoomOk)).toBe(true);
    await app.run(1);
    // Both depend on the login, which was missing when the scene opened, so they have to be made
    // up for afterwards.
    expect([Boolean(seen('Chat')), reads('对局0/3')()]).toEqual([true, true]);
  },
);

it('flowers drawn while the deal still shows do not keep the hand from the player', async () => {
  const { app, server } = await startTogether({
    speed: 4,
    turnSeconds: 600,
    bots: 'idle',
    round: { seed: 3, banker: 4, wall: [61, 35] },
  });
  await app.run(20, () => scenes.current === SceneEnum.HALL);
  RoomUtil.quickStart();
  await app.run(20, () => scenes.current === SceneEnum.ROOM);
  const { gameDataHelper, animationStateMgr, mineHandCards } = gameContext;
  // All four have to hold in the same frame: the state of the game, the player's turn, the hand
  // having been received, and no animation left running. One that stayed behind would keep the
  // hand locked, and the wait would run out.
  const mayPlay = () =>
    gameDataHelper.getGameState() === ServerGameState.CHU_PAI &&
    gameDataHelper.isPlayerGamingTurn() &&
    mineHandCards.receivedFirstStateCardListTime === 2 &&
    animationStateMgr.animationState === AnimationState.DEFAULT;
  expect(await app.run(10, mayPlay)).toBe(true);
  // Being free to play is not enough: the tiles on show must also match the server's after the
  // flowers were replaced.
  expect(await app.run(5, () => String(shownTable()) === String(heldTable(server)))).toBe(true);
});
