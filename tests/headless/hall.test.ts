/*
 * Plays through the hall as a player would: buttons are pressed by name, game time runs until
 * something is seen, and then the screen, the scene and the requests logged by the server are
 * compared. The purse is chosen for each player, because it decides which room is offered. Waiting
 * with app.run comes between a press and its check, since the result appears only as the game
 * runs.
 */
import { expect, it } from 'vitest';
import type { Settings } from '../../server/settings';
import { DataEnum } from '../../src/core/enums/DataEnum';
import { SceneEnum } from '../../src/core/enums/SceneEnum';
import { UIEnum } from '../../src/core/enums/UIEnum';
import { RoomUtil } from '../../src/core/room/RoomUtil';
import { UIType } from '../../src/core/ui/UIManager';
import { scenes } from '../../src/engine';
import { ChooseRoomItem } from '../../src/hall/rooms/ChooseRoomItem';
import { CmdType } from '../../src/net/CmdType';
import { afterWelcome, comeBackWith } from './afterWelcome';
import { press, reads, seen, texts } from './finger';
import { type Hall, inHall } from './inHall';

const atTable = () => scenes.current === SceneEnum.ROOM;

/** A player in the hall at the second start. */
const enterHall = async ({ money = 50_000, ...settings }: Settings) =>
  comeBackWith(money, await afterWelcome(settings));

/** Opens the rooms of a mode by its card. */
async function openRooms({ app }: Hall, card: string) {
  press(card);
  expect(await app.run(5, () => Boolean(seen('ChooseRoomPanel')))).toBe(true);
  await app.run(1);
}

/**
 * Doors come in the order of these names, and names that are not on screen drop out, so a mode
 * with four rooms gives four entries.
 */
const doors = () =>
  ['Room1', 'Room2', 'Room3', 'Room4', 'Room5', 'Room6', 'Room7']
    .map((name) => seen(name)?.getComponent(ChooseRoomItem))
    .filter((door) => door !== undefined && door !== null);

it.each([
  [2_000, 3001],
  [700_000, 3002],
  [3_000_000_000, 3007],
])('a quick start with %i beans leads to room %i', async (money, roomId) => {
  const { app } = await enterHall({ money });
  press('QuickStart');
  expect(await app.run(10, atTable)).toBe(true);
  expect(RoomUtil.getRoomId()).toBe(roomId);
  expect(app.errors).toEqual([]);
});

it('a player who is too poor for every room, and has had all help of the day, is offered a gift bag', async () => {
  const { app, server, account } = await enterHall({ money: 800 });
  // Help has to be used up on both sides: the day's count is filled on the server, and what the
  // client stored about the fund is cleared.
  for (let i = 0; i < 5; i++) server.dayCounts.add(account, 'relief fund');
  appContext.dataRep.clearContainer(DataEnum.PUSH_HOUSING_RELIEF_FUND_INFO);
  press('QuickStart');
  expect(await app.run(5, reads('进房礼包'))).toBe(true);
  expect(scenes.current).toBe(SceneEnum.HALL);
});

it('each mode shows its rooms, with the one for the player marked', async () => {
  const together = await enterHall({ money: 700_000 });
  await openRooms(together, 'SiHongZhongModeButton');
  expect(doors().map(({ room }) => room?.roomId)).toEqual([1001, 1002, 1003, 1004]);
  // 700,000 beans fit both 2千-150万 (2,000 to 1,500,000) and 60万-1.5千万 (600,000 to 15,000,000), yet
  // just the second door is marked.
  expect(doors().map(({ chooseRoomEffect }) => chooseRoomEffect.active)).toEqual([false, true, false, false]);
  expect(texts()).toEqual(expect.arrayContaining(['平民场', '2千-150万', '60万-1.5千万', '底分']));
  expect(seen('HallPanel')).toBeUndefined();

  press('Return');
  expect(await together.app.run(5, () => Boolean(seen('HallPanel')))).toBe(true);
  await together.app.run(1);
  await openRooms(together, 'LiuHongZhongModeButton');
  expect(doors()).toHaveLength(7);
  expect(texts()).toContain('25亿 以上');
  press('QuickStart');
  expect(await together.app.run(10, atTable)).toBe(true);
  expect(together.app.errors).toEqual([]);
});

it('a rich player at a small door is shown to a larger one', async () => {
  const together = await enterHall({ money: 90_000_000 });
  const { app, asked } = together;
  // Requests may have been logged before this point, so the test compares the difference and not
  // the total.
  const before = asked(CmdType.CHOOSE_ROOM);
  await openRooms(together, 'WuHongZhongModeButton');
  press('Door');
  expect(await app.run(5, reads('您的金豆过多'))).toBe(true);
  await app.run(0.5);
  press('Confirm');
  // The second press comes at once and must not send another request: one from the door and one
  // from the confirmation make two.
  press('Confirm');
  expect(await app.run(10, atTable)).toBe(true);
  expect(asked(CmdType.CHOOSE_ROOM) - before).toBe(2);
  expect(RoomUtil.getRoomId()).toBe(4004);
  expect(appContext.uiMgr.isUIShow(UIType.TIP, UIEnum.QUICK_START_TIP)).toBe(false);
  expect(app.errors).toEqual([]);
});

it('a mode whose rooms do not come says so, after the reason', async () => {
  const fail = { [CmdType.CHOOSE_PLAY_MODE]: { result: 400, msg: '正在维护' } };
  const { app } = await inHall({ fail });
  press('LiuHongZhongModeButton');
  expect(await app.run(5, reads('正在维护'))).toBe(true);
  // Checked as soon as the server's reason is readable; the general message must still be absent
  // then and come later.
  expect(texts()).not.toContain('获取房间数据失败');
  expect(await app.run(5, reads('获取房间数据失败'))).toBe(true);
  expect(seen('ChooseRoomPanel')).toBeUndefined();
});
