import { PropCodeEnum } from '../../../core/enums/PropCodeEnum';
import type { Node, SpriteFrame } from '../../../engine';
import type { UserCmd } from '../../../net/messages';
import { AwardItem } from '../../claim/AwardItem';

/** One of the goods of an offer. Only what lasts for a time is named. */
export class NewcomersLimitLuxuryGiftAward extends AwardItem {
  beanFrame: SpriteFrame | null = null;
  effect!: Node;

  override bindData(prop: UserCmd.Props): void {
    super.bindData(prop);
    const isBeans = prop.code === PropCodeEnum.GOLDEN_EGG;
    if (isBeans) this.icon.frame = this.beanFrame;
    this.icon.node.scale = isBeans ? 1 : 0.7;
    this.effect.active = !isBeans;
    this.nameLabel.node.active = Boolean(prop.leftTime);
  }
}
