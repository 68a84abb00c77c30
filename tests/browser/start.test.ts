/*
 * Tries the ways into the game: as a newcomer, a returning guest or the player of a host, after a
 * logout, back into a running round, and past a server or file that can't be reached. Players are
 * told apart by name, so several tests note the name, load the page again and compare. Blocked
 * files are set up before the page loads. The tests on failures wait for the game's question, mend
 * the cause, and only then press the button that tries again.
 */
import { expect, it } from 'vitest';
import { startSettings } from '../startSettings';
import { type Game, openGame } from './openGame';

const inHall = (game: Game) => game.until(() => engine.scenes.current === 'hall');
const atTable = (game: Game) => game.until(() => engine.scenes.current === 'game2D');
const nameOf = (game: Game) => game.frame.evaluate(() => appContext.userHelper.myUserName);

it('greets a new player with a gift, and knows them and its beans the next time', async () => {
  const game = await openGame({ ...startSettings(), matchSeconds: 600 });
  await game.reads('%');
  // The gift claims itself.
  await game.reads('ReceiveButton');
  await game.reads('x10万');
  await game.press('ReceiveButton');
  await atTable(game);
  // Nothing of the page itself goes on moving below the game.
  const moving = await game.page.evaluate(() => document.getAnimations().map(({ playState }) => playState));
  expect(moving).not.toContain('running');
  const name = await nameOf(game);
  await game.load();
  await game.reads('快速开始');
  await game.reads('15万');
  expect(await nameOf(game)).toBe(name);
  // One login for the first visit and one for the reload. A needless third would show here.
  expect(game.server.accounts.find(name ?? '')?.gateLogins).toBe(2);
});

it('lets a guest and the player of a host page find themselves again in one browser', async () => {
  const game = await openGame(startSettings());
  const name = async () => {
    await inHall(game);
    return nameOf(game);
  };
  const guest = await name();
  await game.loadAtHost();
  const player = await name();
  expect(player).not.toBe(guest);
  await game.load();
  expect(await name()).toBe(guest);
  // The plain load will do, as the notice was agreed to on the earlier visit and doesn't come
  // again.
  await game.load('host.html');
  expect(await name()).toBe(player);
});

it('knows a guest whose storage the browser has emptied, but nobody who has logged out', async () => {
  const game = await openGame(startSettings());
  // Empties the storage and then loads the page, so a name that comes back must have been kept
  // somewhere else. An empty argument means the game's own page.
  const nameIn = async (page: string) => {
    await game.page.evaluate(() => localStorage.clear());
    await (page ? game.loadAtHost() : game.load());
    await inHall(game);
    return nameOf(game);
  };
  await inHall(game);
  const guest = await nameOf(game);
  // Whom a host's page names leaves no trace.
  expect(await nameIn('host.html')).not.toBe(guest);
  expect(await nameIn('')).toBe(guest);
  await game.page.evaluate(() => appContext.loginManager.clearAccountRelogin());
  await game.until(() => appContext.loginManager.loginHallOk);
  expect(await nameOf(game)).not.toBe(guest);
  // What brought the guest back after the first emptying must no longer do so once they have
  // logged out.
  expect(await nameIn('')).not.toBe(guest);
});

it('lets the gallery neither touch what a player has stored nor send reports', async () => {
  const game = await openGame(startSettings());
  const { page } = game;
  await inHall(game);
  // Leaves the game but stays on the same origin, which has the same storage. No running hall can
  // then change it between the two readings.
  await page.goto(new URL('privacy.html', page.url()).href);
  const stored = () => page.evaluate(() => ({ ...localStorage }));
  const before = await stored();
  const posts: string[] = [];
  // Listens only from here on, so that posts sent from the hall don't count.
  page.on('request', (request) => request.method() === 'POST' && posts.push(request.url()));
  // The one has a login of its own, the other reports that it is shown.
  for (const view of ['SettlementDialog', 'DailyGiftBagDialog']) {
    await page.goto(new URL(`/?quality=low&view=${view}`, page.url()).href);
    await game.until(() => globalThis.gallery?.isShown);
    await game.frames(2);
  }
  // Makes sure there was a login to lose. Two empty storages would be equal as well.
  expect(before).toHaveProperty('login_info');
  expect([await stored(), posts]).toEqual([before, []]);
});

it('fetches nothing for the table before the hall', async () => {
  const game = await openGame();
  // Reads the text of whatever scripts the document names by now, as preload links or as script
  // tags.
  const scripts = await game.page.evaluate(() => {
    const links = [...document.querySelectorAll<HTMLLinkElement>('link[rel=modulepreload]')];
    const tags = [...document.querySelectorAll<HTMLScriptElement>('script[src]')];
    const urls = [...links.map(({ href }) => href), ...tags.map(({ src }) => src)];
    return Promise.all(urls.map(async (url) => (await fetch(url)).text()));
  });
  // three.js sets a global of this name, so the word gives its code away. Finding LoadPanel in the
  // next check proves that the texts searched were the game's scripts.
  expect(scripts.filter((script) => script.includes('__THREE__'))).toEqual([]);
  expect(scripts.filter((script) => script.includes('LoadPanel'))).not.toEqual([]);
});

it('goes straight back to a table where the round still runs', async () => {
  const game = await openGame({ speed: 4 });
  await game.press('快速开始');
  await atTable(game);
  await game.until(() => appContext.loginManager.loginRoomOk);
  // Before any data of the game has come, the state counts as 0 and the wait goes on.
  await game.until(
    () => (appContext.dataRep.getContainer<{ state: number }>('game_data')?.read()?.state ?? 0) >= 100,
  );
  await game.load();
  await atTable(game);
  // The log runs on across loads of the page. The one line is from the first visit, so the second
  // went to the table without entering the hall.
  expect(game.log.filter((line) => line.includes('login hall ok enter'))).toHaveLength(1);
});

it('asks the player when the server has gone, and lets them play on once it is back', async () => {
  const game = await openGame();
  await inHall(game);
  await game.stopServer();
  await game.reads('登录大厅服务器失败');
  // The server must listen again, on the port it had, before the button is pressed: the page still
  // knows only that address.
  await game.startServer();
  await game.press('确定');
  await game.until(() => appContext.loginManager.loginHallOk);
  await game.reads('快速开始');
});

it('asks the player when the server list cannot be had', async () => {
  const list = '**/pip.txt*';
  const game = await openGame({}, ({ page }) => page.route(list, (route) => route.abort()));
  await game.reads('当前网络差，请检查网络后重试！');
  await game.page.unroute(list);
  await game.press('确定');
  await inHall(game);
});

it('asks the player when the hall cannot be fetched', async () => {
  // The star covers the part of the name that changes with the build. The same pattern is needed
  // again to lift the block.
  const panel = '**/hall_panel.bundle-*.js';
  const game = await openGame({}, ({ page }) => page.route(panel, (route) => route.abort()));
  await game.reads('加载Bundle失败,请点击确认重试！');
  await game.page.unroute(panel);
  await game.press('确定');
  await game.reads('快速开始');
});

it('fetches the font of signs that the game itself never writes', async () => {
  const game = await openGame();
  // From a player's name.
  await game.page.evaluate(() => appContext.uiMgr.showToast('龘'));
  // A browser fetches a font face of a stylesheet only when some text needs it, so the status
  // turns to loaded a while after the toast and has to be polled.
  await game.until(() =>
    [...document.fonts].some(({ family, status }) => /Noto/.test(family) && status === 'loaded'),
  );
});
