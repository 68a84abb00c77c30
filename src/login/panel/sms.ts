/*
 * Asks the configured service to send a code or to check one. Results travel through the login
 * info: a sent code leaves its time there, from which the dialog resumes its wait, and an accepted
 * one leaves credentials.
 */
import { updateLoginInfo } from '../../core/data/session';
import { LogUtil } from '../../core/log/LogUtil';
import { host } from '../../engine';
import { ResultCode } from '../../net/ResultCode';
import { type Credentials, keepCredentials } from '../credentials';

// The SMS service. Numbers, codes and replies are never logged.

interface Reply {
  result?: number;
  errorMsg?: string;
  data?: Credentials;
}

/**
 * A function, so the configuration is read at each call and not while the module loads.
 */
const serverList = () => appContext.configHelper.getGameConfigData().pipData;

/**
 * The number goes into the query as it stands, so callers pass digits only, as the dialog's
 * pattern ensures.
 */
export function requestCode(phoneNumber: string): void {
  const address = serverList()?.phoneSendSmsUrl;
  if (!address) {
    LogUtil.log('发送短信未获取到配置');
    return;
  }
  appContext.sdk.wxHttpGet<Reply>(`${address}?phoneNumber=${phoneNumber}`, (_code, reply) => {
    const isSent = reply?.result === ResultCode.OK;
    // The server's own words are shown only for FAILED; another result, an empty message or no
    // reply gets the general text.
    const reason = reply?.result === ResultCode.FAILED && reply.errorMsg;
    appContext.uiMgr.showToast(isSent ? '短信发送成功~' : reason || '短信发送失败，请稍后再试~');
    if (isSent) updateLoginInfo({ smsSendTime: host.now() });
  });
}

/** Changes the code for a session, which the login then finds by itself. */
export function checkCode(phoneNumber: string, code: string, onAnswer: (isIn: boolean) => void): void {
  const address = serverList()?.phoneCheckSmsUrl;
  if (!address) {
    LogUtil.log('检查短信未获取到配置');
    // The dialog refuses further presses until it is answered, so this path must answer too.
    onAnswer(false);
    return;
  }
  appContext.sdk.wxRequestPost<Reply>(address, { phoneNumber, code }, (_code, reply) => {
    if (reply?.data) keepCredentials(reply.data);
    else appContext.uiMgr.showToast(reply?.errorMsg || '短信验证失败，请稍后再试~');
    onAnswer(Boolean(reply?.data));
  });
}
