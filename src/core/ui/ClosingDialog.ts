import type { UIEnum } from '../enums/UIEnum';
import { BaseUI } from './BaseUI';

/**
 * A dialog that somebody waits for. It takes some frames to go, in which its buttons still feel a finger: it asks to
 * go once, and tells its opener once.
 */
export abstract class ClosingDialog extends BaseUI {
  protected abstract readonly view: UIEnum;
  protected isClosing = false;

  closeDialog(): void {
    if (!this.isClosing) appContext.uiMgr.hideUI(this.view, this);
    this.isClosing = true;
  }

  /** The player goes without what was offered. */
  protected decline(): void {
    if (this.isClosing) return;
    this.closeDialog();
    this.runCloseCallback();
  }
}
