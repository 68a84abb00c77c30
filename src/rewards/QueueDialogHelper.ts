import type { UnreceivedCmd } from '../net/messages';

/** Shows the dialogs of granted rewards one after the other. */
export class QueueDialogHelper {
  update(_dt: number): void {}

  showAcqUnreceivedDialogByList(_props: UnreceivedCmd.UnreceivedProps[]): void {}
}
