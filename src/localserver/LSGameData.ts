import { OperateEnum } from '../core/enums/OperateEnum';
import type { RoomCmd } from '../net/messages';
import { LSGameStateCodeEnum } from './LSGameStateCodeEnum';
import type { LSSeatData } from './LSSeatData';

/** All there is to know of an offline round. Each round has a new one. */
export class LSGameData {
  tableState: LSGameStateCodeEnum = LSGameStateCodeEnum.MATCHING;
  /** In the order of their numbers; none while players are looked for. */
  seats: LSSeatData[] = [];
  /** The wall. Tiles are taken from its end. */
  cards: number[] = [];
  dice: number[] = [];
  /** Direction of the swap; -1 until it is drawn. */
  jiaoHuanPaiType = -1;
  /** Seconds that the table shows. */
  countdown = 0;

  /** The seat on turn. */
  curSeat = -1;
  /** Who discarded last, and what; the tile is 0 once something has been claimed or won. */
  lastSeat = -1;
  lastCard = -1;

  // What the last resolution of offers leaves for the states behind it.
  /** Written out once, then cleared. */
  eventRecord: RoomCmd.EventRecord[] = [];
  keepOperate: OperateEnum = OperateEnum.NONE;
  keepOpSeat = 0;
  /** How many offers the seat on turn held. */
  keepCurSeatDataLength = 0;

  /** Milliseconds of the next delay, and the state that follows it. */
  delayTime = 0;
  delayState: LSGameStateCodeEnum = LSGameStateCodeEnum.DEFAULT;

  get ownSeat(): LSSeatData | undefined {
    return this.seats.find(({ isMine }) => isMine);
  }

  get seatOnTurn(): LSSeatData {
    return this.seatAt(this.curSeat);
  }

  seatAt(number: number): LSSeatData {
    const seat = this.seats.find(({ num }) => num === number);
    if (!seat) throw new Error(`the round has no seat ${number}`);
    return seat;
  }
}
