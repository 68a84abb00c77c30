// Lets PixiJS run under a content security policy without `eval`; must come first.
import 'pixi.js/unsafe-eval';
import { Container, WebGLRenderer } from 'pixi.js';
import { stage } from './2d/body2d';
import { input } from './2d/input';
import { director } from './director';
import { contain } from './errors';
import { type Host, setHost, steadyClock, type TextStorage } from './host';
import { screen } from './screen';
import { stage3D } from './stage3d';

/** A longer pause than this is a return from another tab, not a frame. */
const LONGEST_FRAME = 0.25;

declare global {
  interface Window {
    hostAnalytics?: Host['analytics'];
  }
}

export interface BrowserOptions {
  /** "low" draws fewer pixels without smoothing, for machines that draw in software. */
  quality?: 'high' | 'low';
}

/** Fills the page with the game's canvas and starts the frame loop. */
export async function startBrowser(parent: HTMLElement, options: BrowserOptions = {}): Promise<void> {
  const renderer = new WebGLRenderer();
  const isLow = options.quality === 'low';
  await renderer.init({ antialias: !isLow, autoDensity: true, background: '#14100c' });
  parent.append(renderer.canvas);

  // Touches come through `input`, so PixiJS need not search its own tree whenever the mouse moves.
  const backdropPass = new Container({ children: [stage.backdrop], eventMode: 'none' });
  const interfacePass = new Container({ children: [stage.scene, stage.persistent], eventMode: 'none' });

  const resize = () => {
    const { innerWidth: width, innerHeight: height } = window;
    // The player may have zoomed, or moved the window to another display.
    renderer.resize(width, height, isLow ? 0.75 : Math.min(window.devicePixelRatio || 1, 2));
    screen.resize(width, height);
    for (const pass of [backdropPass, interfacePass]) {
      pass.position.set(width / 2, height / 2);
      pass.scale.set(screen.scale);
    }
  };
  window.addEventListener('resize', resize);
  resize();

  listenToPointer(renderer.canvas);
  director.afterFrame.push(() => {
    // The graphics card may take everything back, and gives it again a little later.
    if (renderer.context.isLost) return;
    renderer.render({ container: backdropPass, clear: true });
    stage3D?.render(renderer);
    renderer.render({ container: interfacePass, clear: false });
  });
  runFrames();
}

function listenToPointer(canvas: HTMLCanvasElement): void {
  canvas.style.touchAction = 'none';
  const fromBottomLeft = (event: MouseEvent): [number, number] => [
    event.clientX,
    window.innerHeight - event.clientY,
  ];
  let finger: number | null = null;
  canvas.addEventListener('pointerdown', (event) => {
    if (finger !== null || event.button !== 0) return;
    finger = event.pointerId;
    canvas.setPointerCapture(finger);
    input.touchStart(...fromBottomLeft(event));
  });
  canvas.addEventListener('pointermove', (event) => {
    if (event.pointerId === finger) input.touchMove(...fromBottomLeft(event));
  });
  const lift = (event: PointerEvent) => {
    if (event.pointerId !== finger) return;
    finger = null;
    if (event.type === 'pointerup') input.touchEnd(...fromBottomLeft(event));
    else input.touchCancel();
  };
  canvas.addEventListener('pointerup', lift);
  canvas.addEventListener('pointercancel', lift);
  canvas.addEventListener('lostpointercapture', lift);
  canvas.addEventListener('contextmenu', (event) => event.preventDefault());
  canvas.addEventListener('wheel', (event) => {
    // With this key the player zooms the page.
    if (event.ctrlKey) return;
    event.preventDefault();
    input.wheel(...fromBottomLeft(event), event.deltaX, event.deltaY);
  });
}

let frameRate = 60;

function runFrames(): void {
  let last = performance.now();
  const frame = (time: number) => {
    requestAnimationFrame(frame);
    // Nobody looks, so the game waits where it is.
    if (document.hidden) return;
    // Half a display frame of tolerance keeps a limit of 30 from becoming 20.
    if (time - last < 1000 / frameRate - 8) return;
    const dt = Math.min((time - last) / 1000, LONGEST_FRAME);
    last = time;
    director.step(dt);
  };
  requestAnimationFrame(frame);
}

/** The page as the game's host. Built before anything else of the game loads. */
export function installBrowserHost(): void {
  const { console } = globalThis;
  const host: Host = {
    isWechat: false,
    isNative: false,
    isBrowser: true,
    os: operatingSystem(navigator.userAgent),
    get windowSize() {
      return { width: window.innerWidth, height: window.innerHeight };
    },
    get screenSize() {
      return { width: window.screen.width, height: window.screen.height };
    },
    storage: pageStorage(),
    now: steadyClock(Date.now, () => performance.now()),
    setTimer: (run, milliseconds) => window.setTimeout(() => contain('host timer', run), milliseconds),
    clearTimer: (id) => window.clearTimeout(id),
    setFrameRate: (rate) => {
      frameRate = rate;
    },
    onHide: (run) =>
      document.addEventListener('visibilitychange', () => document.visibilityState === 'hidden' && run()),
    onShow: (run) =>
      document.addEventListener('visibilitychange', () => document.visibilityState === 'visible' && run()),
    callNative: () => undefined,
    get analytics() {
      return window.hostAnalytics;
    },
    console: { log: console.log, info: console.info, warn: console.warn, error: console.error },
  };
  setHost(host);
}

function operatingSystem(agent: string): string {
  if (/android/i.test(agent)) return 'Android';
  if (/iphone|ipad|ipod/i.test(agent)) return 'iOS';
  if (/windows/i.test(agent)) return 'Windows';
  if (/mac os/i.test(agent)) return 'macOS';
  return /linux/i.test(agent) ? 'Linux' : '';
}

/** The page's own storage. What it does not take, as it is forbidden or full, stays in memory for this run. */
function pageStorage(): TextStorage {
  const memory = new Map<string, string>();
  const attempt = <T>(use: (storage: Storage) => T, otherwise: () => T): T => {
    try {
      return use(window.localStorage);
    } catch {
      return otherwise();
    }
  };
  const nothing = () => {};
  return {
    get: (key) =>
      memory.get(key) ??
      attempt(
        (storage) => storage.getItem(key),
        () => null,
      ),
    set: (key, value) => {
      memory.delete(key);
      attempt(
        (storage) => storage.setItem(key, value),
        () => void memory.set(key, value),
      );
    },
    remove: (key) => {
      memory.delete(key);
      attempt((storage) => storage.removeItem(key), nothing);
    },
    clear: () => {
      memory.clear();
      attempt((storage) => storage.clear(), nothing);
    },
  };
}
