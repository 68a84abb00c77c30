import { expect, it } from 'vitest';
import { CmdType } from '../../src/net/CmdType';
import { RoomCmd } from '../../src/net/messages';
import { DAY } from '../clock';
import type { Who } from '../requests';
import { goBroke } from '../room/testing';
import { enterHall, startServer } from '../testing';
import { settle } from './testing';

function inHall() {
  const { server, time } = startServer();
  const { hall, account } = enterHall(server, time);
  const who = { server, account };
  const tasks = () =>
    hall.ask(CmdType.GET_ROUND_TASK_INFO, RoomCmd.GetRoundTaskInfo, {}, RoomCmd.GetRoundTaskInfoResult);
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
    return grant && server.grants.take(account, grant.id).props[0].count;
  };
  return { who, time, tasks, claimTask, claimVictory };
}

const comeToHall = (who: Who) => who.server.features.map((feature) => feature.hallPushes?.(who));

it('a task is paid once, when its rounds have been played', () => {
  const { who, tasks, claimTask } = inHall();
  for (let round = 0; round < 8; round++) settle(who);
  const { nonceCode } = tasks();
  const grant = claimTask(1).unreceivedProps;
  expect(claimTask(1, nonceCode).unreceivedProps).toEqual(grant);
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

it('the hall clears the rounds of an unfinished stage, and the next day all', () => {
  const { who, time, tasks } = inHall();
  for (let round = 0; round < 7; round++) settle(who);
  comeToHall(who);
  expect(tasks().taskInfo[0]).toMatchObject({ playerGameCount: 3, status: 1 });
  time.step(DAY);
  comeToHall(who);
  expect(tasks().taskInfo[0]).toMatchObject({ playerGameCount: 0, status: 0 });
});

it('at midnight a new day begins, and a prize of the last one is still paid at the table, once', () => {
  const { who, time, tasks, claimTask } = inHall();
  for (let round = 0; round < 3; round++) settle(who);
  const { nonceCode } = tasks();
  time.step(DAY);
  settle(who);
  const { unreceivedProps: grant, taskInfo } = claimTask(1, nonceCode);
  expect([grant?.props[0].count, taskInfo[0].playerGameCount]).toEqual([50_000, 1]);
  expect([claimTask(1, nonceCode).unreceivedProps, claimTask(1).result?.code]).toEqual([grant, 400]);
  for (let round = 0; round < 2; round++) settle(who);
  expect(tasks().taskInfo[0]).toMatchObject({ playerGameCount: 3, status: 1 });
});

it('rounds after midnight count, whatever was left to claim, which ends in the hall', () => {
  const { who, time, tasks, claimTask } = inHall();
  for (let round = 0; round < 8; round++) settle(who);
  time.step(DAY);
  for (let round = 0; round < 3; round++) settle(who);
  comeToHall(who);
  expect(tasks().taskInfo.map(({ playerGameCount, status }) => [playerGameCount, status])).toEqual([
    [3, 1],
    [3, 0],
    [3, 0],
  ]);
  expect([claimTask(1), claimTask(1)].map(({ result }) => result?.code)).toEqual([0, 400]);
});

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
  expect([exchange().result?.code, account.secondMoney]).toEqual([400, 140]);
  const waiting = [0, 1, 0, 3, 1].map((days) => {
    time.step(days * DAY);
    comeToHall(me);
    return server.grants.waitingFor(account).map(({ props }) => props[0].count);
  });
  expect(waiting).toEqual([[], [15_000], [15_000], [15_000, 15_000], [15_000, 15_000]]);
});
