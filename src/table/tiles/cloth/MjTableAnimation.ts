import { News } from '../../../core/data/News';
import { DataEnum } from '../../../core/enums/DataEnum';
import { GameListenerEnum } from '../../../core/enums/GameListenerEnum';
import { ServerGameState } from '../../../core/enums/ServerGameState';
import { type Animation, Component } from '../../../engine';
import type { GameDataWrapper } from '../../data/GameDataWrapper';

/** The modelled table opens at the start of a round, and the wall rises out of it. */
export class MjTableAnimation extends Component {
  // Linked by the scene.
  tableAnimation!: Animation;

  #rounds!: News<GameDataWrapper>;

  override onLoad(): void {
    this.#rounds = new News(DataEnum.GAME_DATA_WRAPPER);
  }

  override update(): void {
    if (!this.#rounds.arrived() || this.#rounds.value?.state !== ServerGameState.START_ROUND) return;
    appContext.listenerMgr.trigger(GameListenerEnum.PLAY_START_ROUND_ANIMATION);
    this.tableAnimation.play();
  }
}
