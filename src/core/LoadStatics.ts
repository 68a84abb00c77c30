import { host } from '../engine';
import { QuibSourceCodeEnum } from './analytics/QuibEventEnum';
import { buildSettings } from './config/buildSettings';
import { deviceStorage } from './data/deviceStorage';
import { LocalStorageEnum } from './enums/LocalStorageEnum';
import type { RechargeLabelEnum } from './enums/RechargeLabelEnum';
import { LogUtil } from './log/LogUtil';
import { DateUtil } from './util/DateUtil';
import { StringExtension } from './util/StringExtension';
import { type LaunchOptions, wechat } from './util/wechat';

const DAY = 86_400_000;

/** What the servers and the flow of the game say about this run. Whoever learns it writes it here. */
class SessionFlags {
  /** The gate has let the player in. */
  hasLoginGate = false;
  /** The offline edition is in force. */
  isGreenVersion = false;
  /** The player's test group; it also names the folder of the remote configuration. */
  userTag = 'A';
  /** The player's shares have been found invalid, so fewer of them earn a reward. */
  isInvalidShare = false;
  activeLabel: RechargeLabelEnum = 0;
  rechargeLabel = '';
  /** Analytics sends it as `version`. */
  testVersion = 0;
  isWorthUser = true;
  /** A login is about to change the scene. */
  isLoadingScene = false;
  /** The hall is entered from a room. */
  isRoomReturnHall = false;
  isHallLoad = false;
  /** The player's first round was dealt in this run. */
  isGameNewUser = false;
  /** The check-in reminder's template: a setting of the deployment. */
  tmplId = buildSettings.checkInTemplate;
}

/** Who the player is and how this launch came about. Off WeChat nothing is known of the latter. */
class LaunchFacts extends SessionFlags {
  #isTodayFirstLogin = false;
  #launch = 0;
  #isNewUser = true;
  #options: LaunchOptions = {};

  /** Runs once, as the first thing that the root does when it loads: there is no platform adapter yet. */
  init(): void {
    Object.assign(this, new SessionFlags());
    const now = host.now();
    this.#launch = now;
    const lastLaunch = Number(this.getStorageSync(LocalStorageEnum.LOGIN_TIMESTAMP) ?? 0);
    this.setStorageSync(LocalStorageEnum.LOGIN_TIMESTAMP, now);
    this.#isTodayFirstLogin = !DateUtil.isSameDay(lastLaunch, now);
    this.#isNewUser = this.#settleRegistration(now);
    this.#options = readLaunchOptions();
    if (!this.getStorageSync(LocalStorageEnum.FIRST_LOGIN_USER_LABEL)) {
      this.setStorageSync(LocalStorageEnum.FIRST_LOGIN_USER_LABEL, this.moneryLableOf);
    }
    this.setStorageSync(LocalStorageEnum.USER_ENTER_GAME_TIME, now);
    this.userTag = String(this.getStorageSync(LocalStorageEnum.USER_TAG) || this.userTag);
  }

  getStorageSync(key: string): unknown {
    return StringExtension.validString(key) ? deviceStorage.get(key) : undefined;
  }

  setStorageSync(key: string, value: unknown): void {
    if (key && value !== null && value !== undefined) deviceStorage.set(key, value);
  }

  removeStorageSync(key: string): void {
    deviceStorage.remove(key);
  }

  get isWechat(): boolean {
    return host.isWechat;
  }

  /** Also when the game has stayed open since yesterday. */
  get isTodayFirstLogin(): boolean {
    return this.#isTodayFirstLogin || !DateUtil.isSameDay(this.#launch);
  }

  /** Nobody had logged in on this device before this launch. */
  get isNewUser(): boolean {
    return this.#isNewUser;
  }

  get isAdUser(): boolean {
    return Boolean(this.#options.query?.gdt_vid);
  }

  get isSharedUser(): boolean {
    return Boolean(this.#options.query?.shareType);
  }

  /** Came from another mini program. */
  get isNavigateUser(): boolean {
    return this.#isFrom(1037);
  }

  /** Came from a reminder message. */
  get isSubscribeUser(): boolean {
    return this.#isFrom(1107, 1014);
  }

  /** Came from a friend's chat. */
  get isFriendUser(): boolean {
    return this.#isFrom(1007, 1008, 1044);
  }

  get isPoliteInviteUser(): boolean {
    return this.isSharedUser && Boolean(this.#options.query?.politeInviteCode);
  }

  get sharedType(): string | null {
    return this.#options.query?.shareType ?? null;
  }

  get launchScene(): number | null {
    return this.#options.scene ?? null;
  }

  get newUserLableOf(): string {
    return this.isNewUser ? '新用户' : '老用户';
  }

  get moneryLableOf(): string {
    return this.isAdUser ? '买量用户' : '普通用户';
  }

  get userString(): string {
    return `${this.moneryLableOf}_${this.newUserLableOf}`;
  }

  /** Counted on WeChat only. */
  get todayPlayedRound(): number {
    return this.isWechat ? Number(this.getStorageSync(LocalStorageEnum.NEW_USER_CONVERT_ROUND)) || 1 : 1;
  }

  addTodayPlayedRound(): void {
    if (!this.isWechat) return;
    const played = Number(this.getStorageSync(LocalStorageEnum.NEW_USER_CONVERT_ROUND)) || 0;
    this.setStorageSync(LocalStorageEnum.NEW_USER_CONVERT_ROUND, played + 1);
  }

  get isTodayRegistUser(): boolean {
    const time = this.isWechat && Number(this.getStorageSync(LocalStorageEnum.NEW_USER_REGISTER_TIME));
    return Boolean(time) && DateUtil.isSameDay(Number(time));
  }

  /** Keeps how the player first came to the game. */
  saveUserRegisterSourceType(): void {
    appContext.sdk.setStorageSync(LocalStorageEnum.NEW_USER_REGISTER_SOURCE_TYPE, this.launchSource);
  }

  /** How the player first came to the game, or else came to it this time. */
  getSouceCode(): string {
    return String(this.getStorageSync(LocalStorageEnum.NEW_USER_REGISTER_SOURCE_TYPE) || this.launchSource);
  }

  get launchSource(): QuibSourceCodeEnum {
    if (this.isAdUser) return QuibSourceCodeEnum.MAI_LIANG;
    if (this.isSharedUser) return QuibSourceCodeEnum.HUI_HUA;
    return this.isNavigateUser ? QuibSourceCodeEnum.DAO_LIANG : QuibSourceCodeEnum.QI_TA;
  }

  get isAdSourceUser(): boolean {
    return this.getSouceCode() === QuibSourceCodeEnum.MAI_LIANG;
  }

  getLaunchScene(): number | null {
    return readLaunchOptions().scene ?? null;
  }

  isSameDay(a: number, b: number): boolean {
    return DateUtil.isSameDay(a, b);
  }

  /** On return from so many seconds in the background. */
  isShowWxInterstitial(secondsAway: number): void {
    const rule = appContext.configHelper.getInterstitial();
    if (!rule?.switch) return;
    const { loginTime = 0, newUserTime = 0, switchBackstage = 0, id = '' } = rule;
    const launch = Number(this.getStorageSync(LocalStorageEnum.USER_ENTER_GAME_TIME) ?? 0);
    const threshold = this.isNewUser ? Math.max(loginTime, newUserTime) : loginTime;
    const isDue = (host.now() - launch) / 1000 >= threshold && secondsAway > switchBackstage;
    if (isDue) showInterstitial(id);
  }

  showWorthlessUserWxInterstitial(): void {
    const rule = appContext.configHelper.getWorthlessUser();
    if (rule?.switch && this.hasLoginGate && !this.isWorthUser && rule.id) showInterstitial(rule.id);
  }

  /** Whether the player is new. Until there has been a login, each launch counts as the registration. */
  #settleRegistration(now: number): boolean {
    const login = this.getStorageSync(LocalStorageEnum.LOGIN_INFO);
    const isNew = !String(login ?? '').includes('username');
    if (isNew) this.setStorageSync(LocalStorageEnum.NEW_USER_REGISTER_TIME, now);
    else if (!this.getStorageSync(LocalStorageEnum.NEW_USER_REGISTER_TIME)) {
      LogUtil.log('fix old user no regist time');
      this.setStorageSync(LocalStorageEnum.NEW_USER_REGISTER_TIME, now - DAY);
    }
    return isNew;
  }

  #isFrom(...scenes: number[]): boolean {
    return scenes.includes(this.#options.scene ?? 0);
  }
}

function readLaunchOptions(): LaunchOptions {
  try {
    return wechat()?.getLaunchOptionsSync() ?? {};
  } catch (error) {
    LogUtil.error(error);
    return {};
  }
}

/** Ads come with the WeChat host; no other shows any. */
function showInterstitial(id: string): void {
  if (host.isWechat) appContext.interstitialMgr.showInterstitialAd(id);
}

export const LoadStatics = new LaunchFacts();
