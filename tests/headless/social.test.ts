/*
 * Checks mail, the dialogs of the hall, tables among friends and the record of a round by playing
 * them in the client. inHall and onJourney both end in playerOf, which waits for the hall and adds
 * the helpers until and tap, the account and a world. Through that world, friends without a client
 * open, join and play at tables on the same server. A test then moves one side and waits until the
 * other shows it. Messages on the screen are matched by their exact Chinese text.
 */
import { describe, expect, it, vi } from 'vitest';
import type { Account } from '../../server/accounts';
import type { SteppedScheduler } from '../../server/clock';
import type { FriendTable } from '../../server/friends/FriendTable';
import { cutWall, joinRoom, openRoom, quickWin } from '../../server/friends/testing';
import { sendMail } from '../../server/mail/mailbox';
import type { ServerLink } from '../../server/server';
import type { Settings } from '../../server/settings';
import { DataEnum } from '../../src/core/enums/DataEnum';
import { LocalStorageEnum } from '../../src/core/enums/LocalStorageEnum';
import { OperateEnum } from '../../src/core/enums/OperateEnum';
import { SceneEnum } from '../../src/core/enums/SceneEnum';
import { ServerGameState } from '../../src/core/enums/ServerGameState';
import { UIEnum } from '../../src/core/enums/UIEnum';
import { CommonTip } from '../../src/core/ui/tip/CommonTip';
import { GameLogicTip } from '../../src/core/ui/tip/GameLogicTip';
import { open } from '../../src/core/ui/views';
import { effects, host, Label, root, scenes, sizeOf } from '../../src/engine';
import { JoinFriendRoomDialog } from '../../src/hall/friends/JoinFriendRoomDialog';
import { MailItem } from '../../src/hall/mail/MailItem';
import { CmdType } from '../../src/net/CmdType';
import { MailCmd, RoomCmd } from '../../src/net/messages';
import { store } from '../../src/net/store';
import { FriendSettlementPlayer } from '../../src/roundend/friends/FriendSettlementPlayer';
import { RecordItem } from '../../src/roundend/record/RecordItem';
import { RoundRecordDialog } from '../../src/roundend/record/RoundRecordDialog';
import { RoomMenu } from '../../src/table/ui/menu/RoomMenu';
import { PlayerInfo } from '../../src/table/ui/seats/PlayerInfo';
import { backInHall, closePopUps } from './afterWelcome';
import { press, reads, seen, texts } from './finger';
import { startTogether } from './startTogether';

/** Nothing opens by itself here. */
const inHall = async (settings: Settings = {}) =>
  playerOf(await startTogether({ turnSeconds: 1, switches: { userPopConfigVersion: '' }, ...settings }));

/** In the game of `npm start`. */
const onJourney = async (settings: Settings = {}) =>
  playerOf(await backInHall({ turnSeconds: 1, ...settings }));

/** A player in the hall, and `world` for friends who have no client. */
async function playerOf(together: Awaited<ReturnType<typeof startTogether>>) {
  const { app, server } = together;
  // Fails if the condition does not come true in time. The source text of the condition is the
  // message, so a failure tells what was waited for.
  const until = async (holds: () => unknown, seconds = 20) => {
    expect(await app.run(seconds, () => Boolean(holds())), `${holds}`).toBe(true);
  };
  /** Waits for a button, presses it and lets what follows come to rest. */
  const tap = async (name: string, view?: string) => {
    await until(() => (!view || seen(view)) && seen(name, view));
    // A view that has just appeared gets 0.6 s to settle before the press, and what the press
    // starts gets the same time afterwards. Limits shorter than this matter in the tests, for
    // example turns of 1 s.
    await app.run(0.6);
    press(name, view);
    await app.run(0.6);
  };
  await until(() => seen('Mail'));
  await app.run(1);
  // The helpers for friends step a scheduler. This one passes the time of the client's host
  // instead, so that friends and client live by one clock. Only step is provided.
  const time = { step: (ms: number) => app.host.pass(ms) } as SteppedScheduler;
  // Looks the account up at each call, because the user can change during a test. The account
  // returned beside it stays the one of the first login.
  const me = () => server.accounts.find(appContext.userHelper.myUserName ?? '');
  const account = me();
  if (!account) throw new Error('nobody is logged in');
  return { ...together, until, tap, me, account, world: { server, time } };
}

type Player = Awaited<ReturnType<typeof inHall>>;

/**
 * Rows and seats can exist without being in view; these are left out.
 */
const shown = <T extends { node: { activeInHierarchy: boolean } }>(parts: T[]) =>
  parts.filter(({ node }) => node.activeInHierarchy);
const mailRows = () => shown(root.getComponentsInChildren(MailItem));
const seats = () => shown(root.getComponentsInChildren(PlayerInfo));
/**
 * Outside a table gameContext may not exist. Read through globalThis it is then undefined, where
 * the bare name would throw.
 */
const gameState = () => globalThis.gameContext?.gameDataHelper.getGameState();

describe('mail', () => {
  it('is read, collected once and deleted', async () => {
    const { tap, until, account, app } = await inHall();
    await tap('Mail');
    expect(mailRows().map(({ title }) => title.string)).toEqual(['见面礼', '欢迎来到红中麻将']);
    await tap('MailItem');
    // A mail that still holds props cannot be deleted.
    expect([seen('Delete'), texts().includes('x50000')]).toEqual([undefined, true]);
    await tap('Receive');
    await tap('ReceiveButton', 'AcquireUnreceivedPropsDialog');
    // Once its props are taken, the gift is no longer first: it moves below the welcome.
    await until(() => !seen('MailDetailDialog') && mailRows()[1].title.string === '见面礼');
    // 50,000 beans at the start and 50,000 from the mail.
    expect([account.money, appContext.userHelper.money]).toEqual([100_000, 100_000]);

    // Deletes the first mail twice. Neither offers its props any more, and the list shrinks to 1
    // and then to 0.
    for (const left of [1, 0]) {
      await tap('MailItem');
      expect(seen('Receive')).toBeUndefined();
      await tap('Delete');
      expect(mailRows()).toHaveLength(left);
    }
    expect([Boolean(seen('NoMails')), app.errors]).toEqual([true, []]);
  });

  it('lists what wants attention first, with the time that is left', async () => {
    const { app } = await inHall();
    // Hours left per mail. Half an hour is shown as 1 hour, 5.5 as 5 hours, 30.5 as 1 day and 72.5
    // as 3 days; 999 days and an hour count as lasting for good, and -1 is over.
    const hours = [0.5, 5.5, 30.5, 72.5, 999 * 24 + 1, -1];
    const mails = [3, 1, 0, 2, 1, 5].map((state, i) =>
      MailCmd.Mail.create({ state, sendTime: i + 1, expiredTime: host.now() + hours[i] * 3_600_000 }),
    );
    open(UIEnum.MAIL_DIALOG, [mails]);
    await app.run(1);
    // The states come out in the order 1, 1, 0, 2, 5, 3. Of the two mails in state 1 the later one
    // stands first, although it was created after the other. The sign beside the first three
    // belongs to states 1 and 0.
    expect(mailRows().map(({ leftTime, readStateWei }) => [leftTime.string, readStateWei.active])).toEqual([
      ['永久', true],
      ['剩余5小时', true],
      ['剩余1天', true],
      ['剩余3天', false],
      ['已过期', false],
      ['剩余1小时', false],
    ]);
  });

  it('has a long subject whole once it is opened', async () => {
    const { tap, server, account } = await inHall();
    const subject = '关于本周六凌晨两点至六点停机维护以及相应补偿的公告';
    sendMail({ server, account }, { subject, description: '', props: [{ code: 1, count: 1 }] });
    await tap('Mail');
    // The list shows the subject shortened, so the whole text appears only after the mail is
    // opened.
    expect(texts()).not.toContain(subject);
    await tap('MailItem');
    expect(texts()).toContain(subject);
  });

  it('shows any text as it is, in pieces that a texture can hold', async () => {
    const { tap, server, account } = await inHall();
    // Looks like markup, holds a character of two UTF-16 units and is 27 × 800 = 21,600 units
    // long. Cut at a wrong place or read as markup, it would not come out unchanged.
    const text = '<color=#ff0000>🀄很长</color>'.repeat(800);
    sendMail(
      { server, account },
      { subject: `\n${text}`, description: text, props: Array(5).fill({ code: 1, count: 1 }) },
    );
    await tap('Mail');
    await tap('MailItem');
    // The dialog spreads the text over several labels. Joined in order they must give the whole of
    // it, while each stays below 2048 in width and height.
    const pieces = [...(seen('MailDetailDialog')?.walk() ?? [])].flatMap(
      (node) => node.getComponent(Label) ?? [],
    );
    expect(texts().join('')).toContain(text);
    for (const { node } of pieces)
      expect(Math.max(sizeOf(node).width, sizeOf(node).height)).toBeLessThan(2048);
    // The mail brings five props, of which four are in view.
    expect(texts().filter((words) => words === 'x1')).toHaveLength(4);
  });
});

describe('the hall', () => {
  it.each([
    [
      { greenGame: '绿', loseWinNotice: '限', obeyRuleNotice: '违' },
      ['GreenGame', 'LoseWin', 'ObeyRule'],
      '绿',
    ],
    [{ greenGame: '', loseWinNotice: '限', obeyRuleNotice: '违' }, ['LoseWin', 'ObeyRule'], '限'],
    [{ obeyRuleNotice: '违' }, ['ObeyRule'], '违'],
    [null, [], '暂无公告'],
  ])('has a tab for each notice of %j', async (notices, tabs, first) => {
    const { tap } = await inHall();
    // The notices are put in place of the remote configuration before the dialog is opened.
    appContext.configMgr.getRemoteNoticeConfigData = () => notices;
    await tap('Notice');
    expect(['GreenGame', 'LoseWin', 'ObeyRule'].filter((tab) => seen(tab))).toEqual(tabs);
    expect(texts()).toContain(first);
    // Without any notices there is just the short message and no dialog.
    if (!notices) return expect(seen('NoticeDialog')).toBeUndefined();
    await tap('ObeyRule');
    // Of the three notice texts, the one of the chosen tab must be the only one left in view.
    expect(texts().filter((text) => '绿限违'.includes(text))).toEqual(['违']);
  });

  // 123,456 beans are 12.3 times 万, and 1 win in 3 rounds is 33.33%. Without ranks, number and
  // unit are separate texts; with them they are one.
  it.each([
    [false, ['12.3', '万', '33.33%']],
    [true, ['12.3万', '33.33%', '段位']],
  ])('shows the own card, ranked: %s', async (qOnline, expected) => {
    const { tap, server, account, until } = await inHall({ qOnline, money: 123_456 });
    // The account is changed on the server behind the client's back. The crash that follows makes
    // the client log in again and fetch the new values.
    Object.assign(account, { roundCount: 3, winCount: 1, nickname: 'a🀄🀄🀄🀄🀄🀄🀄' });
    server.crash();
    await until(reads('a🀄'));
    await tap('Avatar');
    // The name is cut after the letter and four of its seven tiles. A tile takes two units of a
    // string, and a cut through the middle of one would not match.
    expect(texts()).toEqual(expect.arrayContaining([...expected, 'a🀄🀄🀄🀄...']));
    expect(seen('Authenticate')).toBeUndefined();
  });

  it('pages through the rules, and on to the details of the mode', async () => {
    const { tap } = await inHall();
    await tap('WuHongZhongModeButton');
    await tap('Rule');
    expect(seen('Left', 'ChooseRoomSimpleRuleDialog')).toBeUndefined();
    // Four presses lead from the first of five pages to the last. The first has no button to the
    // left and the last none to the right.
    for (let page = 1; page < 5; page++) await tap('Right', 'ChooseRoomSimpleRuleDialog');
    expect(seen('Right', 'ChooseRoomSimpleRuleDialog')).toBeUndefined();
    await tap('More');
    expect([reads('共 108 张')(), seen('ChooseRoomSimpleRuleDialog')]).toEqual([true, undefined]);
    await tap('Patterns');
    expect([reads('清一色')(), reads('混一色')()]).toEqual([true, false]);
    await tap('SixDragons');
    expect([reads('混一色')(), seen('Page')?.children.length]).toEqual([true, 1]);
  });

  it.each([
    ['DeleteAccountConfirmDialog', 'DeleteAccountConfirmDialog', false],
    ['ExitLogin', 'ExitLoginConfirmDialog', true],
  ])('%s ends in a fresh login', async (button, dialog, isKept) => {
    const { tap, until, server, account, me, app } = await inHall();
    await tap('Setting');
    // Switching the music off leaves a trace in the stored settings. After leaving the login the
    // trace must still be there, after deleting the account it must be gone.
    await tap('Music');
    await tap(button, 'SettingDialog');
    await tap('Confirm');
    // Being logged in is not enough, as that was true before the press: the account must also be
    // another one.
    await until(() => appContext.loginManager.loginHallOk && me() && me() !== account);
    await app.run(2);
    expect([UIEnum.SETTING_DIALOG, dialog].filter((name) => appContext.uiMgr.isDialogShow(name))).toEqual([]);
    expect(texts()).toContain(me()?.nickname);
    expect(Boolean(server.accounts.find(account.username))).toBe(isKept);
    expect(
      `${appContext.sdk.getStorageSync(LocalStorageEnum.USER_SETTING_STORAGE)}`.includes('"bgmIsOpen":0'),
    ).toBe(isKept);
    expect(app.errors).toEqual([]);
  });
});

describe('friends', () => {
  const ALONE = '等待好友加入，至少两人才能开局';
  const ALL_READY = '全员准备后开局，空位稍后由电脑玩家补上';

  // Types the digits without a pause and presses nothing to confirm; the pad sends the number once
  // it is complete.
  async function type({ tap }: Player, digits: number | string) {
    await tap('Other');
    await tap('joinInFriendRoom');
    for (const digit of String(digits)) press(`Key${digit}`);
  }

  // Makes the player a guest: the friend opens the room and has seat 1, the player gets seat 2.
  async function visit(settings: Settings = {}) {
    const player = await onJourney(settings);
    const friend = openRoom(player.world);
    await type(player, friend.inviteCode);
    await player.until(() => seen('ReadyButton'));
    return { ...player, friend };
  }

  /** Loads the page anew, at the address that a friend has sent. */
  async function openLink(inviteCode: number | string, before: Parameters<typeof startTogether>[1]) {
    // Returns the scene at the moment of the call, so the recorded results tell when the address
    // was cleaned and not just that it was.
    const replaceState = vi.fn(() => scenes.current);
    // A link as it may come out of a chat: a second question mark in place of an ampersand, and
    // words directly behind the number.
    vi.stubGlobal('location', new URL(`http://localhost/?quality=low?inviteCode=${inviteCode}，快来`));
    vi.stubGlobal('history', { replaceState });
    return { ...(await startTogether({}, before)), replaceState };
  }

  it.each([
    ['wrong', 0],
    ['full', 3],
  ])('a %s number closes the pad', async (_, guests) => {
    const player = await onJourney();
    const { inviteCode } = openRoom(player.world);
    // The host and three guests fill the four seats. A full room and a wrong number lead to the
    // same message.
    for (let i = 0; i < guests; i++) joinRoom(player.world, inviteCode);
    await type(player, guests ? inviteCode : '012345');
    await player.until(() => reads('房间不存在')() && !seen('JoinFriendRoomDialog'));
    expect(scenes.current).toBe(SceneEnum.HALL);
  });

  it.each([6, 25])('the pad keeps a number that nobody has answered for %i s', async (seconds) => {
    const player = await onJourney();
    const { inviteCode } = openRoom(player.world);
    await player.tap('Other');
    await player.tap('joinInFriendRoom');
    // Requests vanish from here on, so the number gets no answer at all. This must show as a
    // time-out and not as a missing room.
    const line = vi.spyOn(appContext.networkManager, 'send').mockImplementation(() => {});
    for (const digit of String(inviteCode)) press(`Key${digit}`);
    await player.until(reads('请求超时！'));
    expect(reads('房间不存在')()).toBe(false);
    // The 5 s up to the time-out count as part of the silence: for 25, another 20 pass.
    await player.app.run(seconds - 5);
    line.mockRestore();
    // After so long a silence the player is asked to log in anew.
    for (const tip of root.getComponentsInChildren(CommonTip)) tip.clickConfirm();
    await player.app.run(5);
    // The pad still holds the number. Taking off the last digit and typing it again completes it
    // once more, which sends the request anew.
    press('Delete');
    press(`Key${inviteCode % 10}`);
    await player.until(() => seen('ReadyButton'));
  });

  it('of two numbers typed in a hurry, the second leads to its own table', async () => {
    const player = await onJourney();
    const [first, second] = [openRoom(player.world), openRoom(player.world)];
    await player.tap('Other');
    await player.tap('joinInFriendRoom');
    const login = vi.spyOn(appContext.loginManager, 'startRoomLogin');
    const [pad] = root.getComponentsInChildren(JoinFriendRoomDialog);
    // Both numbers go in at the same moment, before an answer to the first can come.
    for (const { inviteCode } of [first, second]) pad.enterRoom(String(inviteCode));
    await player.until(reads(String(second.inviteCode)));
    // A single login happens, and the first table still has nobody but its host.
    expect([login.mock.calls.length, first.table.people.length]).toEqual([1, 1]);
  });

  it("an invitation in the page's address leads straight to the table", async () => {
    // What remains in before, the server among it, is handed to the next start, so the page is
    // loaded anew in the same world.
    const { world, ...before } = await onJourney();
    const { inviteCode } = openRoom(world);
    const { app, replaceState } = await openLink(inviteCode, before);
    expect(await app.run(20, reads(String(inviteCode)))).toBe(true);
    // The invitation goes from the address, while the other parameter stays.
    expect(replaceState.mock.calls).toEqual([[null, '', new URL('http://localhost/?quality=low')]]);
    // Until then, a reload follows it again.
    expect(replaceState.mock.results).toMatchObject([{ value: SceneEnum.ROOM }]);
    vi.unstubAllGlobals();
  });

  it('an invitation leads away from the own room that the player has left open, and ends it for nobody', async () => {
    const { world, ...before } = await onJourney();
    await before.tap('Other');
    await before.tap('FriendRoom');
    await before.until(() => seen('ReadyButton'));
    const { tables } = before.server.rooms;
    const [old] = tables;
    const { table, inviteCode } = openRoom(world);
    const { app } = await openLink(inviteCode, before);
    expect(await app.run(30, reads(String(inviteCode)))).toBe(true);
    // The own room is still there without people, and the friend's table has its host and the
    // player.
    expect([tables.has(old), old.people.length, table.people.length]).toEqual([true, 0, 2]);
    vi.unstubAllGlobals();
  });

  it('who follows an invitation without a room number is told so in the hall', async () => {
    const { app, replaceState } = await openLink('12345', await onJourney());
    expect(await app.run(20, reads('邀请链接中没有六位房间号'))).toBe(true);
    // Five digits are no room number. The address is cleaned all the same.
    expect([scenes.current, replaceState.mock.calls.length]).toEqual([SceneEnum.HALL, 1]);
    vi.unstubAllGlobals();
  });

  it('a friend who was sent away while the page was closed is led back by the link, and told nothing', async () => {
    const { friend, account, server, ...before } = await visit();
    // The link is closed before the player is sent away, so the news cannot reach the client in
    // the usual way.
    server.closeLinks(account, () => true);
    friend.kick(account);
    const { app } = await openLink(friend.inviteCode, { server, ...before });
    const isTold = () => texts().some((text) => text.includes('请出'));
    // Ends at whichever comes first, the message or the seat, so that a message shown for a short
    // time is not missed.
    expect(await app.run(20, () => isTold() || friend.table.people.length === 2)).toBe(true);
    expect([await app.run(3, isTold), reads(String(friend.inviteCode))()]).toEqual([false, true]);
    vi.unstubAllGlobals();
  });

  it('a host is told that the round waits for a friend, and a guest that it waits for the host', async () => {
    const host = await onJourney();
    await host.tap('Other');
    await host.tap('FriendRoom');
    await host.tap('ReadyButton');
    // Thirty seconds alone and ready must not start a round, as it takes two people.
    await host.app.run(30);
    expect([reads(ALONE)(), reads(ALL_READY)(), seen('CancelReadyButton')?.active]).toEqual([
      true,
      false,
      true,
    ]);
    const [{ inviteCode }] = [...host.server.rooms.tables] as FriendTable[];
    const friend = joinRoom(host.world, inviteCode);
    await host.until(reads(`${friend.account.nickname}还没准备，请稍候`));
    // A host whose page is hidden does not count as ready. The friend's readiness therefore starts
    // nothing, even after 10 s.
    host.app.host.hide();
    friend.ready();
    await host.app.run(10);
    expect(friend.table.round).toBeNull();
    // The line has died meanwhile.
    const link = host.server.rooms.placeOf(host.account)?.player.link as ServerLink;
    // The old link loses what comes from the server, and the line below stops what the client
    // sends. The host returns to a page that looks connected but is not.
    link.handlers.onFrame = () => {};
    const line = vi.spyOn(appContext.networkManager, 'send').mockImplementation(() => {});
    host.app.host.show();
    await host.app.run(4);
    line.mockRestore();
    // Nobody presses again here: the client must log in anew and renew the host's readiness by
    // itself.
    await host.until(() => friend.table.isPlaying);

    const guest = await visit();
    expect([reads(ALONE)(), reads('房主还没准备，请稍候')()]).toEqual([false, true]);
    // Closing the friend's link makes the host look absent, and entering again takes that back.
    guest.friend.link.link.close();
    await guest.until(reads('房主似乎不在，请稍候'), 10);
    guest.friend.enter();
    await guest.until(reads('房主还没准备，请稍候'), 10);
    guest.friend.ready();
    await guest.until(reads('好友在等您'), 10);
    await guest.tap('ReadyButton');
    expect(reads(ALL_READY)()).toBe(true);
  });

  it('whoever was ready before a look into the messenger still is, unless they press', async () => {
    const { app, tap, me, server, friend, world } = await visit();
    const isReady = () => server.rooms.placeOf(me() as Account)?.player.ready;
    const button = () => ['ReadyButton', 'CancelReadyButton'].filter((name) => seen(name));
    // Leaves the page for 5 s, in which the server must drop the readiness. The short 0.3 s after
    // the return let a test look at the button early.
    const lookAway = async () => {
      app.host.hide();
      app.host.pass(5000);
      expect(isReady()).toBe(false);
      app.host.show();
      await app.run(0.3);
    };
    friend.ready();
    // A third player who never gets ready keeps the round from starting while the other two are.
    joinRoom(world, friend.inviteCode);
    await tap('ReadyButton');
    await lookAway();
    // The button already shows the player as ready soon after the return; two seconds later the
    // server must agree.
    expect([button(), reads('好友在等您')()]).toEqual([['CancelReadyButton'], false]);
    await app.run(2);
    expect([isReady(), button()]).toEqual([true, ['CancelReadyButton']]);

    await lookAway();
    // Pressed so soon after the return, the withdrawal has to win over the renewal that the client
    // makes on its own.
    press('CancelReadyButton');
    await app.run(3);
    expect([isReady(), button()]).toEqual([false, ['ReadyButton']]);
  });

  it('whoever finds the table closed after a look into the messenger is not ready at the next one', async () => {
    const guest = await visit();
    const { app, tap, until, server, account, friend, world } = guest;
    const { inviteCode } = openRoom(world);
    await tap('ReadyButton');
    app.host.hide();
    app.host.pass(100);
    // The link closes and the host leaves while the page is hidden, so the player learns of it
    // only on coming back.
    server.closeLinks(account, () => true);
    friend.leave();
    app.host.show();
    await tap('ButtonConfirm');
    await app.run(3);
    await type(guest, inviteCode);
    // This button is shown to those who are not ready. It proves that the readiness from the
    // closed table was not carried over.
    await until(() => seen('ReadyButton'));
  });

  it('whoever the others wait for is told so, in the settlement too', async () => {
    const { app, server, tap, until, friend, world } = await visit({ bots: 'idle' });
    const other = joinRoom(world, friend.inviteCode);
    await until(reads('还没准备，请稍候'));
    friend.ready();
    // One friend who is ready is enough for this message; the other one is not ready yet.
    await until(reads('好友在等您'));
    other.ready();
    await tap('ReadyButton');
    await until(() => gameState() === ServerGameState.FA_PAI);
    // Shortens the wall, so that the round is over within the minute allowed below.
    cutWall(friend.round);
    // Where a server leaves the mark on the seat, a page that is hidden in the round takes nothing back.
    Object.assign(gameContext.gameDataHelper.getMineSeat() ?? {}, { ready: true });
    // Emptied so that the log holds just what hiding and showing the page has sent.
    server.log.length = 0;
    app.host.hide();
    app.host.pass(100);
    app.host.show();
    expect(server.log.filter(({ code }) => code === CmdType.READY)).toEqual([]);
    await until(() => seen('FriendSettlementDialog'), 60);
    expect(reads('好友在等您')()).toBe(false);
    friend.ready();
    await until(reads('好友在等您'));
    await tap('NextRound', 'FriendSettlementDialog');
    // Once the player is ready too, the message changes to the name of the one who is still
    // missing.
    expect([reads('好友在等您')(), reads(`${other.account.nickname}还没准备，请稍候`)()]).toEqual([
      false,
      true,
    ]);
  });

  it('a guest talks, throws, loses the link twice, and plays two rounds with the points kept', async () => {
    const { tap, until, app, friend, server, account } = await visit({ round: quickWin() });
    const { money } = account;
    // The own seat comes first and has no host sign; the friend's does.
    expect(seats().map(({ hostSign }) => hostSign?.active)).toEqual([false, true]);

    effects.played.length = 0;
    await tap('Chat');
    await tap('MsgItem');
    expect(seats().map(({ chat }) => chat?.node.active && chat.text.string)).toEqual([
      '现在的人都习惯叫我，雀神',
      false,
    ]);
    // The friend throws something at seat 2, the player's, so it must be in view at the place of
    // the first seat in the list.
    friend.link.send(CmdType.DO_INTER_ACTION, RoomCmd.DoInterAction, { interActionCode: 205, toSeatNum: 2 });
    await until(() => seen('Baozha'));
    const { x, y } = seats()[0].node.worldPosition;
    expect(seen('ThrownProp')?.worldPosition).toMatchObject({ x: expect.closeTo(x), y: expect.closeTo(y) });
    // An action with a code that matches nothing is put straight into the client's store. It may
    // neither show a thing nor play a sound: the list below has just the spoken line and the
    // throw.
    store(DataEnum.B_INTER_ACTION, { fromSeatNum: 1, toSendSeatNum: 2, interActionCode: 999 });
    await app.run(2);
    expect([seen('ThrownProp'), seen('Bubble')]).toEqual([undefined, undefined]);
    expect(effects.played.filter((sound) => String(sound).startsWith('interaction'))).toEqual([
      `interaction/text/101_${account.sex === 2 ? 'nv' : 'nan'}`,
      'interaction/action/205',
    ]);

    // Half a second passes between the cut and the question for the login, since loginRoomOk could
    // still be true from the old link.
    const cut = async () => {
      server.closeLinks(account, () => true);
      await app.run(0.5);
      await until(() => appContext.loginManager.loginRoomOk);
    };
    await cut();
    await tap('ReadyButton');
    expect([seats()[0].readySign?.active, Boolean(seen('CancelReadyButton'))]).toEqual([true, true]);
    friend.ready();
    await until(() => gameState() === ServerGameState.FA_PAI);
    cutWall(friend.round, 4);
    await cut();
    // After a cut in the middle of the deal the four seats are back and the invitation is not.
    expect([seats().length, seen('Invitation')]).toEqual([4, undefined]);
    // tap waits 0.6 s before it presses, which leaves little of a turn of 1 s. With 5 s the offer
    // to win does not run out.
    server.settings.turnSeconds = 5;
    await tap('Hu');
    await until(() => seen('FriendSettlementDialog'), 90);
    // players[1] is seat 2, the guest. The same points must stand in the settlement, beside the
    // seat afterwards and in the next round.
    const points = friend.table.gainOf(friend.table.players[1]);
    expect([points > 0, texts().includes(`+${points}`), reads('清一色+60  无花果+40')()]).toEqual([
      true,
      true,
      true,
    ]);

    friend.ready();
    await app.run(3);
    await tap('NextRound', 'FriendSettlementDialog');
    expect([seen('FriendSettlementDialog'), seats()[0].integral?.string]).toEqual([
      undefined,
      String(points),
    ]);
    await until(() => gameState() === ServerGameState.FA_PAI);
    expect([seats()[0].integral?.string, seats()[0].bankMark?.active]).toEqual([String(points), true]);
    // Tables among friends are played for points, so the beans of the account stay as they were.
    expect([account.money, app.errors]).toEqual([money, []]);
  });

  it('a settlement names the factor of a drawn win, and its players after a reload, whoever sits there now', async () => {
    // Three runs from 11 to 19, a triple of 22 and a pair of 35: 14 tiles that already win. Seat 3
    // is the banker and can declare the drawn win at the start.
    const hand = [11, 12, 13, 14, 15, 16, 17, 18, 19, 22, 22, 22, 35, 35];
    const player = await visit({ bots: 'idle', round: { banker: 3, hands: { 3: hand } } });
    const { tap, until, friend, world } = player;
    const winner = joinRoom(world, friend.inviteCode);
    for (const other of [friend, winner]) other.ready();
    await tap('ReadyButton');
    await until(() => winner.hasView && winner.view.seat[2].operateList.length > 0);
    cutWall(friend.round);
    winner.choose(OperateEnum.ZI_MO);
    await until(() => seen('FriendSettlementDialog'), 60);
    // The rows follow the seats, so index 2 is the winner in seat 3.
    const row = () => root.getComponentsInChildren(FriendSettlementPlayer)[2];
    const points = friend.table.gainOf(friend.table.players[2]);
    expect([row().intergral.string, reads(`自摸x3 共+${points}花`)()]).toEqual([`+${points}`, true]);

    // The winner goes and somebody else joins before the page is loaded anew. The settlement must
    // still name the one who played.
    winner.leave();
    joinRoom(world, friend.inviteCode);
    const { app } = await startTogether({}, player);
    expect(await app.run(20, () => Boolean(seen('FriendSettlementDialog')))).toBe(true);
    expect([row().nickname.string, row().intergral.string]).toEqual([winner.account.nickname, `+${points}`]);
  });

  it('a guest who is sent away is told so in the hall', async () => {
    const { friend, account, until } = await visit();
    friend.kick(account);
    await until(() => scenes.current === SceneEnum.HALL && reads('您已被房主请出房间')());
  });

  it('a guest whose table has gone while the link was down finds the way to the hall', async () => {
    const { friend, account, server, until } = await visit();
    // With the link closed first, the client misses the end of the table and finds out when it
    // tries to log in again.
    server.closeLinks(account, () => true);
    friend.leave();
    await until(reads('登录房间服务器失败'));
    root.getComponentsInChildren(CommonTip)[0].clickConfirm();
    await until(() => scenes.current === SceneEnum.HALL && reads('房主已解散牌桌')());
  });

  const askToLeave = () => root.getComponentsInChildren(RoomMenu)[0].clickReturnButton();

  it('a host sends a guest away, plays for double after a drawn round, and ends the table', async () => {
    const { tap, until, world, app, server } = await onJourney({ bots: 'idle' });
    await tap('Other');
    await tap('FriendRoom');
    await until(() => seen('ReadyButton'));
    // The invitation is the text of exactly six digits on the screen, read there as a player would
    // do to pass it on.
    const inviteCode = Number(texts().find((text) => /^\d{6}$/.test(text)));
    const [unwanted, guest] = [joinRoom(world, inviteCode), joinRoom(world, inviteCode)];
    await app.run(1);
    // The second seat in view belongs to the one who joined first, the unwanted guest.
    seats()[1].clickPlayer();
    await tap('KickOut');
    expect([seats().length, server.rooms.tableOf(unwanted.account)]).toEqual([2, undefined]);

    await tap('ReadyButton');
    // The question is left open while the guest gets ready. The start of the round must take it
    // away, because its answer would end a table that is playing.
    askToLeave();
    await until(reads('是否解散牌桌并返回大厅？'));
    guest.ready();
    await until(() => gameState() === ServerGameState.FA_PAI);
    expect(root.getComponentsInChildren(GameLogicTip)).toEqual([]);
    cutWall(guest.round);
    await tap('NextRound', 'FriendSettlementDialog');
    guest.ready();
    // The first round ended with the wall used up and no winner, so the next one is marked as
    // doubled.
    await until(() => gameState() === ServerGameState.FA_PAI && seen('Doubled')?.children[1].active);
    cutWall(guest.round);
    await tap('NextRound', 'FriendSettlementDialog');
    // A drawn round that was already doubled does not double the one after it.
    expect(seen('Doubled')?.children[1].active).toBe(false);

    askToLeave();
    await until(reads('是否解散牌桌并返回大厅？'));
    await app.run(0.5);
    app.press(root.getComponentsInChildren(GameLogicTip)[0].confirmBtn);
    await until(() => scenes.current === SceneEnum.HALL);
    expect([server.rooms.tables.size, app.errors]).toEqual([0, []]);
  });
});

it.each([1, 2])('the record of round %i adds up to the beans that the server has moved', async (seed) => {
  const { tap, until, account, app } = await onJourney({ seed, money: 250_000 });
  const before = account.money;
  appContext.networkManager.send(appContext.cmdBuilder.createChooseRoom(3001));
  await until(() => seen('RankSettlementDialog'), 900);
  await closePopUps({ app }, 1);
  await tap('Detail', 'RankSettlementDialog');
  const [{ recordList, roundReward }] = root.getComponentsInChildren(RoundRecordDialog);
  // The ticket of 200 is paid beside the record, so it is added back: if the account has gained
  // 1,800, the record must come to 2,000.
  const moved = account.money - before + 200;
  // The sum stands between tags in the rich text. Matching the brackets too keeps 500 from being
  // found in 1500.
  expect([roundReward.string.includes(`>${moved}<`), texts().includes('另付门票 200')]).toEqual([true, true]);
  expect(recordList.dataList.reduce((sum, { winPlayerScore }) => sum + winPlayerScore, 0)).toBe(moved);
  const rows = shown(root.getComponentsInChildren(RecordItem));
  expect(rows.length).toBeGreaterThan(0);
  // Each row in view must have a description, a reason and a position; an empty text would fail.
  for (const row of rows)
    expect([row.descriptionLabel, row.reasonLabel, row.positionLabel].every(({ string }) => string)).toBe(
      true,
    );
  expect(app.errors).toEqual([]);
});
