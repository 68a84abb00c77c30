/*
 * Reports when the user agreement is shown and when it is closed, and hides it on request. The
 * text is set by the layout.
 */
import { UIEnum } from '../../core/enums/UIEnum';
import { BaseUI } from '../../core/ui/BaseUI';

/** The user agreement. */
export class UserPolicyDialog extends BaseUI {
  override onShow(): void {
    appContext.statisticsMgr.addQuibIndividualBehavior('userPolicy_dialog_show');
  }

  onClickClose(): void {
    appContext.uiMgr.hideUI(UIEnum.USER_POLICY_DIALOG);
    appContext.statisticsMgr.addQuibIndividualBehavior('userPolicy_dialog_close');
  }
}

declare global {
  interface Views {
    UserPolicyDialog: UserPolicyDialog;
  }
}
