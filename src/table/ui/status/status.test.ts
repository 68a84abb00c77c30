/*
 * Runs a test panel for each case and checks what the status marks show as records arrive. A case
 * sets the table with sit and the round with tell or play, lets time pass with step, and then
 * reads labels, active nodes and sent requests. The friends' invitation is checked here too,
 * because at their tables it appears where others see the matching cover.
 */
import { expect, it } from 'vitest';
import { DataEnum } from '../../../core/enums/DataEnum';
import { ServerGameState, ServerTableState } from '../../../core/enums/ServerGameState';
import { RoomCmd } from '../../../net/messages';
import { store } from '../../../net/store';
import { InviteUI } from '../friends/InviteUI';
import { startPanel } from '../testing';
import { BiXiaHuShow } from './BiXiaHuShow';
import { HuaCounter } from './HuaCounter';
import { MatchingUI } from './MatchingUI';
import { TableInfo } from './TableInfo';
import { TempLeaveUI } from './TempLeaveUI';

const { START_ROUND, DICE, FA_PAI, CHU_PAI, ROUND_END, BETWEEN_ROUND } = ServerGameState;
const { MATCHING, GAMING } = ServerTableState;
const FRIENDS = 2000;

const flowers = (count: number) => Array.from({ length: count }, () => 51);

// Of 20 flowers, 8 shown leave 12, and 22 shown leave 0. After the end the 15 left stay until the
// seat waits for the next round.
it.each([
  { state: START_ROUND, shown: [], left: '0' },
  { state: CHU_PAI, shown: [5, 0, 3], left: '12' },
  { state: CHU_PAI, shown: [11, 11], left: '0' },
  { state: ROUND_END, shown: [5], left: '15' },
  { state: ROUND_END, shown: [5], left: '0', waitStart: true },
])('counts $left hidden flowers in state $state', ({ state, shown, left, waitStart }) => {
  const { sit, step, tell, part } = startPanel();
  sit(GAMING, [{ waitStart }]);
  step();
  tell({ state }, ...shown.map((count) => ({ flowers: flowers(count) })));
  step();
  expect(part(HuaCounter).leftCount.string).toBe(left);
});

it('announces once that a round counts double, and then marks it', () => {
  const { play, tell, step, part, sit } = startPanel({ tableType: FRIENDS });
  const show = part(BiXiaHuShow);
  // The announcement first, then the sign.
  const seen = () => [show.spine.node.active, show.biXiaHuSign.active];
  play({ state: START_ROUND, isBiXiaHu: true });
  step(0.5);
  expect(seen()).toEqual([false, false]);
  // Now 1.1 seconds have passed, more than the delay of one second before the announcement.
  step(0.6);
  expect(seen()).toEqual([true, false]);
  tell({ state: DICE, isBiXiaHu: true });
  // The animation ends within this step, and its end brings up the sign.
  step(1.5);
  expect(seen()).toEqual([false, true]);
  sit(GAMING);
  // This record is past DICE and lacks isBiXiaHu, so the sign goes.
  tell({ state: FA_PAI });
  step();
  expect(seen()).toEqual([false, false]);
});

it('covers the hand of a player who is away until the round ends', () => {
  const { play, part, sent } = startPanel();
  const cover = part(TempLeaveUI);
  const covers = [CHU_PAI, ROUND_END].map((state) => {
    play({ state }, { tempLeave: true });
    return cover.node.active;
  });
  expect(covers).toEqual([true, false]);
  // Another seat's absence, given in the third argument, leaves the player's own hand uncovered.
  play({ state: CHU_PAI }, {}, { tempLeave: true });
  expect(cover.node.active).toBe(false);
  cover.clickCancelTempLeave();
  expect(sent).toEqual(['CANCEL_TEMP_LEAVE']);
});

it('names the room and its stakes on the panel and on the cloth, but not for friends', () => {
  const rooms = [3001, FRIENDS].map((tableType) => {
    const { sit, step, part, scene } = startPanel({
      tableType,
      room: { bottomPoint: 20_000, roundTicket: 200 },
    });
    sit(MATCHING);
    step();
    const { mode, bottomPoint, roundTicket } = part(TableInfo);
    // The cloth has a TableInfo of its own in the scene, filled from the same room data.
    const [cloth] = scene?.getComponentsInChildren(TableInfo) ?? [];
    // Gives the text of a visible label and false for one that is hidden, be it by a parent.
    return [mode, bottomPoint, roundTicket, cloth.mode, cloth.bottomPoint].map(
      (label) => label?.node.activeInHierarchy && label.string,
    );
  });
  expect(rooms).toEqual([
    ['新手场', '底分:2万', '200', '新手场', '底分:2万'],
    [false, false, false, false, false],
  ]);
});

// Here covers lists the matching cover, then the invitation.
it.each([
  { who: 'others', tableType: 3001, table: MATCHING, state: null, covers: [true, false] },
  { who: 'others', tableType: 3001, table: GAMING, state: START_ROUND, covers: [false, false] },
  { who: 'friends', tableType: FRIENDS, table: MATCHING, state: null, covers: [false, true] },
  { who: 'friends', tableType: FRIENDS, table: GAMING, state: CHU_PAI, covers: [false, false] },
  { who: 'friends', tableType: FRIENDS, table: GAMING, state: BETWEEN_ROUND, covers: [false, true] },
])('tells $who what they wait for at table $table, round $state', ({ tableType, table, state, covers }) => {
  const { sit, step, tell, part, sent } = startPanel({ tableType });
  // The table starts in a running game, so the covers have to follow the change made below.
  sit(GAMING);
  step();
  if (state) tell({ state });
  step();
  sit(table, [{ waitStart: true, ready: true }]);
  if (state) tell({ state });
  step();
  // At other tables no InviteUI is looked up, and false is compared instead.
  const invite = tableType === FRIENDS ? part(InviteUI) : null;
  expect([part(MatchingUI).node.active, invite?.node.active ?? false]).toEqual(covers);
  // The ready buttons are checked in the last row only: the seat is ready, so it is offered the
  // way back.
  if (state !== BETWEEN_ROUND) return;
  expect([invite?.readyOperation?.readyBtn.active, invite?.readyOperation?.cancelReadyBtn.active]).toEqual([
    false,
    true,
  ]);
  // Taking readiness back also goes out as a READY request.
  invite?.readyOperation?.onClickCancelReady();
  expect(sent.at(-1)).toBe('READY');
});

it.each([
  ['all four are ready', {}, false],
  ['one of the four is away', { missingSeat: [3] }, true],
])(
  'friends see the invitation between two rounds, unless the next begins at once: %s',
  (_, awaited, isSeen) => {
    const { step, part } = startPanel({ tableType: FRIENDS });
    const seat = [1, 2, 3, 4].map((seatNumber) => ({
      seatNumber,
      user: { username: seatNumber === 1 ? 'me' : `${seatNumber}` },
      waitStart: true,
      ready: true,
    }));
    // Friend data travels inside the table as bytes, so it is encoded first.
    const tableData = RoomCmd.FriendTableData.toBinary(RoomCmd.FriendTableData.create(awaited));
    store(
      DataEnum.TABLE,
      RoomCmd.Table.create({ tableType: FRIENDS, tableState: MATCHING, seat, tableData }),
    );
    step();
    // Seat 3 listed as missing keeps the invitation open, although all four seats are marked
    // ready.
    expect(part(InviteUI).node.active).toBe(isSeen);
  },
);
