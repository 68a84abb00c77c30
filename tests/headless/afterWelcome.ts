/** Steps of a player's way through the game, with all that pops up on it. */
import { expect } from 'vitest';
import type { Settings } from '../../server/settings';
import { SceneEnum } from '../../src/core/enums/SceneEnum';
import { UIType } from '../../src/core/ui/UIData';
import { scenes } from '../../src/engine';
import { startSettings } from '../startSettings';
import { seen } from './finger';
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

/** The first start: the welcome gift leads to a table, which this player leaves before the deal. */
export async function afterWelcome(settings: Settings = {}): Promise<Hall> {
  const hall = await inHall({ ...startSettings(), ...settings });
  await hall.tap('TakeGift');
  await hall.tap('ReceiveButton');
  expect(await hall.app.run(10, () => scenes.current === SceneEnum.ROOM)).toBe(true);
  await leaveTable(hall);
  return hall;
}

/** Loads the page anew, with so many beans in the purse. */
export function comeBackWith(money: number, before: Hall): Promise<Hall> {
  before.server.accounts.pay(before.account, money - before.account.money, 'grant');
  return inHall({}, before);
}
