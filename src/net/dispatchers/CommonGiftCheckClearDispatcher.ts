import type { Cmd } from '../messages';
import { BaseDispatcher } from './BaseDispatcher';

/** For offers that the app store's reviewers must not see: they arrive empty. */
export class CommonGiftCheckClearDispatcher<T extends object> extends BaseDispatcher<T> {
  override dispatch(packet: Cmd.Packet | null | undefined): T | null {
    const message = super.dispatch(packet);
    if (appContext.configHelper.getGiftCheck()) this.container?.clear();
    return message;
  }
}
