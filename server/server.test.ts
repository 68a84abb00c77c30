/*
 * Drives the whole server without a network: test links send real packets to `/gate`, `/hall` and
 * `/room`, and the answers are decoded as a client would do it. The usual path is a login at the
 * gate, which gives name, token and the hall's address, then a login on a hall link, then requests
 * on that link. `newPlayer` goes as far as the gate and `enterHall` as far as the hall. The server
 * sends through its clock, so a test that writes raw frames has to step the time before it looks
 * at the answer.
 */
import { deflateSync } from 'node:zlib';
import { describe, expect, test } from 'vitest';
import { CmdType } from '../src/net/CmdType';
import { LoginCmdType } from '../src/net/LoginCmdType';
import { Cmd, GateCmd, HallCmd, RoomCmd, SharedCmd } from '../src/net/messages';
import { Refusal, silent } from './requests';
import { enterHall, gateLogin, newPlayer, startServer, TestLink } from './testing';

const { GateLogin, GateLoginResult } = GateCmd;
const { HallLogin, HallLoginResult, ChooseRoom, ChooseRoomResult } = HallCmd;

// Follows the addresses that the server names: type 1 leads to the hall and type 2 to a room. The
// name and token from the gate serve for all later logins.
test('a new guest gets from the gate through the hall to a table and back', () => {
  const { server, time } = startServer();
  const gate = newPlayer(server, time);
  expect(gate).toMatchObject({
    result: { code: 0 },
    targetServerInfo: { type: 1, url: `ws://localhost/hall?gateLogin=${time.now()}` },
    isNewUser: true,
    activeLabel: -2,
    serverTag: 'A',
  });
  const login = { username: gate.username, token: gate.token };

  const hall = new TestLink(server, time, `/hall?gateLogin=${time.now()}`);
  const { user } = hall.ask(LoginCmdType.HALL_LOGIN, HallLogin, login, HallLoginResult);
  expect(user).toMatchObject({ username: gate.username, money: 50_000, secondMoney: 50 });
  expect(user?.headIcon).toMatch(/^http:\/\/localhost\/avatars\/\d+\.jpg$/);
  expect(user?.decorations).toHaveLength(3);

  const mode = hall.ask(
    CmdType.CHOOSE_PLAY_MODE,
    HallCmd.ChoosePlayMode,
    { code: 3 },
    HallCmd.ChoosePlayModeResult,
  );
  // The data of a play mode is a message of its own, packed as bytes, and has to be decoded a
  // second time.
  const { roomInfo } = HallCmd.ClassicModeData.fromBinary(mode.playMode?.data ?? new Uint8Array());
  expect(roomInfo.map((room) => room.roomId)).toEqual([3001, 3002, 3003, 3004, 3005, 3006, 3007]);

  const chosen = hall.ask(CmdType.CHOOSE_ROOM, ChooseRoom, { roomId: 3001 }, ChooseRoomResult);
  expect(chosen).toMatchObject({
    roomId: 3001,
    roomServer: { type: 2, url: `ws://localhost/room?gateLogin=${time.now()}` },
  });

  const room = new TestLink(server, time, '/room');
  const entered = room.ask(
    LoginCmdType.ROOM_LOGIN,
    RoomCmd.RoomLogin,
    { ...login, roomId: 3001 },
    RoomCmd.RoomLoginResult,
  );
  expect(entered).toMatchObject({ result: { code: 0 }, room: { roomId: 3001 }, table: { tableType: 3001 } });
  expect(entered.table?.seat[0].user?.username).toBe(gate.username);

  const left = room.ask(CmdType.LEAVE_ROOM, RoomCmd.LeaveRoom, {}, RoomCmd.LeaveRoomResult);
  expect(left.result?.code).toBe(0);
  // Once the table is left, the gate sends the player to the hall again.
  expect(gateLogin(server, time, login).targetServerInfo?.type).toBe(1);
});

// Room 3001 asks for at least 2,000 beans: one less gives 10001, too few. Room 1001 still takes
// 1,500,000, while 1,500,001 are too many for 4001, which gives 10002. Nine billion, more than 32
// bits can hold, must pass through unharmed. A room that does not exist gives the plain failure,
// 400.
test.each([
  { money: 1_999, roomId: 3001, code: 10001 },
  { money: 2_000, roomId: 3001, code: 0 },
  { money: 1_500_000, roomId: 1001, code: 0 },
  { money: 1_500_001, roomId: 4001, code: 10002 },
  { money: 9_000_000_000, roomId: 3007, code: 0 },
  { money: 50_000, roomId: 3099, code: 400 },
])('$money beans, room $roomId: $code', ({ money, roomId, code }) => {
  const { server, time } = startServer({ money });
  const { hall } = enterHall(server, time);
  const { result } = hall.ask(CmdType.CHOOSE_ROOM, ChooseRoom, { roomId }, ChooseRoomResult);
  expect(result?.code).toBe(code);
});

describe('logging in', () => {
  test('a repeated gate login is the same login', () => {
    const { server, time } = startServer();
    const { username, token } = newPlayer(server, time);
    const gate = new TestLink(server, time, '/gate');
    const first = gate.ask(LoginCmdType.GATE_LOGIN, GateLogin, { username, token }, GateLoginResult);
    const second = gate.ask(LoginCmdType.GATE_LOGIN, GateLogin, { username, token }, GateLoginResult);
    expect(second).toEqual(first);
    // The gate keeps the token it was shown. A new one would lock out a client that sent its login
    // twice and kept the first answer.
    expect(first.token).toBe(token);
  });

  test('a second page takes over from the first, which comes back only by the gate', () => {
    const { server, time } = startServer();
    const login = newPlayer(server, time);
    /** The link's path and query, as the gate names it. */
    const comeBy = ({ targetServerInfo }: typeof login) => {
      const hall = new TestLink(server, time, targetServerInfo?.url.replace('ws://localhost', '') ?? '');
      const answer = hall.ask(LoginCmdType.HALL_LOGIN, HallLogin, login, HallLoginResult);
      return { hall, code: answer.result?.code };
    };
    const first = comeBy(login);
    const second = gateLogin(server, time, login);
    // The code was read when the first page came in, but `closed` is read now, after the second
    // gate login has shut that page's link.
    expect([first.code, first.hall.closed]).toEqual([0, true]);
    // The order matters. The newest gate login opens the hall, the older one is refused, and that
    // refused try must not spoil the newest, which works once more.
    expect([comeBy(second).code, comeBy(login).code, comeBy(second).code]).toEqual([0, 400, 0]);
    expect(comeBy(gateLogin(server, time, login)).code).toBe(0);
    // The gate login just above has made `second` the older one, so the same address that worked
    // twice is now refused.
    expect(comeBy(second).code).toBe(400);
  });

  // The name and token are valid here. They are refused because the link already belongs to
  // somebody else.
  test('a link stays with its player', () => {
    const { server, time } = startServer();
    const { hall } = enterHall(server, time);
    const { username, token } = newPlayer(server, time);
    const answer = hall.ask(LoginCmdType.HALL_LOGIN, HallLogin, { username, token }, HallLoginResult);
    expect(answer.result?.code).toBe(400);
  });

  test.each([
    ['a wrong token', (username: string) => ({ username, token: 'wrong' })],
    ['no token', (username: string) => ({ username, token: '' })],
    ['an unknown name', (_: string, token: string) => ({ username: 'u1', token })],
  ])('%s is refused everywhere', (_, credentials) => {
    const { server, time } = startServer();
    const { username, token } = newPlayer(server, time);
    const login = credentials(username, token);
    expect(gateLogin(server, time, login).result?.code).toBe(400);
    const hall = new TestLink(server, time, '/hall');
    const refused = hall.ask(LoginCmdType.HALL_LOGIN, HallLogin, login, HallLoginResult);
    expect(refused.result?.code).toBe(400);
    expect(refused.user).toBeUndefined();
    // A failed login leaves the link open but without an account, so whatever else is asked on it
    // is refused too.
    const chosen = hall.ask(CmdType.CHOOSE_ROOM, ChooseRoom, { roomId: 3001 }, ChooseRoomResult);
    expect(chosen.result?.code).toBe(400);
  });
});

describe('requests that cannot be answered', () => {
  // A known code without a handler is refused under its own answer code, which is the request's
  // code + 1. An unknown code has no such answer, so the general failure ends the waiting. A card
  // played from the hall is dropped in silence, because the client waits for no answer to it.
  test.each([
    [
      'of a feature that does not exist yet',
      CmdType.GET_USER_LAI_ZI_CARD_INFO,
      CmdType.GET_USER_LAI_ZI_CARD_INFO + 1,
    ],
    ['with an unknown code', 12345, CmdType.HANDLE_CMD_FAIL],
    ['that nobody waits for', CmdType.PLAY_CARD, undefined],
  ])('%s', (_, code, answer) => {
    const { server, time } = startServer();
    const { hall } = enterHall(server, time);
    // Clears away the answers to the login, so that the first packet found below belongs to this
    // request.
    hall.frames.length = 0;
    // Any message without fields will do, as none of these requests gets as far as having its
    // content decoded.
    hall.send(code, RoomCmd.LeaveRoom);
    expect(hall.frames.flat()[0]?.type).toBe(answer);
    if (code === CmdType.GET_USER_LAI_ZI_CARD_INFO) {
      // The result is the first field of every answer, so this type can read the refusal of any
      // request.
      expect(hall.last(code + 1, HallCmd.LeavePlayModeResult).result?.msg).toBe('功能暂未开放');
    }
  });

  test('content that does not decode ends all waits of the client', () => {
    const { server, time } = startServer();
    const { hall } = enterHall(server, time);
    // Both bytes announce that another one follows, so the content breaks off in the middle of a
    // number. The packet around it is sound, and the server still learns the code.
    const broken = { type: CmdType.CHOOSE_ROOM, content: new Uint8Array([0xff, 0xff]) };
    hall.link.send(deflateSync(Cmd.Packet.toBinary(broken)));
    time.step(0);
    expect(hall.last(CmdType.HANDLE_CMD_FAIL, SharedCmd.HandleCmdFail).errorMsg).not.toBe('');
  });

  test('a refusal that has no answer is told all the same, and is no fault of the server', () => {
    const lines: string[] = [];
    const refuse = () => {
      throw new Refusal('操作太快了');
    };
    // Features from the settings are merged after the server's own, so their handlers win over
    // those of built-in features with the same code.
    const features = [{ requests: { [CmdType.READY]: silent(RoomCmd.Ready, refuse) } }];
    const { server, time } = startServer({ features, print: (line) => lines.push(line) });
    const { hall } = enterHall(server, time);
    hall.send(CmdType.READY, RoomCmd.Ready);
    expect(hall.last(CmdType.HANDLE_CMD_FAIL, SharedCmd.HandleCmdFail).errorMsg).toBe('操作太快了');
    // A `Refusal` is meant for the player, so its text is passed on as it is and nothing is
    // printed. Other errors print a line, except a failed save.
    expect(lines).toEqual([]);
  });

  // The first two fail to unpack, the third unpacks to bytes that are no packet, and the last is a
  // small frame that would swell to 50 million bytes. Each costs one printed line and gets no
  // answer, since without a code there is nothing to answer to.
  test.each([
    ['no zlib stream', new Uint8Array([1, 2, 3])],
    ['nothing at all', new Uint8Array()],
    ['no packet inside', deflateSync(new Uint8Array(100).fill(255))],
    ['a bomb', deflateSync(new Uint8Array(50_000_000))],
  ])('a frame with %s is dropped and the link stays', (_, frame) => {
    const lines: string[] = [];
    const { server, time } = startServer({ print: (line) => lines.push(line) });
    const { hall } = enterHall(server, time);
    hall.frames.length = 0;
    hall.link.send(frame);
    time.step(0);
    expect(hall.frames).toEqual([]);
    expect(lines).toHaveLength(1);
    // The heartbeat shows that the link still works after the bad frame. Its answer is one frame
    // with a single packet, hence the two brackets below.
    hall.link.send(deflateSync(Cmd.Packet.toBinary({ type: CmdType.HEARTBEAT_REQUEST })));
    time.step(0);
    expect(hall.frames).toEqual([[{ type: CmdType.HEARTBEAT_RESPONSE }]]);
  });
});

test('failures can be ordered for tests', () => {
  const { server, time } = startServer({
    fail: {
      [CmdType.CHOOSE_ROOM]: { result: 400, msg: '房间已满', times: 1 },
      [CmdType.LEAVE_PLAY_MODE]: { how: 'silent' },
      [CmdType.REFRESH_USER_ACCESSIBLE_INFO]: { how: 'close' },
    },
  });
  const { hall } = enterHall(server, time);
  // The ordered failure counts down with `times: 1`, so the first call gets it and the second
  // reaches the real handler.
  const choose = () => hall.ask(CmdType.CHOOSE_ROOM, ChooseRoom, { roomId: 3001 }, ChooseRoomResult).result;
  expect(choose()).toEqual({ code: 400, msg: '房间已满' });
  expect(choose()?.code).toBe(0);
  hall.frames.length = 0;
  hall.send(CmdType.LEAVE_PLAY_MODE, HallCmd.LeavePlayMode);
  expect(hall.frames).toEqual([]);
  hall.send(CmdType.REFRESH_USER_ACCESSIBLE_INFO, HallCmd.LeavePlayMode);
  expect(hall.closed).toBe(true);
});

test('beans are never owed, and all of them are accounted for', () => {
  const { server, time } = startServer();
  const { account } = enterHall(server, time);
  const { account: other } = enterHall(server, time);
  // One bean more than the 50,000 a new player has. The payment must throw and change nothing, or
  // the sums below would not come out.
  expect(() => server.accounts.pay(account, -50_001, 'ticket')).toThrow(RangeError);
  // `NaN` is neither below nor above any number, so a mere comparison with zero would let it
  // through and ruin the balance.
  expect(() => server.accounts.pay(account, Number.NaN, 'ticket')).toThrow(RangeError);
  server.accounts.pay(account, -200, 'ticket');
  expect(account.money).toBe(49_800);
  // The flows include the beans that players start with: 50,000 + 50,000 - 200 = 99,800, which is
  // what both accounts hold together.
  const moved = [...server.accounts.flows.values()].reduce((sum, amount) => sum + amount, 0);
  expect(account.money + other.money).toBe(moved);
});

// Each seed gets a fresh server, so the names depend on the seed alone and not on who registered
// before.
test('the same seed makes the same players', () => {
  const names = [1, 1, 2].map((seed) => {
    const { server, time } = startServer({ seed });
    return enterHall(server, time).account.username;
  });
  expect(names[0]).toBe(names[1]);
  expect(names[0]).not.toBe(names[2]);
});

// Registers directly, without links, as only the choice of names matters. With so many players,
// names drawn at random would be likely to repeat if nothing prevented it.
test('no two players have the same name, however many come', () => {
  const { accounts } = startServer().server;
  for (let i = 0; i < 1500; i++) accounts.register();
  expect(new Set(accounts.all.map(({ nickname }) => nickname)).size).toBe(1500);
});
