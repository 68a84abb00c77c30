/*
 * Plays whole logins with a client and a game server that run side by side, from the first start
 * to the hall, a table and back. Each test starts the pair with `startTogether`, then lets time
 * pass with `app.run`, which stops early once its condition holds and tells whether it did. What
 * the client did is read from the scene, the store, the nodes on screen and the server's own
 * records.
 */
import { expect, it, onTestFinished } from 'vitest';
import { digestOf } from '../../server/secrets';
import { DataEnum } from '../../src/core/enums/DataEnum';
import { LocalStorageEnum } from '../../src/core/enums/LocalStorageEnum';
import { SceneEnum } from '../../src/core/enums/SceneEnum';
import { PlatformUtil } from '../../src/core/util/PlatformUtil';
import { bundles, scenes } from '../../src/engine';
import { LoginCmdType } from '../../src/net/LoginCmdType';
import { stored } from '../../src/net/store';
import type { TableWrapper } from '../../src/table/data/TableWrapper';
import { startSettings } from '../startSettings';
import { seen } from './finger';
import { choose } from './goBroke';
import { startTogether } from './startTogether';

const isIn = (scene: string) => () => scenes.current === scene;

it('a guest gets to a table, back to the hall, and is known at the next start', async () => {
  const together = await startTogether({ ...startSettings(), matchSeconds: 5 });
  const { app, server, lines } = together;
  expect(await app.run(20, isIn(SceneEnum.HALL))).toBe(true);

  // The welcome gift claims itself, and its reward leads there.
  await choose(together, 'AcquireUnreceivedPropsDialog', 'ReceiveButton');
  expect(await app.run(20, isIn(SceneEnum.ROOM))).toBe(true);
  expect(stored<TableWrapper>(DataEnum.TABLE_WRAPPER)?.seats.some(({ isMine }) => isMine)).toBe(true);
  await app.run(1);

  appContext.networkManager.send(appContext.cmdBuilder.createLeaveRoom());
  expect(await app.run(20, isIn(SceneEnum.HALL))).toBe(true);
  expect(stored(DataEnum.TABLE)).toBeNull();

  const player = server.accounts.find(appContext.userHelper.myUserName ?? '');
  // Handing over `together` keeps the server, so the account found above goes on counting logins
  // in both starts.
  const again = await startTogether({}, together);
  expect(await again.app.run(20, isIn(SceneEnum.HALL))).toBe(true);
  expect(stored(DataEnum.USER)).toMatchObject({ username: player?.username });
  expect(player?.gateLogins).toBe(3);

  const log = JSON.stringify([lines, again.lines]);
  // Whatever looks like a token in either log is hashed as the server does it, since the server
  // keeps digests and not the tokens themselves.
  const digests = (log.match(/[0-9a-f]{32}/g) ?? []).map(digestOf);
  // An account without digests would let the loop below pass without comparing anything.
  expect(player?.tokenDigests).not.toHaveLength(0);
  for (const digest of player?.tokenDigests ?? []) expect(digests).not.toContain(digest);
  expect([...app.errors, ...again.app.errors]).toEqual([]);
});

it('the second of two windows that a newcomer opens at once has the whole hall', async () => {
  const { app } = await startTogether(startSettings());
  // The login has to be under way before the tag is written, as a second window would write it in
  // the midst of the first one's login.
  await app.run(5, () => appContext.loginManager.progress > 0);
  appContext.sdk.setStorageSync(LocalStorageEnum.USER_TAG, 'A');
  expect(await app.run(20, () => Boolean(seen('TakeGift')))).toBe(true);
});

it('who closes the account in the page of a host gets the welcome gift after agreeing anew', async () => {
  const { app, server } = await startTogether(startSettings());
  PlatformUtil.isQQH5 = true;
  // The flag is static and would outlive a failed test, so it is reset here and not at the end.
  onTestFinished(() => {
    PlatformUtil.isQQH5 = false;
  });
  const { openId, openKey } = server.hostPlayers.enter(undefined, undefined);
  const args = appContext.sdk.getPlatformTempData()?.luanchArgs;
  args?.set('gameopenid', String(openId)).set('gameopenkey', String(openKey));
  const takeGift = async () => {
    await choose({ app }, 'UserAgreementAndPrivacyDialog', 'Agree');
    await choose({ app }, 'NewComerGiftDialog', 'TakeGift');
  };
  await takeGift();
  appContext.networkManager.send(appContext.loginCmdBuilder.createClearAccount());
  // The second round passes only if both dialogs come up again, the agreement before the gift.
  await takeGift();
});

it('the hall is fetched while its server is asked, and is free as soon as it shows', async () => {
  const { app } = await startTogether();
  bundles.remove('hall_panel');
  await app.run(20, () => bundles.get('hall_panel') !== null);
  // The bundle is there while the hall login is still open, so the two overlap and do not wait for
  // each other.
  expect(appContext.loginManager.loginHallOk).toBe(false);
  expect(await app.run(20, () => Boolean(seen('HallPanel')))).toBe(true);
  // False means that the circle was not active at any step of this run; a missing circle counts as
  // inactive.
  expect(await app.run(1, () => appContext.uiMgr.waitingCircle?.background.active ?? false)).toBe(false);
});

it('a broken link to the hall is made anew', async () => {
  const { app, server } = await startTogether(startSettings());
  const isLoggedIn = () => appContext.loginManager.loginHallOk;
  await app.run(20, isLoggedIn);
  server.crash();
  // The loss has to be noticed first, or the old login would satisfy the next wait at once.
  await app.run(1, () => !isLoggedIn());
  expect(await app.run(20, isLoggedIn)).toBe(true);
  expect(server.log.filter(({ code }) => code === LoginCmdType.HALL_LOGIN)).toHaveLength(2);
});
