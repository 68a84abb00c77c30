import { LogUtil } from '../core/log/LogUtil';
import { host } from '../engine';
import { sendRequest } from './http';
import type { Answer, HostResult, ISdk } from './ISdk';

/** What a host has no way to do, with the answer that callers take for "not available". */
const missing = {
  // The run
  initData: null,
  getPlatformTempData: null,
  loadSubpackage: null,
  setKeepScreenOn: null,
  triggerGC: null,
  exitProgram: null,
  checkVersionUpdating: null,
  initSDK: null,
  quitGame: null,

  // The device
  getAdvertisingTrackingAuthority: null,
  getSystemInfo: null,
  setClipboardData: null,
  showKeyboard: null,
  getDeviceId: null,

  // Login
  isUserAgreePolicy: false,
  reportLoginSuccess: null,
  login: null,
  checkSession: null,
  getSetting: null,
  getUserInfo: null,
  createUserInfoButton: null,
  authorize: null,
  agreePrivacyAgreement: null,
  wxAuth: null,
  isWxInstalled: false,

  // Sharing
  wxCircle: null,
  initRightUpShare: null,
  wxShare: null,
  normalShare: null,
  shareInviteFriend: null,
  showShareMenu: null,

  // Payment
  goToEvaluate: null,
  clientTransactionReady: null,
  launchTransaction: null,
  finishPurchasedTransaction: null,
  requestMidasPayment: null,
  pay: null,

  // Advertising
  hasRewardedVideo: false,
  showRewardedVideo: null,
  showBanner: null,
  hideBanner: null,
  createBannerAd: null,
  createRewardedVideoAd: null,
  hasRewardedVedio: false,
  initVideo: null,
  showRewardedVedio: null,
  createInterstitialAd: null,
  createGridAd: null,
  createCustomAd: null,

  // Dialogs and buttons of the host
  showFeedbackButton: null,
  hideFeedbackButton: null,
  showGameClubBtn: null,
  hideGameClubBtn: null,
  enableCustomerService: false,
  openCustomerServiceConversation: null,
  showModal: null,
  showLoading: null,
  hideLoading: null,
  navigateToMiniProgram: null,
  subscribeMessage: null,

  // Reports
  reportRetention: null,
  reportGameMatch: null,
  sendStatisticalEvent: null,
  sendEvent: null,
  reportPerformance: null,
  writeLog: null,
  deleteOutDateLog: null,

  // HTTP and storage
  wxRequest: null,
  getStorageSync: null,
  setStorageSync: null,
  removeStorageSync: null,
  clearStorageSync: null,
  checkIsUserAdvisedToRest: null,
} satisfies Partial<Record<keyof ISdk, null | false>>;

/** The log line by which a host's gaps are found. */
export function reportMissing(operation: string): void {
  LogUtil.error(`function is not implement ${operation}`);
}

class BareSdk {
  readonly bonusInfoSwitch: boolean = true;
  readonly navigateSwitch: boolean = true;

  setPreferredFramesPerSecond(rate: number): void {
    host.setFrameRate(rate);
  }

  wxHttpGet<T>(address: string, answer?: Answer<T> | null): void {
    sendRequest('GET', address, null, answer);
  }

  wxRequestPost<T>(address: string, body: object | null, answer?: Answer<T> | null, patience?: number): void {
    sendRequest('POST', address, body, answer, patience);
  }

  registerOnShow(run: HostResult): void {
    host.onShow(() => run(null));
  }

  registerOnHide(_run: () => void): void {}
  vibrateShort(): void {}
  strategyShare(): void {}
  log(): void {}
  realtimeLog(): void {}
}

for (const [operation, answer] of Object.entries(missing)) {
  Object.defineProperty(BareSdk.prototype, operation, {
    configurable: true,
    writable: true,
    value() {
      reportMissing(operation);
      return answer;
    },
  });
}

/** The adapter of a host that can do next to nothing. Those of real hosts derive from it and add what they can. */
export const AppSdk = BareSdk as unknown as new () => ISdk;
