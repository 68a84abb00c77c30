/*
 * Builds the package into a temporary directory, serves it with a watched game server and runs it
 * in a worker of a Chromium page that stands in for the host. The game lives in the worker, so its
 * state is read there, while touches and screenshots go through the page. The helpers returned by
 * openPackage poll the worker and give up as soon as an error is logged. The test walks from login
 * to a discard and compares what the client shows with what the server holds.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, inject, it, onTestFailed, onTestFinished, vi } from 'vitest';
import { listen } from '../../server/front';
import { createWatchedServer } from '../../server/testing';
import { CmdType } from '../../src/net/CmdType';
import { launchChromium } from '../../tools/chromium';
import { displays } from '../minigame/displays';
import { installPackage } from '../minigame/installPackage';
import { findText } from './openGame';

const { notch, ...viewport } = displays.notched;
const drawnTile = { x: 729, y: 343 };

async function openPackage() {
  const files = mkdtempSync(join(tmpdir(), 'minigame-'));
  const server = createWatchedServer({
    files,
    isQuiet: true,
    debugIds: true,
    seed: 7,
    speed: 2,
    money: 300_000,
    turnSeconds: 600,
  });
  // Port 0 lets the system choose a free one. The package needs the resulting address, so it is
  // installed only after this.
  const front = await listen(server, 0);
  const browser = await launchChromium(inject('chromium'));
  // The browser goes first, then the server, and the directory it serves from last.
  onTestFinished(async () => {
    await browser.close();
    await front.close();
    rmSync(files, { recursive: true });
  });
  await installPackage(files, { VITE_RELEASE_ROOT: front.url, VITE_REWARDED_VIDEO_UNIT: 'video-unit' });

  const page = await browser.newPage({ viewport });
  const log: string[] = [];
  page.on('pageerror', (error) => log.push(String(error.stack)));
  page.on('console', (message) => log.push(message.text()));
  onTestFailed(() => console.log(log.slice(-30).join('\n')));
  // The wait for the worker starts along with the navigation, or a worker that starts early would
  // be missed.
  const [worker] = await Promise.all([page.waitForEvent('worker'), page.goto(`${front.url}?notch=${notch}`)]);

  const errors = () => log.filter((line) => /\w*Error\b/.test(line));
  // A falsy result means another look, but a failed expectation ends the wait at once, so an error
  // is reported without sitting out the 90 seconds.
  const soon = <T>(check: () => Promise<T>) =>
    vi.waitUntil(
      async () => {
        expect(errors()).toEqual([]);
        return check();
      },
      { timeout: 90_000, interval: 200 },
    );
  const until = (condition: () => unknown) => soon(() => worker.evaluate(condition));
  /** Once it stands still and no mask keeps touches away. */
  const press = async (text: string) => {
    let last = '';
    const { x, y } = await soon(async () => {
      const place = await worker.evaluate(findText, text);
      // Keeps the place of the look before. At least two frames pass between looks, and only the
      // same place twice in a row counts as standing still. The first look therefore never passes,
      // and a text that is not found gives null and is looked for again.
      const [before, frame] = [last, await worker.evaluate(() => engine.director.frame)];
      last = JSON.stringify(place);
      await vi.waitUntil(() => worker.evaluate((past) => engine.director.frame > past + 1, frame), 90_000);
      return last === before && !place?.isMasked && place;
    });
    await page.mouse.click(x, y);
  };
  return { server, page, worker, until, soon, press, errors };
}

it('runs the package where there is no browser: login, a reward by video, and a discard at the table', async () => {
  const { server, page, worker, until, soon, press, errors } = await openPackage();
  const shot = (name: string) => page.screenshot({ path: `shots/minigame-${name}.png` });
  await until(() => globalThis.appContext?.uiMgr?.isUIShow(0, 'HallPanel'));
  // None of these may exist where the game runs, or it could lean on them without anyone noticing.
  expect(
    await worker.evaluate(() =>
      ['self', 'fetch', 'OffscreenCanvas', 'URL'].filter((name) => name in globalThis),
    ),
  ).toEqual([]);
  const account = server.accounts.find('wx-player');
  expect(account?.money).toBe(300_000);

  // In the very corner, the host's menu would keep this touch.
  await press('Setting');
  await until(() => appContext.uiMgr.isDialogShow('SettingDialog'));
  await press('CloseButton');
  await until(() => appContext.uiMgr.getPopUICount() === 0);

  await press('FreeJinDou');
  await until(() => runtime.standIn.shownAd('video')?.adUnitId === 'video-unit');
  await shot('hall');
  await worker.evaluate(() => runtime.standIn.shownAd('video')?.close(true));
  await until(() => appContext.uiMgr.isDialogShow('AcquireUnreceivedPropsDialog'));
  await press('ReceiveButton');
  // The money is read from the server's account at each look, so this waits for the real credit
  // and not for the dialog.
  await soon(async () => Number(account?.money) > 300_000);
  await until(() => appContext.uiMgr.getPopUICount() === 0);

  await press('快速开始');
  await until(() => Number(globalThis.gameContext?.gameDataHelper.getGameState()) >= 500);
  await soon(async () => {
    // If a pass button is offered it is pressed first; otherwise the touch goes to a tile of the
    // hand. This repeats until the server has logged a discard from the client.
    const pass = await worker.evaluate(findText, 'Guo');
    // The first touch raises the tile, the second throws it.
    await page.mouse.click((pass ?? drawnTile).x, (pass ?? drawnTile).y);
    return server.log.some(({ from, code }) => from === 'client' && code === CmdType.PLAY_CARD);
  });
  await shot('table');

  const sounded = await worker.evaluate(() =>
    runtime.sounded.filter(({ peak }) => peak > 0.05).map(({ loop }) => loop),
  );
  // Both looping and single sounds must have been audible, with a peak above 0.05.
  expect(new Set(sounded)).toEqual(new Set([true, false]));
  const isSilentAfterCall = () => {
    // Plays the end of an interruption, such as a call: the game has to lift the silence by itself
    // when told.
    runtime.interruption.isSilent = true;
    runtime.interruption.ends.tell();
    return runtime.interruption.isSilent;
  };
  expect(await worker.evaluate(isSilentAfterCall)).toBe(false);
  expect(await worker.evaluate(() => runtime.refusals)).toEqual([]);
  expect(errors()).toEqual([]);
}, 400_000);
