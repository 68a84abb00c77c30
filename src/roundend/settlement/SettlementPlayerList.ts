import { Component } from '../../engine';
import type { GameDataWrapper } from '../../table/data/GameDataWrapper';
import type { SettlementPlayer } from './SettlementPlayer';

/** A cell for each seat, in the order of the round's seats. */
export class SettlementPlayerList extends Component {
  playerList: SettlementPlayer[] = [];

  bindData({ seats }: GameDataWrapper): void {
    if (!seats.some(({ isMine }) => isMine)) return;
    for (const [i, cell] of this.playerList.entries()) if (seats[i]) cell.bindData(seats[i]);
  }
}
