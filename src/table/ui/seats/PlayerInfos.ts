import { Component } from '../../../engine';
import type { RoomCmd } from '../../../net/messages';
import { directionOf } from '../../data/directionOf';
import type { GameDataWrapper } from '../../data/GameDataWrapper';
import type { TableWrapper } from '../../data/TableWrapper';
import type { PlayerInfo } from './PlayerInfo';

/** The players around the table. */
export class PlayerInfos extends Component {
  /** As seen from the player: bottom, right, top, left. */
  playerInfoList: PlayerInfo[] = [];

  refresh(round: GameDataWrapper | null, table: TableWrapper | null): void {
    const seats = table?.seats ?? [];
    const own = seats.filter(({ isMine }) => isMine).at(-1) ?? seats[0];
    this.playerInfoList.forEach((info, i) => {
      // By number: somebody may be missing between two players.
      const seat = seats.find(({ seatNumber }) => directionOf(seatNumber, own.seatNumber) === i + 1);
      info.node.active = Boolean(seat?.user);
      if (!seat?.user) return;
      info.updateSelf(
        seat,
        round?.seats.find(({ num }) => num === seat.seatNumber),
      );
    });
  }

  /** A display that is hidden still knows the seat of whoever has left it. */
  refreshMsg(message: RoomCmd.BTextMsg): void {
    const speaker = this.playerInfoList.find(
      ({ node, seatNum }) => node.active && seatNum === message.fromSeatNum,
    );
    speaker?.updateChatMsg(message);
  }
}
