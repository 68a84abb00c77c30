import { keepInCookie, readLoginInfo, recallLogin, updateLoginInfo } from '../core/data/session';
import { DataEnum } from '../core/enums/DataEnum';
import { StateMachine } from '../core/task/StateMachine';
import { debugLogin } from './debugLogin';
import { LoginStateCode, loginProgress } from './LoginStateCode';
import { LoginStateData } from './LoginStateData';
import { CheckLoginArgumentState } from './states/CheckLoginArgumentState';
import { ConnectGateState, ConnectHallState, ConnectRoomState } from './states/connect';
import { DownloadPipState } from './states/DownloadPipState';
import {
  LoginFailState,
  LoginGateFailState,
  LoginHallFailState,
  LoginRoomFailState,
} from './states/failures';
import { LoginAuthState } from './states/LoginAuthState';
import { LoginGateState } from './states/LoginGateState';
import { LoginHallState } from './states/LoginHallState';
import { LoginHUAWEIAuthState } from './states/LoginHUAWEIAuthState';
import { LoginRoomState } from './states/LoginRoomState';
import { LoginHallOkState, LoginRoomOkState } from './states/ok';
import { PhoneLoginState } from './states/PhoneLoginState';
import { QQH5AuthState } from './states/QQH5AuthState';
import { WxLoginState } from './states/WxLoginState';

/**
 * Brings the client from the start to a logged-in link with the hall or a table, keeps that link alive and makes it
 * anew when it breaks. Each step is a state of its own:
 *
 *     server list → stored session, or else the platform's login → gate → hall, or the table of a running round
 *
 * Whoever wants the player moved calls one of the entries: `startRoomLogin` after a room has been chosen,
 * `startGateLogin` on the way back.
 */
export class LoginManager {
  readonly machine = new StateMachine<LoginStateData>();

  /** A broken link to the table is being made anew: the server knows which table. */
  isReconnectRoom = false;

  constructor() {
    const states = [
      new DownloadPipState(),
      new CheckLoginArgumentState(),
      new QQH5AuthState(),
      new WxLoginState(),
      new LoginAuthState(),
      new LoginFailState(),
      new ConnectGateState(),
      new LoginGateState(),
      new LoginGateFailState(),
      new ConnectHallState(),
      new LoginHallState(),
      new LoginHallOkState(),
      new LoginHallFailState(),
      new ConnectRoomState(),
      new LoginRoomState(),
      new LoginRoomOkState(),
      new LoginRoomFailState(),
      new PhoneLoginState(),
      new LoginHUAWEIAuthState(),
    ];
    this.machine.setStates(states, new LoginStateData());
  }

  update(dt: number): void {
    this.machine.update(dt);
  }

  get currentStateCode(): LoginStateCode | null {
    return (this.machine.currentState?.code as LoginStateCode | undefined) ?? null;
  }

  /** Percent. */
  get progress(): number {
    const code = this.currentStateCode;
    return code === null ? 0 : loginProgress[code];
  }

  get loginHallOk(): boolean {
    return this.currentStateCode === LoginStateCode.HALL_LOGIN_OK;
  }

  get loginRoomOk(): boolean {
    return this.currentStateCode === LoginStateCode.ROOM_LOGIN_OK;
  }

  startLogin(): void {
    this.machine.start(LoginStateCode.DOWNLOAD_PIP);
  }

  reconnectLogin(): void {
    this.switchToState(LoginStateCode.DOWNLOAD_PIP);
  }

  startGateLogin(): void {
    this.switchToState(LoginStateCode.CONNECT_GATE);
  }

  startHallLogin(): void {
    this.switchToState(LoginStateCode.CONNECT_HALL);
  }

  startRoomLogin(): void {
    this.switchToState(LoginStateCode.CONNECT_ROOM);
  }

  startHuaWeiLogin(): void {
    this.switchToState(LoginStateCode.HUAWEI_LOGIN_AUTH);
  }

  /** Also enters the present state anew. */
  switchToState(code: LoginStateCode): void {
    this.machine.switchToState(code);
  }

  /** Forgets the player and starts over. If another page has stored a newer player, that one stays. */
  clearAccountRelogin(): void {
    const { username } = readLoginInfo();
    recallLogin();
    if (readLoginInfo().username === username) {
      updateLoginInfo({ authCode: null, token: null, username: null, openId: null });
      keepInCookie('');
    }
    debugLogin.openId = '';
    // The friends of this player don't wait for the next one.
    appContext.dataRep.clearContainer(DataEnum.GET_FRIEND_ROOM_SERVER_RESULT);
    this.startLogin();
  }
}
