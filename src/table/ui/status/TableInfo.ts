/*
 * Fills the labels for a room's name, base points and ticket from the room data. It polls in
 * update: nothing happens until a play mode is known, a friends' table has three labels hidden,
 * and elsewhere newly arrived room data leads to a refresh. Labels may be missing, so each is
 * checked before use.
 */
import { News } from '../../../core/data/News';
import { DataEnum } from '../../../core/enums/DataEnum';
import { GameModeEnum } from '../../../core/enums/GameModeEnum';
import { RoomUtil } from '../../../core/room/RoomUtil';
import { StringExtension } from '../../../core/util/StringExtension';
import { Component, type Label } from '../../../engine';
import type { RoomCmd } from '../../../net/messages';

/** The room's name and stakes. Friends play for points, so theirs has none. */
export class TableInfo extends Component {
  roundTicket: Label | null = null;
  maxFan: Label | null = null;
  bottomPoint: Label | null = null;
  mode: Label | null = null;
  roomInfoDataRefreshTime = 0;

  #rooms!: News<RoomCmd.RoomData>;

  override onLoad(): void {
    // The field is passed by name, so renaming roomInfoDataRefreshTime means changing this string.
    this.#rooms = new News<RoomCmd.RoomData>(DataEnum.ROOM_CONFIG_DATA).keptIn(
      this,
      'roomInfoDataRefreshTime',
    );
  }

  override update(): void {
    // The optional access lets a frame pass while gameContext does not exist yet.
    const playMode = globalThis.gameContext?.gameDataHelper.getPlayMode();
    if (!playMode) return;
    if (playMode === GameModeEnum.FRIEND) show(false, this.maxFan, this.bottomPoint, this.mode);
    else if (this.#rooms.arrived()) this.#refresh(this.#rooms.value);
  }

  #refresh(room: RoomCmd.RoomData | null): void {
    if (!room) return;
    show(false, this.maxFan);
    show(true, this.bottomPoint, this.mode);
    const roomId = gameContext.gameDataHelper.getRoomId() ?? 0;
    if (this.mode) this.mode.string = RoomUtil.getRoomNameFromId(roomId) ?? '';
    if (this.roundTicket) this.roundTicket.string = StringExtension.getCnSimpleNumber(room.roundTicket);
    if (this.bottomPoint) {
      // A bottomPoint of 20000 reads 底分:2万.
      this.bottomPoint.string = `底分:${StringExtension.getCnSimpleNumber(room.bottomPoint)}`;
    }
  }
}

function show(isShown: boolean, ...labels: Array<Label | null>): void {
  for (const label of labels) if (label) label.node.active = isShown;
}
