import type { Cmd, UnreceivedCmd } from '../../net/messages';
import type { Reply } from '../../net/ResultCode';

/** The answer to a claim or a purchase: the goods, if there are any, are still to be taken. */
export interface RewardReply extends Reply {
  unreceivedProps?: UnreceivedCmd.UnreceivedProps | UnreceivedCmd.UnreceivedProps[];
}

/** A claim that goes out again until it is answered. */
export class RewardCmdData {
  sendCount = 0;

  constructor(
    readonly id: number,
    readonly packet: Cmd.Packet,
    /** Where the answer arrives. */
    readonly dataKey: string,
    public callBack: ((answer: RewardReply) => void) | null,
    /** A dialog shows the goods; otherwise they are taken at once. */
    readonly showPop: boolean,
  ) {}

  /** Calls back, at most once. */
  finish(answer: RewardReply): void {
    const call = this.callBack;
    this.callBack = null;
    call?.(answer);
  }
}
