import { buildClient, buildFolder } from '../../server/build';
import { listen } from '../../server/front';
import { createServer } from '../../server/server';
import { launchChromium } from '../chromium';

interface Figure {
  name: string;
  value: number;
  unit: string;
  aim?: number;
}

/** What the client costs while nothing happens: every manager, handler and view of the hall, without the drawing. */
export async function benchCore(): Promise<Figure[]> {
  await buildClient();
  const front = await listen(createServer({ files: buildFolder, isQuiet: true, money: 300_000 }), 0);
  const browser = await launchChromium();
  try {
    const page = await browser.newPage({ viewport: { width: 667, height: 375 } });
    await page.goto(`${front.url}?quality=low`);
    await page.waitForFunction(() => globalThis.appContext?.uiMgr.isUIShow(0, 'HallPanel'));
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
  } finally {
    await browser.close();
    await front.close();
  }
}
