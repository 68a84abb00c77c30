import type { Size } from '../host';
import type { Box } from '../hostOverlays';
import { runtime } from './runtime';

/** The runtime's window as it is now, and what covers parts of it. */
export function runtimeWindow(): { windowSize: Size; pixelRatio: number; notch: number; menu: Box } {
  const wx = runtime();
  const { windowWidth: width, windowHeight: height, pixelRatio, safeArea } = wx.getSystemInfoSync();
  const { left = 0, right = width } = safeArea ?? {};
  const menu = wx.getMenuButtonBoundingClientRect?.();
  return {
    windowSize: { width, height },
    pixelRatio,
    notch: Math.max(left, width - right),
    // A runtime that does not tell has the menu all the same, about here.
    menu: menu?.width ? menu : { left: right - 97, top: 10, width: 87, height: 32 },
  };
}
