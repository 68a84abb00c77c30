/*
 * Keeps the address of the chosen room's server for the login that follows, and remembers the room
 * on the device unless it is a friend's.
 */
import { LocalStorageEnum } from '../../core/enums/LocalStorageEnum';
import { LoginDataKey } from '../../core/enums/LoginDataKey';
import { RoomIdEnum } from '../../core/enums/RoomIdEnum';
import { StringUtil } from '../../core/util/StringUtil';
import type { HallCmd } from '../messages';
import { isOk } from '../ResultCode';
import { store } from '../store';
import { BaseDispatcher } from './BaseDispatcher';

export class ChooseRoomResultDispatcher extends BaseDispatcher<HallCmd.ChooseRoomResult> {
  protected override followUp(message: HallCmd.ChooseRoomResult): void {
    const url = message.roomServer?.url;
    // A refusal or an answer without a usable address leaves the earlier address and the
    // remembered room as they were.
    if (!isOk(message) || !StringUtil.isMeaningfulString(url)) return;
    store(LoginDataKey.ROOM_WEB_SOCKET_URL, url);
    // A friend's room is no place to come back to.
    if (message.roomId === RoomIdEnum.FRIEND_FIELD) return;
    appContext.sdk.setStorageSync(LocalStorageEnum.LAST_ENTER_ROOM_ID, message.roomId);
  }
}
