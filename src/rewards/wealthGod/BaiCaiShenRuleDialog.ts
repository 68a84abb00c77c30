import { UIEnum } from '../../core/enums/UIEnum';
import { BaseUI } from '../../core/ui/BaseUI';
import { count } from '../welfare/reports';

/** How often the god gives, and how his level rises. */
export class BaiCaiShenRuleDialog extends BaseUI {
  override onShow(): void {
    count('baicaishen_rule_dialog_show');
  }

  clickClose(): void {
    appContext.uiMgr.hideUI(UIEnum.BAI_CAI_SHEN_RULE_DIALOG);
    count('baicaishen_rule_dialog_close');
  }
}

declare global {
  interface Views {
    BaiCaiShenRuleDialog: BaiCaiShenRuleDialog;
  }
}
