/** A new player's way to the first turn, in a browser with an empty cache. */
import type { Browser, Page } from 'playwright-core';
import { buildClient, buildFolder } from '../../server/build';
import { listen } from '../../server/front';
import { createServer } from '../../server/server';
import type { Settings } from '../../server/settings';
import type { HallPanel } from '../../src/hall/panel/HallPanel';
import { launchChromium } from '../chromium';

let built: Promise<unknown> | undefined;

/** Serves the game, and starts a browser for it. */
export async function withGame<T>(
  settings: Settings,
  measure: (browser: Browser, url: string) => Promise<T>,
): Promise<T> {
  built ??= buildClient();
  await built;
  const front = await listen(createServer({ files: buildFolder, isQuiet: true, seed: 7, ...settings }), 0);
  const browser = await launchChromium();
  try {
    return await measure(browser, front.url);
  } finally {
    await browser.close();
    await front.close();
  }
}

/** `prelude` runs in the page before the game. */
export function withGamePage<T>(prelude: string, measure: (page: Page) => Promise<T>): Promise<T> {
  return withGame({ speed: 4 }, async (browser, url) => {
    const page = await browser.newPage({ viewport: { width: 667, height: 375 } });
    page.setDefaultTimeout(180_000);
    await page.addInitScript(prelude);
    await page.goto(url, { waitUntil: 'commit' });
    return measure(page);
  });
}

export async function reachLoadingPanel(page: Page): Promise<void> {
  await page.waitForSelector('#game.is-drawn');
}

export async function reachHall(page: Page): Promise<void> {
  await page.waitForFunction(() => globalThis.appContext?.uiMgr?.isUIShow(0, 'HallPanel'));
}

export async function reachFirstTurn(page: Page): Promise<void> {
  // As a player's first touch does, this lets the music begin.
  await page.keyboard.press('Shift');
  await page.evaluate(() => {
    for (const node of engine.root.walk()) {
      for (const view of node.components)
        if ('onClickQuickStartGame' in view) (view as HallPanel).onClickQuickStartGame();
    }
  });
  await page.waitForFunction(() => Number(globalThis.gameContext?.gameDataHelper.getGameState()) >= 500);
}
