import { describe, expect, it, onTestFinished, vi } from 'vitest';
import { diamondPacks } from '../../server/recharge/offers';
import { settle } from '../../server/roundBonus/testing';
import type { Settings } from '../../server/settings';
import { DataEnum } from '../../src/core/enums/DataEnum';
import { PayRechargeTypeEnum } from '../../src/core/enums/PayRechargeTypeEnum';
import { SubscribeEnum } from '../../src/core/enums/SubscribeEnum';
import { UIEnum } from '../../src/core/enums/UIEnum';
import { LoadStatics } from '../../src/core/LoadStatics';
import { open } from '../../src/core/ui/views';
import { host, Node, remote, root, scenes } from '../../src/engine';
import { boxOnScreen } from '../../src/engine/2d/boxOnScreen';
import { HeadlessHost } from '../../src/engine/headless';
import { runtimeNetwork } from '../../src/engine/minigame/network';
import { runtimeWindow } from '../../src/engine/minigame/window';
import { CmdType } from '../../src/net/CmdType';
import { type HallCmd, RechargeCmd } from '../../src/net/messages';
import { stored } from '../../src/net/store';
import { adapters } from '../../src/platform/chooseSdk';
import { WxSdk } from '../../src/platform/wechat/WxSdk';
import { BannerManager } from '../../src/rewards/ads/BannerManager';
import { VideoManager } from '../../src/rewards/ads/VideoManager';
import { PopUI } from '../../src/roundend/popUps/PopUI';
import { displays } from '../minigame/displays';
import { StandIn } from '../minigame/StandIn';
import type { StandInAd } from '../minigame/StandInAd';
import { refusals } from '../minigame/strictly';
import { dialogs } from './afterWelcome';
import { claims } from './claims';
import { press, reads, seen, texts } from './finger';
import { inHall } from './inHall';

// Hoisted above the imports, so that modules which read these variables while loading already find
// them.
vi.hoisted(() => {
  vi.stubEnv('VITE_RELEASE_ROOT', 'http://localhost');
  vi.stubEnv('VITE_REWARDED_VIDEO_UNIT', 'video');
  vi.stubEnv('VITE_BANNER_UNIT', 'banner');
  vi.stubEnv('VITE_PIGGY_BANK_TEMPLATE', 'piggy');
});

/** Seconds for which the runtime leaves its links to a game that nobody sees. */
const LINK_LIFE = 5;

/** A player of the mini-game in the hall. */
async function onWechat(settings: Settings = {}, prepare?: (phone: StandIn) => void) {
  const phone = new StandIn({
    later: (run) => void host.setTimer(run, 0),
    fetch: (url, init) => fetch(url, init),
  });
  // Runs before the game sees the phone, so a test can change the display, the device, the launch
  // query or functions of wx that are used at the start.
  prepare?.(phone);
  vi.stubGlobal('wx', phone.wx);
  adapters.wechat = () => new WxSdk();
  // The managers keep their ads in static state, which would carry a banner or video of the last
  // test into this one.
  BannerManager.wxBannerAd = null;
  VideoManager.clearVideoIns();
  const runtime = Object.assign(new HeadlessHost(), runtimeWindow(), {
    isWechat: true,
    isBrowser: false,
    request: runtimeNetwork.request,
  });
  const hall = await inHall({ debugIds: true, ...settings }, undefined, runtime);
  onTestFinished(() => {
    // A call that the stand-in lacks shows in the log alone.
    const lacking = hall.lines.flat().filter((value) => value instanceof TypeError);
    // Taking the refusals out with splice also empties the shared list, so one test's refusals
    // cannot fail the next.
    expect([...refusals.splice(0), ...lacking], 'what the runtime has refused').toEqual([]);
  });
  // Leaves the game for some seconds and comes back. With 8 seconds, 5 pass on a live link, the
  // server crashes, and 3 more pass before the phone shows the game; with 4 the link survives.
  // What must happen on the return itself goes in onReturn, which runs before the game gets its
  // next second.
  const away = async (seconds: number, options?: object, onReturn = () => {}) => {
    phone.hide();
    runtime.pass(Math.min(seconds, LINK_LIFE) * 1000);
    if (seconds > LINK_LIFE) hall.server.crash();
    runtime.pass(Math.max(0, seconds - LINK_LIFE) * 1000);
    phone.show(options);
    onReturn();
    await hall.app.run(1);
  };
  // The question mark pins the end of the path, so '/api/subscribe' does not count requests to
  // longer paths.
  const posts = (path: string) =>
    phone.callsOf('request').filter(({ url }) => String(url).includes(`${path}?mcachenum=`));
  return { ...hall, phone, away, posts };
}

it('logs in by the code of the host, tells it how long that took, and asks after the link on each return', async () => {
  const { account, phone, away, asked, app } = await onWechat();
  expect(account.username).toBe('wx-player');
  expect(phone.callsOf('reportEvent')[0]).toMatchObject({ event: 'wxdata_perf_monitor' });
  const flush = vi.spyOn(appContext, 'flushStatistics');
  const beats = asked(10);
  await away(2);
  expect([flush.mock.calls.length, asked(10) - beats, app.errors]).toEqual([1, 1, []]);
});

it.each([
  // Seven units of the design beside the safe area; seventy where a wide screen tells of none.
  ['notched', displays.notched, 47 + 7 * 0.52],
  ['long', displays.long, 70 * 0.48],
  ['plain', displays.plain, 7 * 0.5],
])(
  'the hall of a %s phone makes room for a notch once, and has its parts side by side',
  async (_case, display, margin) => {
    await onWechat({}, (phone) => Object.assign(phone, { display }));
    const row = ['Offers', 'SiHongZhongModeButton', 'WuHongZhongModeButton', 'OtherWays'];
    // Lists the left and right edge of each part in turn. If that list is already sorted, the
    // parts stand in this order and none overlaps the next.
    const edges = row
      .map((name) => boxOnScreen(seen(name) as Node))
      .flatMap(({ left, width }) => [left, left + width]);
    // For the notched phone this is 47 + 3.64 = 50.64, for the long one 33.6, for the plain one
    // 3.5.
    expect(edges[0]).toBeCloseTo(margin);
    expect(edges).toEqual([...edges].sort((a, b) => a - b));
    expect(edges.at(-1)).toBeCloseTo(display.width - display.notch - 6, 0);
  },
);

it('takes an error page for no answer', async () => {
  const { app } = await onWechat();
  // The body is valid JSON, so the status alone must turn this into -1 and null.
  vi.stubGlobal('fetch', async () => new Response('{}', { status: 502 }));
  const answer = vi.fn();
  appContext.sdk.wxRequestPost('http://localhost/api/x', {}, answer);
  await app.run(0.2);
  expect(answer.mock.calls).toEqual([[-1, null]]);
});

it('sends the profile that the player has allowed', async () => {
  const { phone, account, app } = await onWechat();
  phone.profile = {
    nickName: '阿红',
    gender: 2,
    city: '',
    province: '',
    country: '',
    avatarUrl: 'https://face/1.jpg',
  };
  phone.taps.tell({ errMsg: 'getUserInfo:ok' });
  await app.run(2);
  expect(account.nickname).toBe('阿红');
});

it('follows an invitation at launch, beside a broken record', async () => {
  // The single brace cannot be parsed as JSON; the invitation beside it must still be followed.
  const query = { inviteCode: '123456', friendPaymentData: '{' };
  const { asked, app } = await onWechat({}, (phone) => Object.assign(phone.launch, { query }));
  await app.run(2);
  expect(asked(CmdType.GET_FRIEND_ROOM_SERVER)).toBe(1);
  expect(scenes.current).toBe('hall');
});

describe('a reward', () => {
  it.each([
    ['a video watched to its end', true, 1],
    ['a video closed early', false, 0],
  ])('for %s', async (_case, isEnded, rewards) => {
    const { phone, tap, takeAll } = await onWechat();
    await tap('FreeJinDou');
    expect(phone.shownAd('video')).toBeDefined();
    phone.shownAd('video')?.close(isEnded);
    expect(await takeAll()).toBe(rewards);
  });

  it('goes by a share when the video fails; a hasty one does not count, and can be made again', async () => {
    const { phone, tap, takeAll, away } = await onWechat();
    phone.supply = 'fails';
    await tap('FreeJinDou');
    expect(phone.callsOf('shareAppMessage')[0].query).toMatch(/^&userName=wx-player&shareType=免费金豆&/);
    // One second away is too short for a share to count; the four below are enough.
    await away(1);
    expect(await takeAll(1)).toBe(0);
    // Agreeing in the modal starts the second share, hence two calls and one reward in the end.
    phone.answer('showModal', 'success', { confirm: true });
    await away(4);
    expect([phone.callsOf('shareAppMessage').length, await takeAll()]).toEqual([2, 1]);
  });

  it.each<[string, (video: StandInAd) => void]>([
    ['cannot be had', (video) => video.fail()],
    [
      'does not start',
      (video) => {
        video.show = async () => Promise.reject(new Error('no player'));
        video.arrive();
      },
    ],
  ])('goes by a share at once when the video %s, with music', async (_, end) => {
    const { phone, tap, app } = await onWechat();
    const { audioManager } = appContext;
    const isPlaying = vi.spyOn(audioManager, 'isPlayingBgm').mockReturnValue(true);
    const stop = vi.spyOn(audioManager, 'stopBgm');
    const play = vi.spyOn(audioManager, 'playBgm');
    // With a late supply the ad exists but has neither arrived nor failed, so the test decides its
    // end by hand.
    phone.supply = 'late';
    await tap('FreeJinDou');
    end(phone.ads.at(-1) as StandInAd);
    await app.run(0.5);
    expect([phone.callsOf('shareAppMessage').length, reads('完整广告')()]).toEqual([1, false]);
    // The music is stopped for the video and started again once, though no video ever played.
    expect([isPlaying, stop, play].map(({ mock }) => mock.calls.length)).toEqual([1, 1, 1]);
  });

  it('does not start a video that comes after the share has taken its place', async () => {
    const { phone, tap, app } = await onWechat();
    phone.supply = 'late';
    await tap('FreeJinDou');
    // After these 16 seconds the game has given up on the video and gone over to the share, so the
    // arrival below must change nothing.
    await app.run(16);
    phone.ads.at(-1)?.arrive();
    await app.run(1);
    expect([phone.callsOf('shareAppMessage').length, phone.shownAd('video')]).toEqual([1, undefined]);
  });
});

describe('what is earned while the runtime cuts the link', () => {
  // Makes the videos fail, so a claim goes by a share. An absence of 8 seconds is then long enough
  // for the share to count and for the link to break.
  const sharesOnly = (phone: StandIn) => Object.assign(phone, { supply: 'fails' });
  const ownTiles = () => globalThis.gameContext?.gameDataHelper.getMineSeatData()?.handCards;

  it.each([
    ['the check-in', 'CheckInVideo', 200_000],
    ['the double bow', 'BowDouble', 40_000],
    ['the wheel', 'Spin', 200_000],
    ['free beans', 'FreeJinDou', 50_000],
    ['the feedback', 'FeedbackReceive', 20_000],
    ["a newcomer's day", 'NewCheckInVideo', 250_000],
    ['a missed day', 'Resign1', 250_000],
  ])('arrives once: %s', async (claim, button, beans) => {
    const hall = await onWechat({ money: 10_000 }, sharesOnly);
    await claims[claim].open(hall);
    await hall.app.run(1);
    await hall.tap(button);
    await hall.away(8);
    // takeAll returns how many rewards were taken, and the balance rules out a second payment that
    // no dialog shows. The check-in leaves 10,000 + 200,000 = 210,000.
    expect([await hall.takeAll(6), hall.account.money]).toEqual([1, 10_000 + beans]);
  });

  it('arrives once: the beans of the support chat', async () => {
    const hall = await onWechat({ money: 0 });
    await hall.tap('Customer');
    await hall.tap('Gain');
    // The chat's answer comes right on the return, before the app runs on after the crash, so the
    // claim has to outlast the broken link.
    await hall.away(8, {}, () =>
      hall.phone.answer('openCustomerServiceConversation', 'success', { path: 'customer_award' }),
    );
    expect([await hall.takeAll(6), hall.account.money]).toEqual([1, 880_000]);
  });

  it('arrives once: the relief of a player too poor for every room', async () => {
    const hall = await onWechat({ money: 0 }, sharesOnly);
    // Opens the dialog by hand with the relief that the server has pushed, instead of waiting for
    // the game to offer it.
    open(UIEnum.BENEFIT_DIALOG, [
      stored<HallCmd.PushHousingReliefFundInfo>(DataEnum.PUSH_HOUSING_RELIEF_FUND_INFO),
    ]);
    await hall.app.run(1);
    await hall.tap('ReceiveBtn_Video');
    await hall.away(8);
    expect([await hall.takeAll(6), hall.account.money]).toEqual([1, 40_000]);
  });

  // The beans follow from the gain: half of the 9,000 lost is 4,500, twice the 9,000 won is
  // 18,000, and a fifth of them is 1,800. The round task pays its 250,000 with no gain at all.
  it.each([
    ['popGameWithoutLosingDialog', -9_000, 'ReceivedButton', 4_500],
    ['popCompleteVictoryDialog', 9_000, 'ReceivedButton', 18_000],
    ['popLuckyCritDialog', 9_000, 'ReceivedButton', 1_800],
    ['popAcqRoundtaskAwardDialog', 0, 'BtnReceive', 250_000],
  ] as const)('arrives once after a round, and the queue goes on: %s', async (offer, gain, button, beans) => {
    const hall = await onWechat({ bots: 'idle', turnSeconds: 600 }, sharesOnly);
    await hall.tap('QuickStart');
    // The run ends as soon as the condition holds, here once the player has tiles; 20 seconds are
    // the limit.
    await hall.app.run(20, () => Boolean(ownTiles()?.length));
    // Settles three rounds on the server without playing them, so that it knows the gain from
    // which the offers are reckoned.
    for (let round = 0; round < 3; round++) settle(hall.who, { gain });
    const queue = root.addChild(new Node()).addComponent(PopUI);
    queue.changeBeans = gain;
    const goOn = vi.fn();
    queue[offer](goOn);
    await hall.app.run(1);
    // Taken after the settled rounds, so the difference holds the offer's beans alone.
    const before = hall.account.money;
    await hall.tap(button);
    await hall.away(8);
    expect([await hall.takeAll(6), hall.account.money - before]).toEqual([1, beans]);
    expect(goOn).toHaveBeenCalled();
  });

  it.each(['a share', 'a video'])('arrives in the hand: a red dragon for %s', async (price) => {
    const round = { seed: 2, hands: { 2: [41, 41, 41, 41, 41] }, banker: 2 };
    const isVideo = price === 'a video';
    const hall = await onWechat({ goodStart: true, activeLabel: 1, round }, isVideo ? undefined : sharesOnly);
    await hall.tap('QuickStart');
    await hall.app.run(10, () => Boolean(seen('GoodStartHongZhongDialog')));
    // The way by video spends 15 seconds in the dialog and 30 more in the video, so the tile must
    // survive 45 seconds between offer and claim.
    if (isVideo) await hall.app.run(15);
    await hall.tap('ConfirmButton');
    if (isVideo) {
      await hall.app.run(30);
      hall.phone.shownAd('video')?.close(true);
    } else await hall.away(8);
    await hall.app.run(45, () => Boolean(ownTiles()?.length));
    expect(ownTiles()).toContain(41);
  });
});

describe('a payment', () => {
  const sixYuan = diamondPacks[0].code;

  async function buy({ app }: Awaited<ReturnType<typeof onWechat>>) {
    appContext.paymentHelper.pay(
      RechargeCmd.Recharge.create({ code: sixYuan, price: 600 }),
      PayRechargeTypeEnum.SHOP,
    );
    await app.run(1);
  }

  it('that succeeds brings the goods', async () => {
    const hall = await onWechat();
    await buy(hall);
    expect(hall.phone.callsOf('requestMidasPayment')).toMatchObject([
      { buyQuantity: 60, currencyType: 'CNY' },
    ]);
    // The server hears of the money apart from the host's success, and 60 is the buyQuantity asked
    // for above.
    hall.server.orders.pay(hall.account, 60);
    hall.phone.answer('requestMidasPayment', 'success');
    expect(await hall.takeAll(5)).toBeGreaterThan(0);
  });

  it.each([
    ['is cancelled', 1],
    ['fails', -1],
  ])('that %s brings none', async (_case, errCode) => {
    const hall = await onWechat();
    await buy(hall);
    hall.phone.answer('requestMidasPayment', 'fail', { errCode });
    expect(await hall.app.run(5, reads('是否取消订单'))).toBe(true);
    expect(await hall.takeAll(1)).toBe(0);
  });

  it('that is begun by a double tap is one', async () => {
    const hall = await onWechat({}, ({ wx }) => {
      // A login now starts half a second late, and the second press, 0.2 seconds after the first,
      // falls into that gap.
      const { login } = wx as { login: (options: object) => void };
      wx.login = (options: object) => void host.setTimer(() => login(options), 500);
    });
    await hall.tap('DailyGiftButton');
    press('BuyButton');
    await hall.app.run(0.2);
    press('BuyButton');
    await hall.app.run(2);
    expect([hall.phone.callsOf('requestMidasPayment').length, texts()]).toEqual([
      1,
      expect.not.arrayContaining(['缺失订单数据~']),
    ]);
    expect(dialogs()).toEqual(['DailyGiftBagDialog']);
  });

  it('on iOS makes no order where nobody could take the money', async () => {
    const hall = await onWechat({}, ({ device }) => Object.assign(device, { platform: 'ios' }));
    await buy(hall);
    expect(reads('当前环境不能支付！')()).toBe(true);
    // An order can still be made anew by hand, which shows that the refused payment left none
    // open.
    expect(hall.server.orders.create(hall.account, sixYuan)).toHaveProperty('newOrder');
  });

  it('on iOS goes through another mini program', async () => {
    const hall = await onWechat({}, ({ device }) => Object.assign(device, { platform: 'ios' }));
    // Naming the other program here is what lets the payment go there; the test above, without it,
    // is refused.
    Object.assign(appContext.configHelper.getGameConfigData().pipData ?? {}, { zftz: 'till' });
    await buy(hall);
    const { orderNo } = hall.phone.callsOf('navigateToMiniProgram')[0].extraData as { orderNo: string };
    hall.phone.answer('navigateToMiniProgram', 'success');
    hall.server.orders.pay(hall.account, 60);
    // The return names that program and repeats the order number read above, so that the game can
    // match it with its own order.
    await hall.away(3, {
      scene: 1038,
      referrerInfo: { appId: 'till', extraData: { orderNo, paySuccess: true } },
    });
    expect(await hall.takeAll(5)).toBeGreaterThan(0);
  });
});

describe('the banner', () => {
  it('waits off the screen, comes below a dialog, and outlives its own refreshes', async () => {
    const { phone, app } = await onWechat();
    const [banner] = phone.ads;
    expect(banner).toMatchObject({ adUnitId: 'banner', style: { left: -10_000 }, isShown: false });
    phone.display = { width: 375, height: 667, notch: 0 };
    BannerManager.showBannerAd(-200);
    banner.arrive();
    // A failure after the arrival is what a refresh gone wrong looks like; the banner must still
    // be shown.
    banner.fail();
    await app.run(0.1);
    // A banner 300 wide is centred on a screen of 375: (375 - 300) / 2 = 37.5.
    expect(banner).toMatchObject({
      isShown: true,
      style: { left: 37.5, top: expect.closeTo(511.4, 1), width: 300 },
    });
    BannerManager.hideBannerAd();
    expect(banner.isShown).toBe(false);
  });

  it('stays when its successor is late', async () => {
    const { phone, app } = await onWechat({ switches: { worthlessUserBannerId: 'cheap' } });
    const ends: string[] = [];
    const load = (name: string) =>
      BannerManager.loadBannerAd(
        0,
        0,
        300,
        null,
        () => ends.push(name),
        () => ends.push(`${name} failed`),
      );
    phone.supply = 'late';
    LoadStatics.isWorthUser = false;
    load('first');
    load('second');
    // Within these 5.5 seconds the first load gives up. Its ad comes after that and is destroyed,
    // so the old banner stays the current one.
    await app.run(5.5);
    phone.ads[1].arrive();
    expect(ends).toEqual(['second', 'first failed']);
    expect(phone.ads).toMatchObject([{ isDestroyed: false }, { adUnitId: 'cheap', isDestroyed: true }]);
    expect(BannerManager.wxBannerAd).toBe(phone.ads[0]);
  });
});

describe('an interstitial', () => {
  const switches = {
    intrstitialPop: { switch: true, loginTime: 0, newUserTime: 0, switchBackstage: 3, id: 'cover' },
  };
  const isMasked = () => appContext.uiMgr.waitingCircle?.background.active;

  it('follows a long absence, but neither a short one nor a share', async () => {
    const { phone, away } = await onWechat({ switches });
    await away(2);
    // A share also takes the player away, for longer than the 3 of switchBackstage, and still must
    // bring no ad. The same 4 seconds without a share do.
    appContext.sdk.shareInviteFriend('invite', 'http://localhost/a.png', '来', { inviteCode: 1 }, () => {});
    await away(4);
    expect(phone.shownAd('interstitial')).toBeUndefined();
    await away(4);
    expect([phone.shownAd('interstitial')?.adUnitId, isMasked()]).toEqual(['cover', false]);
  });

  it.each(['fails', 'late'] as const)('that %s leaves the player alone', async (supply) => {
    const { phone, away, app } = await onWechat({ switches });
    phone.supply = supply;
    await away(4);
    // An ad that fails has freed the screen within the second that away runs; a late one still
    // masks it until the game stops waiting.
    expect(isMasked()).toBe(supply === 'late');
    await app.run(15);
    phone.ads.at(-1)?.arrive();
    await app.run(1);
    expect([phone.shownAd('interstitial'), isMasked()]).toEqual([undefined, false]);
  });
});

it('asks for a reminder until the player agrees, and not on an old runtime', async () => {
  const { phone, posts, app } = await onWechat();
  const ask = () => appContext.subscribeMgr.requestSubscribe(SubscribeEnum.PIGGY_BANK);
  ask();
  vi.stubGlobal('fetch', async () => Response.json({ data: 3 }));
  appContext.subscribeMgr.init();
  await app.run(0.2);
  phone.device.SDKVersion = '2.4.3';
  ask();
  expect(await app.run(1, reads('请升级微信'))).toBe(true);
  phone.device.SDKVersion = '2.4.4';
  for (const piggy of ['reject', 'accept']) {
    ask();
    phone.answer('requestSubscribeMessage', 'success', { piggy });
  }
  ask();
  // Of the five calls to ask, just the two answered in the loop reach the runtime: the first comes
  // before init, the second meets the old version, and the last follows the consent.
  expect([phone.callsOf('requestSubscribeMessage').length, posts('/api/subscribe').length]).toEqual([2, 2]);
  expect(posts('addSubscribe')).toMatchObject([{ data: { openId: 'wx-player', type: 2 } }]);
});

it('shows other games in turn, each fetched once, and opens the one that is touched', async () => {
  const game = (name: string) => ({ name, jumpAppId: name, jumpImageUrl: `https://games/${name}.png` });
  // The empty entry must be passed over, so the turns go a, b, a.
  const navigation = {
    hall: { jumpSwitch: true, jumpInterval: 5, gameList: [game('a'), null, game('b')] },
    gameDatas: [{ name: 'c', appId: 'c', imgUrl: 'https://games/c.png' }],
  };
  const download = vi.spyOn(remote, 'fetch');
  const { phone, app, tap } = await onWechat({ navigation });
  for (let turn = 0; turn < 3; turn++) {
    press('Game_hall');
    await app.run(5.2);
  }
  expect(seen('Game_hall_big')).toBeUndefined();
  await tap('MoreGamesButton');
  await tap('Game');
  expect(phone.callsOf('navigateToMiniProgram').map(({ appId }) => appId)).toEqual(['a', 'b', 'a', 'c']);
  // Three pictures, for a, b and c: the second showing of a uses the one already fetched.
  expect(download.mock.calls.filter(([url]) => url.includes('//games/'))).toHaveLength(3);
  await tap('MoreGamesButton');
  expect(seen('Modes')?.x).toBe(0);
});

it('has the whole hall, and the flags of the day, while its storage is full', async () => {
  const { tap } = await onWechat({}, ({ wx }) => {
    wx.setStorageSync = () => {
      throw new Error('exceed storage max size');
    };
  });
  expect(seen('RedDot', 'PropsButton')).toBeDefined();
  await tap('PropsButton');
  // The flag is gone although it could not be stored, so it must also be kept in memory.
  expect(seen('RedDot', 'PropsButton')).toBeUndefined();
});
