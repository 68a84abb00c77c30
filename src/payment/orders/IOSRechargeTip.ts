import { UIEnum } from '../../core/enums/UIEnum';
import { BaseUI } from '../../core/ui/BaseUI';

/** Seconds; WeChat may never say whether the player went on. */
const PATIENCE = 15;

/** Stands behind WeChat's question whether the pay mini program may be opened. */
export class IOSRechargeTip extends BaseUI {
  override onShow(): void {
    this.scheduleOnce(() => appContext.uiMgr.hideUI(UIEnum.IOS_RECHARGE_TIP, this), PATIENCE);
  }
}

declare global {
  interface Views {
    IOSRechargeTip: IOSRechargeTip;
  }
}
