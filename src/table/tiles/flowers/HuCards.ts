import { Component, type Prefab } from '../../../engine';
import { Node3D } from '../../../engine/3d';
import type { RoomCmd } from '../../../net/messages';
import { Card } from '../../cards/Card';
import type { SeatDataWrapper } from '../../data/SeatDataWrapper';
import { addView, showEach } from '../showEach';

const PITCH = 2.8;

/** The tiles that a seat has won on. Its hand stays hidden until the end. */
export class HuCards extends Component {
  static override ticks = false;
  static override readonly nodeType = Node3D;

  // Linked by the scene.
  mjPrefab!: Prefab<Card>;

  readonly cardList: Card[] = [];

  bindData({ isHu, huCardData }: SeatDataWrapper): void {
    // While a winner holds a drawn tile, the records leave the won ones out.
    if (!isHu || huCardData.length > 0) this.refresh(huCardData);
  }

  /** From the owner's right. A tile that several have won on lies at the first of them; the others show it grey. */
  refresh(wins: readonly RoomCmd.HuCardData[]): void {
    showEach(
      this.cardList,
      wins,
      () => addView(this.mjPrefab, Card, this.node),
      (card, { huCard, isFirstHuPai }, i) => {
        card.bindData(huCard, !isFirstHuPai);
        card.node.position = { x: -PITCH * i, y: 0, z: 0 };
      },
    );
  }
}
