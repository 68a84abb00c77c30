/*
 * Handlers are collected at setup and updated from that same list, so a frame before setup does
 * nothing.
 */
import { LogUtil } from '../core/log/LogUtil';
import { contain } from '../engine';
import type { ICmdHandler } from './handlers/BaseCmdHandler';

/** Runs the handlers of every frame, in the order of their list. */
export class CmdHandlerManager {
  readonly allHandlers: ICmdHandler[] = [];

  initAllHandler(handlers: readonly (ICmdHandler | null | undefined)[] | null | undefined): void {
    if (!handlers) {
      LogUtil.error('none of cmd handler list');
      return;
    }
    // Gaps are skipped. A second call appends, so a handler given twice is updated twice a frame.
    for (const handler of handlers) if (handler) this.allHandlers.push(handler);
  }

  update(dt: number): void {
    for (const handler of this.allHandlers) contain(handler.constructor.name, () => handler.update(dt));
  }
}
