import { Component } from '../../engine';
import type { GameDataWrapper } from '../../table/data/GameDataWrapper';
import type { GreenSettlementPlayer } from './GreenSettlementPlayer';

/** The players of the round, from the banker on. */
export class GreenSettlementPlayerList extends Component {
  // Linked by the prefab.
  playerList: GreenSettlementPlayer[] = [];

  bindData({ seats }: GameDataWrapper): void {
    for (const [i, seat] of seats.entries()) this.playerList.at(i)?.bindData(seat);
  }
}
