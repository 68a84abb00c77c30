import { LoadStatics } from '../../core/LoadStatics';
import { VideoAdIns } from './VideoAdIns';

type Run = () => void;

/** Seconds until the mask goes by itself. */
const PATIENCE = 15;

/**
 * The videos that players watch for a reward. WeChat has them; on every other host each counts as watched at once.
 */
export const VideoManager = {
  /** Prepared videos by their ad unit. */
  videoAdMap: new Map<string, VideoAdIns>(),

  /** Calls `onEnd` for a video watched to its end, `onClose` for any other, `onFailure` when there is none to see. */
  showVideoAd(unit: string, onEnd: Run, onClose: Run, onStart: Run, onFailure?: Run): void {
    if (!LoadStatics.isWechat) {
      onEnd();
      return;
    }
    const video = VideoManager.getVideoIns(unit) ?? new VideoAdIns();
    if (video.videoAdShow) return;
    appContext.uiMgr.showLoading(PATIENCE);
    appContext.uiMgr.showToast('正在加载广告');
    const show = () => video.showVideoAd(onEnd, onClose, onStart, onFailure);
    if (video.hasVideoAd()) {
      show();
      return;
    }
    video.loadSuccessCall = show;
    video.load(unit, () => {
      appContext.uiMgr.hideLoading();
      onFailure?.();
    });
  },

  /** Loads a video before it is offered. Calls back when it can be shown, or cannot be had. */
  initVideoAd(unit: string, onReady?: Run): VideoAdIns | null {
    if (!LoadStatics.isWechat) {
      onReady?.();
      return null;
    }
    VideoManager.clearVideoIns();
    const video = new VideoAdIns();
    video.loadSuccessCall = () => {
      VideoManager.addVideoIns(video);
      onReady?.();
    };
    video.load(unit, onReady);
    return video;
  },

  getVideoIns(unit: string): VideoAdIns | null {
    return VideoManager.videoAdMap.get(unit) ?? null;
  },

  hasVideoIns(unit: string): boolean {
    return VideoManager.videoAdMap.has(unit);
  },

  addVideoIns(video: VideoAdIns | null): void {
    if (video?.videoAdUnitId) VideoManager.videoAdMap.set(video.videoAdUnitId, video);
  },

  clearVideoIns(): void {
    for (const video of VideoManager.videoAdMap.values()) video.destoryVedio();
    VideoManager.videoAdMap.clear();
  },

  /** The host's strategy decides how rewards of these units are earned, so it wants to know before they are offered. */
  isUseIncentiveAdvertising(unit: string): boolean {
    const units = appContext.configMgr.getRemoteGameConfigData()?.incentiveAdvertisingUnitIdList;
    return units?.includes(unit) ?? false;
  },
};
