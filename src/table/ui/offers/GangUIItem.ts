import { Component } from '../../../engine';
import type { Card2D } from '../../cards/Card2D';

/** One of several kongs to choose from: its four tiles. */
export class GangUIItem extends Component {
  cardList: Card2D[] = [];
  card = 0;
  callback: ((tile: number) => void) | null = null;

  bindData(tile: number, callback: (tile: number) => void): void {
    this.card = tile;
    this.callback = callback;
    for (const face of this.cardList) face.bindData(tile);
  }

  clickSelect(): void {
    this.callback?.(this.card);
  }
}
