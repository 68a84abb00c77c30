/*
 * Runs whole tables through the states of a round and looks at the wall they leave: which tile
 * comes next, how many are shown, and whether the tiles are taken from the pool again. The helpers
 * go by refreshCardList, which is in the order of the draw, so its first active tile is the next
 * to be drawn.
 */
import { afterEach, expect, it } from 'vitest';
import { DataEnum } from '../../../core/enums/DataEnum';
import { GameListenerEnum } from '../../../core/enums/GameListenerEnum';
import { ServerGameState, ServerTableState } from '../../../core/enums/ServerGameState';
import { startTable } from '../../testing';
import { MoPaiCards } from './MoPaiCards';

const { START_ROUND, DICE, FA_PAI, ROUNDING, CHU_PAI } = ServerGameState;

/**
 * Outlives the test body, because the check after each test reads the errors of the table that it
 * holds.
 */
let table: ReturnType<typeof startTable>;
afterEach(() => expect(table.headless.errors).toEqual([]));

const wall = () => table.scene?.getComponentsInChildren(MoPaiCards)[0] as MoPaiCards;
const shown = () => wall().refreshCardList.filter(({ active }) => active);

/** Side and number of the tile that is drawn next. */
function next(): string {
  const { bottomCards, rightCards, upCards, leftCards } = wall();
  const [tile] = shown();
  const sides = { bottom: bottomCards, right: rightCards, top: upCards, left: leftCards };
  const [side, tiles] = Object.entries(sides).find(([, tiles]) => tiles.includes(tile)) ?? ['', []];
  return `${side} ${tiles.indexOf(tile)}`;
}

// Dice 3 and 5 with the banker in seat 1: 8 counts to the fourth side, the left one, and the lower
// die leaves out 3 stacks, so the draw starts at left 6. After 53 tiles, 22 have come from the
// left and 28 from the top, which makes right 3 the next. Without dice nothing is left out, and
// the start is left 0.
it.each([
  { dice: [3, 5], banker: 1, first: 'left 6', after53: 'right 3' },
  { dice: [2, 2], banker: 2, first: 'bottom 4', after53: 'top 1' },
  { dice: [6, 6], banker: 3, first: 'right 12', after53: 'left 9' },
  { dice: [1, 1], banker: 4, first: 'bottom 2', after53: 'left 27' },
  { dice: [], banker: 1, first: 'left 0', after53: 'top 25' },
])(
  'after $dice, the banker in seat $banker, is drawn clockwise from $first',
  ({ first, after53, ...round }) => {
    table = startTable({ tableType: 1001 });
    const seats = [1, 2, 3, 4].map((seat) => ({ isOwner: seat === round.banker }));
    table.play({ state: START_ROUND, dice: round.dice, leftCount: 112 }, ...seats);
    expect(next()).toBe(first);
    table.tell({ state: ROUNDING, dice: round.dice, leftCount: 59 }, ...seats);
    table.step();
    expect(next()).toBe(after53);
  },
);

// Three sides have 28 tiles each, 84 together; the bottom has 24 and the dragons of the mode. So
// 84 + 30 = 114, 84 + 24 = 108 and 84 + 28 = 112.
it.each([
  { room: 3001, total: 114, bottom: 30 },
  { room: 4001, total: 108, bottom: 24 },
  { room: 1001, total: 112, bottom: 28 },
])('in room $room has $total tiles, $bottom of them before the player', ({ room, total, bottom }) => {
  table = startTable({ tableType: room });
  table.play({ state: START_ROUND, leftCount: total });
  expect(shown()).toHaveLength(total);
  expect(wall().bottomCards).toHaveLength(bottom);
});

/** How many tiles the wall has, each time that it has fewer. */
function countDown(seconds: number): number[] {
  // Looks thirty times a second, while the deal takes its steps 120 ms apart, so that no count
  // slips through between two looks.
  const counts = [];
  for (let time = 0; time < seconds; time += 1 / 30) {
    table.step();
    counts.push(shown().length);
  }
  // A Set keeps the order of first appearance, so equal counts in a row become one.
  return [...new Set(counts)];
}

it('gives the hands away in steps, whether or not it was seen before', () => {
  // 112 before the deal, less 4 eight times, 5 four times and 1 at last, comes to 59. The first
  // step is shown at once, so 112 itself does not appear.
  const steps = [108, 104, 100, 96, 92, 88, 84, 80, 75, 70, 65, 60, 59];
  // Without DICE, keepLeftCount is still 0, and the wall works out its former size from 59 + 53 =
  // 112. Both ways must give the same steps.
  for (const before of [DICE, null]) {
    table = startTable({ tableType: 1001 });
    table.sit(ServerTableState.GAMING);
    if (before) table.tell({ state: before, leftCount: 112 });
    table.step();
    table.tell({ state: FA_PAI, leftCount: 59 });
    expect(countDown(2)).toEqual(steps);
  }
});

it('follows a round that goes on before the deal has been shown', () => {
  table = startTable({ tableType: 1001 });
  table.play({ state: DICE, leftCount: 112 });
  table.tell({ state: FA_PAI, leftCount: 59 });
  // Stops while later steps of the deal still wait on their timers. The next record raises the
  // number of the deal, so they fire without effect and 58 stays.
  table.step(0.5);
  table.tell({ state: CHU_PAI, leftCount: 58 });
  expect(countDown(2)).toEqual([58]);
});

it('is there again for a player who was not let go, and stays in the pool for one who was', () => {
  table = startTable({ tableType: 1001 });
  table.play({ state: CHU_PAI, leftCount: 40 });
  const leave = () => table.app.listenerMgr.trigger(GameListenerEnum.RECOVERY_CARD_POOL);
  leave();
  expect(wall().refreshCardList).toEqual([]);
  // The round still has seats, so the wall takes its tiles anew although they were given back.
  table.tell({ state: CHU_PAI, leftCount: 39 });
  table.step();
  expect(shown()).toHaveLength(39);
  leave();
  // Now the round's record goes as well. Without seats, a wall that was given back must stay
  // empty.
  table.app.dataRep.clearContainer(DataEnum.GAME_DATA_WRAPPER);
  table.step();
  expect(wall().refreshCardList).toEqual([]);
});
