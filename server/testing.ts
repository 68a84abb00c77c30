import { deflateSync, inflateSync } from 'node:zlib';
import type { IMessageType, PartialMessage } from '@protobuf-ts/runtime';
import { CmdType } from '../src/net/CmdType';
import { LoginCmdType } from '../src/net/LoginCmdType';
import { Cmd, GateCmd, HallCmd, SharedCmd } from '../src/net/messages';
import type { Account } from './accounts';
import { SteppedScheduler } from './clock';
import { type Link, packet } from './links';
import { createServer, type GameServer, refusal } from './server';
import type { Probe, Settings } from './settings';

/** What to do with a request instead of answering it; `times` says how often, always when left out. */
export type Failure = {
  times?: number;
} & (
  | { result: number; msg?: string } // refuse with this code
  | { how: 'silent' | 'fail20' | 'close' } // say nothing, fail every open wait, or cut the link
);

export interface TestSettings extends Settings {
  /** Requests that fail, by code. */
  fail?: Record<number, Failure>;
}

export type WatchedServer = ReturnType<typeof createWatchedServer>;

/** A server whose `log` has the codes of all packets on its links, the newest last. */
export function createWatchedServer({ fail = {}, ...settings }: TestSettings = {}) {
  const failures = structuredClone(fail);
  const log: { time: number; from: 'client' | 'server'; code: number }[] = [];
  const probe: Probe = (from, code, link) => {
    log.push({ time: server.clock.now(), from, code });
    const failure = from === 'client' && failures[code];
    if (!failure || failure.times === 0) return false;
    if (failure.times) failure.times--;
    if ('result' in failure) link.send(refusal(code, failure.result, failure.msg ?? ''));
    else if (failure.how === 'fail20')
      link.send(packet(CmdType.HANDLE_CMD_FAIL, SharedCmd.HandleCmdFail, { errorMsg: '请求失败' }));
    else if (failure.how === 'close') link.end(true);
    return true;
  };
  const server = Object.assign(createServer({ ...settings, probe }), { log });
  return server;
}

/** A server on stepped time: nothing moves until `time.step(ms)`. */
export function startServer(settings: TestSettings = {}) {
  const time = new SteppedScheduler();
  return { time, server: createWatchedServer({ seed: 1, scheduler: time, ...settings }) };
}

/** A client's end of a link that keeps what it receives. */
export class TestLink {
  readonly link: Link;
  /** Frame by frame. */
  readonly frames: Cmd.Packet[][] = [];
  closed = false;
  /** The client is out of reach, and neither end has noticed. */
  isSilent = false;

  constructor(
    readonly server: GameServer,
    readonly time: SteppedScheduler,
    path: string,
  ) {
    this.link = server.connect(path, {
      onFrame: (frame) => this.frames.push(Cmd.PacketGroup.fromBinary(inflateSync(frame)).packet),
      onClose: () => {
        this.closed = true;
      },
      isSilent: () => this.isSilent,
    });
  }

  send<Q extends object>(code: number, type: IMessageType<Q>, fields: PartialMessage<Q> = {}) {
    const packet = { type: code, content: type.toBinary(type.create(fields)) };
    this.link.send(deflateSync(Cmd.Packet.toBinary(packet), { level: 1 }));
    this.time.step(0);
  }

  /** The newest packet of a code, decoded. */
  last<A extends object>(code: number, type: IMessageType<A>) {
    const packet = this.frames
      .flat()
      .filter((packet) => packet.type === code)
      .at(-1);
    if (!packet) throw new Error(`No packet ${code} has come`);
    return type.fromBinary(packet.content ?? new Uint8Array());
  }

  /** Sends a request and returns its answer. */
  ask<Q extends object, A extends object>(
    code: number,
    question: IMessageType<Q>,
    fields: PartialMessage<Q>,
    answer: IMessageType<A>,
  ) {
    this.frames.length = 0;
    this.send(code, question, fields);
    return this.last(code + 1, answer);
  }
}

/** The answer of an HTTP service. */
export function post(server: GameServer, service: string, body: object = {}) {
  return JSON.parse(
    new TextDecoder().decode(server.http('POST', `/api/${service}`, JSON.stringify(body)).body),
  );
}

/** A new guest with a gate login behind it. */
export function newPlayer(server: GameServer, time: SteppedScheduler) {
  return gateLogin(server, time, post(server, 'auth/login').data);
}

export function gateLogin(
  server: GameServer,
  time: SteppedScheduler,
  { username, token }: { username: string; token: string },
) {
  const gate = new TestLink(server, time, '/gate');
  const login = { username, token };
  const answer = gate.ask(LoginCmdType.GATE_LOGIN, GateCmd.GateLogin, login, GateCmd.GateLoginResult);
  gate.link.close();
  return answer;
}

/** Another page of the player passes the gate. */
export function takeOver(server: GameServer, account: Account) {
  const { username } = account;
  const gate = new TestLink(server, new SteppedScheduler(), '/gate');
  const token = server.accounts.addToken(account);
  gate.send(LoginCmdType.GATE_LOGIN, GateCmd.GateLogin, { username, token });
}

/** A new guest in the hall. */
export function enterHall(server: GameServer, time: SteppedScheduler) {
  const { username, token } = newPlayer(server, time);
  const hall = new TestLink(server, time, '/hall');
  hall.ask(LoginCmdType.HALL_LOGIN, HallCmd.HallLogin, { username, token }, HallCmd.HallLoginResult);
  const account = server.accounts.find(username);
  if (!account) throw new Error('The new guest has no account');
  return { hall, username, token, account };
}
