/*
 * Counts when the table of odds is shown and closed, and hides it on request. It binds no data,
 * since the odds are part of the layout.
 */
import { UIEnum } from '../../core/enums/UIEnum';
import { BaseUI } from '../../core/ui/BaseUI';
import { count } from '../welfare/reports';

/** The odds of the prizes. */
export class HallLuckyTurntableRuleDialog extends BaseUI {
  override onShow(): void {
    count('hall_lucky_turntable_rule_show');
  }

  clickCloseDialog(): void {
    appContext.uiMgr.hideUI(UIEnum.HALL_LUCKY_TURNTABLE_RULE_DIALOG);
    count('hall_lucky_turntable_rule_close');
  }
}

declare global {
  interface Views {
    HallLuckyTurntableRuleDialog: HallLuckyTurntableRuleDialog;
  }
}
