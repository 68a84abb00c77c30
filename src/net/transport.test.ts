/*
 * Checks the path between bytes on a socket and packet groups in the router's queue, and which
 * link a packet leaves by. Each test starts a new network, connects through fake sockets, and
 * plays the server by opening them and handing them frames. No frame step is run here, so incoming
 * groups stay queued until `received` pops them.
 */
import { deflateSync, gzipSync, inflateSync } from 'node:zlib';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { LoadStatics } from '../core/LoadStatics';
import { CmdType } from './CmdType';
import { Cmd } from './messages';
import { ServerType } from './ServerType';
import { startNetwork } from './testing';

const { Gate, Hall, Room } = ServerType;

let net: ReturnType<typeof startNetwork>;
beforeEach(() => {
  net = startNetwork();
});

function group(...types: number[]): Uint8Array {
  return Cmd.PacketGroup.toBinary({ packet: types.map((type) => ({ type })) });
}

/**
 * The copy gives an ArrayBuffer of just these bytes. A `subarray` shares the buffer of the whole
 * frame, so without the copy the shortened frames below would arrive complete.
 */
const buffer = (bytes: Uint8Array) => new Uint8Array(bytes).buffer;
const heartbeat = () => net.app.loginCmdBuilder.createHeartBeat();
/**
 * Takes one group off the queue, so a second call sees the next one; undefined means that nothing
 * was queued.
 */
const received = () => net.app.cmdRouter.popReadCmd()?.packet.map(({ type }) => type);

function connect(type: ServerType, url: string) {
  net.app.networkManager.connect(type, url);
  // The newest socket, which need not be a new one: where `connect` takes over a link opened
  // ahead, the list does not grow.
  return net.sockets[net.sockets.length - 1];
}

describe('a frame', () => {
  it('goes out as a zlib stream of the fastest level with one packet in it', () => {
    const socket = connect(Gate, 'ws://gate');
    socket.open();
    net.app.networkManager.send(heartbeat());
    net.app.networkManager.send(net.app.cmdBuilder.createLeaveRoom());
    // These two bytes are the zlib header: 0x78 stands for deflate with a 32 KB window, and 0x01
    // holds the level bits and a checksum. Together they are 30721 = 31 × 991, and a valid header
    // must divide by 31.
    expect(socket.sent.map((frame) => [...frame.subarray(0, 2)])).toEqual([
      [0x78, 0x01],
      [0x78, 0x01],
    ]);
    const packets = socket.sent.map((frame) => Cmd.Packet.fromBinary(new Uint8Array(inflateSync(frame))));
    // The heartbeat has no content at all, while leaving a room sends content that is present but
    // empty.
    expect(packets).toEqual([
      { type: CmdType.HEARTBEAT_REQUEST },
      { type: CmdType.LEAVE_ROOM, content: new Uint8Array() },
    ]);
  });

  it.each([
    ['zlib', deflateSync],
    ['gzip', gzipSync],
  ])('comes in as %s with its packets in order', (_name, compress) => {
    const socket = connect(Gate, 'ws://gate');
    socket.open();
    socket.receive(buffer(compress(group(11, 20, 11))));
    expect(received()).toEqual([11, 20, 11]);
  });

  it('that makes no sense is dropped, and the link goes on', () => {
    const socket = connect(Gate, 'ws://gate');
    socket.open();
    const whole = deflateSync(group(11, 20, 30100, 40101));
    const garbage = (size: number) =>
      Uint8Array.from({ length: size }, (_, i) => (i * 7919 + size * 31) % 251);
    // Text, an empty buffer, the good frame cut off at each shorter length, noise, valid zlib
    // around a broken message, and a small frame that inflates to eight million bytes. In the
    // broken messages 0x0a opens a field with a length, and 200 has its continuation bit set, so
    // the length runs on into the next byte: with the single noise byte 31 it is 72 + 31 × 128 =
    // 4040, far past the end.
    const frames: unknown[] = [
      'a text',
      buffer(new Uint8Array()),
      ...Array.from({ length: whole.length - 1 }, (_, i) => buffer(whole.subarray(0, i + 1))),
      ...Array.from({ length: 200 }, (_, i) => buffer(garbage(i + 1))),
      ...Array.from({ length: 50 }, (_, i) => buffer(deflateSync(Uint8Array.of(0x0a, 200, ...garbage(i))))),
      buffer(deflateSync(new Uint8Array(8_000_000))),
    ];
    for (const frame of frames) socket.receive(frame);
    expect(received()).toBeUndefined();
    expect(vi.mocked(console.error).mock.calls.length).toBeGreaterThanOrEqual(frames.length);
    // The same socket must still take a whole frame, so a bad one may neither close the link nor
    // leave half-read state behind.
    socket.receive(buffer(whole));
    expect(received()).toEqual([11, 20, 30100, 40101]);
  });
});

describe('the links', () => {
  it.each([
    ['the same address', 'ws://hall'],
    ['another address', 'ws://other'],
  ])('leave nothing behind when a link to %s takes the place of one that still connects', (_name, url) => {
    const first = connect(Hall, 'ws://hall');
    const second = connect(Hall, url);
    second.open();
    expect(first.readyState).toBe(3);
    // The replaced socket can still deliver late. Its frame must not reach the router, and its
    // closing must not mark the new link as closed.
    first.receive(buffer(deflateSync(group(11))));
    expect(received()).toBeUndefined();
    expect(net.app.networkManager.connected(Hall)).toBe(true);
    net.app.networkManager.closeHall();
    expect(second.readyState).toBe(3);
  });

  it('send to the server connected last, and to the hall again when a room has refused the player', () => {
    const { networkManager } = net.app;
    const hall = connect(Hall, 'ws://hall');
    hall.open();
    const room = connect(Room, 'ws://room');
    // The room was asked for last and is the target even before it opens, so this packet is
    // dropped with an error instead of going to the open hall. The second reaches the room; the
    // third comes after `closeRoom` and is dropped too. That makes the two errors and the counts 0
    // and 1.
    networkManager.send(heartbeat());
    room.open();
    networkManager.send(heartbeat());
    networkManager.closeRoom();
    networkManager.send(heartbeat());
    expect([hall.sent.length, room.sent.length]).toEqual([0, 1]);
    expect(console.error).toHaveBeenCalledTimes(2);

    networkManager.use(Hall);
    networkManager.send(heartbeat());
    expect(hall.sent.length).toBe(1);
  });

  it('are taken as they are when they were opened ahead, and made anew when they are asked for again', () => {
    const { networkManager } = net.app;
    const hall = connect(Hall, 'ws://hall');
    hall.open();
    // With `true` the link is made ahead without becoming the target, so the next heartbeat still
    // goes to the hall.
    networkManager.connect(Gate, 'ws://gate', true);
    networkManager.send(heartbeat());
    expect(hall.sent.length).toBe(1);

    const ahead = connect(Gate, 'ws://gate');
    ahead.open();
    networkManager.send(heartbeat());
    expect([net.sockets.length, ahead.sent.length]).toEqual([2, 1]);
    // The prepared socket is used up by the first ordinary `connect`; asking again makes another.
    expect(connect(Gate, 'ws://gate')).not.toBe(ahead);
  });

  it('survive an address that the browser refuses', () => {
    const { networkManager } = net.app;
    networkManager.openSocket = () => {
      throw new SyntaxError('invalid URL');
    };
    networkManager.connect(Gate, 'gate:');
    expect(networkManager.connected(Gate)).toBe(false);
    // An error thrown by the browser is contained, but an empty address is the caller's mistake
    // and is thrown back.
    expect(() => networkManager.connect(Hall, '')).toThrow('Invalid server type or url.');
  });

  it('are not used by the offline edition', () => {
    LoadStatics.isGreenVersion = true;
    const socket = connect(Gate, 'ws://gate');
    socket.open();
    const packet = heartbeat();
    net.app.networkManager.send(packet);
    expect(socket.sent).toEqual([]);
    // `send` hands over the very same packet object through the router's write queue, although the
    // socket is open.
    expect(net.app.cmdRouter.popWriteCmd()?.packet).toBe(packet);
  });

  it('count as open in the test mode, which opens none', () => {
    const { networkManager } = net.app;
    vi.stubGlobal('appContext', Object.assign(net.app, { isTestModel: true }));
    networkManager.connect(Room, 'ws://room');
    expect([networkManager.connected(Room), networkManager.isNetWorkConnected]).toEqual([true, true]);
    expect(net.sockets).toEqual([]);
  });
});
