import { Button, Component } from '../../engine';

/** Pressed buttons of every view shrink alike. */
const PRESS_SCALE = 0.95;

/**
 * What every panel, dialog and tip derives from. The UI manager calls the hooks below; data is bound by the caller
 * that opens the view, after `onShow` and before `start`:
 *
 *     appContext.uiMgr.showUI(UIEnum.MAIL_DIALOG, (dialog) => dialog.bindData(mails));
 */
export class BaseUI extends Component {
  /** The view calls it itself when it closes. */
  closeCallback: (() => void) | null = null;
  /** Views that give a reward call it once the player has it. */
  rewardCallback: (() => void) | null = null;
  /** For whoever waits for the view's end, however it comes about. A panel that sweeps all dialogs away calls nobody. */
  hiddenCallback: (() => void) | null = null;
  /** What opens while this view is open comes to lie below it. */
  staysOnTop = false;

  bindCloseCallback(run: (() => void) | null): void {
    this.closeCallback = run;
  }

  /** Runs it once, however often the player presses before the view has gone. */
  runCloseCallback(): void {
    const run = this.closeCallback;
    this.closeCallback = null;
    run?.();
  }

  bindRewardCallback(run: (() => void) | null): void {
    this.rewardCallback = run;
  }

  /** A view with a `start` of its own calls this one, too. */
  override start(): void {
    for (const button of this.node.getComponentsInChildren(Button)) button.pressScale = PRESS_SCALE;
  }

  /** On the screen, or back on top of its stack by name. */
  onShow(..._args: unknown[]): void {}

  /** The view above has closed. */
  onResume(): void {}

  /** Covered by another view, or about to close. */
  onHide(): void {}

  /** The last call before the view is destroyed. */
  onClose(_reason?: unknown): void {}

  /** Starts the way out and says how many seconds to wait for it; -1 when there is none. */
  exitAnim(): number {
    return -1;
  }
}
