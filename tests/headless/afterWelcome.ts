/** Steps of a player's way through the game, with all that pops up on it. */
import { expect } from 'vitest';
import type { Settings } from '../../server/settings';
import { SceneEnum } from '../../src/core/enums/SceneEnum';
import { UIType } from '../../src/core/ui/UIData';
import { scenes } from '../../src/engine';
import { startSettings } from '../startSettings';
import { press, seen } from './finger';
import { type Hall, inHall } from './inHall';

/** The open dialogs, the topmost last. */
export const dialogs = () => (appContext.uiMgr._uiMap.get(UIType.DIALOG) ?? []).map(({ data }) => data.name);

export async function leaveTable({ app }: Pick<Hall, 'app'>): Promise<void> {
  appContext.networkManager.send(appContext.cmdBuilder.createLeaveRoom());
  expect(await app.run(20, () => scenes.current === SceneEnum.HALL && Boolean(seen('QuickStart')))).toBe(
    true,
  );
  await app.run(1);
}

/** The first start: the welcome gift leads to seat 1 of a new table. */
export async function atFirstTable(settings: Settings = {}): Promise<Hall> {
  const hall = await inHall({ ...startSettings(), ...settings });
  await hall.tap('TakeGift');
  await hall.tap('ReceiveButton');
  expect(await hall.app.run(10, () => scenes.current === SceneEnum.ROOM)).toBe(true);
  return hall;
}

/** The same player, who has left that table before the deal, and claimed the day in the hall. */
export async function afterWelcome(settings: Settings = {}): Promise<Hall> {
  const hall = await atFirstTable(settings);
  await leaveTable(hall);
  await closePopUps(hall);
  return hall;
}

/** A player who comes back after a first round, and has closed what opened in the hall. */
export async function backInHall(settings: Settings = {}): Promise<Hall> {
  const first = await afterWelcome(settings);
  first.account.roundCount = 1;
  const hall = await inHall({}, first);
  await closePopUps(hall);
  return hall;
}

/** Closes what opens by itself above so many dialogs, and takes what that brings, until nothing more comes. */
export async function closePopUps({ app }: Pick<Hall, 'app'>, kept = 0): Promise<void> {
  // Above a settlement nothing comes before it has been read.
  const seconds = kept > 0 ? 6 : 3;
  for (let left = 20; await app.run(seconds, () => dialogs().length > kept); left--) {
    await app.run(0.7);
    const top = dialogs().at(-1);
    const button = ['ReceiveButton', 'CloseButton', 'CloseBtn'].find((name) => seen(name, top));
    if (!button || left === 0) throw new Error(`${top} does not close`);
    press(button, top);
    await app.run(0.7);
  }
}

/** Loads the page anew, with so many beans in the purse. */
export function comeBackWith(money: number, before: Hall): Promise<Hall> {
  before.server.accounts.pay(before.account, money - before.account.money, 'grant');
  return inHall({}, before);
}
