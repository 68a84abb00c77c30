import type { SubscribeEnum } from '../enums/SubscribeEnum';
import { LogUtil } from '../log/LogUtil';

/** Asks players whether they want reminders, which only WeChat can send. So far nobody is asked. */
export class SubscribeManager {
  /** Learns which reminders may be offered. */
  init(): void {
    LogUtil.log('subscriptions are not available');
  }

  requestSubscribe(kind: SubscribeEnum, _onAccept?: () => void, _onReject?: () => void): void {
    LogUtil.log('subscription is not available', kind);
  }
}
