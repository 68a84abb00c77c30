import type { WxdataPerfMonitorEnum } from '../../core/analytics/QuibEventEnum';
import { LogUtil } from '../../core/log/LogUtil';
import type { Cmd, SharedCmd } from '../../net/messages';
import { ResultCode } from '../../net/ResultCode';
import { serverTime } from '../../net/serverTime';
import type { LoginStateData } from '../LoginStateData';
import { AttemptState } from './AttemptState';

/** Logs in on an open link and waits for the result to reach its container. */
export abstract class LoginServerState<Result extends { result?: SharedCmd.MsgResult }> extends AttemptState {
  protected abstract readonly resultKey: string;
  protected abstract readonly stage: WxdataPerfMonitorEnum;
  /** By `serverTime`. What was sent before that answers an earlier login, also if nobody has read it yet. */
  #begunAt = 0;
  /** Of the result that was there then. */
  #seenTime = 0;

  /** In log lines. */
  constructor(private readonly serverName: 'gate' | 'hall' | 'room') {
    super();
  }

  protected abstract createLogin(): Cmd.Packet;

  override initialize(data: LoginStateData): void {
    LogUtil.log(`[login] login ${this.serverName} state enter.`);
    // Messages tell the time in whole milliseconds.
    this.#begunAt = serverTime() - 1;
    this.#seenTime = this.#container?.timestamp ?? 0;
    super.initialize(data);
  }

  protected attempt(): void {
    this.network.send(this.createLogin());
  }

  protected override isDone(data: LoginStateData): boolean {
    const container = this.#container;
    if (!container || container.timestamp <= this.#seenTime) return false;
    const answer = container.read();
    if (!answer || appContext.cmdRouter.sendTimeOf(answer) < this.#begunAt) return false;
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
