import { SeatEnum } from '../../../core/enums/SeatEnum';
import { Component, type Node } from '../../../engine';
import type { GameDataWrapper } from '../../data/GameDataWrapper';
import type { TableView } from '../../GameLogic';

/** The compass: its East faces the first seat, and the wind of the seat whose turn it is shines. */
export class TableDir extends Component implements TableView {
  // Linked by the scene: the lights.
  east!: Node;
  south!: Node;
  west!: Node;
  north!: Node;

  bindData({ seats, curSeat }: GameDataWrapper): void {
    const first = seats.find(({ num }) => num === SeatEnum.EAST);
    if (first) this.node.eulerAngles = { y: 90 * (first.dir - 1) };
    this.east.active = curSeat === SeatEnum.EAST;
    this.south.active = curSeat === SeatEnum.SOUTH;
    this.west.active = curSeat === SeatEnum.WEST;
    this.north.active = curSeat === SeatEnum.NORTH;
  }
}
