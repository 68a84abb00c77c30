import type { SharedCmd } from '../messages';
import { BaseCmdHandler } from './BaseCmdHandler';

/** Says why the server could not handle a command. */
export class MsgHandleFailedHandler extends BaseCmdHandler<SharedCmd.HandleCmdFail> {
  handle(message: SharedCmd.HandleCmdFail | null): void {
    if (message) appContext.uiMgr.showToast(message.errorMsg);
  }
}
