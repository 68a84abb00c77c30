import { RootDataContainer } from '../../core/data/RootDataContainer';
import { DataEnum } from '../../core/enums/DataEnum';
import type { RoomCmd } from '../../net/messages';
import { store } from '../../net/store';

/** The room the player is in; its stakes go into a container of their own. */
export class RoomDataContainer extends RootDataContainer<RoomCmd.Room> {
  override write(room: RoomCmd.Room | null, time: number): void {
    super.write(room, time);
    if (room?.data?.length) store(DataEnum.ROOM_CONFIG_DATA, room.data);
  }
}
