import { ServerGameState } from '../../../core/enums/ServerGameState';
import type { GameDataWrapper } from '../../data/GameDataWrapper';
import type { TableView } from '../../GameLogic';
import { SeatViews } from '../SeatViews';
import type { HuCards } from './HuCards';

/** The won tiles of all seats. */
export class HuCardList extends SeatViews<HuCards> implements TableView {
  bindData(round: GameDataWrapper): void {
    // Hands that have been pushed down show it themselves.
    const isDown = round.state === ServerGameState.BETWEEN_ROUND;
    this.seat(round, (row, seat) => {
      if (seat && !isDown) row.bindData(seat);
      else row.hide();
    });
  }
}
