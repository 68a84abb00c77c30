/*
 * Keeps the table record and passes its parts on through `store`. The seats go first because a
 * round's seats take their user and ownership from them.
 */
import { RootDataContainer } from '../../core/data/RootDataContainer';
import { DataEnum } from '../../core/enums/DataEnum';
import { GameModeEnum } from '../../core/enums/GameModeEnum';
import { LogUtil } from '../../core/log/LogUtil';
import { RoomUtil } from '../../core/room/RoomUtil';
import { RoomCmd } from '../../net/messages';
import { store } from '../../net/store';

/** The last table record. What is derived from it follows each change: first the seats, then the round. */
export class TableContainer extends RootDataContainer<RoomCmd.Table> {
  override write(table: RoomCmd.Table | null, time: number): void {
    super.write(table, time);
    store(DataEnum.TABLE_WRAPPER, table);
    // Missing or empty round bytes must clear the round explicitly: the container of the round
    // ignores empty bytes and would go on showing the old one.
    if (table?.gameData?.length) store(DataEnum.GAME_DATA, table.gameData);
    else appContext.dataRep.clearContainer(DataEnum.GAME_DATA);
    if (table) storeFriendTable(table);
  }

  override invalidate(time: number): void {
    super.invalidate(time);
    store(DataEnum.TABLE_WRAPPER, this.read());
  }

  /**
   * Clears the derived containers too, or they would outlive their table.
   */
  override clear(): void {
    super.clear();
    const { dataRep } = appContext;
    dataRep.clearContainer(DataEnum.GAME_DATA);
    dataRep.clearContainer(DataEnum.TABLE_WRAPPER);
    dataRep.clearContainer(DataEnum.FRIEND_TABLE_DATA);
  }
}

function storeFriendTable({ tableType, tableData }: RoomCmd.Table): void {
  // A table of another mode is left alone here; it does not clear friend data stored earlier.
  if (!tableType || !tableData?.length || RoomUtil.getPlayMode(tableType) !== GameModeEnum.FRIEND) return;
  try {
    const data = RoomCmd.FriendTableData.fromBinary(tableData);
    LogUtil.log('decode friend table data:', data);
    store(DataEnum.FRIEND_TABLE_DATA, data);
  } catch (error) {
    console.error('decode friend table data:\n', error);
  }
}
