import { hasSession, recallLogin, SESSION_INVALID, SESSION_VALID } from '../../core/data/session';
import { LoadStatics } from '../../core/LoadStatics';
import { LogUtil } from '../../core/log/LogUtil';
import { PlatformUtil } from '../../core/util/PlatformUtil';
import { LoginStateCode } from '../LoginStateCode';
import type { LoginStateData } from '../LoginStateData';
import { LoginStateAdapter } from './LoginStateAdapter';

/** Decides whether the player is known, and how to find out who they are if not. */
export class CheckLoginArgumentState extends LoginStateAdapter {
  readonly code = LoginStateCode.CHECK_LOGIN_ARGUMENT;

  initialize(data: LoginStateData): void {
    LogUtil.log('[login] check login argument enter.');
    recallLogin();
    data.result = hasSession() ? SESSION_VALID : SESSION_INVALID;
    data.finish = true;
  }

  /** The QQ page and the Android shell say anew at each start who is playing. */
  finish(data: LoginStateData): LoginStateCode {
    LogUtil.log('[login] check login argument finish.');
    if (PlatformUtil.isQQH5Platform) return LoginStateCode.QQ_H5_AUTH;
    if (PlatformUtil.isNativeAndroid) return LoginStateCode.PHONE_LOGIN;
    if (data.result === SESSION_VALID) return LoginStateCode.CONNECT_GATE;
    return LoadStatics.isWechat ? LoginStateCode.WX_LOGIN : LoginStateCode.LOGIN_AUTH_STATE;
  }
}
