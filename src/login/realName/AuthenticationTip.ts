/*
 * Sends a player's name and identity number to the configured address and steers the
 * anti-addiction manager by the verdict. Loading pauses that manager; an accepted submit opens the
 * hall and resumes it, while a refusal leaves the form open for another try. Leaving by the close
 * button counts as not authenticated and runs the callback that bindData has stored.
 */
import { LoadStatisticEnum } from '../../core/analytics/LoadStatisticEnum';
import { readLoginInfo } from '../../core/data/session';
import { UIEnum } from '../../core/enums/UIEnum';
import { ClosingDialog } from '../../core/ui/ClosingDialog';
import { type EditBox, isValid, type Node } from '../../engine';
import { AuthenticationIdentityStateEnum, AuthState } from '../../platform/authentication';

interface Reply {
  data?: { authStatus?: number };
}

/**
 * A state without an entry here gets no toast.
 */
const greetings: Partial<Record<number, string>> = {
  [AuthenticationIdentityStateEnum.ADULT]: '认证成功！',
  [AuthenticationIdentityStateEnum.JUVENILE]: '认证成功，由于您是未成年，已被纳入防沉迷系统哦~',
};

/** The real-name form. Neither what is typed nor the reply is ever logged. */
export class AuthenticationTip extends ClosingDialog {
  protected readonly view = UIEnum.AUTHENTICATION_TIP;

  // Linked by the prefab.
  id!: EditBox;
  userName!: EditBox;
  closeBtn!: Node;

  callback: (() => void) | null = null;

  override onLoad(): void {
    report('显示成功');
    if (appContext.authenticationSwitch) appContext.antiAddictManager.pause();
    else this.closeDialog();
  }

  /**
   * The callback runs when the player leaves by the close button, not after a successful check.
   */
  bindData(canClose: boolean, onClosed: (() => void) | null = null): void {
    this.closeBtn.active = canClose;
    this.callback = onClosed;
  }

  authecticate(): void {
    const { configHelper, sdk, uiMgr } = appContext;
    report('点击提交注册');
    const [name, idNo] = [this.userName.string, this.id.string];
    if (!name || !idNo) {
      // With both fields empty the name is asked for first. Nothing but emptiness is checked here;
      // the server judges the content.
      uiMgr.showToast(name ? '请输入身份证号~' : '请输入姓名~');
      return;
    }
    const address = configHelper.getGameConfigData().pipData?.realAuthUrl;
    if (!address) return;
    sdk.wxRequestPost<Reply>(address, { username: readLoginInfo().openId, idNo, name }, (_code, reply) => {
      // The reply may come when the form is closing or gone, and must not open the hall then. A
      // reply without data is still followed: its undefined verdict counts as a refusal.
      if (reply && isValid(this.node) && !this.isClosing) this.#follow(reply.data?.authStatus);
    });
  }

  onClickClose(): void {
    // A second press during the closing would run the callback twice.
    if (this.isClosing) return;
    const { antiAddictManager } = appContext;
    report('点击关闭');
    this.closeDialog();
    antiAddictManager.setAuthed(false);
    if (!this.callback) return;
    this.callback();
    antiAddictManager.resume();
  }

  #follow(verdict: number | undefined): void {
    const { antiAddictManager, statisticsMgr, uiMgr } = appContext;
    if (verdict !== AuthState.AUTH_SUCCESS) {
      // A timeout differs from a refusal in its message alone.
      const isLate = verdict === AuthState.AUTH_TIMEOUT;
      uiMgr.showToast(isLate ? '网络不佳，请重新验证~' : '验证不通过，请检查您输入的内容~');
      antiAddictManager.setAuthed(false);
      return;
    }
    report('认证成功');
    antiAddictManager.refreshAddictionState();
    antiAddictManager.bindCall(({ identityState }) => {
      const greeting = greetings[identityState];
      if (greeting) uiMgr.showToast(greeting);
    });
    statisticsMgr.newUserEventWithLoadMode(LoadStatisticEnum.LOAD_HALL);
    uiMgr.showUI(UIEnum.HALL_PANEL);
    antiAddictManager.resume();
    this.closeDialog();
  }
}

/**
 * Builds event names with a common prefix: '点击关闭' becomes '大厅_实名认证_点击关闭'.
 */
const report = (what: string): void => appContext.statisticsMgr.newUserEvent(`大厅_实名认证_${what}`);

declare global {
  interface Views {
    AuthenticationTip: AuthenticationTip;
  }
}
