/**
 * Writes a picture of each view with its sample data to `shots/`, as a usual screen, a wide phone and a tablet show it.
 *
 *     npm run shots                 all of them
 *     npm run shots -- Mail kit     those whose names contain "Mail" or "kit"
 */
import { mkdirSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { build, preview } from 'vite';
import { launchChromium } from './chromium';

const root = fileURLToPath(new URL('..', import.meta.url));
const folder = `${root}shots/`;

const sizes = {
  '': { width: 1334, height: 750 },
  '-wide': { width: 1624, height: 750 },
  '-tablet': { width: 1334, height: 1000 },
};
/** Seconds of the game's time, in which a busy machine draws few frames, until everything that springs up has done so. */
const settling = 1.2;

const wanted = process.argv.slice(2);

const outDir = `${root}node_modules/.cache/shots`;
await build({ root, logLevel: 'error', build: { outDir, emptyOutDir: true, reportCompressedSize: false } });
const server = await preview({ root, logLevel: 'error', build: { outDir }, preview: { port: 0 } });
const address = server.resolvedUrls?.local[0];
const browser = await launchChromium();

try {
  mkdirSync(folder, { recursive: true });
  const page = await browser.newPage({ viewport: sizes[''] });
  page.on('pageerror', (error) => console.error(error.message));
  page.on('console', (message) => message.type() === 'error' && console.error(message.text()));
  const isShown = () => page.waitForFunction(() => globalThis.gallery?.isShown, null, { timeout: 60_000 });
  const open = async (name: string) => {
    await page.goto(`${address}?view=${name}`);
    await isShown();
  };
  const settle = async () => {
    const wait = (seconds: number) =>
      new Promise<number>((done) =>
        appContext.uiMgr.scheduleOnce(() => done(engine.director.frame), seconds),
      );
    const frame = await page.evaluate(wait, settling);
    // Some samples open another view a little later.
    await isShown();
    await page.waitForFunction((last) => engine.director.drawnFrame > last, frame);
  };
  await open('');
  const names = await page.evaluate(() => globalThis.gallery?.names ?? []);
  const chosen = names.filter((name) => wanted.length === 0 || wanted.some((part) => name.includes(part)));
  for (const name of chosen) {
    await open(name);
    for (const [ending, size] of Object.entries(sizes)) {
      await page.setViewportSize(size);
      await settle();
      await page.screenshot({ path: `${folder}${name}${ending}.png` });
    }
    console.log(name);
  }
} finally {
  await browser.close();
  await server.close();
}
