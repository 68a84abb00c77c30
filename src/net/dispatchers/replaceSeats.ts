import { DataEnum } from '../../core/enums/DataEnum';
import { host } from '../../engine';
import type { RoomCmd } from '../messages';

/** Puts a new seat list into the stored table and lets its view model follow. */
export function replaceSeats(seats: RoomCmd.Seat[]): void {
  const container = appContext.dataRep.getContainer<RoomCmd.Table>(DataEnum.TABLE);
  const table = container?.read();
  if (table) table.seat = seats;
  container?.invalidate(host.now());
}
