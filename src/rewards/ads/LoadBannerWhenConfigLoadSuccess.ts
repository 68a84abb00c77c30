import { GlobalListenerEnum } from '../../core/enums/GlobalListenerEnum';
import { LogUtil } from '../../core/log/LogUtil';
import { Component } from '../../engine';
import { BannerManager, OFF_SCREEN } from './BannerManager';

/** Fetches the banner as soon as the remote configuration has named its ad unit. */
export class LoadBannerWhenConfigLoadSuccess extends Component {
  override onLoad(): void {
    appContext.listenerMgr.add(GlobalListenerEnum.REMOTE_DOWN_SUCCESS, this, () => {
      BannerManager.loadBannerAd(OFF_SCREEN.left, OFF_SCREEN.top, OFF_SCREEN.width);
      LogUtil.log('start loadBannerAd');
    });
  }

  override onDestroy(): void {
    appContext.listenerMgr.removeAll(this);
  }
}
