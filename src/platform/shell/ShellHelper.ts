/*
 * Offers one set of operations over two native shells and decides for each host what is sent and
 * who hears the answer. An operation stores its callbacks in the fields inherited from
 * `ShellAnswers` and then calls the shell, which answers later through the inherited methods.
 * Calls meant for the other system yield undefined, so results can be joined with `??`. Outside
 * both shells, some operations answer at once so that the game can go on.
 */
import { LogUtil } from '../../core/log/LogUtil';
import { PlatformUtil } from '../../core/util/PlatformUtil';
import { offDeviceLoginCode } from '../settings';
import { callShell, Signature, shellClasses } from './bridge';
import { type Callback, ShellAnswers } from './ShellAnswers';

declare global {
  /** Not the same as `appContext.appHelper`, which only logs in with Huawei. */
  var appHelper: ShellHelper;
}

const { RUN, GIVES_FLAG, GIVES_TEXT, TAKES_NUMBER, TAKES_TEXT, TAKES_TWO_TEXTS } = Signature;

/** Seven values for the shell, then who is to hear of success and of failure. */
type Share = [unknown, unknown, unknown, unknown, unknown, unknown, unknown, Callback?, Callback?];

const isInShell = (): boolean => PlatformUtil.isNativeAndroid || PlatformUtil.isNativeIOS;

/**
 * The global `appHelper`: all that the Android and the iOS shell can do, for scripts and for the shells themselves.
 * `#ios` and `#android` do nothing on other hosts, so an operation simply names its call on each.
 */
export class ShellHelper extends ShellAnswers {
  className = shellClasses.helper;
  iosClassName = shellClasses.ios;

  // The run and the device

  initSDK(value: string, onPurchase: Callback): void {
    // Elsewhere the handler is dropped, since purchases are launched through the store on iOS
    // alone. It stays set for the whole run, unlike the callbacks of a single transaction.
    if (PlatformUtil.isNativeIOS) this.payCall = onPurchase;
    this.#android('Init', TAKES_TEXT, value);
  }

  quitGame(): void {
    this.#android('quitGame', RUN);
  }

  addOnKeycodeBackCall(run: Callback): void {
    this.onKeycodeBackCallback = run;
  }

  getDeviceId(): unknown {
    // On Android the first call gives undefined and the second one decides. On iOS a missing id
    // stays undefined, because the second call does nothing there.
    return ios('BGKeychainTool', 'getDeviceIDInKeychain') ?? this.#android('getDeviceId', GIVES_TEXT);
  }

  setClipboardData(text: string): void {
    ios('Tool', 'setClipboardData:', text);
    this.#android('setClipboardData', TAKES_TEXT, text);
  }

  getContentFromKeyChain(key: string, service: string): unknown {
    return this.#ios('getContentFromKeyChain::', key, service);
  }

  saveContentToKeyChain(key: string, service: string, content: string): void {
    this.#ios('saveContentToKeyChain:forKey:service:', content, key, service);
  }

  removeContentFromKeyChain(key: string, service: string): void {
    this.#ios('removeContentFromKeyChain:service:', key, service);
  }

  getAdvertisingTrackingAuthority(onStatus: Callback): void {
    // Off iOS there is no status to ask for, so the caller is told at once, without a value. On
    // iOS the callback must be in place before the shell is asked.
    if (PlatformUtil.isNativeIOS) this.getAuthorizationStatusCall = onStatus;
    else onStatus();
    this.#ios('getAdvertisingTrackingAuthority');
  }

  // Login

  huaweiLogin(onAccount: Callback): void {
    // Off Android the code from the settings stands in for the account, and the call below does
    // nothing.
    if (PlatformUtil.isNativeAndroid) this.onLoginResult = logged('huawei login answered', onAccount);
    else onAccount(offDeviceLoginCode);
    this.#android('login', RUN);
  }

  wxAuth(onCode: Callback): void {
    if (!isInShell()) {
      onCode(offDeviceLoginCode);
      return;
    }
    this.onAuthResult = (code) => {
      // The caller gets the code first. Only then is the iOS shell told to reset its own, and if
      // `onCode` throws, that reset does not happen.
      onCode(code);
      this.#ios('resetWxCode');
    };
    this.#ios('sendAuthRequest');
    this.#android('wxAuthRequest', RUN);
  }

  isWxInstalled(): boolean {
    // A failed call, or a host that is neither system, leaves undefined, which counts as not
    // installed.
    return Boolean(ios('Tool', 'wxInstalled') ?? this.#android('isWxInstalled', GIVES_FLAG));
  }

  isUserAgreePolicy(): boolean {
    // Only the Android shell is asked. Every other host counts as agreed, while a failed call on
    // Android counts as not agreed.
    return !PlatformUtil.isNativeAndroid || Boolean(this.#android('isUserAgreePolicy', GIVES_FLAG));
  }

  agreePrivacyAgreement(): void {
    this.#android('agreePrivacyAgreement', RUN);
  }

  // Sharing

  wxShare(...share: Share): void {
    const values = this.#awaitShare(share);
    this.#ios('wxShare:::::::', ...values);
    this.#android('wxShare', GIVES_FLAG);
  }

  wxCircle(...share: Share): void {
    this.#ios('wxCircle:::::::', ...this.#awaitShare(share));
  }

  goToEvaluate(value: unknown): void {
    ios('Tool', 'goToEvaluate:', value);
  }

  // Advertising

  loadRewardedVedio(): true | undefined {
    this.#ios('LoadRewardedVedio');
    this.#android('LoadRewardedVedio', RUN);
    // In a shell the result is unknown at this point, hence undefined. True means that there is no
    // shell and nothing to wait for.
    return isInShell() ? undefined : true;
  }

  hasRewardedVideo(): boolean {
    const isReady = this.#ios('HasRewardedVedio') ?? this.#android('HasRewardedVedio', GIVES_FLAG);
    // Without a shell a video counts as ready, which fits `showRewardedVideo`, where `onFinished`
    // then runs at once.
    return !isInShell() || Boolean(isReady);
  }

  showRewardedVideo(unitId: string, onFinished: Callback, onFailed: Callback): void {
    if (!isInShell()) {
      onFinished();
      return;
    }
    // These two stay set after the video, whereas the three below are cleared together by the
    // first answer. On Android, `onReward` therefore runs `onFinished` once, and a cancel that
    // follows finds nothing.
    this.videoAdFinish = onFinished;
    this.videoAdFail = onFailed;
    if (PlatformUtil.isNativeAndroid) {
      this.successCallback = onFinished;
      this.failedCallback = this.cancelCallback = onFailed;
    }
    this.#ios('openVideo');
    this.#android('ShowRewarded', TAKES_TEXT, unitId);
  }

  showInterstitial(): void {
    this.#ios('ShowInterstitial');
    this.#android('ShowInterstitial', RUN);
  }

  showBanner(unitId: string): void {
    this.#ios('showBanner');
    this.#android('showBanner', TAKES_TEXT, unitId);
  }

  hideBanner(): void {
    this.#ios('hideBanner');
    this.#android('hideBanner', RUN);
  }

  // Payment

  pay(product: string, onSuccess: Callback, onFailure: Callback): void {
    this.paySuccessCallback = onSuccess;
    this.payFailedCallback = onFailure;
    this.#android('pay', TAKES_TEXT, product);
  }

  clientTransactionReady(): void {
    this.#ios('clientTransactionReady');
  }

  launchTransaction(product: string, onSuccess: Callback, onFailure: Callback): void {
    // Returns before storing anything, so off iOS neither callback is called or left behind.
    if (!PlatformUtil.isNativeIOS) return;
    this.transactionSuccessCall = onSuccess;
    this.transactionFailCall = onFailure;
    this.#ios('launchTransaction:', product);
  }

  finishPurchasedTransaction(transactionId: string): void {
    this.#ios('finishPurchasedTransaction:', transactionId);
  }

  // Reports

  sendEvent(name: string, params?: Record<string, unknown> | null): void {
    // Tests the value as text, so the words 'null' and 'undefined' are dropped along with the real
    // ones. From `{ a: 0, b: null, c: 'undefined' }` only `{"a":0}` is left; zero, false and empty
    // text stay.
    const present = Object.entries(params ?? {}).filter(
      ([, value]) => !/^(null|undefined)$/.test(`${value}`),
    );
    // No parameters give an empty text, but an object whose values were all dropped gives `{}`.
    const text = params ? JSON.stringify(Object.fromEntries(present)) : '';
    LogUtil.log('call java:', name, text);
    ios('Tool', 'sendUMEvent::', name, text);
    this.#android('SendEvent', TAKES_TWO_TEXTS, name, text);
  }

  reportLoginSuccess(): void {
    this.#android('reportLogInSuccess', RUN);
  }

  reportRetention(day: number): void {
    this.#android('reportRetention', TAKES_NUMBER, day);
  }

  reportGameMatch(): void {
    this.#android('reportGameMatch', RUN);
  }

  log(text: string): void {
    this.#android('Log2', TAKES_TEXT, text);
  }

  #awaitShare(share: Share): unknown[] {
    // Places 7 and 8 hold the callbacks, and `slice` keeps 0 to 6 for the shell. Both fields are
    // replaced even when no callback is given, so an earlier share can no longer be told of this
    // one's outcome.
    this.shareSuccess = logged('sharesuccess', share[7]);
    this.shareFail = logged('shareFail', share[8]);
    return share.slice(0, 7);
  }

  #ios(selector: string, ...args: unknown[]): unknown {
    return ios(this.iosClassName, selector, ...args);
  }

  #android(method: string, signature: string, ...args: unknown[]): unknown {
    // Checked before `callShell`, so that a call on another host is not logged as a failure of the
    // shell.
    if (!PlatformUtil.isNativeAndroid) return undefined;
    return callShell(this.className, method, signature, ...args)?.result;
  }
}

/** A selector needs no signature. */
function ios(className: string, selector: string, ...args: unknown[]): unknown {
  // The empty text keeps the place of the signature, so that the arguments follow in the same
  // position as on Android.
  return PlatformUtil.isNativeIOS ? callShell(className, selector, '', ...args)?.result : undefined;
}

/** Logs that an answer has come, but not what it is. */
function logged(words: string, tell: Callback | undefined): Callback {
  // `tell` may be missing, as for a share without callbacks; the answer is then merely logged.
  return (...answer) => {
    LogUtil.log(words);
    tell?.(...answer);
  };
}
