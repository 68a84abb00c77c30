import { LogUtil } from '../core/log/LogUtil';
import { PlatformUtil } from '../core/util/PlatformUtil';
import { host } from '../engine';
import type { ISdk } from './ISdk';
import { hostAnalyticsAppId } from './settings';
import { WebSdk } from './WebSdk';

/** The mini-game package and the app put their adapters here as they start, so that web pages fetch none of them. */
export const adapters: { wechat?: () => ISdk; android?: () => ISdk } = {};

export async function loadShellAdapter(): Promise<void> {
  if (!PlatformUtil.isNativeAndroid) return;
  const { AndroidSdk } = await import('./shell/AndroidSdk');
  adapters.android = () => new AndroidSdk();
}

/** The adapter of the host that the game runs on. */
export function chooseSdk(): ISdk {
  if (host.isWechat && adapters.wechat) {
    LogUtil.log('init wxSDK');
    return adapters.wechat();
  }
  if (PlatformUtil.isNativeAndroid && adapters.android) {
    LogUtil.log('init appSDK');
    return adapters.android();
  }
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
