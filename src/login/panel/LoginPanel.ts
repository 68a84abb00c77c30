/*
 * Offers login by WeChat, phone or Huawei, or shows a waiting sign when there already is a
 * session. Each way first passes #choose, which demands consent and records the way as
 * lastLoginType; refreshView reads that later to pick the sign. Answers from WeChat and Huawei
 * come through whileWaiting, are stored, and then loginManager takes over, while the phone way
 * goes on in its own dialog.
 */
import { StatisticsManager } from '../../core/analytics/StatisticsManager';
import { LastLoginType } from '../../core/data/LoginInfo';
import { hasSession, readLoginInfo, updateLoginInfo } from '../../core/data/session';
import { storedFlag } from '../../core/data/storedFlag';
import { LocalStorageEnum } from '../../core/enums/LocalStorageEnum';
import { LoginDataKey } from '../../core/enums/LoginDataKey';
import { UIEnum } from '../../core/enums/UIEnum';
import { LoadStatics } from '../../core/LoadStatics';
import { BaseUI } from '../../core/ui/BaseUI';
import { host, type Node, type Toggle } from '../../engine';
import { store } from '../../net/store';
import { HUAWEILoginInfo } from '../../platform/HUAWEILoginInfo';
import { LoginStateCode } from '../LoginStateCode';

/** The ways into the Android app, or the sign that a known player is being logged in. */
export class LoginPanel extends BaseUI {
  // Linked by the prefab.
  loginBtnNode!: Node;
  wxLoginingNode!: Node;
  phoneLoginingNode!: Node;
  /** Stays hidden: a Huawei player sees the plain sign, as one who came by phone does. */
  huaweiLoginingNode!: Node;
  privacyPolicyToggle!: Toggle;
  privacyPolicyNode!: Node;

  bindData(): void {
    this.refreshView();
  }

  /**
   * Buttons and signs exclude each other: with a session, one sign shows and both rows are hidden;
   * without one, the rows show and both signs are off.
   */
  refreshView(): void {
    const isKnown = hasSession();
    const isWechat = readLoginInfo().lastLoginType === LastLoginType.WECHAT;
    this.wxLoginingNode.active = isKnown && isWechat;
    this.phoneLoginingNode.active = isKnown && !isWechat;
    this.loginBtnNode.active = this.privacyPolicyNode.active = !isKnown;
    // The agreement dialog writes the same flag, so consent given or refused there shows here too.
    this.privacyPolicyToggle.isChecked = storedFlag(LocalStorageEnum.AGREE_POLICY);
  }

  onCheckPrivacyPolicy(): void {
    appContext.sdk.setStorageSync(LocalStorageEnum.AGREE_POLICY, this.privacyPolicyToggle.isChecked);
  }

  onClickWxLogin(): void {
    if (!this.#choose(LastLoginType.WECHAT)) return;
    const { loginManager, sdk, uiMgr } = appContext;
    if (!sdk.isWxInstalled()) {
      uiMgr.showToast('请先安装微信~');
      return;
    }
    sdk.login(
      whileWaiting(({ code }) => {
        if (!code) return uiMgr.showToast('登录失败');
        // Stored before the change of state, so that whatever the new state runs at once can
        // already read the code.
        updateLoginInfo({ authCode: code });
        loginManager.switchToState(LoginStateCode.LOGIN_AUTH_STATE);
      }),
    );
  }

  onClickPhoneLogin(): void {
    if (this.#choose(LastLoginType.PHONE)) appContext.uiMgr.showUI(UIEnum.USER_ENTER_DIALOG);
  }

  onClickHUAWEILogin(): void {
    if (!this.#choose(LastLoginType.HUAWEI)) return;
    appContext.appHelper.huaweiLogin(
      whileWaiting((answer) => {
        if (!answer) return appContext.uiMgr.showToast('登录失败');
        const account = readAccount(answer);
        if (!account) return;
        // As with the WeChat code, the account has to be in the store before the login starts.
        store(LoginDataKey.HUAWEI_LOGIN_RESULT, account);
        appContext.loginManager.startHuaWeiLogin();
      }),
    );
  }

  onClickPrivacyPolicyText(): void {
    appContext.uiMgr.showUI(UIEnum.PRIVACY_POLICY_DIALOG);
  }

  onClickUserPolicyText(): void {
    appContext.uiMgr.showUI(UIEnum.USER_POLICY_DIALOG);
  }

  /**
   * Runs whenever the panel is disabled, whatever the cause, so it checks for an openId itself.
   * The time is sent in whole seconds: 5999 ms becomes 5.
   */
  override onDisable(): void {
    const { openId } = readLoginInfo();
    if (!openId || !LoadStatics.isAdUser) return;
    StatisticsManager.gameBackendStatisticsCreateRole({ openId, actionTime: Math.floor(host.now() / 1000) });
  }

  /** False while the player has not agreed. */
  #choose(lastLoginType: LastLoginType): boolean {
    const hasAgreed = this.privacyPolicyToggle.isChecked;
    // The way is recorded only after consent; a refused press leaves the former value in place.
    if (hasAgreed) updateLoginInfo({ lastLoginType });
    else appContext.uiMgr.showToast('请勾选同意用户和隐私协议选项~');
    return hasAgreed;
  }
}

/** The shell may answer after the player has got in another way. */
function whileWaiting<T>(use: (answer: T) => void): (answer: T) => void {
  // The session is looked up when the answer comes, not when the button is pressed, so a late
  // answer stores nothing and shows no toast.
  return (answer) => {
    if (!hasSession()) use(answer);
  };
}

/**
 * Turns the JSON text into an account. Broken JSON, null and bare values such as 5 give null.
 */
function readAccount(text: string): HUAWEILoginInfo | null {
  try {
    const fields = JSON.parse(text);
    if (typeof fields !== 'object' || !fields) return null;
    const account = new HUAWEILoginInfo();
    // Only the keys that a new instance owns are copied: other fields of the answer are dropped,
    // and absent ones become null.
    for (const key of Object.keys(account) as Array<keyof HUAWEILoginInfo>)
      account[key] = fields[key] ?? null;
    return account;
  } catch {
    // Not logged: the error quotes the text, and with it the token.
    return null;
  }
}

declare global {
  interface Views {
    LoginPanel: LoginPanel;
  }
}
