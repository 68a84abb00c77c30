import { LoadStatics } from '../../core/LoadStatics';
import { LogUtil } from '../../core/log/LogUtil';
import { contain, host, screen } from '../../engine';
import type { BannerStyle, HostBanner } from '../../platform/HostBanner';
import { BannerTaskManager } from './BannerTaskManager';

type Run = (() => void) | null;

/** The host's screen pixels. */
const WIDTH = 300;
export const OFF_SCREEN: Readonly<BannerStyle> = { left: -10_000, top: -10_000, width: WIDTH };
/** Milliseconds that a banner may take to load. */
const PATIENCE = 5000;
/** Seconds after which the host shows another ad in it. */
const REFRESH = 300;

/** The one banner ad: loaded off the screen, and moved below a dialog while that is open. Only WeChat has any. */
class Banners {
  wxBannerAd: HostBanner | null = null;
  /** What was asked for last. */
  bannerAdShow = false;
  bannerAdLoading = false;
  bannerStyle: BannerStyle = { ...OFF_SCREEN };
  /** Whoever sets it places the banner themselves. */
  onResizeCall: ((banner: HostBanner) => void) | null = null;

  loadBannerAd(
    left: number,
    top: number,
    width: number,
    onResize: Banners['onResizeCall'] = null,
    onLoaded: Run = null,
    onFailed: Run = null,
  ): void {
    if (!LoadStatics.isWechat) return;
    this.bannerStyle = { left, top, width };
    this.onResizeCall = onResize;
    if (this.bannerAdLoading) onLoaded?.();
    else
      BannerTaskManager.instance.add((done, failed) =>
        this.#load(before(done, onLoaded), before(failed, onFailed)),
      );
  }

  /** With its upper edge at this height, in design units from the middle of the screen. */
  showBannerAd(y: number, onShown: Run = null, onFailed: Run = null): void {
    const device = LoadStatics.isWechat && appContext.sdk.getSystemInfo();
    if (!device) return;
    const { screenWidth, screenHeight } = device;
    const top = screenHeight / 2 - (y * screenHeight) / screen.visible.height;
    this.bannerStyle = { left: (screenWidth - WIDTH) / 2, top, width: WIDTH };
    const banner = this.wxBannerAd;
    if (!banner) {
      onShown?.();
      return;
    }
    this.bannerAdShow = true;
    banner.show().then(
      () => {
        if (!this.onResizeCall) Object.assign(banner.style, this.bannerStyle);
        onShown?.();
      },
      (error) => {
        LogUtil.error('banner', error);
        onFailed?.();
      },
    );
  }

  hideBannerAd(onHidden: Run = null): void {
    BannerTaskManager.instance.add((done, failed) => {
      this.bannerAdShow = false;
      const finish = before(done, onHidden);
      if (this.wxBannerAd) Promise.resolve(this.wxBannerAd.hide()).then(finish, failed);
      else finish();
    });
  }

  #load(done: () => void, failed: () => void): void {
    const config = appContext.configMgr.getRemoteGameConfigData();
    const unit = LoadStatics.isWorthUser ? config?.bannerId : config?.worthlessUserBannerId;
    const { left, top, width } = this.bannerStyle;
    const banner = unit ? appContext.sdk.createBannerAd(unit, left, top, width, REFRESH) : null;
    if (!banner) {
      failed();
      return;
    }
    this.bannerAdLoading = true;
    // The host also tells of each refresh, which must not destroy the banner in use.
    let isOver = false;
    const end = (isLoaded: boolean) => {
      if (isOver) return;
      isOver = true;
      this.bannerAdLoading = false;
      if (isLoaded) this.#keep(banner);
      else this.#drop(banner);
      (isLoaded ? done : failed)();
    };
    host.setTimer(() => end(false), PATIENCE);
    banner.onResize(() => this.onResizeCall?.(banner));
    banner.onLoad(() => {
      LogUtil.log('banner onload');
      end(true);
    });
    banner.onError((error) => {
      end(false);
      LogUtil.error('banner', error);
    });
  }

  #keep(banner: HostBanner): void {
    this.wxBannerAd?.destroy();
    this.wxBannerAd = banner;
  }

  #drop(banner: HostBanner): void {
    banner.destroy();
    const kept = this.wxBannerAd;
    if (!kept) return;
    Object.assign(kept.style, this.bannerStyle);
    this.onResizeCall?.(kept);
  }
}

/** The queue goes on whatever the caller's callback does. */
const before = (goOn: () => void, callback: Run) => () => {
  contain('banner callback', () => callback?.());
  goOn();
};

export const BannerManager = new Banners();
