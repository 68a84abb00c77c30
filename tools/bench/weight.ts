import type { Page } from 'playwright-core';
import { reachFirstTurn, reachHall, reachLoadingPanel, withGamePage } from './gamePage';

const SCRIPT = /\.js$/;
const MUSIC = /\/(hall|game)_bgm-/;

/** Tells the kilobytes of the files that have come so far, as they went over the wire: compressed, with headers. */
async function fetched(page: Page): Promise<(names?: RegExp) => number> {
  const files = await page.evaluate(() =>
    ['navigation', 'resource']
      .flatMap((type) => performance.getEntriesByType(type) as PerformanceResourceTiming[])
      .map(({ name, transferSize }) => ({ name, transferSize })),
  );
  return (names = /./) =>
    files.reduce((sum, { name, transferSize }) => sum + (names.test(name) ? transferSize : 0), 0) / 1024;
}

/** A poor mobile network. There, what the loading panel doesn't wait for comes behind it. */
const slowLine = { offline: false, latency: 400, downloadThroughput: 50 * 1024, uploadThroughput: 50 * 1024 };
const fastLine = { offline: false, latency: 0, downloadThroughput: -1, uploadThroughput: -1 };

/** What a new player's browser fetches. Needs a browser. */
export function benchWeight() {
  return withGamePage('performance.setResourceTimingBufferSize(10000)', async (page) => {
    const line = await page.context().newCDPSession(page);
    await line.send('Network.emulateNetworkConditions', slowLine);
    await reachLoadingPanel(page);
    const panel = await fetched(page);
    await line.send('Network.emulateNetworkConditions', fastLine);
    await reachHall(page);
    const hall = await fetched(page);
    await reachFirstTurn(page);
    const turn = await fetched(page);
    return [
      { name: 'fetched until the loading panel shows', value: panel(), unit: 'KB', aim: 480 },
      { name: 'fetched until the hall shows', value: hall(), unit: 'KB', aim: 1300 },
      { name: '  of it script', value: hall(SCRIPT), unit: 'KB', aim: 330 },
      {
        name: 'fetched until the first turn, without music',
        value: turn() - turn(MUSIC),
        unit: 'KB',
        aim: 2800,
      },
      { name: '  and music, for which nothing waits', value: turn(MUSIC), unit: 'KB' },
    ];
  });
}
