import { reachHall, withGame } from './gamePage';

/** What the client costs while nothing happens: every manager, handler and view of the hall, without the drawing. */
export function benchCore() {
  return withGame({ money: 300_000 }, async (browser, url) => {
    const page = await browser.newPage({ viewport: { width: 667, height: 375 } });
    await page.goto(`${url}?quality=low`);
    await reachHall(page);
    // The hall's own requests and entrances are over by then.
    await page.waitForTimeout(5000);
    const value = await page.evaluate(() => {
      const { director } = engine;
      const drawing = director.afterFrame.splice(0);
      const frames = 3000;
      const began = performance.now();
      for (let i = 0; i < frames; i++) director.step(0.0001);
      const milliseconds = (performance.now() - began) / frames;
      director.afterFrame.push(...drawing);
      return milliseconds;
    });
    return [{ name: 'idle frame of the client in the hall', value, unit: 'ms', aim: 0.5 }];
  });
}
