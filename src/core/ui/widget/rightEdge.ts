import { attach, type Component, type Fields, Widget } from '../../../engine';
import { FitLiuHaiPing } from './FitLiuHaiPing';
import { notchRoom } from './notch';

/** How far a notch reaches into the screen. */
const NOTCH = 40;

/** Keeps a node at its place along the right edge, beside a notch that may be there. */
export function atRight(place: Fields<Widget>): Component[] {
  const widget = attach(Widget, place);
  return [widget, attach(FitLiuHaiPing, { widget, rightOffset: notchRoom(NOTCH) })];
}
