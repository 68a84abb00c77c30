/*
 * Swaps the stored table's whole seat list for the message's, so a player missing there is gone.
 */
import type { RoomCmd } from '../messages';
import { BaseDispatcher } from './BaseDispatcher';
import { replaceSeats } from './replaceSeats';

/** Somebody sat down or left. */
export class BTableInOutDispatcher extends BaseDispatcher<RoomCmd.BTableInOut> {
  protected override followUp(message: RoomCmd.BTableInOut): void {
    replaceSeats(message.seat);
  }
}
