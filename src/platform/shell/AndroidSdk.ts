/*
 * Carries the game's platform requests to the Android shell and brings the shell's later answers
 * back to whoever asked. Requests go out through `#call`, which tells at once whether the shell
 * could be reached. Where the outcome comes later, the request first leaves its callbacks in
 * fields, and the shell ends it by calling a member of this object. Storage does not pass through
 * the shell, and some operations have a fixed answer or merely report that they are missing.
 */
import { deviceStorage } from '../../core/data/deviceStorage';
import { LogUtil } from '../../core/log/LogUtil';
import { host } from '../../engine';
import { AppSdk, reportMissing } from '../AppSdk';
import { type Answer, type HostResult, LoginType } from '../ISdk';
import { PlatformTempData } from '../PlatformTempData';
import { callShell, logOpenUrl, Signature, shellClasses } from './bridge';

type Run = () => void;

/** The Android app. Its shell answers by calling the members of `appContext.sdk` that `SHELLS.md` lists. */
export class AndroidSdk extends AppSdk {
  className = shellClasses.game;
  iosClassName = shellClasses.ios;

  // An app is started by no link, and its shell tells of neither returns nor shares: these stay empty.
  readonly platformTempData = new PlatformTempData();
  readonly onShowCallBackArray: Run[] = [];
  readonly shareToDiffGroupCallMap = new Map<string, Run>();

  // Who waits for the shell. A new request takes the place of the old one.
  onAuthResult: ((code: string) => void) | null = null;
  /**
   * One slot for each kind of request, with no queue: a second video or payment begun before the
   * first has ended overwrites its callbacks, and the first caller then hears nothing.
   */
  videoAdFinish: Run | null = null;
  videoAdFail: Run | null = null;
  successCallback: Run | null = null;
  failedCallback: Run | null = null;
  cancelCallback: Run | null = null;
  paySuccessCallback: Run | null = null;
  payFailedCallback: Run | null = null;
  getAuthorizationStatusCall: ((status: unknown) => void) | null = null;

  // The run and the device

  override getPlatformTempData(): PlatformTempData {
    return this.platformTempData;
  }

  override getSystemInfo(): null {
    return null;
  }

  getNewSystemInfo(): object {
    reportMissing('getNewSystemInfo');
    return {};
  }

  override registerOnHide(): void {
    reportMissing('registerOnHide');
  }

  override quitGame(): void {
    this.#call('quitGame');
  }

  override vibrateShort(): void {
    LogUtil.log('点击震动');
    this.#call('testCallStaticMethod');
    LogUtil.warn('vibrateShort方法未继承');
  }

  override setClipboardData(text: string, onSuccess?: Run, onFailure?: Run, receiver?: object): void {
    LogUtil.log('android setClipboardData');
    // The shell's method returns nothing, but `#call` wraps even that in an object. A truthy value
    // therefore means that the call went through, and null that it failed.
    (this.#call('setClipboardData', Signature.TAKES_TEXT, text) ? onSuccess : onFailure)?.call(receiver);
  }

  override getDeviceId(): string | null {
    // A failed call and a shell without an id both end as null, so callers have one case to check.
    return (this.#call('getDeviceId', Signature.GIVES_TEXT)?.result as string | undefined) ?? null;
  }

  override getAdvertisingTrackingAuthority(onStatus: (status: string) => void): void {
    onStatus('');
  }

  override checkIsUserAdvisedToRest(_playedTime: number, onAnswer: (isAdvised: boolean) => void): void {
    onAnswer(false);
  }

  override enableCustomerService(): boolean {
    return false;
  }

  // Sharing

  override strategyShare(): void {
    LogUtil.warn('strategyShare方法未继承');
  }

  getDefaultTitle(): string {
    reportMissing('getDefaultTitle');
    return '';
  }

  getDefaulPic(): string {
    reportMissing('getDefaulPic');
    return '';
  }

  // Login

  override login(
    onSuccess: HostResult<{ code?: string }>,
    _onFailure?: Run,
    _onComplete?: Run,
    type?: LoginType,
  ): void {
    // Phone login does not go through the shell. It returns here without telling any callback, so
    // the caller must not wait for one.
    if (type === LoginType.PHONE) return;
    LogUtil.log('call wxLogin android');
    this.wxAuth((code) => onSuccess({ code }));
  }

  override wxAuth(onCode: (code: string) => void): void {
    LogUtil.log(' js call wxAuth android');
    // Set before the shell is called, so that an answer given during the call finds it. It stays
    // after use: a second answer would reach the same `onCode`.
    this.onAuthResult = (code) => {
      LogUtil.log('wxAuth answered');
      onCode(code);
    };
    this.#call('wxAuthRequest');
  }

  override isWxInstalled(): boolean {
    // Comparing with true makes a failed call, whose result is undefined, count as not installed.
    return this.#call('isWxInstalled', Signature.GIVES_FLAG)?.result === true;
  }

  override isUserAgreePolicy(): boolean {
    return this.#call('isUserAgreePolicy', Signature.GIVES_FLAG)?.result === true;
  }

  override agreePrivacyAgreement(): void {
    this.#call('agreePrivacyAgreement');
  }

  // Advertising and payment

  override showRewardedVideo(unitId: string, onFinished: Run, onFailed: Run): void {
    LogUtil.log('js called showRewardedVideo');
    // The same function goes in under both names, so the shell reaches it by either. Cancelling
    // counts as failing.
    this.videoAdFinish = this.successCallback = onFinished;
    this.videoAdFail = this.failedCallback = this.cancelCallback = onFailed;
    // If the shell cannot be called, no answer will come from it, so the failure is told here.
    if (!this.#call('ShowRewarded', Signature.TAKES_TEXT, unitId)) onFailed();
  }

  override hasRewardedVedio(): boolean {
    return false;
  }

  override showBanner(): void {
    this.#call('showBanner');
  }

  override hideBanner(): void {
    this.#call('hideBanner');
  }

  showInterstitial(): void {
    LogUtil.log('js called show banner');
    this.#call('ShowInterstitial');
  }

  override pay(product: number, _detail: unknown, onSuccess: Run, onFailure: Run): void {
    this.paySuccessCallback = onSuccess;
    this.payFailedCallback = onFailure;
    // Goes through `onPayFailed` rather than calling `onFailure`, so that both callbacks are
    // dropped before the caller hears. A later answer from the shell then finds nobody to tell.
    if (!this.#call('pay', Signature.TAKES_NUMBER, product)) this.onPayFailed();
  }

  // Reports and logs

  override reportLoginSuccess(): void {
    this.#call('reportLogInSuccess');
  }

  override reportRetention(day: number): void {
    this.#call('reportRetention', Signature.TAKES_NUMBER, day);
  }

  override reportGameMatch(): void {
    this.#call('reportGameMatch');
  }

  override log(value: unknown): void {
    // The signature promises a Java string, so numbers and objects are turned into text first.
    this.#call('Log2', Signature.TAKES_TEXT, String(value));
  }

  override writeLog(path: string, text: string): void {
    this.#call('writeLog', Signature.TAKES_TWO_TEXTS, path, text);
  }

  override deleteOutDateLog(): void {
    this.#call('deleteOutDateLog');
  }

  // HTTP and storage. Whatever is stored comes back as text.

  override wxRequest<T>(address: string, answer?: Answer<T> | null): void {
    this.wxHttpGet(address, answer);
  }

  /**
   * These are fields holding the functions themselves. Called on this adapter, they get the
   * adapter as `this`, so the functions in `deviceStorage` must not count on their own object
   * there.
   */
  override getStorageSync = deviceStorage.get;
  override setStorageSync = deviceStorage.set;
  override removeStorageSync = deviceStorage.remove;
  wxGetStorageSync = deviceStorage.get;
  wxSetStorageSync = deviceStorage.set;

  override clearStorageSync(): void {
    host.storage.clear();
  }

  // What the shell calls

  onPaySuccess(): void {
    this.#endPayment(this.paySuccessCallback);
  }

  onPayFailed(): void {
    this.#endPayment(this.payFailedCallback);
  }

  getAuthorizationStatus(status: unknown): void {
    LogUtil.log('state ', status);
    const tell = this.getAuthorizationStatusCall;
    // Cleared before the call, so that the one who is told may ask again without losing the new
    // callback.
    this.getAuthorizationStatusCall = null;
    tell?.(status);
  }

  onOpenUrl = logOpenUrl;

  callBack(value: unknown): void {
    LogUtil.log('callBack', value);
  }

  /** Forgets first: whoever is told may begin the next payment. */
  #endPayment(tell: Run | null): void {
    // `tell` was read before this line, so it survives the clearing. After `onPaySuccess`, a stray
    // `onPayFailed` passes null and does nothing.
    this.paySuccessCallback = this.payFailedCallback = null;
    tell?.();
  }

  /**
   * Gives null when the shell fails and an object otherwise, even for methods without a result.
   * Callers that need success test the object, and those that need a value read `result`.
   */
  #call(method: string, signature: string = Signature.RUN, ...args: unknown[]) {
    return callShell(this.className, method, signature, ...args);
  }
}
