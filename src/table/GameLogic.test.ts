/*
 * Drives a table through records and time and checks what comes out: effects triggered, dialogs
 * opened and records handed to the views. `sit` and `tell` deliver a record, and `step` lets
 * frames pass so that `GameLogic` takes it up; `play` needs no `step` after it. Delays are checked
 * from both sides, with one step that is too short and another that is enough.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { DirectionEnum } from '../core/enums/DirectionEnum';
import { GameListenerEnum } from '../core/enums/GameListenerEnum';
import { RecordEnum } from '../core/enums/RecordEnum';
import { ServerGameState, ServerTableState } from '../core/enums/ServerGameState';
import { TableEffectTypeEnum as Effect } from '../core/enums/TableEffectTypeEnum';
import { UIEnum } from '../core/enums/UIEnum';
import { GameLogic } from './GameLogic';
import { startTable } from './testing';

const { START_ROUND, FA_PAI, CHU_PAI, ROUND_END, BETWEEN_ROUND, ERROR } = ServerGameState;
const { WAITING, MATCHING, GAMING } = ServerTableState;

let table: ReturnType<typeof startTable>;
beforeEach(() => {
  table = startTable();
});
// An error caught by `contain` does not fail a test by itself. A test that provokes one has to
// empty this list, as the first one does with `splice`.
afterEach(() => expect(table.headless.errors).toEqual([]));

/** Kind and direction of the effects so far. */
const effects = () =>
  table.heard
    .filter(([event]) => event === GameListenerEnum.PLAY_GAME_2D_EFFECT)
    .map(([, kind, direction, parts]) => (parts ? [kind, direction, parts] : [kind, direction]));
const opened = () => vi.mocked(appContext.uiMgr.showUI).mock.calls.map(([view]) => view);
/**
 * Makes the round a won one; otherwise the HUANG_ZHUANG effect and its hold would come before the
 * settlement.
 */
const won = [{ states: [3] }];

it('hands each round record to the views, in the frame after it came, and empties them between tables', () => {
  const bindData = vi.fn();
  const logic = table.scene?.getComponent(GameLogic);
  Object.assign(logic as GameLogic, {
    moPaiCards: {
      // This view is bound before `tableDir`, so its error would keep the record from the compass
      // if it were not contained.
      bindData: () => {
        throw new Error('broken');
      },
    },
    tableDir: { bindData },
  });
  table.play({ state: CHU_PAI });
  const states = () => bindData.mock.calls.map(([{ state }]) => state);
  // Only what follows the change to MATCHING is counted: a single empty record.
  bindData.mockClear();
  table.sit(MATCHING);
  table.step();
  expect(bindData.mock.lastCall?.[0]).toMatchObject({ state: ERROR, seats: [] });
  expect(states()).toHaveLength(1);
  expect(table.headless.errors.splice(0).length).toBeGreaterThan(0);
});

it('marks the moments of a round; through all others the last one stays', () => {
  table.sit(WAITING);
  table.step();
  table.sit(GAMING);
  table.step();
  table.tell({ state: START_ROUND });
  table.step(0.1);
  expect(effects()).toEqual([[Effect.START_GAME, DirectionEnum.CENTER]]);
  gameContext.gameDataHelper.isFirstBroken = true;
  for (const state of [FA_PAI, CHU_PAI, CHU_PAI]) {
    table.tell({ state });
    table.step();
  }
  expect(gameContext.gameDataHelper.isFirstBroken).toBe(false);
  table.tell({ state: ROUND_END }, ...won);
  table.step();
  table.tell({ state: BETWEEN_ROUND }, ...won);
  // The settlement opens between 1.4 and 1.7 seconds after this record.
  table.step(1.4);
  expect(opened()).toEqual([]);
  table.step(0.3);
  expect(opened()).toEqual([UIEnum.SETTLEMENT_DIALOG]);
});

describe('a round that nobody has won', () => {
  const isSettled = () => opened().length > 0;

  it('is announced before the table goes on', () => {
    table.play({ state: ROUND_END });
    expect(effects()).toEqual([[Effect.HUANG_ZHUANG, DirectionEnum.CENTER]]);
    table.tell({ state: BETWEEN_ROUND });
    // What is left of the hold, then the look at the hands.
    table.step(2.7);
    // A won round is settled after 1.7 seconds; here 2.7 are still too few, because the
    // announcement is held first.
    expect(isSettled()).toBe(false);
    table.step(0.5);
    expect(isSettled()).toBe(true);
  });

  it('does not hurry the next one', () => {
    table.play({ state: ROUND_END });
    table.tell({ state: BETWEEN_ROUND });
    table.step(4);
    // The first settlement opened during the 4 seconds and must not count. The second ROUND_END
    // then gets 5 seconds, more than the 3.2 that sufficed above, yet nothing opens without
    // BETWEEN_ROUND.
    vi.mocked(appContext.uiMgr.showUI).mockClear();
    table.tell({ state: ROUND_END });
    table.step(5);
    expect(isSettled()).toBe(false);
  });
});

// Seat 2, on the right, loses 3 + 5, shown as one sum of -8. Gains bring no effect, so the 8 of
// seat 1 and the CHA_HUA_ZHU of seat 2 are passed over, and the loss of seat 4, on the left, comes
// next.
it('shows the last payments kind by kind before the settlement', () => {
  const pay = (scoreType: number, number: number, ...scores: number[]) => ({
    scoreType,
    number,
    settlementRecord: scores.map((score) => ({ number: 1, score })),
  });
  table.play(
    { state: BETWEEN_ROUND },
    { ...won[0], eventRecord: [pay(RecordEnum.TUI_SHUI, 1, 8)] },
    { eventRecord: [pay(RecordEnum.TUI_SHUI, 2, -3, -5), pay(RecordEnum.CHA_HUA_ZHU, 2, 4)] },
    {},
    { eventRecord: [pay(RecordEnum.CHA_DA_JIAO, 4, -20)] },
  );
  const score = (amount: number) => [{ type: 0, score: amount }];
  const refund = [Effect.TUI_SHUI, DirectionEnum.RIGHT];
  expect(effects()).toEqual([refund]);
  table.step(1);
  expect(effects()).toEqual([refund, [Effect.SCORE, DirectionEnum.RIGHT, score(-8)]]);
  table.step(3);
  expect(effects().slice(2)).toEqual([
    [Effect.CHA_DA_JIAO, DirectionEnum.LEFT],
    [Effect.SCORE, DirectionEnum.LEFT, score(-20)],
  ]);
  // After 4 seconds the last payment has been shown, but the settlement still waits; 2 more are
  // enough.
  expect(opened()).toEqual([]);
  table.step(2);
  expect(opened()).toEqual([UIEnum.SETTLEMENT_DIALOG]);
});

it('takes none of the last payments along to the hall', () => {
  const eventRecord = [{ scoreType: RecordEnum.TUI_SHUI, number: 2, settlementRecord: [{ score: -8 }] }];
  table.play({ state: BETWEEN_ROUND }, won[0], { eventRecord });
  table.scene?.destroy();
  // In the test above the sum followed within one second, so 5 are enough to expose a wait that
  // outlives the scene.
  table.step(5);
  expect(appContext.audioManager.setAudioWityEnum).not.toHaveBeenCalled();
});
