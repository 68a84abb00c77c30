/*
 * Runs the client's network code against the game server in one process, joined by an in-memory
 * socket and a shared clock. Each test gets a fresh pair, connects to a server type, sends packets
 * and steps frames until the answer has reached the stored data or the router. Time moves when a
 * test steps it, so a wait is a count of frames and not of real seconds.
 */
import { beforeEach, expect, it } from 'vitest';
import { createServer, type GameServer } from '../../server/server';
import { DataEnum } from '../../src/core/enums/DataEnum';
import { LoginDataKey } from '../../src/core/enums/LoginDataKey';
import type { Socket } from '../../src/engine';
import { CmdType } from '../../src/net/CmdType';
import type { HallCmd, RoomCmd } from '../../src/net/messages';
import { NetTaskHelper } from '../../src/net/NetTaskHelper';
import type { Reply } from '../../src/net/ResultCode';
import { ServerType } from '../../src/net/ServerType';
import { serverTime } from '../../src/net/serverTime';
import { startNetwork } from '../../src/net/testing';
import { clientTime, linkTo } from './memorySocket';

let net: ReturnType<typeof startNetwork>;
let server: GameServer;

beforeEach(() => {
  net = startNetwork();
  server = createServer({ seed: 1, scheduler: clientTime });
  net.app.networkManager.openSocket = linkTo(server);
});

/**
 * Gives up after 300 frames, so a missing answer fails the test at the expectation instead of
 * looping on.
 */
const until = (done: () => boolean) => {
  for (let frame = 0; frame < 300 && !done(); frame++) net.step();
  expect(done()).toBe(true);
};

function connect(type: ServerType, url: string | null) {
  net.app.networkManager.connect(type, url);
  until(() => net.app.networkManager.connected(type));
}

/** Sends a request and steps both sides until its answer has come. */
function ask<T extends Reply>(dataKey: string, ...[packet]: Parameters<typeof net.app.networkManager.send>) {
  // undefined means that no answer has come yet, since null can be the answer.
  let answer: T | null | undefined;
  net.app.networkManager.send(packet);
  NetTaskHelper.executeNetTask<T>(dataKey, null, (reply) => {
    answer = reply;
  });
  until(() => answer !== undefined);
  return answer;
}

const stored = <T>(key: string) => net.app.dataRep.getContainer<T>(key)?.read();

it('takes a guest from the gate through the hall to a table', () => {
  const { cmdBuilder, loginCmdBuilder, dataRep } = net.app;
  const account = server.accounts.register();
  const { username } = account;
  const first = server.accounts.addToken(account);

  connect(ServerType.Gate, 'ws://localhost/gate');
  const login = loginCmdBuilder.createGateLogin(username, first, 0, null, '3.3.0.0', {}, null);
  expect(ask(LoginDataKey.GATE_LOGIN_RESULT, login)).toMatchObject({ result: { code: 0 }, isNewUser: true });

  // The hall's address and the token are there once the gate login is answered, and the room's
  // address is read after a room has been chosen, so these steps cannot change places.
  connect(ServerType.Hall, stored(LoginDataKey.HALL_WEB_SOCKET_URL) ?? null);
  const { token } = stored<{ token: string }>(LoginDataKey.LOGIN_INFO) ?? {};
  ask(LoginDataKey.HALL_LOGIN_RESULT, loginCmdBuilder.createHallLogin(username, token));
  expect(stored(DataEnum.USER)).toMatchObject({ username, money: 50_000 });

  ask(DataEnum.CHOOSE_PLAY_MODE_RESULT, cmdBuilder.createChoosePlayMode(3));
  expect(stored<HallCmd.ClassicModeData>(DataEnum.CHOOSE_PLAY_MODE_DATA)?.roomInfo).toHaveLength(7);
  ask(DataEnum.CHOOSE_ROOM_RESULT, cmdBuilder.createChooseRoom(3001));

  connect(ServerType.Room, stored(LoginDataKey.ROOM_WEB_SOCKET_URL) ?? null);
  ask<RoomCmd.RoomLoginResult>(
    LoginDataKey.ROOM_LOGIN_RESULT,
    loginCmdBuilder.createRoomLogin(username, 3001, token, null),
  );
  const seats = () => stored<{ seats: object[] }>(DataEnum.TABLE_WRAPPER)?.seats;
  until(() => Boolean(seats()?.length));
  expect(seats()).toContainEqual(expect.objectContaining({ isMine: true, dir: 1 }));
  expect(dataRep.getContainer(DataEnum.ROOM_CONFIG_DATA)?.read()).toBeTruthy();
});

it('is told of a request that the server does not know', () => {
  connect(ServerType.Hall, 'ws://localhost/hall');
  expect(ask(DataEnum.READY_RESULT, net.app.cmdBuilder.createCmd(12_345))).toMatchObject({
    result: { code: 400 },
  });
  expect(stored(DataEnum.HANDLE_CMD_FAIL)).toEqual({ errorMsg: '未知请求' });
  net.app.networkManager.send({ type: CmdType.HEARTBEAT_REQUEST });
  // Read before the next step, so the answer to this heartbeat cannot have counted yet.
  const { lastResponseTime } = net.app.cmdRouter;
  until(() => net.app.cmdRouter.lastResponseTime > lastResponseTime);
});

it('counts how late each message is that a page gets all at once when it has slept', () => {
  const open = linkTo(server);
  let socket!: Socket;
  // Keeps the socket that the manager opens, so that the test can take over its onmessage.
  net.app.networkManager.openSocket = (url) => {
    socket = open(url);
    return socket;
  };
  const { cmdRouter, networkManager } = net.app;
  connect(ServerType.Hall, 'ws://localhost/hall');
  const beat = () => networkManager.send({ type: CmdType.HEARTBEAT_REQUEST });
  beat();
  until(() => cmdRouter.lastResponseTime > 0);

  // Holds the messages back from the game, as a sleeping page would, until both can be handed over
  // at once.
  const { onmessage } = socket;
  const held: { data: unknown }[] = [];
  socket.onmessage = (event) => held.push(event);
  for (const seconds of [4, 6]) {
    beat();
    // Somebody sets the device's clock right.
    net.host.clockAhead += 3_600_000;
    net.host.pass(seconds * 1000);
  }
  for (const event of held) onmessage?.(event);
  const seen = held.map(() => {
    // A step without time takes in one message, and its lateness must be read before the next one
    // replaces it.
    net.step(0);
    return [Math.round((serverTime() - (cmdRouter.sentAt ?? 0)) / 1000), cmdRouter.isCatchingUp];
  });
  // The first answer waits 4 + 6 = 10 seconds, the second 6. The hour by which the device's clock
  // jumps each time must not show in either.
  expect(seen).toEqual([
    [10, true],
    [6, true],
  ]);
});

it('notices when the server falls over', () => {
  connect(ServerType.Hall, 'ws://localhost/hall');
  server.crash();
  until(() => !net.app.networkManager.isNetWorkConnected);
});
