import { ServerGameState } from '../../../src/core/enums/ServerGameState';
import { sortHand } from '../../../src/rules/order';
import type { Random, Seed } from '../../random';
import { createSeat, type Round, type Seat } from './Round';
import { allTiles, isFlower } from './tiles';

/**
 * How a round is to begin; what is left out is drawn.
 *
 *     { banker: 1, hands: { 1: [61, 62, 51, 51, 23, 23, 23, …], 2: [15, 15] }, wall: [38, 61, 12] }
 */
export interface ArrangedRound {
  /** The seed that the log gave for a round deals it again. */
  seed?: Seed;
  /** Seat number. */
  banker?: number;
  dice?: [number, number];
  /**
   * What seats hold after the deal, by seat number: up to 13 tiles, 14 for the banker, and the flowers shown.
   * A hand that is given in full gets no other flowers; the banker's last tile is the one just drawn.
   */
  hands?: Record<number, number[]>;
  /** The next tiles to be drawn, in this order. */
  wall?: number[];
}

export function createRound(
  table: Pick<Round, 'id' | 'rules' | 'bank' | 'people'>,
  random: Random,
  arranged: ArrangedRound = {},
): Round {
  const seats = [1, 2, 3, 4].map(createSeat);
  const banker = seats[(arranged.banker ?? random.between(1, 4)) - 1];
  return {
    ...table,
    dice: arranged.dice ?? [random.between(1, 6), random.between(1, 6)],
    banker,
    seats,
    wall: stackWall(random.shuffle(allTiles(table.rules.dragons)), banker.number, arranged),
    events: [],
    state: ServerGameState.START_ROUND,
    turn: banker,
    claimable: null,
  };
}

/** Hands out the tiles. Each seat draws on until it has its number of tiles without the flowers. */
export function deal(round: Round): void {
  for (const seat of round.seats) {
    const size = handSize(seat.number, round.banker.number);
    const drawn: number[] = [];
    while (seat.hand.length < size) {
      const tile = round.wall.pop() as number;
      drawn.push(tile);
      (isFlower(tile) ? seat.flowers : seat.hand).push(tile);
    }
    seat.dealt = drawn.slice(0, size);
    sortHand(seat.dealt);
    sortButDrawn(seat, round.banker);
  }
}

function sortButDrawn(seat: Seat, banker: Seat) {
  const drawn = seat === banker ? seat.hand.splice(-1) : [];
  sortHand(seat.hand);
  seat.hand.push(...drawn);
}

function handSize(seat: number, banker: number) {
  return seat === banker ? 14 : 13;
}

/** Puts shuffled tiles in an order in which the deal and the draws come out as arranged. */
function stackWall(tiles: number[], banker: number, { hands = {}, wall = [] }: ArrangedRound): number[] {
  const take = (tile: number) => {
    const index = tiles.indexOf(tile);
    if (index < 0) throw new Error(`The arranged round needs more copies of ${tile} than this room has`);
    return tiles.splice(index, 1)[0];
  };
  const isFlowerFirst = (a: number, b: number) => Number(isFlower(b)) - Number(isFlower(a));
  const given = [1, 2, 3, 4].map((seat) => [...(hands[seat] ?? [])].sort(isFlowerFirst).map(take));
  const next = wall.map(take);

  const order = given.flatMap((hand, i) => {
    const size = handSize(i + 1, banker);
    let missing = size - hand.filter((tile) => !isFlower(tile)).length;
    if (missing < 0) throw new Error(`Seat ${i + 1} is given more than ${size} tiles`);
    for (; missing > 0; missing--) {
      let tile = tiles.pop() as number;
      for (; isFlower(tile); tile = tiles.pop() as number) hand.push(tile);
      hand.push(tile);
    }
    return hand;
  });
  return [...order, ...next, ...tiles].reverse();
}
