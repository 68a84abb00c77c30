/*
 * Takes the remote notices when the dialog shows, hides the tabs without a text and opens the
 * first that has one. The tabs share one label, and the click methods read from the copy made in
 * onShow.
 */
import type { NoticeConfigData } from '../../core/config/remote/NoticeConfigContainer';
import { UIEnum } from '../../core/enums/UIEnum';
import { BaseUI } from '../../core/ui/BaseUI';
import type { LongText } from '../../core/ui/widget/LongText';
import type { Toggle } from '../../engine';

/** What the operator has to say, on up to three tabs. The texts come from the release files. */
export class NoticeDialog extends BaseUI {
  // Linked by the prefab.
  contentLabel!: LongText;
  loseWinToggle!: Toggle;
  greenGameToggle!: Toggle;
  obeyRuleToggle!: Toggle;

  /** As they were when the dialog opened. */
  #notices: NoticeConfigData = {};

  override onShow(): void {
    const notices = appContext.configMgr.getRemoteNoticeConfigData();
    if (!notices) {
      appContext.uiMgr.showToast('暂无公告');
      this.closeDialog();
      return;
    }
    this.#notices = { ...notices };
    // The order decides which tab opens: with greenGame empty and both others filled,
    // loseWinNotice shows.
    const tabs = [
      { toggle: this.greenGameToggle, text: notices.greenGame },
      { toggle: this.loseWinToggle, text: notices.loseWinNotice },
      { toggle: this.obeyRuleToggle, text: notices.obeyRuleNotice },
    ];
    for (const { toggle, text } of tabs) toggle.node.active = Boolean(text);
    // With every text empty the third entry stands in, though its tab is hidden, and the label is
    // emptied.
    const first = tabs.find(({ text }) => text) ?? tabs[2];
    first.toggle.isChecked = true;
    // Set directly, so the first text does not depend on the toggle calling its handler.
    this.#show(first.text);
  }

  clickGreenGameToggle(): void {
    this.#show(this.#notices.greenGame);
  }

  clickLoseWinToggle(): void {
    this.#show(this.#notices.loseWinNotice);
  }

  clickObeyRuleToggle(): void {
    this.#show(this.#notices.obeyRuleNotice);
  }

  closeDialog(): void {
    appContext.uiMgr.hideUI(UIEnum.NOTICE_DIALOG);
  }

  /**
   * Remote values need not match their type: String turns a number into text, and a missing notice
   * becomes an empty one.
   */
  #show(text: string | undefined): void {
    this.contentLabel.string = String(text ?? '');
  }
}

declare global {
  interface Views {
    NoticeDialog: NoticeDialog;
  }
}
