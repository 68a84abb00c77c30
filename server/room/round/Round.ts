import { ServerGameState } from '../../../src/core/enums/ServerGameState';
import { PengGangType } from '../../../src/rules/enums/PengGangType';
import type { Answer, Offer } from './offers';
import type { ScoreEvent } from './payments';
import { copiesOf, isFlower } from './tiles';

/**
 * One round in full, the hands of all seats included: what a single seat may see of it is made in `view.ts`.
 *
 * `playRound` in `playRound.ts` changes it from moment to moment; seats that are asked something answer through
 * `offers.ts`. Nothing here knows a clock, a link or chance.
 */
export interface Round {
  readonly rules: RoundRules;
  readonly bank: Bank;
  /** The players' records name the round by it. */
  readonly id: string;
  /** Numbers of the seats at which people play, not bots: the round gives them time to see what happens. */
  readonly people: number[];
  readonly dice: readonly [number, number];
  readonly banker: Seat;
  /** Seats 1 to 4, in turn order. */
  readonly seats: readonly Seat[];
  /** The next tile to draw stands last. */
  readonly wall: number[];
  readonly events: ScoreEvent[];
  state: ServerGameState;
  turn: Seat;
  /** The tile that others may claim: the last discard, or the one of a kong that can be robbed. */
  claimable: { tile: number; from: Seat } | null;
}

export interface RoundRules {
  /** Red dragons in the wall. */
  readonly dragons: number;
  /** Beans for one hua, the point of the game. */
  readonly bottomPoint: number;
  /** Beans that each seat pays to play. */
  readonly roundTicket: number;
  /** Every win counts twice, as among friends after a round that nobody has won. */
  readonly isDoubled?: boolean;
}

/** The beans of the seats. Nobody can owe any. */
export interface Bank {
  moneyOf(seat: number): number;
  pay(seat: number, amount: number, reason: string): void;
  /** Uses up a shield card of the seat, if it has one. */
  useShield(seat: number): boolean;
  /** The same with a super-double card; where cards are played with. */
  useSuperDouble?(seat: number): boolean;
  hasSuperDouble?(seat: number): boolean;
}

export interface Seat {
  readonly number: number;
  /** A tile just drawn stands last, the others are in order. */
  readonly hand: number[];
  readonly flowers: number[];
  readonly melds: RoundMeld[];
  readonly discards: number[];
  readonly won: WonTile[];
  /** Stays true when the discard is claimed and so lies no longer here. */
  hasDiscarded: boolean;
  /** The hand as dealt, flowers included, while the deal is shown. */
  dealt: number[];
  /** The flowers of the last draw, while their replacement is shown. */
  replaced: number[];
  /** What the seat may do at this moment, and what it has chosen. */
  offers: Offer[];
  answer: Answer | null;
  /** Has lost all beans, and the round waits until it has got some or is out. */
  isBroke: boolean;
  /** Without beans: neither plays nor pays any more. */
  isOut: boolean;
  /** Let a turn pass in silence: only discards what it draws until the player is back. */
  isAway: boolean;
}

export interface RoundMeld {
  type: PengGangType;
  readonly card: number;
  /** Number of the seat that the tile came from. */
  readonly source: number;
}

export interface WonTile {
  readonly tile: number;
  /** Of several winners of one tile only the first shows it. */
  readonly isFirst: boolean;
}

export function createSeat(number: number): Seat {
  return {
    number,
    hand: [],
    flowers: [],
    melds: [],
    discards: [],
    won: [],
    hasDiscarded: false,
    dealt: [],
    replaced: [],
    offers: [],
    answer: null,
    isBroke: false,
    isOut: false,
    isAway: false,
  };
}

/** A seat that has won stays in the round: it wins again or discards what it draws. */
export function hasWon(seat: Seat): boolean {
  return seat.won.length > 0;
}

/** The other seats that are still in the round, in turn order. */
export function othersAfter(round: Round, seat: Seat): Seat[] {
  return [...round.seats.slice(seat.number), ...round.seats.slice(0, seat.number - 1)].filter(
    (other) => !other.isOut,
  );
}

export function isDecidedByBankruptcy(round: Round): boolean {
  return round.seats.filter((seat) => !seat.isOut).length < 2;
}

/** Flowers are never what a turn ends with, so the round is over when only they are left. */
export function tilesLeft(round: Round): number {
  return round.wall.reduce((count, tile) => (isFlower(tile) ? count : count + 1), 0);
}

/** How many copies of a tile lie open in discards and melds. */
export function openCopies(round: Round, tile: number): number {
  let copies = 0;
  for (const { discards, melds } of round.seats) {
    copies += copiesOf(discards, tile);
    for (const meld of melds) if (meld.card === tile) copies += tilesInMeld(meld);
  }
  return copies;
}

export function tilesInMeld(meld: RoundMeld): number {
  return meld.type === PengGangType.PENG ? 3 : 4;
}

/** From here on all hands lie open. */
export function isOver(round: Round): boolean {
  return round.state >= ServerGameState.ROUND_END;
}
