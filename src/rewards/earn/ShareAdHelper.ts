import { countEvent } from '../../core/analytics/countEvent';
import { QuibEventEnum } from '../../core/analytics/QuibEventEnum';
import type { BonusCode } from '../../core/enums/BonusCode';
import { BonusGetTypeEnum } from '../../core/enums/BonusGetTypeEnum';
import { IncentiveOperateEnum } from '../../core/enums/IncentiveOperateEnum';
import { ListenerEnum } from '../../core/enums/ListenerEnum';
import { LocalStorageEnum } from '../../core/enums/LocalStorageEnum';
import { LoadStatics } from '../../core/LoadStatics';
import { LogUtil } from '../../core/log/LogUtil';
import { StringUtil } from '../../core/util/StringUtil';
import type { BonusCmd } from '../../net/messages';
import { VideoManager } from '../ads/VideoManager';
import { videoUnitOf } from '../ads/videoUnits';
import { isEarnedAtOnce } from './earnSigns';
import { reportShare } from './reportShare';
import { ShareAdStatisticsEnum } from './ShareAdStatisticsEnum';

/** Gets what goes into the claim, and how the reward was earned in the end. */
export type OnEarned = (nonceCode: string, type: BonusGetTypeEnum) => void;

/**
 * Lets the player earn a reward: for nothing, by a video watched to its end, or by a share. Only WeChat has videos and
 * shares; everywhere else a reward is earned at once.
 *
 *     appContext.shareAdHelper.acquire(info, (nonceCode) => claim(nonceCode));
 *
 * Whoever stops a video or does not really share earns nothing, and the callback never runs.
 */
export class ShareAdHelper {
  /** Shares in a row that did not count, by code: the host judges the next one by it. */
  readonly shareTimesMap = new Map<number, number>();

  acquire(info: BonusCmd.BonusInfo | null | undefined, onEarned: OnEarned): void {
    if (!info) return;
    const type = info.type as BonusGetTypeEnum;
    const unit = this.getVideoId(info.code);
    const isAtOnce = isEarnedAtOnce();
    if (!isAtOnce && type === BonusGetTypeEnum.VEDIO_AD && StringUtil.isMeaningfulString(unit)) {
      this.showAd(info, unit, onEarned);
    } else if (!isAtOnce && (type === BonusGetTypeEnum.VEDIO_AD || type === BonusGetTypeEnum.SHARE)) {
      this.share(info, onEarned);
    } else onEarned(info.nonceCode, type);
  }

  /** The ad unit behind a reward; "" when it has none. */
  getVideoId(code: number): string {
    return videoUnitOf(code);
  }

  /** Prepares the video behind a reward, where the host wants to know beforehand, and then goes on. */
  whenVideoIsReady(code: BonusCode, goOn: () => void): void {
    const unit = this.getVideoId(code);
    LogUtil.log('uimanager-bonusCode', unit);
    if (VideoManager.isUseIncentiveAdvertising(unit)) VideoManager.initVideoAd(unit, goOn);
    else goOn();
  }

  getShareTime(code: number): number {
    return this.shareTimesMap.get(code) ?? 0;
  }

  setShareTimes(code: number, count: number): void {
    this.shareTimesMap.set(code, count);
  }

  showAd(info: BonusCmd.BonusInfo, unit: string, onEarned: OnEarned): void {
    const { audioManager, listenerMgr, statisticsMgr, uiMgr } = appContext;
    if (audioManager.isPlayingBgm()) audioManager.stopBgm();

    const onStart = () => {
      statisticsMgr.addQuibIndividualBehavior('watch_ad_start');
      listenerMgr.trigger(ListenerEnum.WATCH_AD_START);
      report(ShareAdStatisticsEnum.VIDEO_START, info);
    };
    const onEnd = () => {
      this.videoCountAdd();
      resumeMusic();
      report(ShareAdStatisticsEnum.VIDEO_FINISH, info);
      countEvent(QuibEventEnum.WATCH_AD_FINISH);
      statisticsMgr.addQuibEvent(`${QuibEventEnum.WATCH_AD_FINISH}_${info.code}`);
      appContext.networkManager.send(appContext.cmdBuilder.createSendWorthReadEvent());
      listenerMgr.trigger(ListenerEnum.WATCH_AD_END);
      tellHost(info, IncentiveOperateEnum.SUCCESS);
      onEarned(info.nonceCode, BonusGetTypeEnum.VEDIO_AD);
    };
    const onClose = () => {
      statisticsMgr.addQuibIndividualBehavior('watch_ad_cancel');
      this.videoCountAdd();
      resumeMusic();
      uiMgr.showToast('请观看完整广告');
      listenerMgr.trigger(ListenerEnum.WATCH_AD_CANCEL);
      report(ShareAdStatisticsEnum.VIDEO_CANCEL, info);
      tellHost(info, IncentiveOperateEnum.FAIL);
    };
    /** A share takes the place of a video that cannot be had. */
    const onFailure = () => {
      statisticsMgr.addQuibIndividualBehavior('watch_ad_fail');
      resumeMusic();
      listenerMgr.trigger(ListenerEnum.WATCH_AD_FAIL);
      tellHost(info, IncentiveOperateEnum.FAIL);
      report(ShareAdStatisticsEnum.VIDEO_FAIL, info);
      this.share(info, onEarned);
    };
    VideoManager.showVideoAd(unit, onEnd, onClose, onStart, onFailure);
  }

  share(info: BonusCmd.BonusInfo, onEarned: OnEarned): void {
    const { configHelper, sdk, statisticsMgr, uiMgr } = appContext;
    const code = info.code as BonusCode;
    const content = configHelper.getShareInfo(code);

    const onSuccess = () => {
      this.postShareCompress();
      this.shareCountAdd();
      report(ShareAdStatisticsEnum.SHARE_SUCCESS, info);
      countEvent(QuibEventEnum.SHARE_SUCCESS);
      onEarned(info.nonceCode, BonusGetTypeEnum.SHARE);
      tellHost(info, IncentiveOperateEnum.SUCCESS);
    };
    const onFailure = () => {
      this.postShareCompress();
      this.shareCountAdd();
      // WeChat itself says why, and offers to share again.
      if (!LoadStatics.isWechat) uiMgr.showToast('分享失败');
      statisticsMgr.addQuibIndividualBehavior('share_fail');
      tellHost(info, IncentiveOperateEnum.FAIL);
    };
    const type = configHelper.getLocalShareConfig(code)?.name ?? '';
    sdk.strategyShare(type, content?.imgUrl ?? '', content?.title ?? '', onSuccess, onFailure, code);
    report(ShareAdStatisticsEnum.SHARE, info);
    statisticsMgr.addQuibIndividualBehavior('share_start');
  }

  postShareCompress(): void {
    reportShare();
  }

  // How often today. The first start of a day removes both.

  shareCountAdd(): void {
    LogUtil.log('每日分享次数：', countUp(LocalStorageEnum.TODAY_TOTAL_SHARE_COUNT));
  }

  videoCountAdd(): void {
    LogUtil.log('每日视频次数：', countUp(LocalStorageEnum.TODAY_TOTAL_VIDEO_COUNT));
  }
}

function countUp(key: string): number {
  const count = Number(appContext.sdk.getStorageSync(key) ?? 0) + 1;
  appContext.sdk.setStorageSync(key, count);
  return count;
}

function report(event: ShareAdStatisticsEnum, { code }: BonusCmd.BonusInfo): void {
  const name = appContext.configHelper.getLocalShareConfig(code)?.name ?? String(code);
  appContext.statisticsMgr.sendEvent(event, { name });
}

const tellHost = ({ code, type }: BonusCmd.BonusInfo, operation: IncentiveOperateEnum): void =>
  appContext.bonusInfoHelper.uploadTecentEvent(code, type, operation);

/** Softly at a table. */
function resumeMusic(): void {
  appContext.audioManager.playBgm(appContext.loginManager.loginRoomOk);
}
