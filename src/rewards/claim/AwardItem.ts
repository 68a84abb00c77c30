import { PropCodeEnum } from '../../core/enums/PropCodeEnum';
import { LogUtil } from '../../core/log/LogUtil';
import { BaseItem } from '../../core/ui/list/BaseItem';
import type { ExplainTouchpad } from '../../core/ui/tip/ExplainTouchpad';
import { StringExtension } from '../../core/util/StringExtension';
import type { Label, Sprite, SpriteFrame } from '../../engine';
import type { UserCmd } from '../../net/messages';
import { showPropPicture } from './showPropPicture';
import { showTimeBadge } from './showTimeBadge';

/** One granted prop with its picture, name and amount, or the time that it lasts. */
export class AwardItem extends BaseItem<UserCmd.Props> {
  icon!: Sprite;
  nameLabel!: Label;
  countLabel!: Label;
  explain!: ExplainTouchpad;

  /** Shows how long a timed prop lasts; some cells do without. */
  timeBadge: Sprite | null = null;
  timeLabel: Label | null = null;
  /** For a timed prop, and for one that lasts for ever. */
  timeFrames: Array<SpriteFrame | null> = [];

  override bindData(prop: UserCmd.Props): void {
    super.bindData(prop);
    const config = appContext.configHelper.getPropConfigData(prop.code);
    if (!config) {
      LogUtil.error('缺少道具配置', prop.code);
      return;
    }
    showPropPicture(this.icon, config);
    this.nameLabel.string = config.name;
    this.countLabel.string = countOf(prop);
    showTimeBadge(this, prop.leftTime);
    this.explain.bindData(prop.code);
  }
}

function countOf({ code, count, leftTime }: UserCmd.Props): string {
  if (leftTime) return '';
  if (code === PropCodeEnum.MAGIC_CARD_30) return 'x30天';
  if (code === PropCodeEnum.MAGIC_CARD_PERMANENT) return '终身';
  return `x${StringExtension.getCnSimpleNumber(count)}`;
}
