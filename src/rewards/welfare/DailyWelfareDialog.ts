import { UIEnum } from '../../core/enums/UIEnum';
import type { Node } from '../../engine';
import { WelfareEntries } from './WelfareEntries';

/** All that is free every day, behind one button of the hall. It stays open below the activity that is chosen. */
export class DailyWelfareDialog extends WelfareEntries {
  /** Holds the way to another game. */
  exportNode!: Node;

  override onEnable(): void {
    this.exportNode.active = appContext.configHelper.getExportDailyWelfareSwitch();
  }

  clickClose(): void {
    appContext.uiMgr.hideUI(UIEnum.DAILY_WELFARE_DIALOG);
    this.runCloseCallback();
  }
}

declare global {
  interface Views {
    DailyWelfareDialog: DailyWelfareDialog;
  }
}
