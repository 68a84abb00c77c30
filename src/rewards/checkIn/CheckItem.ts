import { StringExtension } from '../../core/util/StringExtension';
import { Component, type Label, type Node } from '../../engine';

/** One day of the check-in. */
export class CheckItem extends Component {
  propName!: Label;
  /** The marks of a day that is claimed, and of the one that can be. */
  yiLingQu!: Node;
  keLingQu!: Node;

  bindData(name: string, count: number, isClaimed = false, isClaimable = false): void {
    if (!name || !count) return;
    this.node.active = true;
    this.propName.string = StringExtension.getCnSimpleNumber(count) + name;
    this.yiLingQu.active = isClaimed;
    this.keLingQu.active = isClaimable;
  }
}
