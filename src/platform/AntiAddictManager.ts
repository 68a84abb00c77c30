import { readLoginInfo } from '../core/data/session';
import { LocalStorageEnum } from '../core/enums/LocalStorageEnum';
import { UIEnum } from '../core/enums/UIEnum';
import { LogUtil } from '../core/log/LogUtil';
import { PlatformUtil } from '../core/util/PlatformUtil';
import { Component, host } from '../engine';
import { AntiAddictLogEventEnum, type AuthenticationInfo } from './authentication';

/**
 * The rules for minors, in the Android app and while `authenticationSwitch` is set: tells the real-name service when a
 * session begins and ends. Play time is not checked, so everybody passes.
 */
export class AntiAddictManager extends Component {
  /** The open id, as it was stored when the game started. */
  userName: string | null = null;
  callback: ((info: AuthenticationInfo) => void) | null = null;
  /** Seconds between two self-checks. */
  interval = 60;
  uploadUrl = '';
  hasTip = false;

  readonly #check = () => this.selfCheck();

  override onLoad(): void {
    if (!PlatformUtil.isNativeAndroid) return;
    this.reGetUserName();
    LogUtil.log('username', this.userName);
    if (!appContext.authenticationSwitch) return;
    this.resume();
    this.#logInOnceListed();
    host.onHide(() => this.sendLogOutEvent());
  }

  /** Calls the first callback at once; the others are for players who have to stop. */
  refreshAddictionState(onPass?: (() => void) | null, ..._onStop: Array<(() => void) | null>): void {
    onPass?.();
  }

  selfCheck(): void {
    this.refreshAddictionState();
  }

  pause(): void {
    this.unschedule(this.#check);
  }

  resume(): void {
    this.pause();
    this.schedule(this.#check, this.interval);
  }

  bindCall(callback: (info: AuthenticationInfo) => void): void {
    this.callback = callback;
  }

  setAuthed(isAuthed: boolean): void {
    appContext.sdk.setStorageSync(LocalStorageEnum.HAS_AUTHENTICATED, isAuthed);
  }

  reGetUserName(): void {
    this.userName = readLoginInfo().openId ?? null;
  }

  /** One warning at a time. */
  showWarn(text: string, onConfirm: (() => void) | null, showClose: boolean): void {
    const { uiMgr } = appContext;
    if (this.hasTip) uiMgr.hideUI(UIEnum.WARNING_TIP);
    this.hasTip = true;
    uiMgr.showUI(UIEnum.WARNING_TIP, (tip) => {
      tip.bindData(text, showClose);
      if (onConfirm) tip.bindConfirm(onConfirm);
    });
  }

  sendLogInEvent(): void {
    this.#report(AntiAddictLogEventEnum.LOG_IN);
  }

  sendLogOutEvent(): void {
    this.#report(AntiAddictLogEventEnum.LOG_OUT);
  }

  /** At the start there is no server list yet, and so nobody to tell. */
  #logInOnceListed(): void {
    if (serverList()) this.sendLogInEvent();
    else this.scheduleOnce(() => this.#logInOnceListed(), 1);
  }

  #report(type: number): void {
    this.uploadUrl = serverList()?.realEventUploadUrl ?? '';
    if (this.uploadUrl) appContext.sdk.wxRequestPost(this.uploadUrl, { username: this.userName, type });
  }
}

const serverList = () => appContext.configHelper.getGameConfigData()?.pipData;
