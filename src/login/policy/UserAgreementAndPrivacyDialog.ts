/*
 * Asks for consent and leads on to the hall. Either agreement can be opened from here, and each
 * step is reported. Agreeing stores AGREE_POLICY, loads the hall's scene and closes the dialog;
 * refusing stores false and leaves it open.
 */
import { LoadStatisticEnum } from '../../core/analytics/LoadStatisticEnum';
import { LocalStorageEnum } from '../../core/enums/LocalStorageEnum';
import { SceneEnum } from '../../core/enums/SceneEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { ClosingDialog } from '../../core/ui/ClosingDialog';

/** Stands between the login and the hall until the player has agreed. There is no other way past it. */
export class UserAgreementAndPrivacyDialog extends ClosingDialog {
  protected readonly view = UIEnum.USER_AGREEMENT_AND_PRIVACY_DIALOG;

  override onShow(): void {
    report('show');
  }

  onClickPrivacy(): void {
    appContext.uiMgr.showUI(UIEnum.PRIVACY_POLICY_DIALOG);
    report('click_privacy');
  }

  onClickUserPolicy(): void {
    appContext.uiMgr.showUI(UIEnum.USER_POLICY_DIALOG);
    report('click_userPolicy');
  }

  onClickConfirm(): void {
    // Without this, a second press during the closing would load the hall again.
    if (this.isClosing) return;
    const { loaderMgr, sdk, statisticsMgr, uiMgr } = appContext;
    report('click_confirm');
    sdk.setStorageSync(LocalStorageEnum.AGREE_POLICY, true);
    statisticsMgr.newUserEventWithLoadMode(LoadStatisticEnum.LOAD_MAIN_SCENE);
    // Not awaited: the dialog begins to close at once, and the hall's panel is shown in the
    // callback. There the clearing comes first, so that it does not take the new panel with it.
    void loaderMgr.loadScene(SceneEnum.HALL, true, () => {
      // The hall of a closed account may be open below.
      uiMgr.clearPanel();
      uiMgr.showUI(UIEnum.HALL_PANEL);
      statisticsMgr.newUserEventWithLoadMode(LoadStatisticEnum.LOAD_HALL);
      statisticsMgr.newUserEventWithLoadMode(LoadStatisticEnum.LOAD_MAIN_SCENE_SUCCESS);
    });
    this.closeDialog();
  }

  onClickRefuse(): void {
    if (this.isClosing) return;
    report('click_refuse');
    appContext.uiMgr.showToast('请先阅读并同意协议~');
    // Also takes back an earlier consent, so the login panel's box will be without its tick.
    appContext.sdk.setStorageSync(LocalStorageEnum.AGREE_POLICY, false);
  }
}

const report = (what: string): void =>
  appContext.statisticsMgr.addQuibIndividualBehavior(`userAgreementAndPrivacy_dialog_${what}`);

declare global {
  interface Views {
    UserAgreementAndPrivacyDialog: UserAgreementAndPrivacyDialog;
  }
}
