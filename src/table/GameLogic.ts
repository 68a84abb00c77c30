import { News } from '../core/data/News';
import { DataEnum } from '../core/enums/DataEnum';
import { StateData } from '../core/task/StateData';
import { StateMachine } from '../core/task/StateMachine';
import { Component, contain } from '../engine';
import type { RoomCmd } from '../net/messages';
import type { GameDataWrapper } from './data/GameDataWrapper';
import { FinishState } from './logic/table/FinishState';
import { GamingState } from './logic/table/GamingState';
import { MatchingState } from './logic/table/MatchingState';
import { WaitingState } from './logic/table/WaitingState';

/** A view of the table that gets each new round record. The empty record, `state` -1, clears it. */
export interface TableView {
  bindData(round: GameDataWrapper): void;
}

/** Follows the table's state, which only the server changes, and hands every round record to the table's views. */
export class GameLogic extends Component {
  // Linked by the scene; one that is missing is left out.
  /** The wall. */
  moPaiCards: TableView | null = null;
  /** The tiles of the swap. */
  exchangeCardList: TableView | null = null;
  /** The discards. */
  playedCardList: TableView | null = null;
  /** The hands of the others. */
  otherHandCardList: TableView | null = null;
  /** The push-down of all hands at the end. */
  daoPaiAnim: TableView | null = null;
  /** The won tiles. */
  huCardList: TableView | null = null;
  /** The flowers. */
  huaCardList: TableView | null = null;
  /** The kongs of flowers. */
  huaGangCards: TableView | null = null;
  /** The compass. */
  tableDir: TableView | null = null;
  tableCountDown: TableView | null = null;

  #tables!: News<RoomCmd.Table>;
  #rounds!: News<GameDataWrapper>;
  readonly #machine = new StateMachine();

  override onLoad(): void {
    this.#tables = new News(DataEnum.TABLE);
    this.#rounds = new News(DataEnum.GAME_DATA_WRAPPER);
  }

  override start(): void {
    const states = [new WaitingState(), new MatchingState(), new GamingState(), new FinishState()];
    this.#machine.setStates(states, new StateData());
  }

  override update(dt: number): void {
    this.#machine.update(dt);
    if (this.#tables.arrived()) this.#follow(this.#tables.value);
    if (this.#rounds.arrived()) this.#bind(this.#rounds.value);
  }

  #follow(table: RoomCmd.Table | null): void {
    if (!table) return;
    const current = this.#machine.currentState;
    if (!current) this.#machine.start(table.tableState);
    else if (current.code !== table.tableState) this.#machine.switchToState(table.tableState);
  }

  #bind(round: GameDataWrapper | null): void {
    if (!round) return;
    const views = [
      ...[this.moPaiCards, this.exchangeCardList, this.playedCardList, this.otherHandCardList],
      ...[this.huCardList, this.huaCardList, this.huaGangCards],
      ...[this.tableDir, this.tableCountDown, this.daoPaiAnim],
    ];
    // One view that fails must not keep the others from the record.
    for (const view of views) if (view) contain(view.constructor.name, () => view.bindData(round));
  }
}
