import type { GameConfigData } from '../core/config/GameConfigData';
import { GameListenerEnum } from '../core/enums/GameListenerEnum';
import type { SceneEnum } from '../core/enums/SceneEnum';
import { LogUtil } from '../core/log/LogUtil';
import { BaseUI } from '../core/ui/BaseUI';
import { MathUtil } from '../core/util/MathUtil';
import { PlatformUtil } from '../core/util/PlatformUtil';
import { clamp, type Label, type Node, type Sprite, sizeOf } from '../engine';
import { findDestination, preloadView } from './destination';
import { LoginStateCode, loginProgress } from './LoginStateCode';

const tips: readonly string[] = [
  '小二正在收拾牌桌，稍等片刻',
  '只要红中在手，天胡地胡随便有',
  '客官先喝口茶',
  '牌从门前过，不如摸一个',
  '麻将一盘未输光，下盘卷土又重来',
  '世事纷纷如麻将，输赢未定两争持',
];
/** Seconds. */
const TIP_TIME = 3;
/** Percents of the bar that are reported. */
const milestones: readonly number[] = [80, 84, 85, 87, 100];
/** Whole bars in a second, at most. */
const SPEED = 6;
/** Of the login: the gate has told where the player is. */
const GATE_PASSED = loginProgress[LoginStateCode.CONNECT_HALL];
/** Of the login: from there on the Android shell waits for the player, behind the panel. */
const ANDROID_LOGIN_STEP = 30;

/**
 * What the player sees while the game starts. The first half of the bar is the login; the second half is the scene
 * that the login leads to, which is fetched from the gate's answer on. The panel leaves with the start scene, which the
 * login's result changes once `isLoading` has gone down.
 */
export class LoadPanel extends BaseUI {
  /** From the start of the program until the bar is full for the first time. */
  static isLoading = true;

  // Linked by the start scene.
  loadingProgress!: Sprite;
  loadingLabel!: Label;
  versionLabel!: Label;
  rewardNode!: Node;
  loadingText!: Label;
  /** Rides on the end of the bar. */
  marker!: Node;

  /** The login's half of the bar is done. */
  loginComplete = false;
  /** Where the bar is heading. */
  targetProgress = 0;
  /** Start-up steps that have been reached. */
  loadedCount = 0;
  /** How much of the next scene and of its view is there, 0 to 1. */
  sceneProgress = 0;
  panelProgress = 0;

  /** The one that is being fetched. */
  #scene?: SceneEnum;
  #tipTimer = TIP_TIME;
  #unreported: readonly number[] = milestones;

  override onLoad(): void {
    this.rewardNode.active = false;
    this.scheduleOnce(() => {
      this.rewardNode.active = appContext.sdk.getStorageSync('first_screen') === 1;
    }, 1);
  }

  override start(): void {
    super.start();
    this.progress = 0;
    this.versionLabel.string = '';
    const { configHelper, listenerMgr, statisticsMgr } = appContext;
    statisticsMgr.newUserEvent('加载界面_显示成功');
    statisticsMgr.addQuibNewUserEvent('loading_page_success');
    statisticsMgr.addQuibIndividualBehavior('start_panel_show');
    listenerMgr.add(GameListenerEnum.GAME_CONFIG_LOADED, this, this.gameConfigLoaded);
    listenerMgr.add(GameListenerEnum.GAME_LAUNCH_CONFIG_LOADED, this, this.gameLaunchConfigLoaded);
    configHelper.init();
  }

  override update(dt: number): void {
    this.#changeTip(dt);
    if (this.loginComplete) this.#followLoading(dt);
    else this.#followLogin(dt);
    this.#reportMilestones();
  }

  override onDisable(): void {
    appContext.listenerMgr.removeAll(this);
    appContext.statisticsMgr.addQuibIndividualBehavior('start_panel_close');
  }

  gameConfigLoaded(config: GameConfigData): void {
    this.versionLabel.string = config.versionLabel;
  }

  gameLaunchConfigLoaded(): void {
    this.progress = 0.1;
    this.#nextStep();
  }

  get isAndroidNative(): boolean {
    return PlatformUtil.isNativeAndroid;
  }

  /** The bar, 0 to 1. */
  get progress(): number {
    return this.loadingProgress.fill;
  }

  set progress(progress: number) {
    const fill = clamp(progress, 0, 1);
    this.loadingProgress.fill = fill;
    this.loadingLabel.string = `${Math.floor(fill * 100)}%`;
    this.marker.x = (fill - 0.5) * sizeOf(this.loadingProgress.node).width;
  }

  #nextStep(): void {
    this.loadedCount++;
    const { configHelper, configMgr, loginManager, sdk, statisticsMgr } = appContext;
    if (this.loadedCount === 1) {
      loginManager.startLogin();
      configHelper.loadGameConfig();
    } else {
      statisticsMgr.addQuibEvent('enter');
      statisticsMgr.newUserEvent('进入游戏');
      if (configMgr.getRemoteGameConfigData()?.frameRateLimit) sdk.setPreferredFramesPerSecond(30);
    }
  }

  #followLogin(dt: number): void {
    let { progress } = appContext.loginManager;
    if (this.isAndroidNative && progress >= ANDROID_LOGIN_STEP) progress = 100;
    if (progress >= GATE_PASSED && !this.#scene) this.#preload();
    if (!this.#moveTo(0.1 + 0.004 * progress, dt) || this.progress < 0.5) return;
    LogUtil.log('登录完成', progress);
    this.#nextStep();
    this.#preload();
    this.loginComplete = true;
  }

  #followLoading(dt: number): void {
    if (!this.#moveTo(0.5 + 0.25 * (this.sceneProgress + this.panelProgress), dt) || this.progress < 1)
      return;
    LogUtil.log('加载完成');
    LoadPanel.isLoading = false;
  }

  /** Never back. False when there is no way to go. */
  #moveTo(target: number, dt: number): boolean {
    this.targetProgress = target;
    if (this.progress >= target) return false;
    this.progress = Math.min(this.progress + SPEED * dt, this.targetProgress);
    return true;
  }

  /** Again once all is known, which may lead elsewhere. */
  #preload(): void {
    const { scene, view, dialogs } = findDestination();
    for (const dialog of dialogs) preloadView(dialog);
    if (scene === this.#scene) return;
    this.#scene = scene;
    this.sceneProgress = this.panelProgress = 0;
    const setRatio = (key: 'sceneProgress' | 'panelProgress') => (finished: number, total: number) => {
      if (total > 0 && scene === this.#scene) this[key] = finished / total;
    };
    const [followScene, followPanel] = [setRatio('sceneProgress'), setRatio('panelProgress')];
    appContext.loaderMgr.preloadScene(scene, true, false, followScene).then(() => {
      followScene(1, 1);
      LogUtil.log('预加载大厅场景成功');
    });
    // A view that cannot be had now is asked for again when it opens, with a question to the player.
    preloadView(view, followPanel).finally(() => followPanel(1, 1));
  }

  #changeTip(dt: number): void {
    this.#tipTimer += dt;
    if (this.#tipTimer < TIP_TIME) return;
    this.#tipTimer = 0;
    this.loadingText.string = `${tips[MathUtil.randomRangeInt(0, tips.length)]}...`;
  }

  #reportMilestones(): void {
    const reached = this.#unreported.filter((percent) => this.progress * 100 >= percent);
    if (reached.length === 0) return;
    this.#unreported = this.#unreported.filter((percent) => !reached.includes(percent));
    const { statisticsMgr } = appContext;
    for (const percent of reached) {
      statisticsMgr.newUserEvent(`加载进度_${percent}`);
      statisticsMgr.addQuibNewUserEvent(`loading_progress_${percent}`);
      statisticsMgr.addQuibIndividualBehavior(`load_${percent}`);
    }
  }
}
