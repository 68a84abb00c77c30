import type { GameDataWrapper } from '../../data/GameDataWrapper';
import type { TableView } from '../../GameLogic';
import { SeatViews } from '../SeatViews';
import type { HuaGangList } from './HuaGangList';

/** The rows for kongs of flowers of all seats. */
export class HuaGangCards extends SeatViews<HuaGangList> implements TableView {
  bindData(round: GameDataWrapper): void {
    this.seat(round, (row, seat) => (seat ? row.bindData(seat) : row.refresh([], 0)));
  }
}
