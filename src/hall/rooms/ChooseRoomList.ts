import type { GameModeEnum } from '../../core/enums/GameModeEnum';
import { RoomUtil } from '../../core/room/RoomUtil';
import { Component } from '../../engine';
import type { HallCmd } from '../../net/messages';
import type { ChooseRoomItem } from './ChooseRoomItem';

/** One door for each kind of room; a mode shows those that it has. */
export class ChooseRoomList extends Component {
  defaultRoom: ChooseRoomItem[] = [];

  /** Puts the given list itself in order: all who later look for a room in it rely on that. */
  bindData(rooms: HallCmd.ClassicRoomInfo[], mode: GameModeEnum, targetRoomId: number): void {
    rooms.sort((a, b) => a.roomId - b.roomId);
    for (const door of this.defaultRoom) {
      const room = rooms.find((room) => RoomUtil.getRoomIdTypeById(room.roomId) === door.roomIdType);
      if (!room) {
        door.hide();
        continue;
      }
      door.show();
      door.bindData(room, mode, targetRoomId);
    }
  }
}
