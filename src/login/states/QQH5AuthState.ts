/*
 * Posts the player's id and key from the launch arguments to the configured qqH5Auth address and
 * stores what the answer brings. With no valid address, initialize ends the step itself with a
 * failed result, as no request goes out that could end it. The overrides of keep, onSuccess and
 * onGivingUp supply what is particular to this login, while finish adds a log line and leaves the
 * next state to the superclass.
 */
import { readLoginInfo, updateLoginInfo } from '../../core/data/session';
import { PlatformCodeEnum } from '../../core/enums/PlatformCodeEnum';
import { LogUtil } from '../../core/log/LogUtil';
import { StringExtension } from '../../core/util/StringExtension';
import { host } from '../../engine';
import { ResultCode } from '../../net/ResultCode';
import type { Credentials } from '../credentials';
import { LoginStateCode } from '../LoginStateCode';
import type { LoginStateData } from '../LoginStateData';
import { AuthenticationState } from './AuthenticationState';

/** The login inside the QQ page, which names the player in the game's address. */
export class QQH5AuthState extends AuthenticationState {
  readonly code = LoginStateCode.QQ_H5_AUTH;

  initialize(data: LoginStateData): void {
    LogUtil.log('[login] login qq h5 auth enter.');
    const { pipData } = appContext.configHelper.getGameConfigData();
    if (!StringExtension.validString(pipData?.qqH5Auth)) {
      LogUtil.error('the server list has no qqH5Auth');
      data.result = ResultCode.FAILED;
      data.finish = true;
      return;
    }
    const args = appContext.sdk.getPlatformTempData()?.luanchArgs;
    const player = { openId: args?.get('gameopenid'), openKey: args?.get('gameopenkey') };
    this.post(pipData.qqH5Auth, { ...player, platform: PlatformCodeEnum.WECHAT_ANDOIRD }, data);
    host.analytics?.loginStart?.({ channel: 'QQh5' });
  }

  override finish(data: LoginStateData): LoginStateCode {
    LogUtil.log('[login] login qq h5 auth finish!!!');
    return super.finish(data);
  }

  /** The game servers know these players by their QQ id. */
  protected override keep({ token, openId }: Credentials): void {
    // A field that the answer leaves empty is left out of the update rather than passed as
    // undefined: a token without an openId gives { token } alone.
    updateLoginInfo({ ...(token && { token }), ...(openId && { username: openId }) });
  }

  protected override onSuccess(): void {
    const userID = readLoginInfo().username;
    host.analytics?.loginSuccess?.({ userID, age: 1, sex: 0, channel: 'QQH5' });
  }

  protected override onGivingUp(): void {
    host.analytics?.loginFailed?.({ reason: '授权登录失败', channel: 'QQH5' });
  }
}
