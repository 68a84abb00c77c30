/*
 * Runs the network front on real local sockets and checks that a greedy or dead client costs the
 * others little. `start` makes a watched server, listens, and gives back a function that opens
 * WebSockets; the front closes when the test ends. The flood tests let one side send a lot, then
 * one heartbeat from another client: when its answer comes, the number of requests handled so far
 * shows whether turns were shared. The bounds are loose, as the exact order depends on the system.
 */
import { randomBytes } from 'node:crypto';
import { once } from 'node:events';
import { connect, type Socket } from 'node:net';
import { deflateSync } from 'node:zlib';
import { expect, onTestFinished, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { CmdType } from '../src/net/CmdType';
import { LoginCmdType } from '../src/net/LoginCmdType';
import { Cmd, HallCmd } from '../src/net/messages';
import { listen } from './front';
import type { PlayerLink } from './links';
import type { Requests } from './requests';
import { createWatchedServer, type TestSettings } from './testing';

const request = (type: number, content?: Uint8Array) => deflateSync(Cmd.Packet.toBinary({ type, content }));
const heartbeat = request(CmdType.HEARTBEAT_REQUEST);

async function start(settings: TestSettings) {
  const server = createWatchedServer(settings);
  // Port 0 lets the system pick a free one, so tests never compete for a port; `front.port` tells
  // which it was.
  const front = await listen(server, 0);
  onTestFinished(() => front.close());
  const openLink = (path = '/hall') =>
    new Promise<WebSocket>((resolve, reject) => {
      const link = new WebSocket(`ws://127.0.0.1:${front.port}${path}`);
      link.once('open', () => resolve(link)).once('error', reject);
    });
  return { server, front, openLink };
}

/**
 * Takes the next message, whatever its type. Calling it right after `send` is early enough: no
 * answer can arrive before the running code yields.
 */
const answerTo = (link: WebSocket) => new Promise((resolve) => link.once('message', resolve));

test('who sends many frames at once keeps nobody else waiting', async () => {
  const { server, openLink } = await start({});
  const [flooder, other] = [await openLink(), await openLink()];
  for (let i = 0; i < 2000; i++) flooder.send(heartbeat);
  other.send(heartbeat);
  await answerTo(other);
  expect(server.log.filter(({ from }) => from === 'client').length).toBeLessThan(200);
});

test('who sends many HTTP requests at once keeps nobody else waiting', async () => {
  let asked = 0;
  const { front, openLink } = await start({ features: [{ services: { count: () => ++asked } }] });
  const other = await openLink();
  // The front destroys this connection, and an error on a socket without a listener would be
  // thrown.
  const flooder = connect(front.port, '127.0.0.1').on('error', () => {});
  await once(flooder, 'connect');
  // All in one write on one connection: the second request comes while the first is still
  // unanswered, and for that the front drops the socket.
  flooder.write('GET /api/count HTTP/1.1\r\nHost: localhost\r\n\r\n'.repeat(1000));
  other.send(heartbeat);
  await answerTo(other);
  expect(asked).toBeLessThan(200);
});

test('many connections that ask for files keep no player waiting', async () => {
  const count = 200;
  const { server, front, openLink } = await start({});
  const player = await openLink();
  const sockets = Array.from({ length: count }, () => connect(front.port, '127.0.0.1').on('error', () => {}));
  const ask = (socket: Socket) => socket.write('GET / HTTP/1.1\r\nHost: localhost\r\n\r\n');
  sockets.map(ask);
  // The first round only makes sure that every connection stands. The spy comes after it, so it
  // counts the second round alone.
  await Promise.all(sockets.map((socket) => once(socket, 'data')));
  const answer = vi.spyOn(server, 'http');
  sockets.map(ask);
  player.send(heartbeat);
  await answerTo(player);
  // Files get 20 answers a turn, so 200 requests need ten turns, and the heartbeat must get in
  // before half of them are over.
  expect(answer.mock.calls.length).toBeLessThan(count / 2);
  await expect.poll(() => answer.mock.calls.length).toBe(count);
});

test('many connections that ask services keep neither players nor files waiting', async () => {
  const count = 50;
  let asked = 0;
  /** As a new player's login does, which saves all players. */
  const takeLong = () => {
    // Blocks the whole process for 5 ms on purpose. Waiting on a timer would let the others run
    // and prove nothing.
    for (const end = performance.now() + 5; performance.now() < end; );
    return ++asked;
  };
  const { front, openLink } = await start({ features: [{ services: { takeLong } }] });
  const player = await openLink();
  const sockets = Array.from({ length: count + 1 }, () =>
    connect(front.port, '127.0.0.1').on('error', () => {}),
  );
  const ask = (socket: Socket, path: string) => {
    socket.write(`GET ${path} HTTP/1.1\r\nHost: localhost\r\n\r\n`);
    return once(socket, 'data');
  };
  await Promise.all(sockets.map((socket) => ask(socket, '/')));
  const [newcomer, ...askers] = sockets;
  // Not awaited: these 50 are to be still in the queue of services, one a turn, when the heartbeat
  // and the newcomer's request for a file arrive.
  for (const socket of askers) ask(socket, '/api/takeLong');
  player.send(heartbeat);
  await Promise.all([answerTo(player), ask(newcomer, '/')]);
  expect(asked).toBeLessThan(count / 2);
  await expect.poll(() => asked).toBe(count);
});

test('a line that stays silent and a page that is hidden are noticed; only the line is cut, much later', async () => {
  // Must come before the link opens, as the front starts its ping intervals then. `setTimeout`
  // stays real, because `pass` needs it to let pongs travel.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  onTestFinished(() => void vi.useRealTimers());
  let asker: PlayerLink | undefined;
  const requests: Requests = {
    [LoginCmdType.ROOM_LOGIN]({ link }) {
      asker = link;
      return null;
    },
  };
  const { openLink } = await start({ features: [{ requests }] });
  const client = await openLink('/room');
  client.send(request(LoginCmdType.ROOM_LOGIN));
  await expect.poll(() => asker).toBeDefined();
  /** A page that is seen sends heartbeats; browsers answer pings for a hidden one too. */
  const pass = async (seconds: number, isSeen = false) => {
    // Each step is one ping at the table, followed by 20 real ms for the pong. With `isSeen`, a
    // heartbeat goes out every third step, that is every 9 s.
    for (let i = 0; i < seconds; i += 3) {
      vi.advanceTimersByTime(3000);
      if (isSeen && i % 9 === 0) client.send(heartbeat);
      await new Promise((resolve) => setTimeout(resolve, 20));
    }
  };
  // The first table takes long to prepare.
  await pass(27);
  // The count of pings without a request starts at -5, so nine pings bring it to 4, just below the
  // 5 that make a link silent.
  expect(asker).toMatchObject({ open: true, isSilent: false });
  await pass(60, true);
  expect(asker).toMatchObject({ open: true, isSilent: false });
  const news = () => asker?.send({ type: CmdType.B_TABLE_IN_OUT });
  // Twelve pings without a request would be too many, but news sets the count back to 0 each time,
  // so it never passes 3.
  for (let i = 0; i < 4; i++) {
    news();
    await pass(9);
  }
  expect(asker).toMatchObject({ open: true, isSilent: false });
  // A paused client reads no pings and so sends no pongs. Three go unanswered in 9 s, and two are
  // enough.
  client.pause();
  await pass(9);
  expect(asker).toMatchObject({ open: true, isSilent: true });
  client.resume();
  await pass(9, true);
  expect(asker).toMatchObject({ open: true, isSilent: false });
  await pass(60);
  // News does not help a link that already counts as hidden; only a request does. Pongs still
  // come, so the line stays open.
  news();
  await pass(3);
  expect(asker).toMatchObject({ open: true, isSilent: true });
  client.pause();
  // The slower ping, every 30 s, cuts the line when the one before it got no pong. Two full
  // intervals fit into 63 s, wherever the pause began.
  await pass(63);
  expect(asker?.open).toBe(false);
});

test('somebody who has just come to the hall counts as there', async () => {
  const { server, openLink } = await start({});
  const account = server.accounts.register();
  const login = { username: account.username, token: server.accounts.addToken(account) };
  const client = await openLink();
  client.send(request(LoginCmdType.HALL_LOGIN, HallCmd.HallLogin.toBinary(login)));
  // The login is surely handled only once its answer is here.
  await answerTo(client);
  expect(server.hasOthersThan([])).toBe(true);
});

test('who never reads the answers is cut off, and who reads them gets them all', async () => {
  // Long ones, so that what the system itself holds back is soon full.
  const msg = randomBytes(10_000).toString('hex');
  const { openLink } = await start({ fail: { [CmdType.READY]: { result: 400, msg } } });
  const [reader, other] = [await openLink(), await openLink()];
  let answers = 0;
  reader.on('message', () => answers++);
  other.pause();
  other.on('error', () => {});

  const count = 3000;
  for (let i = 0; i < count; i++) {
    for (const link of [reader, other]) link.send(request(CmdType.READY));
    // Client and server share one process. Without these breaks the reader could not read either,
    // and its own answers might pile up past the limit of 1000.
    if (i % 50 === 0) await new Promise((resolve) => setTimeout(resolve, 1));
  }
  await expect.poll(() => answers, { timeout: 60_000 }).toBe(count);
  // Only now does it look at its socket.
  other.resume();
  await expect.poll(() => other.readyState, { timeout: 10_000 }).toBe(WebSocket.CLOSED);
});

test('a frame that waits holds no more memory than its own bytes', async () => {
  const server = createWatchedServer();
  const frame = await new Promise<Uint8Array>((onFrame) => {
    server.connect('/gate', { onFrame, onClose() {} }).send(heartbeat);
  });
  // A view on a larger buffer keeps all of that buffer in memory. Equal sizes show that nothing
  // surrounds the frame, which matters when up to 1000 wait for a client.
  expect(frame.buffer.byteLength).toBe(frame.length);
});
