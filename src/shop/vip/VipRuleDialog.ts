/*
 * Reports when the rules are shown and when they are closed, and hides them under the same id that
 * `VipDialog` opens them with.
 */
import { UIEnum } from '../../core/enums/UIEnum';
import { BaseUI } from '../../core/ui/BaseUI';

/** How VIP levels are reached. */
export class VipRuleDialog extends BaseUI {
  override onShow(): void {
    appContext.statisticsMgr.sendEvent('vip界面_规则界面显示成功');
  }

  clickClose(): void {
    appContext.statisticsMgr.sendEvent('vip界面_规则界面点击关闭');
    appContext.uiMgr.hideUI(UIEnum.VIP_RULE_DIALOG);
  }
}

declare global {
  interface Views {
    VipRuleDialog: VipRuleDialog;
  }
}
