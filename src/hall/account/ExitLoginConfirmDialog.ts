import { UIEnum } from '../../core/enums/UIEnum';
import { BaseUI } from '../../core/ui/BaseUI';

/** Asks once more before the device forgets who plays on it. Its settings stay. */
export class ExitLoginConfirmDialog extends BaseUI {
  onClickConfirm(): void {
    appContext.loginManager.clearAccountRelogin();
    // The settings below this dialog still show the player who has left.
    appContext.uiMgr.clearDialog();
  }

  onClickClose(): void {
    appContext.uiMgr.hideUI(UIEnum.EXIT_LOGIN_CONFIRM_DIALOG);
  }
}

declare global {
  interface Views {
    ExitLoginConfirmDialog: ExitLoginConfirmDialog;
  }
}
