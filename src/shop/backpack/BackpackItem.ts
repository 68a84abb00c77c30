import { BagPropStatus } from '../../core/enums/bagEnums';
import { PropPathEnum } from '../../core/enums/PropPathEnum';
import { BaseItem } from '../../core/ui/list/BaseItem';
import { DateUtil } from '../../core/util/DateUtil';
import type { Label, Node, Sprite } from '../../engine';
import type { HallCmd } from '../../net/messages';
import { propConfigOf, showDecoration } from '../decorations/showDecoration';

/** The plain cloth and the plain back, which everybody has from the start. */
const neverNew = [4101, 4201];

/** Something that the player owns, and for how much longer. */
export class BackpackItem extends BaseItem<HallCmd.BagItemInfo> {
  propIcon!: Sprite;
  propName!: Label;
  propTime!: Label;
  isUseNode!: Node;
  isSelectNode!: Node;
  newTagNode!: Node;

  /** Milliseconds. */
  leftTime = 0;
  /** Seconds until the next of them is counted off. */
  timer = 1;

  override bindData(item: HallCmd.BagItemInfo): void {
    super.bindData(item);
    const isWorn = item.status === BagPropStatus.USING;
    this.isUseNode.active = isWorn;
    this.newTagNode.active = !isWorn && !neverNew.includes(item.code);
    this.leftTime = item.leftTime;
    this.timer = 1;
    this.propTime.string = item.leftTime > 0 ? DateUtil.getLeftTimeWithMillisecond(item.leftTime) : '永久';
    showDecoration(propConfigOf(item.code), this.propName, this.propIcon, PropPathEnum.MID_TEX);
  }

  override select(isSelected: boolean): void {
    this.isSelectNode.active = isSelected;
  }

  override update(dt: number): void {
    if (this.leftTime <= 0) return;
    this.timer -= dt;
    if (this.timer > 0) return;
    this.timer += 1;
    this.leftTime -= 1000;
    this.propTime.string = DateUtil.getLeftTimeWithMillisecond(this.leftTime);
  }
}
