/*
 * Checks single parts of the hall inside a running game: the player's corner, daily offers, red
 * dots, fold-out layouts and the WeChat profile. Tests change the stored user record, replace a
 * config or SDK function, or make the server fail a command, then run a little game time and read
 * the component. Pictures come from a stub that notes each address, so fetches can be counted.
 * Every test has to enter the hall first, because the helpers and the final check for errors share
 * the game started there.
 */
import { afterEach, beforeEach, describe, expect, it, type Mock, vi } from 'vitest';
import type { Failure } from '../../server/testing';
import type { UserDailyData } from '../../src/core/data/UserDailyData';
import { DataEnum } from '../../src/core/enums/DataEnum';
import { GoodsEnum } from '../../src/core/enums/GoodsEnum';
import { ListenerEnum } from '../../src/core/enums/ListenerEnum';
import { UIEnum } from '../../src/core/enums/UIEnum';
import { UIType } from '../../src/core/ui/UIManager';
import { uiHelper } from '../../src/core/ui/uiHelper';
import {
  Bundle,
  Button,
  bundles,
  type Component,
  Effect,
  host,
  Node,
  remote,
  resources,
  root,
} from '../../src/engine';
import { settled } from '../../src/engine/headless';
import { HallGiftPopAnimation } from '../../src/hall/panel/HallGiftPopAnimation';
import { HallPanel } from '../../src/hall/panel/HallPanel';
import { HallPoliteInviteRedPoint } from '../../src/hall/panel/HallPoliteInviteRedPoint';
import { HallPropsBtnRedPoint } from '../../src/hall/panel/HallPropsBtnRedPoint';
import { CheckUserInfo } from '../../src/hall/player/CheckUserInfo';
import { HallPlayerInfo } from '../../src/hall/player/HallPlayerInfo';
import { ChooseRoomPanel } from '../../src/hall/rooms/ChooseRoomPanel';
import { ChooseRoomPropsButton } from '../../src/hall/rooms/ChooseRoomPropsButton';
import { CmdType } from '../../src/net/CmdType';
import type { UserCmd } from '../../src/net/messages';
import { store, stored } from '../../src/net/store';
import { askForDailyGift } from '../../src/payment/dailyGift/askForDailyGift';
import { PlayerAssets } from '../../src/shop/purse/PlayerAssets';
import { press, reads, seen } from './finger';
import { startTogether } from './startTogether';

/**
 * Replaced by each enterHall. A test that skipped that step would look at the game of the test
 * before it.
 */
let together: Awaited<ReturnType<typeof startTogether>>;
let pictures: string[];

async function enterHall(fail?: Record<number, Failure>) {
  together = await startTogether({ fail });
  expect(await together.app.run(20, () => Boolean(seen('QuickStart')))).toBe(true);
  await together.app.run(1);
}

const run = (seconds: number) => together.app.run(seconds);
const sent = (code: number) =>
  together.server.log.filter((entry) => entry.from === 'client' && entry.code === code).length;
const user = () => stored<UserCmd.User>(DataEnum.USER) as UserCmd.User;
/**
 * Writes a new record with the changes laid over the old one. A key given as undefined still
 * overwrites, which is how a test takes a value such as money out of the record.
 */
const changeUser = (changes: Partial<UserCmd.User>) => store(DataEnum.USER, { ...user(), ...changes });
/**
 * Takes the first match in the tree. The cast hides the case of no match, so the component has to
 * be in the running game already.
 */
const inHall = <T extends Component>(type: new () => T) => root.getComponentsInChildren(type)[0] as T;

/** Adds a node with the component to the running game. */
function putUp(component: Component): Node {
  const node = new Node();
  node.addComponent(component);
  return root.addChild(node);
}

/**
 * Kept once, outside beforeEach, so that each stub passes other kinds of file to this function and
 * not to the stub of an earlier test.
 */
const fetchFile = remote.fetch;
beforeEach(() => {
  pictures = [];
  remote.fetch = async (url, kind) => {
    if (kind !== 'picture') return fetchFile(url, kind);
    pictures.push(url);
    return { width: 128, height: 128 };
  };
});

afterEach(() => {
  // Spies are removed before the expectation, so a test that ends with errors does not leave them
  // to the next one.
  vi.restoreAllMocks();
  expect(together.app.errors).toEqual([]);
});

it('a press on an entry fetches its view while the server is asked', async () => {
  await enterHall();
  press('Mail');
  // The app is not run between the press and the check, so the bundle must not depend on more game
  // time passing.
  await settled();
  expect(bundles.get('mail')).not.toBeNull();
});

describe('the corner of the player', () => {
  it('has the name in four characters and fetches a face once', async () => {
    await enterHall();
    const corner = inHall(HallPlayerInfo);
    const [first] = pictures;
    expect(corner.playerSprite.frame?.name).toBe(first);
    changeUser({ nickname: '清风徐来水波不兴' });
    await run(0.2);
    // The name has eight characters; the first four stay and three dots stand for the rest.
    expect(corner.playerNickName.string).toBe('清风徐来...');
    // Writing the record for a new name must not fetch the unchanged face again.
    expect(pictures).toHaveLength(1);

    changeUser({ headIcon: 'http://localhost/slow.jpg' });
    await run(0.1);
    // The face changes again after 0.1 seconds, and the picture stored last has to be the one that
    // stays.
    changeUser({ headIcon: 'http://localhost/new.jpg' });
    await run(0.5);
    expect(corner.playerSprite.frame?.name).toBe('http://localhost/new.jpg');
  });

  it('keeps its frame while the next cannot be fetched, and tries that again', async () => {
    await enterHall();
    const corner = inHall(HallPlayerInfo);
    const wear = (code: number) => {
      changeUser({ decorations: [{ type: GoodsEnum.AVATAR_FRAME, code }] as never });
      return run(0.5);
    };
    await wear(5111);
    const worn = corner.iconBorder.frame;
    expect(worn).not.toBeNull();

    const prop = { resPath: 'frames/', image: 'gold' };
    // Leads code 7 to a picture under frames/gold, which cannot be loaded. The spy on load has no
    // replacement, so the real loading still runs and its calls can be counted.
    vi.spyOn(appContext.configHelper, 'getPropConfigData').mockReturnValue(prop as never);
    const load = vi.spyOn(resources, 'load');
    for (const _ of [1, 2]) await wear(7);
    expect(corner.iconBorder.frame).toBe(worn);
    // The code stays at 5111 because the new frame never came. Writing code 7 a second time
    // therefore still counts as a change, which gives the two loads below.
    expect(corner.headIconBorderCode).toBe(5111);
    expect(load.mock.calls.filter(([path]) => path.startsWith('frames/gold'))).toHaveLength(2);
  });

  it('asks for a frame and an emblem that fail as often as ever, however often the record is written', async () => {
    await enterHall();
    const asked: string[] = [];
    const fail = async (path: string) => {
      asked.push(path);
      throw new Error('offline');
    };
    // A real bundle whose loader throws, so that the requests pass through the bundle's own load
    // code and only the final fetch fails.
    const broken = new Bundle('broken', { assets: {}, find: () => fail });
    vi.spyOn(resources, 'load').mockImplementation(broken.load.bind(broken));
    vi.spyOn(uiHelper, 'qOnline', 'get').mockReturnValue(true);
    const decorations = [{ type: GoodsEnum.AVATAR_FRAME, code: 5111 }] as never;
    // Thirty writes, 0.1 seconds apart, each with a different number of beans. If every write
    // began its own series of retries, the count at the end would be far higher.
    for (let beans = 0; beans < 30; beans++) {
      changeUser({ money: beans, qLevel: 3, decorations });
      await run(0.1);
    }
    await run(20);
    // Empties the array that the loader still holds, so only the requests of the next 60 seconds
    // are counted.
    asked.length = 0;
    await run(60);
    // Twelve in 60 seconds for frame and emblem together, or one every five seconds on average.
    expect(asked.filter((path) => /frame|rank/.test(path))).toHaveLength(12);
  });

  it('has short numbers, and beans that are won fly to the bean', async () => {
    await enterHall();
    const assets = inHall(PlayerAssets);
    const shown = () => [assets.playerMoney.string, assets.playerSecondMoney.string];
    changeUser({ money: 123_456, secondMoney: 9999 });
    await run(0.1);
    // 万 is ten thousand: 123,456 is 12.3456万 and is shown with one decimal, while 9999 lies below
    // that unit and stays in full.
    expect(shown()).toEqual(['12.3万', '9999']);
    changeUser({ money: undefined, secondMoney: 1 });
    await run(0.1);
    // Without a number for money the whole update is passed over, so the second purse keeps 9999
    // although the record says 1.
    expect(shown()).toEqual(['12.3万', '9999']);

    const flights = vi.spyOn(appContext.listenerMgr, 'trigger');
    appContext.listenerMgr.trigger(ListenerEnum.GOLDEN_EGG_FLY);
    const { x, y } = assets.goldenEggNode.worldPosition;
    // Rules out a node still at height zero, for which the comparison of positions would say
    // little.
    expect(y).toBeGreaterThan(0);
    // The spy lets calls through. The test's own trigger carries no data, so the last call is one
    // made in response, and its last argument holds the target position.
    expect(flights.mock.lastCall?.at(-1)).toEqual([expect.objectContaining({ x, y })]);
  });
});

it('says that there is no support yet, where WeChat has no part in it', async () => {
  await enterHall();
  press('Server');
  await run(0.2);
  expect(reads('暂未开启~')()).toBe(true);
});

describe('what the day brings', () => {
  // Only a refusal with a result marks the gift as done for the day. A failed request or silence
  // leaves it open, and silence needs six seconds because the client first has to stop waiting. In
  // all three cases goOn runs exactly once, so whatever follows is not held up.
  it.each<[string, Failure, boolean, number]>([
    ['refuses it', { result: 400, msg: '今日已购买' }, true, 1],
    ['cannot handle the request', { how: 'fail20' }, false, 1],
    ['stays silent', { how: 'silent' }, false, 6],
  ])('the daily gift is over for today only if the server %s', async (_how, failure, isOver, seconds) => {
    await enterHall({ [CmdType.GET_DAILY_GIFT_INFO]: failure });
    const goOn = vi.fn();
    askForDailyGift(() => {}, goOn);
    await run(seconds);
    expect(goOn).toHaveBeenCalledOnce();
    expect(stored<UserDailyData>(DataEnum.USER_DAILY_DATA)?.hasBuyDailyRechargeGift).toBe(isOver);
  });

  it('the props are marked until their first press, even if that fails', async () => {
    await enterHall({ [CmdType.GET_PROP_STORE_DATA]: { result: 400 } });
    appContext.configMgr.getRemoteGameConfigData = () => ({ propCenterSwitch: true }) as never;
    const mark = new HallPropsBtnRedPoint();
    const dot = new Node();
    // The dot is assigned before the component joins the running tree, where it may be used from
    // the first frame.
    mark.redPoint = dot;
    putUp(mark);
    await run(0.1);
    expect(dot.active).toBe(true);
    inHall(HallPanel).clickProps();
    await run(0.5);
    // The store data is refused, so no dialog opens, but the press alone takes the mark away.
    expect(dot.active).toBe(false);
    expect(appContext.uiMgr.getPopUICount()).toBe(0);
  });

  it('a card that is listed twice has the later count', async () => {
    await enterHall();
    const cards = [
      { code: 19, count: 3 },
      { code: 20, count: 1 },
      { code: 19, count: 8 },
    ] as UserCmd.Props[];
    // Code 19 fills the first place and code 20 the third. The entry with 8 replaces the earlier
    // 3, the counts are not added, and places without a card hold 0.
    expect(new ChooseRoomPropsButton().getPropCard(cards)).toEqual([8, 0, 1, 0]);
  });

  it('an unknown pop-up of the room panel holds up the others', async () => {
    await enterHall({ [CmdType.GET_DAILY_GIFT_INFO]: { result: 400 } });
    const queue = { chooseRoomPopUIQueue: ['daily_gift_bag_dialog', 'new_year', 'daily_gift_bag_dialog'] };
    appContext.configMgr.getUserPopConfigData = () => queue as never;
    const getTask = vi.spyOn(ChooseRoomPanel.prototype, 'getTask');
    press('LiuHongZhongModeButton');
    await run(3);
    // The refused gift lets the queue go on to new_year, which never finishes; the third entry is
    // therefore not reached.
    expect(getTask.mock.calls.map(([entry]) => entry)).toEqual(['daily_gift_bag_dialog', 'new_year']);
  });
});

describe('the hall', () => {
  it('tells once why a player was sent back', async () => {
    await enterHall();
    const isTipOpen = () => appContext.uiMgr.isUIShow(UIType.TIP, UIEnum.GAME_LOGIC_TIP);
    store(DataEnum.PUSH_KICK_OUT_MSG, { type: 1, msg: '房主请您离开了房间' });
    inHall(HallPanel).checkShowKickOutTip();
    expect(await together.app.run(1, reads('房主请您离开'))).toBe(true);
    await run(3.5);
    expect(isTipOpen()).toBe(false);
    // The reason was used up by the first check, so this one finds nothing to tell even though
    // nobody cleared the store here.
    inHall(HallPanel).checkShowKickOutTip();
    await run(0.5);
    expect(isTipOpen()).toBe(false);
  });

  it('shows the ways to friends and ranks that are open', async () => {
    await enterHall();
    const hall = inHall(HallPanel);
    const friends = new Node();
    hall.friendNodes = [friends];
    const isOpen = (friendModeSwitch: boolean | undefined, check: boolean) => {
      appContext.configMgr.getRemoteGameConfigData = () => ({ friendModeSwitch }) as never;
      appContext.configHelper.getCheck = () => check;
      hall.displayFriendRoomBtn();
      return friends.active;
    };
    // The entry needs the switch to be on and the check to be off; a missing switch counts as off.
    expect([isOpen(true, false), isOpen(true, true), isOpen(undefined, false)]).toEqual([true, false, false]);
    const ranks = () => [hall.withRankMode.active, hall.noRankMode.active];
    expect(ranks()).toEqual([false, true]);
    appContext.configHelper.getRankModeSwitch = () => true;
    hall.displayRankModeBtn();
    expect(ranks()).toEqual([true, false]);
  });

  it('scatters petals in four colours', async () => {
    await enterHall();
    // Spying on the prototype catches every effect in the game, so the presses follow each other
    // without running the app in between.
    const play = vi.spyOn(Effect.prototype, 'play').mockClear();
    for (let i = 0; i < 5; i++) press('Left');
    const names = play.mock.calls.map(([, name]) => name);
    // The fifth press starts again with the first name.
    expect(names).toEqual(['gxfc01', 'gxfc02', 'gxfc03', 'gxfc04', 'gxfc01']);
  });
});

describe('widgets for other layouts', () => {
  it('the dot of invitations follows the last list that says anything', async () => {
    await enterHall();
    const invitations = new HallPoliteInviteRedPoint();
    invitations.redPoint = new Node();
    putUp(invitations);
    const showsAfter = async (...item: Array<{ code: number; isAccessible: boolean }>) => {
      store(DataEnum.REFRESH_USER_ACCESSIBLE_INFO_RESULT, { item });
      await run(0.1);
      return invitations.redPoint.active;
    };
    expect(await showsAfter({ code: 10, isAccessible: false }, { code: 20, isAccessible: true })).toBe(true);
    // An empty list says nothing and leaves the dot as it was, here lit.
    expect(await showsAfter()).toBe(true);
    // Code 20 is listed twice, and the later entry, which is not accessible, decides.
    expect(await showsAfter({ code: 20, isAccessible: true }, { code: 20, isAccessible: false })).toBe(false);
  });

  it('a layout that folds out closes with the next press on any button', async () => {
    await enterHall();
    const gifts = new HallGiftPopAnimation();
    gifts.fuliNode = new Node('Welfare');
    gifts.giftNode = new Node('Gifts');
    const other = new Button();
    const node = new Node();
    // Each layout gets an opener of its own as parent, and the unrelated button sits beside them
    // under the same node. All of this is in place before the component is added.
    for (const layout of [gifts.fuliNode, gifts.giftNode]) node.addChild(new Node('Opener')).addChild(layout);
    node.addChild(new Node('Other')).addComponent(other);
    node.addComponent(gifts);
    root.addChild(node);
    const isOpenAfter = async (press: () => void) => {
      press();
      await run(0.3);
      return gifts.giftNode.active;
    };
    // Calls the button's own touch handler, since the layout has to react to a button it does not
    // know.
    const pressOther = () => other.onTouchEnd({} as never);
    const pressGifts = () => gifts.clickGiftButton();
    expect(await isOpenAfter(pressGifts)).toBe(true);
    expect(await isOpenAfter(pressGifts)).toBe(false);
    expect(await isOpenAfter(pressGifts)).toBe(true);
    // The layout was opened again just before, so it is the foreign button that closes it and not
    // a second press on the gifts.
    expect(await isOpenAfter(pressOther)).toBe(false);
  });
});

describe('the profile of a WeChat player', () => {
  interface WechatButton {
    /**
     * The game hands its callback to onTap; tests take it from the mock's last call and run it to
     * play the answer to a touch.
     */
    onTap: Mock<(run: (result: { errMsg: string }) => void) => void>;
    destroy: Mock;
  }
  let buttons: WechatButton[];
  // True means that WeChat has the player's consent, undefined that it was never asked for. It is
  // read when getSetting is called, so it can be set before the hall opens.
  let scope: boolean | undefined;
  const profile = {
    nickName: '小明',
    gender: 1,
    city: '',
    province: '',
    country: '',
    avatarUrl: 'http://a/1.jpg',
  };

  /** The hall as on a WeChat device; `hasButton` is false on old ones. */
  async function openOnWechat(hasButton = true) {
    await enterHall();
    buttons = [];
    const { sdk } = appContext;
    // Done after the hall has started, so only what follows takes the WeChat path. Being
    // configurable lets the next test define the property again.
    Object.defineProperty(host, 'isWechat', { value: true, configurable: true });
    sdk.getSetting = (tell) => tell({ authSetting: { 'scope.userInfo': scope } });
    sdk.getUserInfo = (tell) => tell({ userInfo: profile });
    // Refuses each time, so consent can come only from the setting or from the button.
    sdk.authorize = vi.fn((_accept, refuse) => refuse?.());
    sdk.createUserInfoButton = vi.fn(() => {
      if (!hasButton) return null;
      const button = { onTap: vi.fn(), destroy: vi.fn() } as WechatButton;
      buttons.push(button);
      return button as never;
    });
    const check = inHall(CheckUserInfo);
    check.check();
    await run(0.2);
    return check;
  }

  it('goes to the server when it differs from what that has', async () => {
    scope = true;
    const check = await openOnWechat();
    expect(check.isAuthorize).toBe(true);
    expect(sent(CmdType.UPDATE_USER_WX_DATA)).toBe(1);

    // Name, face and sex now equal the profile, so the next check sends nothing and the count
    // stays at 1. A sex of 2 against the profile's 1 is then enough for a second update.
    changeUser({ nickname: profile.nickName, headIcon: profile.avatarUrl, sex: 1 });
    check.isAuthorize = false;
    check.check();
    await run(0.2);
    expect(sent(CmdType.UPDATE_USER_WX_DATA)).toBe(1);
    changeUser({ sex: 2 });
    check.isAuthorize = false;
    check.check();
    await run(0.2);
    expect(sent(CmdType.UPDATE_USER_WX_DATA)).toBe(2);
  });

  it('waits for a touch on the button, which no dialog may lie under', async () => {
    scope = undefined;
    const check = await openOnWechat();
    const [button] = buttons;
    button.onTap.mock.lastCall?.[0]({ errMsg: 'getUserInfo:fail' });
    await run(0.2);
    // A failed touch leaves the button in place, so the player can try again.
    expect([check.isAuthorize, button.destroy.mock.calls.length]).toEqual([false, 0]);

    // An open dialog removes the button, and no other is made until the count is back at 0. The
    // list keeps removed buttons too, so the new one has index 1.
    appContext.uiMgr.getPopUICount = () => 1;
    await run(0.2);
    expect(button.destroy).toHaveBeenCalledOnce();
    expect(buttons).toHaveLength(1);
    appContext.uiMgr.getPopUICount = () => 0;
    await run(0.2);
    buttons[1].onTap.mock.lastCall?.[0]({ errMsg: 'getUserInfo:ok' });
    await run(0.2);
    expect([check.isAuthorize, buttons.length]).toEqual([true, 2]);
  });

  it('is asked for once a visit where there is no such button', async () => {
    scope = undefined;
    await openOnWechat(false);
    // A further second gives time for repeated requests; after the refusal neither the button nor
    // the consent may be asked for again.
    await run(1);
    expect(appContext.sdk.authorize).toHaveBeenCalledOnce();
    expect(appContext.sdk.createUserInfoButton).toHaveBeenCalledOnce();
  });
});

it('does not tell of rooms that could not be had once they have come', async () => {
  // Only the first request fails, so the second click, 0.2 seconds later, gets its rooms.
  await enterHall({ [CmdType.CHOOSE_PLAY_MODE]: { result: 400, msg: '维护中', times: 1 } });
  const toast = vi.spyOn(appContext.uiMgr, 'showToast');
  for (const _ of [1, 2]) {
    inHall(HallPanel).clickLiuZhangHongZhongMode();
    await run(0.2);
  }
  await run(2);
  appContext.uiMgr.hideUI(UIEnum.CHOOSE_ROOM);
  // Time goes on after the panel is closed, because a late general message from the first failure
  // could still appear then. Only the server's own reason may have been shown.
  await run(3);
  expect(toast.mock.calls).toEqual([['维护中']]);
});
