/*
 * Breaks one step of the login at a time and checks that the player is asked or carried on, and
 * ends up where they should. Faults come from three sides: `fail` makes the server refuse or
 * ignore a command, `breakAddress` answers web requests in the server's place, and `app.host`
 * changes the clock or the platform. A test starts client and server, sets the fault, runs until
 * it shows, often answers the question with `confirm`, and then waits for the hall or the room.
 * `countOf` reads the server's log to tell how many tries were made.
 */
import { beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { createServer, type GameServer } from '../../server/server';
import { type Failure, takeOver } from '../../server/testing';
import { changeToday } from '../../src/core/data/changeToday';
import { updateLoginInfo } from '../../src/core/data/session';
import type { UserDailyData } from '../../src/core/data/UserDailyData';
import { DataEnum } from '../../src/core/enums/DataEnum';
import { LoginDataKey } from '../../src/core/enums/LoginDataKey';
import { SceneEnum } from '../../src/core/enums/SceneEnum';
import { CommonTip } from '../../src/core/ui/tip/CommonTip';
import { PlatformUtil } from '../../src/core/util/PlatformUtil';
import { host, root, scenes } from '../../src/engine';
import { LoadPanel } from '../../src/login/LoadPanel';
import { LoginStateCode } from '../../src/login/LoginStateCode';
import { fetchServerList } from '../../src/login/PipLogic';
import { CmdType } from '../../src/net/CmdType';
import { LoginCmdType } from '../../src/net/LoginCmdType';
import { HallCmd } from '../../src/net/messages';
import { NetTaskHelper } from '../../src/net/NetTaskHelper';
import { ResultCode } from '../../src/net/ResultCode';
import { ServerType } from '../../src/net/ServerType';
import { store, stored } from '../../src/net/store';
import { startSettings } from '../startSettings';
import { leaveTable } from './afterWelcome';
import { press, seen } from './finger';
import { clientTime, linkTo } from './memorySocket';
import { startTogether } from './startTogether';

type Together = Awaited<ReturnType<typeof startTogether>>;

const isIn = (scene: string) => () => scenes.current === scene;
const isLoggedIn = () => appContext.loginManager.loginHallOk;
/**
 * Tips that are in the tree but hidden are passed over, so this is undefined while no question
 * shows.
 */
const tip = () => root.getComponentsInChildren(CommonTip).find(({ node }) => node.activeInHierarchy);

/** How often the client has asked the server for something. */
const countOf = ({ server }: Together, code: number) =>
  server.log.filter((entry) => entry.from === 'client' && entry.code === code).length;

/** Answers requests to addresses with the given part in the server's place. */
function breakAddress(part: string, answer: () => Promise<Response>) {
  // This is the fetch in place at the time of the call, so the fault has to be set after
  // `startTogether` if it is to lie on top of what the start has set up.
  const working = fetch;
  // The answer is a function because the body of a Response can be read only once; each try needs
  // a new one.
  const broken = vi.fn(answer);
  vi.stubGlobal('fetch', (input: RequestInfo | URL, init?: RequestInit) => {
    const address = input instanceof Request ? input.url : String(input);
    // Just the requests that match reach the mock, so `calls` counts tries at this address and no
    // others.
    return address.includes(part) ? broken() : working(input, init);
  });
  return { calls: () => broken.mock.calls.length, mend: () => vi.stubGlobal('fetch', working) };
}

/**
 * The account is registered with the server itself, so a client that is handed this login can get
 * in with it.
 */
function newLogin({ accounts }: GameServer) {
  const account = accounts.register();
  return { username: account.username, token: accounts.addToken(account) };
}

/** Another page has got a new guest. */
function storeGuest(server: GameServer): string {
  const login = newLogin(server);
  appContext.sdk.setStorageSync('login_info', JSON.stringify(login));
  return login.username;
}

const NO_ANSWER = '您已断开连接，请检查网络后重试！';

/** Waits for the question, and says yes to it. */
async function confirm({ app }: Together, title: string, message?: string) {
  // A step may be tried three times before the question shows, so this wait is longer than the
  // usual 20.
  expect(await app.run(40, () => Boolean(tip()))).toBe(true);
  expect(tip()?.title?.string).toBe(title);
  if (message) expect(tip()?.msg.string).toBe(message);
  // The click does nothing when there is no tip; the first check is what makes a missing question
  // fail.
  tip()?.clickConfirm();
}

describe('a start that fails asks the player, and gets to the hall once the cause is gone', () => {
  it('without a server list', async () => {
    const together = await startTogether();
    const list = breakAddress('pip.txt', async () => new Response('busy', { status: 503 }));
    // The start of the game asks first, and the login goes on from there.
    fetchServerList();
    await confirm(together, '资源加载失败');
    // Three tries are made before the player is asked. The yes has been given by now, so the login
    // goes on by itself once the list is mended.
    expect(list.calls()).toBe(3);
    list.mend();
    expect(await together.app.run(20, isIn(SceneEnum.HALL))).toBe(true);
  });

  it('without an authentication service, on a host that has no login of its own', async () => {
    const together = await startTogether();
    // The HTTP status is fine and the refusal is in the body, which is where the message of the
    // tip comes from.
    const service = breakAddress('/auth/login', async () =>
      Response.json({ result: 400, errorMsg: '维护中' }),
    );
    await confirm(together, '登录超时', '维护中');
    // The login has stopped before the gate, so no link to it may be open yet.
    expect(appContext.networkManager.connected(ServerType.Gate)).toBe(false);
    service.mend();
    expect(await together.app.run(20, isIn(SceneEnum.HALL))).toBe(true);
  });

  // The failure wears off after the given number of times, which lets the try after the question
  // succeed.
  const always = (code: number, failure: Failure, times: number) => ({
    fail: { [code]: { ...failure, times } },
  });

  it.each([
    ['登录门服务器失败', LoginCmdType.GATE_LOGIN, { result: 400, msg: '维护中' }],
    ['登录门服务器失败', LoginCmdType.GATE_LOGIN, { how: 'silent' }],
    ['登录大厅服务器失败', LoginCmdType.HALL_LOGIN, { result: 400, msg: '维护中' }],
    ['登录大厅服务器失败', LoginCmdType.HALL_LOGIN, { how: 'silent' }],
  ] satisfies Array<[string, number, Failure]>)('%s: %i %o', async (title, code, failure) => {
    // A refused gate login is taken for a forgotten player, who starts over twice.
    const times = 'how' in failure || code === LoginCmdType.GATE_LOGIN ? 3 : 1;
    const together = await startTogether(always(code, failure, times));
    // A refusal brings its own message along, while silence has none and gets the general one.
    await confirm(together, title, 'msg' in failure ? failure.msg : NO_ANSWER);
    // With silence, times is 3: three requests are lost, the player is asked, and the fourth is
    // answered. A hall login refused with 400 is not repeated, so there the question comes after
    // one request and the second gets through.
    expect(countOf(together, code)).toBe(times);
    expect(await together.app.run(20, isIn(SceneEnum.HALL))).toBe(true);
  });
});

describe('a player in the hall', () => {
  // `enterHall` sets this. The tests that start a game of their own must use that one, as this
  // would still hold the game of an earlier test.
  let together: Together;

  async function enterHall(fail: Record<number, Failure> = {}) {
    together = await startTogether({ fail });
    expect(await together.app.run(20, isIn(SceneEnum.HALL))).toBe(true);
  }

  const chooseRoom = () => appContext.networkManager.send(appContext.cmdBuilder.createChooseRoom(3001));

  it.each([400, 12_345])('who is refused by a room with %i can go on playing there', async (result) => {
    await enterHall({ [LoginCmdType.ROOM_LOGIN]: { result, msg: '房间已满', times: 1 } });
    const { app } = together;
    chooseRoom();
    // The hall login still holds when the room is chosen. Waiting until the server has seen the
    // room login keeps the next check from passing on that old state.
    await app.run(5, () => countOf(together, LoginCmdType.ROOM_LOGIN) > 0);
    expect(await app.run(5, isLoggedIn)).toBe(true);

    const { cmdBuilder, networkManager } = appContext;
    const answered = vi.fn();
    networkManager.send(cmdBuilder.createChoosePlayMode(3));
    NetTaskHelper.executeNetTask(DataEnum.CHOOSE_PLAY_MODE_RESULT, null, answered);
    await app.run(1);
    // A proper answer to a hall command shows that the link works again, and not just that the
    // flag is set.
    expect(answered).toHaveBeenCalledWith(expect.objectContaining({ result: { code: 0, msg: '' } }));
    expect(tip()).toBeUndefined();
  });

  it('does not take an invitation that failed along to the next room', async () => {
    // Three silent answers use up the tries for one room login, so the question comes after the
    // third.
    await enterHall({ [LoginCmdType.ROOM_LOGIN]: { how: 'silent', times: 3 } });
    const launch = appContext.sdk.getPlatformTempData();
    if (launch) launch.inviteCode = '123456';
    chooseRoom();
    await confirm(together, '登录房间服务器失败');
    // The code has to be gone before another room is chosen, or it would be sent along there too.
    expect(launch?.inviteCode).toBeNull();
  });

  // No number, a fraction, a negative, and thirty nines, which is beyond both safe integers and 64
  // bits.
  it.each(['abc', '1.5', '-3', '9'.repeat(30)])(
    'is not held up by an invitation to %s',
    async (inviteCode) => {
      await enterHall();
      // The present time goes with the code, so that the invitation does not count as an old one.
      Object.assign(appContext.sdk.getPlatformTempData() ?? {}, { inviteCode, timestamp: host.now() });
      await together.app.run(1);
      chooseRoom();
      expect(await together.app.run(10, isIn(SceneEnum.ROOM))).toBe(true);
      expect(together.app.errors).toEqual([]);
    },
  );

  it('who closes the account is a new player, and still hears the music', async () => {
    await enterHall();
    const { app } = together;
    const name = appContext.userHelper.myUserName;
    // Two entries with different fates: the host's player outlives the closing of the account, the
    // debug switch does not.
    appContext.sdk.setStorageSync('host_player', 'li');
    appContext.sdk.setStorageSync('debugMode', true);
    // Set beforehand, so that the false at the end can come only from a reset.
    changeToday((today) => {
      today.hasBuyDailyRechargeGift = true;
    });
    const closed = HallCmd.CloseAccountResult.toBinary({ result: { code: 0, msg: '' } });
    // The result goes straight into the router as if it had arrived, so the server has not been
    // asked to close anything.
    appContext.cmdRouter.offerReadCmd({ packet: [{ type: CmdType.CLOSE_ACCOUNT_RESULT, content: closed }] });
    // The logout comes first; without this wait the old login would count as the new one.
    await app.run(5, () => !isLoggedIn());
    expect(await app.run(20, isLoggedIn)).toBe(true);
    expect(appContext.userHelper.myUserName).not.toBe(name);
    const { sdk } = appContext;
    expect(sdk.getStorageSync('user_setting_storage')).toBeTruthy();
    expect(sdk.getStorageSync('host_player')).toBe('li');
    expect(sdk.getStorageSync('debugMode')).toBeUndefined();
    expect(stored<UserDailyData>(DataEnum.USER_DAILY_DATA)?.hasBuyDailyRechargeGift).toBe(false);
  });

  it('stays the same when the storage is emptied, and else comes back as whom another page has stored', async () => {
    await enterHall();
    const { app, server } = together;
    const { sdk, userHelper } = appContext;
    const nextName = async () => {
      // Logs in again on the same page, without a new start of the client.
      appContext.loginManager.startGateLogin();
      // The short run lets the client leave the old login, for which `isLoggedIn` would still be
      // true.
      await app.run(0.1);
      expect(await app.run(20, isLoggedIn)).toBe(true);
      return userHelper.myUserName;
    };
    const name = userHelper.myUserName;
    sdk.removeStorageSync('login_info');
    // With the storage empty, the name can come only from what the page still holds in memory.
    expect(await nextName()).toBe(name);
    const other = storeGuest(server);
    expect(await nextName()).toBe(other);
  });

  it.each(['gameConfig', 'pop-ups'])(
    'gets what %s brings when it comes later than the hall',
    async (name) => {
      const { app } = await startTogether(startSettings());
      // Both files are fetched by address, so a part of the name is enough to hold one back until
      // `mend`.
      const file = breakAddress(name, async () => new Response('busy', { status: 503 }));
      expect(await app.run(20, () => Boolean(seen('QuickStart')))).toBe(true);
      await app.run(1);
      // The hall can be used without the file, but the gift has to wait for it.
      expect(seen('TakeGift')).toBeUndefined();
      file.mend();
      // Nothing is pressed or reloaded here: the client has to ask for the file again by itself.
      expect(await app.run(8, () => Boolean(seen('TakeGift')))).toBe(true);
      // Of friends' rooms, and of props.
      expect([seen('Other'), seen('PropsButton')]).not.toContain(undefined);
    },
  );

  it('gets the welcome gift also when the pop-ups are not there before the way back from a table', async () => {
    const { app } = await startTogether(startSettings());
    const file = breakAddress('gameConfig', async () => new Response('busy', { status: 503 }));
    expect(await app.run(20, () => Boolean(seen('QuickStart')))).toBe(true);
    await app.run(1);
    press('QuickStart');
    expect(await app.run(10, isIn(SceneEnum.ROOM))).toBe(true);
    await leaveTable({ app });
    // Mended only after the way back, so the hall is entered twice without the file before the
    // gift can show.
    file.mend();
    expect(await app.run(15, () => Boolean(seen('TakeGift')))).toBe(true);
  });

  it('sends one heartbeat for each time of silence', async () => {
    await enterHall();
    const before = countOf(together, CmdType.HEARTBEAT_REQUEST);
    await together.app.run(35);
    // The count is exact on purpose: a second timer running beside the first would send about six
    // in the same time.
    expect(countOf(together, CmdType.HEARTBEAT_REQUEST) - before).toBe(3);
  });

  it('has the link made anew when a heartbeat stays unanswered', async () => {
    await enterHall();
    const { app, server } = together;
    await app.run(2);
    const logins = countOf(together, LoginCmdType.HALL_LOGIN);
    // Cables that are cut say nothing: what is sent gets lost, and the link still counts as open.
    const send = vi.spyOn(appContext.networkManager, 'send').mockImplementation(() => {});
    // This copies the number as it is now. It stays the start of the silence even if the router's
    // own value changes later.
    const { lastResponseTime } = appContext.cmdRouter;
    await app.run(12);
    // The clock jumps ahead by an hour in the midst of the silence. The wait is measured in
    // elapsed time, so the link must be given up neither earlier nor later for it.
    app.host.clockAhead = 3_600_000;
    await app.run(20, () => !isLoggedIn());
    const silence = host.elapsed() - lastResponseTime;
    expect(silence).toBeGreaterThanOrEqual(15_000);
    // The limit is 15 seconds, and 200 ms are left for the steps in which the app runs.
    expect(silence).toBeLessThan(15_200);
    // The new login goes out through `send` as well, so the real one has to be back first.
    send.mockRestore();
    expect(await app.run(10, isLoggedIn)).toBe(true);
    expect(countOf(together, LoginCmdType.HALL_LOGIN)).toBe(logins + 1);
    // The heartbeats were lost on the client's side, so the server must not have seen one.
    expect(server.log.some(({ code }) => code === CmdType.HEARTBEAT_REQUEST)).toBe(false);
  });
});

it.each([false, true])(
  'a player who opens the game anew is told so on the old page (at a table: %s)',
  async (isAtTable) => {
    const together = await startTogether();
    const { app, server } = together;
    expect(await app.run(20, isIn(SceneEnum.HALL))).toBe(true);
    if (isAtTable) appContext.networkManager.send(appContext.cmdBuilder.createChooseRoom(3001));
    if (isAtTable) expect(await app.run(20, isIn(SceneEnum.ROOM))).toBe(true);
    // On a fresh server the first account is that of the player who has just come in.
    takeOver(server, server.accounts.all[0]);
    // The question names the link that was lost, which at a table is the one to the room.
    const title = isAtTable ? '登录房间服务器失败' : '登录大厅服务器失败';
    await confirm(together, title, '游戏已在别处打开，重新登录可在此继续');
    // Either login will do, since the way back may lead to the hall or to the table.
    expect(await app.run(20, () => isLoggedIn() || appContext.loginManager.loginRoomOk)).toBe(true);
  },
);

describe('a player who looks away', () => {
  it('just after a heartbeat keeps the link, whose answer has come unread', async () => {
    const together = await startTogether();
    const { app, server } = together;
    expect(await app.run(20, isIn(SceneEnum.HALL))).toBe(true);
    const isAsked = () => server.log.some(({ code }) => code === CmdType.HEARTBEAT_REQUEST);
    // The fine step stops the run right after the server has got the heartbeat, before the client
    // has read the answer.
    expect(await app.run(20, isAsked, 0.001)).toBe(true);
    const logins = countOf(together, LoginCmdType.HALL_LOGIN);
    // Time passes without the app running. Two minutes are far beyond the 15 seconds of silence
    // allowed, so the link survives only if the waiting answer is read before the silence is
    // judged.
    app.host.pass(120_000);
    await app.run(5);
    expect(countOf(together, LoginCmdType.HALL_LOGIN)).toBe(logins);
  });
});

describe('a player at a table', () => {
  let together: Together;

  // Each test below begins at a table, with a client and a server of its own.
  beforeEach(async () => {
    together = await startTogether();
    await together.app.run(20, isIn(SceneEnum.HALL));
    appContext.networkManager.send(appContext.cmdBuilder.createChooseRoom(3001));
    expect(await together.app.run(20, isIn(SceneEnum.ROOM))).toBe(true);
  });

  it('tells at once that they are back from another page, whatever has come meanwhile', async () => {
    await together.app.run(1);
    together.app.host.pass(60_000);
    // Counted after the time has passed but before the app runs again, so the one heartbeat
    // expected is that of the return.
    const beats = countOf(together, CmdType.HEARTBEAT_REQUEST);
    await together.app.run(1);
    expect(countOf(together, CmdType.HEARTBEAT_REQUEST)).toBe(beats + 1);
  });

  it('stays there when the link breaks', async () => {
    const { app, server } = together;
    // Kept to compare by identity: a scene of the same name that was built anew would fail the
    // check below.
    const scene = scenes.node;
    server.crash();
    await app.run(1, () => !appContext.loginManager.loginRoomOk);
    expect(await app.run(10, () => appContext.loginManager.loginRoomOk)).toBe(true);
    expect(scenes.node).toBe(scene);
    // The link to the room is made anew directly; a second gate login would mean that the whole
    // login had started over.
    expect(countOf(together, LoginCmdType.GATE_LOGIN)).toBe(1);
  });

  it('is told that the seat is gone when the server has started anew, and gets to the hall', async () => {
    const { app, server } = together;
    const next = createServer({ scheduler: clientTime, isQuiet: true });
    // The accounts move over but the tables do not, so the player is known and the seat is gone.
    // The clones keep the two servers from changing each other's accounts.
    for (const account of server.accounts.all) next.accounts.restore(structuredClone(account));
    // This has to come before the crash, as the client then opens its next socket to the new
    // server.
    appContext.networkManager.openSocket = linkTo(next);
    server.crash();
    await confirm(together, '登录房间服务器失败', '座位已不再保留，请返回大厅');
    expect(await app.run(20, isIn(SceneEnum.HALL))).toBe(true);
  });

  it('gets straight back to it after loading the page anew', async () => {
    // Until the round begins, who leaves loses the seat.
    await together.app.run(5);
    // A set keeps the order of first entry and drops repeats, so the comparison below also proves
    // that the hall was not passed through. It hides the imported `seen` within this test.
    const seen = new Set<string>();
    const again = await startTogether({}, together);
    await again.app.run(20, () => {
      seen.add(scenes.current);
      return scenes.current === SceneEnum.ROOM;
    });
    expect([...seen]).toEqual([SceneEnum.START, SceneEnum.ROOM]);
  });
});

it('a newcomer goes straight to a first game where no gift waits in the hall', async () => {
  const { app } = await startTogether();
  // Set before the app runs on, so that the login finds the gift switched off when it chooses
  // where to go.
  breakAddress('gameConfig.json', async () => Response.json({ newComerGiftSwitch: false }));
  const seen = new Set<string>();
  await app.run(20, () => {
    seen.add(scenes.current);
    return scenes.current === SceneEnum.ROOM;
  });
  expect([...seen]).toEqual([SceneEnum.START, SceneEnum.ROOM]);
});

it('the bar waits for the first table where the hall has come before the login told of it', async () => {
  const { app } = await startTogether();
  breakAddress('gameConfig.json', async () => Response.json({ newComerGiftSwitch: false }));
  vi.spyOn(appContext.loaderMgr, 'preloadScene').mockImplementation(async (scene) => {
    // The room never finishes loading, while the hall is reported ready at once.
    if (scene !== SceneEnum.HALL) await new Promise(() => {});
  });
  // False is the point here: the bar was still there at every step of the run.
  expect(await app.run(10, () => !LoadPanel.isLoading)).toBe(false);
});

it('a newcomer whom the first table refuses gets to the hall', async () => {
  const { app } = await startTogether({
    fail: { [LoginCmdType.ROOM_LOGIN]: { result: 400, msg: '房间已满', times: 1 } },
  });
  breakAddress('gameConfig.json', async () => Response.json({ newComerGiftSwitch: false }));
  // No question is answered on the way, so the refusal alone has to lead to the hall.
  expect(await app.run(20, isIn(SceneEnum.HALL))).toBe(true);
});

it('an answer that has come behind a hidden page counts, however late it is read', async () => {
  const { app } = await startTogether();
  // Stops while the hall login is still open, so its answer falls into the hidden minute that
  // follows.
  await app.run(20, () => appContext.loginManager.currentStateCode === LoginStateCode.LOGIN_HALL);
  app.host.pass(60_000);
  expect(await app.run(10, isIn(SceneEnum.HALL))).toBe(true);
  // The hall alone would not be enough: a timeout judged before reading the answer would have left
  // a question or a lost login.
  expect([tip(), isLoggedIn()]).toEqual([undefined, true]);
});

it.each([false, true])(
  'a result that a script writes ends the login, in test mode: %s',
  async (isTestModel) => {
    // No number of times is given, and the server leaves the hall login unanswered, so the result
    // can come only from the `store` call below.
    const { app } = await startTogether({ fail: { [LoginCmdType.HALL_LOGIN]: { how: 'silent' } } });
    await app.run(20, () => appContext.loginManager.currentStateCode === LoginStateCode.LOGIN_HALL);
    appContext.isTestModel = isTestModel;
    await app.run(1);
    // Makes sure that the login is still open, or the last check would prove nothing.
    expect(isLoggedIn()).toBe(false);
    store(
      LoginDataKey.HALL_LOGIN_RESULT,
      HallCmd.HallLoginResult.create({ result: { code: ResultCode.OK } }),
    );
    expect(await app.run(1, isLoggedIn)).toBe(true);
  },
);

it('the page of a host asks the player when the server list names no service for its login', async () => {
  const together = await startTogether();
  const isDone = () => Boolean(appContext.configHelper?.getGameConfigData().pipData);
  // The list has to be there before its entry can be taken out; a list that came later would bring
  // the service back.
  await together.app.run(10, isDone);
  PlatformUtil.isQQH5 = true;
  onTestFinished(() => {
    PlatformUtil.isQQH5 = false;
  });
  Object.assign(appContext.configHelper.getGameConfigData().pipData ?? {}, { qqH5Auth: undefined });
  // The step is entered by hand, as the client began its login without the host flag.
  appContext.loginManager.switchToState(LoginStateCode.QQ_H5_AUTH);
  await confirm(together, '登录超时');
});

it('the Android shell waits for a login, and keeps it when the gate does not answer', async () => {
  const together = await startTogether({ fail: { [LoginCmdType.GATE_LOGIN]: { how: 'silent', times: 3 } } });
  const { app, server } = together;
  Object.assign(app.host, { isNative: true, os: 'Android' });
  const isWaiting = () => appContext.loginManager.currentStateCode === LoginStateCode.PHONE_LOGIN;
  await app.run(20, () => !LoadPanel.isLoading);
  // Time goes by after the bar has gone, to show that the client stays in this step and does not
  // make a guest of its own.
  await app.run(3);
  expect(isWaiting()).toBe(true);
  updateLoginInfo(newLogin(server));
  await app.run(0.1);
  expect(isWaiting()).toBe(false);
  await confirm(together, '登录门服务器失败');
  // No second login is handed over, so the client has to use the one it was given before the gate
  // fell silent.
  expect(await app.run(20, isIn(SceneEnum.HALL))).toBe(true);
});

it('two windows that a newcomer opens at once get the same guest', async () => {
  const { app, server } = await startTogether();
  let answer = (_: Response) => {};
  const service = breakAddress('/auth/login', () => new Promise((resolve) => (answer = resolve)));
  await app.run(10, () => service.calls() > 0);
  // The other page stores its guest while this one is still waiting for the service.
  const first = storeGuest(server);
  answer(Response.json({ result: 0, data: { token: 'second', openId: 'second', username: 'second' } }));
  expect(await app.run(20, isIn(SceneEnum.HALL))).toBe(true);
  // The late answer names `second`, but the guest already in the storage wins.
  expect(appContext.userHelper.myUserName).toBe(first);
});

it('a newcomer waits for the answer of a slow line, and asks once', async () => {
  const { app, server } = await startTogether();
  let answer = (_: Response) => {};
  const service = breakAddress('/auth/login', () => new Promise((resolve) => (answer = resolve)));
  // Longer than it takes other steps to give up and ask, and still there must be one request and
  // no tip.
  await app.run(40);
  const login = newLogin(server);
  answer(Response.json({ result: 0, data: { ...login, openId: login.username } }));
  expect(await app.run(20, isIn(SceneEnum.HALL))).toBe(true);
  expect([service.calls(), appContext.userHelper.myUserName, tip()]).toEqual([1, login.username, undefined]);
});

it('the cookie of a player who logs out goes after the late answer that has brought it', async () => {
  const { app } = await startTogether();
  let answer = (_: Response) => {};
  const service = breakAddress('/auth/remember', () => new Promise((resolve) => (answer = resolve)));
  expect(await app.run(20, isIn(SceneEnum.HALL))).toBe(true);
  appContext.loginManager.clearAccountRelogin();
  await app.run(10);
  // The logout has a request of its own to make, but holds it back while the first is open, since
  // the late answer could otherwise set the cookie again.
  expect(service.calls()).toBe(1);
  answer(Response.json({}));
  await app.run(1);
  expect(service.calls()).toBe(2);
});

it('an answer that comes after its step has ended changes nothing', async () => {
  const { app } = await startTogether();
  let answer = (_: Response) => {};
  const service = breakAddress('/auth/login', () => new Promise((resolve) => (answer = resolve)));
  await app.run(10, () => service.calls() > 0);
  // The step is left while its request is still open, so the answer finds the login in another
  // state.
  appContext.loginManager.switchToState(LoginStateCode.LOGIN_FAIL);
  answer(Response.json({ result: 0, data: { token: 'late', openId: 'late', username: 'late' } }));
  await app.run(1);
  expect(appContext.loginManager.currentStateCode).toBe(LoginStateCode.LOGIN_FAIL);
  // The name is checked too, as a late answer could leave the state alone and still store its
  // player.
  expect(appContext.userHelper.myUserName).toBeUndefined();
});
