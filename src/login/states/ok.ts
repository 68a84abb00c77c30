import { LoginEventEnum } from '../../core/enums/LoginEventEnum';
import { LogUtil } from '../../core/log/LogUtil';
import { ServerType } from '../../net/ServerType';
import { LoginStateCode } from '../LoginStateCode';
import type { LoginStateData } from '../LoginStateData';
import { LoginStateAdapter } from './LoginStateAdapter';

/** The player is logged in. The step lasts for as long as the link does. */
abstract class LinkedState extends LoginStateAdapter {
  protected abstract readonly server: ServerType;

  constructor() {
    super();
    // A link may have died while the game was in the background, or the device may have slept: the next frame asks.
    appContext.sdk.registerOnShow(() => {
      this.isSendHeartBeat = false;
      appContext.cmdRouter.lastResponseTime = 0;
    });
  }

  initialize(_data: LoginStateData): void {
    this.isSendHeartBeat = false;
  }

  override update(_dt: number, data: LoginStateData): void {
    if (this.network.connected(this.server)) this.heartbeat(data);
    else data.finish = true;
  }
}

export class LoginHallOkState extends LinkedState {
  readonly code = LoginStateCode.HALL_LOGIN_OK;
  protected readonly server = ServerType.Hall;

  override initialize(data: LoginStateData): void {
    super.initialize(data);
    LogUtil.log('[login] login hall ok enter.');
    appContext.listenerMgr.trigger(LoginEventEnum.LOGIN_HALL_OK);
    this.network.closeGate();
    this.network.closeRoom();
    // After a room has refused the player, that room is still the server that requests would go to.
    this.network.use(ServerType.Hall);
  }

  finish(): LoginStateCode {
    LogUtil.log('[login] login hall ok finish.');
    this.network.closeHall();
    return LoginStateCode.CONNECT_HALL;
  }
}

export class LoginRoomOkState extends LinkedState {
  readonly code = LoginStateCode.ROOM_LOGIN_OK;
  protected readonly server = ServerType.Room;

  override initialize(data: LoginStateData): void {
    super.initialize(data);
    LogUtil.log('[login] login room ok enter.');
    appContext.listenerMgr.trigger(LoginEventEnum.LOGIN_ROOM_OK);
    this.network.closeHall();
    this.network.closeGate();
  }

  finish(): LoginStateCode {
    LogUtil.log('[login] login room ok finish.');
    this.network.closeRoom();
    appContext.loginManager.isReconnectRoom = true;
    return LoginStateCode.CONNECT_ROOM;
  }
}
