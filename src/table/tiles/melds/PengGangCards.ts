import { News } from '../../../core/data/News';
import { AnimationState } from '../../../core/enums/AnimationState';
import { DataEnum } from '../../../core/enums/DataEnum';
import { GameListenerEnum } from '../../../core/enums/GameListenerEnum';
import type { GameDataWrapper } from '../../data/GameDataWrapper';
import { SeatViews } from '../SeatViews';
import type { PengGangList } from './PengGangList';

/** The melds of all seats. They wait while another seat replaces its flowers. */
export class PengGangCards extends SeatViews<PengGangList> {
  #rounds!: News<GameDataWrapper>;

  override onLoad(): void {
    this.#rounds = new News(DataEnum.GAME_DATA_WRAPPER);
  }

  override onEnable(): void {
    appContext.listenerMgr.add(GameListenerEnum.CHOOSE_CARD, this, this.handleShowChoosen);
  }

  override update(): void {
    const isHeld = gameContext.animationStateMgr.animationState === AnimationState.OTHER_BU_HUA;
    if (isHeld || !this.#rounds.arrived()) return;
    const round = this.#rounds.value;
    if (round) this.bindData(round);
  }

  override onDisable(): void {
    appContext.listenerMgr.removeAll(this);
  }

  bindData(round: GameDataWrapper): void {
    this.seat(round, (row, seat) => {
      if (seat) row.bindData(seat);
      else row.refresh([], 0);
    });
  }

  /** Marks the melds of the kind that the player has raised. The own ones lie right before the raised tile. */
  handleShowChoosen(code: number): void {
    for (const row of [this.right, this.top, this.left]) row.handleShowChoosen(code);
  }
}
