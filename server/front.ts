import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import { type AddressInfo, isIPv6, type Socket } from 'node:net';
import type { Duplex } from 'node:stream';
import { brotliCompressSync, constants, gzipSync } from 'node:zlib';
import { type WebSocket, WebSocketServer } from 'ws';
import { type HttpAnswer, isPlainHost, textAnswer } from './http';
import { ipOf } from './ip';
import { type GameServer, isLinkPath } from './server';

const BODY_LIMIT = 1024 * 1024;
const FRAME_LIMIT = 1024 * 1024;
const PING_MS = 30_000;
/**
 * At a table, the others may ask sooner whether somebody is there. Elsewhere, more pings would only hold back the next
 * answer on a line that recovers.
 */
const PING_AT_TABLE_MS = 3000;
/** Pings without an answer after which a link counts as silent. */
const SILENT = 2;
/** … and pings without news or a request. A page that is seen asks after 10 s without news, a hidden one never. */
const HIDDEN = 5;
/** Frames that may wait for a client to read them: minutes of a round. Each takes more than a kilobyte, however short. */
const UNREAD_LIMIT = 1000;

export interface Front {
  port: number;
  /** The address to open in a browser on this machine. */
  url: string;
  close(): Promise<void>;
}

/** Puts a game server on a port: HTTP and WebSockets. All answers come from the game server itself. */
export function listen(server: GameServer, port = 8080, host = '127.0.0.1'): Promise<Front> {
  const http = createServer((request, response) => answer(server, request, response));
  const sockets = new WebSocketServer({
    noServer: true,
    maxPayload: FRAME_LIMIT,
    perMessageDeflate: false,
    // One packet of the network may hold thousands of frames: everybody else has a turn after each of them.
    allowSynchronousEvents: false,
  });
  http.on('upgrade', (request, socket, head) => upgrade(server, sockets, request, socket, head));

  return new Promise((resolve, reject) => {
    http.once('error', reject);
    http.listen(port, host, () => {
      const { port } = http.address() as AddressInfo;
      resolve({
        port,
        url: `http://${nameOf(host)}:${port}/`,
        close: () =>
          new Promise((done) => {
            for (const socket of sockets.clients) socket.terminate();
            http.close(() => done());
            http.closeAllConnections();
          }),
      });
    });
  });
}

/** How a browser on this machine names the server. */
function nameOf(host: string) {
  if (host === '0.0.0.0' || host === '::') return '127.0.0.1';
  return isIPv6(host) ? `[${host}]` : host;
}

/** Connections with a request that is still to be answered. */
const busy = new WeakSet<Socket>();

/** Those who play go on between two turns, however many ask at once. */
class Queue {
  /** The latest of those who wait. */
  #last = Promise.resolve();
  #asked = 0;

  constructor(readonly perTurn: number) {}

  nextTurn(): Promise<void> {
    if (this.#asked++ % this.perTurn === 0)
      this.#last = this.#last.then(() => new Promise((resolve) => setImmediate(resolve)));
    return this.#last;
  }
}

/** A service may save all players. Files are quick, and wait for no service. */
const services = new Queue(1);
const files = new Queue(20);

async function answer(server: GameServer, request: IncomingMessage, response: ServerResponse) {
  // Every client waits for the answer. Thousands of requests in one packet would fill the memory.
  if (busy.has(request.socket)) return request.socket.destroy();
  busy.add(request.socket);
  response.once('close', () => busy.delete(request.socket));

  const { method = 'GET', url = '/', headers } = request;
  const host = headers.host ?? '';
  if (!isPlainHost(host)) return write(request, response, textAnswer(400, 'Bad host'));
  if (url.startsWith('/api/') && !isSameHost(headers.origin, host))
    return write(request, response, textAnswer(403, 'Foreign origin'));
  const body = await read(request);
  if (body === null) {
    response.shouldKeepAlive = false;
    return write(request, response, textAnswer(413, 'Too large'));
  }
  await (url.startsWith('/api/') ? services : files).nextTurn();
  write(request, response, server.http(method, url, body, host, headers.cookie));
}

/** The whole body as text, or null when there is too much of it or the sender went away. */
async function read(request: IncomingMessage) {
  const parts: Buffer[] = [];
  let size = 0;
  try {
    for await (const part of request.iterator({ destroyOnReturn: false })) {
      size += part.length;
      if (size > BODY_LIMIT) return null;
      parts.push(part);
    }
  } catch {
    return null;
  }
  return Buffer.concat(parts).toString('utf8');
}

function write(
  request: IncomingMessage,
  response: ServerResponse,
  { status, headers, body, brotli }: HttpAnswer,
) {
  const all: Record<string, string | number> = { ...headers, 'x-content-type-options': 'nosniff' };
  let bytes = body;
  if (
    (brotli || body.length > 1024) &&
    /^(text|application)\/(html|javascript|css|json|plain)/.test(headers['content-type'])
  ) {
    const accepted = String(request.headers['accept-encoding'] ?? '');
    const coding = /\bbr\b/.test(accepted) ? 'br' : /\bgzip\b/.test(accepted) ? 'gzip' : null;
    if (coding) {
      bytes = coding === 'br' && brotli ? brotli : compressed(body, coding);
      all['content-encoding'] = coding;
    }
    all.vary = 'accept-encoding';
  }
  response.writeHead(status, { ...all, 'content-length': bytes.length });
  response.end(request.method === 'HEAD' ? undefined : bytes);
}

/** Files are handed out as the same bytes each time, so each is compressed only once. */
const compressions = {
  br: new WeakMap<Uint8Array, Uint8Array>(),
  gzip: new WeakMap<Uint8Array, Uint8Array>(),
};

function compressed(body: Uint8Array, coding: 'br' | 'gzip') {
  let bytes = compressions[coding].get(body);
  if (!bytes) {
    const fast = { params: { [constants.BROTLI_PARAM_QUALITY]: 5 } };
    bytes = coding === 'br' ? brotliCompressSync(body, fast) : gzipSync(body);
    compressions[coding].set(body, bytes);
  }
  return bytes;
}

function upgrade(
  server: GameServer,
  sockets: WebSocketServer,
  request: IncomingMessage,
  socket: Duplex,
  head: Buffer,
) {
  // Whoever is refused may be gone before hearing it.
  socket.on('error', () => socket.destroy());
  const address = request.url ?? '';
  const path = address.split('?')[0];
  const { host = '', origin } = request.headers;
  const refused = !isLinkPath(path) ? 404 : !isPlainHost(host) ? 400 : !isSameHost(origin, host) ? 403 : 0;
  if (refused) {
    socket.end(`HTTP/1.1 ${refused} Refused\r\nConnection: close\r\nContent-Length: 0\r\n\r\n`);
    return;
  }
  sockets.handleUpgrade(request, socket, head, (client) =>
    join(server, address, host, ipOf(request), client),
  );
}

/** A page of another site must not speak for the player who has it open; programs send no origin. */
function isSameHost(origin: string | undefined, host: string) {
  if (origin === undefined) return true;
  return URL.canParse(origin) && new URL(origin).host === host.toLowerCase();
}

function join(server: GameServer, address: string, host: string, ip: string, client: WebSocket) {
  const isAtTable = address.split('?')[0] === '/room';
  let unread = 0;
  // A friend who is just back counts as gone until the first answer: the host may be sending them away.
  let unanswered = isAtTable ? SILENT : 0;
  // A slow phone that prepares its first table asks nothing for half a minute.
  let unasked = -HIDDEN;
  const link = server.connect(
    address,
    {
      onFrame(frame) {
        // Who is hidden already stays so until the next request.
        if (unasked < HIDDEN) unasked = Math.min(unasked, 0);
        client.send(frame, () => unread--);
        if (++unread <= UNREAD_LIMIT) return;
        client.terminate();
        // What it has sent before is answered no more.
        link.close();
      },
      onClose: (crashed) => (crashed ? client.terminate() : client.close()),
      isSilent: () => unanswered >= SILENT || unasked >= HIDDEN,
    },
    host,
    ip,
  );

  // A browser answers pings by itself, even while its page is hidden and runs no frames.
  let alive = true;
  const pings = setInterval(() => {
    if (!alive) return client.terminate();
    alive = false;
    client.ping();
  }, PING_MS);
  const pingAtTable = () => {
    unanswered++;
    unasked++;
    client.ping();
  };
  const pingsAtTable = isAtTable ? setInterval(pingAtTable, PING_AT_TABLE_MS) : undefined;

  client.on('pong', () => {
    alive = true;
    unanswered = 0;
  });
  client.on('message', (data) => {
    unasked = Math.min(unasked, 0);
    link.send(data as Buffer);
  });
  client.on('error', () => client.terminate());
  client.on('close', () => {
    clearInterval(pings);
    clearInterval(pingsAtTable);
    link.close();
  });
}
