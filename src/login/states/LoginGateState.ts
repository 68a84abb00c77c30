/*
 * Sends the gate login and turns the answer into the next step of the login. The base class sends,
 * repeats and watches for the result; finish then reports it, closes the gate link and either
 * follows the target server or handles a refusal. A refusal drops the login data and goes back to
 * the download step, so that the chain runs anew, until too many have come in a row.
 */
import { WxdataPerfMonitorEnum } from '../../core/analytics/QuibEventEnum';
import { StatisticsManager } from '../../core/analytics/StatisticsManager';
import { keepInCookie, readLoginInfo, recallLogin, updateLoginInfo } from '../../core/data/session';
import { LocalStorageEnum } from '../../core/enums/LocalStorageEnum';
import { LoginDataKey } from '../../core/enums/LoginDataKey';
import { LoadStatics } from '../../core/LoadStatics';
import { LogUtil } from '../../core/log/LogUtil';
import { DateUtil } from '../../core/util/DateUtil';
import { host } from '../../engine';
import type { Cmd, GateCmd } from '../../net/messages';
import { ResultCode } from '../../net/ResultCode';
import { ServerType } from '../../net/ServerType';
import { LoginStateCode } from '../LoginStateCode';
import type { LoginStateData } from '../LoginStateData';
import { currentSourceType } from '../SourceType';
import { LoginServerState } from './LoginServerState';

const DAY = 86_400_000;
/** A refused player is taken for a new one and starts over, but not for ever. */
const PATIENCE = 3;

/** The gate says who the player is and which server has them: the hall, or a table where their round still runs. */
export class LoginGateState extends LoginServerState<GateCmd.GateLoginResult> {
  readonly code = LoginStateCode.LOGIN_GATE;
  protected readonly resultKey = LoginDataKey.GATE_LOGIN_RESULT;
  protected readonly stage = WxdataPerfMonitorEnum.LOGIN_GATE;
  /** In a row. */
  #refusals = 0;

  constructor() {
    super('gate');
  }

  override initialize(data: LoginStateData): void {
    // Has to come first: the base sends the first attempt within initialize, and createLogin reads
    // the login info for it.
    recallLogin();
    super.initialize(data);
  }

  /**
   * Called anew for each attempt, so a repeat carries the login info as it stands by then.
   */
  protected createLogin(): Cmd.Packet {
    const { username, token } = readLoginInfo();
    const { versionLabel } = appContext.configHelper.getGameConfigData();
    return appContext.loginCmdBuilder.createGateLogin(
      username,
      token,
      currentSourceType(),
      null,
      versionLabel,
      clientInfo(versionLabel),
      appContext.sdk.getPlatformTempData()?.userName,
    );
  }

  finish(data: LoginStateData): LoginStateCode {
    this.finishWith(data);
    // The link has served its purpose whatever the result. The answer is read from its container,
    // not from the link.
    this.network.closeGate();
    const answer = this.answer;
    if (!answer || data.result !== ResultCode.OK) return this.#refuse(data);
    this.#refusals = 0;
    keepInCookie(answer.token);
    reportAdLaunch(answer.username);
    LogUtil.log('[login] username: ', answer.username);
    return LoadStatics.isGreenVersion ? LoginStateCode.LOGIN_GATE_FAIL : this.#follow(answer, data);
  }

  /**
   * A timeout is no refusal: it neither counts towards the limit nor drops the token, since the
   * server has said nothing against it.
   */
  override finishTimeout(): LoginStateCode {
    this.finishLate('[login] login gate timeout!!!', '登录服务器超时');
    return LoginStateCode.LOGIN_GATE_FAIL;
  }

  #refuse({ errMsg }: LoginStateData): LoginStateCode {
    LogUtil.error('[login] login gate failed error msg:', errMsg);
    this.tellIfBanned(errMsg);
    // The openId is not touched here, because LoginAuthState takes a null there for a logout and
    // would ask for a new guest.
    updateLoginInfo({ authCode: null, token: null, username: null });
    this.#refusals++;
    // With a patience of 3, the first and second refusals start over and the third ends in
    // failure. Only a success sets the count back to 0.
    return this.#refusals < PATIENCE ? LoginStateCode.DOWNLOAD_PIP : LoginStateCode.LOGIN_GATE_FAIL;
  }

  #follow({ targetServerInfo }: GateCmd.GateLoginResult, data: LoginStateData): LoginStateCode {
    const type = targetServerInfo?.type;
    if (type === ServerType.Hall) {
      LogUtil.log('[login] login gate finish: hall');
      return LoginStateCode.CONNECT_HALL;
    }
    if (type === ServerType.Room) {
      LogUtil.log('[login] login gate finish: room');
      return LoginStateCode.CONNECT_ROOM;
    }
    // An answer without any target fails as well, but only an unexpected type is logged.
    if (targetServerInfo) LogUtil.error('[login] no gate target server type :', type);
    data.errMsg = '没有服务器数据';
    return LoginStateCode.LOGIN_GATE_FAIL;
  }
}

/** Empty on hosts that say nothing of the device. */
function clientInfo(version: string) {
  const info = appContext.sdk.getSystemInfo();
  if (!info) return {};
  return {
    version,
    phoneBrand: info.brand,
    phoneModel: info.model,
    wechatVersion: info.version,
    system: info.system,
    platform: info.platform,
    benchmarkLevel: info.benchmarkLevel,
  };
}

/** Tells the ad network of a player who came through it and is back today. */
function reportAdLaunch(openId: string): void {
  const { sdk } = appContext;
  const now = host.now();
  const isAdUser = sdk.getStorageSync(LocalStorageEnum.FIRST_LOGIN_USER_LABEL) === '买量用户';
  const lastLaunch = Number(sdk.getStorageSync(LocalStorageEnum.LOGIN_TIMESTAMP));
  if (!isAdUser || !LoadStatics.isTodayFirstLogin || DateUtil.isSameDay(lastLaunch, now - DAY)) return;
  // The time goes out in whole seconds: 1700000000999 ms becomes 1700000000.
  StatisticsManager.gameBackendStatisticsStartApp({ openId, actionTime: Math.floor(now / 1000) });
}
