import { DirectionEnum } from '../../core/enums/DirectionEnum';
import type { RoomCmd, UserCmd } from '../../net/messages';
import { CardTypeEnum } from '../../rules/enums/CardTypeEnum';

/** One seat of the running round as the player sees it. */
export class SeatDataWrapper {
  /** The seat number, 1 to 4. */
  num = 0;
  /** Where the seat appears on the screen. */
  dir: DirectionEnum = DirectionEnum.NONE;
  user: UserCmd.User | undefined;
  isMine = false;
  isBanker = false;
  /** `SeatStateEnum` */
  seatState: number[] = [];
  isHu = false;

  /** The hand with the won tiles at its end. */
  handCards: number[] = [];
  /** Tiles in the hand, won ones included; the hands of others are known by their number only. */
  cardCount = 0;
  pengGangList: RoomCmd.PengGangData[] = [];
  playedCards: number[] = [];
  huCardData: RoomCmd.HuCardData[] = [];
  flowers: number[] = [];
  /** The flowers replaced in the latest step. */
  buHua: number[] = [];
  /** The hand as dealt, before its flowers are replaced; only in the record of the deal. */
  firstCard: number[] = [];

  /** What the seat may do now. */
  operateList: RoomCmd.OperateData[] = [];
  tempLeave = false;
  eventRecord: RoomCmd.EventRecord[] = [];
  /** Points in a friend room. */
  integral = 0;
  /** Pays for all. */
  isQuanBao = false;
  /** Has won on a discard, or on a kong that was robbed. */
  isFirstHu = false;
  /** Has won on a tile of its own draw. */
  isFirstZiMo = false;

  serverTingData: RoomCmd.TingData[] = [];
  /** The own seat while it has to discard: which discards leave the hand ready, and for what. */
  discardTingList: RoomCmd.TingData[] = [];
  /** The own seat: the tiles it waits for. */
  tingList: RoomCmd.TingCard[] = [];

  // Only offline rounds have a void suit and a swap of three tiles, and none has doubles.
  queType: CardTypeEnum = CardTypeEnum.DEFAULT;
  recommendQueType: CardTypeEnum = CardTypeEnum.WAN;
  exchangeCards: number[] = [];
  recommendExchangeCard: number[] = [];
  huanSanZhangIn: number[] = [];
  jiaBei = 0;
  fanBei = 0;

  /** The tiles that the seat plays with: `handCards` without the won ones, a drawn tile last. */
  get heldCards(): number[] {
    return this.handCards.slice(0, this.handCards.length - this.huCardData.length);
  }

  /** Their number, which is known of hidden hands too. */
  get heldCount(): number {
    return this.cardCount - this.huCardData.length;
  }

  /** The seat holds one tile more than between its turns. */
  get hasDrawn(): boolean {
    return this.heldCount % 3 === 2;
  }
}
