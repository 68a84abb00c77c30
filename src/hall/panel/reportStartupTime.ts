import { LoadStatics } from '../../core/LoadStatics';
import { LogUtil } from '../../core/log/LogUtil';
import { host } from '../../engine';

/** The numbers under which the WeChat runtime takes the time. */
const NEW_USER = 2001;
const OLD_USER = 2002;

/** The start-up file of the WeChat package notes when it began, before there is anything of ours. */
const launch = globalThis as { gameLaunchTime?: number };

/** Tells the WeChat runtime, once for each launch, how long the player has waited for the hall. */
export function reportStartupTime(): void {
  if (!LoadStatics.isWechat || !launch.gameLaunchTime) return;
  const milliseconds = host.now() - launch.gameLaunchTime;
  appContext.sdk.reportPerformance(LoadStatics.isNewUser ? NEW_USER : OLD_USER, milliseconds);
  LogUtil.log('启动耗时', milliseconds);
  launch.gameLaunchTime = 0;
}
