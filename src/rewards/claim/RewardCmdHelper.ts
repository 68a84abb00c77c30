import { contain } from '../../engine';
import type { Cmd, UnreceivedCmd } from '../../net/messages';
import { NetTaskHelper } from '../../net/NetTaskHelper';
import { isOk } from '../../net/ResultCode';
import { claimGrant } from './claimGrant';
import { RewardCmdData, type RewardReply } from './RewardCmdData';

type Packet = Cmd.Packet | null | undefined;
type Grant = UnreceivedCmd.UnreceivedProps;

/** Seconds from adding a claim until it goes out. */
const SOON = 0.1;
/** The most that one frame counts, in seconds: a page that was hidden must not send everything at once. */
const LONGEST_FRAME = 0.02;

/**
 * Sends claims until they are answered. The player has already watched the video: a broken link must not cost them the
 * reward. The server gives each reward once, however often it is asked.
 *
 *     appContext.rewardCmdHelper.addCmd(claim, DataEnum.ACQ_BONUS_AWARD_RESULT, (answer) => …);
 */
export class RewardCmdHelper {
  cmdArray: RewardCmdData[] = [];
  /** Seconds since the claims went out last. */
  timer = 0;
  readonly checkTime = 1.5;

  #count = 0;
  /** Several waits may see it. */
  #lastEcho: RewardReply | null = null;
  /** By the id of a grant: which request has brought it, and how many answers to that may still come. */
  readonly #echoes = new Map<string, { request: string; count: number }>();

  /**
   * Like `ask`, for what the player has earned: WeChat cuts the link while they share. The goods are left to `onOk`, by
   * which time the dialog may be gone.
   */
  claim<Answer extends RewardReply>(
    packet: Packet,
    dataKey: string,
    onOk: (answer: Answer) => void,
    onFailure?: (() => void) | null,
  ): void {
    if (!packet || this.cmdArray.some((cmd) => requestOf(cmd) === requestOf({ packet }))) return;
    const onAnswer = (answer: Answer) => (isOk(answer) ? onOk(answer) : onFailure?.());
    this.addCmd(packet, dataKey, onAnswer, null);
    // The mask must be there before a second touch.
    this.timer = this.checkTime;
    this.update(0);
  }

  /** Calls back once, when the player has the goods or the claim has been refused. */
  addCmd<Answer extends RewardReply>(
    packet: Packet,
    dataKey: string,
    callBack: ((answer: Answer) => void) | null = null,
    showPop: boolean | null = true,
  ): void {
    if (!packet || !dataKey) return;
    const call = callBack as RewardCmdData['callBack'];
    this.cmdArray.push(new RewardCmdData(this.#count++, packet, dataKey, call, showPop));
    this.timer = this.checkTime - SOON;
  }

  removeCmd(id: number): void {
    this.cmdArray = this.cmdArray.filter((cmd) => cmd.id !== id);
  }

  update(dt: number): void {
    if (this.cmdArray.length === 0) {
      this.timer = 0;
      return;
    }
    // What went out last may have been lost with the link.
    if (!isLoggedIn()) this.timer = this.checkTime;
    else {
      this.timer += Math.min(dt, LONGEST_FRAME);
      if (this.timer > this.checkTime - 1e-9) this.#send();
    }
  }

  /** Sends a purchase once: what is paid for must not be bought again by itself. */
  sendCmdImmediately<Answer extends RewardReply>(
    packet: Packet,
    dataKey: string,
    onResult?: ((answer: Answer) => void) | null,
    onProps?: ((props: Grant) => void) | null,
  ): void {
    if (!packet || !dataKey) return;
    appContext.networkManager.send(packet);
    NetTaskHelper.executeNetTask<Answer>(dataKey, (answer) => {
      const [grant] = grantsOf(answer);
      if (!grant) onResult?.(answer);
      else {
        appContext.queueDialogHelper.showAcqUnreceivedDialog(grant, () => {
          onProps?.(grant);
          onResult?.(answer);
        });
      }
    });
  }

  /** Answers are told apart by their place only, so of the claims that share one, the first goes alone. */
  #send(): void {
    this.timer = 0;
    const player = appContext.userHelper.myUserName;
    this.cmdArray = this.cmdArray.filter(({ owner }) => owner === player);
    const busy = new Set<string>();
    for (const cmd of this.cmdArray) {
      if (busy.has(cmd.dataKey)) continue;
      busy.add(cmd.dataKey);
      cmd.sendCount++;
      appContext.networkManager.send(cmd.packet);
      NetTaskHelper.executeNetTask<RewardReply>(cmd.dataKey, null, (answer) => this.#receive(cmd, answer));
    }
  }

  /** All waits of a claim that went out several times end with its first answer; only one of them counts. */
  #receive(cmd: RewardCmdData, answer: RewardReply | null): void {
    if (!answer || !this.cmdArray.includes(cmd)) return;
    const grants = grantsOf(answer);
    if (answer === this.#lastEcho) return;
    if (this.#takeEcho(cmd, grants)) {
      this.#lastEcho = answer;
      return;
    }
    for (const { id } of grants) this.#echoes.set(id, { request: requestOf(cmd), count: cmd.sendCount - 1 });
    this.removeCmd(cmd.id);

    const finish = () => contain('callback of a claim', () => cmd.finish(answer));
    if (grants.length === 0 || cmd.showPop === null) finish();
    else if (cmd.showPop) appContext.queueDialogHelper.showAcqUnreceivedDialogByList(grants, true, finish);
    else for (const grant of grants) claimGrant(grant, finish);
  }

  /** A claim that went out twice is answered twice. The second answer may come when the next claim is waiting. */
  #takeEcho(cmd: RewardCmdData, grants: Grant[]): boolean {
    const echo = grants
      .map(({ id }) => this.#echoes.get(id))
      .find((echo) => echo && echo.count > 0 && echo.request !== requestOf(cmd));
    if (echo) echo.count--;
    return echo !== undefined;
  }
}

const requestOf = ({ packet }: Pick<RewardCmdData, 'packet'>): string => `${packet.type}:${packet.content}`;

const grantsOf = ({ unreceivedProps }: RewardReply): Grant[] =>
  unreceivedProps ? [unreceivedProps].flat() : [];

/** An open link alone is not enough: the server refuses a claim of nobody, and it would be gone. */
export function isLoggedIn(): boolean {
  const { loginManager, networkManager } = appContext;
  return networkManager.isNetWorkConnected && (loginManager.loginHallOk || loginManager.loginRoomOk);
}
