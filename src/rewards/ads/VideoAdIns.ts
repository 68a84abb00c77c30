import { IncentiveStateEnum } from '../../core/enums/IncentiveStateEnum';
import { LoadStatics } from '../../core/LoadStatics';
import { LogUtil } from '../../core/log/LogUtil';
import { host, type TimerId } from '../../engine';
import { isHostOlderThan } from './isHostOlderThan';
import type { IncentiveReport, LoadedVideo, RewardedVideoAd } from './RewardedVideoAd';
import { VideoManager } from './VideoManager';

type Run = (() => void) | null;

/** Milliseconds that a video may take to load. */
const PATIENCE = 15_000;
const NOT_THERE = '啊呀，视频还没送达，等一下再试试吧~';

/**
 * The videos of one ad unit: loaded, shown, loaded again.
 *
 * A load ends once, well or badly. One that comes too late only makes the video ready: whoever waited for it has been
 * sent another way, and must not see it start now.
 */
export class VideoAdIns {
  videoAdUnitId = '';
  videoAd: RewardedVideoAd | null = null;
  /** A loaded video waits to be shown. */
  videoAdReady = false;
  videoAdShow = false;
  endCallBack: Run = null;
  closeCallBack: Run = null;
  /** Runs when the present load succeeds. */
  loadSuccessCall: Run = null;
  timeoutId: TimerId | undefined;
  /** How the host wants the reward to be earned; 1 stands for yes. */
  shareValue: unknown = 0;
  rewardValue: unknown = 0;

  /** Runs when the present load fails. */
  #loadFailureCall: Run = null;

  load(unit: string, onFailure: Run = null): void {
    // Older hosts load a unit's next video only with a new object.
    if (isHostOlderThan('2.8.0')) this.reInitVideoAd(unit, onFailure);
    else this.initVideoAd(unit, onFailure);
  }

  initVideoAd(unit: string, onFailure: Run = null): void {
    if (!LoadStatics.isWechat || !unit) return;
    this.videoAdUnitId = unit;
    this.shareValue = this.rewardValue = undefined;
    this.#loadFailureCall = onFailure;
    try {
      if (!this.#createAd(unit)) {
        this.#failToLoad();
        return;
      }
      host.clearTimer(this.timeoutId);
      this.timeoutId = host.setTimer(() => this.#failToLoad(), PATIENCE);
    } catch (error) {
      LogUtil.error('rewarded video', error);
      this.#failToLoad();
    }
  }

  reInitVideoAd(unit: string, onFailure: Run = null): void {
    if (!this.videoAd) {
      this.initVideoAd(unit, onFailure);
      return;
    }
    this.videoAdUnitId = unit;
    this.#loadFailureCall = onFailure;
    if (this.#createAd(unit)) this.#getReady();
    else this.#failToLoad();
  }

  hasVideoAd(): boolean {
    const ad = this.videoAd;
    if (ad && !this.videoAdReady) {
      ad.load().then(
        () => {
          this.videoAdReady = true;
        },
        (error) => LogUtil.error('rewarded video', error),
      );
    }
    return this.videoAdReady;
  }

  /** `onFailure` runs for a video that doesn't start. */
  showVideoAd(onEnd: Run, onClose: Run, onStart: Run, onFailure = onClose): void {
    const { uiMgr } = appContext;
    if (this.videoAdShow) return;
    const ad = this.videoAd;
    if (!ad) {
      this.load(this.videoAdUnitId);
      uiMgr.hideLoading();
      uiMgr.showToast(NOT_THERE);
      return;
    }
    this.videoAdShow = true;
    this.endCallBack = onEnd;
    this.closeCallBack = onClose;
    onStart?.();
    ad.show().then(
      () => {
        this.videoAdReady = false;
        uiMgr.hideLoading();
      },
      (error) => {
        LogUtil.error('rewarded video', error);
        this.videoAdReady = false;
        this.closeCallBack = onFailure;
        this.closeVedioCallBack({ isEnded: false });
        uiMgr.hideLoading();
      },
    );
  }

  loadCallBack(video?: LoadedVideo): void {
    if (video && VideoManager.isUseIncentiveAdvertising(this.videoAdUnitId)) {
      this.shareValue = video.shareValue;
      this.rewardValue = video.rewardValue;
    }
    this.#getReady();
  }

  closeVedioCallBack(result?: { isEnded?: boolean }): void {
    const call = !result || result.isEnded ? this.endCallBack : this.closeCallBack;
    this.videoAdShow = false;
    this.endCallBack = this.closeCallBack = null;
    call?.();
  }

  getReportState(): IncentiveStateEnum {
    if (!VideoManager.isUseIncentiveAdvertising(this.videoAdUnitId)) return IncentiveStateEnum.DEFAUT;
    if (this.rewardValue === 1) return IncentiveStateEnum.TENCENT_VIDEO;
    return this.shareValue === 1 ? IncentiveStateEnum.TENCENT_SHARE : IncentiveStateEnum.TENCENT_NULL;
  }

  reportShareBehavior(report: IncentiveReport): { success?: boolean } | undefined {
    if (this.videoAd && !this.videoAd.reportShareBehavior)
      LogUtil.error('the host takes no reports on videos');
    return this.videoAd?.reportShareBehavior?.(report);
  }

  destoryVedio(): void {
    host.clearTimer(this.timeoutId);
    this.videoAd?.destroy?.();
    this.videoAd = null;
  }

  #createAd(unit: string): boolean {
    const ad = appContext.sdk.createRewardedVideoAd(unit, true) as RewardedVideoAd | null;
    const isKnown = ad === this.videoAd;
    this.videoAd = ad;
    // Some hosts hand out the same object again, with its listeners.
    if (!ad || isKnown) return ad !== null;
    // Only what is shown can close, and who has watched it shall have the reward, whatever has been loaded meanwhile.
    ad.onClose((result) => this.closeVedioCallBack(result));
    // Of loads only the last one counts.
    const ifPresent = (run: () => void) => ad === this.videoAd && run();
    ad.onLoad((video) => ifPresent(() => this.loadCallBack(video)));
    ad.onError((error) => {
      LogUtil.error('rewarded video', error);
      ifPresent(() => this.#failToLoad());
    });
    return true;
  }

  #getReady(): void {
    this.videoAdReady = true;
    this.#endLoad(this.loadSuccessCall);
  }

  #failToLoad(): void {
    this.#endLoad(this.#loadFailureCall);
  }

  #endLoad(call: Run): void {
    host.clearTimer(this.timeoutId);
    this.loadSuccessCall = this.#loadFailureCall = null;
    call?.();
  }
}
