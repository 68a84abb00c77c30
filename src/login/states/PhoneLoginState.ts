/*
 * Shows the login panel once and then polls, frame by frame, for a session. When one is found, a
 * delay in seconds runs before data.finish is set, and finish then leads on to the gate. Frames in
 * which something is loading count for nothing: update returns before it touches the panel, the
 * session or the delay.
 */
import { hasSession, loginInfoContainer } from '../../core/data/session';
import { UIEnum } from '../../core/enums/UIEnum';
import { LoadStatics } from '../../core/LoadStatics';
import { LogUtil } from '../../core/log/LogUtil';
import { host } from '../../engine';
import { LoadPanel } from '../LoadPanel';
import { LoginStateCode } from '../LoginStateCode';
import type { LoginStateData } from '../LoginStateData';
import { LoginStateAdapter } from './LoginStateAdapter';

/** Seconds for which a player who is known already sees the login panel. */
const LONGEST_DELAY = 2;
/** Milliseconds; a younger session comes from the panel itself. */
const JUST_NOW = 10_000;

/** Waits on the login panel of the Android shell until there is a session. */
export class PhoneLoginState extends LoginStateAdapter {
  readonly code = LoginStateCode.PHONE_LOGIN;
  #isPanelShown = false;
  #isWaiting = false;
  #delay = 0;

  initialize(): void {
    LogUtil.log('[login] phone login state enter.');
    this.#isPanelShown = false;
    this.#isWaiting = false;
    this.#delay = 0;
    appContext.uiMgr.hideUI(UIEnum.USER_ENTER_DIALOG);
    appContext.uiMgr.hideUI(UIEnum.AUTHENTICATION_TIP);
  }

  override update(dt: number, data: LoginStateData): void {
    if (LoadPanel.isLoading || LoadStatics.isLoadingScene) return;
    if (!this.#isPanelShown) {
      this.#isPanelShown = true;
      appContext.uiMgr.showUI(UIEnum.LOGIN_PANEL, (panel) => panel.bindData());
    }
    if (!this.#isWaiting) this.#lookForSession();
    // Asked again because #lookForSession may just have set the flag, so the delay starts in the
    // frame that finds the session.
    if (!this.#isWaiting) return;
    if (this.#delay < LONGEST_DELAY) this.#delay += dt;
    else {
      this.#delay = 0;
      data.finish = true;
    }
  }

  finish(): LoginStateCode {
    appContext.uiMgr.hideUI(UIEnum.USER_ENTER_DIALOG);
    return LoginStateCode.CONNECT_GATE;
  }

  #lookForSession(): void {
    if (!hasSession()) return;
    const time = loginInfoContainer()?.timestamp ?? 0;
    this.#isWaiting = true;
    // A session 3 s old gives 3000 < 10000, so the delay starts at 2 and this same update
    // finishes; one of 60 s starts at 0.
    this.#delay = host.now() - time < JUST_NOW ? LONGEST_DELAY : 0;
  }
}
