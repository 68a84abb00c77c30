import { beforeEach, expect, test, vi } from 'vitest';
import { updateLoginInfo } from '../../core/data/session';
import { DataEnum } from '../../core/enums/DataEnum';
import { host } from '../../engine';
import type { Cmd, UnreceivedCmd } from '../../net/messages';
import { startNetwork } from '../../net/testing';
import { RewardCmdHelper } from './RewardCmdHelper';

let net: ReturnType<typeof startNetwork>;
let helper: RewardCmdHelper;
/** Seconds at which a claim went out, and which. */
let sent: Array<[number, number]>;
let shown: string[];
/**
 * The app holds this same object, so a test that changes it changes what `isLoggedIn` sees at the
 * next frame.
 */
let login: { loginHallOk: boolean };

beforeEach(() => {
  net = startNetwork();
  helper = new RewardCmdHelper();
  sent = [];
  shown = [];
  login = { loginHallOk: true };
  const start = host.now();
  Object.assign(net.app, {
    loginManager: login,
    networkManager: {
      isNetWorkConnected: true,
      send: (packet: Cmd.Packet) => sent.push([(host.now() - start) / 1000, packet.content?.[0] ?? 0]),
    },
    queueDialogHelper: {
      showAcqUnreceivedDialogByList(
        grants: UnreceivedCmd.UnreceivedProps[],
        _: boolean,
        onConfirm: () => void,
      ) {
        shown.push(...grants.map(({ id }) => id));
        // Confirms at once, so the claim's callback runs as soon as its goods are shown.
        onConfirm();
      },
    },
  });
});

/**
 * The id is the whole content, so `requestOf` tells claims 1 and 2 apart as `1:1` and `1:2`.
 */
const claim = (id: number): Cmd.Packet => ({ type: 1, content: Uint8Array.of(id) });

/**
 * The usual frame stays below `LONGEST_FRAME`, so it counts in full.
 */
function run(seconds: number, frame = 0.016): void {
  for (let time = 0; time < seconds; time += frame) {
    net.step(frame);
    helper.update(frame);
  }
}

const answer = (id: string) =>
  net.app.dataRep
    .getContainer(DataEnum.ACQ_BONUS_AWARD_RESULT)
    ?.write({ result: { code: 0, msg: '' }, unreceivedProps: { id } } as never, host.now());

const add = (id: number) => {
  const callback = vi.fn();
  helper.addCmd(claim(id), DataEnum.ACQ_BONUS_AWARD_RESULT, callback);
  return callback;
};

// The timer starts at 1.4 and reaches 1.5 with the seventh frame, at 0.112 seconds; each further
// round takes 94 frames, or 1.504 seconds.
test('a claim goes out soon, and again until it is answered', () => {
  const callback = add(1);
  run(4);
  expect(sent.map(([time]) => Math.round(time * 10) / 10)).toEqual([0.1, 1.6, 3.1]);
  answer('a');
  run(10);
  expect([sent.length, shown, callback.mock.calls.length]).toEqual([3, ['a'], 1]);
});

test('slow frames count little, so that a page that was hidden does not send in a hurry', () => {
  add(1);
  run(8.5, 0.1);
  expect(sent.map(([time]) => Math.round(time * 10) / 10)).toEqual([0.5, 8]);
});

// Without a login every update sets the timer to its limit, so the first frame after the login
// sends.
test('nothing goes out before the player is logged in', () => {
  login.loginHallOk = false;
  add(1);
  run(3);
  expect(sent).toEqual([]);
  login.loginHallOk = true;
  run(0.02);
  expect(sent).toHaveLength(1);
});

test('a claim goes out again as soon as a broken link is there again', () => {
  add(1);
  run(0.2);
  login.loginHallOk = false;
  run(0.2);
  login.loginHallOk = true;
  run(0.02);
  expect(sent).toHaveLength(2);
});

test('a claim that has waited for a login is not made for another player', () => {
  login.loginHallOk = false;
  add(1);
  updateLoginInfo({ username: 'another' });
  login.loginHallOk = true;
  run(3);
  expect(sent).toEqual([]);
});

// Claim 1 went out twice, which leaves one echo of grant `a`. Claim 2 is another request, so that
// copy is used up on it and it waits on for `b`.
test('claims that share an answer go one after the other, and a late copy of an answer counts for none', () => {
  const [first, second] = [add(1), add(2)];
  run(2);
  answer('a');
  run(0.1);
  expect([first.mock.calls.length, second.mock.calls.length]).toEqual([1, 0]);
  run(1.5);
  expect(sent.map(([, id]) => id)).toEqual([1, 1, 2]);
  // The first claim went out twice, so its answer comes twice.
  answer('a');
  run(2);
  expect([second.mock.calls.length, shown]).toEqual([0, ['a']]);
  answer('b');
  run(0.1);
  expect([second.mock.calls.length, shown]).toEqual([1, ['a', 'b']]);
});

// A refusal brings no goods, so the callback gets it without a dialog.
test('a refused claim is dropped, and its answer handed on', () => {
  const callback = add(1);
  run(0.2);
  net.app.dataRep.getContainer(DataEnum.HANDLE_CMD_FAIL)?.write({} as never, host.now() + 1);
  run(3);
  expect([sent.length, callback.mock.calls]).toEqual([1, [[{ result: { code: 400, msg: '' } }]]]);
});

// Each claim goes out once, so `sendCount - 1` leaves no echo to expect, and the same id counts as
// a new grant.
test('a server that was started anew may give the id of an earlier grant again', () => {
  for (const id of [1, 2]) {
    const callback = add(id);
    run(0.2);
    answer('a');
    run(0.1);
    expect(callback).toHaveBeenCalledOnce();
  }
});
