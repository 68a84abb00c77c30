/*
 * Brings a headless game to the point where the player's beans run out, and gives tests the means
 * to look at both sides of it. Client and server start together, a quick start leads to a table,
 * and the helpers wait for the turn to play before the costly discard is sent. Each stage builds
 * on the one before, and the result carries readers that look at the server's current state when
 * called.
 */
import { expect } from 'vitest';
import { ruin } from '../../server/room/testing';
import type { TestSettings } from '../../server/testing';
import { SceneEnum } from '../../src/core/enums/SceneEnum';
import { ServerGameState } from '../../src/core/enums/ServerGameState';
import { RoomUtil } from '../../src/core/room/RoomUtil';
import { scenes } from '../../src/engine';
import { CmdType } from '../../src/net/CmdType';
import { press, seen } from './finger';
import { startTogether } from './startTogether';

/**
 * Gives back a function, so that app.run can ask again as game time passes.
 */
export const isOpen = (dialog: string) => () => Boolean(seen(dialog));

/** Waits for a dialog and presses a button of it. */
export async function choose(
  { app }: Pick<Awaited<ReturnType<typeof startTogether>>, 'app'>,
  dialog: string,
  button: string,
): Promise<void> {
  expect(await app.run(10, isOpen(dialog))).toBe(true);
  await app.run(0.5);
  press(button, dialog);
}

/** A player with 200 diamonds at the table, whose discard of 28 will cost all beans. */
export async function sitAtRuin(settings: TestSettings = {}) {
  // The clone keeps a game from changing the shared scenario. Settings are spread last, so a
  // caller can override even the 200 diamonds.
  const together = await startTogether({ ...structuredClone(ruin), diamonds: 200, ...settings });
  const { app, server } = together;
  await app.run(20, isOpen('QuickStart'));
  await app.run(1);
  RoomUtil.quickStart();
  const isTurn = () =>
    scenes.current === SceneEnum.ROOM &&
    gameContext.gameDataHelper.getGameState() === ServerGameState.CHU_PAI;
  expect(await app.run(40, isTurn)).toBe(true);

  const account = server.accounts.find(appContext.userHelper.myUserName ?? '');
  if (!account) throw new Error('the player has no account');
  // Looked up at each call, so it is undefined while the account has no table.
  const round = () => server.rooms.tableOf(account)?.round;
  const asked = (code: number) =>
    server.log.filter((entry) => entry.from === 'client' && entry.code === code).length;
  return { ...together, account, round, seat: () => round()?.seats[0], asked };
}

/** The same player without beans. */
export async function goBroke(settings: TestSettings = {}) {
  const broke = await sitAtRuin(settings);
  appContext.networkManager.send(appContext.cmdBuilder.createPlayCard(28));
  expect(await broke.app.run(20, () => broke.seat()?.isBroke === true)).toBe(true);
  return broke;
}
export type Broke = Awaited<ReturnType<typeof goBroke>>;

export const gaveUp = ({ asked }: Broke): number => asked(CmdType.GIVE_UP);
