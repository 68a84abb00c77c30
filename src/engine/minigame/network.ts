/*
 * Offers HTTP requests and sockets in the shape the engine expects, on top of the runtime's
 * callbacks. A socket's state only moves forward, from connecting towards closed, and its
 * `onclose` is told once. A reply resolves for any status, with `ok` true from 200 to 299, and
 * rejects when the runtime reports a failure.
 */
import { type HttpReply, type Network, type Socket, SocketState } from '../hostNetwork';
import { runtime, type SocketTask } from './runtime';

class RuntimeSocket implements Socket {
  binaryType = 'arraybuffer';
  readyState: number = SocketState.CONNECTING;
  readonly protocol = '';
  onopen: Socket['onopen'] = null;
  onmessage: Socket['onmessage'] = null;
  onclose: Socket['onclose'] = null;
  onerror: Socket['onerror'] = null;
  readonly #task: SocketTask;

  constructor(readonly url: string) {
    // After an error the runtime does not always tell of the end.
    const fail = (error: unknown) => {
      this.onerror?.(error);
      this.#end();
    };
    this.#task = runtime().connectSocket({ url, fail });
    this.#task.onError(fail);
    this.#task.onClose(() => this.#end());
    this.#task.onMessage((event) => this.onmessage?.(event));
    this.#task.onOpen(() => {
      // It cannot be closed while it connects.
      if (this.readyState !== SocketState.CONNECTING) return this.#task.close({});
      this.readyState = SocketState.OPEN;
      this.onopen?.();
    });
  }

  /** The runtime takes whole buffers only. */
  send(frame: Uint8Array<ArrayBuffer>): void {
    // A frame may be a view into a larger buffer: `slice` copies its own bytes, so 10 bytes out of
    // 1024 go out as 10.
    this.#task.send({ data: frame.slice().buffer });
  }

  close(): void {
    if (this.readyState === SocketState.CLOSED) return;
    // While still connecting, only the state changes; the open handler then finds CLOSING and
    // closes the task without telling `onopen`.
    if (this.readyState === SocketState.OPEN) this.#task.close({});
    this.readyState = SocketState.CLOSING;
  }

  #end(): void {
    // An error and the runtime's close event may both lead here; the second one stops.
    if (this.readyState === SocketState.CLOSED) return;
    this.readyState = SocketState.CLOSED;
    this.onclose?.();
  }
}

export const runtimeNetwork: Network = {
  request({ url, method = 'GET', headers, body }) {
    // Throws at once, before there is a reply that could reject.
    if (!/^https?:\/\/./.test(url)) throw new Error(`"${url}" is no web address`);
    let task: { abort(): void } | undefined;
    const reply = new Promise<HttpReply>((resolve, reject) => {
      task = runtime().request({
        url,
        method,
        header: headers,
        data: body,
        dataType: 'text',
        success: ({ statusCode: status, data }) =>
          resolve({ ok: status >= 200 && status < 300, status, text: String(data) }),
        fail: (error) => reject(new Error(error.errMsg)),
      });
    });
    return { reply, abort: () => task?.abort() };
  },

  openSocket: (url) => new RuntimeSocket(url),
};
