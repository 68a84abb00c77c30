/*
 * Turns the seats' answers to their offers into changes of hands, melds, coins and discards. Only
 * the strongest valid answer is carried out; then the answers and offers of all seats are wiped.
 * What stays in keepOperate, keepOpSeat and keepCurSeatDataLength tells resumePlay whose turn
 * comes next and how it begins.
 */
import { OperateEnum } from '../../core/enums/OperateEnum';
import { RoomCmd } from '../../net/messages';
import { PengGangType } from '../../rules/enums/PengGangType';
import type { LSGameData } from '../LSGameData';
import type { LSSeatData } from '../LSSeatData';
import { lastTile, takeOut } from './hand';
import { answer, isAnswerOffered, offerOf } from './offers';
import { charge } from './payments';

const { NONE, PENG, GANG, HU } = OperateEnum;

/** Carries out the strongest answer, a win before a kong before a pung, and ends all offers. */
export function resolveAnswers(round: LSGameData): void {
  const answering = (operation: OperateEnum) =>
    round.seats.filter((seat) => seat.lastOperate === operation && isAnswerOffered(seat));
  const operation = [HU, GANG, PENG].find((strongest) => answering(strongest).length > 0) ?? NONE;
  // Only a win can be shared: for two melds there are not enough copies of a tile.
  const seats = answering(operation);

  round.keepOperate = operation;
  // The last winner in seat order counts: when seats 2 and 3 win on one discard, this is 3, and
  // resumePlay goes on after seat 3.
  round.keepOpSeat = seats.at(-1)?.num ?? 0;
  // Must be read before the offers are emptied below: with NONE, resumePlay takes a count above
  // zero to mean that the seat on turn has passed.
  round.keepCurSeatDataLength = round.seatOnTurn.operateList.length;
  if (operation === HU) round.eventRecord = seats.map((seat, i) => win(round, seat, i === 0));
  if (operation === GANG) round.eventRecord = [kong(round, seats[0])];
  if (operation === PENG) pung(seats[0], round.lastCard);

  if (operation !== NONE) {
    // An acting seat that is not on turn has claimed a discard, which leaves the pile once,
    // however many win on it.
    if (round.keepOpSeat !== round.curSeat) round.seatAt(round.lastSeat).playedCards.pop();
    round.lastCard = 0;
  }
  for (const seat of round.seats) {
    answer(seat, NONE);
    seat.operateList = [];
  }
}

function meld(seat: LSSeatData, type: PengGangType, card: number): void {
  seat.pengGangList.push(RoomCmd.PengGangData.create({ type, card }));
}

function pung(seat: LSSeatData, tile: number): void {
  takeOut(seat, [tile, tile]);
  meld(seat, PengGangType.PENG, tile);
}

function kong(round: LSGameData, seat: LSSeatData): RoomCmd.EventRecord {
  const tile = seat.lastOperateCard || (offerOf(seat, GANG)?.cards[0] ?? 0);
  // Removes every copy: four for a concealed kong, three for a claimed discard, one when a pung is
  // extended.
  seat.handCards = seat.handCards.filter((held) => held !== tile);
  if (seat.num !== round.curSeat) {
    meld(seat, PengGangType.GANG_MING, tile);
    return charge.exposedKong(round, seat);
  }
  const punged = seat.pengGangList.find(({ card }) => card === tile);
  if (punged) {
    punged.type = PengGangType.GANG_MING;
    return charge.addedKong(round, seat);
  }
  meld(seat, PengGangType.GANG_AN, tile);
  return charge.concealedKong(round, seat);
}

/** Of several winners on one discard, the first gets the tile itself. */
function win(round: LSGameData, seat: LSSeatData, isFirstHuPai: boolean): RoomCmd.EventRecord {
  const isSelfDrawn = seat.num === round.curSeat;
  const huCard = isSelfDrawn ? lastTile(seat) : round.lastCard;
  seat.isHu = true;
  seat.huCardData.push({ huCard, isFirstHuPai });
  if (!isSelfDrawn) return charge.winOnDiscard(round, seat);
  // The tile goes after lastTile has read it and before the charge, which expects it outside the
  // hand.
  seat.handCards.pop();
  return charge.selfDrawnWin(round, seat, huCard);
}
