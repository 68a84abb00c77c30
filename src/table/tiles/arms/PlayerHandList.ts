/*
 * Passes table news and thrown discards on to the hand of the seat concerned. Each update asks
 * whether a new table record has arrived and only then refreshes what the hands wear, while throws
 * come in as events as long as the component is enabled.
 */
import { News } from '../../../core/data/News';
import { DataEnum } from '../../../core/enums/DataEnum';
import type { DirectionEnum } from '../../../core/enums/DirectionEnum';
import { GameListenerEnum } from '../../../core/enums/GameListenerEnum';
import { Component, type Vec3 } from '../../../engine';
import type { TableWrapper } from '../../data/TableWrapper';
import type { PlayerHand } from './PlayerHand';

/** The hands of all seats. */
export class PlayerHandList extends Component {
  // Linked by the scene.
  /** In the order of the directions. */
  playerHandList: PlayerHand[] = [];

  #tables!: News<TableWrapper>;

  override onLoad(): void {
    this.#tables = new News(DataEnum.TABLE_WRAPPER);
  }

  override onEnable(): void {
    appContext.listenerMgr.add(GameListenerEnum.HAND_PLAY_CARD, this, this.playCard);
  }

  override update(): void {
    if (!this.#tables.arrived()) return;
    for (const { dir, user } of this.#tables.value?.seats ?? []) {
      this.#at(dir)?.updateDecorations(user?.decorations);
    }
  }

  override onDisable(): void {
    appContext.listenerMgr.removeAll(this);
  }

  playCard(place: Vec3, direction: DirectionEnum, code: number): void {
    this.#at(direction)?.playCard(place, code, direction);
  }

  /**
   * Directions count from 1, so direction 1 finds index 0. Where no hand is found the result is
   * undefined, and the callers' `?.` skips the call.
   */
  #at(direction: DirectionEnum): PlayerHand | undefined {
    return this.playerHandList[direction - 1];
  }
}
