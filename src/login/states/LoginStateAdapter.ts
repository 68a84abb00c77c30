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
  /** What had come before that. */
  #receivedBefore = 0;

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

  /** Whatever comes after the question counts as the answer, though a later frame may read it. */
  heartbeat(data: LoginStateData): void {
    if (appContext.isTestModel) return;
    const { lastResponseTime, received } = appContext.cmdRouter;
    if (this.isSendHeartBeat) {
      const wait = host.elapsed() - this.lastSendHeartStamp;
      if (received > this.#receivedBefore) this.isSendHeartBeat = false;
      else if (wait >= LoginStateAdapter.HEART_BEAT_TIMEOUT) data.finish = true;
      return;
    }
    // By the date, so that a device that has slept asks at once. A clock that was set costs one question.
    const silence = host.now() - lastResponseTime;
    if (silence >= LoginStateAdapter.HEART_BEAT_INTERVAL) this.sendHeartBeat();
  }

  sendHeartBeat(): void {
    if (appContext.isTestModel) return;
    this.network.send(appContext.loginCmdBuilder.createHeartBeat());
    this.isSendHeartBeat = true;
    this.lastSendHeartStamp = host.elapsed();
    this.#receivedBefore = appContext.cmdRouter.received;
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
