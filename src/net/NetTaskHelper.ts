import type { IDataContainer } from '../core/data/IDataContainer';
import { DataEnum } from '../core/enums/DataEnum';
import { LogUtil } from '../core/log/LogUtil';
import { StringExtension } from '../core/util/StringExtension';
import { host } from '../engine';
import { isOk, type Reply, ResultCode } from './ResultCode';

type OnOk<T> = ((reply: T) => void) | null;
/** Gets null when no answer came. */
type OnResult<T> = ((reply: T | null) => void) | null;

/** Seconds of frame time: a wait stands still while the game is hidden. */
const PATIENCE = 5;

/**
 * Waits for the answer to a request that has just been sent.
 *
 *     appContext.networkManager.send(appContext.cmdBuilder.createLeavePlayMode());
 *     NetTaskHelper.executeNetTask(DataEnum.LEAVE_PLAY_MODE_RESULT, () => appContext.uiMgr.hideUI(…));
 *
 * Requests carry no number, so any newer write into the answer's container counts. A command that the server
 * could not handle ends all waits, as it may have been the one. `onResult` is called once in every case, before
 * `onOk`.
 */
export const NetTaskHelper = {
  /** Waits behind the mask and says when time has run out. */
  executeNetTask<T extends Reply>(
    dataKey: string,
    onOk?: OnOk<T>,
    onResult?: OnResult<T>,
    toastOnFailure = true,
  ): void {
    const wait = Wait.for<T>(dataKey);
    if (!wait) {
      onResult?.(null);
      return;
    }
    const { uiMgr } = appContext;
    uiMgr.showLoading();
    appContext.taskManager.executeTask(
      () => wait.isOver,
      () => {
        uiMgr.hideLoading();
        wait.report(onOk, onResult, toastOnFailure);
      },
      PATIENCE,
      () => {
        uiMgr.showToast('请求超时！');
        uiMgr.hideLoading();
        onResult?.(null);
      },
    );
  },

  /** Waits unseen; with 0 seconds for ever. */
  executeNetTaskWithoutLoading<T extends Reply>(
    dataKey: string,
    timeoutSeconds: number,
    onOk?: OnOk<T>,
    onResult?: OnResult<T>,
  ): void {
    const wait = Wait.for<T>(dataKey);
    if (!wait) {
      onResult?.(null);
      return;
    }
    appContext.taskManager.executeTask(
      () => wait.isOver,
      () => wait.report(onOk, onResult, true),
      timeoutSeconds,
      () => onResult?.(null),
    );
  },
};

class Wait<T extends Reply> {
  readonly #start = host.now();

  private constructor(
    private readonly reply: IDataContainer<T>,
    private readonly failure: IDataContainer,
  ) {}

  static for<T extends Reply>(dataKey: string): Wait<T> | null {
    if (!StringExtension.validString(dataKey)) {
      LogUtil.error('data key is not string', dataKey);
      return null;
    }
    const reply = appContext.dataRep.getContainer<T>(dataKey);
    if (!reply) {
      LogUtil.error('container not exit', dataKey);
      return null;
    }
    const failure = appContext.dataRep.getContainer(DataEnum.HANDLE_CMD_FAIL);
    if (!failure) {
      LogUtil.error('no cmdFailContainer');
      return null;
    }
    return new Wait(reply, failure);
  }

  get isOver(): boolean {
    return this.reply.timestamp > this.#start || this.#hasFailed;
  }

  get #hasFailed(): boolean {
    return this.failure.timestamp > this.#start;
  }

  report(onOk: OnOk<T> | undefined, onResult: OnResult<T> | undefined, toastOnFailure: boolean): void {
    if (this.#hasFailed) {
      onResult?.({ result: { code: ResultCode.FAILED, msg: '' } } as T);
      return;
    }
    const reply = this.reply.read();
    onResult?.(reply);
    if (!reply?.result) return;
    if (isOk(reply)) onOk?.(reply);
    else if (toastOnFailure) appContext.uiMgr.showToast(reply.result.msg);
  }
}
