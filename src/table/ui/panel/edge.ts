import { notchRoom } from '../../../core/ui/widget/notch';
import { ScreenAdaptation } from '../../../core/ui/widget/ScreenAdaptation';
import { attach, type Component, type Fields, Widget } from '../../../engine';

/** The own tiles, with the marks that stand on them, reach up to here. */
export const ABOVE_HAND = -170;

/** A notch may reach so far into a wide screen. */
const NOTCH = 44;

interface Place {
  top?: number;
  bottom?: number;
  left?: number;
  right?: number;
}

/** Keeps a node at the edges of the screen, beside a notch that may be there. */
export function atEdge(place: Place): Component[] {
  const widget = attach(Widget, place as Fields<Widget>);
  const { top = 0, bottom = 0, left = 0, right = 0 } = place;
  const narrow = { narrowTop: top, narrowBottom: bottom, narrowLeft: left, narrowRight: right };
  const room = notchRoom(NOTCH);
  const wide = { wideTop: top, wideBottom: bottom, wideLeft: left + room, wideRight: right + room };
  return [widget, attach(ScreenAdaptation, { widget, ...narrow, ...wide })];
}
