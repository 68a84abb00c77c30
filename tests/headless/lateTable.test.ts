import { expect, it, vi } from 'vitest';
import { AnimationState } from '../../src/core/enums/AnimationState';
import { SceneEnum } from '../../src/core/enums/SceneEnum';
import { ServerGameState } from '../../src/core/enums/ServerGameState';
import { RoomUtil } from '../../src/core/room/RoomUtil';
import { host, scenes } from '../../src/engine';
import { heldTable, shownTable } from './shownTable';
import { startTogether } from './startTogether';

/** The deal begins some eight seconds after the player has asked for a table, and lasts four. */
it.each([7, 8, 9, 10, 11, 12, 14])('a table that opens only after %d seconds catches up', async (seconds) => {
  const { app, server } = await startTogether({ bots: 'idle', turnSeconds: 600 });
  await app.run(20, () => scenes.current === SceneEnum.HALL);
  const load = scenes.load.bind(scenes);
  const isLate = vi.spyOn(scenes, 'load');
  isLate.mockImplementation((name, done) => void host.setTimer(() => load(name, done), seconds * 1000));

  RoomUtil.quickStart();
  expect(await app.run(30, () => scenes.current === SceneEnum.ROOM)).toBe(true);
  isLate.mockRestore();
  const isPlayed = () =>
    Number(gameContext.gameDataHelper.getGameState()) > ServerGameState.ROUNDING &&
    String(shownTable()) === String(heldTable(server));
  expect(await app.run(12, isPlayed)).toBe(true);
  expect(app.errors).toEqual([]);
});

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
  const mayPlay = () =>
    gameDataHelper.getGameState() === ServerGameState.CHU_PAI &&
    gameDataHelper.isPlayerGamingTurn() &&
    mineHandCards.receivedFirstStateCardListTime === 2 &&
    animationStateMgr.animationState === AnimationState.DEFAULT;
  expect(await app.run(10, mayPlay)).toBe(true);
  expect(await app.run(5, () => String(shownTable()) === String(heldTable(server)))).toBe(true);
});
