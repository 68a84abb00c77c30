/*
 * Plays whole journeys through the game, with the headless client and the server sharing one
 * clock: the greeting of a newcomer, the way in by a friend's link, the return after a round, and
 * going broke. A test gets its player from a helper, moves time with `app.run` or `host.pass`, and
 * judges by the open dialogs, the current scene and the server's account. An earlier result handed
 * to `inHall` or `follow` loads the page anew against the same server, so what the account has
 * gained or lost carries over. After that, `appContext` and `seen` speak of the new page.
 */
import { describe, expect, it, vi } from 'vitest';
import { DAY, type SteppedScheduler } from '../../server/clock';
import { FriendTable } from '../../server/friends/FriendTable';
import { sendAway } from '../../server/friends/sendAway';
import { joinRoom, openRoom } from '../../server/friends/testing';
import { ruin } from '../../server/room/testing';
import { settle } from '../../server/roundBonus/testing';
import { takeOver } from '../../server/testing';
import { SceneEnum } from '../../src/core/enums/SceneEnum';
import { ServerGameState } from '../../src/core/enums/ServerGameState';
import { scenes } from '../../src/engine';
import type { HeadlessApp } from '../../src/engine/headless';
import { CmdType } from '../../src/net/CmdType';
import { LoginCmdType } from '../../src/net/LoginCmdType';
import { startSettings } from '../startSettings';
import { afterWelcome, atFirstTable, comeBackWith, dialogs, leaveTable } from './afterWelcome';
import { beansOn } from './beansOn';
import { cutAt } from './cutAt';
import { press, reads, seen } from './finger';
import { choose } from './goBroke';
import { inHall } from './inHall';
import { startTogether } from './startTogether';

/**
 * What `openRoom` and `joinRoom` act on: the server and a clock. The tests build the clock from
 * `app.host.pass` alone, hence the casts to `SteppedScheduler`; stepping it moves the page along
 * with the server.
 */
type World = Parameters<typeof openRoom>[0];

const GIFT = 'NewComerGiftDialog';
const REWARD = 'AcquireUnreceivedPropsDialog';
const WEEK = 'NewcomersLimitLuxuryGiftDialog';
const FEEDBACK = 'HallBankruptcyFeedbackDialog';

it('a new player is greeted with the gift, which pays what it shows, leads to a table and is not offered again', async () => {
  const hall = await inHall(startSettings());
  expect(dialogs()).toEqual([GIFT]);
  // Read before the press, since the dialog with its figure is gone once the gift has led to the
  // table.
  const shown = beansOn(GIFT);
  expect(await hall.gainOf('TakeGift')).toBe(shown);
  expect(scenes.current).toBe(SceneEnum.ROOM);
  // Frees the seat that the gift led to. `inHall` waits for a button of the hall, so the new page
  // must not be drawn back to a table.
  hall.server.rooms.standUp(hall.account);
  await inHall({}, hall);
  expect(dialogs()).toEqual([WEEK]);
});

// `TakeGift` is not pressed here at all: after the confirmation the reward has to turn up by
// itself within twelve seconds.
it('a new player whose claim is lost, as another page has taken over, is still given the gift', async () => {
  const { app, account, server, tap } = await inHall(startSettings());
  takeOver(server, account);
  await app.run(6);
  await tap('ButtonConfirm');
  expect(await app.run(12, () => Boolean(seen('ReceiveButton')))).toBe(true);
});

it('a welcome gift that is not taken, as the link breaks, is shown again before the first table opens', async () => {
  const { app, server, account, tap, takeAll } = await inHall(startSettings());
  await tap('TakeGift');
  // Armed between the two taps, so that `TakeGift` still gets its answer and it is the request to
  // take the reward that is cut.
  cutAt(server, CmdType.ACQ_UNRECEIVED_PROPS, 'request');
  await tap('ReceiveButton');
  await app.run(3);
  expect([scenes.current, dialogs()]).toEqual([SceneEnum.HALL, [REWARD]]);
  // Read after the cut press. Had that press paid after all, the 100,000 would be in `before`
  // already and the difference below would be 0.
  const before = account.money;
  expect(await takeAll()).toBe(1);
  expect([account.money - before, scenes.current]).toEqual([100_000, SceneEnum.ROOM]);
});

it('a friend who calls while the beans of the welcome gift fly is followed', async () => {
  const { app, server, tap } = await inHall(startSettings());
  const time = { step: (ms: number) => app.host.pass(ms) } as SteppedScheduler;
  const inviteCode = String(openRoom({ server, time }).inviteCode);
  await tap('TakeGift');
  await tap('ReceiveButton');
  // The invitation arrives while the game is running, between the press on the reward and the
  // table it leads to. If there were no platform data, the code would land in a throwaway object
  // and the wait below would fail.
  Object.assign(appContext.sdk.getPlatformTempData() ?? {}, { inviteCode, timestamp: 1 });
  expect(await app.run(15, reads(inviteCode))).toBe(true);
});

/** Opens the game by a friend's link. */
async function follow(inviteCode: (world: World) => number, before?: Parameters<typeof startTogether>[1]) {
  const together = await startTogether(startSettings(), before);
  const { app, server } = together;
  const time = { step: (ms: number) => app.host.pass(ms) } as SteppedScheduler;
  // A callback, because the room can be opened only on a server that exists by now. It runs before
  // the link is set, so it can also fill the room or play a round there before the page learns of
  // the code.
  const code = String(inviteCode({ server, time }));
  Object.assign(appContext.sdk.getPlatformTempData() ?? {}, { inviteCode: code, timestamp: 1 });
  return { ...together, code };
}

it('a friend who gets a hand that a bot has won with reads at the table why it plays by itself', async () => {
  const { app } = await follow((world) => {
    const host = openRoom(world);
    for (const friend of [host, joinRoom(world, host.inviteCode)]) friend.ready();
    host.until(({ state }) => state === ServerGameState.CHU_PAI);
    // Every seat is marked as having won, so the test need not know which one the newcomer will
    // take over from a bot.
    for (const { won } of host.round.seats) won.push({ tile: 28, isFirst: true });
    return host.inviteCode;
  });
  expect(await app.run(20, reads('这手牌已经胡了，本局会自动打完，下一局由您来打'))).toBe(true);
  expect(scenes.current).toBe(SceneEnum.ROOM);
});

describe('a newcomer who comes by an invitation', () => {
  /** At the friend's table, after a round there. Fetching the table takes so many seconds. */
  async function invited(secondsToLoad = 0) {
    const together = await follow((world) => openRoom(world).inviteCode);
    const { app, server, code } = together;
    // Kept from before the spy, so that the mock can call the real method; it is called with
    // `scenes` as its `this`.
    const { preload } = scenes;
    vi.spyOn(scenes, 'preload').mockImplementation((name, ...rest) => {
      const delay = name === SceneEnum.ROOM ? 1000 * secondsToLoad : 0;
      app.host.setTimer(() => preload.call(scenes, name, ...rest), delay);
    });
    // The wait grows with the delay: a table that takes 12 seconds to load gets 32 to show its
    // code.
    expect(await app.run(20 + secondsToLoad, reads(code))).toBe(true);
    // Later scenes load at their usual pace again; the delay is meant for the way to the friend's
    // table alone.
    vi.mocked(scenes.preload).mockRestore();
    const account = server.accounts.find(appContext.userHelper.myUserName ?? '');
    if (!account) throw new Error('the player has no account');
    // Here `code` is that of a log entry and hides the invite code from above. The award must not
    // have been asked for on the way to the table, or the tests that expect the gift later would
    // prove nothing.
    expect(server.log.filter(({ code }) => code === CmdType.NEW_USER_ACQ_AWARD_TASK)).toEqual([]);
    settle({ server, account }, { isForBeans: false });
    return together;
  }

  // The gift comes behind the dialogs of the day, so `claimDay` has to clear those first. The
  // scene at the end matters as much as the dialogs: after a round with friends the gift no longer
  // leads to a first game.
  it.each([0, 12])('gets the gift back in the hall, when the table took %i s to load', async (seconds) => {
    const { app } = await invited(seconds);
    await leaveTable({ app });
    await claimDay(app);
    expect(dialogs()).toEqual([GIFT]);
    await takeGift(app);
    expect([dialogs(), scenes.current]).toEqual([[], SceneEnum.HALL]);
  });

  it('hears first that the host has closed the table, and then gets the gift', async () => {
    const { app, server } = await invited();
    const [table] = [...server.rooms.tables].filter((found) => found instanceof FriendTable);
    // The host sits at index 0 and the invited player at index 1.
    sendAway(server, table.players[1], '房主已解散牌桌');
    expect(await app.run(20, reads('房主已解散牌桌'))).toBe(true);
    await app.run(1);
    // For a moment the words stand alone. They go by themselves within the next four seconds, and
    // the dialogs of the day are due after them.
    expect([reads('房主已解散牌桌')(), dialogs()]).toEqual([true, []]);
    await app.run(4);
    expect(reads('房主已解散牌桌')()).toBe(false);
    await claimDay(app);
    expect(dialogs()).toEqual([GIFT]);
  });

  it('and comes back while the friends play on, is in their round', async () => {
    const first = await invited();
    const { server } = first;
    const [table] = [...server.rooms.tables].filter((found) => found instanceof FriendTable);
    const [host, guest] = table.players;
    // The page of the guest is cut off from the server, whichever link it uses. The host and a
    // third player then get ready, and 80 seconds pass for the round to go on without the guest.
    server.closeLinks(guest.account, () => true);
    table.setReady(host, true);
    const time = { step: (ms: number) => first.app.host.pass(ms) } as SteppedScheduler;
    joinRoom({ server, time }, table.inviteCode).ready();
    first.app.host.pass(80_000);
    const { app } = await follow(() => table.inviteCode, first);
    expect(await app.run(20, () => Boolean(gameContext.gameDataHelper.getMineSeatData()))).toBe(true);
    // No `CancelAutoPlay` means that the returned player holds the hand again and is not being
    // played for.
    expect([seen('CancelAutoPlay'), dialogs(), scenes.current]).toEqual([undefined, [], SceneEnum.ROOM]);
  });

  it('and logs out there, keeps nobody who comes next from a first game', async () => {
    const first = await invited();
    await leaveTable(first);
    await claimDay(first.app);
    // Logs out while the gift is still open, on the same page. Whatever the page remembers of the
    // round with friends has to go with the account: the same `takeGift` that ends in the hall
    // without a logout must end at a table here.
    appContext.loginManager.clearAccountRelogin();
    await takeGift(first.app);
    expect(scenes.current).toBe(SceneEnum.ROOM);
  });

  /** The first hall of the day opens with it. */
  async function claimDay(app: HeadlessApp) {
    await choose({ app }, WEEK, 'CloseButton');
    await choose({ app }, REWARD, 'ReceiveButton');
    await app.run(1);
  }

  /** To its end: a first game would begin then. */
  async function takeGift(app: HeadlessApp) {
    for (const button of ['TakeGift', 'ReceiveButton']) {
      await app.run(10, () => Boolean(seen(button)));
      await app.run(1);
      press(button);
    }
    // Long enough for a first game to open its table, so callers can tell from the scene whether
    // one has begun.
    await app.run(10);
  }

  // With the host, three more make four, which is a full table.
  const fill = (world: World, inviteCode: number) => {
    for (const _ of [1, 2, 3]) joinRoom(world, inviteCode);
  };
  const goneRoom = () => 123_456;
  const fullRoom = (world: World) => {
    const { inviteCode } = openRoom(world);
    fill(world, inviteCode);
    return inviteCode;
  };
  const fillingRoom = (world: World) => {
    const { inviteCode } = openRoom(world);
    const { loginManager } = appContext;
    const logIn = vi.spyOn(loginManager, 'startRoomLogin');
    // The room still has free seats when the link is followed, and fills up just before the login
    // to it. The mock holds for one call, so the inner `startRoomLogin` reaches the real method
    // instead of calling itself without end.
    logIn.mockImplementationOnce(() => {
      fill(world, inviteCode);
      loginManager.startRoomLogin();
    });
    return inviteCode;
  };

  // All three rooms end in the same words. As no round with friends was played, the gift leads on
  // to a first game, unlike after a visit to a table.
  it.each([
    ['that is gone', goneRoom],
    ['that is full', fullRoom],
    ['that fills up on the way', fillingRoom],
  ])('to a room %s is told so, and gets the gift and a first game', async (_, room) => {
    const { app } = await follow(room);
    expect(await app.run(20, reads('房间不存在、已满员'))).toBe(true);
    expect(await app.run(8, () => dialogs().includes(GIFT))).toBe(true);
    expect(scenes.current).toBe(SceneEnum.HALL);
    await takeGift(app);
    expect(scenes.current).toBe(SceneEnum.ROOM);
  });

  /** The first requests of a kind get lost. */
  function lose(request: number, times: number): void {
    // Wraps `send` of the current page, so it has to come after `follow`. The counter moves for
    // packets of the given kind alone: with `times` at 3, the first three are dropped and the
    // fourth goes out, as 4 > 3.
    const { networkManager } = appContext;
    const { send } = networkManager;
    let lost = 0;
    networkManager.send = (packet) => {
      if (packet?.type !== request || ++lost > times) send.call(networkManager, packet);
    };
  }

  it.each([
    ['the hall', CmdType.GET_FRIEND_ROOM_SERVER, '请求超时！'],
    ['the room', LoginCmdType.ROOM_LOGIN, '登录房间服务器失败'],
  ])('still gets to the table when %s hears nothing at first', async (_, request, words) => {
    const { app, code } = await follow((world) => openRoom(world).inviteCode);
    lose(request, 3);
    expect(await app.run(30, reads(words))).toBe(true);
    if (seen('ButtonConfirm')) press('ButtonConfirm');
    // Stops at a dialog as well as at the table, so that an unwanted pop-up shows in the
    // comparison below and not as a mere timeout.
    expect(await app.run(20, () => dialogs().length > 0 || reads(code)())).toBe(true);
    expect([scenes.current, dialogs()]).toEqual([SceneEnum.ROOM, []]);
  });

  it('can open a room of their own when the hall never answers', async () => {
    const { app, code } = await follow((world) => openRoom(world).inviteCode);
    lose(CmdType.GET_FRIEND_ROOM_SERVER, 100);
    expect(await app.run(30, reads('请求超时！'))).toBe(true);
    press('Other');
    await app.run(1);
    press('FriendRoom');
    expect(await app.run(10, () => Boolean(seen('ReadyButton')))).toBe(true);
    // The room with the ready button must be a new one and not the friend's, whose code would be
    // on show.
    expect(reads(code)()).toBe(false);
  });

  it('and tires of waiting on a later day, is followed to another table by no pop-up', async () => {
    const first = await invited();
    await leaveTable(first);
    first.app.host.pass(DAY);
    const { app } = await follow((world) => openRoom(world).inviteCode, first);
    lose(CmdType.GET_FRIEND_ROOM_SERVER, 100);
    expect(await app.run(30, reads('请求超时！'))).toBe(true);
    // The player gives up on the link while its request is still unanswered. The five seconds at
    // the table leave time for a pop-up of the hall to follow, which none may do.
    press('QuickStart');
    expect(await app.run(10, () => scenes.current === SceneEnum.ROOM)).toBe(true);
    await app.run(5);
    expect(dialogs()).toEqual([]);
  });

  it('is offered the gift on a later day too, until it is taken', async () => {
    const first = await invited();
    await leaveTable(first);
    first.app.host.pass(DAY);
    const hall = await inHall({}, first);
    await claimDay(hall.app);
    expect(dialogs()).toEqual([GIFT]);
    // Loaded anew without the gift being taken. The dialogs of the day were settled on the page
    // before, so the gift now comes at once.
    await inHall({}, hall);
    expect(dialogs()).toEqual([GIFT]);
  });
});

it.each([
  ['in the next hall', (world: World) => openRoom(world).inviteCode],
  ['at once, as the room is gone,', () => 123_456],
])(
  'who follows a friend hears %s how the last round ended, and then gets the reward that waits',
  async (_, room) => {
    const first = await afterWelcome();
    const { server, account } = first;
    const results = ['系统代您打完了对局'];
    // Hands the result out once: the first call for this account empties the list, and later
    // calls, like those for others, give an empty string.
    vi.spyOn(server.rooms, 'takeResult').mockImplementation(
      (who) => (who === account && results.pop()) || '',
    );
    server.grants.give(account, [{ code: 1, count: 777 }]);
    const { app, code } = await follow(room, first);
    // Tells the two cases apart: a room that exists shows its code and has to be left first, while
    // a room that is gone never does. At the table neither the result nor the reward may show.
    if (await app.run(5, reads(code))) {
      await app.run(3);
      expect([reads('系统代您')(), dialogs()]).toEqual([false, []]);
      await leaveTable({ app });
    }
    // In the hall the result stands alone, and its confirmation lets the waiting reward appear.
    expect([reads('系统代您')(), dialogs()]).toEqual([true, []]);
    press('ButtonConfirm');
    await app.run(1);
    expect(dialogs()).toEqual([REWARD]);
  },
);

describe('a link that is opened at a table', () => {
  const words = '您当前在房间内,请返回大厅重新点击邀请卡片';

  it('of the player’s own is not followed, and says why', async () => {
    // With idle bots and turns of ten minutes, the player's own round is still on when the link is
    // opened.
    const first = await atFirstTable({ bots: 'idle', turnSeconds: 600 });
    await first.app.run(10);
    const { app, server } = await follow((world) => openRoom(world).inviteCode, first);
    expect(await app.run(20, reads(words))).toBe(true);
    expect(server.rooms.placeOf(first.account)?.table).not.toBeInstanceOf(FriendTable);
    // The link is used up, so it does not pull the player away later, once the table is left.
    expect(appContext.sdk.getPlatformTempData()?.inviteCode).toBeNull();
  });

  it('to which it leads says nothing', async () => {
    const first = await follow((world) => openRoom(world).inviteCode);
    expect(await first.app.run(20, reads(first.code))).toBe(true);
    const { app } = await follow(() => Number(first.code), first);
    // Serves twice: it ends the first wait early, and then has to stay false for three more
    // seconds at the table.
    const hasTold = reads(words);
    expect(await app.run(20, () => hasTold() || reads(first.code)())).toBe(true);
    expect(await app.run(3, hasTold)).toBe(false);
  });
});

it('who has gone broke finds the feedback in the hall, until it is claimed', async () => {
  const hall = await comeBackWith(ruin.money, await afterWelcome({ bots: ruin.bots }));
  const { app, server, account } = hall;
  expect(dialogs()).toEqual([]);
  // Copied, so that nothing the server does to its round can reach the shared `ruin`.
  server.settings.round = structuredClone(ruin.round);
  account.cards = {};
  await hall.tap('QuickStart');
  await app.run(40, () => globalThis.gameContext?.gameDataHelper.getGameState() === ServerGameState.CHU_PAI);
  appContext.networkManager.send(appContext.cmdBuilder.createPlayCard(28));
  expect(await app.run(20, () => Boolean(seen('RoomReliefDialog')))).toBe(true);
  // Giving up refuses the help at the table, which leaves the feedback for the hall to show.
  appContext.networkManager.send(appContext.cmdBuilder.createGiveUp());
  await app.run(1);
  await leaveTable(hall);
  expect(dialogs()).toEqual([FEEDBACK]);

  // Loaded anew before anything is claimed, to show that merely seeing the dialog does not use it
  // up.
  const later = await inHall({}, hall);
  expect(dialogs()).toEqual([FEEDBACK]);
  const shown = beansOn(FEEDBACK);
  expect(await later.gainOf('FeedbackReceive')).toBe(shown);
  await inHall({}, later);
  expect(dialogs()).toEqual([]);
});

describe('tag B offers no relief that it would refuse', () => {
  it('after a round, to a player who can play on', async () => {
    const hall = await inHall({
      ...startSettings({ USER_TAG: 'B', BEANS: '10000', SPEED: '50' }),
      bots: 'idle',
      popUps: { hallPanelPopUIQueue: null },
    });
    await hall.tap('QuickStart');
    await hall.app.run(600, () => Boolean(seen('NextRound')), 0.1);
    await hall.app.run(5);
    // The client did ask, once. Without this, the missing dialog could simply mean that nobody had
    // looked.
    expect(hall.asked(CmdType.GET_BONUS_INFO)).toBe(1);
    expect(dialogs()).not.toContain('RoomReliefDialog');
  });

  it('in the hall, to a player whom the check-in has just helped', async () => {
    // The check-in stands before the relief in the queue, so its reward is taken first, and the
    // relief has to be judged by the beans held after that.
    const firstLogin = { hightConfig: ['check_in', 'benefit_dialog'] };
    const hall = await inHall({
      ...startSettings({ USER_TAG: 'B', BEANS: '100' }),
      popUps: { hallPanelPopUIQueue: { hightJinDou: -1, firstLogin } },
    });
    await choose(hall, WEEK, 'CloseButton');
    await choose(hall, REWARD, 'ReceiveButton');
    await hall.app.run(3);
    expect(dialogs()).toEqual([]);
  });
});
