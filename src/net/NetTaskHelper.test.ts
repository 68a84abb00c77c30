/*
 * Drives NetTaskHelper on a test network and checks which callbacks run, and in which order. The
 * mocked toast and unmask write into the same list as the two callbacks, so one comparison covers
 * mask, messages and results. Packets come in through net.receive and are taken up as net.step
 * lets frames pass.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { DataEnum } from '../core/enums/DataEnum';
import { CmdType } from './CmdType';
import { type Cmd, RoomCmd, SharedCmd } from './messages';
import { NetTaskHelper } from './NetTaskHelper';
import { startNetwork } from './testing';

const KEY = DataEnum.READY_RESULT;
const TIMEOUT = '请求超时！';

let net: ReturnType<typeof startNetwork>;
let calls: string[];
beforeEach(() => {
  net = startNetwork();
  calls = [];
  vi.mocked(net.app.uiMgr.showToast).mockImplementation((text) => calls.push(`toast ${text}`));
  vi.mocked(net.app.uiMgr.hideLoading).mockImplementation(() => calls.push('unmask'));
});

const reply = (code: number, msg = ''): Cmd.Packet => ({
  type: CmdType.READY_RESULT,
  content: RoomCmd.ReadyResult.toBinary({ result: { code, msg } }),
});
const failure: Cmd.Packet = {
  type: CmdType.HANDLE_CMD_FAIL,
  content: SharedCmd.HandleCmdFail.toBinary({ errorMsg: 'busy' }),
};
const onOk = () => calls.push('ok');
const onResult = (message: { result?: SharedCmd.MsgResult } | null) =>
  calls.push(`result ${message?.result?.code ?? null}`);

describe('a wait behind the mask', () => {
  // The wait looks for a failure first: with both packets there, the reply's code 0 is passed over
  // for 400 and onOk stays silent.
  it.each<[string, Cmd.Packet[], string[]]>([
    ['OK', [reply(0)], ['unmask', 'result 0', 'ok']],
    ['a refusal', [reply(10001, '金豆不足')], ['unmask', 'result 10001', 'toast 金豆不足']],
    ['a command that failed', [failure], ['toast busy', 'unmask', 'result 400']],
    ['both at once', [reply(0), failure], ['toast busy', 'unmask', 'result 400']],
    ['no answer', [], [`toast ${TIMEOUT}`, 'unmask', 'result null']],
  ])('ends with %s', (_name, packets, outcome) => {
    NetTaskHelper.executeNetTask(KEY, onOk, onResult);
    expect(net.app.uiMgr.showLoading).toHaveBeenCalledTimes(1);
    if (packets.length > 0) net.receive(...packets);
    for (let i = 0; i < 200; i++) net.step();
    expect(calls).toEqual(outcome);
  });

  it('lasts five seconds of frames; an answer that shows later is late', () => {
    // For 4.8 the reply comes after 47 steps, at 4.7 seconds, and the last two steps end at 4.9,
    // in time. For 5 it comes after 49 steps, at 4.9 seconds, and the wait runs out before it sees
    // it.
    const late = (seconds: number) => {
      calls = [];
      NetTaskHelper.executeNetTask(KEY, onOk);
      for (let i = 0; i < seconds * 10 - 1; i++) net.step(0.1);
      net.receive(reply(0));
      net.step(0.1);
      net.step(0.1);
      return calls;
    };
    expect(late(4.8)).toEqual(['unmask', 'ok']);
    expect(late(5)).toEqual([`toast ${TIMEOUT}`, 'unmask']);
  });
});

it('an answer from before the question does not count', () => {
  net.receive(reply(0), failure);
  net.step();
  // Drops the toast of the earlier failure, so that only what the new wait does is compared.
  calls = [];
  NetTaskHelper.executeNetTask(KEY, onOk, onResult);
  net.step();
  expect(calls).toEqual([]);
});

// Both waits on the answered key call onOk; the one on another key runs its five seconds out and
// gets null, without a toast.
it('one answer ends every wait for it, seen or unseen', () => {
  NetTaskHelper.executeNetTask(KEY, onOk);
  NetTaskHelper.executeNetTaskWithoutLoading(KEY, 5, onOk);
  NetTaskHelper.executeNetTaskWithoutLoading(DataEnum.LEAVE_ROOM_RESULT, 5, onOk, onResult);
  net.receive(reply(0));
  for (let i = 0; i < 200; i++) net.step();
  expect(calls).toEqual(['unmask', 'ok', 'ok', 'result null']);
});

// No task is started without a usable container, so null arrives before any frame has passed.
it.each(['', 'undefined', DataEnum.CLASSIC_MODE_DATA])('a wait for "%s" ends at once', (key) => {
  NetTaskHelper.executeNetTask(key, onOk, onResult);
  expect(calls).toEqual(['result null']);
  expect(net.app.uiMgr.showLoading).not.toHaveBeenCalled();
});
