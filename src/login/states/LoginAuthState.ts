import { WxdataPerfMonitorEnum } from '../../core/analytics/QuibEventEnum';
import { hasSession, readLoginInfo, recallLogin } from '../../core/data/session';
import { LogUtil } from '../../core/log/LogUtil';
import { PlatformUtil } from '../../core/util/PlatformUtil';
import { host } from '../../engine';
import type { Credentials } from '../credentials';
import { debugLogin } from '../debugLogin';
import { LoginStateCode } from '../LoginStateCode';
import type { LoginStateData } from '../LoginStateData';
import { currentSourceType } from '../SourceType';
import { AuthenticationState } from './AuthenticationState';

/**
 * The login of WeChat and of plain web pages. A page has no code to show, and gets the session of the guest whom its
 * cookie names, or of a new one.
 */
export class LoginAuthState extends AuthenticationState {
  readonly code = LoginStateCode.LOGIN_AUTH_STATE;

  initialize(data: LoginStateData): void {
    const config = this.begin(data);
    if (!config) return;
    const { appId, pipData } = config;
    const login = readLoginInfo();
    const authCode = (!host.isWechat && debugLogin.openId) || login.authCode;
    const platform = PlatformUtil.getPlatformNumber();
    // Only a logout leaves this behind. The cookie may not have gone yet.
    const isNew = login.openId === null;
    const body = { platform, appId, authCode, sourceType: currentSourceType(), isNew };
    this.post(pipData?.authUrl, body, data);
  }

  /** Two windows that a newcomer opens at once both get a guest: the first one stays. */
  protected override keep(credentials: Credentials): void {
    recallLogin();
    if (!hasSession()) super.keep(credentials);
  }

  override finish(data: LoginStateData): LoginStateCode {
    LogUtil.log('[login] login auth finish!!!');
    const { result, errMsg } = data;
    const stage = WxdataPerfMonitorEnum.WX_AUTH;
    appContext.statisticsMgr.reportWxdataPerfMonito(stage, 0, this.elapsed, result, errMsg ?? '');
    return super.finish(data);
  }
}
