import { LoadStatics } from '../../core/LoadStatics';
import { BannerManager } from './BannerManager';
import { InterstitialAdIns } from './InterstitialAdIns';

type Run = (() => void) | null;

/** Ads that cover the screen. WeChat has them; on every other host each counts as closed at once. */
export const InterstitialManager = {
  showInterstitialAd(
    unit: string,
    onClosed: Run = null,
    beforeShow: Run = null,
    onFailure: Run = null,
  ): InterstitialAdIns | null {
    if (!LoadStatics.isWechat) {
      onClosed?.();
      return null;
    }
    BannerManager.hideBannerAd();
    const ad = new InterstitialAdIns();
    ad.loadSuccessCall = () => void ad.show(onClosed, beforeShow);
    ad.load(unit, onFailure);
    return ad;
  },
};
