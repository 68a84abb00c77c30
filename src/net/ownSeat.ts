import { DataEnum } from '../core/enums/DataEnum';
import type { RoomCmd } from './messages';
import { store } from './store';

export function isOwnSeat(seat: RoomCmd.Seat): boolean {
  const name = appContext.userHelper.myUserName;
  return Boolean(name) && seat.user?.username === name;
}

/** The tables send the whole player record with each seat, beans and cards included: the own one is the newest. */
export function storeOwnUser(seats: readonly RoomCmd.Seat[]): void {
  const own = seats.find(isOwnSeat);
  if (own) store(DataEnum.USER, own.user);
}
