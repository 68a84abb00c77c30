/*
 * Serves the game scripts that change the running client, and checks that the signature decides
 * whether they run and are kept. The built page is altered on its way to the browser so that it
 * names the public key of this run. A toast then shows whether the script is at work, and the
 * device's storage shows whether it was kept.
 */
import { utils } from '@noble/ed25519';
import { expect, it } from 'vitest';
import { publicKeyOf, signScript } from '../../tools/sign-script';
import { type Game, openGame } from './openGame';

const key = utils.randomSecretKey();

/** Lets the live user interface say more in every toast. */
const politeToasts = `
  constructor() {
    var manager = appContext.uiMgr;
    var show = manager.showToast;
    manager.showToast = function(text) { show.call(manager, "亲，" + text); }
  }`;

/** The page as it is deployed by somebody who signs scripts: its launch record names the public key. */
const deployKey = (game: Game) =>
  game.page.route(/\/assets\/index-[^/]*\.js$/, async (route) => {
    const response = await route.fetch();
    // The name may stand with or without quotes, and the value in any of three kinds; what was
    // found is put back around the key.
    const body = (await response.text()).replace(
      /(hotFixPublicKey["']?:\s*)(["'`])\2/,
      (_all, name, quote) => `${name}${quote}${publicKeyOf(key)}${quote}`,
    );
    await route.fulfill({ response, body });
  });

const sayHello = (game: Game) => game.page.evaluate(() => appContext.uiMgr.showToast('你好'));
const kept = (game: Game) =>
  game.page.evaluate(() =>
    Object.keys(JSON.parse(String(appContext.sdk.getStorageSync('eval_config') || '{}'))),
  );

it('runs a signed script on the live client, and again from the device at the next start', async () => {
  const scripts = { 'polite-1': signScript(politeToasts, key) };
  const game = await openGame({ scripts }, deployKey);
  await game.reads('快速开始');
  await sayHello(game);
  await game.reads('亲，你好');
  expect(await kept(game)).toEqual(['polite-1']);

  // Listening starts after the first run, so an empty list proves that the second start took the
  // script from the device.
  const downloads: string[] = [];
  game.page.on('request', (request) => request.url().includes('polite') && downloads.push(request.url()));
  await game.load();
  await game.reads('快速开始');
  await sayHello(game);
  await game.reads('亲，你好');
  expect(downloads).toEqual([]);
});

it('neither runs nor keeps a script that somebody else signed', async () => {
  const scripts = { 'polite-1': signScript(politeToasts, utils.randomSecretKey()) };
  const game = await openGame({ scripts }, deployKey);
  await game.reads('快速开始');
  await sayHello(game);
  await game.reads('你好');
  expect(await kept(game)).toEqual([]);
  // The refusal in the log shows that the script did arrive and was turned down.
  expect(game.log.some((line) => line.includes('远程配置-Eval-验证失败 polite-1'))).toBe(true);
});
