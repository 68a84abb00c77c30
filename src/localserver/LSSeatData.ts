import type { OperateEnum } from '../core/enums/OperateEnum';
import { SeatStateEnum } from '../core/enums/SeatStateEnum';
import type { RoomCmd, UserCmd } from '../net/messages';
import { CardTypeEnum } from '../rules/enums/CardTypeEnum';
import type { DiscardTingData, TingData } from '../rules/tingList';
import type { OperateData } from '../table/OperateData';

/** One seat of an offline round. */
export class LSSeatData {
  isBanker = false;
  isMine = false;
  seatState: SeatStateEnum = SeatStateEnum.DEFAULT;
  /** Has won at least once, and plays on. */
  isHu = false;

  /** A drawn tile stays at the end until the hand is next sorted. */
  handCards: number[] = [];
  playedCards: number[] = [];
  pengGangList: RoomCmd.PengGangData[] = [];
  huCardData: RoomCmd.HuCardData[] = [];

  recommendExchangeCard: number[] = [];
  /** Set aside for the swap. */
  exchangeCards: number[] = [];
  /** Received in the swap. */
  huanSanZhangIn: number[] = [];
  recommendQueType: CardTypeEnum = CardTypeEnum.DEFAULT;
  /** The suit that the seat must be rid of before it can win. */
  queType: CardTypeEnum = CardTypeEnum.DEFAULT;

  /** What the seat may do now. */
  operateList: OperateData[] = [];
  /** Its answer, and the tile of it; 0 or `NONE` while there is none. */
  lastOperate: OperateEnum | 0 = 0;
  lastOperateCard = 0;

  /** What the seat has gained and paid in this round. */
  roundRecordList: RoomCmd.EventRecord[] = [];

  constructor(
    /** 1 to 4. */
    readonly num: number,
    readonly user: UserCmd.User,
  ) {}

  /** What the hand waits for; nothing while it holds a tile too many. */
  get tingList(): TingData[] {
    return gameContext.huHelper.getTingList(this.handCards, this.queType, this.pengGangList);
  }

  /** Of a hand with a tile too many: the discards that leave it ready. */
  get discardTingList(): DiscardTingData[] {
    return gameContext.huHelper.getDiscardTingList(this.handCards, this.queType, this.pengGangList);
  }
}
