/*
 * Turns a table record into a fresh view model. Seats are wrapped one by one, and the own seat's
 * user is stored on the way; directions follow in a second pass, since they depend on the own
 * seat's number.
 */
import { RootDataContainer } from '../../core/data/RootDataContainer';
import { DataEnum } from '../../core/enums/DataEnum';
import type { ServerTableState } from '../../core/enums/ServerGameState';
import { RoomUtil } from '../../core/room/RoomUtil';
import type { RoomCmd } from '../../net/messages';
import { isOwnSeat } from '../../net/ownSeat';
import { store } from '../../net/store';
import { directionOf } from './directionOf';
import { SeatWrapper } from './SeatWrapper';
import { TableWrapper } from './TableWrapper';

/** Takes table records and holds the view model of the last, a `TableWrapper`. */
export class TableWrapperContainer extends RootDataContainer {
  override write(table: RoomCmd.Table | null, time: number): void {
    // Null leaves the last view model in place; only clearing removes it.
    if (table) super.write(wrapTable(table), time);
  }
}

function wrapTable(table: RoomCmd.Table): TableWrapper {
  const wrapper = new TableWrapper();
  wrapper.tableId = table.tableId;
  wrapper.tableType = table.tableType;
  wrapper.tableState = table.tableState as ServerTableState;
  wrapper.tableData = table.tableData;
  wrapper.gameType = table.gameType;
  wrapper.gameData = table.gameData;
  wrapper.playMode = RoomUtil.getPlayMode(table.tableType);
  wrapper.seats = table.seat.map(wrapSeat);

  // With the own seat 3, seat 1 gets (1 - 3 + 4) % 4 = 2 steps from `BOTTOM`, the top. For an
  // onlooker all seats keep the default, `BOTTOM`.
  const own = wrapper.seats.find((seat) => seat.isMine);
  if (own) {
    for (const seat of wrapper.seats) seat.dir = directionOf(seat.seatNumber, own.seatNumber);
  }
  return wrapper;
}

function wrapSeat(seat: RoomCmd.Seat): SeatWrapper {
  const wrapper = new SeatWrapper();
  wrapper.seatNumber = seat.seatNumber;
  wrapper.user = seat.user;
  wrapper.ready = seat.ready;
  wrapper.waitStart = seat.waitStart;
  wrapper.master = seat.master;
  wrapper.awaited = seat.awaited;
  wrapper.isMine = isOwnSeat(seat);
  // Wrapping has this side effect: each table record also renews the player's own user record,
  // money included.
  if (wrapper.isMine) store(DataEnum.USER, seat.user);
  return wrapper;
}
