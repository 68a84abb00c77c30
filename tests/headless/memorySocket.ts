import type { Scheduler } from '../../server/clock';
import type { Link } from '../../server/links';
import type { GameServer } from '../../server/server';
import { host, type Socket, SocketState } from '../../src/engine';
import type { HeadlessHost } from '../../src/engine/headless';
import type { SocketFactory } from '../../src/net/SocketClient';

const now = () => Math.floor((host as HeadlessHost).serverTime);

/** The client's clock for the server: both move together, and only when a test steps them. */
export const clientTime: Scheduler = {
  now,
  elapsed: now,
  after(milliseconds, run) {
    const timer = host.setTimer(run, milliseconds);
    return () => host.clearTimer(timer);
  },
};

/** Lets the client reach a game server in the same process, whatever machine the address names. */
export function linkTo(server: GameServer): SocketFactory {
  return (url) => new MemorySocket(server, url);
}

const { CONNECTING, OPEN, CLOSED } = SocketState;

/** As a real socket, it opens, receives and closes later, never within a call. */
class MemorySocket implements Socket {
  binaryType = 'arraybuffer';
  readyState: number = CONNECTING;
  readonly protocol = '';
  onopen: (() => void) | null = null;
  onmessage: ((event: { data: unknown }) => void) | null = null;
  onclose: (() => void) | null = null;
  onerror: ((event: unknown) => void) | null = null;

  #link: Link | null = null;

  constructor(
    private readonly server: GameServer,
    readonly url: string,
  ) {
    host.setTimer(() => this.#open(), 0);
  }

  send(frame: Uint8Array): void {
    this.#link?.send(frame);
  }

  close(): void {
    if (this.readyState === CLOSED) return;
    this.readyState = CLOSED;
    this.#link?.close();
    host.setTimer(() => this.onclose?.(), 0);
  }

  #open(): void {
    if (this.readyState !== CONNECTING) return;
    const { pathname, search, host: name } = new URL(this.url);
    this.#link = this.server.connect(
      pathname + search,
      {
        onFrame: (frame) => {
          if (this.readyState === OPEN) this.onmessage?.({ data: new Uint8Array(frame).buffer });
        },
        onClose: () => this.close(),
      },
      name,
    );
    this.readyState = OPEN;
    this.onopen?.();
  }
}
