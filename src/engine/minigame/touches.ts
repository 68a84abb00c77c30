import { input } from '../2d/input';
import { host } from '../host';
import { runtime, type Touches } from './runtime';

/** Of all stamps, that of the touch which was told soonest is nearest to the clock of the game. */
function touchClock(): (stamp?: number) => number {
  let ahead = Infinity;
  return (stamp = host.elapsed()) => {
    ahead = Math.min(ahead, host.elapsed() - stamp);
    return stamp + ahead;
  };
}

/** The first finger plays. */
export function listenToTouches(): void {
  const wx = runtime();
  const timeOf = touchClock();
  let finger: number | null = null;
  const follow =
    (run: (x: number, y: number) => void, isLifted = false) =>
    (event: Touches) => {
      const touch = event.changedTouches.find(({ identifier }) => identifier === finger);
      if (!touch) return;
      if (isLifted) finger = null;
      run(touch.clientX, host.windowSize.height - touch.clientY);
    };
  wx.onTouchStart(({ changedTouches, timeStamp }) => {
    for (const { identifier, clientX, clientY } of changedTouches) {
      if (finger !== null && !input.pressKey()) return;
      finger = identifier;
      input.touchStart(clientX, host.windowSize.height - clientY, timeOf(timeStamp));
    }
  });
  wx.onTouchMove(follow((x, y) => input.touchMove(x, y)));
  wx.onTouchEnd(follow((x, y) => input.touchEnd(x, y), true));
  wx.onTouchCancel(follow(() => input.touchCancel(), true));
}
