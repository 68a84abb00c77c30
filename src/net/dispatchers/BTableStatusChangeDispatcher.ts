/*
 * Replaces the stored table, then passes its seats to storeOwnUser; a message without a table
 * changes neither.
 */
import { DataEnum } from '../../core/enums/DataEnum';
import type { RoomCmd } from '../messages';
import { storeOwnUser } from '../ownSeat';
import { store } from '../store';
import { BaseDispatcher } from './BaseDispatcher';

export class BTableStatusChangeDispatcher extends BaseDispatcher<RoomCmd.BTableStatusChanged> {
  protected override followUp({ table }: RoomCmd.BTableStatusChanged): void {
    if (!table) return;
    store(DataEnum.TABLE, table);
    storeOwnUser(table.seat);
  }
}
