/*
 * Turns the round into the client's message types and puts them into its store. The states of the
 * round call it after changing something, and each call writes the whole table anew, not just the
 * difference.
 */
import { DataEnum } from '../core/enums/DataEnum';
import { SeatStateEnum } from '../core/enums/SeatStateEnum';
import { RoomCmd } from '../net/messages';
import { store } from '../net/store';
import type { LSGameData } from './LSGameData';
import type { LSSeatData } from './LSSeatData';

/** Tells the client of the round, in the containers and messages of a room server: the table knows no difference. */
export function writeRound(round: LSGameData, state: number): void {
  // Encoded to bytes at once, so later changes to the round don't reach what has been stored. The
  // same bytes go out alone and inside the table message.
  const gameData = RoomCmd.GameData.toBinary(gameDataOf(round, state));
  const seat = round.seats.map(({ num, user }) => ({ seatNumber: num, user }));
  store(DataEnum.GAME_DATA, gameData);
  store(DataEnum.TABLE, RoomCmd.Table.create({ tableState: round.tableState, seat, gameData }));
  // The record isn't cleared here: until a state empties it, each further write sends the same
  // events again.
  if (round.eventRecord.length > 0) {
    store(DataEnum.EVENT_RECORD_MSG, RoomCmd.EventRecordMsg.create({ record: round.eventRecord }));
  }
}

const gameDataOf = (round: LSGameData, state: number) =>
  RoomCmd.GameData.create({
    state,
    curSeat: round.curSeat,
    lastSeat: round.lastSeat,
    lastCard: round.lastCard,
    leftCount: round.cards.length,
    leftTime: round.countdown,
    dice: round.dice,
    huanPaiType: round.jiaoHuanPaiType,
    seat: round.seats.map(seatDataOf),
  });

/**
 * A seat that has won reports two states, its own and `HU_PAI`, so the win doesn't hide whether it
 * still plays.
 */
const seatDataOf = (seat: LSSeatData) => ({
  number: seat.num,
  isOwner: seat.isBanker,
  states: seat.isHu ? [seat.seatState, SeatStateEnum.HU_PAI] : [seat.seatState],
  cards: seat.handCards,
  cardLeftCount: seat.handCards.length,
  playedCards: seat.playedCards,
  pengGangList: seat.pengGangList,
  huCardData: seat.huCardData,
  operateList: seat.operateList,
  eventRecord: seat.roundRecordList,
  recommendExchangeCard: seat.recommendExchangeCard,
  huanZhangOut: seat.exchangeCards,
  huanZhangIn: seat.huanSanZhangIn,
  recommendQueType: seat.recommendQueType,
  queType: seat.queType,
});
