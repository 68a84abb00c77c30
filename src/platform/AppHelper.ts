import { LogUtil } from '../core/log/LogUtil';
import { offDeviceLoginCode } from './settings';

/** The login with a Huawei account. Only its app shell has one; elsewhere the developers' code answers. */
export class AppHelper {
  /** The shell's answer: the account as JSON, or nothing. */
  onLoginResult: ((account: string | null) => void) | null = null;

  huaweiLogin(onAccount: (account: string | null) => void): void {
    LogUtil.log(' js call huaweiLogin');
    onAccount(offDeviceLoginCode);
  }
}
