/*
 * Copies the round's cardLeft into the label; unlike HuaCounter it needs a record, as null cannot
 * be destructured.
 */
import { Component, type Label } from '../../../engine';
import type { GameDataWrapper } from '../../data/GameDataWrapper';

/** Tiles left in the wall. */
export class LeftCardUI extends Component {
  leftCount!: Label;

  updateSelf({ cardLeft }: GameDataWrapper): void {
    this.leftCount.string = String(cardLeft);
  }
}
