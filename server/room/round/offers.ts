import { OperateEnum } from '../../../src/core/enums/OperateEnum';
import { canAddToPung, canKong, canPung, concealedKongs } from '../../../src/rules/claims';
import { RED_DRAGON } from '../../../src/rules/redDragon';
import { hasWon, type Round, type Seat } from './Round';
import { type Source, winOn } from './wins';
import type { Worth } from './worth';

const { PENG, GANG, HU, ZI_MO, PASS, PLAY_CARD } = OperateEnum;

/** Something that a seat may do now. A discard is offered like all else, so one rule checks every request. */
export interface Offer {
  type: OperateEnum;
  /** The tiles that it can be done with. */
  tiles: readonly number[];
  /** Of a win. */
  worth?: Worth;
}

export interface Answer {
  /** One of `OperateEnum`, or whatever a client has sent. */
  type: number;
  /** Of kongs and discards; 0 where the type says it all. */
  tile: number;
  /** The player plays a card that doubles this win. */
  isCrit?: boolean;
}

/** Takes the answer of a seat when it fits what is offered to it, and tells whether it does. */
export function answer(seat: Seat, chosen: Answer): boolean {
  const discardsAfterPass = chosen.type === PLAY_CARD && seat.answer?.type === PASS;
  if (seat.answer && !discardsAfterPass) return false;
  const offer = offerFor(seat.offers, chosen);
  if (!offer) return false;
  const needsTile = chosen.type === GANG || chosen.type === PLAY_CARD;
  if (needsTile && !offer.tiles.includes(chosen.tile)) return false;
  seat.answer = chosen;
  return true;
}

/** Players mix up the two kinds of wins: only one of them is ever offered. */
export function offerFor(offers: readonly Offer[], { type }: Answer): Offer | undefined {
  return offers.find((offer) => offer.type === type || (isWin(offer.type) && isWin(type)));
}

export function isWin(type: number): boolean {
  return type === HU || type === ZI_MO;
}

/** Whether no seat that is still thinking could outrank the best answer, or win beside a winner. */
export function isDecided(round: Round): boolean {
  if (round.seats.some(({ isBroke }) => isBroke)) return false;
  const best = Math.max(-1, ...round.seats.map(({ answer }) => (answer ? rankOf(answer.type) : -1)));
  return round.seats.every(
    ({ offers, answer }) => answer || offers.every(({ type }) => rankOf(type) <= best && !isWin(type)),
  );
}

function rankOf(type: number): number {
  return isWin(type) ? 3 : type === GANG ? 2 : type === PENG ? 1 : 0;
}

/** The seat's time is up: it lets pass what it was offered. */
export function lapse(seat: Seat): void {
  if (!seat.answer) seat.offers = [];
}

/** After the seat's own draw; its newest tile stands last in the hand. */
export function offersOnDraw(round: Round, seat: Seat, sources: readonly Source[]): Offer[] {
  const drawn = seat.hand[seat.hand.length - 1];
  const worth = winOn(round, seat, seat.hand.slice(0, -1), drawn, sources);
  const win: Offer[] = worth ? [{ type: ZI_MO, tiles: [drawn], worth }] : [];
  if (hasWon(seat)) return win;
  const kongs = concealedKongs(seat.hand);
  if (canAddToPung(seat.hand, seat.melds)) kongs.push(drawn);
  return withPass([...(kongs.length > 0 ? [{ type: GANG, tiles: kongs }] : []), ...win]);
}

/** On another seat's discard. Nobody can claim a red dragon. */
export function offersOnDiscard(round: Round, seat: Seat, tile: number): Offer[] {
  if (tile === RED_DRAGON) return [];
  const win = offersToWin(round, seat, tile, 'discard');
  if (hasWon(seat)) return win;
  const claims: Offer[] = [];
  if (canPung(seat.hand, tile)) claims.push({ type: PENG, tiles: [tile] });
  if (canKong(seat.hand, tile)) claims.push({ type: GANG, tiles: [tile] });
  return withPass([...claims, ...win]);
}

/** On a tile with which another seat makes a kong of its pung. */
export function offersOnKong(round: Round, seat: Seat, tile: number): Offer[] {
  const win = offersToWin(round, seat, tile, 'robbery');
  return hasWon(seat) ? win : withPass(win);
}

function offersToWin(round: Round, seat: Seat, tile: number, source: Source): Offer[] {
  const worth = winOn(round, seat, seat.hand, tile, [source]);
  return worth ? [{ type: HU, tiles: [tile], worth }] : [];
}

function withPass(offers: Offer[]): Offer[] {
  return offers.length > 0 ? [...offers, { type: PASS, tiles: [] }] : [];
}

export function discardOffer(seat: Seat): Offer {
  return { type: PLAY_CARD, tiles: [...seat.hand] };
}
