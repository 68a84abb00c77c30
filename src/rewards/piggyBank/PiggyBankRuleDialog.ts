/*
 * Counts when the rules of the piggy bank are shown and closed, and hides them on request. The
 * texts are fixed in the layout, so there is no data to bind.
 */
import { UIEnum } from '../../core/enums/UIEnum';
import { BaseUI } from '../../core/ui/BaseUI';
import { count } from '../welfare/reports';

/** What fills the piggy bank, and when it opens. */
export class PiggyBankRuleDialog extends BaseUI {
  override onShow(): void {
    count('piggy_bank_rule_show');
  }

  clickClose(): void {
    appContext.uiMgr.hideUI(UIEnum.PIGGY_BANK_RULE_DIALOG);
    count('piggy_bank_rule_click_close');
  }
}

declare global {
  interface Views {
    PiggyBankRuleDialog: PiggyBankRuleDialog;
  }
}
