/*
 * Runs the configuration containers through ConfigHelper against a headless core, with the real
 * bundled files but with downloads that the tests answer by hand. Each test starts from a new
 * core, helper and event list. Local files come through resources, while a remote document stays
 * pending in requests until answer resolves it. The events list records script runs and listener
 * events together, so that tests can check their order as well as their presence.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { JsonAsset, remote, resources, setResources } from '../../engine';
import { settled } from '../../engine/headless';
import { resources as files } from '../../resources';
import game from '../../resources/config/game.json';
import { DataEnum } from '../enums/DataEnum';
import { GameListenerEnum } from '../enums/GameListenerEnum';
import { GlobalListenerEnum } from '../enums/GlobalListenerEnum';
import { LocalStorageEnum } from '../enums/LocalStorageEnum';
import { LoadStatics } from '../LoadStatics';
import { startCore } from '../testing';
import { ChatConfigContainer } from './ChatConfigContainer';
import { ConfigHelper } from './ConfigHelper';
import { ConfigManager } from './ConfigManager';
import { FanConfigContainer } from './FanConfigContainer';

/** The downloads asked for, by address without the time. */
const requests = new Map<string, (text: string) => void>();

// The promise stays open until a test calls the stored resolve, which lets a test act while a
// download is under way.
remote.fetch = (url) =>
  new Promise((resolve) => {
    // An address that is asked for again replaces its entry, so an answer goes to the latest
    // request. The time is cut off because a test could not predict it.
    requests.set(url.replace(/\?t=\d+$/, ''), resolve);
  });

let core: ReturnType<typeof startCore>;
let helper: ConfigHelper;
let events: string[];

beforeEach(() => {
  core = startCore();
  requests.clear();
  events = [];
  LoadStatics.init();
  setResources(files);
  const evalHelper = { hotFixScript: () => events.push('scripts') };
  const loaderMgr = { loadRes: (path: string) => load(path) };
  Object.assign(core.app, { configMgr: new ConfigManager(), evalHelper, loaderMgr });
  helper = new ConfigHelper();
  const { GAME_LAUNCH_CONFIG_LOADED, GAME_CONFIG_LOADED } = GameListenerEnum;
  for (const event of [
    GAME_LAUNCH_CONFIG_LOADED,
    GAME_CONFIG_LOADED,
    GlobalListenerEnum.REMOTE_DOWN_SUCCESS,
  ]) {
    // The callback reads the variable when it fires, so a test may assign a new array to events
    // and still record what follows.
    core.app.listenerMgr.add(event, events, () => void events.push(event));
  }
});

const load = (path: string) =>
  new Promise((resolve) => resources.load(path, JsonAsset, null, (_, asset) => resolve(asset)));

async function start(): Promise<void> {
  helper.init();
  await vi.waitFor(() => expect(events).toContain(GameListenerEnum.GAME_LAUNCH_CONFIG_LOADED));
}

/** Answers the download of a document. */
async function answer(path: string, content: object | string): Promise<void> {
  // The path "B/gameConfig" stands for the tag B and its switches; a versioned document such as
  // "A/X" has the version as its file name.
  const done = requests.get(`/configs/${game.versionLabel}/${path}.json`);
  if (!done) throw new Error(`${path} was not asked for, but ${[...requests.keys()]}`);
  done(typeof content === 'string' ? content : JSON.stringify(content));
  await settled();
}

describe('the launch', () => {
  it.each([
    ['config/game', ['game_config_loaded', 'game_launch_config_loaded']],
    ['config/ui', ['game_launch_config_loaded', 'game_config_loaded']],
  ])('tells the loading panel in order when %s comes first', async (first, order) => {
    // Each case holds back the other of the two files, so both orders of arrival are covered.
    const late = first === 'config/game' ? 'config/ui' : 'config/game';
    let release = () => {};
    const held = new Promise<void>((resolve) => {
      release = resolve;
    });
    // The held entry is a function whose promise gives the real asset only after release is
    // called.
    setResources({ assets: { ...files.assets, [late]: () => held.then(() => files.assets[late]) } });
    helper.init();
    // The first file has to be in, with its event sent, before the second is let go; otherwise the
    // order would be left to chance.
    await load(first);
    await settled();
    release();
    await vi.waitFor(() => expect(events).toEqual(order));
  });

  it('tells the player when it cannot go on', async () => {
    const offerRestart = vi.spyOn(core.host, 'offerRestart');
    setResources({ assets: {} });
    helper.init();
    await settled();
    // The view table reports its failure without a cause, which selects this text and not the one
    // about WebGL 2.
    expect(offerRestart).toHaveBeenCalledWith('加载资源失败,点击确认重试');
  });

  it('stores the sound switches before their file is in', () => {
    helper.init();
    // Nothing is awaited after init, so this text can only come from the reset in the constructor,
    // not from the loaded file.
    expect(core.stored(LocalStorageEnum.USER_SETTING_STORAGE)).toBe('{"bgmIsOpen":1,"efxIsOpen":1}');
    helper.getUserSettingStorage()?.setBGMSwitch(false);
    expect(core.stored(LocalStorageEnum.USER_SETTING_STORAGE)).toBe('{"bgmIsOpen":0,"efxIsOpen":1}');
  });

  it('fills the catalogues', async () => {
    await start();
    // The catalogues load independently of the launch event, so the last of them may need a moment
    // longer.
    await vi.waitFor(() => expect(helper.getRankConfigData(9)?.name).toBe('独孤求败'));
    const { configMgr } = core.app;
    expect(configMgr.getConfig(FanConfigContainer)?.getFanConfig(10000)?.count).toBe(12);
    expect(configMgr.getConfig(ChatConfigContainer)?.getTextByCode('101')?.code).toBe(101);
    // A prop without an entry gives an empty name, whereas a share point without one is called by
    // its number, as 77 shows below.
    expect([helper.getPropConfigName(3400), helper.getPropConfigName(22)]).toEqual(['指甲-默认', '']);
    expect([1005, 77].map((code) => helper.getLocalShareConfig(code)?.name)).toEqual([
      '复活显示弹的救济金',
      '77',
    ]);
    expect(helper.getUIConfig('SettingDialog')).toMatchObject({ type: 1, deleteBundleAfterClose: true });
  });
});

describe('the remote configuration', () => {
  // RemoteGameConfigContainer copies LoadStatics.userTag when it is built, so the tag has to be
  // set before loadGameConfig.
  const tag = (value: string) => {
    core.app.sdk.setStorageSync(LocalStorageEnum.USER_TAG, value);
    LoadStatics.userTag = value;
  };

  it('waits for a user tag', async () => {
    await start();
    helper.loadGameConfig();
    expect([requests.size, helper.getVipSwitch(), helper.getWarmTipSwitch()]).toEqual([0, false, false]);
  });

  it('replaces the feature switches one by one, and nothing else', async () => {
    await start();
    tag('B');
    helper.loadGameConfig();
    // Written as text because __proto__ in an object literal would set the prototype, while
    // JSON.parse makes it an ordinary key, which the container then has to skip.
    const content =
      '{"vipSwitch":true,"__proto__":{"rooms":7},"smallSettlementSwitch":{"liuHongZhongSwitch":true}}';
    await answer('B/gameConfig', content);
    const switches = core.app.configMgr.getRemoteGameConfigData();
    // A switch is replaced whole: the three other play modes of smallSettlementSwitch are gone,
    // not merged in from the defaults.
    expect([switches?.vipSwitch, switches?.rooms, switches?.smallSettlementSwitch]).toEqual([
      true,
      [],
      { liuHongZhongSwitch: true },
    ]);
    // The record's own rooms field would hide a changed prototype from the check above, so the
    // prototype itself is examined.
    expect(Object.getPrototypeOf(switches)).not.toHaveProperty('rooms');
    expect(events.slice(-2)).toEqual(['scripts', 'remote_down_success']);
  });

  it('asks again for a file that came broken, but takes none for a tag that the player no longer has', async () => {
    await start();
    const vip = { vipSwitch: true };
    const breakFile = async (value: string) => {
      tag(value);
      helper.loadGameConfig();
      await answer(`${value}/gameConfig`, '{"vipSw');
      // A promise resolves only once, so the next answer to this address has an effect only if a
      // second request has replaced the first by then.
      core.host.pass(500);
    };
    await breakFile('A');
    await answer('A/gameConfig', vip);
    expect(helper.getVipSwitch()).toBe(true);
    await breakFile('B');
    tag('C');
    helper.loadGameConfig();
    await answer('C/gameConfig', vip);
    // Were the late answer for B taken, even its empty document would trigger remote_down_success
    // and show up here.
    events = [];
    await answer('B/gameConfig', {});
    expect([helper.getVipSwitch(), events]).toEqual([true, []]);
  });

  it('downloads a document once for each version', async () => {
    await start();
    tag('A');
    const { configMgr, sdk } = core.app;
    const texts = () => configMgr.getRemoteNoticeConfigData()?.greenGame;
    const useVersion = async (noticeConfigVersion: string) => {
      // Counting starts anew for each version: 1 means the switches alone, 2 means that the notice
      // was requested too.
      requests.clear();
      helper.loadGameConfig();
      await answer('A/gameConfig', { noticeConfigVersion });
    };
    await useVersion('X');
    await answer('A/X', { greenGame: 'one' });
    await useVersion('X');
    expect([texts(), requests.size]).toEqual(['one', 1]);
    await useVersion('null');
    // The text "null" does not count as a version, so the container stops before it reads storage,
    // and the stored X is not shown.
    expect([texts(), requests.size]).toEqual([undefined, 1]);
    await useVersion('Y');
    await answer('A/Y', { greenGame: 'two' });
    expect(texts()).toBe('two');
    sdk.setStorageSync(LocalStorageEnum.NOTICE_CONGIG, '{broken');
    await useVersion('Y');
    // Unreadable storage counts as nothing stored, so Y is requested again although its version
    // has not changed, and there are no texts until the answer comes.
    expect([texts(), requests.size]).toEqual([undefined, 2]);
  });

  it('chooses by the player', async () => {
    await start();
    tag('A');
    helper.loadGameConfig();
    await answer('A/gameConfig', {
      vipSwitch: true,
      hzCardShowPropsSwitch: [-2],
      userPopConfigVersion: 'P',
    });
    await answer('A/P', { '-2': { settlement: ['vip_dialog'] } });
    // The label picks the key "-2" of the pop-up document and is also looked for in the list of
    // the props switch.
    LoadStatics.activeLabel = -2;
    expect(core.app.configMgr.getUserPopConfigData()?.settlement).toEqual(['vip_dialog']);
    expect(helper.getHzCardShowPropsSwitch()).toBe(true);
    LoadStatics.activeLabel = 0;
    expect(core.app.configMgr.getUserPopConfigData()).toBeNull();
    expect(helper.getHzCardShowPropsSwitch()).toBe(false);

    // The document names no warmTipSwitch, so the default of 4 holds: 4 rounds are not yet enough,
    // 5 are.
    const warm = [4, 5].map((roundCount) => {
      core.receive(DataEnum.USER, { roundCount });
      return helper.getWarmTipSwitch();
    });
    expect(warm).toEqual([false, true]);

    expect(helper.getVipSwitch()).toBe(true);
    // The downloaded vipSwitch is still true, but a set check makes the VIP switch read as off.
    helper.getGameConfigData().pipData = { check: true };
    expect([helper.getVipSwitch(), helper.getCheck(), helper.getGiftCheck()]).toEqual([false, true, false]);
  });
});
