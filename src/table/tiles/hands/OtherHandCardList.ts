import { ServerGameState } from '../../../core/enums/ServerGameState';
import type { GameDataWrapper } from '../../data/GameDataWrapper';
import type { TableView } from '../../GameLogic';
import { SeatViews } from '../SeatViews';
import type { OtherHandCards } from './OtherHandCards';

/**
 * The hands that stand on the table. The player's own one is a copy, out of sight until all hands are pushed down at
 * the end.
 */
export class OtherHandCardList extends SeatViews<OtherHandCards> implements TableView {
  bindData(round: GameDataWrapper): void {
    const { state, curSeat } = round;
    const isOver = state === ServerGameState.ROUND_END || state === ServerGameState.BETWEEN_ROUND;
    // Whoever waits for the next round has closed the settlement, and sees an empty table already.
    const showsFaces = isOver && !gameContext.gameDataHelper.isWaitStart();
    this.seat(round, (row, seat) => row.bindData(seat, showsFaces, seat?.num === curSeat));
  }
}
