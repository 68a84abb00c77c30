/**
 * Takes the pictures of the empty table that lie below the 3D tiles, one for each cloth, from the models of the table:
 * `npx tsx tools/table-pictures.ts`. They are kept in the repository, because taking them needs a browser; a test tells
 * when they are older than what they show.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { createServer } from 'vite';
import { cloths } from '../art/cloths';
import { launchChromium } from './chromium';
import './generate';
import { tableStamps } from './tableStamps';

const root = fileURLToPath(new URL('..', import.meta.url));
const folder = `${root}src/table/models/pictures/`;
/** As `src/table/models/backdrop.tsx` expects them. */
const size = { width: 1800, height: 1040 };
const scale = 1.35;

const server = await createServer({ root, logLevel: 'error', server: { port: 0, hmr: false } });
await server.listen();
const browser = await launchChromium();

try {
  mkdirSync(folder, { recursive: true });
  const page = await browser.newPage({ viewport: size, deviceScaleFactor: scale });
  page.setDefaultTimeout(180_000);
  for (const code of Object.keys(cloths)) {
    await page.goto(`${server.resolvedUrls?.local[0]}?view=table-empty-${code}`);
    await page.waitForFunction(() => globalThis.gallery?.isShown);
    // The textures arrive while the first frames are drawn.
    await page.waitForFunction('engine.director.drawnFrame > 2');
    await page.waitForLoadState('networkidle');
    const image = await loadImage(await page.screenshot());
    const canvas = createCanvas(size.width * scale, size.height * scale);
    canvas.getContext('2d').drawImage(image, 0, 0);
    writeFileSync(`${folder}table-${code}.webp`, await canvas.encode('webp', 70));
    console.log(code);
  }
  writeFileSync(`${folder}sources.json`, `${JSON.stringify(tableStamps(), null, 2)}\n`);
} finally {
  await browser.close();
  await server.close();
}
