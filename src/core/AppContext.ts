import { Component, contain, scenes } from '../engine';
import { LoginManager } from '../login/LoginManager';
import { CmdBuilder } from '../net/CmdBuilder';
import { CmdHandlerManager } from '../net/CmdHandlerManager';
import { CmdHelper } from '../net/CmdHelper';
import { CmdRouter } from '../net/CmdRouter';
import { CmdType } from '../net/CmdType';
import { LoginCmdBuilder } from '../net/LoginCmdBuilder';
import { LoginCmdType } from '../net/LoginCmdType';
import { NetworkDataFactory } from '../net/NetworkDataFactory';
import { NetworkManager } from '../net/NetworkManager';
import { PaymentHelper } from '../payment/pay/PaymentHelper';
import type { AntiAddictManager } from '../platform/AntiAddictManager';
import { AppHelper } from '../platform/AppHelper';
import { chooseSdk } from '../platform/chooseSdk';
import { DeviceManager } from '../platform/DeviceManager';
import type { ISdk } from '../platform/ISdk';
import { NativeLogUtil } from '../platform/log/NativeLogUtil';
import { InterstitialManager } from '../rewards/ads/InterstitialManager';
import { QueueDialogHelper } from '../rewards/claim/QueueDialogHelper';
import { RewardCmdHelper } from '../rewards/claim/RewardCmdHelper';
import { BonusInfoHelper } from '../rewards/earn/BonusInfoHelper';
import { ShareAdHelper } from '../rewards/earn/ShareAdHelper';
import { EvalScriptHelper } from '../scripts/common/eval/EvalScriptHelper';
import { BackpackModule } from '../shop/backpack/BackpackModule';
import { ShopModule } from '../shop/store/ShopModule';
import type { HandCardPool } from '../table/HandCardPool';
import { FanHelper } from '../table/helpers/FanHelper';
import type { ChatManager } from '../table/ui/chat/ChatManager';
import { beReadyOnlyWhileSeen } from '../table/ui/friends/readyWhileSeen';
import { LoadStatisticEnum } from './analytics/LoadStatisticEnum';
import { StatisticsManager } from './analytics/StatisticsManager';
import { SubscribeManager } from './analytics/SubscribeManager';
import { AudioManager } from './assets/AudioManager';
import { BundleManager } from './assets/BundleManager';
import { LoaderManager } from './assets/LoaderManager';
import type { SpriteManager } from './assets/SpriteManager';
import { ConfigHelper } from './config/ConfigHelper';
import { ConfigManager } from './config/ConfigManager';
import { DataRepositoryManager } from './data/DataRepositoryManager';
import { LocalStorageEnum } from './enums/LocalStorageEnum';
import { ListenerManager } from './event/ListenerManager';
import { LoadStatics } from './LoadStatics';
import { TaskManager } from './task/TaskManager';
import { UserHelper } from './UserHelper';
import type { UIManager } from './ui/UIManager';

/**
 * The composition root. It sits on the first node of the start scene, outlives every scene, owns each manager
 * and ticks those that are no components themselves. All code, scripts included, reaches it as the global
 * `appContext`; none of the members made here may use that global in its constructor.
 */
export class AppContext extends Component {
  // Linked by the start scene.
  uiMgr!: UIManager;
  antiAddictManager!: AntiAddictManager;
  spriteManager!: SpriteManager;
  cardPool!: HandCardPool;
  /** For developers: the link counts as connected and nothing is sent. */
  isTestModel = false;

  /** Turns on the real-name checks. */
  authenticationSwitch = false;

  readonly queueDialogHelper = new QueueDialogHelper();
  readonly evalHelper = new EvalScriptHelper();
  readonly shareAdHelper = new ShareAdHelper();
  readonly _statisticsManger = new StatisticsManager();
  readonly interstitialMgr = InterstitialManager;
  readonly subscribeMgr = new SubscribeManager();
  readonly loaderMgr = new LoaderManager();
  readonly rewardCmdHelper = new RewardCmdHelper();
  readonly bundleMgr = new BundleManager();
  readonly dataRep = new DataRepositoryManager();
  readonly listenerMgr = new ListenerManager();
  readonly fanHelper = new FanHelper();
  readonly bonusInfoHelper = new BonusInfoHelper();
  readonly #networkDataFactory = new NetworkDataFactory();
  readonly cmdRouter = new CmdRouter();
  readonly taskManager = new TaskManager();
  readonly networkManager = new NetworkManager();
  readonly loginCmdBuilder = new LoginCmdBuilder();
  readonly cmdHandlerManager = new CmdHandlerManager();
  readonly cmdBuilder = new CmdBuilder();
  readonly userHelper = new UserHelper();
  readonly paymentHelper = new PaymentHelper();
  readonly appHelper = new AppHelper();
  readonly nativeLogUtil = new NativeLogUtil();

  // Made by `onLoad`, in this order.
  cmdHelper!: CmdHelper;
  sdk!: ISdk;
  loginManager!: LoginManager;
  configMgr!: ConfigManager;
  configHelper!: ConfigHelper;
  audioManager!: AudioManager;
  deviceManager!: DeviceManager;

  /** The table's chat; it puts itself here and is never taken away. */
  chatMgr: ChatManager | null = null;

  get statisticsMgr(): StatisticsManager {
    return this._statisticsManger;
  }

  /** True from the first table on; ask the scene's name to know whether one is open now. */
  get isGameContextExist(): boolean {
    return Boolean(globalThis.gameContext);
  }

  override onLoad(): void {
    LoadStatics.init();
    scenes.persist(this.node);
    globalThis.appContext = this;
    this.#networkDataFactory.init();
    this.initCmdServerType();
    this.initModule();
    this.sdk = chooseSdk();
    this.initLocalStorages();
    this.loginManager = new LoginManager();
    this.configMgr = new ConfigManager();
    this.configHelper = new ConfigHelper();
    this.sdk.registerOnHide(() => this.flushStatistics());
    beReadyOnlyWhileSeen();
    this.audioManager = new AudioManager();
    this.deviceManager = new DeviceManager();
  }

  override start(): void {
    this.userHelper.init();
    this.statisticsMgr.newUserEvent(LoadStatisticEnum.ENTER_LOAD);
    this.uploadTecentShareEnter();
  }

  /** Each tick is guarded by itself: a failing manager must not starve those behind it. */
  override update(dt: number): void {
    contain('taskManager', () => this.taskManager.update(dt));
    contain('loginManager', () => this.loginManager?.update(dt));
    contain('queueDialogHelper', () => this.queueDialogHelper.update(dt));
    contain('rewardCmdHelper', () => this.rewardCmdHelper.update(dt));
    contain('uiMgr', () => this.uiMgr?.update(dt));
  }

  /** Routing comes before handling, so that an answer is handled in the frame that stores it. */
  override lateUpdate(dt: number): void {
    contain('cmdRouter', () => this.cmdRouter.lateUpdate());
    contain('cmdHandlerManager', () => this.cmdHandlerManager.update(dt));
    // What is written between two frames, as by the offline table, is new.
    this.cmdRouter.sentAt = undefined;
  }

  /** Tells which server each of the scene-moving results comes from. */
  initCmdServerType(): void {
    this.cmdHelper = new CmdHelper(
      [LoginCmdType.GATE_LOGIN_RESULT],
      [
        LoginCmdType.HALL_LOGIN_RESULT,
        CmdType.LEAVE_PLAY_MODE_RESULT,
        CmdType.CHOOSE_PLAY_MODE_RESULT,
        CmdType.CHOOSE_ROOM_RESULT,
      ],
      [
        LoginCmdType.ROOM_LOGIN_RESULT,
        CmdType.ENTER_TABLE_RESULT,
        CmdType.ENTER_ROOM_RESULT,
        CmdType.LEAVE_ROOM_RESULT,
      ],
    );
  }

  /** The modules register their own containers and dispatchers and publish themselves. */
  initModule(): void {
    new ShopModule();
    new BackpackModule();
  }

  initLocalStorages(): void {
    this.initLocalStorage(LocalStorageEnum.WIN_COUNT, 0);
    this.initLocalStorage(LocalStorageEnum.TOTAL_COUNT, 0);
    this.initLocalStorage(LocalStorageEnum.COIN, 10000);
  }

  /** Writes the seed when the entry is missing, empty or the number 0; a stored text "0" stays. */
  initLocalStorage(key: string, seed: number): void {
    const stored: unknown = this.sdk.getStorageSync(key);
    const isEmpty =
      stored === undefined || stored === null || stored === '' || stored === 0 || stored === false;
    if (isEmpty) this.sdk.setStorageSync(key, seed);
  }

  flushStatistics(): void {
    const { statisticsMgr } = this;
    statisticsMgr.uploadQuibNewUserEvent();
    statisticsMgr.uploadGoldEggFlowEventData();
    statisticsMgr.uploadOrderInsertDTOEventDataToList();
    statisticsMgr.uploadLabelExperienceRouteEventDataToList();
    statisticsMgr.uploadUserBehavior();
    statisticsMgr.uploadCommonQUIBEvent();
    statisticsMgr.uploadQuibVideoDataEvent();
    statisticsMgr.uploadQuibLoginTransformDataEvent();
  }

  /** Reports that the player came in through a share with a reward behind it. */
  uploadTecentShareEnter(): void {
    const launch = this.sdk.getPlatformTempData();
    if (launch?.shareValue && launch.rewardValue && launch.videoAdUnitId) {
      this.bonusInfoHelper.uploadReportShareEnterBehavior();
    }
  }
}
