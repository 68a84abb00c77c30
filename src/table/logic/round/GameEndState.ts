import { DirectionEnum } from '../../../core/enums/DirectionEnum';
import { GameListenerEnum } from '../../../core/enums/GameListenerEnum';
import { ServerGameState } from '../../../core/enums/ServerGameState';
import { SHOWN } from '../../../core/enums/shownTimes';
import { TableEffectTypeEnum } from '../../../core/enums/TableEffectTypeEnum';
import { LogUtil } from '../../../core/log/LogUtil';
import type { StateMachine } from '../../../core/task/StateMachine';
import { TableStateAdapter } from './TableStateAdapter';

/** The round is over. When nobody has won, the table says so before it goes on. */
export class GameEndState extends TableStateAdapter {
  readonly code = ServerGameState.ROUND_END;

  #isHeld = false;
  #left = 0;
  /** Where the server wants the round to go meanwhile. */
  #next: (() => void) | null = null;

  override initialize(): void {
    // Of an earlier round, in which the server had already moved on.
    this.#next = null;
    this.#isHeld = gameContext.gameDataHelper.isHuangZhuang();
    if (this.#isHeld) {
      this.#left = SHOWN.noWinner / 1000;
      appContext.listenerMgr.trigger(
        GameListenerEnum.PLAY_GAME_2D_EFFECT,
        TableEffectTypeEnum.HUANG_ZHUANG,
        DirectionEnum.CENTER,
      );
    }
    LogUtil.log('[game state] enter game end state');
  }

  override update(dt: number): void {
    if (!this.#isHeld) return;
    if (this.#left > 0) {
      this.#left -= dt;
      return;
    }
    this.#isHeld = false;
    const next = this.#next;
    this.#next = null;
    next?.();
  }

  override tryToSwitchTo(code: number, machine: StateMachine): void {
    if (this.#isHeld) this.#next = () => machine.switchToState(code);
    else machine.switchToState(code);
  }
}
