import { DirectionEnum } from '../../core/enums/DirectionEnum';
import type { UserCmd } from '../../net/messages';

/** A seat of the table as the player sees it. */
export class SeatWrapper {
  seatNumber = 0;
  /** Where the seat appears on the screen. */
  dir: DirectionEnum = DirectionEnum.BOTTOM;
  user: UserCmd.User | undefined;
  ready = false;
  isMine = false;
  /** Waits for the next round. */
  waitStart = false;
  /** Hosts a friend table. */
  master = false;
  /** Only of the own seat: friends who are ready wait for it. */
  awaited = false;
}
