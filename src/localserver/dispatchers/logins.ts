/*
 * Answers the logins, the choice of a room, leaving and the next round as if each had succeeded.
 * The gate's answer names the hall and the room choice names the room, and each also stores that
 * address under a key of its own. The room login and the request for another round go further:
 * they bring the state machine to `MATCHING`, from which a round begins.
 */
import { DataEnum } from '../../core/enums/DataEnum';
import { LocalStorageEnum } from '../../core/enums/LocalStorageEnum';
import { LoginDataKey } from '../../core/enums/LoginDataKey';
import { SexEnum } from '../../core/enums/SexEnum';
import { GateCmd, HallCmd, RoomCmd, UserCmd } from '../../net/messages';
import { ServerType } from '../../net/ServerType';
import { store } from '../../net/store';
import { LSGameStateCodeEnum } from '../LSGameStateCodeEnum';
import { avatarAddress } from '../pictures';
import { OWN_NICKNAME } from '../player';
import type { ILocalDispatcher } from './ILocalDispatcher';
import { OK } from './packets';

// The way from the gate to the table and from round to round.

export class GateLoginLocalDispatcher implements ILocalDispatcher {
  dispatch(): void {
    // A mere name in place of a socket address: requests are taken from the command router by
    // `LocalServer`.
    const targetServerInfo = { type: ServerType.Hall, url: 'hall' };
    const login = { ...OK, username: OWN_NICKNAME, token: 'local', targetServerInfo };
    store(LoginDataKey.GATE_LOGIN_RESULT, GateCmd.GateLoginResult.create(login));
    store(LoginDataKey.HALL_WEB_SOCKET_URL, targetServerInfo.url);
  }
}

export class HallLoginLocalDispatcher implements ILocalDispatcher {
  dispatch(): void {
    // One user object serves both the general `USER` container and the login result, so the two
    // agree.
    const user = UserCmd.User.create({
      nickname: OWN_NICKNAME,
      accountId: 1,
      sex: SexEnum.NAN,
      headIcon: avatarAddress(3),
      money: appContext.sdk.getStorageSync(LocalStorageEnum.COIN) as number,
      secondMoney: 200,
    });
    // The user is stored before the login result, so whoever reacts to the result finds the user
    // there.
    store(DataEnum.USER, user);
    store(LoginDataKey.HALL_LOGIN_RESULT, HallCmd.HallLoginResult.create({ ...OK, user }));
  }
}

export class ChooseRoomLocalDispatcher implements ILocalDispatcher {
  dispatch(): void {
    const roomServer = { type: ServerType.Room, url: 'room' };
    store(DataEnum.CHOOSE_ROOM_RESULT, HallCmd.ChooseRoomResult.create({ ...OK, roomId: 1001, roomServer }));
    store(LoginDataKey.ROOM_WEB_SOCKET_URL, roomServer.url);
  }
}

export class RoomLoginLocalDispatcher implements ILocalDispatcher {
  dispatch(): void {
    store(LoginDataKey.ROOM_LOGIN_RESULT, RoomCmd.RoomLoginResult.create(OK));
    // Starts the machine afresh at `MATCHING`, whatever state it was in; another round switches
    // states on the running machine instead.
    localServer.stateMachine.start(LSGameStateCodeEnum.MATCHING);
  }
}

export class LeaveRoomLocalDispatcher implements ILocalDispatcher {
  dispatch(): void {
    // Only the reply is written; the round and the state machine are left as they are.
    // `LocalServer` updates the machine only in the room's scene.
    store(DataEnum.LEAVE_ROOM_RESULT, RoomCmd.LeaveRoomResult.create(OK));
  }
}

export class OneMoreRoundLocalDispatcher implements ILocalDispatcher {
  dispatch(): void {
    localServer.stateMachine.switchToState(LSGameStateCodeEnum.MATCHING);
  }
}
