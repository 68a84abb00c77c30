/*
 * Checks what a `Feature` can do to a table: add bonuses to a win, hear of a settled round and
 * send messages with it, hold the table back and promise tiles. Each test passes its features to
 * `sitDown` or `goBroke`, plays on with the test clock, and compares what the hooks were told with
 * the messages and the account.
 */
import { expect, test } from 'vitest';
import { OperateEnum } from '../../src/core/enums/OperateEnum';
import { ScoreComposedTypeEnum } from '../../src/core/enums/ScoreComposedTypeEnum';
import { ServerGameState, ServerTableState } from '../../src/core/enums/ServerGameState';
import { CmdType } from '../../src/net/CmdType';
import { RoomCmd } from '../../src/net/messages';
import { RED_DRAGON } from '../../src/rules/redDragon';
import type { Feature } from '../feature';
import type { SettledRound } from './outcomes';
import { goBroke, sitDown } from './testing';

const PUSH = 99_999;
const isSettled = ({ state }: RoomCmd.GameData) => state === ServerGameState.BETWEEN_ROUND;
/**
 * Four runs and a pair of 39, complete as dealt, so the win is offered before anything is
 * discarded.
 */
const wonWhenDealt = { banker: 1, hands: { 1: [11, 12, 13, 14, 15, 16, 21, 22, 23, 31, 32, 33, 39, 39] } };

/**
 * `heard` fills up as rounds are settled, and its length tells how often the hook was called.
 */
function listener() {
  const heard: SettledRound[] = [];
  const feature: Feature = {
    onSettled(_, round) {
      heard.push(round);
      return [{ type: PUSH, content: new Uint8Array() }];
    },
  };
  return { heard, feature };
}

test('the house pays the bonus of a win, and the records and the settled round account for it', () => {
  const { heard, feature } = listener();
  const bonus = { type: ScoreComposedTypeEnum.VIP, score: 77 };
  const vip: Feature = { onWin: () => ({ bonuses: [bonus] }) };
  const me = sitDown({ features: [vip, feature], round: wonWhenDealt, activeLabel: 0 });
  me.untilOffered(OperateEnum.ZI_MO);
  me.choose(OperateEnum.ZI_MO);
  me.until(({ seat }) => seat[0].huCardData.length > 0);
  const [win] = me.link.last(CmdType.EVENT_RECORD_MSG, RoomCmd.EventRecordMsg).record;
  expect(win).toMatchObject({
    score: [{}, bonus],
    piggyBankAward: Math.floor(win.score[0].score / 100),
    winPlayerScore: me.account.money - 49_800,
  });

  me.until(isSettled);
  // 49,800 is what the player held before the win, so the difference includes the bonus.
  const gain = me.account.money - 49_800;
  expect(me.own.eventRecord.reduce((sum, { winPlayerScore }) => sum + winPlayerScore, 0)).toBe(gain);
  expect(heard).toMatchObject([{ gain, wins: me.own.huCardData.length, bankruptcies: 0, gaveUp: false }]);
  expect(me.link.frames.at(-1)?.map(({ type }) => type)).toEqual([
    CmdType.GAME_CMD_RESULT,
    CmdType.PUSH_PROP_STORE_DATA,
    PUSH,
  ]);
  // What some win others lose, so these beans add up to nothing. The 77 from the house must not be
  // booked among them.
  expect(me.server.accounts.flows.get('round')).toBe(0);
});

test('who gives up is settled then, and not again', () => {
  const { heard, feature } = listener();
  const me = goBroke({ features: [feature] });
  me.link.send(CmdType.GIVE_UP, RoomCmd.GiveUp);
  me.time.step(1000);
  expect(heard).toMatchObject([{ gain: -1800, bankruptcies: 1, gaveUp: true }]);
  me.until(isSettled);
  // The table goes on to settle the round for the others, but the player who gave up is neither
  // reported nor counted again.
  expect([heard.length, me.account.roundCount]).toEqual([1, 1]);
});

test('a table that is held waits, and then deals what was promised', () => {
  const promised = Array<number>(5).fill(RED_DRAGON);
  const me = sitDown({
    features: [
      { onSeated: ({ account }, table) => table.hold(account, 10_000), promisedTiles: () => promised },
    ],
  });
  expect(me.entry.table?.tableState).toBe(ServerTableState.WAITING);
  // Just short of the 10 seconds for which the table is held: no bot may have sat down yet.
  me.time.step(9_900);
  expect(me.table.players).toHaveLength(1);
  me.until(({ state }) => state === ServerGameState.FA_PAI);
  expect(me.own.cards.slice(0, 5)).toEqual(promised);
});

test('a round that fails is ended, so that its players can leave', () => {
  const onWin = () => {
    throw new Error('broken');
  };
  const me = sitDown({ features: [{ onWin }], round: wonWhenDealt });
  me.untilOffered(OperateEnum.ZI_MO);
  me.choose(OperateEnum.ZI_MO);
  // The error comes out of the step of the clock, in which the win is worked out. The round must
  // still reach its end, or the player could not leave.
  expect(() => me.time.step(1000)).toThrow('broken');
  me.until(isSettled);
  expect(me.link.ask(CmdType.LEAVE_ROOM, RoomCmd.LeaveRoom, {}, RoomCmd.LeaveRoomResult).result?.code).toBe(
    0,
  );
});
