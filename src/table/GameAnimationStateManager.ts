import type { IDataContainer } from '../core/data/IDataContainer';
import { AnimationState } from '../core/enums/AnimationState';
import { DataEnum } from '../core/enums/DataEnum';
import { ServerGameState, ServerTableState } from '../core/enums/ServerGameState';
import type { RoomCmd } from '../net/messages';
import type { GameDataWrapper } from './data/GameDataWrapper';
import type { SeatDataWrapper } from './data/SeatDataWrapper';

/**
 * The gate that holds the table while a seat replaces its flowers. A hand plays the replacement step by step; until
 * it calls `stopAnimation`, the views that would show its end too early read `animationState` and wait.
 */
export class GameAnimationStateManager {
  /** Unset until the first table record. */
  animationState: AnimationState | undefined;

  readonly #table: IDataContainer<RoomCmd.Table> | null;
  readonly #round: IDataContainer<GameDataWrapper> | null;
  #tableTime = 0;
  #roundTime = 0;
  #currentSeat = -1;

  constructor() {
    this.#table = appContext.dataRep.getContainer(DataEnum.TABLE);
    this.#round = appContext.dataRep.getContainer(DataEnum.GAME_DATA_WRAPPER);
  }

  /** A table without a round has nothing to wait for. */
  update(): void {
    if (!this.#table || this.#table.timestamp <= this.#tableTime) return;
    this.#tableTime = this.#table.timestamp;
    const table = this.#table.read();
    if (table && table.tableState <= ServerTableState.MATCHING) this.animationState = AnimationState.DEFAULT;
  }

  /** Judges each round record while it is being built, before any view reads it. */
  checkAnimationState(round: GameDataWrapper): void {
    // The container's time is still that of the record before.
    if (!this.#round || this.#round.timestamp <= this.#roundTime) return;
    this.#roundTime = this.#round.timestamp;
    if (round.state < ServerGameState.START_ROUND) return;

    if (round.curSeat !== this.#currentSeat) this.#enterDefault();
    this.#currentSeat = round.curSeat;
    const seat = round.seats.find(({ num }) => num === round.curSeat);
    if (!seat || !replacesFlowers(seat)) return;
    if (seat.isMine) {
      this.animationState = AnimationState.BU_HUA;
      console.log('#----------------------进入补花状态------------------------------');
    } else {
      this.animationState = AnimationState.OTHER_BU_HUA;
      console.log('#----------------------进入他家补花状态------------------------------');
    }
  }

  /** For the view that has played the replacement to its end. */
  stopAnimation(state: AnimationState): void {
    if (this.animationState === state) this.#enterDefault();
  }

  #enterDefault(): void {
    this.animationState = AnimationState.DEFAULT;
    console.log('#----------------------进入默认状态------------------------------');
  }
}

/** The flowers of the deal are shown by the deal itself. */
const replacesFlowers = ({ buHua, firstCard }: SeatDataWrapper): boolean =>
  buHua.length > 0 && firstCard.length === 0;
