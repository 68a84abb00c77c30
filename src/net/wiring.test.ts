/*
 * Checks that the tables of containers and dispatchers fit together, and how a packet travels
 * through them: from the router's queue to a dispatcher, into a container, and on to the handlers.
 * Packets are queued with `receive` and move when `step` runs a frame. Results are read from the
 * containers, whose timestamp stays 0 until something is written.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { DataEnum } from '../core/enums/DataEnum';
import { LoginDataKey } from '../core/enums/LoginDataKey';
import { onContainedError } from '../engine';
import { CmdType } from './CmdType';
import { LoginCmdType } from './LoginCmdType';
import { type Cmd, GateCmd, HallCmd, RoomCmd, SharedCmd, UnreceivedCmd } from './messages';
import { ServerType } from './ServerType';
import { startNetwork } from './testing';
import { createContainers } from './wiring/containers';
import { createDispatchers } from './wiring/dispatchers';

let net: ReturnType<typeof startNetwork>;
const contained = vi.fn();
beforeEach(() => {
  net = startNetwork();
  // `mockClear` returns the mock itself, so the one function is registered again for each test
  // with its calls emptied.
  onContainedError(contained.mockClear());
});

const container = (key: string) => net.app.dataRep.getContainer(key);
const kicked = (msg: string): Cmd.Packet => ({
  type: CmdType.PUSH_KICK_OUT_MSG,
  content: RoomCmd.PushKickOutMsg.toBinary({ msg, type: 0 }),
});
const lastWords = () => container(DataEnum.PUSH_KICK_OUT_MSG)?.read();

describe('the wiring', () => {
  it('has one container for each key, one dispatcher for each code, and hears all that servers send', () => {
    const keys = createContainers().map(({ dataKey }) => dataKey);
    const codes = createDispatchers().map(({ cmdType }) => cmdType);
    // A set drops repeats and keeps the order, so the two lists are equal just when no key occurs
    // twice.
    expect(keys).toEqual([...new Set(keys)]);
    expect(codes).toEqual([...new Set(codes)]);
    expect(console.error).not.toHaveBeenCalled();
    // The pattern takes names that begin with PUSH or end in _RESULT. A new code of that kind
    // without a dispatcher makes this test fail, until it is wired or added to the exceptions
    // below, in the order in which `CmdType` has them.
    const unheard = Object.entries<number>(CmdType)
      .filter(([name, code]) => /^PUSH|_RESULT$/.test(name) && !codes.includes(code))
      .map(([name]) => name);
    const neverSent = ['USE_CRIT_CARD_RESULT', 'PUSH_RECHARGE_ITEM', 'ENTER_ROOM_RESULT', 'PUSH_BROADCAST'];
    expect(unheard).toEqual(neverSent);
  });

  it('stores answers whose container is named otherwise', () => {
    net.receive(
      { type: CmdType.GET_DAILY_GIFT_INFO_RESULT, content: HallCmd.GetDailyGiftResult.toBinary({}) },
      {
        type: CmdType.GET_UNRECEIVE_PROPS_RESULT,
        content: UnreceivedCmd.GetUnreceivedPropsResult.toBinary(
          UnreceivedCmd.GetUnreceivedPropsResult.create({ result: { code: 0 } }),
        ),
      },
    );
    net.step();
    // `step` moves the clock before it dispatches, so a write made in this frame carries the time
    // that the host still shows.
    expect(container(DataEnum.GET_DAILY_GIFT_RESULT)?.timestamp).toBe(net.host.now());
    expect(container(DataEnum.ACQ_UNRECEIVED_PROPS_RESULT)?.timestamp).toBe(net.host.now());
  });
});

describe('the router', () => {
  it('takes up one group in a frame', () => {
    // The two calls make two groups. A container holds one value, so if both were taken up in one
    // frame, the first message would be overwritten before anyone could read it.
    net.receive(kicked('first'));
    net.receive(kicked('second'));
    net.step();
    expect(lastWords()).toMatchObject({ msg: 'first' });
    expect(net.app.cmdRouter.lastResponseTime).toBe(net.host.now());
    net.step();
    expect(lastWords()).toMatchObject({ msg: 'second' });
  });

  it('goes on behind packets that nobody knows, that are broken or whose dispatcher fails', () => {
    // `JSON.parse('{')` throws, which makes this a dispatcher that fails. `initDispatchers` adds
    // to those already there: the last packet still finds its own.
    const failing = { cmdType: 99_999, dispatch: () => JSON.parse('{') };
    net.app.cmdRouter.initDispatchers([failing]);
    // The broken content announces a field of 99 bytes and has one. All four packets share a
    // group, so the last arrives only if none of the others ends the loop.
    net.receive(
      { type: 12_345 },
      { type: CmdType.EVENT_RECORD_MSG, content: Uint8Array.of(0x0a, 99, 1) },
      { type: 99_999 },
      kicked('the last'),
    );
    net.step();
    expect(lastWords()).toMatchObject({ msg: 'the last' });
    expect(container(DataEnum.EVENT_RECORD_MSG)?.timestamp).toBe(0);
    // Just the dispatcher that threw is reported here; the unknown code and the unreadable content
    // do not come through this channel.
    expect(contained).toHaveBeenCalledTimes(1);
  });

  it('notes a heartbeat and stores nothing', () => {
    net.receive({ type: CmdType.HEARTBEAT_RESPONSE });
    net.step();
    expect(net.app.cmdRouter.lastResponseTime).toBe(net.host.now());
    expect(container(DataEnum.HEARTBEAT_RESPONSE)?.timestamp).toBe(0);
  });
});

describe('the handlers', () => {
  const failure = (errorMsg: string): Cmd.Packet => ({
    type: CmdType.HANDLE_CMD_FAIL,
    content: SharedCmd.HandleCmdFail.toBinary({ errorMsg }),
  });

  it('hear of a message once, and each even when one before it fails', () => {
    const later = { update: vi.fn() };
    // The empty entry must be skipped. `later` runs behind the handler that shows the toast.
    net.app.cmdHandlerManager.initAllHandler([null, later]);
    const toast = vi.mocked(net.app.uiMgr.showToast).mockImplementation(() => JSON.parse('{'));
    net.receive(failure('服务器繁忙'));
    net.step();
    net.step();
    // One toast in two frames: the message counts as heard even though its handler threw. `later`
    // still ran in both frames.
    expect(toast.mock.calls).toEqual([['服务器繁忙']]);
    expect(contained).toHaveBeenCalledTimes(1);
    expect(later.update).toHaveBeenCalledTimes(2);
  });

  it('do not hear of a message that was taken away', () => {
    net.receive(failure('服务器繁忙'));
    net.step();
    // Clearing changes the container too, and that change must not pass for a new message.
    net.app.dataRep.clearContainer(DataEnum.HANDLE_CMD_FAIL);
    net.step();
    expect(net.app.uiMgr.showToast).toHaveBeenCalledTimes(1);
  });
});

it('keeps the session token out of every log line', () => {
  const token = 'f00dfeed';
  const result = GateCmd.GateLoginResult.create({ result: { code: 0 }, username: 'li', token });
  const content = GateCmd.GateLoginResult.toBinary(result);
  net.receive({ type: LoginCmdType.GATE_LOGIN_RESULT, content });
  net.step();
  const { loginCmdBuilder, networkManager } = net.app;
  networkManager.connect(ServerType.Hall, 'ws://hall');
  // The hall link was never opened, so these sends also go through the path that logs an error.
  networkManager.send(loginCmdBuilder.createHallLogin('li', token));
  networkManager.send(loginCmdBuilder.createRoomLogin('li', 0, token, null));
  networkManager.send(loginCmdBuilder.createGateLogin('li', token, 0, null, '3.3', {}, null));

  const { log, info, warn, error } = console;
  const lines = [log, info, warn, error].flatMap((write) => vi.mocked(write).mock.calls);
  // Without enough log lines the next check would prove nothing, as an empty log contains no token
  // either.
  expect(lines.length).toBeGreaterThan(5);
  expect(JSON.stringify(lines)).not.toContain(token);
  // The token has to be missing from the log alone: the containers must still hold it in full,
  // since later logins are built with it.
  expect(container(LoginDataKey.GATE_LOGIN_RESULT)?.read()).toMatchObject({ token });
  expect(container(LoginDataKey.LOGIN_INFO)?.read()).toMatchObject({ username: 'li', token });
});
