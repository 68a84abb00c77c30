import { SceneEnum } from '../../core/enums/SceneEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { LoadStatics } from '../../core/LoadStatics';
import { LogUtil } from '../../core/log/LogUtil';
import { LoginStateCode } from '../LoginStateCode';
import type { LoginStateData } from '../LoginStateData';
import { LoginStateAdapter } from './LoginStateAdapter';

/** The login rests until somebody presses a button or asks for another entry. */
abstract class ParkedState extends LoginStateAdapter {
  /** The step stays, or the machine would enter it again in every frame. */
  override onInitializeError(error: unknown): void {
    LogUtil.error(error);
  }

  /** Never asked for: the step doesn't end by itself. */
  finish(): LoginStateCode {
    return this.code as LoginStateCode;
  }
}

/** The step before has already told the player what is wrong. */
export class LoginFailState extends ParkedState {
  readonly code = LoginStateCode.LOGIN_FAIL;

  initialize({ previous }: LoginStateData): void {
    LogUtil.error(`[login] login fail state, result:${previous.result},err msg:${previous.errMsg}`);
  }
}

/** Players of the offline edition end here on purpose: their table needs no server. */
export class LoginGateFailState extends ParkedState {
  readonly code = LoginStateCode.LOGIN_GATE_FAIL;

  initialize({ previous, failure }: LoginStateData): void {
    LogUtil.error(`[login] login gate fail state, result:${previous.result},err msg:${previous.errMsg}`);
    this.network.closeGate();
    if (LoadStatics.isGreenVersion) {
      appContext.loaderMgr.loadScene(SceneEnum.GREEN_ROOM, true, () =>
        appContext.uiMgr.showUI(UIEnum.GREEN_GAME_PAENEL),
      );
    } else this.showReconnectTip('登录门服务器失败', failure);
  }
}

export class LoginHallFailState extends ParkedState {
  readonly code = LoginStateCode.LOGIN_HALL_FAIL;

  initialize({ previous, failure }: LoginStateData): void {
    LogUtil.error(`[login] login hall server fail state:${previous.result},${previous.errMsg}`);
    this.network.closeHall();
    this.showReconnectTip('登录大厅服务器失败', failure);
  }
}

export class LoginRoomFailState extends ParkedState {
  readonly code = LoginStateCode.LOGIN_ROOM_FAIL;

  initialize({ previous, failure }: LoginStateData): void {
    LogUtil.error(`[login] login room server fail state: ${previous.result},${previous.errMsg}`);
    this.network.closeRoom();
    appContext.sdk.getPlatformTempData()?.renewInvitation();
    this.showReconnectTip('登录房间服务器失败', failure);
  }
}
