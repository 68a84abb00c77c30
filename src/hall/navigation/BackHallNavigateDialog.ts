/*
 * Records that the recommendation was shown or closed, and takes it off the screen. On closing,
 * the close callback runs before the dialog is hidden.
 */
import { UIEnum } from '../../core/enums/UIEnum';
import { BaseUI } from '../../core/ui/BaseUI';

/** Recommends another game to a player who comes back from a table. */
export class BackHallNavigateDialog extends BaseUI {
  override onShow(): void {
    report('弹脸导量_显示成功', 'backhall_navigate_show');
  }

  clickClose(): void {
    report('弹脸导量_点击关闭', 'backhall_navigate_close');
    this.runCloseCallback();
    appContext.uiMgr.hideUI(UIEnum.BACK_HALL_NAVIGATE_DIALOG);
  }
}

/**
 * Each step goes to two statistics, under a different name in each.
 */
function report(event: string, behaviour: string): void {
  appContext.statisticsMgr.sendEvent(event);
  appContext.statisticsMgr.addQuibIndividualBehavior(behaviour);
}

declare global {
  interface Views {
    BackHallNavigateDialog: BackHallNavigateDialog;
  }
}
