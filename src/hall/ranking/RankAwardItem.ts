import { BaseItem } from '../../core/ui/list/BaseItem';
import { StringExtension } from '../../core/util/StringExtension';
import type { Label, Node, Sprite } from '../../engine';
import type { HallCmd } from '../../net/messages';
import { showRowTier } from './showRowTier';

/** What one tier brings at the end of the season. */
export class RankAwardItem extends BaseItem<HallCmd.QualifyingAward> {
  // Linked by the prefab.
  rankName!: Label;
  rankIcon!: Sprite;
  /** Beans and their count. */
  awardNode!: Node;
  awardLabel!: Label;

  override bindData(award: HallCmd.QualifyingAward): void {
    super.bindData(award);
    this.awardLabel.string = StringExtension.getCnSimpleNumber(award.awardMoney);
    this.awardNode.active = award.awardMoney > 0;
    showRowTier(this, award.level);
  }
}
