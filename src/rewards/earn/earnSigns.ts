import { LoadStatics } from '../../core/LoadStatics';
import { frame } from '../../engine';
import type { VideoAndShare } from './OfferedPoint';

/** Only WeChat has videos and shares; everywhere else a reward comes at once. */
export const isEarnedAtOnce = (): boolean => !LoadStatics.isWechat || LoadStatics.isGreenVersion;

/** What a button shows for a video and for a share. One that gives the reward at once shows neither. */
export const earnSigns = (video = 'mark/video', share = 'mark/share', plain?: string): VideoAndShare =>
  (isEarnedAtOnce() ? [plain, plain] : [video, share]).map((name) => (name ? frame(name) : null));
