import { VideoManager } from '../../rewards/VideoManager';
import type { BonusCode } from '../enums/BonusCode';
import { LogUtil } from '../log/LogUtil';

/** Prepares the video behind a reward, where the host wants to know beforehand, and then goes on. */
export function whenVideoIsReady(bonusCode: BonusCode, goOn: () => void): void {
  const unit = appContext.shareAdHelper.getVideoId(bonusCode);
  LogUtil.log('uimanager-bonusCode', unit);
  if (VideoManager.isUseIncentiveAdvertising(unit)) VideoManager.initVideoAd(unit, goOn);
  else goOn();
}
