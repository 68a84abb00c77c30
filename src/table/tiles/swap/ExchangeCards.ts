import { Component, type Prefab } from '../../../engine';
import { Node3D } from '../../../engine/3d';
import { Card } from '../../cards/Card';
import type { SeatDataWrapper } from '../../data/SeatDataWrapper';
import { addView } from '../showEach';

const PITCH = 2.8;

/** The three tiles that a seat has set aside. They lie face down, so they need no faces. */
export class ExchangeCards extends Component {
  static override readonly nodeType = Node3D;

  // Linked by the scene.
  mjPrefab!: Prefab<Card>;

  cardList: Card[] = [];

  override start(): void {
    this.cardList = [-1, 0, 1].map((place) => {
      const card = addView(this.mjPrefab, Card, this.node);
      card.refreshMaterial();
      card.node.position = { x: PITCH * place };
      card.node.eulerAngles = { z: 180 };
      card.setActive(false);
      return card;
    });
  }

  bindData({ exchangeCards }: SeatDataWrapper): void {
    this.refresh([...exchangeCards]);
  }

  refresh(tiles: readonly number[]): void {
    for (const [i, card] of this.cardList.entries()) card.setActive(Boolean(tiles[i]));
  }
}
