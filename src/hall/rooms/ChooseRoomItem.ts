/*
 * Fills one door of the room panel and answers a press on it. `ChooseRoomList` looks for the room
 * whose type matches the door's `roomIdType`, then calls `show` and `bindData`, or `hide` if the
 * mode has no such room. A press reads the room that was bound last, reports it to the statistics
 * and goes on to `chooseRoom`.
 */
import { HallStatisticEnum } from '../../core/analytics/HallStatisticEnum';
import type { GameModeEnum } from '../../core/enums/GameModeEnum';
import { RoomIdTypeEnum } from '../../core/enums/RoomIdTypeEnum';
import { StringExtension } from '../../core/util/StringExtension';
import { Component, type Label, type Node } from '../../engine';
import type { HallCmd } from '../../net/messages';
import { chooseRoom } from './chooseRoom';

/** The door to one room, with what one needs to know before entering. */
export class ChooseRoomItem extends Component {
  nameLabel!: Label;
  /** Least and most beans. */
  limitLabel!: Label;
  playerCountLabel!: Label;
  bottomPointLabel!: Label;
  maxFanLabel: Label | null = null;
  /** Marks the room for the player's beans. */
  chooseRoomEffect!: Node;
  /**
   * Set by `roomDoor` while the door is built, before a room is bound to it.
   */
  roomIdTypeEnum: RoomIdTypeEnum = RoomIdTypeEnum.XIN_SHOU;

  /**
   * Null until the first `bindData`; `hide` leaves the former room in place.
   */
  room: HallCmd.ClassicRoomInfo | null = null;
  mode: GameModeEnum | 0 = 0;

  get roomIdType(): RoomIdTypeEnum {
    return this.roomIdTypeEnum;
  }

  bindData(room: HallCmd.ClassicRoomInfo, mode: GameModeEnum, targetRoomId: number): void {
    this.room = room;
    this.mode = mode;
    this.nameLabel.string = room.name || '';
    this.limitLabel.string = limitsOf(room);
    this.playerCountLabel.string = StringExtension.getCnSimpleNumber(room.playerCount);
    this.displayBottomPoint(room.bottomPoint);
    if (this.maxFanLabel) this.maxFanLabel.string = '';
    // Set either way, so a door that was the target before loses its mark when the panel binds
    // again.
    this.setChooseRoomEffect(room.roomId === targetRoomId);
  }

  setChooseRoomEffect(isOn: boolean): void {
    this.chooseRoomEffect.active = isOn;
  }

  displayBottomPoint(score: number): void {
    this.bottomPointLabel.string = StringExtension.getCnSimpleNumber(score);
  }

  show(): void {
    this.node.active = true;
  }

  hide(): void {
    this.node.active = false;
  }

  click(): void {
    const roomId = this.room?.roomId;
    // Without a bound room there is no id, so the toast is all that happens: nothing is counted
    // and no request goes out.
    if (typeof roomId !== 'number' || Number.isNaN(roomId)) {
      appContext.uiMgr.showToast('暂未开放~');
      return;
    }
    appContext.statisticsMgr.newUserEvent(`${HallStatisticEnum.HALL_ROOM_CLICK}${roomId}`);
    appContext.statisticsMgr.addQuibIndividualBehavior(`choose_room_click_${roomId}`);
    this.enterRoom(roomId);
  }

  enterRoom(roomId: number): void {
    chooseRoom(roomId);
  }
}

/**
 * An upper limit of 0 counts as none: the text is then the lower limit followed by 以上 instead of a
 * range.
 */
function limitsOf({ lowerLimit, higherLimit }: HallCmd.ClassicRoomInfo): string {
  const lower = StringExtension.getChooseRoomCnSimpleNumber(lowerLimit);
  return higherLimit
    ? `${lower}-${StringExtension.getChooseRoomCnSimpleNumber(higherLimit)}`
    : `${lower} 以上`;
}
