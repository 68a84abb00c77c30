import type { WxdataPerfMonitorEnum } from '../../core/analytics/QuibEventEnum';
import { LogUtil } from '../../core/log/LogUtil';
import type { Cmd, SharedCmd } from '../../net/messages';
import { ResultCode } from '../../net/ResultCode';
import type { LoginStateData } from '../LoginStateData';
import { AttemptState } from './AttemptState';

/** Logs in on an open link and waits for the result to reach its container. */
export abstract class LoginServerState<Result extends { result?: SharedCmd.MsgResult }> extends AttemptState {
  protected abstract readonly resultKey: string;
  protected abstract readonly stage: WxdataPerfMonitorEnum;
  /** What had come before this login, read or not. */
  #receivedBefore = 0;
  /** Some of that was unread at the last look: the answer to an earlier login may be among it. */
  #readsOldNews = false;
  /** Of the last result that answers no question of this login. */
  #seenTime = 0;

  /** In log lines. */
  constructor(private readonly serverName: 'gate' | 'hall' | 'room') {
    super();
  }

  protected abstract createLogin(): Cmd.Packet;

  override initialize(data: LoginStateData): void {
    LogUtil.log(`[login] login ${this.serverName} state enter.`);
    const { received, hasUnread } = appContext.cmdRouter;
    this.#receivedBefore = received;
    this.#readsOldNews = hasUnread;
    this.#seenTime = this.#container?.timestamp ?? 0;
    super.initialize(data);
  }

  protected attempt(): void {
    this.network.send(this.createLogin());
  }

  protected override isDone(data: LoginStateData): boolean {
    const container = this.#container;
    if (!container) return false;
    if (this.#readsOldNews) this.#seenTime = container.timestamp;
    this.#readsOldNews = appContext.cmdRouter.handled < this.#receivedBefore;
    if (container.timestamp <= this.#seenTime) return false;
    const answer = container.read();
    if (!answer) return false;
    if (answer.result) {
      data.result = answer.result.code;
      data.errMsg = answer.result.msg;
    }
    return true;
  }

  protected get answer(): Result | null {
    return this.#container?.read() ?? null;
  }

  protected finishWith({ result, errMsg }: LoginStateData): void {
    LogUtil.log(`[login] login ${this.serverName} state finish.`);
    this.#report(result, errMsg ?? '');
  }

  protected finishLate(logLine: string, message: string): void {
    LogUtil.warn(logLine);
    this.#report(ResultCode.FAILED, message);
  }

  #report(result: number, message: string): void {
    appContext.statisticsMgr.reportWxdataPerfMonito(this.stage, 0, this.elapsed, result, message);
  }

  get #container() {
    return appContext.dataRep.getContainer<Result>(this.resultKey);
  }
}
