import { LoadStatics } from '../core/LoadStatics';
import { LogUtil } from '../core/log/LogUtil';
import { host } from '../engine';
import { PacketGroupCodec } from './codec/PacketGroupCodec';
import type { Cmd } from './messages';
import { Server } from './Server';
import { ServerType } from './ServerType';
import type { SocketFactory } from './SocketClient';

/**
 * The links to the game servers, one of each type at most. Requests are not routed by their code: all go to the
 * server that was connected last.
 */
export class NetworkManager {
  /** Tests put another kind of socket here. */
  openSocket: SocketFactory = (url) => host.openSocket(url);

  readonly #codec = new PacketGroupCodec();
  readonly #servers = new Map<ServerType, Server>();
  #current: Server | null = null;

  get isNetWorkConnected(): boolean {
    return appContext.isTestModel || (this.#current?.connected ?? false);
  }

  connected(type: ServerType | null | undefined): boolean {
    return appContext.isTestModel || (this.#find(type)?.connected ?? false);
  }

  /** `isAhead` is for a link that will be needed soon: until it is asked for, requests go where they went. */
  connect(type: ServerType | null | undefined, url: string | null | undefined, isAhead = false): void {
    if (appContext.isTestModel) return;
    if (type === null || type === undefined || !url) throw new Error('Invalid server type or url.');

    let server = this.#servers.get(type);
    if (server?.url !== url) {
      server?.abandon();
      server = new Server(type, url, this.#codec);
      this.#servers.set(type, server);
    }
    server.connectIfNeeded(this.openSocket, isAhead);
    if (!isAhead) this.#current = server;
  }

  /** Sends to an open link that is not the newest: back to the hall after a room has refused the player. */
  use(type: ServerType): void {
    const server = this.#find(type);
    if (server?.connected) this.#current = server;
  }

  /** `arg` reaches the offline table only. What cannot be sent is dropped; whoever waits for the answer times out. */
  send(packet: Cmd.Packet | null | undefined, arg?: unknown): void {
    if (!packet) return;
    if (LoadStatics.isGreenVersion) appContext.cmdRouter.offerWriteCmd({ packet, arg });
    else if (!this.#current) LogUtil.error('can not find cur server');
    else if (!this.#current.connected) {
      LogUtil.error(`send cmd code:${packet.type} failed socket cur server is closed `);
    } else this.#current.send(packet);
  }

  /** The server stays the current one, so that requests fail until the next connect. */
  close(type: ServerType | null | undefined): void {
    this.#find(type)?.close();
  }

  closeGate(): void {
    this.close(ServerType.Gate);
  }

  closeHall(): void {
    this.close(ServerType.Hall);
  }

  closeRoom(): void {
    this.close(ServerType.Room);
  }

  #find(type: ServerType | null | undefined): Server | undefined {
    return this.#servers.get(type as ServerType);
  }
}
