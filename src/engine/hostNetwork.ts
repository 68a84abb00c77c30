/** How a host reaches other machines. */
export interface Network {
  /** Throws at once when the address is none; the promise is rejected when no reply comes. */
  request(request: HttpRequest): PendingReply;
  /** Throws when the address is none, or is not allowed. */
  openSocket(url: string): Socket;
  /** Empties the host's own store of downloaded files. A page has none that it could empty. */
  clearDownloads?(): void;
}

export interface HttpRequest {
  url: string;
  method?: 'GET' | 'POST';
  headers?: Record<string, string>;
  body?: string;
}

export interface HttpReply {
  /** Whether the status tells of success. */
  ok: boolean;
  status: number;
  text: string;
}

export interface PendingReply {
  reply: Promise<HttpReply>;
  abort(): void;
}

/** The part of a WebSocket that the client uses. */
export interface Socket {
  binaryType: string;
  readonly readyState: number;
  readonly url: string;
  readonly protocol: string;
  onopen: (() => void) | null;
  onmessage: ((event: { data: unknown }) => void) | null;
  onclose: (() => void) | null;
  onerror: ((event: unknown) => void) | null;
  send(frame: Uint8Array<ArrayBuffer>): void;
  close(): void;
}

export const SocketState = { CONNECTING: 0, OPEN: 1, CLOSING: 2, CLOSED: 3 } as const;
