/*
 * Posts the Huawei account found in the store, and leaves the rest to the base class. There begin
 * supplies the settings, post sends the body and writes the outcome into the record, and finish
 * picks the next step.
 */
import { LoginDataKey } from '../../core/enums/LoginDataKey';
import { LogUtil } from '../../core/log/LogUtil';
import { stored } from '../../net/store';
import type { HUAWEILoginInfo } from '../../platform/HUAWEILoginInfo';
import { LoginStateCode } from '../LoginStateCode';
import type { LoginStateData } from '../LoginStateData';
import { currentSourceType } from '../SourceType';
import { AuthenticationState } from './AuthenticationState';

/** The login with the Huawei account that the app shell has asked for. */
export class LoginHUAWEIAuthState extends AuthenticationState {
  readonly code = LoginStateCode.HUAWEI_LOGIN_AUTH;

  initialize(data: LoginStateData): void {
    const config = this.begin(data);
    // Null means that begin has already ended the step in test mode, or that no app id is
    // configured.
    if (!config) return;
    const { appId, pipData } = config;
    const account = stored<HUAWEILoginInfo>(LoginDataKey.HUAWEI_LOGIN_RESULT);
    // Without a stored account the fields are undefined instead of the destructuring throwing.
    const { displayName, openId, unionId, accessToken, avatarUri: imageUri } = account ?? {};
    const body = {
      appId,
      sourceType: currentSourceType(),
      displayName,
      openId,
      unionId,
      accessToken,
      imageUri,
    };
    this.post(pipData?.huaWeiAuthUrl, body, data);
  }

  override finish(data: LoginStateData): LoginStateCode {
    LogUtil.log('[login] login auth finish!!!');
    return super.finish(data);
  }
}
