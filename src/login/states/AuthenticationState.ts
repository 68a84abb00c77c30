import type { GameConfigData } from '../../core/config/GameConfigData';
import { SLOW_LINE } from '../../core/data/session';
import { LogUtil } from '../../core/log/LogUtil';
import { PlatformUtil } from '../../core/util/PlatformUtil';
import { StringExtension } from '../../core/util/StringExtension';
import { ResultCode } from '../../net/ResultCode';
import { ServerType } from '../../net/ServerType';
import { type Credentials, keepCredentials } from '../credentials';
import { LoginStateCode } from '../LoginStateCode';
import type { LoginStateData } from '../LoginStateData';
import { LoginStateAdapter } from './LoginStateAdapter';

interface Reply {
  result?: number;
  errorMsg?: string;
  data?: Credentials;
}

const PATIENCE = 3;

/**
 * Changes what the platform says of the player for a session. After the third failure in a row the player is asked. The
 * app has other ways to log in, and offers them after the first.
 *
 * Neither question nor reply is logged: they hold codes and tokens.
 */
export abstract class AuthenticationState extends LoginStateAdapter {
  /** Of the whole run; only a success resets it. */
  #failures = 0;

  /** Enters a step whose request names the app. Gives the settings for it, or null when there is nothing to ask. */
  protected begin(data: LoginStateData): GameConfigData | null {
    LogUtil.log('[login] login auth enter.');
    if (appContext.isTestModel) {
      data.result = ResultCode.OK;
      data.finish = true;
      return null;
    }
    const config = appContext.configHelper.getGameConfigData();
    if (StringExtension.validString(config.appId)) return config;
    LogUtil.log('请先在resources/configs/baseGameConfig.json中配置appId');
    return null;
  }

  /** Without an address the step waits, for nobody can be asked. */
  protected post(address: string | undefined, body: object, data: LoginStateData): void {
    if (!StringExtension.validString(address)) {
      LogUtil.log('请先在resources/configs/baseGameConfig.json中配置authUrl');
      return;
    }
    const receive = data.whileCurrent((_code: number, reply: Reply | null) => {
      data.result = this.#judge(reply);
      data.errMsg = reply?.errorMsg || null;
      data.finish = true;
    });
    // Each try would be a new guest.
    appContext.sdk.wxRequestPost(address, body, receive, SLOW_LINE);
    const gate = appContext.configHelper.getGameConfigData().pipData?.pserver;
    if (gate) this.network.connect(ServerType.Gate, gate, true);
  }

  /** What of the reply belongs into the login record. */
  protected keep(credentials: Credentials): void {
    keepCredentials(credentials);
  }

  protected onSuccess(): void {}
  protected onGivingUp(): void {}

  finish(data: LoginStateData): LoginStateCode {
    if (data.result === ResultCode.OK) {
      this.#failures = 0;
      this.onSuccess();
      return LoginStateCode.CONNECT_GATE;
    }
    // The player may take minutes to try again, and a line that has died by then still looks open.
    this.network.closeGate();
    if (PlatformUtil.isNativeAndroid) {
      appContext.uiMgr.showToast(data.errMsg ?? '登录失败');
      return LoginStateCode.PHONE_LOGIN;
    }
    this.#failures++;
    if (this.#failures < PATIENCE) return LoginStateCode.WX_LOGIN;
    const reason = data.errMsg ?? '当前网络差，请检查网络后重试！';
    appContext.uiMgr.showConfirmTip('授权登录失败', reason, () => appContext.loginManager.startGateLogin());
    this.onGivingUp();
    return LoginStateCode.LOGIN_FAIL;
  }

  #judge(reply: Reply | null): ResultCode {
    if (!reply) return ResultCode.FAILED;
    if (reply.result === ResultCode.FAILED) this.tellIfBanned(reply.errorMsg);
    try {
      if (reply.data) this.keep(reply.data);
    } catch (error) {
      LogUtil.error('auth error', error);
      return ResultCode.FAILED;
    }
    return reply.data?.token && reply.data.openId ? ResultCode.OK : ResultCode.FAILED;
  }
}
