import { LogUtil } from '../core/log/LogUtil';
import { host, type Socket, SocketState } from '../engine';
import type { ICmdCodec } from './codec/PacketGroupCodec';
import { ZlibUtil } from './codec/ZlibUtil';
import type { Cmd } from './messages';

export type SocketFactory = (url: string) => Socket;

const { CONNECTING, OPEN, CLOSING, CLOSED } = SocketState;
const NO_SOCKET = -1;

/** One WebSocket: packets in, packet groups out. It connects at once and never again. */
export class SocketClient {
  readonly connectTime: number;
  readonly #socket: Socket | null;

  constructor(
    readonly url: string,
    private readonly codec: ICmdCodec,
    private readonly onOpen: (() => void) | null,
    private readonly onReceive: ((group: Cmd.PacketGroup) => void) | null,
    private readonly onClose: (() => void) | null,
    private readonly onError: ((event: unknown) => void) | null,
    openSocket: SocketFactory,
  ) {
    this.connectTime = host.now();
    this.#socket = this.#open(openSocket);
  }

  /** As the socket counts it; -1 without one. */
  get state(): number {
    return this.#socket?.readyState ?? NO_SOCKET;
  }

  get isConnecting(): boolean {
    return this.state === CONNECTING;
  }

  get isOpen(): boolean {
    return this.state === OPEN;
  }

  get isClosing(): boolean {
    return this.state === CLOSING || this.state === NO_SOCKET;
  }

  get isClosed(): boolean {
    return this.state === CLOSED || this.state === NO_SOCKET;
  }

  send(packet: Cmd.Packet | null | undefined): void {
    if (!this.isOpen) return;
    const bytes = this.codec.encode(packet);
    const frame = bytes && ZlibUtil.encode(bytes);
    if (frame) this.#socket?.send(frame as Uint8Array<ArrayBuffer>);
  }

  close(): void {
    if (!this.isClosed) this.#socket?.close();
  }

  /** For a socket that another one replaces: it closes, and nothing it still does is heard. */
  abandon(): void {
    if (!this.#socket) return;
    this.#socket.onopen = this.#socket.onmessage = this.#socket.onclose = this.#socket.onerror = null;
    this.close();
  }

  /** The browser refuses a malformed address by throwing, and a plain one on a secure page as well. */
  #open(openSocket: SocketFactory): Socket | null {
    LogUtil.log('创建socket', this.connectTime);
    try {
      const socket = openSocket(this.url);
      socket.binaryType = 'arraybuffer';
      socket.onopen = () => this.onOpen?.();
      socket.onclose = () => this.onClose?.();
      socket.onerror = (event) => {
        this.onError?.(event);
        this.close();
      };
      socket.onmessage = (event) => this.#receive(event?.data);
      LogUtil.log('连接建立完成...', socket.binaryType, socket.url, socket.protocol);
      return socket;
    } catch (error) {
      this.onError?.(error);
      return null;
    }
  }

  /** What cannot be read is dropped; the connection goes on. */
  #receive(data: unknown): void {
    if (!data || !this.onReceive) return;
    const bytes = data instanceof ArrayBuffer ? ZlibUtil.decode(new Uint8Array(data)) : null;
    if (!bytes) {
      LogUtil.error('Can not decode data: ', bytes);
      return;
    }
    let group: Cmd.PacketGroup | null;
    try {
      group = this.codec.decode(bytes);
    } catch (error) {
      LogUtil.error('Can not decode packet group: ', error);
      return;
    }
    if (group) this.onReceive(group);
  }
}
