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

/** The login of WeChat and of plain web pages. A page has no code to show and gets a new guest's session. */
export class LoginAuthState extends AuthenticationState {
  readonly code = LoginStateCode.LOGIN_AUTH_STATE;

  initialize(data: LoginStateData): void {
    const config = this.begin(data);
    if (!config) return;
    const { appId, pipData } = config;
    const authCode = (!host.isWechat && debugLogin.openId) || readLoginInfo().authCode;
    const platform = PlatformUtil.getPlatformNumber();
    this.post(pipData?.authUrl, { platform, appId, authCode, sourceType: currentSourceType() }, data);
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
