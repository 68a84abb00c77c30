import { DateUtil } from '../../core/util/DateUtil';
import type { Label, Sprite, SpriteFrame } from '../../engine';

/** The tag that says how long a decoration lasts. */
export interface TermTag {
  propTime: Label;
  propTimeSpriteNode: Sprite;
  /** For a time, and for ever. */
  propTimeSpriteFrame: Array<SpriteFrame | null>;
}

/** `timeLimit` is in milliseconds; below 0 it means for ever, and with 0 nothing is said. */
export function showTerm(tag: TermTag, timeLimit: number): void {
  tag.propTimeSpriteNode.node.active = Boolean(timeLimit);
  const isPermanent = timeLimit < 0;
  tag.propTimeSpriteNode.frame = tag.propTimeSpriteFrame[Number(isPermanent)];
  tag.propTime.string = isPermanent ? '永久' : DateUtil.getLeftSingleTimeWithMillisecond(timeLimit);
}
