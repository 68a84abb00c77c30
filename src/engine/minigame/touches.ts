import { input } from '../2d/input';
import { host } from '../host';
import { runtime, type Touches } from './runtime';

/**
 * Turns the stamps of the touches into times by the host's `elapsed`: of all that have come, the one that was told soonest
 * is nearest to it. No two clocks run alike, so each touch may come a millisecond later than the ones before it.
 */
function touchClock(): (stamp?: number) => number {
  let ahead = Infinity;
  return (stamp = host.elapsed()) => {
    ahead = Math.min(ahead + 1, host.elapsed() - stamp);
    return stamp + ahead;
  };
}

/** Every finger plays. */
export function listenToTouches(): void {
  const wx = runtime();
  const timeOf = touchClock();
  const follow =
    (run: (x: number, y: number, finger: number) => void) =>
    ({ changedTouches }: Touches) => {
      for (const { identifier, clientX, clientY } of changedTouches) {
        run(clientX, host.windowSize.height - clientY, identifier);
      }
    };
  wx.onTouchStart((event) => {
    // They are the only ones on the glass: of any other, the game was not told that it was lifted.
    if (event.touches?.length === event.changedTouches.length) input.touchCancel();
    const time = timeOf(event.timeStamp);
    follow((x, y, finger) => input.touchStart(x, y, time, finger))(event);
  });
  wx.onTouchMove(follow((x, y, finger) => input.touchMove(x, y, finger)));
  wx.onTouchEnd((event) => {
    const time = timeOf(event.timeStamp);
    follow((x, y, finger) => input.touchEnd(x, y, time, finger))(event);
  });
  wx.onTouchCancel(follow((_x, _y, finger) => input.touchCancel(finger)));
}
