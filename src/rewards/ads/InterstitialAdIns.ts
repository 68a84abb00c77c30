/*
 * Takes one full-screen ad from request to close. The host's load event runs `loadSuccessCall`,
 * which must therefore be set before `load` is called; `InterstitialManager` puts `show` there. A
 * missing unit, an error or a timeout ends in `#fail` instead. Whichever way it goes, `show` or
 * `#fail` lifts the mask that `load` put up.
 */
import { LogUtil } from '../../core/log/LogUtil';
import { coverScreen } from '../../core/ui/coverScreen';
import { host, type TimerId } from '../../engine';
import type { RewardedVideoAd } from './RewardedVideoAd';

type Run = (() => void) | null;

/** The host's object has the same calls as that of a video. */
type InterstitialAd = Pick<RewardedVideoAd, 'onLoad' | 'onError' | 'onClose' | 'load' | 'show'>;

/** Seconds that an ad may take to load. */
const PATIENCE = 15;
const NOT_THERE = '啊呀，广告还没送达，等一下再试试吧~';

/**
 * One ad that covers the screen: loaded behind the mask, shown, forgotten. One that comes after its time is not
 * shown: the player has gone on playing.
 */
export class InterstitialAdIns {
  interstitialAdUnitId = '';
  interstitialAd: InterstitialAd | null = null;
  interstitialAdReady = false;
  /**
   * True from the start of `show` until the ad closes or fails to show; a second `show` in between
   * does nothing.
   */
  interstitialAdShow = false;
  endCallBack: Run = null;
  loadSuccessCall: Run = null;
  timeoutId: TimerId | undefined;

  #onFailure: Run = null;
  #endMask: Run = null;

  load(unit: string, onFailure: Run): void {
    this.#endMask = coverScreen(PATIENCE);
    appContext.uiMgr.showToast('正在加载广告');
    this.#onFailure = onFailure;
    this.interstitialAdUnitId = unit;
    try {
      // An empty unit never reaches the host: it leaves null here and fails at once.
      this.interstitialAd = unit
        ? (appContext.sdk.createInterstitialAd(unit) as InterstitialAd | null)
        : null;
      if (this.interstitialAd) this.#listenTo(this.interstitialAd);
      else this.#fail();
    } catch (error) {
      this.#fail(error);
    }
  }

  async show(onClosed: Run, beforeShow: Run): Promise<void> {
    const ad = this.interstitialAd;
    if (this.interstitialAdShow || !ad) return;
    this.interstitialAdShow = true;
    try {
      await ad.load();
      beforeShow?.();
      await ad.show();
      this.interstitialAdReady = false;
      this.endCallBack = onClosed;
    } catch (error) {
      LogUtil.error('interstitial', error);
      this.interstitialAdShow = false;
      appContext.uiMgr.showToast(NOT_THERE);
    }
    this.#endMask?.();
  }

  #listenTo(ad: InterstitialAd): void {
    // The mask counts in seconds and the timer in milliseconds, so 15 becomes 15000.
    this.timeoutId = host.setTimer(() => this.#fail(), PATIENCE * 1000);
    ad.onError((error) => this.#fail(error));
    ad.onLoad(() => {
      // Taken out before it runs, because `show` calls `ad.load()` again: a second load event then
      // finds null and starts nothing.
      const call = this.loadSuccessCall;
      this.loadSuccessCall = null;
      this.interstitialAdReady = true;
      host.clearTimer(this.timeoutId);
      call?.();
    });
    ad.onClose((result) => {
      this.interstitialAdShow = false;
      // No result counts as watched to the end, as does `isEnded: true`; `{ isEnded: false }` runs
      // no callback.
      if (!result || result.isEnded) this.endCallBack?.();
    });
  }

  #fail(error?: unknown): void {
    if (error) LogUtil.error('interstitial', error);
    const call = this.#onFailure;
    // Clearing both makes the failure final: a later error has no callback left to run, and a late
    // load only marks the ad ready.
    this.#onFailure = this.loadSuccessCall = null;
    host.clearTimer(this.timeoutId);
    call?.();
    this.#endMask?.();
  }
}
