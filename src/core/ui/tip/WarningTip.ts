import type { Label, Node } from '../../../engine';
import { UIEnum } from '../../enums/UIEnum';
import { BaseUI } from '../BaseUI';

/** A warning that stays until whoever opened it closes it, or lets the player do so. */
export class WarningTip extends BaseUI {
  warningLabel: Label | null = null;
  closeBtn: Node | null = null;
  callback: (() => void) | null = null;

  bindData(text: string, showClose: boolean): void {
    if (!this.warningLabel || !this.closeBtn) return;
    this.warningLabel.string = text;
    this.closeBtn.active = showClose;
  }

  bindConfirm(run: () => void): void {
    this.callback = run;
  }

  confirm(): void {
    this.callback?.();
  }

  clickClose(): void {
    appContext.uiMgr.hideUI(UIEnum.WARNING_TIP, this);
  }
}

declare global {
  interface Views {
    WarningTip: WarningTip;
  }
}
