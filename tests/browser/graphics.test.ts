/*
 * Checks what the canvas shows when the ground under it changes: after a lost graphics context, in
 * windows of odd shapes, while a picture is missing, after a zoom, and in browsers without WebGL
 * 2. Black areas are measured on screenshots turned to grey. Stale areas are found inside the
 * page, by comparing the picture as the game keeps it with one drawn from nothing. The tests bring
 * the game to a scene, disturb it and let some frames pass before they measure.
 */
import sharp from 'sharp';
import { expect, it } from 'vitest';
import { type Game, openGame } from './openGame';

/** The share of the screen on which nothing is drawn. */
async function blackShare({ page }: Game): Promise<number> {
  const greys = await sharp(await page.screenshot())
    .greyscale()
    .raw()
    .toBuffer();
  // There is one byte for each pixel, so the length of the buffer is the number of pixels.
  return greys.filter((grey) => grey < 24).length / greys.length;
}

/** As a phone does to a page in the background. */
async function loseAndRestoreContext(game: Game): Promise<void> {
  await game.page.evaluate(async () => {
    const canvas = document.querySelector('canvas') as HTMLCanvasElement;
    // Asking for the same kind of context again returns the one the game draws with, not a second
    // one.
    const card = canvas.getContext('webgl2')?.getExtension('WEBGL_lose_context');
    // The timeout lets the other listeners of the same event, the game's among them, finish before
    // the next step.
    const next = (event: string) =>
      new Promise((done) => canvas.addEventListener(event, () => setTimeout(done)));
    // The event comes in a later task, so listening after the call is early enough. The context
    // may be restored only after the loss has been announced, which fixes the order of these four
    // lines.
    card?.loseContext();
    await next('webglcontextlost');
    card?.restoreContext();
    await next('webglcontextrestored');
  });
  await game.frames(3);
}

/** How many pixels of the table are not as they are when all of it is drawn anew. */
function stalePixels({ page }: Game): Promise<number> {
  return page.evaluate(() => {
    const { director, root } = engine;
    const gl = document.querySelector('canvas')?.getContext('webgl2') as WebGL2RenderingContext;
    const draw = () => {
      // Drawing and reading must happen in one task, because the browser may empty the drawing
      // buffer once it has shown it.
      for (const run of director.afterFrame) run(0);
      const pixels = new Uint8Array(gl.drawingBufferWidth * gl.drawingBufferHeight * 4);
      gl.readPixels(0, 0, gl.drawingBufferWidth, gl.drawingBufferHeight, gl.RGBA, gl.UNSIGNED_BYTE, pixels);
      return pixels;
    };
    // This must come before the names change, since it has to show what the game would reuse.
    const kept = draw();
    // A lamp with another name shines no differently, but whatever changes about it leaves nothing of the last picture.
    for (const { components } of root.walk()) {
      for (const it of components)
        if ('object' in it) Object.assign(it.object as object, { name: Math.random() });
    }
    const anew = draw();
    // The values compared are bytes, four to a pixel, so a pixel that is off in red and in blue
    // adds two. Differences of up to 2 pass as rounding. The tests ask for zero, for which bytes
    // and pixels come to the same.
    return anew.filter((value, i) => Math.abs(value - kept[i]) > 2).length;
  });
}

/** The least that WebGL 2 asks of a graphics card, and all that some browsers own to: longer sides are refused. */
const smallestCard = (longest: number) => {
  const { prototype } = WebGL2RenderingContext;
  const { getParameter, texImage2D } = prototype;
  // A plain function, not an arrow, because the context arrives as this.
  prototype.getParameter = function (name) {
    return name === this.MAX_TEXTURE_SIZE ? longest : getParameter.call(this, name);
  };
  prototype.texImage2D = function (...given: unknown[]) {
    const { width, height } = (given.at(-1) ?? {}) as HTMLImageElement;
    // For an array, a number or null as the last argument the sides are undefined, the maximum is
    // NaN and the comparison is false, so the call goes through. An image 4096 wide is dropped
    // when the longest side is 2048, and its texture stays without a picture. Turning the
    // condition into "at most longest" would drop the calls without an image too.
    if (!(Math.max(width, height) > longest)) Reflect.apply(texImage2D, this, given);
  };
};

it('draws hall and table whole again after a lost context, with the smallest of cards', async () => {
  const game = await openGame({ money: 300_000 }, ({ page }) => page.addInitScript(smallestCard, 2048));
  await game.reads('快速开始');
  await game.frames(20);
  await loseAndRestoreContext(game);
  expect(await blackShare(game)).toBeLessThan(0.1);

  await game.press('快速开始');
  // Before there is a table, Number gives NaN, which is not at least 500, so the wait goes on.
  await game.until(() => Number(globalThis.gameContext?.gameDataHelper.getGameState()) >= 500);
  await loseAndRestoreContext(game);
  expect(await blackShare(game)).toBeLessThan(0.1);
  // Several looks, 15 frames apart, catch the table at different moments of play.
  for (let look = 0; look < 5; look++) {
    await game.frames(15);
    expect(await stalePixels(game)).toBe(0);
  }

  // Back in the hall, nothing draws the table that shares the context.
  await game.page.evaluate(() => new Promise<unknown>((done) => engine.scenes.load('hall', done)));
  await game.frames(3);
  await loseAndRestoreContext(game);
  expect(await blackShare(game)).toBeLessThan(0.1);
  expect(game.errors).toEqual([]);
});

/** How much of the outermost pixels on the darkest side of the screen is black. */
async function blackEdge({ page }: Game): Promise<number> {
  const { data, info } = await sharp(await page.screenshot())
    .greyscale()
    .raw()
    .toBuffer({ resolveWithObject: true });
  const { width, height } = info;
  // The pixels lie row by row, one byte each. In a picture 4 wide and 3 high, the right side is at
  // 3, 7 and 11.
  const share = (length: number, at: (i: number) => number) =>
    Array.from({ length }, (_, i) => data[at(i)]).filter((grey) => grey < 16).length / length;
  return Math.max(
    share(width, (x) => x),
    share(width, (x) => (height - 1) * width + x),
    share(height, (y) => y * width),
    share(height, (y) => y * width + width - 1),
  );
}

it('shows no black beside the table, whatever the window, and none while a picture is on its way', async () => {
  const game = await openGame({ money: 300_000 });
  await game.press('快速开始');
  await game.until(() => Number(globalThis.gameContext?.gameDataHelper.getGameState()) >= 500);
  const resize = async (width: number, height: number) => {
    await game.page.setViewportSize({ width, height });
    // The engine learns of the new size later than the browser, and measuring before that would
    // judge the old picture.
    await game.until(
      () => engine.screen.window.width === innerWidth && engine.screen.window.height === innerHeight,
    );
  };
  // The second one grows in height only.
  for (const [width, height] of [
    [1400, 500],
    [1400, 1050],
    [960, 969],
  ]) {
    await resize(width, height);
    await game.frames(3);
    expect(await stalePixels(game)).toBe(0);
    expect(await blackEdge(game)).toBeLessThan(0.2);
  }

  await game.page.evaluate(() => {
    // Decoding never ends from here on. It must be replaced before the texture is unloaded, or the
    // picture could come back at once.
    engine.host.decode = () => new Promise(() => {});
    const table = engine.root.getComponentsInChildren(engine.Sprite).find(({ frame }) => frame?.fetch);
    table?.frame?.texture.source.unload();
  });
  await resize(1334, 750);
  await game.page.waitForTimeout(500);
  expect(await blackEdge(game)).toBeLessThan(0.2);
  expect(game.errors).toEqual([]);
});

it('fills the window and takes presses where they show after a zoom, and sharpens on another display', async () => {
  const game = await openGame();
  // The low quality has a pixel ratio of its own.
  await game.page.goto(game.page.url().replace('?quality=low', ''));
  await game.reads('快速开始');
  // The viewport size alone cannot change the pixel ratio of an open page, but the browser's
  // debugging protocol can.
  const session = await game.context.newCDPSession(game.page);
  const canvas = async (width: number, height: number, deviceScaleFactor: number) => {
    const metrics = { width, height, deviceScaleFactor, mobile: false };
    await session.send('Emulation.setDeviceMetricsOverride', metrics);
    await game.page.waitForFunction((width) => innerWidth === width, width);
    await game.frames(3);
    return game.page.evaluate(() => {
      const { width, clientWidth, clientHeight } = document.querySelector('canvas') as HTMLCanvasElement;
      return [clientWidth, clientHeight, width];
    });
  };
  // The last number is the width of the drawing buffer: 1067 times 1.25 is 1333.75, rounded to
  // 1334.
  expect(await canvas(1067, 600, 1.25)).toEqual([1067, 600, 1334]);
  await game.press('Setting');
  await game.until(() => appContext.uiMgr.isDialogShow('SettingDialog'));
  // The window keeps its size and only the ratio changes, so a resize in page pixels cannot be
  // what sharpens the canvas to 2134.
  expect(await canvas(1067, 600, 2)).toEqual([1067, 600, 2134]);
  expect(game.errors).toEqual([]);
});

it.each([
  ['WebGL 1 only', ['webgl2']],
  ['no WebGL', ['webgl2', 'webgl']],
])('says at the start what it needs, in a browser with %s', async (_, missing) => {
  const game = await openGame();
  // The script takes effect with the next document, hence the reload below.
  await game.page.addInitScript((missing) => {
    const { prototype } = HTMLCanvasElement;
    prototype.getContext = new Proxy(prototype.getContext, {
      apply: (get, canvas, given) => (missing.includes(given[0]) ? null : Reflect.apply(get, canvas, given)),
    });
  }, missing);
  await game.page.reload();
  await game.page.getByText('本游戏需要 WebGL 2').waitFor({ timeout: 20_000 });
  // The notice has to come instead of the game, not on top of it.
  expect(await game.page.evaluate(() => 'appContext' in globalThis)).toBe(false);
});
