import { GameConfigContainer } from '../core/config/GameConfigContainer';
import type { PipData } from '../core/config/PipData';
import { LogUtil } from '../core/log/LogUtil';
import { host, remote, TextAsset } from '../engine';

export const PipState = {
  PIP_IDLE: 10,
  PIP_DOWNLOADING: 100,
  PIP_SUCCESS: 200,
  PIP_FAIL: 400,
} as const;
export type PipState = (typeof PipState)[keyof typeof PipState];

/** The attempts to download the server list from one address. */
class PipTask {
  state: PipState = PipState.PIP_IDLE;
  data: PipData | null = null;
  errMsg: string | null = null;
  attempts = 0;
  readonly #url: string;

  constructor(url: string) {
    // No cache on the way may answer with an old list.
    this.#url = `${url}?mcachenum=${host.now()}`;
    this.attempt();
  }

  attempt(): void {
    this.state = PipState.PIP_DOWNLOADING;
    this.attempts++;
    remote.load<TextAsset>(this.#url, {}, (error, asset) => {
      if (error) {
        LogUtil.log('pip download fail with error: ', error);
        this.#fail(error instanceof Error ? error.message : String(error));
      } else if (!(asset instanceof TextAsset)) this.#fail('PIP文件格式错误');
      else this.#read(asset.text);
    });
  }

  #read(text: string): void {
    if (!text) {
      this.#fail('PIP文件为空');
      return;
    }
    this.data = parseRecord(text);
    if (this.data) this.state = PipState.PIP_SUCCESS;
    else this.#fail(`无法解析PIP文件：\n${text}`);
  }

  #fail(errMsg: string): void {
    this.errMsg = errMsg;
    this.state = PipState.PIP_FAIL;
  }
}

/** Asked for before the login began, and not taken up yet. */
let early: PipTask | null = null;

/** For the start of the game: the answer comes while the first pictures do, and the login need not wait for it. */
export function fetchServerList(): void {
  new GameConfigContainer(({ pipList: [url] }) => {
    early = new PipTask(url);
  });
}

/** Downloads the server list from the first address that has it. Each gets a few attempts. */
export class PipLogic {
  state: PipState = PipState.PIP_IDLE;
  /** Of the last attempt that failed. */
  errMsg: string | null = null;

  #urls: readonly string[] = [];
  #index = -1;
  #task: PipTask | null = null;

  start(): void {
    this.#urls = appContext.configHelper.getGameConfigData().pipList;
    this.#index = -1;
    this.#task = null;
    this.state = PipState.PIP_DOWNLOADING;
  }

  /** Once a frame. */
  update(): void {
    if (this.state === PipState.PIP_SUCCESS || this.state === PipState.PIP_FAIL) return;
    const task = this.#task;
    if (!task) this.#startNext();
    else if (task.state === PipState.PIP_SUCCESS) {
      appContext.configHelper.getGameConfigData().pipData = task.data;
      this.state = PipState.PIP_SUCCESS;
    } else if (task.state === PipState.PIP_FAIL) {
      this.errMsg = task.errMsg;
      if (task.attempts < appContext.configHelper.getGameConfigData().pipRetryCount) task.attempt();
      else this.#startNext();
    }
  }

  #startNext(): void {
    this.#index++;
    if (this.#index >= this.#urls.length) {
      this.state = PipState.PIP_FAIL;
      return;
    }
    const url = this.#urls[this.#index];
    if (!url) {
      LogUtil.log(`start download pip fail, pip url ${this.#index} null!`);
      this.state = PipState.PIP_FAIL;
      return;
    }
    this.#task = early ?? new PipTask(url);
    early = null;
  }
}

function parseRecord(text: string): PipData | null {
  try {
    const data: unknown = JSON.parse(text);
    return typeof data === 'object' && !Array.isArray(data) ? data : null;
  } catch {
    return null;
  }
}
