/*
 * Builds the log viewer for the gallery with its panel already open, then writes lines for it to
 * show.
 */
import { LogUtil } from '../../../core/log/LogUtil';
import { instantiate } from '../../../engine';
import type { Samples } from '../../../gallery/samples';
import { logController } from './LogController.layout';
import { NativeLogController } from './NativeLogController';

export default {
  LogController() {
    const node = instantiate(logController) ?? undefined;
    const controller = node?.getComponent(NativeLogController);
    if (controller) controller.logUI.active = true;
    appContext.nativeLogUtil.reWriteLog();
    // Twenty rounds give 20 log lines, and rounds 3, 6, 9, 12, 15 and 18 add a warning, so 26
    // calls in all.
    for (let round = 1; round <= 20; round++) {
      LogUtil.log('receive cmd:', 30100, { round, seats: ['east', 'south', 'west', 'north'] });
      if (round % 3 === 0) LogUtil.warn('no reply to heartbeat ', round);
    }
    return node;
  },
} satisfies Samples;
