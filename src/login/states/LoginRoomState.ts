import { WxdataPerfMonitorEnum } from '../../core/analytics/QuibEventEnum';
import { readLoginInfo } from '../../core/data/session';
import { DataEnum } from '../../core/enums/DataEnum';
import { LoginDataKey } from '../../core/enums/LoginDataKey';
import { LogUtil } from '../../core/log/LogUtil';
import { host } from '../../engine';
import { type Cmd, type HallCmd, RoomCmd } from '../../net/messages';
import { ResultCode } from '../../net/ResultCode';
import { ServerType } from '../../net/ServerType';
import { stored } from '../../net/store';
import { LoginStateCode } from '../LoginStateCode';
import type { LoginStateData } from '../LoginStateData';
import { LoginServerState } from './LoginServerState';

/** Milliseconds. A server that closes the link at each login is not asked again and again. */
const REST = 30_000;

export class LoginRoomState extends LoginServerState<RoomCmd.RoomLoginResult> {
  readonly code = LoginStateCode.LOGIN_ROOM;
  protected readonly resultKey = LoginDataKey.ROOM_LOGIN_RESULT;
  protected readonly stage = WxdataPerfMonitorEnum.LOGIN_ROOM;

  #restartedAt = -REST;

  constructor() {
    super('room');
  }

  protected createLogin(): Cmd.Packet {
    const { username, token } = readLoginInfo();
    const inviteCode = appContext.sdk.getPlatformTempData()?.inviteCode;
    return appContext.loginCmdBuilder.createRoomLogin(
      username,
      chooseRoomId(inviteCode),
      token,
      enterRoomParam(inviteCode),
    );
  }

  /** No answer comes through a link that has broken again, and the round goes on meanwhile. */
  override update(dt: number, data: LoginStateData): void {
    super.update(dt, data);
    const isLinked = this.network.connected(ServerType.Room);
    if (data.finish || isLinked || host.elapsed() - this.#restartedAt < REST) return;
    this.#restartedAt = host.elapsed();
    appContext.loginManager.startRoomLogin();
  }

  protected override isDone(data: LoginStateData): boolean {
    const isDone = super.isDone(data);
    if (isDone) endInvitation();
    return isDone;
  }

  /** A player who is refused stays in the hall, if they came from there. */
  finish(data: LoginStateData): LoginStateCode {
    this.finishWith(data);
    const isOk = data.result === ResultCode.OK;
    appContext.statisticsMgr.addQuibLoginTransformDataEvent(isOk ? 'success' : 'fail', 'room_server');
    if (isOk) {
      appContext.loginManager.isReconnectRoom = false;
      return LoginStateCode.ROOM_LOGIN_OK;
    }
    LogUtil.error('[login] login room fail, err msg:', data.errMsg);
    if (!this.network.connected(ServerType.Hall)) return LoginStateCode.LOGIN_ROOM_FAIL;
    // No friends wait there, or a newcomer would get no first game.
    appContext.dataRep.clearContainer(DataEnum.GET_FRIEND_ROOM_SERVER_RESULT);
    return LoginStateCode.HALL_LOGIN_OK;
  }

  override finishTimeout(): LoginStateCode {
    this.finishLate('[login] login room timeout!!!', '登录房间超时');
    appContext.statisticsMgr.addQuibLoginTransformDataEvent('fail', 'room_server');
    return LoginStateCode.LOGIN_ROOM_FAIL;
  }
}

/**
 * An invitation counts for one login to a room, or it would choose the room of the next game. But it is followed from
 * the hall: a player who is led back to a table of their own, after a start or a lost link, still has to hear of it.
 */
function endInvitation(): void {
  const { loginManager, sdk } = appContext;
  const isLedBack = loginManager.isReconnectRoom || !stored(LoginDataKey.HALL_LOGIN_RESULT);
  if (!isLedBack) sdk.getPlatformTempData()?.clearInviteCode();
}

/** Null leaves the room to the server, which knows where the player's round runs. */
function chooseRoomId(inviteCode: string | null | undefined): number | null {
  const friendRoom = stored<HallCmd.GetFriendRoomServerResult>(DataEnum.GET_FRIEND_ROOM_SERVER_RESULT);
  if (inviteCode && friendRoom?.roomId) return friendRoom.roomId;
  if (appContext.loginManager.isReconnectRoom) return null;
  return stored<HallCmd.ChooseRoomResult>(DataEnum.CHOOSE_ROOM_RESULT)?.roomId ?? 0;
}

/** Only who comes from the hall can have chosen anything. */
function enterRoomParam(inviteCode: string | null | undefined): Uint8Array | null {
  if (!stored(LoginDataKey.HALL_LOGIN_RESULT)) return null;
  const param = RoomCmd.EnterFriendRoomParam.create({ inviteCode: Number(inviteCode) || 0 });
  return RoomCmd.EnterFriendRoomParam.toBinary(param);
}
