import type { LoginInfo } from '../../core/data/LoginInfo';
import { LoginDataKey } from '../../core/enums/LoginDataKey';
import { LogUtil } from '../../core/log/LogUtil';
import { stored } from '../../net/store';

/** A setting of the build, for deployments whose server list names no service for these reports. */
const defaultHost: string = import.meta.env.VITE_SHARE_REPORT_HOST ?? '';

/** Tells the backend that the player has shared the game. */
export function reportShare(): void {
  const login = stored<LoginInfo>(LoginDataKey.LOGIN_INFO);
  const listed = appContext.configHelper.getGameConfigData().pipData?.shareCompressUrl;
  const address = listed || (defaultHost && `${defaultHost}/api/share/up`);
  if (!login || !address) return;
  appContext.sdk.wxRequestPost<{ code?: number }>(address, { username: login.username }, (_, reply) =>
    LogUtil.log('share report', reply?.code === 0),
  );
}
