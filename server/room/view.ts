import type { PartialMessage } from '@protobuf-ts/runtime';
import { OperateEnum } from '../../src/core/enums/OperateEnum';
import { RecordEnum } from '../../src/core/enums/RecordEnum';
import { RoundTypeInfoEnum } from '../../src/core/enums/RoundTypeInfoEnum';
import { ScoreComposedTypeEnum as ScorePart } from '../../src/core/enums/ScoreComposedTypeEnum';
import { SeatStateEnum } from '../../src/core/enums/SeatStateEnum';
import { ServerGameState } from '../../src/core/enums/ServerGameState';
import { RoomCmd } from '../../src/net/messages';
import { readyList } from './readyList';
import {
  bonusOf,
  CRIT_FACTOR,
  gainOf,
  huaOf,
  type Payment,
  type ScoreEvent,
  SUPER_DOUBLE_FACTOR,
} from './round/payments';
import { hasWon, isOver, type Round, type Seat, tilesLeft } from './round/Round';
import { isAbsent } from './round/script';

/** The client tells a banker to begin for as long as the last discard is this one. */
const NOTHING_DISCARDED = -1;

/**
 * The round as one seat may see it. Nothing else of a round is ever sent: hands, offers and ready lists of the
 * others are left out here until all hands lie open, the wall always.
 */
export function viewOf(round: Round, viewer: number, leftTime: number): RoomCmd.GameData {
  return RoomCmd.GameData.create({
    state: round.state,
    curSeat: round.turn.number,
    lastSeat: round.claimable?.from.number,
    lastCard: round.claimable?.tile ?? (hasBegun(round) ? 0 : NOTHING_DISCARDED),
    leftCount: tilesLeft(round),
    leftTime,
    dice: [...round.dice],
    seat: round.seats.map((seat) => ({
      ...openSide(round, seat),
      ...(seat.number === viewer ? ownSide(round, seat) : isOver(round) ? revealed(round, seat) : {}),
    })),
    videoId: round.id,
    roundTypeInfo: { type: RoundTypeInfoEnum.NORMAL_ROUND },
    critFactor: CRIT_FACTOR,
  });
}

/** The same for a player who comes back, or sees a moment again: the deal and the last flowers have been shown. */
export function viewOnReturn(round: Round, viewer: number, leftTime: number): RoomCmd.GameData {
  const view = viewOf(round, viewer, leftTime);
  for (const seat of view.seat) {
    seat.firstCard = [];
    seat.buHuaList = [];
  }
  return view;
}

const hasBegun = ({ seats }: Round) => seats.some(({ hasDiscarded }) => hasDiscarded);

function openSide(round: Round, seat: Seat): PartialMessage<RoomCmd.SeatData> {
  return {
    number: seat.number,
    isOwner: seat === round.banker,
    states: statesOf(round, seat),
    cardLeftCount: seat.hand.length,
    playedCards: [...seat.discards],
    pengGangList: seat.melds.map((meld) => ({ ...meld })),
    huCardData: seat.won.map(({ tile, isFirst }) => ({ huCard: tile, isFirstHuPai: isFirst })),
    flowers: [...seat.flowers],
    buHuaList: [...seat.replaced],
    tempLeave: seat.isAway,
  };
}

function revealed(round: Round, seat: Seat): PartialMessage<RoomCmd.SeatData> {
  return { cards: [...seat.hand], eventRecord: recordsOf(round, seat) };
}

function ownSide(round: Round, seat: Seat): PartialMessage<RoomCmd.SeatData> {
  const plays = round.state >= ServerGameState.ROUNDING && !isOver(round) && !seat.isOut;
  return {
    ...revealed(round, seat),
    firstCard: [...seat.dealt],
    operateList: openOffers(seat).map(({ type, tiles }) => ({ type, cards: [...tiles] })),
    tingData: plays ? readyList(round, seat) : [],
  };
}

/** Nothing for who is away or has answered, though others may still think. A discard needs no button. */
const openOffers = (seat: Seat) =>
  seat.answer || isAbsent(seat) ? [] : seat.offers.filter(({ type }) => type !== OperateEnum.PLAY_CARD);

function statesOf(round: Round, seat: Seat): SeatStateEnum[] {
  const states: SeatStateEnum[] = [];
  if (hasWon(seat)) states.push(SeatStateEnum.HU_PAI);
  if (seat.isBroke) states.push(SeatStateEnum.WAIT_RECHARGE);
  if (seat.isOut) states.push(SeatStateEnum.GIVE_UP);
  if (isOver(round)) {
    const wins = round.events.filter(isWin);
    const drew = wins.some((event) => event.kind === RecordEnum.ZIMO && event.seat === seat.number);
    const fed = wins.some(
      (event) => event.kind !== RecordEnum.ZIMO && event.payments[0].seat === seat.number,
    );
    if (fed) states.push(SeatStateEnum.DIAN_PAO);
    if (drew) states.push(SeatStateEnum.ZI_MO);
  }
  return states.length > 0 ? states : [SeatStateEnum.DEFAULT];
}

function isWin({ worth }: ScoreEvent) {
  return worth !== undefined;
}

/** What the seat has gained and paid so far, the newest last. */
function recordsOf({ events }: Round, { number }: Seat): PartialMessage<RoomCmd.EventRecord>[] {
  return events
    .filter((event) => event.seat === number || event.payments.some((payment) => payment.seat === number))
    .map((event) => ownRecord(event, number));
}

/** A score event in the list of a seat that it concerns: what the seat lost stands there below zero. */
function ownRecord(event: ScoreEvent, seat: number): PartialMessage<RoomCmd.EventRecord> {
  const gains = event.seat === seat;
  const payments = event.payments.filter((payment) => gains || payment.seat === seat);
  const signed = (amount: number) => (gains ? amount : 0 - amount);
  const others = payments.map((payment) => ({
    number: gains ? payment.seat : event.seat,
    score: signed(payment.amount),
    type: cardOf(payment),
  }));
  if (gains && others.length > 0) others[0].score += bonusOf(event);
  return {
    ...commonRecord(event),
    // The settlement names the cards that are in `totalFan`, also those that have brought no beans.
    score: partsOf(event),
    number: seat,
    totalFan: signed(huaOf(payments)),
    settlementRecord: others.map((other) => ({ ...other, ...flowersOf(event) })),
    winPlayerScore: others.reduce((sum, { score }) => sum + score, 0),
  };
}

/** A score event as it is announced to the whole table: payments are positive amounts. */
export function announcement(event: ScoreEvent): PartialMessage<RoomCmd.EventRecord> {
  return {
    ...commonRecord(event),
    score: partsOf(event).filter(({ type, score }) => type === ScorePart.NORMAL || score > 0),
    number: event.seat,
    totalFan: event.hua,
    settlementRecord: event.payments.map((payment) => ({
      number: payment.seat,
      score: payment.amount,
      type: cardOf(payment),
      ...flowersOf(event),
    })),
    winPlayerScore: gainOf(event) + bonusOf(event),
  };
}

function commonRecord({ kind, worth, tile }: ScoreEvent): PartialMessage<RoomCmd.EventRecord> {
  return { scoreType: kind, fan: worth?.patterns, huCard: tile };
}

/** What the gain is made of. */
function partsOf(event: ScoreEvent) {
  const { doubleGain, critGain, bonuses = [] } = event;
  const card = (type: ScorePart, count: number, score?: number) =>
    score === undefined ? [] : [{ type, score, count }];
  return [
    { type: ScorePart.NORMAL, score: gainOf(event) - (doubleGain ?? 0) - (critGain ?? 0) },
    ...card(ScorePart.JIA_BEI, SUPER_DOUBLE_FACTOR, doubleGain),
    ...card(ScorePart.CRIT, CRIT_FACTOR, critGain),
    ...bonuses,
  ];
}

function cardOf({ isShielded }: Payment): ScorePart {
  return isShielded ? ScorePart.SHIELD : ScorePart.NORMAL;
}

function flowersOf({ worth }: ScoreEvent) {
  return { yingHuaCount: worth?.hardFlowers ?? 0, ruanHuaCount: worth?.softFlowers ?? 0 };
}
