/*
 * Acts on the gate's answer after the base class has stored it. An accepted login sets the launch
 * flags, sends reports, checks the configuration against the player's tag and keeps the
 * credentials; a failed one clears the stored login, and other codes do neither. Whatever the
 * code, the address of the target server then goes under the hall's or the room's key, depending
 * on its type.
 */
import { QuibEventEnum } from '../../core/analytics/QuibEventEnum';
import { RemoteGameConfigContainer } from '../../core/config/remote/RemoteGameConfigContainer';
import { keepGateLogin } from '../../core/data/session';
import { LocalStorageEnum } from '../../core/enums/LocalStorageEnum';
import { LoginDataKey } from '../../core/enums/LoginDataKey';
import type { RechargeLabelEnum } from '../../core/enums/RechargeLabelEnum';
import { RechargePenetrationCodeEnum } from '../../core/enums/RechargePenetrationCodeEnum';
import { LoadStatics } from '../../core/LoadStatics';
import { LogUtil } from '../../core/log/LogUtil';
import type { GateCmd } from '../messages';
import { ResultCode } from '../ResultCode';
import { ServerType } from '../ServerType';
import { store } from '../store';
import { BaseDispatcher } from './BaseDispatcher';

/** Who the player is, which edition and configuration they get, and where to go next. */
export class GateLoginResultDispatcher extends BaseDispatcher<GateCmd.GateLoginResult> {
  protected override followUp(message: GateCmd.GateLoginResult): void {
    const code = message.result?.code;
    if (code === ResultCode.OK) this.#admit(message);
    // A refused login is forgotten, so that the next one starts afresh.
    else if (code === ResultCode.FAILED) appContext.dataRep.clearContainer(LoginDataKey.LOGIN_INFO);

    // Without a target server the type is undefined and matches neither case, so both stored
    // addresses stay.
    const { type, url } = message.targetServerInfo ?? {};
    if (type === ServerType.Hall) store(LoginDataKey.HALL_WEB_SOCKET_URL, url);
    if (type === ServerType.Room) store(LoginDataKey.ROOM_WEB_SOCKET_URL, url);
  }

  #admit(message: GateCmd.GateLoginResult): void {
    const { sdk, statisticsMgr, subscribeMgr } = appContext;
    const { username, token } = message;
    // Comes before the reports and the configuration load, so whatever they read from these flags
    // belongs to this login.
    setLaunchFlags(message);
    if (message.isNewUser) {
      statisticsMgr.uploadQuibSourceCode();
      LoadStatics.saveUserRegisterSourceType();
    }
    statisticsMgr.addUserRechargeLabelStatistics();
    followTag(message.serverTag);

    // Only the name is logged: the token stays out of the log here as it does in BaseDispatcher.
    LogUtil.warn(`gate login result: username: ${username}`);
    keepGateLogin(username, token);

    subscribeMgr.init();
    statisticsMgr.uploadRechargePenetration(RechargePenetrationCodeEnum.LOGIN);
    if (LoadStatics.isSubscribeUser) statisticsMgr.addQuibEvent(QuibEventEnum.SUBSCRIBE_LIVE_MESSAGE_ENTER);
    // An answer without a creation time keeps the one stored earlier.
    if (message.createTime) sdk.setStorageSync(LocalStorageEnum.NEW_USER_REGISTER_TIME, message.createTime);
  }
}

/**
 * These flags are static and shared by the whole page. Each accepted login overwrites all eight,
 * so nothing of a previous player's remains in them.
 */
function setLaunchFlags(message: GateCmd.GateLoginResult): void {
  LoadStatics.hasLoginGate = true;
  LoadStatics.isGreenVersion = message.needGreenVersion;
  LoadStatics.userTag = message.serverTag;
  LoadStatics.isInvalidShare = message.isInvalidShare;
  LoadStatics.activeLabel = message.activeLabel as RechargeLabelEnum;
  LoadStatics.rechargeLabel = message.rechargeLabel;
  LoadStatics.testVersion = message.testVersion;
  LoadStatics.isWorthUser = message.isWorthUser;
}

/**
 * Each group of players has a remote configuration of its own. What is stored doesn't tell whether this page has it:
 * another one may have stored it.
 */
function followTag(serverTag: string): void {
  const { configHelper, configMgr, sdk } = appContext;
  sdk.setStorageSync(LocalStorageEnum.USER_TAG, serverTag);
  // Compares with the configuration in memory, not with the tag just stored. One loaded for tag A
  // is fetched again when the answer says B and kept when it says A; with none loaded the
  // comparison fails too, and loading starts.
  if (configMgr.getConfig(RemoteGameConfigContainer)?.userTag !== serverTag) configHelper.loadGameConfig();
}
