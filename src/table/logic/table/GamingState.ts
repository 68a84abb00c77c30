import { News } from '../../../core/data/News';
import { DataEnum } from '../../../core/enums/DataEnum';
import { GameListenerEnum } from '../../../core/enums/GameListenerEnum';
import { ServerGameState, ServerTableState } from '../../../core/enums/ServerGameState';
import { UIEnum } from '../../../core/enums/UIEnum';
import { StateData } from '../../../core/task/StateData';
import { StateMachine } from '../../../core/task/StateMachine';
import type { GameDataWrapper } from '../../data/GameDataWrapper';
import { GameStateAdapter } from '../GameStateAdapter';
import { forgetLastRound } from '../round/FaPaiState';
import { roundStates } from '../round/roundStates';
import type { TableStateAdapter } from '../round/TableStateAdapter';

const { FA_PAI, ROUND_END } = ServerGameState;

/** A round runs. Each one starts the states of the round anew; they follow its records. */
export class GamingState extends GameStateAdapter {
  readonly code = ServerTableState.GAMING;

  readonly #rounds = new News<GameDataWrapper>(DataEnum.GAME_DATA_WRAPPER);
  #machine = new StateMachine();
  /** Of the record before. */
  #last: Pick<GameDataWrapper, 'videoId' | 'state'> | null = null;

  override initialize(): void {
    this.#machine = new StateMachine();
    this.#machine.setStates(roundStates(), new StateData());
  }

  override update(dt: number): void {
    this.#machine.update(dt);
    const round = this.#rounds.arrived() && this.#rounds.value;
    if (!round || round.state < 0) return;
    appContext.listenerMgr.trigger(GameListenerEnum.UPDATE_GAME_DATA, round);
    this.#noticeNewRound(round);
    const current = this.#machine.currentState as TableStateAdapter | null;
    if (!current) this.#machine.start(round.state);
    else if (current.code !== round.state) current.tryToSwitchTo(round.state, this.#machine);
  }

  /** A broken link can hide all that lies between two rounds, and leave the machine at the end of the last one. */
  #noticeNewRound({ videoId, state }: GameDataWrapper): void {
    const last = this.#last;
    this.#last = { videoId, state };
    const isRunning = state < ROUND_END;
    const isNew = !last || videoId !== last.videoId || (isRunning && last.state >= ROUND_END);
    if (!isNew) return;
    this.initialize();
    if (!isRunning) return;
    // From now on nobody can leave.
    appContext.uiMgr.hideUI(UIEnum.GAME_LOGIC_TIP);
    if (state > FA_PAI) forgetLastRound();
  }
}
