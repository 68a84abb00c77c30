import { News } from '../../../core/data/News';
import { DataEnum } from '../../../core/enums/DataEnum';
import { GameListenerEnum } from '../../../core/enums/GameListenerEnum';
import { ServerTableState } from '../../../core/enums/ServerGameState';
import { StateData } from '../../../core/task/StateData';
import { StateMachine } from '../../../core/task/StateMachine';
import type { GameDataWrapper } from '../../data/GameDataWrapper';
import { GameStateAdapter } from '../GameStateAdapter';
import { roundStates } from '../round/roundStates';
import type { TableStateAdapter } from '../round/TableStateAdapter';

/** A round runs. Each entry starts the states of the round anew; they follow the round's records. */
export class GamingState extends GameStateAdapter {
  readonly code = ServerTableState.GAMING;

  readonly #rounds = new News<GameDataWrapper>(DataEnum.GAME_DATA_WRAPPER);
  #machine = new StateMachine();

  override initialize(): void {
    this.#machine = new StateMachine();
    this.#machine.setStates(roundStates(), new StateData());
  }

  override update(dt: number): void {
    this.#machine.update(dt);
    const round = this.#rounds.arrived && this.#rounds.value;
    if (!round || round.state < 0) return;
    appContext.listenerMgr.trigger(GameListenerEnum.UPDATE_GAME_DATA, round);
    const current = this.#machine.currentState as TableStateAdapter | null;
    if (!current) this.#machine.start(round.state);
    else if (current.code !== round.state) current.tryToSwitchTo(round.state, this.#machine);
  }
}
