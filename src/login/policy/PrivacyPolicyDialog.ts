import { UIEnum } from '../../core/enums/UIEnum';
import { LogUtil } from '../../core/log/LogUtil';
import { BaseUI } from '../../core/ui/BaseUI';
import type { WebView } from '../../engine';

/** The privacy policy: the page of the deployment, or the same text where the host shows no pages. */
export class PrivacyPolicyDialog extends BaseUI {
  webview: WebView | null = null;

  onPageLoaded(): void {
    LogUtil.log('web loaded');
  }

  onPageError(): void {
    LogUtil.log('web error');
  }

  override onShow(): void {
    this.#showPage(true);
    report('show');
  }

  /** A page lies above all that the game draws, so it has to make way for other dialogs. */
  override onHide(): void {
    this.#showPage(false);
  }

  override onResume(): void {
    this.#showPage(true);
  }

  onClickThirdParty(): void {
    appContext.uiMgr.showUI(UIEnum.THIRD_PARTY_SERVICES_DIALOG);
    report('click_thirdParty');
  }

  onClickClose(): void {
    appContext.uiMgr.hideUI(UIEnum.PRIVACY_POLICY_DIALOG);
    report('close');
  }

  #showPage(isShown: boolean): void {
    if (this.webview) this.webview.node.active = isShown;
  }
}

const report = (what: string): void =>
  appContext.statisticsMgr.addQuibIndividualBehavior(`privacyPolicy_dialog_${what}`);

declare global {
  interface Views {
    PrivacyPolicyDialog: PrivacyPolicyDialog;
  }
}
