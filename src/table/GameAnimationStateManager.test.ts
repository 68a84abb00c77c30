/*
 * Checks when the table holds back for the replacement of flowers, and what ends the hold. Each
 * test starts from a played state with seat 3 to draw, sends further server states and reads the
 * animation state from the manager.
 */
import { beforeEach, expect, it } from 'vitest';
import { AnimationState } from '../core/enums/AnimationState';
import { ServerGameState, ServerTableState } from '../core/enums/ServerGameState';
import { startTable } from './testing';

const { DEFAULT, BU_HUA, OTHER_BU_HUA } = AnimationState;
const { MO_PAI } = ServerGameState;

let table: ReturnType<typeof startTable>;
beforeEach(() => {
  table = startTable();
  table.play({ state: MO_PAI, curSeat: 3 });
});

const gate = () => gameContext.animationStateMgr;

// Only flowers of the seat that draws count, and not those which are also in its `firstCard`.
it.each([
  { name: 'the own flowers', curSeat: 1, seats: [{ buHuaList: [61] }], held: BU_HUA },
  { name: 'the flowers of another', curSeat: 2, seats: [{}, { buHuaList: [61] }], held: OTHER_BU_HUA },
  {
    name: 'no flowers of a seat that does not draw',
    curSeat: 2,
    seats: [{ buHuaList: [61] }],
    held: DEFAULT,
  },
  {
    name: 'no flowers of the deal',
    curSeat: 1,
    seats: [{ buHuaList: [61], firstCard: [61] }],
    held: DEFAULT,
  },
])('the table waits for $name', ({ curSeat, seats, held }) => {
  table.tell({ state: MO_PAI, curSeat }, ...seats);
  expect(gate().animationState).toBe(held);
});

it('only whoever plays the replacement ends it, or the next turn', () => {
  table.tell({ state: MO_PAI }, { buHuaList: [61] });
  // Ending the other kind must not lift this hold, nor must the state that follows without new
  // flowers.
  gate().stopAnimation(OTHER_BU_HUA);
  table.tell({ state: MO_PAI });
  expect(gate().animationState).toBe(BU_HUA);
  gate().stopAnimation(BU_HUA);
  expect(gate().animationState).toBe(DEFAULT);

  table.tell({ state: MO_PAI, curSeat: 2 }, {}, { buHuaList: [61] });
  expect(gate().animationState).toBe(OTHER_BU_HUA);
  // Nobody calls `stopAnimation` here: the turn passing from seat 2 to seat 3 is enough.
  table.tell({ state: MO_PAI, curSeat: 3 });
  expect(gate().animationState).toBe(DEFAULT);
});

it('a table without a round waits for nothing', () => {
  table.tell({ state: MO_PAI }, { buHuaList: [61] });
  table.sit(ServerTableState.WAITING);
  table.step();
  expect(gate().animationState).toBe(DEFAULT);
});
