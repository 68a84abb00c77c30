/*
 * Tests what a player gets after rounds: task prizes, the bonus for a win and the comeback pack.
 * Most rounds are not played: settle raises the round count and calls onSettled of the features
 * directly. Claims go through a link as a client would send them, and the test clock is stepped by
 * hand to reach later days.
 */
import { expect, it } from 'vitest';
import { ServerGameState } from '../../src/core/enums/ServerGameState';
import { CmdType } from '../../src/net/CmdType';
import { LoginCmdType } from '../../src/net/LoginCmdType';
import { HallCmd, RoomCmd } from '../../src/net/messages';
import { DAY } from '../clock';
import type { Who } from '../requests';
import { goBroke, sitDown } from '../room/testing';
import { enterHall, gateLogin, startServer, TestLink } from '../testing';
import { settle } from './testing';

function inHall() {
  const { server, time } = startServer();
  const { hall, account } = enterHall(server, time);
  const who = { server, account };
  const tasks = () =>
    hall.ask(CmdType.GET_ROUND_TASK_INFO, RoomCmd.GetRoundTaskInfo, {}, RoomCmd.GetRoundTaskInfoResult);
  // The default code is fetched anew on each call, so a claim without a code carries the one that
  // the list shows at that moment.
  const claimTask = (stage: number, nonceCode = tasks().nonceCode) =>
    hall.ask(
      CmdType.ACQUIRE_ROUND_TASK_AWARD,
      RoomCmd.AcquireRoundTaskAward,
      { stage, nonceCode },
      RoomCmd.AcquireRoundTaskAwardResult,
    );
  const claimVictory = () => {
    const { ACQ_GET_SWEEP_BOARD_INFO: code } = CmdType;
    const grant = hall.ask(
      code,
      RoomCmd.AcqSweepBoardAwards,
      {},
      RoomCmd.AcqSweepBoardAwardsResult,
    ).unreceivedProps;
    // The grant is taken at once, so a second call in the same round asks for a bonus that has
    // already been paid out.
    return grant && server.grants.take(account, grant.id).props[0].count;
  };
  return { who, time, tasks, claimTask, claimVictory };
}

const comeToHall = (who: Who) => who.server.features.map((feature) => feature.hallPushes?.(who));

it('a task is paid once, when its rounds have been played', () => {
  const { who, tasks, claimTask } = inHall();
  // Eight rounds reach the stages at 3 and 8, but not the one at 15.
  for (let round = 0; round < 8; round++) settle(who);
  const { nonceCode } = tasks();
  const grant = claimTask(1).unreceivedProps;
  expect(claimTask(1, nonceCode).unreceivedProps).toEqual(grant);
  who.server.grants.take(who.account, grant?.id ?? '');
  // In order: the code already used for stage 1, a stage already paid, a stage not reached, a
  // stage that does not exist, and an unknown code.
  const refused = [
    claimTask(2, nonceCode),
    claimTask(1),
    claimTask(3),
    claimTask(4),
    claimTask(2, 'made up'),
  ];
  expect(refused.map(({ result }) => result?.code)).toEqual([400, 400, 400, 400, 400]);
  expect(tasks().taskInfo.map(({ status }) => status)).toEqual([2, 1, 0]);
});

// A dealt round counts too if its table has six dragons: 1 + 6 = 7 falls back to the stage at 3,
// and 1 + 2 = 3 stays. In room 1001 the dealt round does not count, and leaving that table keeps
// the 7 others.
it.each([
  { where: 'amid a stage', others: 6, rounds: 3 },
  { where: 'with a stage just reached', others: 2, rounds: 3 },
  { where: 'at a table of another mode', roomId: 1001, others: 7, rounds: 7 },
  { where: 'before the deal', isDealt: false, others: 7, rounds: 7 },
  { where: 'because the line is gone', isChoice: false, others: 6, rounds: 7 },
])('leaving $where keeps $rounds rounds', ({ roomId, isDealt = true, isChoice = true, others, rounds }) => {
  const me = sitDown({}, roomId);
  if (isDealt) me.until(({ state }) => state === ServerGameState.BETWEEN_ROUND);
  for (let round = 0; round < others; round++) settle(me);
  if (isChoice) me.link.send(CmdType.LEAVE_ROOM, RoomCmd.LeaveRoom);
  me.link.link.close();
  me.time.step(10 * 60_000);
  const { username, token } = gateLogin(me.server, me.time, me.login);
  const hall = new TestLink(me.server, me.time, '/hall');
  hall.ask(LoginCmdType.HALL_LOGIN, HallCmd.HallLogin, { username, token }, HallCmd.HallLoginResult);
  const { GET_ROUND_TASK_INFO } = CmdType;
  const { taskInfo } = hall.ask(
    GET_ROUND_TASK_INFO,
    RoomCmd.GetRoundTaskInfo,
    {},
    RoomCmd.GetRoundTaskInfoResult,
  );
  expect(taskInfo[0]).toMatchObject({ playerGameCount: rounds, status: 1 });
});

// The expected lists follow the rounds: a loss and a win in another mode pay nothing, then 100,
// 200 and 300 are doubled. The win of 400 comes after three claims and pays nothing. Each round is
// claimed twice, and the filter drops the empty second answer.
it('a win is multiplied once a round and three times a day, with six dragons only', () => {
  const { who, claimVictory } = inHall();
  const rounds = [
    [-100, 3001],
    [100, 1001],
    [100, 3001],
    [200, 3002],
    [300, 3001],
    [400, 3001],
  ];
  const paid = rounds.map(([gain, roomId]) => {
    settle(who, { gain }, roomId);
    return [claimVictory(), claimVictory()].filter(Boolean);
  });
  expect(paid).toEqual([[], [], [200], [400], [600], []]);
});

it('the comeback pack pays on the next two days on which the player comes', () => {
  const me = goBroke({ revive: 'comeback', diamonds: 200 });
  const { server, account, time } = me;
  const exchange = () =>
    me.link.ask(
      CmdType.CHONG_CHU_JIANG_HU_DIAMONDS_EXCHANGE_INFO,
      RoomCmd.ChongChuJiangHuDiamondsExchangeInfo,
      {},
      RoomCmd.ChongChuJiangHuDiamondsExchangeInfoResult,
    );
  server.grants.take(account, exchange().unreceivedProps?.id ?? '');
  // The second exchange is refused, and both calls together leave 140 of the 200 diamonds.
  expect([exchange().result?.code, account.secondMoney]).toEqual([400, 140]);
  // The steps add up to days 0, 1, 1, 4 and 5. A second visit on day 1 adds nothing, the days
  // missed before day 4 do not use up the second payment, and day 5 brings no third.
  const waiting = [0, 1, 0, 3, 1].map((days) => {
    time.step(days * DAY);
    comeToHall(me);
    return server.grants.waitingFor(account).map(({ props }) => props[0].count);
  });
  // The first is the feedback of the day on which the player went broke.
  const [feedback, pack] = [20_000, 15_000];
  const first = [feedback, pack];
  expect(waiting).toEqual([[], first, first, [...first, pack], [...first, pack]]);
});
