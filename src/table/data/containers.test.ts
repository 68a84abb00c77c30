/*
 * Tests the chain of containers from table and round records to their view models. Records enter
 * either by a direct write or as a network message followed by a step of the host, and the results
 * are read back by key. Each test starts with a new network, a logged-in player and no open table;
 * a test that needs what is worked out only at a table calls `openTable` before it writes the
 * round.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { DataEnum } from '../../core/enums/DataEnum';
import { LoginDataKey } from '../../core/enums/LoginDataKey';
import { CmdType } from '../../net/CmdType';
import { RoomCmd } from '../../net/messages';
import { startNetwork } from '../../net/testing';
import type { GameDataWrapper } from './GameDataWrapper';
import type { TableWrapper } from './TableWrapper';

/**
 * The fields that a message's `create` accepts, taken from its signature, so the helpers below are
 * checked against the real messages.
 */
type Fields<T> = T extends { create(fields?: infer F): unknown } ? F : never;

let net: ReturnType<typeof startNetwork>;
// The order counts: `write` goes through `net`, so the network has to start before the login is
// written. That login makes the seat whose user is called `me` the player's own.
beforeEach(() => {
  net = startNetwork();
  vi.stubGlobal('gameContext', undefined);
  write(LoginDataKey.LOGIN_INFO, { username: 'me' });
});

const container = (key: string) => net.app.dataRep.getContainer(key);
const read = (key: string) => container(key)?.read();
const write = (key: string, value: unknown) => container(key)?.write(value, net.host.now());
const table = () => read(DataEnum.TABLE_WRAPPER) as TableWrapper;
const round = () => read(DataEnum.GAME_DATA_WRAPPER) as GameDataWrapper;

/**
 * Stands in for an open table with the one method that a round's write calls. Its mere presence
 * makes `wrapSeats` work out waits and first wins.
 */
const openTable = (checkAnimationState: () => void) =>
  vi.stubGlobal('gameContext', { animationStateMgr: { checkAnimationState } });

/**
 * Indexed by seat number; the blank fills place 0, as seats count from 1.
 */
const names = ['', 'a', 'b', 'c', 'd'];
/** Seats by number; the player's own is `mine`. */
const seatsOf = (numbers: number[], mine: number) =>
  numbers.map((seatNumber) => ({
    seatNumber,
    user: { username: seatNumber === mine ? 'me' : names[seatNumber], money: seatNumber * 100 },
  }));
const gameData = (fields: Fields<typeof RoomCmd.GameData>) =>
  RoomCmd.GameData.toBinary(RoomCmd.GameData.create(fields));
const putTable = (fields: Fields<typeof RoomCmd.Table>) =>
  write(DataEnum.TABLE, RoomCmd.Table.create(fields));

/**
 * Sends a move the way the server does. Nothing is read before the step, which lets the message be
 * handled.
 */
function move(fields: Fields<typeof RoomCmd.GameCmdResult>) {
  const content = RoomCmd.GameCmdResult.toBinary(RoomCmd.GameCmdResult.create(fields));
  net.receive({ type: CmdType.GAME_CMD_RESULT, content });
  net.step();
}

describe('the seats', () => {
  // The last row has no own seat. The table's seats then keep their default direction, 1, while
  // those of the round keep theirs, 0.
  it.each<[seats: number[], mine: number, directions: number[]]>([
    [[1, 2, 3, 4], 1, [1, 2, 3, 4]],
    [[1, 2, 3, 4], 3, [3, 4, 1, 2]],
    [[1, 3], 3, [3, 1]],
    [[2, 4], 2, [1, 3]],
    [[1, 2], 0, [1, 1]],
  ])('%j with the player on %i appear at %j', (numbers, mine, directions) => {
    putTable({ tableType: 3001, seat: seatsOf(numbers, mine) });
    expect(table().seats.map(({ dir }) => dir)).toEqual(directions);
    expect(table().playMode).toBe(3);
    write(DataEnum.GAME_DATA, gameData({ seat: numbers.map((number) => ({ number })) }));
    // `mine` is 0 only for the onlooker.
    const inRound = mine ? directions : numbers.map(() => 0);
    expect(round().seats.map(({ dir }) => dir)).toEqual(inRound);
  });

  // The player moves from seat 2 to seat 3, so the money rises from 200 to 300, and the own seat
  // has to be found anew.
  it('follow those who come and go, and bring the newest record of the player', () => {
    putTable({ seat: seatsOf([2], 2) });
    expect(read(DataEnum.USER)).toMatchObject({ money: 200 });
    const content = RoomCmd.BTableInOut.toBinary(RoomCmd.BTableInOut.create({ seat: seatsOf([1, 2, 3], 3) }));
    net.receive({ type: CmdType.B_TABLE_IN_OUT, content });
    net.step();
    expect(table().seats.map(({ isMine }) => isMine)).toEqual([false, false, true]);
    expect(read(DataEnum.USER)).toMatchObject({ money: 300 });
  });
});

describe('a move', () => {
  beforeEach(() => putTable({ seat: seatsOf([1, 2], 1), gameData: gameData({ state: 500 }) }));

  it('replaces the seats, then the round that stands on them', () => {
    // The player changes from seat 1 to seat 2 in the same move. Were the round wrapped before the
    // new seats, its seat 2 would not be the player's.
    move({ seat: seatsOf([1, 2], 2), gameData: gameData({ state: 505, seat: [{ number: 2 }] }) });
    expect(round()).toMatchObject({ state: 505, seats: [{ isMine: true, user: { money: 200 } }] });
  });

  it('that was refused changes nothing', () => {
    move({ result: { code: 400 }, gameData: gameData({ state: 505 }) });
    expect([table().seats.length, round().state]).toEqual([2, 500]);
  });

  it('without a round in it leaves the round', () => {
    // An empty seat list does replace the seats, while absent round bytes mean no news here,
    // unlike in a whole table record.
    move({ seat: [] });
    expect([table().seats.length, round().state]).toEqual([0, 500]);
  });
});

describe('a round', () => {
  it('ends with a table that has none', () => {
    putTable({ gameData: gameData({ state: 505, seat: [{ number: 1 }] }) });
    // Read before the clock moves on: clearing stamps the view model with the current time, 10
    // later than this write.
    const { timestamp = 0 } = container(DataEnum.GAME_DATA_WRAPPER) ?? {};
    net.host.pass(10);
    putTable({});
    expect(round()).toMatchObject({ state: -1, seats: [] });
    expect(container(DataEnum.GAME_DATA_WRAPPER)?.timestamp).toBe(timestamp + 10);
  });

  it('that cannot be read is no news', () => {
    write(DataEnum.GAME_DATA, Uint8Array.of(0x4a, 99));
    // The first record fails in decoding. The second decodes, but this callback throws while the
    // view model is being written. Both errors are caught and logged, and the time stays 0 because
    // it is set last.
    openTable(() => JSON.parse('{'));
    write(DataEnum.GAME_DATA, gameData({ state: 505 }));
    expect(container(DataEnum.GAME_DATA_WRAPPER)?.timestamp).toBe(0);
    expect(console.error).toHaveBeenCalledTimes(2);
  });

  it('older than the one shown is dropped', () => {
    const view = container(DataEnum.GAME_DATA_WRAPPER);
    view?.write(RoomCmd.GameData.create({ state: 500 }), 100);
    // An equal time is accepted, so of two records at 100 the later one wins; 99 is below 100 and
    // is dropped.
    view?.write(RoomCmd.GameData.create({ state: 502 }), 100);
    view?.write(RoomCmd.GameData.create({ state: 505 }), 99);
    expect(round().state).toBe(502);
  });

  const waits = (...tiles: number[]) => tiles.map((ting_Card) => ({ ting_Card }));
  const choices = [
    { discardCard: 15, tingCard: waits(11, 14) },
    { discardCard: 23, tingCard: waits(22) },
  ];

  // The tiles run from 10 upwards, so 14 of them end with 23, the second choice, which waits for
  // 22. Eleven end with 20, which is no choice, and the first entry's waits are shown. Twelve
  // tiles fit neither 3n + 2 nor 3n + 1, and state 200 comes too early for any waits.
  it.each<[string, state: number, tiles: number, won: number[], discards: number, waiting: number[]]>([
    ['with a tile to discard', 505, 14, [], 2, [22]],
    ['with a tile to discard that is no choice', 505, 11, [], 2, [11, 14]],
    ['waiting', 505, 13, [], 0, [11, 14]],
    ['waiting after a win', 505, 13, [23], 0, [11, 14]],
    ['waiting after two wins', 505, 13, [23, 23], 0, [11, 14]],
    ['with a tile drawn after a win', 505, 14, [15], 2, [22]],
    ['after a kong, with a tile too many', 505, 12, [], 0, []],
    ['at the deal', 200, 13, [23], 0, []],
  ])('shows what the own hand waits for %s', (_name, state, tiles, won, discards, waiting) => {
    openTable(() => {});
    putTable({ seat: seatsOf([1, 2], 1) });
    const cards = Array.from({ length: tiles }, (_, i) => 10 + i);
    // `cardLeftCount` leaves out the won tiles, which are added in wrapping. In the row with 15
    // won, the last held tile is still 23; taking the won 15 for the drawn one would show 11 and
    // 14 instead.
    const seat = {
      cards,
      cardLeftCount: tiles,
      huCardData: won.map((huCard) => ({ huCard })),
      tingData: choices,
    };
    // Both seats get the same data, so an empty list for the other one proves that only the own
    // seat is worked out.
    write(DataEnum.GAME_DATA, gameData({ state, seat: [1, 2].map((number) => ({ ...seat, number })) }));
    const [own, other] = round().seats;
    expect(own.handCards).toEqual([...cards, ...won]);
    expect(own.discardTingList).toHaveLength(discards);
    expect(own.tingList.map(({ ting_Card }) => ting_Card)).toEqual(waiting);
    expect(other.tingList).toEqual([]);
  });

  it('tells the kinds of wins that pay', () => {
    openTable(() => {});
    const wins = [
      { scoreType: 101, totalFan: 0 },
      { scoreType: 6, totalFan: 4 },
      { scoreType: 100, totalFan: -4 },
    ];
    // Only the entry with a `totalFan` of 4 counts and sets `isFirstHu`; those with 0 and -4 are
    // skipped. No table was written, as first wins are marked for every seat, not just the own.
    write(DataEnum.GAME_DATA, gameData({ seat: [{ number: 1, eventRecord: wins }] }));
    expect(round().seats[0]).toMatchObject({ isFirstHu: true, isFirstZiMo: false });
  });
});

// Room 3001 is of another mode, so the same bytes are ignored there; room 2000 is a friend's.
// Clearing the table also drops the code.
it('keeps the invitation code of a friend’s table only', () => {
  const tableData = RoomCmd.FriendTableData.toBinary({
    inviteCode: 123456,
    missingSeat: [2],
    unreadySeat: [],
  });
  putTable({ tableType: 3001, tableData });
  expect(read(DataEnum.FRIEND_TABLE_DATA)).toBeNull();
  putTable({ tableType: 2000, tableData });
  expect(read(DataEnum.FRIEND_TABLE_DATA)).toEqual({ inviteCode: 123456, missingSeat: [2], unreadySeat: [] });
  net.app.dataRep.clearContainer(DataEnum.TABLE);
  expect(read(DataEnum.FRIEND_TABLE_DATA)).toBeNull();
});
