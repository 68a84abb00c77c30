/**
 * Takes the pictures of the empty table that lie below the 3D tiles, one for each cloth, from the models of the table:
 * `npx tsx tools/table-pictures.ts`. They are kept in the repository, because taking them needs a browser; a test tells
 * when they are older than what they show.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { type Canvas, createCanvas, type Image, loadImage } from '@napi-rs/canvas';
import { createServer } from 'vite';
import { cloths } from '../art/cloths';
import { pictureShape } from '../src/table/models/pictureShape';
import { launchChromium } from './chromium';
import './generate';
import { tableStamps } from './tableStamps';

const root = fileURLToPath(new URL('..', import.meta.url));
const folder = `${root}src/table/models/pictures/`;
const { width, height, rim, scale, rimScale, pixels } = pictureShape;

/** Where rim, middle and rim of a side begin, and where the last one ends. */
const cuts = (length: number, rim: number) => [0, rim, length - rim, length];

/** Shrinks the rims, and leaves the middle as it is. */
function shrinkRims(image: Image): Canvas {
  const canvas = createCanvas(pixels.width, pixels.height);
  const context = canvas.getContext('2d');
  context.imageSmoothingQuality = 'high';
  const [fromX, fromY] = [cuts(image.width, rim.x * scale), cuts(image.height, rim.y * scale)];
  const [toX, toY] = [cuts(pixels.width, rim.x * rimScale), cuts(pixels.height, rim.y * rimScale)];
  const part = (xs: number[], ys: number[], x: number, y: number) =>
    [xs[x], ys[y], xs[x + 1] - xs[x], ys[y + 1] - ys[y]] as const;
  for (const x of [0, 1, 2]) {
    for (const y of [0, 1, 2]) context.drawImage(image, ...part(fromX, fromY, x, y), ...part(toX, toY, x, y));
  }
  return canvas;
}

const server = await createServer({ root, logLevel: 'error', server: { port: 0, hmr: false } });
await server.listen();
const browser = await launchChromium();

try {
  mkdirSync(folder, { recursive: true });
  const page = await browser.newPage({ viewport: { width, height }, deviceScaleFactor: scale });
  page.setDefaultTimeout(180_000);
  for (const code of Object.keys(cloths)) {
    await page.goto(`${server.resolvedUrls?.local[0]}?view=table-empty-${code}`);
    await page.waitForFunction(() => globalThis.gallery?.isShown);
    // Until the textures are there, the last frame stays on the screen.
    await page.waitForLoadState('networkidle');
    const frame = await page.evaluate(() => engine.director.frame);
    await page.waitForFunction((last) => engine.director.drawnFrame > last, frame);
    const image = await loadImage(await page.screenshot());
    writeFileSync(`${folder}table-${code}.webp`, await shrinkRims(image).encode('webp', 66));
    console.log(code);
  }
  writeFileSync(`${folder}sources.json`, `${JSON.stringify(tableStamps(), null, 2)}\n`);
} finally {
  await browser.close();
  await server.close();
}
