import { StringExtension } from '../../core/util/StringExtension';
import { Component, type Label, type Node } from '../../engine';
import type { UserCmd } from '../../net/messages';

/** What the slots of both days have. */
export class PiggyBankItem extends Component {
  reward!: Label;
  noneRewardBtn!: Node;

  /** False when the slot is empty. */
  protected showAmount(beans: UserCmd.Props | undefined): boolean {
    this.reward.string = beans ? StringExtension.getCnSimpleNumber(beans.count) : '';
    return beans !== undefined && beans.count > 0;
  }
}
