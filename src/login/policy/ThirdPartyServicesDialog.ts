/*
 * Reports when the list is shown and when it is closed, and hides it on request. The text itself
 * comes from the layout, so nothing is kept here.
 */
import { UIEnum } from '../../core/enums/UIEnum';
import { BaseUI } from '../../core/ui/BaseUI';

/** Lists the software of others that the game holds. */
export class ThirdPartyServicesDialog extends BaseUI {
  override onShow(): void {
    appContext.statisticsMgr.addQuibIndividualBehavior('thirdPartyServices_dialog_show');
  }

  onClickClose(): void {
    appContext.uiMgr.hideUI(UIEnum.THIRD_PARTY_SERVICES_DIALOG);
    appContext.statisticsMgr.addQuibIndividualBehavior('thirdPartyServices_dialog_close');
  }
}

declare global {
  interface Views {
    ThirdPartyServicesDialog: ThirdPartyServicesDialog;
  }
}
