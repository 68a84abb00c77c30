/*
 * Connects the game to the WeChat runtime, reaching it through `withWx`. Construction subscribes
 * to the foreground and background events and replays the launch as a first foreground event. A
 * share leaves a callback in `tempOnShowCall` before it opens, and the next return to the
 * foreground takes that callback out and runs it ahead of the registered ones. What the links say
 * collects in one shared `PlatformTempData`, and the host's buttons stay in fields between calls.
 */
import type { BonusCode } from '../../core/enums/BonusCode';
import { LoadStatics } from '../../core/LoadStatics';
import { LogUtil } from '../../core/log/LogUtil';
import type { LaunchOptions } from '../../core/util/wechat';
import { contain, host } from '../../engine';
import type { HostResult, HostView } from '../ISdk';
import { PlatformTempData } from '../PlatformTempData';
import { noteLaunchLink, noteLink } from './launchContext';
import { fromPlayer, judgeShare, queryOf, videoQuery } from './shares';
import { WxCalls } from './WxCalls';
import { withWx } from './wx';

type Run = () => void;

/** Design units. */
const GAME_CLUB_SIZE = 46;

/** The adapter of the WeChat mini-game runtime: its comings and goings, shares, and the buttons that it draws. */
export class WxSdk extends WxCalls {
  readonly platformTempData = new PlatformTempData();
  /**
   * Grows with each registration, and nothing here removes an entry: a callback registered twice
   * runs twice.
   */
  readonly onShowCallBackArray: HostResult[] = [];
  /**
   * Holds one callback at a time; a later registration replaces it.
   */
  onHideCallBack: Run | null = null;
  /** When the game last went to the background. */
  exitOnHideTime = 0;
  /** Waits for the return from a share. */
  tempOnShowCall: HostResult | null = null;
  feedbackButton: HostView | null = null;
  wxGameClubBtn: HostView | null = null;

  /**
   * These calls need the fields above, which exist only once `super()` has returned.
   */
  constructor() {
    super();
    this.checkVersionUpdating();
    this.initData();
    this.showShareMenu();
    this.setKeepScreenOn();
  }

  // Foreground and background

  override initData(): void {
    withWx((wx) => {
      wx.onShow((options) => this.#onShow(options));
      wx.onHide(() => {
        contain('going to the background', () => this.onHideCallBack?.());
        // Set after the callback, so the callback still sees the time of the previous departure.
        this.exitOnHideTime = host.now();
      });
      const launch = wx.getLaunchOptionsSync?.();
      if (!launch) return;
      // `exitOnHideTime` is still 0 at a cold start, so the launch does not count as a return
      // after time away.
      this.#onShow(launch);
      if (launch.query) noteLaunchLink(this.platformTempData, launch.query);
    });
  }

  override registerOnShow(run: HostResult): void {
    this.onShowCallBackArray.push(run);
  }

  override registerOnHide(run: Run): void {
    this.onHideCallBack = run;
  }

  override getPlatformTempData(): PlatformTempData {
    return this.platformTempData;
  }

  /**
   * Updates the scene, runs the callbacks and only then notes the link, so a callback sees the new
   * scene but the link data from before. Without options it stops early, and a waiting share
   * callback stays for the next event.
   */
  #onShow(options?: LaunchOptions): void {
    // What another mini program hands over stays out of the log: it holds order numbers.
    LogUtil.log('onshow: ', { scene: options?.scene, query: options?.query }, 'screen: ', host.screenSize);
    if (!options) return;
    this.platformTempData.scene = options.scene;
    const afterShare = this.tempOnShowCall;
    // Emptied before the callback runs, so that a new share begun inside the callback can leave
    // its own without losing it here.
    this.tempOnShowCall = null;
    // Seconds since the last departure: left at 50000 and back at 62000 gives 12. With no
    // departure yet it stays 0.
    const secondsAway = this.exitOnHideTime && (host.now() - this.exitOnHideTime) / 1000;
    // A waiting share callback takes the place of the interstitial check, so one return never does
    // both.
    const first = afterShare ?? (() => secondsAway > 0 && LoadStatics.isShowWxInterstitial(secondsAway));
    for (const run of [first, ...this.onShowCallBackArray])
      contain('coming to the foreground', () => run(options));
    if (options.query) noteLink(this.platformTempData, options.query);
  }

  // Sharing

  override showShareMenu(): void {
    withWx((wx) => wx.showShareMenu({ withShareTicket: true }));
  }

  override initRightUpShare(title: string, imageUrl: string, description: string): void {
    const query = queryOf({ shareType: '右上角分享_', shareImgUrl: imageUrl, shareText: title });
    // The query is fixed here, but `fromPlayer` runs at each share and so names the player known
    // at that moment.
    withWx((wx) =>
      wx.onShareAppMessage(() => ({ title, imageUrl, ald_desc: description, query: fromPlayer(query) })),
    );
  }

  override wxShare(type: string, title: string, imageUrl: string, query: string): void {
    withWx((wx) => {
      const message = { title, ald_desc: `${type}_${imageUrl}`, imageUrl, query: fromPlayer(query) };
      wx.shareAppMessage(message);
      LogUtil.log('wxShare', message);
    });
  }

  override shareInviteFriend(
    type: string,
    imageUrl: string,
    text: string,
    extra: Record<string, unknown>,
    onReturn?: Run,
  ): void {
    // Any return counts here, however short. Without `onReturn` this also drops a callback left by
    // an earlier share.
    this.tempOnShowCall = onReturn ?? null;
    const query = queryOf({ shareType: type || undefined, shareImgUrl: imageUrl, shareText: text, ...extra });
    this.wxShare(type, text, imageUrl, query);
  }

  override strategyShare(
    type: string,
    imageUrl: string,
    text: string,
    onSuccess: Run | null,
    onFailure: Run | null,
    bonusCode?: BonusCode,
  ): void {
    // Where there is no share to open, the reward path runs at once.
    if (!this.checkWechatEnv()) {
      onSuccess?.();
      return;
    }
    const own = queryOf({
      shareType: type || undefined,
      shareImgUrl: imageUrl,
      shareImgName: '',
      shareText: text,
    });
    const query = own + videoQuery(bonusCode);
    LogUtil.log('share param', query);
    if (onSuccess) {
      // The clock starts before the share opens, and `judgeShare` gets the time until the return.
      const start = host.now();
      const onRetry = (key: BonusCode) => this.strategyShare(type, imageUrl, text, onSuccess, onFailure, key);
      this.tempOnShowCall = () =>
        judgeShare(bonusCode, host.now() - start, { onSuccess, onFailure, onRetry });
    }
    this.wxShare(type, text, imageUrl, query);
  }

  // Buttons that only the host may draw

  override showFeedbackButton(x: number, y: number, designWidth: number, designHeight: number): void {
    withWx((wx) => {
      const ratio = appContext.deviceManager.getPixelRatio();
      const [width, height] = [designWidth * ratio, designHeight * ratio];
      // `x` and `y` mark the centre: with x 100, a design width of 60 and a ratio of 2, the button
      // is 120 wide and starts at 40.
      const style = { left: x - width / 2, top: y - height / 2, width, height };
      this.feedbackButton ??= wx.createFeedbackButton({ type: 'image', image: 'img/complain.png', style });
      this.feedbackButton.show();
    });
  }

  override hideFeedbackButton(): void {
    withWx(() => this.feedbackButton?.destroy());
    // Cleared outside `withWx`, so the reference goes even if `destroy` throws, and the next show
    // creates a button at its new place.
    this.feedbackButton = null;
  }

  override showGameClubBtn(left: number, top: number): void {
    withWx((wx) => {
      const ratio = appContext.deviceManager.getPixelRatio();
      const style = {
        left: left * ratio,
        top,
        width: GAME_CLUB_SIZE * ratio,
        height: GAME_CLUB_SIZE * ratio,
      };
      if (this.wxGameClubBtn) this.wxGameClubBtn.show();
      else this.wxGameClubBtn = wx.createGameClubButton({ type: 'image', image: 'img/gameClub.png', style });
    });
  }

  override hideGameClubBtn(): void {
    // Only hidden, not destroyed: the next show reuses the button with the style it was created
    // with.
    withWx(() => this.wxGameClubBtn?.hide());
  }
}
