import type { UnreceivedCmd } from '../../net/messages';

/** Seconds until a reward dialog with a banner confirms itself. */
export const AUTO_CONFIRM = 8;

/** A reward that waits to be shown. */
export class QueueDialogWrapper {
  constructor(
    readonly unreceivedProps: UnreceivedCmd.UnreceivedProps | null,
    /** Every caller wants its reward shown as soon as its turn comes. */
    readonly directlyReceive = true,
    /** Called when the player has confirmed the dialog. */
    readonly confirmCallback: (() => void) | null = null,
    readonly autoConfirm = AUTO_CONFIRM,
  ) {}
}
