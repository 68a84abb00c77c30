import { fileURLToPath } from 'node:url';
import { createServer } from 'vite';
import type { Figure } from '../bench';
import { launchChromium } from '../chromium';

/** What a frame of the table costs: a round with some 160 tiles, and 300 nodes of the interface. Needs a browser. */
export async function benchTable3D(): Promise<Figure[]> {
  const root = fileURLToPath(new URL('../..', import.meta.url));
  const server = await createServer({ root, logLevel: 'error', server: { port: 0, hmr: false } });
  await server.listen();
  const browser = await launchChromium();
  try {
    const page = await browser.newPage({ viewport: { width: 667, height: 375 } });
    page.setDefaultTimeout(180_000);
    await page.goto(`${server.resolvedUrls?.local[0]}?view=table`);
    await page.waitForFunction(() => globalThis.gallery?.isShown);
    await page.addScriptTag({ type: 'module', url: '/tools/bench/table3d.page.ts' });
    await page.waitForFunction(() => globalThis.table3d);
    const { calls, movingCalls, idle, moving } = await page.evaluate(
      () => globalThis.table3d as NonNullable<typeof globalThis.table3d>,
    );
    return [
      { name: 'table, draw calls of a still frame', value: calls, unit: '', aim: 1 },
      { name: 'table, draw calls while tiles move', value: movingCalls, unit: '', aim: 40 },
      { name: 'table, script of a still frame', value: idle, unit: 'ms', aim: 2 },
      { name: 'table, script while all discards move', value: moving, unit: 'ms', aim: 2 },
    ];
  } finally {
    await browser.close();
    await server.close();
  }
}
