import { LogUtil } from '../core/log/LogUtil';
import { contain, host } from '../engine';
import type { IDispatcher } from './dispatchers/BaseDispatcher';
import type { Cmd } from './messages';
import { serverTime } from './serverTime';

/** A request to the offline table. */
export interface WriteCmd {
  packet: Cmd.Packet;
  arg?: unknown;
}

/** Milliseconds after which nobody wants to hear any more what has happened. */
const LONG_PAST = 3000;

/** Queues what arrives and hands each packet to the dispatcher of its code. */
export class CmdRouter {
  /** When the last group was taken up; 0 before the first. The heartbeat watches it. */
  lastResponseTime = 0;

  /** When the group was sent that this frame hands on, by `serverTime`; undefined between frames. */
  sentAt: number | undefined;

  /**
   * What this frame shows is long past, as after a time in which the page was hidden: a whole minute goes by in two
   * seconds, and does so without sounds and effects. On a slow line all comes late too, but one by one.
   */
  isCatchingUp = false;

  /** Packet groups that have come so far. None that was there before a question is the answer to it. */
  received = 0;

  /** Packet groups that one frame may handle: a burst is spread over frames and stalls none. */
  readonly _cmdCountPerFrame = 1;

  readonly #dispatchers = new Map<number, IDispatcher>();
  readonly #readQueue: Cmd.PacketGroup[] = [];
  readonly #sendTimes = new WeakMap<object, number>();
  readonly #writeQueue: WriteCmd[] = [];

  /** Something has arrived that no frame has handled yet, as after a time in which the page was hidden. */
  get hasUnread(): boolean {
    return this.#readQueue.length > 0;
  }

  /** A later dispatcher takes the place of an earlier one with its code. */
  initDispatchers(dispatchers: readonly IDispatcher[] | null | undefined): void {
    for (const dispatcher of dispatchers ?? []) this.#dispatchers.set(dispatcher.cmdType, dispatcher);
  }

  lateUpdate(): void {
    const wasCatchingUp = this.isCatchingUp;
    this.isCatchingUp = false;
    for (let i = 0; i < this._cmdCountPerFrame; i++) {
      const group = this.popReadCmd();
      if (!group) return;
      this.lastResponseTime = host.now();
      this.sentAt = this.sendTimeOf(group);
      const isLate = serverTime() - this.sentAt > LONG_PAST;
      this.isCatchingUp = isLate && (wasCatchingUp || this.hasUnread);
      for (const packet of group.packet) this.#dispatch(packet);
    }
  }

  /** With the time at which it was sent, by `serverTime`, where its server tells that. */
  offerReadCmd(group: Cmd.PacketGroup | null | undefined, time = serverTime()): void {
    if (!group) return;
    this.received++;
    this.#sendTimes.set(group, time);
    this.#readQueue.push(group);
  }

  /** When a message or a part of it was sent, by `serverTime`. What no server has sent is new. */
  sendTimeOf(message: object): number {
    return this.#sendTimes.get(message) ?? this.sentAt ?? serverTime();
  }

  popReadCmd(): Cmd.PacketGroup | undefined {
    return this.#readQueue.shift();
  }

  offerWriteCmd(cmd: WriteCmd | null | undefined): void {
    if (cmd) this.#writeQueue.push(cmd);
  }

  popWriteCmd(): WriteCmd | undefined {
    return this.#writeQueue.shift();
  }

  #dispatch(packet: Cmd.Packet): void {
    const dispatcher = this.#dispatchers.get(packet.type);
    if (!dispatcher) {
      LogUtil.error('null handler of', packet.type);
      return;
    }
    contain(`dispatcher of ${packet.type}`, () => {
      const message = dispatcher.dispatch(packet);
      if (message) this.#sendTimes.set(message, this.sendTimeOf(message));
    });
  }
}
