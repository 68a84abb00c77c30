import type { Box } from '../../src/engine';

/** CSS pixels; the notch's are lost at both sides. */
export interface Display {
  width: number;
  height: number;
  notch: number;
}

export const displays = {
  notched: { width: 844, height: 390, notch: 47 },
  plain: { width: 667, height: 375, notch: 0 },
  /** Wider than the design, and without a notch. */
  long: { width: 720, height: 360, notch: 0 },
  small: { width: 568, height: 320, notch: 0 },
} satisfies Record<string, Display>;

export const systemInfoOf = ({ width, height, notch }: Display) => ({
  windowWidth: width,
  windowHeight: height,
  screenWidth: width,
  screenHeight: height,
  safeArea: { left: notch, right: width - notch, top: 0, bottom: height },
});

/** The runtime's own menu lies in the corner of the safe area. */
export const menuOf = ({ width, notch }: Display): Box => ({
  left: width - notch - 95,
  top: 8,
  width: 87,
  height: 32,
});
