import type { DirectionEnum } from '../../../core/enums/DirectionEnum';
import { GameListenerEnum } from '../../../core/enums/GameListenerEnum';
import { Component } from '../../../engine';
import type { RoomCmd } from '../../../net/messages';
import { directionOf } from '../../data/directionOf';
import type { GameDataWrapper } from '../../data/GameDataWrapper';
import type { TableWrapper } from '../../data/TableWrapper';
import type { PlayerInfo } from './PlayerInfo';

/** Milliseconds until the first beans of a payment have landed. */
const FLIGHT = 700;

/** The players around the table. */
export class PlayerInfos extends Component {
  /** As seen from the player: bottom, right, top, left. */
  playerInfoList: PlayerInfo[] = [];

  override onEnable(): void {
    appContext.listenerMgr.add(GameListenerEnum.ROOM_SCORE_CHANGE, this, this.followBeans);
    appContext.listenerMgr.add(GameListenerEnum.LAST_PAYMENT, this, this.followPayment);
  }

  override onDisable(): void {
    appContext.listenerMgr.removeAll(this);
  }

  followBeans(_count: number, gaining: readonly DirectionEnum[], paying: readonly DirectionEnum[]): void {
    for (const { dir, purse, points } of this.playerInfoList) {
      for (const sum of [purse, points]) {
        if (gaining.includes(dir)) sum.changeIn(FLIGHT);
        else if (paying.includes(dir)) sum.changeIn(0);
      }
    }
  }

  followPayment(direction: DirectionEnum, amount: number): void {
    const info = this.playerInfoList.find(({ dir }) => dir === direction);
    info?.purse.changeBy(amount);
    info?.points.changeBy(amount);
  }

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
