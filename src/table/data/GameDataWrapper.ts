import { ServerGameState } from '../../core/enums/ServerGameState';
import type { RoomCmd } from '../../net/messages';
import type { SeatDataWrapper } from './SeatDataWrapper';

/** The running round as the player sees it. Without one, `state` is `ERROR` and there are no seats. */
export class GameDataWrapper {
  state: ServerGameState = ServerGameState.ERROR;
  dice: number[] = [];
  /** Seat number whose turn or decision it is. */
  curSeat = -1;
  lastSeat = -1;
  /** The tile played last. */
  lastCard = -1;
  /** Seconds left for the decision. */
  countdown = -1;
  /** When the record was sent, by `serverTime`: from then on `countdown` counts. */
  sentAt = 0;
  /** Direction of the swap of three tiles. */
  jiaoHuanPaiType = -1;
  /** Tiles left in the wall. */
  cardLeft = 0;
  settlements: unknown = [];
  /** The round's id in reports and offers. */
  videoId: string | undefined;
  roundTypeInfo: RoomCmd.RoundTypeInfo | undefined;
  critFactor = 0;
  isBiXiaHu = false;
  seats: SeatDataWrapper[] = [];
}
