/*
 * Plays through the life of a table as clients see it: sitting down, waiting, playing, losing the
 * link, settling, and going on or leaving. Each test starts a server of its own with a clock that
 * moves only when the test steps it, so waiting times can be checked exactly. The tests act
 * through a player's link and then compare the frames received with the state of the server. Most
 * need a certain moment of the round first, which they reach by stepping until a state appears.
 */
import { expect, test } from 'vitest';
import { ServerGameState as State } from '../../src/core/enums/ServerGameState';
import { CmdType } from '../../src/net/CmdType';
import { LoginCmdType } from '../../src/net/LoginCmdType';
import { HallCmd, RoomCmd } from '../../src/net/messages';
import { enterHall, gateLogin, startServer, TestLink } from '../testing';
import { chooseRoom, sitDown, sitDownToo, type TestPlayer } from './testing';

/**
 * The two places the gate can send a login to, as compared with targetServerInfo.type.
 */
const HALL = 1;
const ROOM = 2;

/**
 * Gives the code of the answer: 0 when the player may go, 400 while a round holds the player.
 */
const leave = (me: TestPlayer) =>
  me.link.ask(CmdType.LEAVE_ROOM, RoomCmd.LeaveRoom, {}, RoomCmd.LeaveRoomResult).result?.code;
const settle = (me: TestPlayer) => me.until(({ state }) => state === State.BETWEEN_ROUND);
/** How many the hall counts in the rooms of six red dragons. */
function crowd({ server, time }: TestPlayer) {
  // The counting is done by another guest who logs in to the hall of the same server, so the
  // player under test is not disturbed.
  const { hall } = enterHall(server, time);
  const { CHOOSE_PLAY_MODE } = CmdType;
  const { playMode } = hall.ask(
    CHOOSE_PLAY_MODE,
    HallCmd.ChoosePlayMode,
    { code: 3 },
    HallCmd.ChoosePlayModeResult,
  );
  // The mode's data is a message packed as bytes inside the answer. If it is absent, the empty
  // array decodes to no rooms, and the comparison fails instead of the decoding.
  const { roomInfo } = HallCmd.ClassicModeData.fromBinary(playMode?.data ?? new Uint8Array());
  return roomInfo.map(({ playerCount }) => playerCount);
}
const askForMore = (me: TestPlayer) =>
  me.link.send(CmdType.ONE_MORE_ROUND, RoomCmd.OneMoreRound, { type: 1 });

// The clock stands at 550 when there must be no round yet, and at 750 when there must be one. Seat
// 2 is taken too but missing from the people, so a bot sits there between the two players.
test('people who come in time share a table', () => {
  const me = sitDown();
  me.time.step(150);
  const other = sitDownToo(me);
  expect(other.table).toBe(me.table);
  expect(other.entry.table?.seat.map(({ seatNumber }) => seatNumber)).toEqual([1, 2, 3]);
  me.time.step(400);
  expect(me.table.round).toBe(null);
  me.time.step(200);
  expect(me.round.people).toEqual([1, 3]);

  const third = sitDown();
  expect(third.table).not.toBe(me.table);
});

test.each([
  ['nobody else is there', false, 600],
  ['somebody in the hall could join', true, 3000],
])('when %s, a round begins later: %s', (_, hasOthers, wait) => {
  // The guest in the hall has to be there before the player sits down. The start is then pinned to
  // within 50 on either side: for 600, not yet at 550 but playing at 650.
  const together = startServer();
  if (hasOthers) enterHall(together.server, together.time);
  const me = sitDownToo(together);
  me.time.step(wait - 50);
  expect(me.table.isPlaying).toBe(false);
  me.time.step(100);
  expect(me.table.isPlaying).toBe(true);
});

test.each([
  ['the table fills up', {}, 12_000],
  ['players choose how to start', { goodStart: true }, 32_000],
])('two guests who come and go while %s cannot keep a round from beginning', (_, settings, latest) => {
  const me = sitDown(settings);
  const guests = [sitDownToo(me), sitDownToo(me)];
  let waited = 0;
  // The table is checked before a guest leaves, so nobody tries to leave a running round. The
  // limit of 60,000 ends the loop if the round never begins. Time is counted in steps of 600, so a
  // latest start of 32,000 in effect allows 31,800.
  for (; !me.table.isPlaying && waited < 60_000; waited += 600) {
    const guest = guests[(waited / 600) % 2];
    leave(guest);
    chooseRoom(guest.link);
    guest.enter();
    me.time.step(600);
  }
  expect(waited).toBeLessThanOrEqual(latest);
});

// At the end the first player has waited 29,000 and the late one 19,000, so only the first table
// may be playing.
test('who comes too late for a table that still waits gets another, with all the time to choose', () => {
  const me = sitDown({ goodStart: true });
  me.time.step(10_000);
  const late = sitDownToo(me);
  expect(late.table).not.toBe(me.table);
  me.time.step(19_000);
  expect([me.table.isPlaying, late.table.isPlaying]).toEqual([true, false]);
});

test('a player whose link breaks before the round waits on at a table of the same room', () => {
  const me = sitDown();
  me.time.step(200);
  me.link.link.close();
  me.time.step(5000);
  me.enter();
  // Only the room and the waiting state are compared, because the player need not return to the
  // very same table.
  expect(me.entry).toMatchObject({ result: { code: 0 }, table: { tableType: 3001, tableState: 1010 } });
  me.until(({ state }) => state === State.MO_PAI);
});

test.each([3001, 3002])('in room %i bots can pay for a whole round', (roomId) => {
  const me = sitDown({ money: 700_000 }, roomId);
  me.until(({ state }) => state === State.MO_PAI);
  const { players, stakes } = me.table;
  // The least a bot must hold is 2400 hua in beans, less the ticket, which it may already have
  // paid by this moment.
  for (const { isBot, account } of players)
    if (isBot) expect(account.money).toBeGreaterThanOrEqual(2400 * stakes.bottomPoint - stakes.roundTicket);
});

test('a table that is still waiting can be left, a running round cannot', () => {
  const me = sitDown();
  expect(leave(me)).toBe(0);
  expect(me.server.rooms.tableOf(me.account)).toBe(undefined);
  // Leaving again without a table is accepted as well, so a repeated request does no harm.
  expect(leave(me)).toBe(0);

  const player = sitDown();
  player.until(({ state }) => state === State.MO_PAI);
  expect(leave(player)).toBe(400);
  expect(gateLogin(player.server, player.time, player.login).targetServerInfo?.type).toBe(ROOM);
});

test('a player without beans can leave the round that the others play on', () => {
  // With seat 2 as banker, the first turn belongs to somebody else. The player's seat is then put
  // out by hand, which spares the test from playing until the beans are gone.
  const me = sitDown({ round: { banker: 2 } });
  me.until(({ state }) => state === State.CHU_PAI);
  me.round.seats[0].isOut = true;
  expect(leave(me)).toBe(0);
  expect(me.account.roundCount).toBe(1);
  expect(gateLogin(me.server, me.time, me.login).targetServerInfo?.type).toBe(HALL);
});

test('a player who lost the link comes back to the same seat', () => {
  const me = sitDown({ bots: 'idle' });
  me.untilTurn();
  // A new login at the gate closes the link that was open and gives the token needed to come back.
  const { token } = gateLogin(me.server, me.time, me.login);
  expect(me.link.closed).toBe(true);
  me.time.step(40_000);
  expect(me.round.seats[0].discards.length).toBeGreaterThan(0);

  me.enter({ username: me.login.username, token });
  const { room, table } = me.entry;
  expect(room?.roomId).toBe(3001);
  const view = RoomCmd.GameData.fromBinary(table?.gameData ?? new Uint8Array());
  // The player's own hand is shown in full after the return, while the next seat's cards stay
  // hidden.
  expect(view.seat[0]).toMatchObject({ tempLeave: true, firstCard: [], cards: me.round.seats[0].hand });
  expect(view.seat[1].cards).toEqual([]);
  const { leftCount } = view;
  expect(me.until((view) => view.leftCount < leftCount).seat[0].cards).not.toEqual([]);
});

test.each([
  ['is told the result in the hall, once', false],
  ['and came back for the settlement is not told it again in the hall', true],
])('a player who was away to the end %s', (_, hasSeen) => {
  const me = sitDown();
  const { money } = me.account;
  me.until(({ state }) => state === State.MO_PAI);
  const { round } = me;
  me.link.link.close();
  // With the link closed no more views arrive, so the test watches the server's round itself, kept
  // from before the break.
  while (round.state !== State.BETWEEN_ROUND) me.time.step(1000);
  if (hasSeen) {
    me.enter();
    me.link.link.close();
  }
  me.time.step(60_000);

  const { targetServerInfo, ...login } = gateLogin(me.server, me.time, me.login);
  expect(targetServerInfo?.type).toBe(HALL);
  // Two hall logins in a row show that the message is used up: the first may carry the result, the
  // second must be empty.
  const messages = [1, 2].map(() => {
    const hall = new TestLink(me.server, me.time, '/hall');
    const fields = { username: login.username, token: login.token };
    const answer = hall.ask(LoginCmdType.HALL_LOGIN, HallCmd.HallLogin, fields, HallCmd.HallLoginResult);
    return HallCmd.HallLoginExtraData.fromBinary(answer.extraData).gameTrusteeshipWinLoseMessage;
  });
  const result = expect.stringContaining(`${Math.abs(me.account.money - money)}金豆`);
  expect(messages).toEqual([hasSeen ? '' : result, '']);
});

test.each([
  ['back to the settlement', false],
  ['on to the next round, if that was asked for', true],
])('the way from a link that breaks when the round is over leads %s', (_where, hasAsked) => {
  const me = sitDown();
  settle(me);
  const first = me.table;
  if (hasAsked) askForMore(me);
  me.link.link.close();
  me.time.step(5000);
  me.enter({ username: me.login.username, token: me.login.token });
  // A player who asked for more before the break comes back to a waiting table, the other one to
  // the settlement just left.
  expect(me.entry.table?.tableState).toBe(hasAsked ? 1010 : 1100);
  if (!hasAsked) askForMore(me);
  expect(me.table).not.toBe(first);

  settle(me);
  me.link.link.close();
  me.time.step(60_000);
  expect(me.server.rooms.tableOf(me.account)).toBe(undefined);
});

test('the next round is played at a new table', () => {
  const me = sitDown();
  me.until(({ state }) => state === State.MO_PAI);
  const first = me.table;
  askForMore(me);
  // Asking during the round must not move the player away from the running table.
  expect(me.table).toBe(first);

  settle(me);
  // Earlier frames are dropped so that the exact list below holds only what the two requests
  // cause. The second request must add nothing to it.
  me.link.frames.length = 0;
  askForMore(me);
  askForMore(me);
  const seats = me.link.last(CmdType.B_TABLE_IN_OUT, RoomCmd.BTableInOut).seat;
  expect(seats.map(({ waitStart }) => waitStart)).toEqual([true, false, false, false]);
  expect(me.link.frames.map((frame) => frame.map(({ type }) => type))).toEqual([
    [CmdType.B_TABLE_IN_OUT],
    [CmdType.ENTER_TABLE_RESULT],
  ]);
  const { table } = me.link.last(CmdType.ENTER_TABLE_RESULT, RoomCmd.EnterTableResult);
  expect(table).toMatchObject({ tableState: 1010, seat: [{ waitStart: false }], gameData: new Uint8Array() });
  expect(me.table).not.toBe(first);
  settle(me);
  expect(me.account.roundCount).toBe(2);
});

test.each([
  { money: 300_000, roomId: 3001, codes: [CmdType.ENTER_TABLE_RESULT] },
  { money: 1_600_000, roomId: 3002, codes: [LoginCmdType.ROOM_LOGIN_RESULT, CmdType.ENTER_TABLE_RESULT] },
  { money: 1_999, roomId: 3001, codes: [CmdType.PUSH_HOUSING_RELIEF_FUND_INFO] },
])('with $money beans the next round is in room $roomId', ({ money, roomId, codes }) => {
  const me = sitDown();
  settle(me);
  // Pays the difference, which can be negative, so that the account holds exactly the amount of
  // the case.
  me.server.accounts.pay(me.account, money - me.account.money, 'test');
  me.link.frames.length = 0;
  askForMore(me);
  expect(me.link.frames.at(-1)?.map(({ type }) => type)).toEqual(codes);
  // With 1,999 beans no new table is entered, so the room is still that of the round just settled.
  expect(me.table.stakes.roomId).toBe(roomId);
});

test('the hall counts who sits in each room, with the bots and without those who have left a round', () => {
  const me = sitDown();
  expect(crowd(me)).toEqual([1, 0, 0, 0, 0, 0, 0]);
  const other = sitDownToo(me);
  settle(me);
  // Two people and two bots make 4. One leaves and 3 remain; when the last person goes the count
  // falls to 0, so bots alone are not counted.
  expect(crowd(me)[0]).toBe(4);
  leave(other);
  expect(crowd(me)[0]).toBe(3);
  leave(me);
  expect(crowd(me)[0]).toBe(0);
});

test.each([1004, 3007, 4004])('room %i takes in the richest', (roomId) => {
  // This amount is more than a 32-bit integer can hold, so it also has to pass through the
  // messages unharmed.
  const { server, time } = startServer({ money: 9_000_000_000 });
  expect(chooseRoom(enterHall(server, time).hall, roomId).result?.code).toBe(0);
});
