/*
 * Fills a row with a season's number and the tier reached in it, for past seasons and the present
 * one alike.
 */
import { BaseReuseItem } from '../../core/ui/list/BaseReuseItem';
import type { Label, Sprite } from '../../engine';
import type { HallCmd } from '../../net/messages';
import { showRowTier } from './showRowTier';

/** The tier that the player reached in one season. */
export class RankHistoryItem extends BaseReuseItem<HallCmd.HistoryLevelData> {
  // Linked by the prefab.
  seasonLabel!: Label;
  rankName!: Label;
  rankIcon!: Sprite;

  override bindData(season: HallCmd.HistoryLevelData): void {
    super.bindData(season);
    this.seasonLabel.string = `S${season.qNumber}`;
    showRowTier(this, season.level);
  }

  bindMineData(qNumber: number, level: number): void {
    // Goes through bindData so both kinds of row read the same: season 5 shows "S5".
    this.bindData({ qNumber, level });
  }
}
