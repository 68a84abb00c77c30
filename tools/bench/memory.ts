import type { Page } from 'playwright-core';
import { buildClient, buildFolder } from '../../server/build';
import { listen } from '../../server/front';
import { createServer } from '../../server/server';
import type { HallPanel } from '../../src/hall/panel/HallPanel';
import { launchChromium } from '../chromium';

declare global {
  var textureMegabytes: () => number;
}

/** Runs in the page before the game: notes what each texture takes, whichever library makes it. */
const countTextures = `{
  const bytes = new Map();
  const { R8, DEPTH_COMPONENT16 } = WebGL2RenderingContext;
  const narrow = { [R8]: 1, [DEPTH_COMPONENT16]: 2 };
  const watch = (name, note) => {
    const original = WebGL2RenderingContext.prototype[name];
    WebGL2RenderingContext.prototype[name] = function (...values) {
      note(values, this.getParameter(this.TEXTURE_BINDING_2D));
      return original.apply(this, values);
    };
  };
  watch('texImage2D', (values, texture) => {
    const { width = values[3], height = values[4] } = values.length === 6 ? values[5] : {};
    if (values[1] === 0) bytes.set(texture, { plain: width * height * (narrow[values[2]] ?? 4) });
  });
  watch('texStorage2D', (values, texture) => bytes.set(texture, { plain: values[3] * values[4] * (narrow[values[2]] ?? 4) }));
  watch('generateMipmap', (_, texture) => bytes.has(texture) && (bytes.get(texture).share = 4 / 3));
  watch('deleteTexture', ([texture]) => bytes.delete(texture));
  globalThis.textureMegabytes = () =>
    [...bytes.values()].reduce((sum, { plain, share = 1 }) => sum + plain * share, 0) / 2 ** 20;
}`;

async function megabytesWhen(page: Page, condition: () => unknown): Promise<number> {
  await page.waitForFunction(condition);
  // What the scene before has left is given back a moment later.
  await page.waitForTimeout(4000);
  return page.evaluate(() => textureMegabytes());
}

/** What the textures take on the graphics card, smaller copies and shadows included. Needs a browser. */
export async function benchMemory() {
  await buildClient();
  const front = await listen(createServer({ files: buildFolder, seed: 7, speed: 4 }), 0);
  const browser = await launchChromium();
  try {
    const page = await browser.newPage({ viewport: { width: 667, height: 375 } });
    page.setDefaultTimeout(180_000);
    await page.addInitScript(countTextures);
    await page.goto(front.url);
    const hall = await megabytesWhen(page, () => globalThis.appContext?.uiMgr?.isUIShow(0, 'HallPanel'));
    await page.evaluate(() => {
      for (const node of engine.root.walk()) {
        for (const view of node.components)
          if ('onClickQuickStartGame' in view) (view as HallPanel).onClickQuickStartGame();
      }
    });
    const table = await megabytesWhen(
      page,
      () => Number(globalThis.gameContext?.gameDataHelper.getGameState()) >= 500,
    );
    return [
      { name: 'textures in the hall', value: hall, unit: 'MB' },
      { name: 'textures at the table, once play has begun', value: table, unit: 'MB', aim: 100 },
    ];
  } finally {
    await browser.close();
    await front.close();
  }
}
