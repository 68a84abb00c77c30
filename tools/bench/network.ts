/*
 * Times both directions of one large table message, first packing and deflating it, then inflating
 * and unpacking it. The message is built once, outside the timed part, and the packed bytes from
 * one extra call serve as input for every timed decode. Packing and unpacking mirror each other
 * layer by layer, so a change to the nesting in one has to be made in the other.
 */
import '../../src/engine/headless/globals';
import { CmdType } from '../../src/net/CmdType';
import { PacketGroupCodec } from '../../src/net/codec/PacketGroupCodec';
import { ZlibUtil } from '../../src/net/codec/ZlibUtil';
import { Cmd, RoomCmd } from '../../src/net/messages';
import type { Figure } from '../bench';

const AIM = 0.3;

/** How long the largest message of a round keeps a frame waiting. */
export function benchNetwork(): Figure[] {
  const message = lateMove();
  const frame = pack(message);
  return [
    { name: 'encode and deflate a table record', value: time(() => pack(message)), unit: 'ms', aim: AIM },
    { name: 'inflate and decode a table record', value: time(() => unpack(frame)), unit: 'ms', aim: AIM },
  ];
}

/**
 * The record is encoded to bytes first, since the result carries it as a byte field; the result in
 * turn becomes the content of the single packet in the group. Deflating comes last, over the whole
 * group.
 */
function pack({ seat, round }: ReturnType<typeof lateMove>): Uint8Array {
  const content = RoomCmd.GameCmdResult.toBinary({ seat, gameData: RoomCmd.GameData.toBinary(round) });
  const group = Cmd.PacketGroup.toBinary({ packet: [{ type: CmdType.GAME_CMD_RESULT, content }] });
  return ZlibUtil.encode(group) as Uint8Array;
}

function unpack(frame: Uint8Array): RoomCmd.GameData {
  // Peels the layers off in the reverse order: inflate, group, first packet, result, record.
  const group = new PacketGroupCodec().decode(ZlibUtil.decode(frame));
  const { gameData } = RoomCmd.GameCmdResult.fromBinary(group?.packet[0].content as Uint8Array);
  return RoomCmd.GameData.fromBinary(gameData);
}

/** Four players at the end of a long round: full discards, melds, several wins and a hand with many choices. */
function lateMove() {
  const numbers = [1, 2, 3, 4];
  // Suits take turns and the last digit moves on by `step`, wrapping after 9: tiles(10, 2) starts
  // 11, 23, 35, 17.
  const tiles = (count: number, step: number) =>
    Array.from({ length: count }, (_, i) => 10 * (1 + (i % 3)) + 1 + ((i * step) % 9));
  const win = (number: number) => ({
    scoreType: 100,
    number,
    fan: [3, 7, 12],
    totalFan: 16,
    huCard: 25,
    score: [{ type: 1, score: 320_000, count: 1 }],
    settlementRecord: numbers.map((payer) => ({ number: payer, score: -320_000, type: 1 })),
    winPlayerScore: 960_000,
  });
  // Only seat 1 has its hand and ting choices filled in; the others hold ten zeros and an empty
  // list, as one player would see the table.
  const seat = numbers.map((number) => ({
    number,
    states: [3],
    cards: number === 1 ? tiles(10, 2) : Array<number>(10).fill(0),
    cardLeftCount: 10,
    playedCards: tiles(18, number),
    pengGangList: [{ type: 3, card: 10 + number, source: number }],
    huCardData: [25, 26, 28].map((huCard) => ({ huCard, isFirstHuPai: true })),
    eventRecord: [win(number), win(number), win(number)],
    tingData: number === 1 ? tiles(8, 1).map((discardCard) => ({ discardCard, tingCard: waits })) : [],
    flowers: [41],
  }));
  const round = RoomCmd.GameData.create({
    state: 505,
    curSeat: 1,
    leftCount: 9,
    videoId: '1767600000',
    seat,
  });
  const user = { nickname: '游客1234', headIcon: 'http://localhost/avatars/7.jpg', money: 1_250_000, sex: 1 };
  const players = numbers.map((number) => ({
    seatNumber: number,
    user: { ...user, username: `u${number}` },
  }));
  return { seat: RoomCmd.GameCmdResult.create({ seat: players }).seat, round };
}

/**
 * Read only when `lateMove` runs, after the module has loaded; a call above this line while
 * loading would throw.
 */
const waits = [12, 15, 18, 100_001].map((ting_Card) => ({ ting_Card, huType: 1, totalFan: 8 }));

/** Milliseconds for one run, in the best of several rounds; the first warm up. */
function time(run: () => unknown): number {
  // A round of 200 runs that takes 60 ms counts as 0.3 ms a run.
  const rounds = Array.from({ length: 12 }, () => {
    const start = performance.now();
    for (let i = 0; i < 200; i++) run();
    return (performance.now() - start) / 200;
  });
  return Math.min(...rounds);
}
