/*
 * Fills the cell of one reward, which may be bound again to another prop at any refresh. Each path
 * therefore sets both picture and label, even when there is nothing to show.
 */
import { PropCodeEnum } from '../../../core/enums/PropCodeEnum';
import type { ExplainTouchpad } from '../../../core/ui/tip/ExplainTouchpad';
import { StringExtension } from '../../../core/util/StringExtension';
import { Component, type Label, type Node, type Sprite, type SpriteFrame } from '../../../engine';
import type { UserCmd } from '../../../net/messages';
import { showPropPicture } from '../../claim/showPropPicture';
import { showTimeBadge } from '../../claim/showTimeBadge';

/** One reward of a day: beans and diamonds with their amount, anything else with its name. */
export class NewComercheckitemAward extends Component {
  icon!: Sprite;
  label!: Label;
  effect!: Node;
  explain!: ExplainTouchpad;
  timeBadge!: Sprite;
  timeLabel!: Label;
  timeFrames: Array<SpriteFrame | null> = [];
  /** One for each day. */
  beanFrames: Array<SpriteFrame | null> = [];
  diamondFrame: SpriteFrame | null = null;

  bindData(dayNo: number, prop: UserCmd.Props, isDue: boolean, isClaimed: boolean): void {
    const isBeans = prop.code === PropCodeEnum.GOLDEN_EGG;
    const isMoney = isBeans || prop.code === PropCodeEnum.ZUAN_SHI;
    this.explain.bindData(prop.code);
    // On a due day everything glows. On a missed or later day only beans stay plain, and on a
    // claimed day nothing glows.
    this.effect.active = isDue || (!isBeans && !isClaimed);
    this.icon.node.scale = isMoney ? 1 : 0.8;
    showTimeBadge(this, isMoney ? 0 : prop.leftTime);
    if (isMoney) {
      // Days count from 1, so day 3 takes beanFrames[2]. A day without a frame clears the picture.
      this.icon.frame = (isBeans ? this.beanFrames[dayNo - 1] : this.diamondFrame) ?? null;
      this.label.string = StringExtension.getCnSimpleNumber(prop.count);
      return;
    }
    // A code without config empties the name and the picture, so the cell does not keep those of
    // an earlier prop.
    const config = appContext.configHelper.getPropConfigData(prop.code);
    this.label.string = config?.name ?? '';
    if (config) showPropPicture(this.icon, config);
    else this.icon.frame = null;
  }
}
