/*
 * Runs the real `BonusInfoHelper` and `ShareAdHelper` against ads and shares that do nothing by
 * themselves. A test starts a claim, then plays the host by calling the callbacks kept in `ads`
 * and `shares`, and looks at what was earned and counted. `beforeEach` rebuilds the fakes, the
 * helpers and `config`, which a test may still change afterwards because the mock hands out that
 * same object.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { BonusCode } from '../../core/enums/BonusCode';
import { BonusGetTypeEnum } from '../../core/enums/BonusGetTypeEnum';
import { LocalStorageEnum } from '../../core/enums/LocalStorageEnum';
import { LoadStatics } from '../../core/LoadStatics';
import { frames, SpriteFrame, whiteFrame } from '../../engine';
import type { HeadlessHost } from '../../engine/headless';
import { BonusCmd } from '../../net/messages';
import { startNetwork } from '../../net/testing';
import { VideoIdEnum } from '../ads/VideoIdEnum';
import { VideoManager } from '../ads/VideoManager';
import { BonusInfoHelper } from './BonusInfoHelper';
import { earnSigns } from './earnSigns';
import { ShareAdHelper } from './ShareAdHelper';

const { FREE, VEDIO_AD, SHARE, NONE_COUNTS } = BonusGetTypeEnum;

/** The host's object behind a unit, as the test moves it. */
class FakeAd {
  /**
   * Loading and showing succeed at once, but the game hears nothing until the test calls `loaded`,
   * `failed` or `closed`.
   */
  load = vi.fn(async () => {});
  show = vi.fn(async () => {});
  destroy = vi.fn();
  loaded = (_video?: object) => {};
  failed = (_error: unknown) => {};
  closed = (_result?: object) => {};
  onLoad(run: FakeAd['loaded']): void {
    this.loaded = run;
  }
  onError(run: FakeAd['failed']): void {
    this.failed = run;
  }
  onClose(run: FakeAd['closed']): void {
    this.closed = run;
  }
}

let net: ReturnType<typeof startNetwork>;
let ads: FakeAd[];
let shares: Array<{ succeed: () => void; fail: () => void }>;
let config: { wxfxcs: number; yxfxcs: number; incentiveAdvertisingUnitIdList: string[] };

beforeEach(() => {
  net = startNetwork();
  ads = [];
  shares = [];
  config = { wxfxcs: 0, yxfxcs: 0, incentiveAdvertisingUnitIdList: [] };
  // Off WeChat `acquire` would skip videos and shares, and `ads` and `shares` would stay empty.
  (net.host as HeadlessHost).isWechat = true;
  // Each unit gets its own key as its value, so expectations can name units, such as
  // 'BAI_CAI_SHEN'.
  for (const key of Object.keys(VideoIdEnum)) VideoIdEnum[key as keyof typeof VideoIdEnum] = key;
  // The map belongs to the class and outlives a test; a video left in it would count as prepared
  // in the next.
  VideoManager.videoAdMap.clear();
  Object.assign(net.app, { bonusInfoHelper: new BonusInfoHelper(), shareAdHelper: new ShareAdHelper() });
  Object.assign(net.app, { audioManager: { isPlayingBgm: () => false, playBgm() {} } });
  vi.mocked(net.app.configMgr.getRemoteGameConfigData).mockReturnValue(config as never);
  vi.mocked(net.app.configHelper.getGameConfigData).mockReturnValue({ pipData: null } as never);
  Object.assign(net.app.sdk, {
    wxRequestPost: vi.fn(),
    createRewardedVideoAd() {
      const ad = new FakeAd();
      ads.push(ad);
      return ad;
    },
    // Only keeps the callbacks, so a share stays open until the test settles it.
    strategyShare: (_: string, _1: string, _2: string, succeed: () => void, fail: () => void) =>
      shares.push({ succeed, fail }),
  });
});

const info = (type: BonusGetTypeEnum, code: number = BonusCode.BAI_CAI_SHEN) =>
  BonusCmd.BonusInfo.create({ code, type, leftCount: 1, nonceCode: 'nonce' });

/**
 * Goes straight to `acquire`, past the register: neither `leftCount` nor the share limit changes
 * the type given here.
 */
function earn(type: BonusGetTypeEnum) {
  const earned = vi.fn();
  net.app.shareAdHelper.acquire(info(type), earned);
  return earned;
}

const stored = (key: string) => Number(net.app.sdk.getStorageSync(key) ?? 0);
/**
 * The empty check passes at once; awaiting it merely lets pending promise steps, such as those
 * around `show`, run.
 */
const settle = () => vi.waitFor(() => {});

// The type is handed on unchanged, even for a video or a share that never took place.
test.each([FREE, VEDIO_AD, SHARE, NONE_COUNTS])(
  'off WeChat a reward of type %i is earned at once',
  (type) => {
    (net.host as HeadlessHost).isWechat = false;
    expect(earn(type)).toHaveBeenCalledExactlyOnceWith('nonce', type);
  },
);

test.each([
  [true, ['video', 'share']],
  [false, ['plain', 'plain']],
])('a button says how its reward is earned, on WeChat (%s) alone', (isWechat, shown) => {
  (net.host as HeadlessHost).isWechat = isWechat;
  for (const name of ['video', 'share', 'plain']) frames.set(name, new SpriteFrame(name, whiteFrame.texture));
  expect(earnSigns('video', 'share', 'plain').map((frame) => frame?.name)).toEqual(shown);
});

test.each([
  [BonusCode.FREE_JIN_DOU, 'DAILY_FREE_MONEY'],
  [BonusCode.ROOM_RELIEF_SETTLEMENT_DIAN_FENG, 'BENEFIT'],
  [BonusCode.LUCKY_CRIT, 'DEFAULT'],
])('videos for %i come from the unit %s', (code, unit) => {
  expect(net.app.shareAdHelper.getVideoId(code)).toBe(unit);
});

describe('a video', () => {
  // A close without a result counts as watched to the end; only `isEnded: false` forfeits the
  // reward.
  test.each([
    [{ isEnded: true }, 1],
    [undefined, 1],
    [{ isEnded: false }, 0],
  ])('that closes with %o earns %i', async (result, times) => {
    const earned = earn(VEDIO_AD);
    ads[0].loaded();
    await settle();
    ads[0].closed(result);
    // A repeated close must neither earn nor count again. The count is 1 in every row, since a
    // cancelled video counts too.
    ads[0].closed(result);
    expect(earned).toHaveBeenCalledTimes(times);
    if (times) expect(earned).toHaveBeenCalledWith('nonce', VEDIO_AD);
    expect(stored(LocalStorageEnum.TODAY_TOTAL_VIDEO_COUNT)).toBe(1);
  });

  test('that does not load in time gives way to a share, and does not play later', () => {
    const earned = earn(VEDIO_AD);
    // Enough host time for the game to give up on the video. `onFailure` then shares instead, so
    // the reward arrives as SHARE although the record says VEDIO_AD.
    net.host.pass(15_000);
    expect(shares).toHaveLength(1);
    ads[0].loaded();
    ads[0].failed('late');
    expect(ads[0].show).not.toHaveBeenCalled();
    expect(shares).toHaveLength(1);
    shares[0].succeed();
    expect(earned).toHaveBeenCalledExactlyOnceWith('nonce', SHARE);
  });

  test('is prepared for one unit at a time, and then needs no other load', () => {
    const ready = vi.fn();
    VideoManager.initVideoAd('CHECK_IN', ready);
    ads[0].loaded();
    // Preparing a second unit destroys the first one's ad. `ready` has then run twice, once per
    // load, and the later failure neither runs it again nor drops the unit.
    VideoManager.initVideoAd('BAI_CAI_SHEN', ready);
    expect(ads[0].destroy).toHaveBeenCalled();
    ads[1].loaded();
    ads[1].failed('later');
    expect([...VideoManager.videoAdMap.keys(), ready.mock.calls.length]).toEqual(['BAI_CAI_SHEN', 2]);
    earn(VEDIO_AD);
    expect([ads.length, ads[1].show.mock.calls.length]).toEqual([2, 1]);
  });

  test('earns its reward also when others are asked for while it plays', async () => {
    VideoManager.initVideoAd('BAI_CAI_SHEN');
    ads[0].loaded();
    const earned = earn(VEDIO_AD);
    await settle();
    // A claim made during playback earns nothing, and preparing another unit creates a second ad,
    // yet the first claim keeps its callback.
    const second = earn(VEDIO_AD);
    VideoManager.initVideoAd('CHECK_IN');
    ads[0].closed({ isEnded: true });
    expect([earned.mock.calls.length, second.mock.calls.length, ads.length]).toEqual([1, 0, 2]);
  });
});

test('shares count against the limit of the day, whether they succeed or not', () => {
  const earned = earn(SHARE);
  shares[0].fail();
  expect(earned).not.toHaveBeenCalled();
  // Settling the same share twice shows that both outcomes add one: the failure makes the count 1,
  // the success 2.
  shares[0].succeed();
  expect(earned).toHaveBeenCalledOnce();
  expect(stored(LocalStorageEnum.TODAY_TOTAL_SHARE_COUNT)).toBe(2);
});

describe('how a reward is earned', () => {
  // Sharing needs a count strictly below the limit: 2 < 3 stays a share, 3 < 3 becomes a video.
  // The last row reads `yxfxcs`, which is 1, so 1 < 1 fails although `wxfxcs` is 3.
  test.each([
    { limit: 0, shared: 0, type: VEDIO_AD },
    { limit: 3, shared: 2, type: SHARE },
    { limit: 3, shared: 3, type: VEDIO_AD },
    { limit: 3, shared: 1, isInvalid: true, type: VEDIO_AD },
  ])('with $shared of $limit shares used: $type', ({ limit, shared, isInvalid = false, type }) => {
    Object.assign(config, { wxfxcs: limit, yxfxcs: 1 });
    // A static that outlives the test, so each row sets it, also when it is false.
    LoadStatics.isInvalidShare = isInvalid;
    net.app.sdk.setStorageSync(LocalStorageEnum.TODAY_TOTAL_SHARE_COUNT, shared);
    const share = info(SHARE);
    net.app.bonusInfoHelper.addBonusInfo(share);
    expect(net.app.bonusInfoHelper.bonusInfoByCode(share.code)?.type).toBe(type);
  });

  // With both flags set, the video wins. An empty strategy leaves FREE alone, because the share
  // limit only changes SHARE.
  test.each([
    [{ rewardValue: 1, shareValue: 1 }, VEDIO_AD],
    [{ shareValue: 1 }, SHARE],
    [{}, FREE],
  ])('the strategy %o of the host makes a free reward one of type %i', (strategy, type) => {
    config.incentiveAdvertisingUnitIdList = ['BAI_CAI_SHEN'];
    VideoManager.initVideoAd('BAI_CAI_SHEN');
    // The strategy must have arrived before the record is registered: `addBonusInfo` decides the
    // type then and writes it into the record it is given.
    ads[0].loaded(strategy);
    const free = info(FREE);
    net.app.bonusInfoHelper.addBonusInfo(free);
    expect(free.type).toBe(type);
  });
});
