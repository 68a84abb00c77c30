import { LoadStatics } from '../../core/LoadStatics';
import type { Node } from '../../engine';
import { BannerManager } from './BannerManager';

/** A dialog that moves up for a banner. */
export interface AboveBanner {
  content: Node;
  bannerNode: Node;
}

/** Players who are not likely to pay may be shown a banner below a dialog, which then stands so high and so large. */
export function makeRoomForBanner({ content, bannerNode }: AboveBanner, y: number, scale = 1): void {
  const isOpen = appContext.configMgr.getRemoteGameConfigData()?.worthlessUserBannerOpen ?? false;
  const hasBanner = isOpen && !LoadStatics.isWorthUser;
  content.setPosition(0, hasBanner ? y : 0);
  content.scale = hasBanner ? scale : 1;
  if (hasBanner) BannerManager.showBannerAd(bannerNode.y);
}
