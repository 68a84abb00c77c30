/*
 * Drives one download per entry into the step, frame by frame, until it has succeeded or failed,
 * and copies the outcome into the login record. From there finish reports it with the time taken
 * and goes on to the argument check, unless the download failed or an update is forced.
 */
import { WxdataPerfMonitorEnum } from '../../core/analytics/QuibEventEnum';
import { LogUtil } from '../../core/log/LogUtil';
import { LoginStateCode } from '../LoginStateCode';
import type { LoginStateData } from '../LoginStateData';
import { PipLogic, PipState } from '../PipLogic';
import { LoginStateAdapter } from './LoginStateAdapter';

/** Fetches the list of all servers. */
export class DownloadPipState extends LoginStateAdapter {
  readonly code = LoginStateCode.DOWNLOAD_PIP;
  #download = new PipLogic();

  initialize(): void {
    LogUtil.log('[login] download pip enter.');
    // The step is entered again after a failure or a refused gate login, and the old download
    // would still hold its end state.
    this.#download = new PipLogic();
    this.#download.start();
  }

  override update(_dt: number, data: LoginStateData): void {
    this.#download.update();
    const { state, errMsg } = this.#download;
    if (state !== PipState.PIP_SUCCESS && state !== PipState.PIP_FAIL) return;
    data.result = state;
    data.errMsg = errMsg;
    data.finish = true;
  }

  finish({ result, errMsg }: LoginStateData): LoginStateCode {
    appContext.statisticsMgr.reportWxdataPerfMonito(
      WxdataPerfMonitorEnum.DOWNLOAD_PIP,
      0,
      this.elapsed,
      result,
      errMsg ?? '',
    );
    if (result !== PipState.PIP_SUCCESS) {
      this.reDownloadPip();
      return LoginStateCode.LOGIN_FAIL;
    }
    LogUtil.log('[login] download pip finish.');
    if (!appContext.configHelper.getGameConfigData().pipData?.forceUpdate) {
      return LoginStateCode.CHECK_LOGIN_ARGUMENT;
    }
    appContext.sdk.showModal(
      '发现更新的版本',
      '游戏现已发布最新版本\n点击确定后重新启动\n以享最优游戏体验',
      () => appContext.sdk.exitProgram(),
      null,
      false,
    );
    // The login goes no further, whatever the player does with the dialog.
    return LoginStateCode.LOGIN_FAIL;
  }
}
