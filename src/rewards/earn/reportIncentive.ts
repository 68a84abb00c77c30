import { LogUtil } from '../../core/log/LogUtil';
import type { IncentiveReport } from '../ads/RewardedVideoAd';
import type { VideoAdIns } from '../ads/VideoAdIns';

/** Tells the host what the player did with an incentive. Its answer changes nothing. */
export function reportIncentive(video: VideoAdIns, report: IncentiveReport): void {
  const answer = video.reportShareBehavior(report);
  if (answer?.success) LogUtil.info('incentive report', report.operation);
  else LogUtil.error('incentive report failed', report.operation);
}

/** The host's strategy knows 1 and 0; launch data holds them as text. */
export const asFlag = (value: unknown): 0 | 1 => (Number(value) === 1 ? 1 : 0);
