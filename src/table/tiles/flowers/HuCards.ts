import { Component } from '../../../engine';
import type { Card } from '../../cards/Card';
import type { SeatDataWrapper } from '../../data/SeatDataWrapper';

/** The tile that a seat has won on last. Winners play on, with their hands laid down. */
export class HuCards extends Component {
  // Linked by the scene.
  card!: Card;

  override onLoad(): void {
    this.hide();
  }

  bindData({ isHu, huCardData }: SeatDataWrapper): void {
    const won = huCardData.at(-1);
    if (won) this.card.bindData(won.huCard);
    // While the player holds a drawn tile after a win, the record leaves the won ones out.
    if (won || !isHu) this.card.setActive(won !== undefined);
  }

  hide(): void {
    this.card.setActive(false);
  }
}
