import { LogUtil } from '../core/log/LogUtil';
import type { ISdk } from './ISdk';
import { WebSdk } from './WebSdk';

/** The adapter of the host that the game runs on. Web pages are the only one so far. */
export function chooseSdk(): ISdk {
  LogUtil.log('init webSDK');
  return new WebSdk();
}
