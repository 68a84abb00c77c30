import type { Browser, BrowserContext, BrowserContextOptions, Frame, JSHandle, Page } from 'playwright-core';
import { afterAll, inject, onTestFailed, onTestFinished } from 'vitest';
import { buildFolder } from '../../server/build';
import { type Front, listen } from '../../server/front';
import { createWatchedServer, type TestSettings, type WatchedServer } from '../../server/testing';
import { launchChromium } from '../../tools/chromium';

/** Milliseconds. Test machines draw in software. */
const PATIENCE = 60_000;

let browser: Browser | undefined;
afterAll(() => browser?.close());

async function launch(): Promise<Browser> {
  browser ??= await launchChromium(inject('chromium'));
  return browser;
}

/**
 * Opens the game in a browser, with a game server of its own, and closes both after the test:
 *
 *     const game = await openGame({ money: 1000 });
 *     await game.until(() => appContext.loginManager.loginHallOk);
 *     await game.press('快速开始');
 *     await game.reads('您的金豆不足');
 */
export async function openGame(
  settings: TestSettings = {},
  prepare?: (game: Game) => unknown,
  device: BrowserContextOptions = { viewport: { width: 1334, height: 750 } },
): Promise<Game> {
  const context = await (await launch()).newContext(device);
  const game = new Game(context, await context.newPage(), settings);
  onTestFinished(() => game.close());
  onTestFailed(() => console.log(game.log.slice(-30).join('\n')));
  await game.startServer();
  await prepare?.(game);
  await game.load();
  return game;
}

export class Game {
  /** What the page threw and what the engine caught. */
  readonly errors: string[] = [];
  readonly log: string[] = [];
  server!: WatchedServer;
  #front: Front | null = null;
  #port = 0;

  constructor(
    readonly context: BrowserContext,
    readonly page: Page,
    readonly settings: TestSettings,
  ) {
    page.setDefaultTimeout(PATIENCE);
    page.on('pageerror', (error) => this.errors.push(String(error.stack)));
    page.on('console', (message) => {
      this.log.push(message.text());
      if (message.type() === 'error' && /\w+Error\b/.test(message.text())) this.errors.push(message.text());
    });
  }

  /** Where the game runs: the page itself, or the frame in which the page of a host holds it. */
  get frame(): Frame {
    const top = this.page.mainFrame();
    return (top.url().includes('host.html') && top.childFrames()[0]) || top;
  }

  /** Also opens the page anew. Ends when the loading panel is there. */
  async load(page = ''): Promise<void> {
    await this.visit(page);
    await this.until(() => 'appContext' in globalThis);
  }

  /** Opens the page, and waits for nothing of the game. */
  async visit(page = ''): Promise<void> {
    await this.page.goto(`http://127.0.0.1:${this.#port}/${page}?quality=low`);
  }

  /** Opens the game in the page of a host for the first time, and agrees to the notice that comes first there. */
  async loadAtHost(): Promise<void> {
    await this.load('host.html');
    await this.press('Agree');
  }

  /** Another player on the same server, in a browser of their own. */
  async openBeside(): Promise<Game> {
    const context = await (await launch()).newContext({ viewport: this.page.viewportSize() });
    const other = new Game(context, await context.newPage(), this.settings);
    onTestFinished(() => other.close());
    other.server = this.server;
    other.#port = this.#port;
    await other.load();
    return other;
  }

  /** A server that starts again knows nobody, but has its old address. */
  async startServer(settings: TestSettings = this.settings): Promise<void> {
    this.server = createWatchedServer({ files: buildFolder, isQuiet: true, ...settings });
    this.#front = await listen(this.server, this.#port);
    this.#port = this.#front.port;
  }

  async stopServer(): Promise<void> {
    await this.#front?.close();
    this.#front = null;
  }

  /** Waits for a condition that is worked out in the page. */
  async until(condition: () => unknown): Promise<void> {
    await this.#wait(condition);
  }

  /** Waits for frames of the game to be drawn: on a busy machine, any number of milliseconds may pass within one. */
  async frames(count: number): Promise<void> {
    const now = await this.frame.evaluate(() => engine.director.frame);
    await this.frame.waitForFunction((last) => engine.director.drawnFrame >= last, now + count);
  }

  /** Waits until a text can be read on the screen. */
  async reads(text: string): Promise<void> {
    await this.#wait(findText, text);
  }

  /**
   * Presses whatever lies under a text, or a button by its node's name, as a finger does, once it stands still and
   * nothing keeps touches away.
   */
  async press(text: string): Promise<void> {
    let last: Place | null = null;
    for (;;) {
      const place = (await (await this.#wait(findText, text)).jsonValue()) as Place;
      if (!place.isMasked && place.x === last?.x && place.y === last.y) break;
      last = place;
      await this.frames(2);
    }
    await this.touch(last);
  }

  /** For what may go again at any moment. False when it is not there. */
  async pressIfShown(text: string): Promise<boolean> {
    const place = await this.frame.evaluate(findText, text);
    if (place) await this.touch(place);
    return place !== null;
  }

  /** Pixels from the top left of the stage, which on an upright phone is the top right of the screen. */
  async touch({ x, y }: { x: number; y: number }): Promise<void> {
    const { width = 0, height = 0 } = this.page.viewportSize() ?? {};
    await (height > width ? this.page.touchscreen.tap(width - y, x) : this.page.mouse.click(x, y));
  }

  /** When time runs out, it tells what was on the screen instead. */
  async #wait(condition: (argument: string) => unknown, argument = ''): Promise<JSHandle> {
    try {
      return await this.frame.waitForFunction(condition, argument);
    } catch (cause) {
      const shown = await this.frame.evaluate(shownTexts).catch(() => 'nothing of the game');
      throw new Error(`Waited in vain for ${argument || condition}. On the screen: ${shown}`, { cause });
    }
  }

  async close(): Promise<void> {
    await this.context.close();
    await this.stopServer();
  }
}

/** Runs in the page. */
const shownTexts = () =>
  [...engine.root.walk()]
    .filter((node) => node.activeInHierarchy)
    .flatMap((node) => node.getComponent(engine.Label)?.string || [])
    .join(' · ');

/** The centre of what was found, in pixels from the top left. */
interface Place {
  x: number;
  y: number;
  isMasked: boolean;
}

/** Runs in the page. Null while the text isn't shown. */
export function findText(text: string): Place | null {
  if (!('appContext' in globalThis)) return null;
  const { Label, RichText, root, screen, sizeOf } = engine;
  const [persistent, ...others] = root.children;
  // In the order of drawing: the topmost comes last.
  const nodes = [...others, persistent].flatMap((top) => (top ? [...top.walk()] : []));
  const node = nodes.reverse().find((node) => {
    const shown = node.getComponent(Label)?.string ?? node.getComponent(RichText)?.string;
    return node.activeInHierarchy && (node.name === text || String(shown ?? '').includes(text));
  });
  if (!node) return null;
  const { tipParent, waitingCircle } = appContext.uiMgr;
  // Tips lie above the mask.
  const isTip = [...(tipParent?.walk() ?? [])].includes(node);
  const size = sizeOf(node);
  const centre = size.toWorld({ x: (size.left + size.right) / 2, y: (size.top + size.bottom) / 2 });
  return {
    x: screen.window.width / 2 + centre.x * screen.scale,
    y: screen.window.height / 2 - centre.y * screen.scale,
    isMasked:
      Math.max(engine.input.quietUntil, engine.input.quietSpot.until) > engine.host.elapsed() ||
      (!isTip && Boolean(waitingCircle?.background.active)),
  };
}
