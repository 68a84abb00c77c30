import { StateAdapter } from '../../core/task/StateAdapter';
import { host } from '../../engine';
import type { NetworkManager } from '../../net/NetworkManager';
import { LoginStateCode } from '../LoginStateCode';
import type { LoginStateData } from '../LoginStateData';

const BANNED = '当前账号已被封禁';

/** The base of all steps of the login: how long to wait, how often to try, and what to ask the player. */
export abstract class LoginStateAdapter extends StateAdapter<LoginStateData> {
  /** Seconds after which an attempt is repeated. */
  static readonly TIME_OUT = 5;
  /** Repeats after the first attempt. */
  static readonly RECONECT_TIMES = 2;
  /** Milliseconds that a heartbeat may stay unanswered. */
  static readonly HEART_BEAT_TIMEOUT = 5000;
  /** Milliseconds of silence before one is sent. */
  static readonly HEART_BEAT_INTERVAL = 10_000;

  isSendHeartBeat = false;
  lastSendHeartStamp = 0;

  get network(): NetworkManager {
    return appContext.networkManager;
  }

  /** Milliseconds since the step was entered. */
  protected get elapsed(): number {
    return host.elapsed() - this.startTime;
  }

  update(_dt: number, _data: LoginStateData): void {}

  /** Only steps with a time limit get here. */
  finishTimeout(data: LoginStateData): LoginStateCode {
    return this.finish(data);
  }

  abstract override finish(data: LoginStateData): LoginStateCode;

  /** Whatever the server sends counts as the answer. */
  heartbeat(data: LoginStateData): void {
    if (appContext.isTestModel) return;
    // By the date, so that a device that has slept asks at once. A clock that was set costs one question.
    const silence = host.now() - appContext.cmdRouter.lastResponseTime;
    const isSilent = silence >= LoginStateAdapter.HEART_BEAT_INTERVAL;
    // The answer is here, and a later frame reads it: the next one, or one of many after the page was hidden. Where it
    // is other news that has come meanwhile, the question tells the friends at the table that the player is back.
    if (appContext.cmdRouter.hasUnread && (this.isSendHeartBeat || !isSilent)) {
      this.isSendHeartBeat = false;
      return;
    }
    const wait = host.elapsed() - this.lastSendHeartStamp;
    if (this.isSendHeartBeat && wait >= LoginStateAdapter.HEART_BEAT_TIMEOUT) {
      data.finish = true;
    } else if (!this.isSendHeartBeat && isSilent) {
      this.sendHeartBeat();
    } else if (!isSilent) {
      this.isSendHeartBeat = false;
    }
  }

  sendHeartBeat(): void {
    if (appContext.isTestModel) return;
    this.network.send(appContext.loginCmdBuilder.createHeartBeat());
    this.isSendHeartBeat = true;
    this.lastSendHeartStamp = host.elapsed();
  }

  /** Of the reasons that servers give for a refusal, only this one is shown at once. */
  protected tellIfBanned(reason: string | null | undefined): void {
    if (reason === BANNED) appContext.uiMgr.showToast(BANNED);
  }

  protected reDownloadPip(): void {
    appContext.uiMgr.showConfirmTip('资源加载失败', '当前网络差，请检查网络后重试！', () =>
      appContext.loginManager.switchToState(LoginStateCode.DOWNLOAD_PIP),
    );
  }

  protected showReconnectTip(title: string, reason: string): void {
    appContext.uiMgr.showConfirmTip(title, reason, () => {
      appContext.loginManager.reconnectLogin();
      appContext.uiMgr.showToast('正在重新登录,请稍后...');
    });
  }
}
