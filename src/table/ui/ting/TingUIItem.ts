/*
 * Fills one cell of the list of winning tiles from its wait, and asks the game data how many
 * copies are left.
 */
import { BaseItem } from '../../../core/ui/list/BaseItem';
import type { Label } from '../../../engine';
import type { RoomCmd } from '../../../net/messages';
import type { Card2D } from '../../cards/Card2D';

/** A tile that wins, its worth, and how many of it may still come. */
export class TingUIItem extends BaseItem<RoomCmd.TingCard> {
  card!: Card2D;
  fanLabel!: Label;
  leftCountLabel!: Label;

  override bindData(wait: RoomCmd.TingCard): void {
    super.bindData(wait);
    const left = gameContext.gameDataHelper.getCardLeft(wait.ting_Card);
    const limit = gameContext.gameDataHelper.getRoomMaxFan();
    this.card.bindData(wait.ting_Card, false, left <= 0);
    // A limit of -1 leaves the worth as it is; with a limit of 30, a tile worth 40 shows 30.
    this.fanLabel.string = String(limit === -1 ? wait.totalFan : Math.min(wait.totalFan, limit));
    this.leftCountLabel.string = String(left);
  }
}
