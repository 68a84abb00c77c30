import { input } from '../2d/input';
import { host, stampClock } from '../host';
import { runtime, type Touches } from './runtime';

/** The first finger plays. */
export function listenToTouches(): void {
  const wx = runtime();
  const timeOf = stampClock();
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
