/*
 * Logs in to the hall with the username and token of the session, using the attempts and the
 * result container of the base class. Both ways out, an answer and a timeout, send a performance
 * report and a success or fail event for the hall server.
 */
import { WxdataPerfMonitorEnum } from '../../core/analytics/QuibEventEnum';
import { readLoginInfo } from '../../core/data/session';
import { LoginDataKey } from '../../core/enums/LoginDataKey';
import type { Cmd, HallCmd } from '../../net/messages';
import { ResultCode } from '../../net/ResultCode';
import { LoginStateCode } from '../LoginStateCode';
import type { LoginStateData } from '../LoginStateData';
import { LoginServerState } from './LoginServerState';

export class LoginHallState extends LoginServerState<HallCmd.HallLoginResult> {
  readonly code = LoginStateCode.LOGIN_HALL;
  protected readonly resultKey = LoginDataKey.HALL_LOGIN_RESULT;
  protected readonly stage = WxdataPerfMonitorEnum.LOGIN_HALL;

  constructor() {
    super('hall');
  }

  protected createLogin(): Cmd.Packet {
    const { username, token } = readLoginInfo();
    return appContext.loginCmdBuilder.createHallLogin(username, token);
  }

  finish(data: LoginStateData): LoginStateCode {
    this.finishWith(data);
    const isOk = data.result === ResultCode.OK;
    appContext.statisticsMgr.addQuibLoginTransformDataEvent(isOk ? 'success' : 'fail', 'hall_server');
    if (!isOk) return LoginStateCode.LOGIN_HALL_FAIL;
    // Left on, the flag would make the next room login send null instead of the room chosen in the
    // hall.
    appContext.loginManager.isReconnectRoom = false;
    return LoginStateCode.HALL_LOGIN_OK;
  }

  override finishTimeout(): LoginStateCode {
    this.finishLate('[login] login hall state timeout!!!', '登录大厅超时');
    // A timeout does not pass through finish, so the event has to be sent here too.
    appContext.statisticsMgr.addQuibLoginTransformDataEvent('fail', 'hall_server');
    return LoginStateCode.LOGIN_HALL_FAIL;
  }
}
