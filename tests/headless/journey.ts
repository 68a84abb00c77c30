import { expect } from 'vitest';
import type { Settings } from '../../server/settings';
import { SceneEnum } from '../../src/core/enums/SceneEnum';
import { scenes } from '../../src/engine';
import { startSettings } from '../startSettings';
import { press, seen } from './finger';
import { choose } from './goBroke';
import { type Hall, inHall } from './inHall';

async function askForGift(settings: Settings): Promise<Hall> {
  const hall = await inHall({ ...startSettings(), ...settings });
  await choose(hall, 'NewComerGiftDialog', 'TakeGift');
  expect(await hall.app.run(5, () => Boolean(seen('ReceiveButton')))).toBe(true);
  return hall;
}

/** A newcomer to the game of `npm start`, whom the welcome gift has led to seat 1 of a new table. */
export async function atFirstTable(settings: Settings = {}): Promise<Hall> {
  const player = await askForGift(settings);
  await choose(player, 'AcquireUnreceivedPropsDialog', 'ReceiveButton');
  expect(await player.app.run(20, () => scenes.current === SceneEnum.ROOM)).toBe(true);
  return player;
}

/** A player who comes back to the hall of `npm start` after gift and first round, and has closed what opened there. */
export async function backInHall(settings: Settings = {}): Promise<Hall> {
  const first = await askForGift(settings);
  const { server, account } = first;
  for (const { id } of server.grants.waitingFor(account)) server.grants.take(account, id);
  account.roundCount = 1;
  const hall = await inHall({}, first);
  await closePopUps(hall);
  return hall;
}

/** Closes what opens by itself above so many dialogs, and takes what that brings, until nothing more comes. */
export async function closePopUps({ app }: Pick<Hall, 'app'>, kept = 0): Promise<void> {
  const { uiMgr } = appContext;
  for (let left = 20; await app.run(3, () => uiMgr.getPopUICount() > kept); left--) {
    await app.run(0.7);
    const top = uiMgr.dialogParent?.children.at(-1)?.name;
    const button = ['ReceiveButton', 'CloseButton', 'CloseBtn'].find((name) => seen(name, top));
    if (!button || left === 0) throw new Error(`${top} does not close`);
    press(button, top);
    await app.run(0.7);
  }
}
