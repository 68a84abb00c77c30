/*
 * Describes the WeChat runtime in types and gives the one guarded way to use it. `withWx` fetches
 * the runtime, hands it to a piece of work and turns a missing runtime or a throw into a fallback
 * answer. The optional members of `Wx` make callers test for a call before they use it.
 */
import { LogUtil } from '../../core/log/LogUtil';
import { type LaunchOptions, wechat } from '../../core/util/wechat';
import type { Callbacks, Runtime } from '../../engine/minigame/runtime';
import type { HostBanner } from '../HostBanner';
import type { HostView } from '../ISdk';
import type { SystemInfo } from '../SystemInfo';

/**
 * A call that reports through callbacks in its own options; `Result` is what `success` receives.
 */
type Call<Options = object, Result = unknown> = (options: Options & Callbacks<Result>) => void;
/**
 * Each level may be absent, so a caller has to check for the method as well as for the log.
 */
export type HostLog = Partial<
  Record<'log' | 'info' | 'warn' | 'debug' | 'error', (...values: unknown[]) => void>
>;

export interface ShareMessage {
  title: string;
  imageUrl: string;
  ald_desc: string;
  query: string;
}

/** What the adapter asks of the runtime. Older ones lack the calls that are optional here. */
export interface Wx extends Omit<Runtime, 'getSystemInfoSync' | 'onShow'> {
  /**
   * This and `onShow` are left out of `Runtime` above so that they can be declared here with the
   * game's own types.
   */
  getSystemInfoSync(): SystemInfo;
  onShow(run: (options?: LaunchOptions) => void): void;
  getLaunchOptionsSync?(): LaunchOptions | undefined;
  getUpdateManager?(): {
    onCheckForUpdate(run: (result: { hasUpdate: boolean }) => void): void;
    onUpdateReady(run: () => void): void;
    onUpdateFailed(run: () => void): void;
    applyUpdate(): void;
  };
  setPreferredFramesPerSecond?(rate: number): void;
  setKeepScreenOn: Call<{ keepScreenOn: boolean }>;
  triggerGC(): void;
  exitMiniProgram?: Call;
  vibrateShort?: Call<{ type?: string }>;
  setClipboardData?: Call<{ data: string }>;
  showLoading: Call<{ title: string; mask: boolean }>;
  hideLoading(): void;

  /**
   * `code` is optional: even a successful login may come without one.
   */
  login: Call<object, { code?: string }>;
  checkSession: Call;
  getSetting: Call;
  getUserInfo: Call<{ withCredentials: boolean; lang: string }>;
  authorize?: Call<{ scope: string }>;
  checkIsUserAdvisedToRest?: Call<{ todayPlayedTime: number }, { result: boolean }>;

  createUserInfoButton(options: object): HostView;
  createFeedbackButton(options: object): HostView;
  createGameClubButton(options: object): HostView;
  createBannerAd?(options: object): HostBanner;
  createRewardedVideoAd?(options: object): HostView;
  createInterstitialAd(options: object): HostView;

  showShareMenu: Call<{ withShareTicket: boolean }>;
  shareAppMessage(message: ShareMessage): void;
  /**
   * Takes a function rather than a message, so the content can be made when the player shares.
   */
  onShareAppMessage(provide: () => ShareMessage): void;
  requestMidasPayment: Call<Record<string, unknown>>;
  navigateToMiniProgram: Call<{ appId: string; path?: string; extraData?: object }>;
  openCustomerServiceConversation?: Call<Record<string, unknown>>;
  /**
   * The answer maps each template id to a word such as 'accept'.
   */
  requestSubscribeMessage?: Call<{ tmplIds: string[] }, Record<string, string>>;

  getLogManager?(options: { level: number }): HostLog;
  getRealtimeLogManager?(): HostLog;
  reportPerformance?(id: number, value: number): void;
  /** An analytics plug-in, where the package has one. */
  uma?: { trackEvent?(name: string, params?: object): void };
}

/** Does something with the runtime. What it throws is logged; then, and off the runtime, `otherwise` answers. */
export function withWx<T>(work: (wx: Wx) => T, otherwise?: () => T): T | undefined {
  // The cast checks nothing at run time; a member declared here as required can still be missing,
  // and calling it then throws into the `catch` below.
  const wx = wechat() as unknown as Wx | null;
  try {
    // Only what is thrown while `work` runs is caught. A callback that the runtime calls later, or
    // a promise that rejects, is outside this guard. Returning undefined is an answer too and does
    // not lead to `otherwise`.
    if (wx) return work(wx);
  } catch (error) {
    LogUtil.error(error);
  }
  // Outside the `try`, so an error thrown by the fallback reaches the caller.
  return otherwise?.();
}
