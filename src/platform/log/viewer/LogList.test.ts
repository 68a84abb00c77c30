/*
 * Scrolls a log of 200 lines to distant places and checks that the reused rows show just the lines
 * that belong in the window. It runs the real layout, controller and list in simulated time.
 */
import { afterEach, expect, it } from 'vitest';
import { startInterface } from '../../../core/ui/testing/startInterface';
import { instantiate, root } from '../../../engine';
import { LogData, LogType } from '../LogData';
import { NativeLogUtil } from '../NativeLogUtil';
import { logController } from './LogController.layout';
import { LogList } from './LogList';
import { NativeLogController } from './NativeLogController';

const printed = { ...console };
afterEach(() => void Object.assign(console, printed));

it('shows the lines around the place to which the log is scrolled, with few rows', async () => {
  const nativeLogUtil = new NativeLogUtil();
  const app = startInterface({ nativeLogUtil });
  const view = instantiate(logController);
  if (view) root.addChild(view);
  // Drops lines logged during the start, so that each line's text equals its index.
  nativeLogUtil.clearLog();
  for (let i = 0; i < 200; i++) nativeLogUtil.addLog(new LogData(LogType.LOG, `${i}`));
  const [controller] = root.getComponentsInChildren(NativeLogController);
  controller.logUI.active = true;
  const [list] = root.getComponentsInChildren(LogList);
  await app.run(0.1);

  for (const line of [0, 150, 90, 190, 0]) {
    const top = Math.min(line * list.itemH, 200 * list.itemH - list.viewHeight);
    // A fling springs back from the end before the rows have caught up with it.
    list.contentNode.y = top + Math.sign(top - list.contentNode.y) * 60;
    await app.run(0.1);
    list.contentNode.y = top;
    // A single row moves per frame, so a jump of 150 lines needs about as many frames to catch up.
    await app.run(15);
    expect(list.contentNode.y).toBe(top);
    // Counts rows whose upper edge is inside the window: one cut off at the top is left out, one
    // cut off at the bottom is not.
    const inWindow = list.itemList
      .filter(({ node }) => node.active && node.y + top <= 0 && node.y + top > -list.viewHeight)
      .map(({ _data }) => Number(_data?.content));
    const first = Math.ceil(top / list.itemH);
    const count = Math.ceil((list.viewHeight - (first * list.itemH - top)) / list.itemH);
    expect(inWindow).toEqual(Array.from({ length: count }, (_, i) => first + i));
  }
  // After all the jumps the same few rows serve the 200 lines.
  expect(list.itemList).toHaveLength(16);
});
