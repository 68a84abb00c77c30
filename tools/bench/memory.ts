import type { Page } from 'playwright-core';
import { reachFirstTurn, reachHall, withGamePage } from './gamePage';

declare global {
  var textureMegabytes: () => number;
}

/** Runs in the page before the game: notes what each texture takes, whichever library makes it. */
const countTextures = `{
  const bytes = new Map();
  const { R8, DEPTH_COMPONENT16, TEXTURE_2D } = WebGL2RenderingContext;
  const narrow = { [R8]: 1, [DEPTH_COMPONENT16]: 2 };
  const watch = (name, note) => {
    const original = WebGL2RenderingContext.prototype[name];
    WebGL2RenderingContext.prototype[name] = function (...values) {
      // A cube map is bound beside them, and takes little.
      if (name === 'deleteTexture' || values[0] === TEXTURE_2D) note(values, this.getParameter(this.TEXTURE_BINDING_2D));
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

async function settledMegabytes(page: Page): Promise<number> {
  // What the scene before has left is given back a moment later.
  await page.waitForTimeout(4000);
  return page.evaluate(() => textureMegabytes());
}

/** What the textures take on the graphics card, smaller copies and shadows included. Needs a browser. */
export function benchMemory() {
  return withGamePage(countTextures, async (page) => {
    await reachHall(page);
    const hall = await settledMegabytes(page);
    await reachFirstTurn(page);
    return [
      { name: 'textures in the hall', value: hall, unit: 'MB' },
      {
        name: 'textures at the table, once play has begun',
        value: await settledMegabytes(page),
        unit: 'MB',
        aim: 100,
      },
    ];
  });
}
