/*
 * Carries an open hall over midnight and checks that the new day's offers, its payments and its
 * single login come at the right moment. Both tests start from the same prepared hall, opened at
 * 23:59 on the last of January by the server's clock, and then move time by running the app.
 * Logins are judged by how often the hall login was asked for.
 */
import { expect, it } from 'vitest';
import { DAY } from '../../server/clock';
import { settle } from '../../server/roundBonus/testing';
import { LoginCmdType } from '../../src/net/LoginCmdType';
import { dialogs } from './afterWelcome';
import { hold, seen } from './finger';
import { inHall } from './inHall';

/** The last minute of a month, by the server's clock. The device has another date. */
async function inLastMinute() {
  const now = new Date(2024, 0, 31, 23, 59).getTime();
  const first = await inHall({ qOnline: true, now });
  const { account, who } = first;
  settle(who, { bankruptcies: 1 });
  Object.assign(account, { qLevel: 5, createTime: now - 6 * DAY });
  // The second visit builds on the first, so the changes made to the account above count when this
  // hall opens.
  const hall = await inHall({}, first);
  await hall.tap('VipButton');
  await hall.gainOf('Receive');
  await hall.tap('CloseButton');
  return hall;
}

const offers = () =>
  ['NewCheckIn', 'CheckIn', 'ComebackGiftButton', 'RedDot'].map((name) =>
    Boolean(seen(name, name === 'RedDot' ? 'VipButton' : undefined)),
  );

const tier = () => appContext.userHelper.userDataContainer?.read()?.qLevel;

it('a hall over which midnight passes shows the new day, and pays what the last one has left', async () => {
  const { app, account, takeAll } = await inLastMinute();
  const before = account.money;
  expect([offers(), tier()]).toEqual([[true, false, true, false], 5]);
  // From 23:59 on, 75 seconds lead past midnight.
  await app.run(75);
  expect([offers(), tier()]).toEqual([[false, true, false, true], 1]);
  await takeAll();
  expect(account.money - before).toBe(20_000);
});

it('a finger and an open dialog keep the hall as it is, which then opens anew once', async () => {
  const { app, asked, tap } = await inLastMinute();
  const before = asked(LoginCmdType.HALL_LOGIN);
  const logins = () => asked(LoginCmdType.HALL_LOGIN) - before;
  const lift = hold('Setting');
  await app.run(90);
  expect(logins()).toBe(0);
  lift();
  await app.run(30);
  // Lifting the finger opened the dialog, which now holds back the login in its turn.
  expect([dialogs(), logins()]).toEqual([['SettingDialog'], 0]);
  await tap('CloseButton');
  await app.run(60);
  expect([Boolean(seen('QuickStart')), logins()]).toEqual([true, 1]);
});
