import { DateUtil } from '../../core/util/DateUtil';
import type { Label, Sprite, SpriteFrame } from '../../engine';

interface Cell {
  timeBadge: Sprite | null;
  timeLabel: Label | null;
  /** For a timed prop, and for one that lasts for ever. */
  timeFrames: Array<SpriteFrame | null>;
}

/** Says how long a prop lasts: so many milliseconds, or below 0 for ever. Counted props have 0, and no badge. */
export function showTimeBadge({ timeBadge, timeLabel, timeFrames }: Cell, leftTime: number): void {
  if (!timeBadge || !timeLabel) return;
  timeBadge.node.active = Boolean(leftTime);
  if (!leftTime) return;
  const isPermanent = leftTime < 0;
  timeBadge.frame = timeFrames[isPermanent ? 1 : 0] ?? null;
  timeLabel.string = isPermanent ? '永久' : DateUtil.getLeftSingleTimeWithMillisecond(leftTime);
}
