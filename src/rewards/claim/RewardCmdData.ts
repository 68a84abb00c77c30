import type { Cmd, UnreceivedCmd } from '../../net/messages';
import type { Reply } from '../../net/ResultCode';

/** The answer to a claim or a purchase: the goods, if there are any, are still to be taken. */
export interface RewardReply extends Reply {
  unreceivedProps?: UnreceivedCmd.UnreceivedProps | UnreceivedCmd.UnreceivedProps[];
}

/** A claim that goes out again until it is answered. */
export class RewardCmdData {
  sendCount = 0;
  /** Nobody else may get it after another login. */
  readonly owner = appContext.userHelper.myUserName;

  constructor(
    readonly id: number,
    readonly packet: Cmd.Packet,
    /** Where the answer arrives. */
    readonly dataKey: string,
    public callBack: ((answer: RewardReply) => void) | null,
    /** A dialog shows the goods; otherwise they are taken at once, or left to the callback if this is null. */
    readonly showPop: boolean | null,
  ) {}

  /** Calls back, at most once. */
  finish(answer: RewardReply): void {
    const call = this.callBack;
    this.callBack = null;
    call?.(answer);
  }
}
