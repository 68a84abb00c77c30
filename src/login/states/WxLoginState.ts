/*
 * Asks the platform's SDK for a login code and waits for its callback. The outcome reaches finish
 * through data.result and #authCode: a code is stored and leads on to authentication, anything
 * else shows a dialog and ends in the failed state. A timeout ends there too, and both dialogs are
 * given askAgain.
 */
import { updateLoginInfo } from '../../core/data/session';
import { LoadStatics } from '../../core/LoadStatics';
import { LogUtil } from '../../core/log/LogUtil';
import { LoginStateCode } from '../LoginStateCode';
import type { LoginStateData } from '../LoginStateData';
import { LoginStateAdapter } from './LoginStateAdapter';

const GRANTED = 70000;
const REFUSED = 70400;

/** Asks the platform for a login code, which the authentication service takes for a session. */
export class WxLoginState extends LoginStateAdapter {
  readonly code = LoginStateCode.WX_LOGIN;
  override timeout = 1000 * LoginStateAdapter.TIME_OUT;
  #authCode: string | undefined;

  initialize(data: LoginStateData): void {
    LogUtil.log('[login] wx login state enter.');
    this.#authCode = undefined;
    const end = data.whileCurrent((answer?: { code?: string }) => {
      this.#authCode = answer?.code;
      data.result = answer ? GRANTED : REFUSED;
      data.errMsg = answer ? null : '登录失败';
      data.finish = true;
    });
    // The failure callback calls end without an argument, which is how the handler tells a refusal
    // from an answer.
    appContext.sdk.login(end, () => end());
  }

  finish(data: LoginStateData): LoginStateCode {
    LogUtil.log('[login] wx login state finish.');
    // An answer without a code is GRANTED as well, hence the second test; it ends in the dialog
    // like a refusal.
    if (data.result === GRANTED && this.#authCode) {
      updateLoginInfo({ authCode: this.#authCode, username: null, token: null });
      return LoginStateCode.LOGIN_AUTH_STATE;
    }
    appContext.uiMgr.showConfirmTip('登录失败', '微信登录失败，请重试！', askAgain);
    return LoginStateCode.LOGIN_FAIL;
  }

  override finishTimeout({ failure }: LoginStateData): LoginStateCode {
    LogUtil.log('[login] wx login timeout!!!');
    const title = LoadStatics.isWechat ? '微信登录超时' : '登录超时';
    appContext.uiMgr.showConfirmTip(title, failure, askAgain);
    return LoginStateCode.LOGIN_FAIL;
  }
}

/** Hosts that have no login of their own would never answer, so there the whole login starts over. */
function askAgain(): void {
  const { loginManager } = appContext;
  if (LoadStatics.isWechat) loginManager.switchToState(LoginStateCode.WX_LOGIN);
  else loginManager.reconnectLogin();
}
