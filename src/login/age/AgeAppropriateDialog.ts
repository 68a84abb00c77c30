import { UIEnum } from '../../core/enums/UIEnum';
import { BaseUI } from '../../core/ui/BaseUI';

/** Says for what age the game is, and what holds for younger players. */
export class AgeAppropriateDialog extends BaseUI {
  override onShow(): void {
    appContext.statisticsMgr.addQuibIndividualBehavior('age_appropriate_show');
  }

  clickCloseButton(): void {
    appContext.uiMgr.hideUI(UIEnum.AGE_APPROPRIATE_DIALOG);
    appContext.statisticsMgr.addQuibIndividualBehavior('age_appropriate_close');
  }
}

declare global {
  interface Views {
    AgeAppropriateDialog: AgeAppropriateDialog;
  }
}
