import type { BonusCode } from '../core/enums/BonusCode';
import type { LogLevelEnum } from '../core/log/LogLevelEnum';
import type { HostBanner } from './HostBanner';
import type { PlatformTempData } from './PlatformTempData';
import type { SystemInfo } from './SystemInfo';

type Run = () => void;

/** `code` 0: the parsed reply; -1: none came, or none that can be read; 1: the request could not be sent. */
export type Answer<T = unknown> = (code: number, reply: T | null) => void;

/** Takes the host's own record as it is. */
export type HostResult<T = unknown> = (result: T) => void;

/** The kinds of login that the Android shell offers. */
export const LoginType = { WX: 0, PHONE: 1 } as const;
export type LoginType = (typeof LoginType)[keyof typeof LoginType];

/** A button, banner or video that the host draws itself. */
export type HostView = Record<string, (...args: unknown[]) => unknown>;

/**
 * Everything that differs between the hosts of the game: a web page, the WeChat runtime, a native shell. The rest of
 * the client reaches its host only through `appContext.sdk`.
 *
 * A host that lacks an operation logs that and gives a neutral answer; it never throws.
 */
export interface ISdk {
  /** Whether rewards may be shown. */
  readonly bonusInfoSwitch: boolean;
  /** Whether ways to other mini programs may be shown. */
  readonly navigateSwitch: boolean;

  // The run

  setPreferredFramesPerSecond(rate: number): void;
  initData(): void;
  /** Runs at every return to the foreground. */
  registerOnShow(run: HostResult): void;
  /** Runs when the game goes to the background. A new one takes the place of the old one. */
  registerOnHide(run: Run): void;
  getPlatformTempData(): PlatformTempData | null;
  loadSubpackage(name: string, onSuccess?: HostResult, onFailure?: HostResult): void;
  setKeepScreenOn(): void;
  triggerGC(): void;
  exitProgram(): void;
  checkVersionUpdating(): void;
  initSDK(first: unknown, second: unknown): void;
  quitGame(): void;

  // The device

  vibrateShort(type?: string, onSuccess?: Run, onFailure?: Run, onComplete?: Run): void;
  getAdvertisingTrackingAuthority(onStatus: (status: string) => void): void;
  getSystemInfo(): SystemInfo | null;
  setClipboardData(text: string, onSuccess?: Run, onFailure?: Run, receiver?: object): void;
  showKeyboard(options: object): void;
  getDeviceId(): string | null;

  // Login

  isUserAgreePolicy(): boolean;
  reportLoginSuccess(): void;
  login(onSuccess: HostResult<{ code?: string }>, onFailure?: Run, onComplete?: Run, type?: LoginType): void;
  checkSession(onSuccess?: Run, onFailure?: Run, onComplete?: Run): void;
  getSetting(onSettings: HostResult): void;
  getUserInfo(onSuccess: HostResult, onFailure?: Run): void;
  createUserInfoButton(type: string, image: string, style: object): HostView | null;
  authorize(onSuccess?: Run, onFailure?: Run): void;
  agreePrivacyAgreement(): void;
  wxAuth(onCode: (code: string) => void): void;
  isWxInstalled(): boolean;

  // Sharing

  /** Whether the share counts is judged when the player returns. */
  strategyShare(
    type: string,
    imageUrl: string,
    text: string,
    onSuccess: Run | null,
    onFailure: Run | null,
    bonusCode?: BonusCode,
  ): void;
  wxCircle(...values: unknown[]): void;
  initRightUpShare(title: string, imageUrl: string, description: string): void;
  wxShare(type: string, title: string, imageUrl: string, query: string): void;
  normalShare(...values: unknown[]): void;
  shareInviteFriend(
    type: string,
    imageUrl: string,
    text: string,
    query: Record<string, unknown>,
    onReturn?: Run,
  ): void;
  showShareMenu(): void;

  // Payment

  goToEvaluate(value: unknown): void;
  clientTransactionReady(): void;
  launchTransaction(productId: string, onSuccess: Run, onFailure: Run): void;
  finishPurchasedTransaction(transactionId: string): void;
  /** `env` 0 is the release; ten units of `quantity` are worth one yuan. */
  requestMidasPayment(
    env: number,
    offerId: string,
    quantity: number,
    onSuccess: HostResult | null,
    onFailure: HostResult | null,
    onComplete: Run | null,
    receiver?: object,
  ): void;
  pay(product: number, detail: unknown, onSuccess: Run, onFailure: Run): void;

  // Advertising

  hasRewardedVideo(): boolean;
  showRewardedVideo(unitId: string, onFinished: Run, onFailed: Run, ...more: unknown[]): void;
  showBanner(): void;
  hideBanner(): void;
  /** The host shows another ad every `adIntervals` seconds. */
  createBannerAd(
    unitId: string,
    left: number,
    top: number,
    width: number,
    adIntervals?: number,
  ): HostBanner | null;
  createRewardedVideoAd(unitId: string, multiton?: boolean): HostView | null;
  hasRewardedVedio(): boolean;
  initVideo(unitId: string): void;
  showRewardedVedio(...values: unknown[]): void;
  createInterstitialAd(unitId: string): HostView | null;
  createGridAd(...values: unknown[]): void;
  createCustomAd(...values: unknown[]): void;

  // Dialogs and buttons of the host

  showFeedbackButton(x: number, y: number, width: number, height: number): void;
  hideFeedbackButton(): void;
  showGameClubBtn(left: number, top: number): void;
  hideGameClubBtn(): void;
  enableCustomerService(): boolean;
  openCustomerServiceConversation(showCard?: boolean, onSuccess?: HostResult, cardPath?: string): void;
  showModal(
    title: string,
    text: string,
    onConfirm?: Run | null,
    onCancel?: Run | null,
    showCancel?: boolean,
  ): void;
  showLoading(title: string, isBlocking?: boolean): void;
  hideLoading(): void;
  navigateToMiniProgram(
    appId: string,
    onSuccess?: Run,
    onFailure?: Run,
    path?: string,
    extraData?: object,
  ): void;
  subscribeMessage(templateIds: string[], onAccepted?: HostResult, onRefused?: HostResult): void;

  // Reports

  reportRetention(day: number): void;
  reportGameMatch(): void;
  sendStatisticalEvent(first: unknown, second: unknown): void;
  sendEvent(name: string, params: object | null): void;
  log(level: LogLevelEnum, ...values: unknown[]): void;
  realtimeLog(level: LogLevelEnum, ...values: unknown[]): void;
  reportPerformance(id: number, value: number): void;
  writeLog(path: string, text: string): void;
  deleteOutDateLog(): void;

  // HTTP. Every request is answered once. Bodies and replies are never logged: they carry codes and tokens.

  wxHttpGet<T>(address: string, answer?: Answer<T> | null): void;
  /** WeChat has its own `patience`, in milliseconds. */
  wxRequestPost<T>(address: string, body: object | null, answer?: Answer<T> | null, patience?: number): void;
  wxRequest<T>(address: string, answer?: Answer<T> | null): void;

  // Storage

  getStorageSync(key: string): unknown;
  setStorageSync(key: string, value: unknown): void;
  removeStorageSync(key: string): void;
  clearStorageSync(): void;

  /** Whether the player has played too long today. */
  checkIsUserAdvisedToRest(playedTime: number, onAnswer: (isAdvised: boolean) => void): void;
}
