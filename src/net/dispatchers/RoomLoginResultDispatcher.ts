/*
 * Spreads a successful room login over the containers for the room, the table, the own user and
 * the month card; a refused one touches none of them.
 */
import { DataEnum } from '../../core/enums/DataEnum';
import { RoomCmd } from '../messages';
import { storeOwnUser } from '../ownSeat';
import { isOk } from '../ResultCode';
import { store } from '../store';
import { BaseDispatcher } from './BaseDispatcher';
import { decodeExtra } from './decodeExtra';

/** The room with its stakes, and the table if the player already sits at one. */
export class RoomLoginResultDispatcher extends BaseDispatcher<RoomCmd.RoomLoginResult> {
  protected override followUp(message: RoomCmd.RoomLoginResult): void {
    if (!isOk(message)) return;
    const { room, table, extraData } = message;
    if (room) store(DataEnum.ROOM_DATA, room);
    if (table) {
      store(DataEnum.TABLE, table);
      storeOwnUser(table.seat);
    } else {
      // The player sits nowhere in this room, so a table left from an earlier one must not stay.
      appContext.dataRep.clearContainer(DataEnum.TABLE);
    }
    const extra = decodeExtra(RoomCmd.RoomLoginExtraData, extraData, 'decode extraData');
    // Without a card in the extra data the stored one is kept.
    if (extra?.monthCardData) store(DataEnum.MONTH_CARD_DATA, extra.monthCardData);
  }
}
