import { LogUtil } from '../core/log/LogUtil';
import { PlatformUtil } from '../core/util/PlatformUtil';
import { offDeviceLoginCode } from './settings';
import { callShell, Signature, shellClasses } from './shell/bridge';

/** The login with a Huawei account. Only its app shell has one; elsewhere the developers' code answers. */
export class AppHelper {
  className = shellClasses.huawei;
  /** The shell's answer: the account as JSON, or nothing. */
  onLoginResult: ((account: string | null) => void) | null = null;

  huaweiLogin(onAccount: (account: string | null) => void): void {
    LogUtil.log(' js call huaweiLogin');
    if (!PlatformUtil.isNativeAndroid) {
      onAccount(offDeviceLoginCode);
      return;
    }
    LogUtil.log(' js call huawei android');
    this.onLoginResult = (account) => {
      LogUtil.log('huawei login answered');
      onAccount(account);
    };
    if (!callShell(this.className, 'login', Signature.RUN)) onAccount(null);
  }
}
