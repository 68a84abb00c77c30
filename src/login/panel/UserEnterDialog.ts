/*
 * Runs the phone login through three states: before a code is sent, counting down after it, and
 * ready to send again. onShow picks the state from the stored time of the last code, update counts
 * waitingTime down, and #show fits the nodes to the state. Sending and checking are left to the
 * SMS functions, which also keep the credentials, so the dialog learns only whether the check
 * succeeded.
 */
import { readLoginInfo } from '../../core/data/session';
import { UIEnum } from '../../core/enums/UIEnum';
import { BaseUI } from '../../core/ui/BaseUI';
import { type EditBox, host, isValid, type Label, type Node } from '../../engine';
import { checkCode, requestCode } from './sms';

const ShowState = { BEFORE_SEND: 0, AFTER_SENT: 1, RESEND_READY: 2 } as const;
type ShowState = (typeof ShowState)[keyof typeof ShowState];

/**
 * Eleven digits, a 1 and then 3 to 9: 13800138000 passes, 12800138000 does not.
 */
const PHONE_NUMBER = /^1[3-9]\d{9}$/;
const SMS_CODE = /^\d{6}$/;

/** The login by phone number and a code that is sent to it. */
export class UserEnterDialog extends BaseUI {
  // Linked by the prefab.
  phoneNum!: EditBox;
  phoneSMSCode!: EditBox;
  smsSendBtn!: Node;
  countDown!: Node;
  countDownText!: Label;
  btnLogin!: Node;
  loginMask!: Node;
  phoneNumValid!: Node;

  showState: ShowState = ShowState.BEFORE_SEND;
  /** Seconds between two codes, and those that are left. */
  waitingInterval = 60;
  waitingTime = 0;

  /**
   * True from the press until the answer. checkCode therefore has to call back in every case, or
   * login stays blocked.
   */
  #isChecking = false;

  /** A code that was sent before the dialog was closed still counts. */
  override onShow(): void {
    // A code sent 15 s ago leaves 45 of 60. The lower bound covers a code from long ago or none at
    // all; the upper one covers a clock that was set back, where -30 s elapsed would otherwise
    // give a wait of 90.
    const elapsed = (host.now() - (readLoginInfo().smsSendTime ?? 0)) / 1000;
    this.waitingTime = Math.min(Math.max(this.waitingInterval - elapsed, 0), this.waitingInterval);
    this.#show(this.waitingTime > 0 ? ShowState.AFTER_SENT : ShowState.BEFORE_SEND);
    this.loginMask.active = false;
  }

  override update(dt: number): void {
    // With nothing left to wait this returns at once, so AFTER_SENT must be entered with a
    // positive waitingTime, or the countdown would never end.
    if (this.waitingTime <= 0 || this.showState !== ShowState.AFTER_SENT) return;
    this.waitingTime -= dt;
    if (this.waitingTime <= 0) this.#show(ShowState.RESEND_READY);
    else this.countDownText.string = `${Math.floor(this.waitingTime)}s`;
  }

  onClickSendSMSMessage(): void {
    if (this.waitingTime > 0) {
      appContext.uiMgr.showToast('请等待短信冷却结束~');
      return;
    }
    if (!this.#acceptNumber()) return;
    this.waitingTime = this.waitingInterval;
    requestCode(this.phoneNum.string);
    this.#show(ShowState.AFTER_SENT);
  }

  onClickLogin(): void {
    if (this.#isChecking || !this.#acceptNumber()) return;
    if (!SMS_CODE.test(this.phoneSMSCode.string)) {
      appContext.uiMgr.showToast('请输入正确的短信验证码~');
      this.phoneSMSCode.string = '';
      return;
    }
    // A code is good once: a second press would be told that it is wrong.
    this.#isChecking = true;
    checkCode(this.phoneNum.string, this.phoneSMSCode.string, (isIn) => {
      this.#isChecking = false;
      // The dialog may be gone when the answer comes. After a success the cover stays on; after a
      // failure the form is free for another try.
      if (isValid(this.node)) this.loginMask.active = isIn;
    });
  }

  onClickClose(): void {
    appContext.uiMgr.hideUI(UIEnum.USER_ENTER_DIALOG);
  }

  /**
   * Guards both sending and login. A wrong number is wiped together with its mark.
   */
  #acceptNumber(): boolean {
    if (PHONE_NUMBER.test(this.phoneNum.string)) return true;
    appContext.uiMgr.showToast('请输入正确的手机号~');
    this.phoneNum.string = '';
    this.phoneNumValid.active = false;
    return false;
  }

  #show(state: ShowState): void {
    const isCounting = state === ShowState.AFTER_SENT;
    this.showState = state;
    // Has to come before the last line, which tests the number: once emptied, it gets no valid
    // mark.
    if (state === ShowState.BEFORE_SEND) this.phoneNum.string = '';
    this.phoneSMSCode.string = '';
    this.countDown.active = isCounting;
    this.countDownText.string = isCounting ? `${this.waitingInterval}s` : '';
    this.smsSendBtn.active = !isCounting;
    this.btnLogin.active = state !== ShowState.BEFORE_SEND;
    this.phoneNumValid.active = PHONE_NUMBER.test(this.phoneNum.string);
  }
}

declare global {
  interface Views {
    UserEnterDialog: UserEnterDialog;
  }
}
