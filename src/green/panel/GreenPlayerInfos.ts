/*
 * Places the players round the table as seen from the player's own seat, and hides the places
 * where nobody sits.
 */
import { Component } from '../../engine';
import type { GameDataWrapper } from '../../table/data/GameDataWrapper';
import type { TableWrapper } from '../../table/data/TableWrapper';
import type { GreenPlayerInfo } from './GreenPlayerInfo';

/** The players around the offline table. */
export class GreenPlayerInfos extends Component {
  /** As seen from the player: bottom, right, top, left. */
  playerInfoList: GreenPlayerInfo[] = [];

  refresh(round: GameDataWrapper | null, table: TableWrapper | null): void {
    const seats = table?.seats ?? [];
    // With no seat marked as the player's own, lastIndexOf gives -1, and seat 0 takes the bottom
    // place.
    const own = Math.max(seats.map(({ isMine }) => isMine).lastIndexOf(true), 0);
    this.playerInfoList.forEach((info, i, { length }) => {
      // With own = 2 and four places, they show the seats 2, 3, 0 and 1 in turn.
      const index = (own + i) % length;
      const seat = seats.at(index);
      info.node.active = Boolean(seat?.user);
      if (seat?.user) info.updateSelf(seat, round?.seats[index]);
    });
  }
}
