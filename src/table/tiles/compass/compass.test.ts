/*
 * Checks which way the compass faces, which wind shines, and how the countdown runs, hides and
 * makes a player think aloud. Rounds are told to the table and time is stepped, or passed without
 * frames where the clock alone must count. The picture on the digits mesh serves as the number
 * seen.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { AudioNameEnum } from '../../../core/enums/AudioNameEnum';
import { ServerGameState, ServerTableState } from '../../../core/enums/ServerGameState';
import { RELIEF_GRACE } from '../../../core/enums/shownTimes';
import { CmdType } from '../../../net/CmdType';
import { RoomCmd } from '../../../net/messages';
import { startTable } from '../../testing';
import { TableCountDown } from './TableCountDown';
import { TableDir } from './TableDir';

const { FA_PAI, ROUNDING, OPERATE, CHU_PAI, ROUND_END } = ServerGameState;

let table: ReturnType<typeof startTable>;
beforeEach(() => {
  table = startTable();
});
afterEach(() => expect(table.headless.errors).toEqual([]));

// The turn is 90 degrees times the first seat's direction less one. For a player in seat 2 the
// first seat has direction 4, which gives 270.
it.each([
  { own: 1, turn: 0 },
  { own: 2, turn: 270 },
  { own: 3, turn: 180 },
  { own: 4, turn: 90 },
])('turns its East to the first seat: by $turn for a player in seat $own', ({ own, turn }) => {
  const seats = [1, 2, 3, 4].map((seat) => ({ user: { username: seat === own ? 'me' : `bot${seat}` } }));
  table.sit(ServerTableState.GAMING, seats);
  table.tell({ state: CHU_PAI, curSeat: 3 });
  table.step();
  const [compass] = table.scene?.getComponentsInChildren(TableDir) ?? [];
  const { east, south, west, north } = compass;
  expect(compass.node.eulerAngles.y).toBe(turn);
  expect([east, south, west, north].map(({ active }) => active)).toEqual([false, false, true, false]);
});

/**
 * The picture stays on the material while the node is hidden, so the node has to be asked first.
 */
const digits = () => {
  const [{ renderer }] = table.scene?.getComponentsInChildren(TableCountDown) ?? [];
  return renderer.node.active ? renderer.material?.mainTexture?.name : '';
};

it('counts down to 1 and stays there, and is hidden from the deal to the first turn', () => {
  table.play({ state: OPERATE, leftTime: 3 });
  const seen = [digits()];
  for (let second = 0; second < 5; second++) {
    table.step(1);
    seen.push(digits());
  }
  // The last three entries are the 1 that stays, as there is no picture for 0.
  expect(seen).toEqual(['3', '2', '1', '1', '1', '1']);
  for (const state of [FA_PAI, ROUNDING]) {
    table.tell({ state });
    table.step();
    expect(digits()).toBe('');
  }
});

// The voice comes when the number goes from 6 to 5 in CHU_PAI. A countdown that begins at 5 never
// makes that step, and OPERATE is no discard.
it.each([
  { state: CHU_PAI, leftTime: 15, voices: [[AudioNameEnum.LET_ME_THINK, undefined]] },
  { state: CHU_PAI, leftTime: 5, voices: [] },
  { state: OPERATE, leftTime: 15, voices: [] },
])('with $leftTime s in state $state somebody thinks aloud: $voices', ({ state, leftTime, voices }) => {
  table.play({ state, leftTime });
  table.step(16);
  expect(table.app.audioManager.playAudioEffect).toHaveBeenCalledTimes(voices.length);
  for (const voice of voices) expect(table.app.audioManager.playAudioEffect).toHaveBeenCalledWith(...voice);
});

it('hears nobody think who has just discarded', () => {
  table.play({ state: CHU_PAI, leftTime: 15 });
  table.step(8);
  // At 7 seconds left the same state comes without a new time: the number runs on past 5, but the
  // turn no longer counts as a discard.
  table.tell({ state: CHU_PAI });
  table.step(3);
  expect(table.app.audioManager.playAudioEffect).not.toHaveBeenCalled();
});

it('shows how long the table waits for a player without beans', () => {
  table.play({ state: OPERATE, leftTime: 60 + RELIEF_GRACE });
  expect(digits()).toBe('75');
});

it('follows the clock when frames are few, and ends with the round', () => {
  table.play({ state: CHU_PAI, leftTime: 15 });
  // Seven seconds pass without a frame, so the next one must go from 15 straight to 8.
  table.headless.host.pass(7000);
  table.step();
  expect(digits()).toBe('8');
  table.tell({ state: ROUND_END });
  // Long enough to pass from 6 to 5, had the end of the round not stopped the count.
  table.step(10);
  expect(digits()).toBe('');
  expect(table.app.audioManager.playAudioEffect).not.toHaveBeenCalled();
});

it('counts the time that a record has waited behind a hidden page', () => {
  table.play({ state: OPERATE });
  const gameData = RoomCmd.GameData.toBinary(RoomCmd.GameData.create({ state: CHU_PAI, leftTime: 15 }));
  const content = RoomCmd.GameCmdResult.toBinary(RoomCmd.GameCmdResult.create({ gameData }));
  table.app.cmdRouter.offerReadCmd({ packet: [{ type: CmdType.GAME_CMD_RESULT, content }] });
  // The record waits 9 of its 15 seconds before it is handled. The deadline counts from when it
  // was sent, so 6 are left, not 15.
  table.headless.host.pass(9000);
  table.app.cmdRouter.lateUpdate();
  table.step();
  expect(digits()).toBe('6');
});
