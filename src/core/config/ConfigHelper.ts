import type { GateCmd } from '../../net/messages';
import { stored } from '../../net/store';
import type { BonusCode } from '../enums/BonusCode';
import { GameListenerEnum } from '../enums/GameListenerEnum';
import { LocalStorageEnum } from '../enums/LocalStorageEnum';
import { LoginDataKey } from '../enums/LoginDataKey';
import { SceneEnum } from '../enums/SceneEnum';
import { LoadStatics } from '../LoadStatics';
import { LogUtil } from '../log/LogUtil';
import { PlatformUtil } from '../util/PlatformUtil';
import { ChatConfigContainer } from './ChatConfigContainer';
import { FanConfigContainer } from './FanConfigContainer';
import { GameConfigContainer } from './GameConfigContainer';
import { GameConfigData } from './GameConfigData';
import { PropConfigContainer } from './PropConfigContainer';
import type { PropConfigData } from './PropConfigData';
import { RankConfigContainer } from './RankConfigContainer';
import type { RankConfigData } from './RankConfigData';
import { NavigateConfigContainer, type NavigateData } from './remote/NavigateConfigContainer';
import { NoticeConfigContainer } from './remote/NoticeConfigContainer';
import { RemoteGameConfigContainer } from './remote/RemoteGameConfigContainer';
import type { InterstitialPop, WorthlessUser } from './remote/RemoteGameConfigData';
import { ShareConfigContainer, type ShareInfo, type ShareStrategy } from './remote/ShareConfigContainer';
import { UserPopConfigContainer } from './remote/UserPopConfigContainer';
import type { ShareConfig } from './ShareConfig';
import { ShareLocalConfigContainer } from './ShareLocalConfigContainer';
import { type UIConfig, UIConfigContainer } from './UIConfigContainer';
import { UserSettingContainer } from './UserSettingContainer';
import type { UserSettingData } from './UserSettingData';

/**
 * Answers all questions of configuration. Answers are worked out anew each time, so they change when a download or
 * a login result arrives; before that they are neutral.
 */
export class ConfigHelper {
  readonly _configManager = appContext.configMgr;

  /** Loads the client's own files. Two events tell the loading panel when it may go on. */
  init(): void {
    const { listenerMgr } = appContext;
    let launchFiles = 0;
    const countLaunchFile = () => {
      launchFiles++;
      if (launchFiles === 2) listenerMgr.trigger(GameListenerEnum.GAME_LAUNCH_CONFIG_LOADED);
    };
    this._configManager.loadConfig(GameConfigContainer, (data) => {
      countLaunchFile();
      LogUtil.log(data.versionLabel);
      listenerMgr.trigger(GameListenerEnum.GAME_CONFIG_LOADED, data);
    });
    this._configManager.loadConfig(UIConfigContainer, countLaunchFile);
    this._configManager.loadConfig(FanConfigContainer);
    this._configManager.loadConfig(UserSettingContainer);
    this._configManager.loadConfig(ChatConfigContainer);
    this._configManager.loadConfig(PropConfigContainer);
    this._configManager.loadConfig(ShareLocalConfigContainer);
    this._configManager.loadConfig(RankConfigContainer);
  }

  /** Downloads the feature switches and what hangs on them. A first start has to wait for the gate's user tag. */
  loadGameConfig(): void {
    if (!appContext.sdk.getStorageSync(LocalStorageEnum.USER_TAG)) return;
    this._configManager.loadConfig(RemoteGameConfigContainer, () => {
      appContext.evalHelper.hotFixScript();
      this._configManager.loadConfig(ShareConfigContainer);
      this._configManager.loadConfig(NavigateConfigContainer);
      this._configManager.loadConfig(UserPopConfigContainer);
      this._configManager.loadConfig(NoticeConfigContainer);
    });
  }

  getUIConfig(name: string): UIConfig | null {
    return this._configManager.getConfig(UIConfigContainer)?.getUIConfig(name) ?? null;
  }

  getLocalShareConfig(code: number): ShareConfig | null {
    return this._configManager.getConfig(ShareLocalConfigContainer)?.getShareConfig(code) ?? null;
  }

  getShareInfo(code: BonusCode): ShareInfo | null {
    return this._configManager.getConfig(ShareConfigContainer)?.getShareInfo(code) ?? null;
  }

  getShareStrategyArray(code: BonusCode): ShareStrategy[] | null {
    return this._configManager.getConfig(ShareConfigContainer)?.getShareStrategyArray(code) ?? null;
  }

  getPropConfigData(code: number): PropConfigData | null {
    return this._configManager.getConfig(PropConfigContainer)?.getPropConfigData(code) ?? null;
  }

  getPropConfigName(code: number): string {
    return this.getPropConfigData(code)?.name ?? '';
  }

  getRankConfigData(code: number): RankConfigData | null {
    return this._configManager.getConfig(RankConfigContainer)?.getRankConfigData(code) ?? null;
  }

  getGameConfigData(): GameConfigData {
    return this._configManager.getGameConfigData() ?? new GameConfigData();
  }

  getUserSettingStorage(): UserSettingData | null {
    return this._configManager.getConfig(UserSettingContainer)?.userSettingData ?? null;
  }

  getNavigateData(): NavigateData | null {
    return this._configManager.getConfig(NavigateConfigContainer)?.getNavigateData() ?? null;
  }

  /** A store is reviewing this build. */
  getCheck(): boolean {
    return Boolean(this.getGameConfigData().pipData?.check);
  }

  /** The same on iOS, where nothing may be offered for sale meanwhile. */
  getGiftCheck(): boolean {
    return this.getCheck() && PlatformUtil.isIos;
  }

  getPlayEnterRoom(): SceneEnum {
    return this.#switches?.playEnterRoom === 2 ? SceneEnum.ROOM_2D : SceneEnum.ROOM;
  }

  /** The player has played enough rounds for the warm tip. */
  getWarmTipSwitch(): boolean {
    const rounds = this.#switches?.warmTipSwitch;
    LogUtil.log('warmTipSwitch', rounds);
    return rounds !== undefined && (appContext.userHelper.roundCount ?? 0) > rounds;
  }

  getInterstitial(): InterstitialPop | null {
    const rule = this.#switches?.intrstitialPop ?? null;
    LogUtil.log('intrstitialPop', rule);
    return rule;
  }

  getWorthlessUser(): WorthlessUser | null {
    const rule = this.#switches?.worthlessUserExperienceSwitch ?? null;
    LogUtil.log('worthlessUserExperienceSwitch', rule);
    return rule;
  }

  getHzCardShowPropsSwitch(): boolean {
    return this.#switches?.hzCardShowPropsSwitch?.includes(LoadStatics.activeLabel) ?? false;
  }

  getPropsVideoCardSwitch(): boolean {
    return Boolean(this.#switches?.propsVideoCardSwitch);
  }

  getVipSwitch(): boolean {
    return !this.getCheck() && Boolean(this.#switches?.vipSwitch);
  }

  getExportDailyWelfareSwitch(): boolean {
    return !this.getCheck() && Boolean(this.#switches?.exportDailyWalfareSwitch);
  }

  /** The ranked mode is open. */
  getRankModeSwitch(): boolean {
    return Boolean(stored<GateCmd.GateLoginResult>(LoginDataKey.GATE_LOGIN_RESULT)?.qOnline);
  }

  get newShareSwitchConfig(): boolean {
    return this.getGameConfigData().shareSwitch;
  }

  get #switches() {
    return this._configManager.getRemoteGameConfigData();
  }
}
