import { UIEnum } from '../../core/enums/UIEnum';
import { BaseUI } from '../../core/ui/BaseUI';

/** Asks once more before the account is closed for good. */
export class DeleteAccountConfirmDialog extends BaseUI {
  /** The answer has a handler of its own, which starts the game afresh. */
  onClickConfirm(): void {
    appContext.networkManager.send(appContext.loginCmdBuilder.createClearAccount());
  }

  onClickCancel(): void {
    this.onClickClose();
  }

  onClickClose(): void {
    appContext.uiMgr.hideUI(UIEnum.DELETE_ACCOUNT_CONFIRM_DIALOG);
  }
}

declare global {
  interface Views {
    DeleteAccountConfirmDialog: DeleteAccountConfirmDialog;
  }
}
