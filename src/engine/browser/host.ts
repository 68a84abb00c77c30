/*
 * Gathers what the page offers into one `Host` object and hands it to `setHost`. Groups of
 * abilities come ready-made from the neighbouring modules, and the rest is read straight from the
 * window and document. Values that can change while the game runs are getters, so each reading
 * asks the page again.
 */
import { contain } from '../errors';
import { limitFrameRate } from '../frameLoop';
import { type Host, setHost, steadyClock } from '../host';
import { pageMedia } from './media';
import { pageNetwork } from './network';
import { pageOverlays } from './overlays';
import { pageRestart } from './restart';
import { pageShell } from './shell';
import { pageStorage } from './storage';

declare global {
  interface Window {
    hostAnalytics?: Host['analytics'];
  }
}

/** The page as the game's host. Built before anything else of the game loads. */
export function installBrowserHost(): void {
  // The page has it for the case that this script never runs.
  document.getElementById('launch-failure')?.remove();
  // The functions are picked out now, so replacing `console.log` later does not change what the
  // host uses.
  const { console } = globalThis;
  // Later keys win: what is written out below replaces a key of the same name from the spreads.
  const host: Host = {
    ...pageMedia(),
    ...pageNetwork,
    ...pageOverlays,
    ...pageRestart,
    ...pageShell(),
    isWechat: false,
    os: operatingSystem(navigator.userAgent),
    get windowSize() {
      // The body is the stage, which the style sheet turns on a phone that is held upright.
      return { width: document.body.clientWidth, height: document.body.clientHeight };
    },
    // The style sheet passes the width through this property. "44px" gives 44, while "auto" parses
    // to NaN and so gives 0.
    get notch() {
      return Number.parseFloat(getComputedStyle(document.body).scrollPaddingLeft) || 0;
    },
    get screenSize() {
      return { width: window.screen.width, height: window.screen.height };
    },
    get pixelRatio() {
      return window.devicePixelRatio || 1;
    },
    storage: pageStorage(),
    now: steadyClock(Date.now, () => performance.now()),
    elapsed: () => performance.now(),
    setTimer: (run, milliseconds) => window.setTimeout(() => contain('host timer', run), milliseconds),
    clearTimer: (id) => window.clearTimeout(id),
    setFrameRate: limitFrameRate,
    // The event fires in both directions, so each of the two listeners checks the state for its
    // own.
    onHide: (run) =>
      document.addEventListener('visibilitychange', () => document.visibilityState === 'hidden' && run()),
    onShow: (run) =>
      document.addEventListener('visibilitychange', () => document.visibilityState === 'visible' && run()),
    // Undefined until some script of the page sets it, even after the host is built.
    get analytics() {
      return window.hostAnalytics;
    },
    console: { log: console.log, info: console.info, warn: console.warn, error: console.error },
  };
  setHost(host);
}

/**
 * The order matters: Android agents also name Linux, and those of iPhones say "like Mac OS X". An
 * unknown system gives an empty string.
 */
function operatingSystem(agent: string): string {
  if (/android/i.test(agent)) return 'Android';
  if (/iphone|ipad|ipod/i.test(agent)) return 'iOS';
  if (/windows/i.test(agent)) return 'Windows';
  if (/mac os/i.test(agent)) return 'macOS';
  return /linux/i.test(agent) ? 'Linux' : '';
}
