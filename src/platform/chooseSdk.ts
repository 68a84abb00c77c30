import { LogUtil } from '../core/log/LogUtil';
import { host } from '../engine';
import type { ISdk } from './ISdk';
import { hostAnalyticsAppId } from './settings';
import { WebSdk } from './WebSdk';

/** The adapter of the host that the game runs on. Web pages are the only one so far. */
export function chooseSdk(): ISdk {
  LogUtil.log('init webSDK');
  const sdk = new WebSdk();
  startHostAnalytics();
  return sdk;
}

/** Some pages bring an analytics service of their own, which counts logins and payments. */
function startHostAnalytics(): void {
  host.analytics?.init?.({
    appID: hostAnalyticsAppId,
    version: '1.3.2',
    storeID: 'QQH5',
    engine: 'engine',
    appSecret: '',
    channel: '',
    callNumber: '',
  });
  host.analytics?.setDebug?.(true);
}
