/*
 * Builds the game's host on the mini-game runtime: media, network and overlays are spread in from
 * their own modules, while window, storage, clock and timers are wrapped here. Device facts are
 * read once, when the host is made. The window is measured then too, and again at each resize.
 */
import { contain } from '../errors';
import { limitFrameRate } from '../frameLoop';
import { type Host, steadyClock } from '../host';
import { runtimeMedia } from './media';
import { runtimeNetwork } from './network';
import { runtimeOverlays } from './overlays';
import { runtime } from './runtime';
import { runtimeWindow } from './window';

/**
 * A platform that is not listed gives an empty `os`.
 */
const systems: Record<string, string> = { android: 'Android', ios: 'iOS', windows: 'Windows', mac: 'macOS' };

/** The mini-game runtime as the game's host. */
export function miniGameHost(): Host {
  const wx = runtime();
  const device = wx.getSystemInfoSync();
  let stage = runtimeWindow();
  wx.onWindowResize(() => {
    stage = runtimeWindow();
  });
  return {
    ...runtimeMedia(),
    ...runtimeNetwork,
    ...runtimeOverlays,
    isWechat: true,
    isNative: false,
    isBrowser: false,
    os: systems[device.platform] ?? '',
    screenSize: { width: device.screenWidth, height: device.screenHeight },
    // This and the next three are getters because `stage` is replaced at a resize; plain
    // properties would keep the first measurement.
    get windowSize() {
      return stage.windowSize;
    },
    get pixelRatio() {
      return stage.pixelRatio;
    },
    get notch() {
      return stage.notch;
    },
    get menu() {
      return stage.menu;
    },
    storage: {
      // A missing entry reads as "" and becomes null, and so does an entry stored as "".
      get: (key) => String(wx.getStorageSync(key)) || null,
      set: (key, value) => wx.setStorageSync(key, value),
      remove: (key) => wx.removeStorageSync(key),
      clear: () => wx.clearStorageSync(),
    },
    now: steadyClock(Date.now, () => performance.now()),
    elapsed: () => performance.now(),
    setTimer: (run, milliseconds) => Number(setTimeout(() => contain('host timer', run), milliseconds)),
    clearTimer: (id) => clearTimeout(id),
    setFrameRate: limitFrameRate,
    onHide: (run) => wx.onHide(run),
    onShow: (run) => wx.onShow(run),
    callNative: () => undefined,
    console: { log: console.log, info: console.info, warn: console.warn, error: console.error },
  };
}
