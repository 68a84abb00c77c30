import { DataEnum } from '../../core/enums/DataEnum';
import { storeOwnUser } from '../../table/data/ownSeat';
import type { RoomCmd } from '../messages';
import { store } from '../store';
import { BaseDispatcher } from './BaseDispatcher';

export class BTableStatusChangeDispatcher extends BaseDispatcher<RoomCmd.BTableStatusChanged> {
  protected override followUp({ table }: RoomCmd.BTableStatusChanged): void {
    if (!table) return;
    store(DataEnum.TABLE, table);
    storeOwnUser(table.seat);
  }
}
