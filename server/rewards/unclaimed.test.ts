/*
 * Checks that rewards earned on one day and not claimed turn into waiting grants once the day is
 * over, neither lost nor doubled. Each test starts a minute before midnight with the same eight
 * rounds played, moves the clock over the day's end, and compares the amounts waiting in the hall.
 * Claims made before or after midnight must be left out of what waits.
 */
import { describe, expect, it } from 'vitest';
import { CmdType } from '../../src/net/CmdType';
import { HallCmd, RoomCmd, UnreceivedCmd } from '../../src/net/messages';
import { DAY } from '../clock';
import type { Who } from '../requests';
import { settle } from '../roundBonus/testing';
import { enterHall, gateLogin, startServer, TestLink } from '../testing';
import { keep, MONTH_CARD } from './lastingGoods';

/**
 * Built from its parts, the date is in local time, so this is midnight in whatever time zone the
 * tests run.
 */
const MIDNIGHT = new Date(2024, 0, 2).getTime();

/** A newcomer in the hall, a minute before midnight, who has played eight rounds and gone broke in two of them. */
function inLastMinute() {
  const { server, time } = startServer({ now: MIDNIGHT - 60_000 });
  const { hall, ...player } = enterHall(server, time);
  const who = { server, account: player.account };
  // Only rounds 0 and 1 count as bankruptcies.
  for (let round = 0; round < 8; round++) settle(who, { bankruptcies: Number(round < 2) });
  return { ...player, server, time, who, hall };
}

const EARNED = [60_000, 100_000, 50_000, 100_000];

const waitingIn = (hall: TestLink) =>
  hall
    .ask(
      CmdType.GET_UNRECEIVE_PROPS,
      UnreceivedCmd.GetUnreceivedProps,
      {},
      UnreceivedCmd.GetUnreceivedPropsResult,
    )
    .unreceivedProps.map(({ id, props }) => ({
      id,
      beans: props.reduce((sum, { count }) => sum + count, 0),
    }));

/**
 * Without a comparator the numbers are sorted as text, so 100,000 comes before 50,000. Expected
 * lists have to be sorted the same way or written in that order.
 */
const beansOf = (grants: { beans: number }[]) => grants.map(({ beans }) => beans).sort();

const takeAll = ({ server, account }: Who) => {
  for (const { id } of server.grants.waitingFor(account)) server.grants.take(account, id);
};

describe('what was earned and not claimed waits in the hall, once,', () => {
  // The moves are made one after the other. In the third case the clock reaches midnight, falls
  // back two seconds and reaches it again, which must not bring the grants a second time.
  it.each([
    ['when midnight passes over it', [60_000]],
    ['after days away', [5 * DAY]],
    ['when the clock is set back at midnight', [60_000, -2_000, 2_000]],
    ['when the clock was days ahead', [5 * DAY, -5 * DAY, DAY]],
  ])('%s', (_, moves) => {
    const { server, who, hall } = inLastMinute();
    expect(waitingIn(hall)).toEqual([]);
    for (const ms of moves) {
      server.clock.moveOn(ms);
      // Asking after each move gives the server a chance to hand out the grants too often.
      waitingIn(hall);
    }
    expect(beansOf(waitingIn(hall))).toEqual([...EARNED].sort());
    takeAll(who);
    server.clock.moveOn(DAY);
    // The four grants make 310,000; the other 50,000 were the player's before.
    expect([waitingIn(hall), who.account.money]).toEqual([[], 360_000]);
  });

  it('when the server was off at midnight', () => {
    const { who } = inLastMinute();
    const { server, time } = startServer({ now: MIDNIGHT + 3 * DAY });
    // The trip through JSON stands for saving and loading: only plain data reaches the second
    // server, which starts three days later.
    server.accounts.restore(JSON.parse(JSON.stringify(who.account)));
    const account = server.accounts.all[0];
    const { username } = account;
    const login = gateLogin(server, time, { username, token: server.accounts.addToken(account) });
    const hall = new TestLink(server, time, '/hall');
    hall.send(20000, HallCmd.HallLogin, login);
    expect(beansOf(waitingIn(hall))).toEqual([...EARNED].sort());
  });

  it('when the next day begins with the end of a round', () => {
    const { server, who, hall } = inLastMinute();
    server.clock.moveOn(DAY);
    // Nothing is asked between midnight and this round, so the round itself must close the old day
    // first. Its own bankruptcy belongs to the new day and brings 20,000 only after the next
    // midnight.
    settle(who, { bankruptcies: 1 });
    expect(beansOf(waitingIn(hall))).toEqual([...EARNED].sort());
    server.clock.moveOn(DAY);
    expect(beansOf(waitingIn(hall))).toEqual([...EARNED, 20_000].sort());
  });
});

it('what was claimed does not come again with the next day', () => {
  const { server, who, hall } = inLastMinute();
  hall.send(CmdType.ACQ_RELIEF_AWARDS, HallCmd.AcqReliefAwards);
  hall.send(CmdType.NEW_COMERS_ACQ_ACCUMULATED_GAMES_AWARD, HallCmd.NewcomersAcqAccumulatedGamesAward);
  takeAll(who);
  server.clock.moveOn(DAY);
  // The relief of 60,000 and one of the two 100,000 were claimed before midnight, so the other two
  // remain.
  expect(beansOf(waitingIn(hall))).toEqual([100_000, 50_000]);
});

it.each([
  [7, 1],
  [8, 0],
])('the rounds of day %i bring the prize of a newcomer %i times', (day, times) => {
  const { server, who, hall } = inLastMinute();
  // Moving the account's creation back makes today's rounds fall on the given day of its life.
  who.account.createTime -= (day - 1) * DAY;
  server.clock.moveOn(30 * DAY);
  // One 100,000 comes in either case; the newcomer's prize is the second, on day 7 but not on day
  // 8.
  expect(beansOf(waitingIn(hall)).filter((beans) => beans === 100_000)).toHaveLength(1 + times);
});

it('a dialog that is open at midnight pays what it shows, once', () => {
  const { server, who, hall } = inLastMinute();
  const { GET_ROUND_TASK_INFO, ACQUIRE_ROUND_TASK_AWARD, NEW_COMERS_ACQ_ACCUMULATED_GAMES_AWARD } = CmdType;
  // The code is fetched before midnight and used after it, as by a dialog left open.
  const { nonceCode } = hall.ask(
    GET_ROUND_TASK_INFO,
    RoomCmd.GetRoundTaskInfo,
    {},
    RoomCmd.GetRoundTaskInfoResult,
  );
  server.clock.moveOn(DAY);
  const claims = () => [
    hall.ask(CmdType.ACQ_RELIEF_AWARDS, HallCmd.AcqReliefAwards, {}, HallCmd.AcqReliefAwardsResult),
    hall.ask(
      NEW_COMERS_ACQ_ACCUMULATED_GAMES_AWARD,
      HallCmd.NewcomersAcqAccumulatedGamesAward,
      {},
      HallCmd.NewcomersAcqAccumulatedGamesAwardResult,
    ),
    hall.ask(
      ACQUIRE_ROUND_TASK_AWARD,
      RoomCmd.AcquireRoundTaskAward,
      { stage: 1, nonceCode, acqType: 1 },
      RoomCmd.AcquireRoundTaskAwardResult,
    ),
  ];
  const paid = () =>
    claims().map(({ unreceivedProps }) => {
      // Measures what each taken grant really adds, so a repeated claim that returns the same
      // grant counts as 0.
      const before = who.account.money;
      if (unreceivedProps) server.grants.take(who.account, unreceivedProps.id);
      return who.account.money - before;
    });
  expect([paid(), paid()]).toEqual([
    [60_000, 100_000, 250_000],
    [0, 0, 0],
  ]);
  // The claimed stage no longer waits with its 50,000; only the unclaimed 100,000 is left.
  expect(beansOf(waitingIn(hall))).toEqual([100_000]);
});

it('the feedback is doubled for whoever had a month card on that day', () => {
  const { server, who, hall } = inLastMinute();
  // The card has run out when the list is asked for three days later, yet 60,000 becomes 120,000:
  // what counts is the day on which it was earned.
  keep(who, { code: MONTH_CARD, leftTime: DAY });
  server.clock.moveOn(3 * DAY);
  expect(beansOf(waitingIn(hall))).toContain(120_000);
});
