import { BonusGetTypeEnum } from '../../core/enums/BonusGetTypeEnum';
import { DataEnum } from '../../core/enums/DataEnum';
import { IncentiveOperateEnum } from '../../core/enums/IncentiveOperateEnum';
import { IncentiveStateEnum } from '../../core/enums/IncentiveStateEnum';
import { LocalStorageEnum } from '../../core/enums/LocalStorageEnum';
import { LoadStatics } from '../../core/LoadStatics';
import { LogUtil } from '../../core/log/LogUtil';
import { RoomUtil } from '../../core/room/RoomUtil';
import type { BonusCmd } from '../../net/messages';
import { isOk } from '../../net/ResultCode';
import type { VideoAdIns } from '../ads/VideoAdIns';
import { VideoManager } from '../ads/VideoManager';
import { reportBeans } from '../claim/reportBeans';
import { asFlag, reportIncentive } from './reportIncentive';

/**
 * The reward points: what the server gives a few times a day, and how the player earns it.
 *
 *     appContext.bonusInfoHelper.acquireBonusInfoAaward(BonusCode.FREE_JIN_DOU, () => refresh());
 *
 * The answer to `createGetBonusInfo` registers its points here by itself; dialogs that hear of theirs in another way
 * register them with `addBonusInfo`.
 */
export class BonusInfoHelper {
  readonly bonusInfoMap = new Map<number, BonusCmd.BonusInfo>();

  // The register

  /** Takes the place of an older record; from here on its `type` says how this player earns the reward. */
  addBonusInfo(info: BonusCmd.BonusInfo | null | undefined): void {
    if (!info) return;
    info.type = this.checkBonusTypeByBousCode(info.code, info.type);
    this.bonusInfoMap.set(info.code, info);
  }

  bonusInfoByCode(code: number): BonusCmd.BonusInfo | null {
    const info = this.bonusInfoMap.get(code) ?? null;
    // Stores don't allow rewards for shares.
    if (info && appContext.configHelper.getCheck()) info.type = BonusGetTypeEnum.VEDIO_AD;
    return info;
  }

  deleteBonusInfo(code: number): void {
    this.bonusInfoMap.delete(code);
  }

  // The claim

  /**
   * Lets the player earn a reward and claims it. `onSuccess` gets the answer once the player has the reward;
   * without `showPop` no dialog shows it.
   *
   * Several claims may be under way: each keeps its own record.
   */
  acquireBonusInfoAaward(
    code: number,
    onSuccess?: ((answer: BonusCmd.AcqBonusAwardResult) => void) | null,
    onNoCount?: (() => void) | null,
    showPop = true,
  ): void {
    const info = this.bonusInfoByCode(code);
    if (!info || info.leftCount <= 0) {
      onNoCount?.();
      appContext.uiMgr.showToast('今日次数用尽，请明天再来~');
      return;
    }
    appContext.shareAdHelper.acquire(info, (nonceCode) => {
      const claim = appContext.cmdBuilder.createAcqBonusAward(code, nonceCode);
      const finish = (answer: BonusCmd.AcqBonusAwardResult) => {
        if (!isOk(answer)) return;
        // Its count is out of date, unless the server has told a new one meanwhile.
        if (this.bonusInfoMap.get(code) === info) this.deleteBonusInfo(code);
        reportBeans(code, answer.unreceivedProps);
        onSuccess?.(answer);
      };
      appContext.rewardCmdHelper.addCmd(claim, DataEnum.ACQ_BONUS_AWARD_RESULT, finish, showPop);
    });
  }

  // How a reward is earned

  /** Whether the player may still share for a reward today. */
  isMaxShare(): boolean {
    const config = appContext.configMgr.getRemoteGameConfigData();
    const limit = (LoadStatics.isInvalidShare ? config?.yxfxcs : config?.wxfxcs) ?? 0;
    return Number(appContext.sdk.getStorageSync(LocalStorageEnum.TODAY_TOTAL_SHARE_COUNT) ?? 0) < limit;
  }

  checkBonusGetTypeByShareLimit(type: number): number {
    return type === BonusGetTypeEnum.SHARE && !this.isMaxShare() ? BonusGetTypeEnum.VEDIO_AD : type;
  }

  /** The host's strategy comes before what the server says. */
  checkBonusTypeByBousCode(code: number, type: number): number {
    const state = this.getTecentShareParam(code)?.getReportState();
    if (state === IncentiveStateEnum.TENCENT_VIDEO) return BonusGetTypeEnum.VEDIO_AD;
    if (state === IncentiveStateEnum.TENCENT_SHARE) return BonusGetTypeEnum.SHARE;
    return this.checkBonusGetTypeByShareLimit(type);
  }

  /** The prepared video behind a reward. Shares carry what the host said about it. */
  getTecentShareParam(code: number): VideoAdIns | null {
    return VideoManager.getVideoIns(appContext.shareAdHelper.getVideoId(code));
  }

  // Reports to the host's strategy

  /** Dialogs report when they appear, when the player asks for the reward, and when they close. */
  uploadTecentEvent(code: number, type: number, operation: IncentiveOperateEnum): void {
    const video = this.getTecentShareParam(code);
    if (!video) {
      LogUtil.warn('no video to report on', appContext.shareAdHelper.getVideoId(code), code);
      return;
    }
    const state = video.getReportState();
    if (state === IncentiveStateEnum.DEFAUT) {
      LogUtil.log('默认策略,不上传');
      return;
    }
    const isVideo = this.checkBonusTypeByBousCode(code, type) === BonusGetTypeEnum.VEDIO_AD;
    const strategy = state === IncentiveStateEnum.TENCENT_NULL ? 0 : 1;
    this.uploadReportShareBehavior(video.videoAdUnitId, operation, strategy, isVideo ? 0 : 1);
  }

  uploadReportShareBehavior(
    unit: string,
    operation: IncentiveOperateEnum,
    strategy: number,
    currentShow: number,
  ): void {
    const video = VideoManager.getVideoIns(unit);
    if (!video) return;
    reportIncentive(video, {
      operation,
      adunit: unit,
      strategy,
      sceneID: RoomUtil.getCurrentRoomStr(),
      currentShow,
      shareValue: asFlag(video.shareValue),
      rewardValue: asFlag(video.rewardValue),
    });
  }

  /** The player has come in through somebody's share … */
  uploadReportShareEnterBehavior(): void {
    reportShareEnter({});
  }

  /** … and has now paid so many yuan. */
  uploadPayReportShareEnterBehavior(depositAmount: number): void {
    reportShareEnter({ depositAmount });
  }
}

/** The launch data says which video the share carried; only that one's object takes the report. */
function reportShareEnter(more: { depositAmount?: number }): void {
  const launch = appContext.sdk.getPlatformTempData();
  const unit = launch?.videoAdUnitId;
  if (!launch || !unit) {
    LogUtil.log('not opened from a share with a video');
    return;
  }
  VideoManager.initVideoAd(unit, () => {
    const video = VideoManager.getVideoIns(unit);
    if (!video) return;
    reportIncentive(video, {
      operation: IncentiveOperateEnum.SHARE_ENTER,
      adunit: unit,
      inviteUser: launch.inviteUserId,
      sceneID: launch.sceneId,
      shareValue: asFlag(launch.shareValue),
      rewardValue: asFlag(launch.rewardValue),
      ...more,
    });
  });
}
