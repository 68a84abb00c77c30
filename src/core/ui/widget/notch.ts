import { screen } from '../../../engine';

/** Room for a notch, less the safe area: widgets keep to that anyway, and the two must not add up. */
export const notchRoom = (room: number): number => Math.max(room - screen.notch, 0);

/** A widget's distance from a side. Wide screens may have a notch there, for which the larger one has room. */
export function sideMargin(narrow: number, wide: number): number {
  if (!appContext.deviceManager.isWidthScreen()) return narrow;
  return Math.max(wide - screen.notch, narrow);
}
