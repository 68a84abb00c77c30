/*
 * Passes the game's requests to WeChat's `wx` object and gives each a sensible outcome where that
 * object or one of its functions is missing. Nearly all calls go through `withWx`, whose second
 * argument is the fallback. Some fallbacks differ by host: inside WeChat they report a failure,
 * elsewhere they let the game go on. HTTP requests share `request`, which brings every outcome
 * into one form of code and reply, and both logs share `write`.
 */
import { deviceStorage } from '../../core/data/deviceStorage';
import { LogLevelEnum } from '../../core/log/LogLevelEnum';
import { LogUtil } from '../../core/log/LogUtil';
import { PlatformUtil } from '../../core/util/PlatformUtil';
import { contain, host } from '../../engine';
import type { RequestOptions } from '../../engine/minigame/runtime';
import { AppSdk } from '../AppSdk';
import { GeneralUtil } from '../GeneralUtil';
import type { Answer, HostResult } from '../ISdk';
import { askForReminder, isAtLeast, openSupportChat } from './conversations';
import { type HostLog, withWx } from './wx';

type Run = () => void;
/**
 * Partial on purpose: a level without a name is not written to that log.
 */
type LogNames = Partial<Record<LogLevelEnum, keyof HostLog>>;

const { LOG, INFO, WARN, DEBUG, ERROR } = LogLevelEnum;
/**
 * Errors go out under `warn` here, while the live log below has its own name for them.
 */
const fileLog: LogNames = { [LOG]: 'log', [INFO]: 'info', [WARN]: 'warn', [ERROR]: 'warn', [DEBUG]: 'debug' };
/**
 * `LOG` and `DEBUG` have no entry, so `write` drops them and they stay out of the live log.
 */
const liveLog: LogNames = { [INFO]: 'info', [WARN]: 'warn', [ERROR]: 'error' };

/** The half of the WeChat adapter that only passes calls on. `WxSdk` adds what has a memory. */
export class WxCalls extends AppSdk {
  /**
   * Fetched once, when the adapter is built. Without `wx`, or on a host that lacks the function,
   * the field stays undefined and `write` passes over it.
   */
  readonly logger = withWx((wx) => wx.getLogManager?.({ level: 0 }));
  readonly realtimeLogger = withWx((wx) => wx.getRealtimeLogManager?.());

  checkWechatEnv(): boolean {
    return PlatformUtil.checkWechatEnv();
  }

  // The run and the device

  override setPreferredFramesPerSecond(rate: number): void {
    withWx((wx) => wx.setPreferredFramesPerSecond?.(rate));
  }

  override loadSubpackage(name: string, success?: HostResult, fail?: HostResult): void {
    // Outside WeChat there is no package to fetch, so the fallback reports success and loading
    // goes on. Inside WeChat the same fallback means a failure.
    const otherwise = this.checkWechatEnv() ? fail : success;
    withWx(
      (wx) => wx.loadSubpackage({ name, success, fail }),
      () => otherwise?.(undefined),
    );
  }

  override setKeepScreenOn(): void {
    withWx((wx) => wx.setKeepScreenOn({ keepScreenOn: true }));
  }

  override triggerGC(): void {
    withWx((wx) => wx.triggerGC());
  }

  override exitProgram(): void {
    withWx((wx) => wx.exitMiniProgram?.({}));
  }

  override checkVersionUpdating(): void {
    withWx((wx) => {
      const updates = wx.getUpdateManager?.();
      updates?.onCheckForUpdate(({ hasUpdate }) => hasUpdate && LogUtil.log('发现新版本'));
      // The new version is applied only if the player confirms. A cancel has no callback, so play
      // simply continues.
      updates?.onUpdateReady(() =>
        this.showModal('检测到新版本', '新的版本已经下载好，是否立即应用新版本?', () =>
          updates.applyUpdate(),
        ),
      );
      // The old version plays on, and the next launch looks again.
      updates?.onUpdateFailed(() => {});
    });
  }

  override vibrateShort(type?: string, success?: Run, fail?: Run, complete?: Run): void {
    withWx((wx) => wx.vibrateShort?.({ type, success, fail, complete }));
  }

  override getSystemInfo() {
    return withWx((wx) => wx.getSystemInfoSync()) ?? null;
  }

  override setClipboardData(data: string, onSuccess?: Run, onFailure?: Run, receiver?: object): void {
    // Both are wrapped even when no callback was given, so `fail` below can be called without a
    // check. The wrappers set the receiver and pass on none of the host's arguments.
    const [success, fail] = [onSuccess, onFailure].map((run) => () => run?.call(receiver));
    // Failure is told on two paths: `wx` exists but lacks this function, or `withWx` takes its
    // fallback.
    withWx((wx) => (wx.setClipboardData ? wx.setClipboardData({ data, success, fail }) : fail()), fail);
  }

  override showKeyboard(options: object): void {
    withWx((wx) => wx.showKeyboard(options));
  }

  // Storage

  override getStorageSync(key: string): unknown {
    // An empty key reads as undefined and does not reach the storage; writing and removing ignore
    // it in the same way.
    return key ? deviceStorage.get(key) : undefined;
  }

  override setStorageSync(key: string, value: unknown): void {
    // Null and undefined are not written, so they leave an older value in place; use
    // `removeStorageSync` to be rid of it. Zero, false and empty text are stored.
    if (key && value !== undefined && value !== null) deviceStorage.set(key, value);
  }

  override removeStorageSync(key: string): void {
    if (key) deviceStorage.remove(key);
  }

  // HTTP

  override wxRequestPost<T>(address: string, body: object | null, answer?: Answer<T> | null): void {
    // At time 1000, `/a` becomes `/a?mcachenum=1000` and `/a?b=1` becomes `/a?b=1&mcachenum=1000`.
    // The changing number keeps addresses apart from one call to the next, and an address that
    // already has one is left alone.
    const joint = address?.includes('?') ? '&' : '?';
    const url = address?.includes('mcachenum') ? address : `${address}${joint}mcachenum=${host.now()}`;
    const header = { 'content-type': 'application/json', charset: 'utf-8' };
    request({ url, method: 'POST', data: body ?? undefined, header }, answer);
  }

  override wxRequest<T>(url: string, answer?: Answer<T> | null): void {
    request({ url }, answer);
  }

  // Login

  override login(success: HostResult<{ code?: string }>, fail?: Run, complete?: Run): void {
    // In the fallback `complete` runs before `fail`, so code in `complete` must not count on the
    // failure having been handled.
    withWx((wx) => wx.login({ success, fail, complete }), inTurn(complete, fail));
  }

  override checkSession(success?: Run, fail?: Run, complete?: Run): void {
    withWx(
      (wx) => wx.checkSession({ success, fail, complete }),
      this.checkWechatEnv() ? complete : inTurn(complete, fail),
    );
  }

  override getSetting(success: HostResult): void {
    // The fallback calls `success` with null, so callers must check the settings before reading
    // them.
    withWx(
      (wx) => wx.getSetting({ success }),
      () => success(null),
    );
  }

  override getUserInfo(success: HostResult, fail?: Run): void {
    withWx((wx) => wx.getUserInfo({ withCredentials: true, lang: 'zh_CN', success, fail }), fail);
  }

  override createUserInfoButton(type: string, image: string, style: object) {
    // Callers get null when there is no button, and must check before they place or show it.
    return withWx((wx) => wx.createUserInfoButton({ type, image, style })) ?? null;
  }

  override authorize(success?: Run, fail?: Run): void {
    withWx((wx) => wx.authorize?.({ scope: 'scope.userInfo', success, fail }));
  }

  override checkIsUserAdvisedToRest(todayPlayedTime: number, onAnswer: (isAdvised: boolean) => void): void {
    // Every path that gives no verdict answers false, so the caller is told even if the host
    // cannot say.
    const fail = () => onAnswer(false);
    const success = ({ result }: { result: boolean }) => onAnswer(result);
    withWx(
      (wx) =>
        wx.checkIsUserAdvisedToRest
          ? wx.checkIsUserAdvisedToRest({ todayPlayedTime, success, fail })
          : fail(),
      fail,
    );
  }

  // Payment and advertising

  override requestMidasPayment(
    env: number,
    offerId: string,
    buyQuantity: number,
    onSuccess: HostResult | null,
    onFailure: HostResult | null,
    onComplete: Run | null,
    receiver?: object,
  ): void {
    LogUtil.log('env: ', env, ',offerId: ', offerId, ',buyQuantity: ', buyQuantity);
    // The receiver becomes `this` for the callbacks. Either callback may be null, and the wrapper
    // then does nothing.
    const [success, fail] = [onSuccess, onFailure].map(
      (run) => (result?: unknown) => run?.call(receiver, result),
    );
    const complete = () => onComplete?.call(receiver);
    const order = {
      mode: 'game',
      env,
      offerId,
      currencyType: 'CNY',
      platform: 'android',
      buyQuantity,
      zoneId: '1',
    };
    // The fallback tells the outcome first and the completion after it. It passes no result, so
    // `onSuccess` and `onFailure` must cope with undefined.
    withWx(
      (wx) => wx.requestMidasPayment({ ...order, success, fail, complete }),
      inTurn(this.checkWechatEnv() ? fail : success, complete),
    );
  }

  override createBannerAd(adUnitId: string, left: number, top: number, width: number, adIntervals?: number) {
    // A missing `wx` and a missing function both end as null, so callers need a single check
    // before using the advertisement.
    return (
      withWx((wx) => wx.createBannerAd?.({ adUnitId, style: { left, top, width }, adIntervals })) ?? null
    );
  }

  override createRewardedVideoAd(adUnitId: string, multiton?: boolean) {
    return withWx((wx) => wx.createRewardedVideoAd?.({ adUnitId, multiton })) ?? null;
  }

  override createInterstitialAd(adUnitId: string) {
    return withWx((wx) => wx.createInterstitialAd({ adUnitId })) ?? null;
  }

  // Dialogs of the host

  override showModal(
    title: string,
    content: string,
    onConfirm?: Run | null,
    onCancel?: Run | null,
    showCancel = true,
  ): void {
    withWx((wx) =>
      wx.showModal({
        title,
        content,
        showCancel,
        // The host calls this for either button, and the flags tell which. If neither flag is set,
        // neither callback runs.
        success({ confirm, cancel }) {
          if (confirm) onConfirm?.();
          else if (cancel) onCancel?.();
        },
      }),
    );
  }

  override showLoading(title: string, mask = false): void {
    withWx((wx) => wx.showLoading({ title, mask }));
  }

  override hideLoading(): void {
    withWx((wx) => {
      // Hiding may throw when nothing is shown. Callers may therefore hide without keeping count
      // of what they have shown.
      try {
        wx.hideLoading();
      } catch {
        // It has gone already.
      }
    });
  }

  override navigateToMiniProgram(
    appId: string,
    onSuccess?: Run,
    onFailure?: Run,
    path?: string,
    extraData?: object,
  ): void {
    // Without an id, or outside WeChat, this ends silently: neither `onSuccess` nor `onFailure` is
    // called.
    if (!appId || !this.checkWechatEnv()) return;
    // The caller hears of the failure without its cause, which goes to the log alone.
    const fail = (error: unknown) => {
      onFailure?.();
      LogUtil.error(error);
    };
    withWx(
      (wx) => wx.navigateToMiniProgram({ appId, path, extraData, success: () => onSuccess?.(), fail }),
      onFailure,
    );
  }

  override enableCustomerService(): boolean {
    // Needs both the function and a version of at least 2.0.3; on 2.0.2 the answer is false even
    // if the function exists. Without `wx` it is false as well.
    return withWx((wx) => Boolean(wx.openCustomerServiceConversation) && isAtLeast('2.0.3')) ?? false;
  }

  override openCustomerServiceConversation(
    showCard = false,
    onSuccess?: HostResult,
    cardPath?: string,
  ): void {
    // Outside WeChat nothing happens, not even the message below, which is for a WeChat that
    // cannot open the chat.
    if (!this.checkWechatEnv()) return;
    withWx(
      (wx) => openSupportChat(wx, showCard, onSuccess, cardPath),
      () => appContext.uiMgr.showToast('暂时无法打开客服页面'),
    );
  }

  override subscribeMessage(templateIds: string[], onAccepted?: HostResult, onRefused?: HostResult): void {
    withWx((wx) => askForReminder(wx, templateIds, onAccepted, onRefused));
  }

  // Reports

  override sendEvent(name: string, params: object | null): void {
    // An event whose name encodes to nothing is not sent. Without parameters the tracker is called
    // with the name alone rather than with a null.
    const encoded = GeneralUtil.strToUnicodeWithPlus(name);
    if (encoded)
      withWx(({ uma }) => (params ? uma?.trackEvent?.(encoded, params) : uma?.trackEvent?.(encoded)));
  }

  override log(level: LogLevelEnum, ...values: unknown[]): void {
    write(this.logger, fileLog[level], values);
  }

  override realtimeLog(level: LogLevelEnum, ...values: unknown[]): void {
    write(this.realtimeLogger, liveLog[level], values);
  }

  override reportPerformance(id: number, value: number): void {
    withWx((wx) => wx.reportPerformance?.(id, value));
  }
}

/**
 * The returned function ignores its arguments and passes none on. Missing callbacks are skipped,
 * and one that throws keeps those after it from running.
 */
const inTurn =
  (...runs: Array<Run | undefined>) =>
  () => {
    for (const run of runs) run?.();
  };

function write(log: HostLog | undefined, name: keyof HostLog | undefined, values: unknown[]): void {
  // The method is called on `log` itself, so it keeps its `this`. A missing logger or method makes
  // this a call that does nothing.
  if (name) withWx(() => log?.[name]?.(...values));
}

/** The runtime calls every reply a success. An error page is none: analytics would take it for a receipt. */
function request<T>(options: RequestOptions, answer?: Answer<T> | null): void {
  // All outcomes pass through here, so a request without an `answer` needs no check elsewhere.
  const tell: Answer<T> = (code, reply) => contain('answer to a request', () => answer?.(code, reply));
  withWx(
    (wx) =>
      void wx.request({
        ...options,
        // The status is checked first: 404 gives -1 and null, whatever the body. Below 300 the
        // `resultCode` is passed on with the data, so 200 without one gives 0, and 200 with 5
        // gives 5 and the data.
        success: ({ statusCode, resultCode, data }) =>
          statusCode >= 300 ? tell(-1, null) : tell(resultCode || 0, data as T),
        // A missing or zero code becomes -1, since 0 stands for success and a failure must not be
        // told as that.
        fail: (error) => tell((error as { resultCode?: number }).resultCode || -1, null),
      }),
    () => tell(-1, null),
  );
}
