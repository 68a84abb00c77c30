/*
 * Builds the seats of a round from the server's record and the seats of the table. Each seat is
 * first copied and matched by number with its table seat; directions, waits and first wins come
 * after, because they need the finished seats or the own one among them. The table's seats must
 * therefore be up to date before a round is wrapped.
 */
import { RecordEnum } from '../../core/enums/RecordEnum';
import { SeatStateEnum } from '../../core/enums/SeatStateEnum';
import { LogUtil } from '../../core/log/LogUtil';
import type { RoomCmd } from '../../net/messages';
import type { CardTypeEnum } from '../../rules/enums/CardTypeEnum';
import { directionOf } from './directionOf';
import { SeatDataWrapper } from './SeatDataWrapper';
import type { SeatWrapper } from './SeatWrapper';
import { setTingLists } from './tingLists';

/** The seats of a round; the table's seats tell who sits there. */
export function wrapSeats(data: RoomCmd.GameData, tableSeats: readonly SeatWrapper[]): SeatDataWrapper[] {
  const seats = data.seat.map((seat) => wrapSeat(seat, tableSeats));

  const own = seats.find((seat) => seat.isMine);
  // Without an own seat there is no point of reference, and the directions stay `NONE`.
  if (own) {
    for (const seat of seats) seat.dir = directionOf(seat.num, own.num);
  }
  // What only a table shows is worked out at a table.
  if (globalThis.gameContext) {
    // Needs `handCards`, `cardCount` and `huCardData` filled in, since it tells a drawn tile by
    // the held count.
    if (own) setTingLists(own, data.state);
    for (const seat of seats) setFirstWins(seat);
  }
  return seats;
}

function wrapSeat(data: RoomCmd.SeatData, tableSeats: readonly SeatWrapper[]): SeatDataWrapper {
  const seat = new SeatDataWrapper();
  seat.num = data.number;
  seat.isBanker = data.isOwner;
  seat.seatState = data.states;
  seat.isHu = data.states.includes(SeatStateEnum.HU_PAI);
  // A new array, while the other lists are the record's own. `heldCards` cuts the won tiles off
  // the end, so they must come last.
  seat.handCards = [...data.cards, ...data.huCardData.map(({ huCard }) => huCard)];
  // With 13 tiles left and one won this is 14, and `heldCount` gets back to 13.
  seat.cardCount = data.cardLeftCount + data.huCardData.length;
  seat.pengGangList = data.pengGangList;
  seat.playedCards = data.playedCards;
  seat.huCardData = data.huCardData;
  seat.flowers = data.flowers;
  seat.buHua = data.buHuaList;
  seat.firstCard = data.firstCard;
  seat.operateList = data.operateList;
  seat.tempLeave = data.tempLeave;
  seat.eventRecord = data.eventRecord;
  seat.integral = data.integral;
  seat.isQuanBao = data.isQuanBao;
  seat.serverTingData = data.tingData;
  seat.queType = data.queType as CardTypeEnum;
  // A 0 from the server keeps the default suit.
  seat.recommendQueType = (data.recommendQueType as CardTypeEnum) || seat.recommendQueType;
  seat.exchangeCards = data.huanZhangOut;
  seat.recommendExchangeCard = data.recommendExchangeCard;
  seat.huanSanZhangIn = data.huanZhangIn;

  // A seat unknown to the table has no user and is not the player's.
  const tableSeat = tableSeats.find(({ seatNumber }) => seatNumber === data.number);
  seat.user = tableSeat?.user;
  seat.isMine = tableSeat?.isMine ?? false;
  if (seat.isMine && seat.user) {
    LogUtil.log(
      '调试座位:',
      seat.user.nickname,
      '\n手牌:',
      seat.handCards,
      '\n听牌列表',
      seat.serverTingData,
    );
  }
  return seat;
}

/** The first win of each kind is voiced; a win that pays nothing is none. */
function setFirstWins(seat: SeatDataWrapper): void {
  for (const { scoreType, totalFan } of seat.eventRecord) {
    if (totalFan <= 0) continue;
    if (scoreType === RecordEnum.HU || scoreType === RecordEnum.QIANG_GANG_HU) seat.isFirstHu = true;
    if (scoreType === RecordEnum.ZIMO) seat.isFirstZiMo = true;
  }
}
