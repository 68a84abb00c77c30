/*
 * Hands each row of won tiles the data of its seat; a row without a seat is refreshed with no
 * wins, which hides its tray.
 */
import type { GameDataWrapper } from '../../data/GameDataWrapper';
import type { TableView } from '../../GameLogic';
import { SeatViews } from '../SeatViews';
import type { HuCards } from './HuCards';

/** The won tiles of all seats. */
export class HuCardList extends SeatViews<HuCards> implements TableView {
  bindData(round: GameDataWrapper): void {
    this.seat(round, (row, seat) => {
      if (seat) row.bindData(seat);
      else row.refresh();
    });
  }
}
