import type { Page } from 'playwright-core';
import { reachFirstTurn, reachHall, withGame } from './gamePage';

declare global {
  var longestFrame: number;
}

const phone = { viewport: { width: 844, height: 390 }, deviceScaleFactor: 2, hasTouch: true, isMobile: true };
/** Milliseconds to and fro. */
const LATENCY = 150;
const line = { offline: false, latency: LATENCY, downloadThroughput: 1e6, uploadThroughput: 1e6 };

/** Runs in the page before the game. */
const timeFrames = `{
  const request = requestAnimationFrame;
  globalThis.longestFrame = 0;
  globalThis.requestAnimationFrame = (run) =>
    request((time) => {
      const start = performance.now();
      run(time);
      longestFrame = Math.max(longestFrame, performance.now() - start);
    });
}`;

/** What a player waits for with a slow phone and a mobile line. Needs a browser, and a machine that does nothing else. */
export function benchWaits() {
  return withGame({}, async (browser, url) => {
    const page = await browser.newPage(phone);
    page.setDefaultTimeout(180_000);
    await page.addInitScript(timeFrames);
    await slowDown(page);

    const cold = await time(() => start(page, `${url}?quality=low`));
    await page.waitForTimeout(3000);
    const hallFrame = await longestFrameOf(page);
    const warm = await time(() => start(page, `${url}?quality=low`));
    await page.waitForTimeout(3000);
    await longestFrameOf(page);
    const turn = await time(() => reachFirstTurn(page));
    const tableFrame = await longestFrameOf(page);
    const discards: number[] = [];
    while (discards.length < 5) discards.push(await discard(page));
    const [, , discarded] = discards.sort((a, b) => a - b);

    // The player comes back to the table, in full quality.
    await page.goto(url, { waitUntil: 'commit' });
    await page.waitForFunction(() => Number(globalThis.gameContext?.gameDataHelper.getGameState()) >= 500);
    await page.waitForTimeout(5000);
    const before = await page.evaluate(() => engine.director.frame);
    await page.waitForTimeout(10_000);
    const frames = (await page.evaluate(() => engine.director.frame)) - before;

    return [
      { name: 'own discard until the hand shows it', value: discarded, unit: 'ms', aim: 50 },
      { name: '快速开始 until the first turn', value: turn, unit: 'ms', aim: 8000 },
      { name: 'start until the hall can be pressed, cold', value: cold, unit: 'ms', aim: 4500 },
      { name: 'the same, warm', value: warm, unit: 'ms', aim: 3000 },
      { name: 'longest frame on the way to the hall', value: hallFrame, unit: 'ms', aim: 300 },
      { name: 'longest frame on the way to the table', value: tableFrame, unit: 'ms', aim: 300 },
      { name: 'ten seconds at the table, without a graphics card', value: frames, unit: 'frames', aim: 250 },
    ];
  });
}

async function slowDown(page: Page): Promise<void> {
  const device = await page.context().newCDPSession(page);
  await device.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await device.send('Network.emulateNetworkConditions', line);
  // That delays no message of a WebSocket.
  await page.routeWebSocket(/./, (client) => {
    const server = client.connectToServer();
    client.onMessage((message) => setTimeout(() => server.send(message), LATENCY / 2));
    server.onMessage((message) => setTimeout(() => client.send(message), LATENCY / 2));
  });
}

async function time(run: () => Promise<void>): Promise<number> {
  const start = performance.now();
  await run();
  return performance.now() - start;
}

/** Until a press in the hall counts. */
async function start(page: Page, url: string): Promise<void> {
  await page.goto(url, { waitUntil: 'commit' });
  await reachHall(page);
  await page.waitForFunction(() => {
    const { input, host } = engine;
    return input.quietUntil <= host.elapsed() && !appContext.uiMgr.waitingCircle?.background.active;
  });
}

/** Since it was asked last. */
function longestFrameOf(page: Page): Promise<number> {
  return page.evaluate(() => {
    const longest = longestFrame;
    longestFrame = 0;
    return longest;
  });
}

/** Throws the drawn tile in the player's next turn, and tells how long it still lay there. */
async function discard(page: Page): Promise<number> {
  await page.waitForFunction(() => {
    const { gameDataHelper, mineHandCards } = gameContext;
    return gameDataHelper.getGameState() === 505 && mineHandCards.cardList.at(-1)?.node.active;
  });
  return page.evaluate(async () => {
    const hand = gameContext.mineHandCards;
    const tile = hand.cardList[hand.cardList.length - 1];
    // The first touch raises the tile, the second throws it.
    hand.clickCard(tile);
    const start = performance.now();
    hand.clickCard(tile);
    do await new Promise(requestAnimationFrame);
    while (tile.node.active);
    return performance.now() - start;
  });
}
