/*
 * Adds the ranked season's parts to the player's card, once the parent has shown its own: money in
 * short form, then the tier.
 */
import { showTier } from '../../core/ui/showTier';
import { StringExtension } from '../../core/util/StringExtension';
import type { Label, Sprite } from '../../engine';
import { PersonalInfoDialog } from './PersonalInfoDialog';

/** The player's card during a ranked season, with their tier. */
export class RankPersonalInfoDialog extends PersonalInfoDialog {
  // Linked by the prefab.
  rankName!: Label;
  rankSpr!: Sprite;

  override onShow(): void {
    super.onShow();
    if (!this.user) return;
    this.moneyLabel.string = StringExtension.getCnSimpleNumber(this.user.money);
    // Levels below 1 have no tier to show, so name and emblem stay untouched.
    if (this.user.qLevel >= 1) this.#showTier(this.user.qLevel);
  }

  #showTier(level: number): void {
    // Cleared before the lookup, so a level without config shows no emblem.
    this.rankSpr.frame = null;
    const tier = appContext.configHelper.getRankConfigData(level);
    if (!tier) return;
    this.rankName.string = tier.name;
    showTier(this.rankSpr, level, 'profile');
  }
}

declare global {
  interface Views {
    RankPersonalInfoDialog: RankPersonalInfoDialog;
  }
}
