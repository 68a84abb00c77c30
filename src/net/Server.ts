import { LogUtil } from '../core/log/LogUtil';
import type { ICmdCodec } from './codec/PacketGroupCodec';
import type { Cmd } from './messages';
import type { ServerType } from './ServerType';
import { SocketClient, type SocketFactory } from './SocketClient';
import { stampClock } from './serverTime';

/** One server address and the newest socket to it. */
export class Server {
  #socket: SocketClient | null = null;
  /** The socket was opened ahead, and nobody has asked for it yet. */
  #isAhead = false;

  constructor(
    readonly type: ServerType,
    readonly url: string,
    private readonly codec: ICmdCodec,
  ) {}

  get connected(): boolean {
    return this.#socket?.isOpen ?? false;
  }

  /**
   * Opens a new socket, unless one was opened ahead: whoever connects again has found the present one wanting.
   */
  connectIfNeeded(openSocket: SocketFactory, isAhead = false): void {
    const isThere = this.#isAhead && (this.#socket?.isConnecting || this.connected);
    this.#isAhead = isAhead;
    if (isThere) return;
    this.abandon();
    const timeOf = stampClock();
    this.#socket = new SocketClient(
      this.url,
      this.codec,
      null,
      (group) => appContext.cmdRouter.offerReadCmd(group, timeOf(group.sentAt)),
      null,
      (event) => LogUtil.error('connect error', this.type, event),
      openSocket,
    );
  }

  send(packet: Cmd.Packet | null | undefined): void {
    this.#socket?.send(packet);
  }

  close(): void {
    this.#socket?.close();
  }

  /** A socket left behind while it connects would open later and deliver an old session's frames. */
  abandon(): void {
    this.#socket?.abandon();
  }
}
