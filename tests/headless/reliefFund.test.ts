/*
 * Follows players who cannot pay for a room from the relief dialog back into play. One group
 * starts poor in the hall and gets into a room with the granted beans; the other loses at the
 * table, gives up, watches the round end and joins the next. Both finish by checking the balance
 * and that the client logged no errors.
 */
import { expect, it } from 'vitest';
import type { Settings } from '../../server/settings';
import { DataEnum } from '../../src/core/enums/DataEnum';
import { SceneEnum } from '../../src/core/enums/SceneEnum';
import { scenes } from '../../src/engine';
import { stored } from '../../src/net/store';
import { press, reads, seen } from './finger';
import { choose, sitAtRuin } from './goBroke';
import { startTogether } from './startTogether';

async function enterHall(settings: Settings) {
  const together = await startTogether(settings);
  expect(await together.app.run(20, () => Boolean(seen('QuickStart')))).toBe(true);
  await together.app.run(1);
  return together;
}

// The expected balance is the 800 beans from the start plus the grant: 20,000 normally, 40,000
// with the video. Closing the dialog pays the same as the normal button.
it.each([
  ['ReceiveBtn_Normal', 20_800],
  ['ReceiveBtn_Video', 40_800],
  ['CloseBtn', 20_800],
])('who is too poor for every room gets beans with %s, and the room', async (button, beans) => {
  const hall = await enterHall({ money: 800 });
  press('QuickStart');
  expect(await hall.app.run(5, reads('您的金豆已不足2000，系统免费赠送您'))).toBe(true);
  await choose(hall, 'BenefitDialog', button);
  await choose(hall, 'AcquireUnreceivedPropsDialog', 'ReceiveButton');
  expect(await hall.app.run(10, () => scenes.current === SceneEnum.ROOM)).toBe(true);
  expect(appContext.userHelper.money).toBe(beans);
  // The pushed relief must be gone from the store once it has been used.
  expect(stored(DataEnum.PUSH_HOUSING_RELIEF_FUND_INFO)).toBeNull();
  expect(hall.app.errors).toEqual([]);
});

it('who has given up, and sees the others play the round to its end, can play the next one', async () => {
  const broke = await sitAtRuin({ turnSeconds: 1 });
  const { app, account, round } = broke;
  // Sixty tiles are taken off the wall, so that the round ends well within the wait below.
  round()?.wall.splice(0, 60);
  appContext.networkManager.send(appContext.cmdBuilder.createPlayCard(28));
  await choose(broke, 'RoomReliefDialog', 'CloseButton');
  await choose(broke, 'ResurgenceDialog', 'CloseButton');
  await choose(broke, 'ReviveGiveUpDialog', 'GiveUpButton');
  expect(await app.run(120, () => Boolean(seen('SettlementDialog')))).toBe(true);

  await choose(broke, 'SettlementDialog', 'NextRound');
  await choose(broke, 'BenefitDialog', 'ReceiveBtn_Video');
  await choose(broke, 'AcquireUnreceivedPropsDialog', 'ReceiveButton');
  // Kept to tell the next round from this one by identity. The wait also demands that a round
  // exists, since having none would differ from the first as well.
  const first = round();
  expect(await app.run(15, () => Boolean(round()) && round() !== first)).toBe(true);
  // The player was down to zero, so the balance is the video grant alone.
  expect([account.money, seen('SettlementDialog')]).toEqual([40_000, undefined]);
  expect(app.errors).toEqual([]);
}, 30_000);
