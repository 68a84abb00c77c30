/*
 * Settles ranked rounds on a server inside the process and checks tiers, awards, the ranking list
 * and what the end of a season brings. `player` enters the hall and bundles what one player can
 * do; players compete only when they are given the same world. Rounds go in through `settle`,
 * while the answers are read back over the hall link. A season ends by moving the clock, so these
 * tests play first, then move it, then log in to hear of the end.
 */
import { describe, expect, it } from 'vitest';
import { CmdType } from '../../src/net/CmdType';
import { LoginCmdType } from '../../src/net/LoginCmdType';
import { HallCmd, RoomCmd, UnreceivedCmd } from '../../src/net/messages';
import { ResultCode } from '../../src/net/ResultCode';
import { DAY } from '../clock';
import type { SettledRound } from '../room/outcomes';
import { settle } from '../roundBonus/testing';
import { enterHall, startServer } from '../testing';
import { recordOf } from './record';

/**
 * The middle of January lies in season 3, which ends with the month. 20 days on it is 4 February
 * and season 4, 50 days on it is 5 March and season 5.
 */
const ranked = () => startServer({ qOnline: true, now: new Date(2024, 0, 15).getTime() });

/**
 * Without an argument the player gets a server alone. Tests that compare players must pass one
 * world to all of them, or each would be first on a list of their own.
 */
function player({ server, time } = ranked()) {
  const { hall, account, username, token } = enterHall(server, time);
  // None of these requests has a field.
  const ask = <A extends object>(code: number, answer: Parameters<typeof hall.last<A>>[1]) =>
    hall.ask(code, HallCmd.GetQualifyingInfo, {}, answer);
  return {
    server,
    account,
    ask,
    play: (round: Partial<SettledRound>) => settle({ server, account }, round),
    // Asking pays nothing: the beans come when `take` gets the grant from this answer.
    claim: () => ask(CmdType.ACQ_QUALIFYING_LEVEL_AWARD, HallCmd.AcqQualifyingLevelAwardResult),
    list: () => ask(CmdType.GET_RANKING_LIST_INFO, HallCmd.GetRankingListInfoResult),
    waiting: () => ask(CmdType.GET_UNRECEIVE_PROPS, UnreceivedCmd.GetUnreceivedPropsResult).unreceivedProps,
    take: (grant?: { id: string }) => server.grants.take(account, grant?.id ?? ''),
    /** What the login tells of a season's end. */
    logIn() {
      // Logs in again on the link that is already open, which the server allows to the player it
      // belongs to.
      const login = { username, token };
      const { extraData } = hall.ask(
        LoginCmdType.HALL_LOGIN,
        HallCmd.HallLogin,
        login,
        HallCmd.HallLoginResult,
      );
      return HallCmd.HallLoginExtraData.fromBinary(extraData).rankingListAward;
    },
  };
}

// Each row has tier and score before, the round, and tier and score after. A win adds 10, a loss
// takes 5, and giving up takes 5 even with a gain. Tier 2 is complete at 100, so 95 + 10 leaves 5
// for tier 3, and 90 + 10 leaves 0. A score stops at 0, and tier 9 has no next one: 445 becomes
// 455 although its goal is 450.
it.each<[string, number[], Partial<SettledRound>, number[]]>([
  ['a win', [1, 20], { gain: 1 }, [1, 30]],
  ['a loss', [1, 20], { gain: -1 }, [1, 15]],
  ['a draw', [1, 20], {}, [1, 20]],
  ['giving up with a gain', [1, 20], { gain: 1, gaveUp: true }, [1, 15]],
  ['a win that completes the tier', [2, 95], { gain: 1 }, [3, 5]],
  ['a win that just completes it', [2, 90], { gain: 1 }, [3, 0]],
  ['a loss at the foot of a tier', [3, 0], { gain: -1 }, [3, 0]],
  ['a win in the top tier', [9, 445], { gain: 1 }, [9, 455]],
])('%s moves %j', (_, [qLevel, qScore], round, [level, score]) => {
  const { account, play, ask } = player();
  Object.assign(account, { qLevel, qScore });
  play(round);
  expect(ask(CmdType.GET_QUALIFYING_LEVEL_INFO, RoomCmd.GetQualifyingLevelInfoResult)).toMatchObject({
    currentLevel: level,
    nextLevelScore: 50 * level,
    levelScoreBeforeSettlement: qScore,
    levelScoreAfterSettlement: score,
  });
});

it('counts no round among friends, and gives nothing while ranked play is off', () => {
  const friend = player();
  friend.play({ gain: 9, isForBeans: false });
  // A `mineOrder` of 201 stands for having no place.
  expect([friend.account.qScore, friend.list().mineOrder]).toEqual([0, 201]);

  const plain = player(startServer());
  plain.play({ gain: 9 });
  expect(plain.account).toMatchObject({ qLevel: 0, qScore: 0 });
  expect(plain.claim().result?.code).toBe(ResultCode.FAILED);
});

it('gives the award of each tier reached once, the lowest first', () => {
  const { account, claim, take } = player();
  account.qLevel = 2;
  const first = claim();
  // Until the first grant is taken, another claim gives the same one, so asking twice neither
  // skips a tier nor doubles its award.
  expect(claim()).toEqual(first);
  take(first.unreceivedProps);
  take(claim().unreceivedProps);
  expect(claim().result?.msg).toBe('奖励已领取');
  // The beans at the start, then the awards of tiers 1 and 2.
  expect(account.money).toBe(50_000 + 50_000 + 100_000);
});

it('lists those who have played in the season, the best first, and nobody else', () => {
  const world = ranked();
  const [good, best, idle] = [player(world), player(world), player(world)];
  expect(good.list()).toMatchObject({ mineOrder: 201, rankingListData: [] });
  Object.assign(best.account, { qLevel: 9, qScore: 5000 });
  good.play({ gain: 1 });
  best.play({ gain: 1 });
  // Must be built after the rounds, since it reads the scores that the wins have raised.
  const listed = [best, good].map(({ account: { nickname, qScore } }, i) => ({
    order: i + 1,
    nickname,
    levelScore: qScore,
  }));
  expect(good.list()).toMatchObject({ mineOrder: 2, rankingListData: listed });
  expect(idle.list().mineOrder).toBe(201);
  world.server.deleteAccount(best.account);
  expect(good.list()).toMatchObject({ mineOrder: 1, rankingListData: [{ nickname: good.account.nickname }] });
});

describe('the end of a season', () => {
  function afterSeason(days: number, hasPlayed = true) {
    const one = player();
    Object.assign(one.account, { qLevel: 9, qScore: 5000 });
    if (hasPlayed) one.play({ gain: 1 });
    // Marks all nine tier awards as claimed, so that only the award of the season itself can be
    // left at its end.
    recordOf(one.account).claimed = 9;
    one.server.clock.moveOn(days * DAY);
    return one;
  }

  it('is told once with place and award, and all begins anew', () => {
    const { account, logIn, waiting, take, ask } = afterSeason(20);
    const ended = logIn();
    expect(ended).toMatchObject({ qNumber: 3, qRankingList: 1 });
    // The login hands the award over itself, so it does not stand in the waiting list as well.
    expect(waiting()).toEqual([]);
    take(ended?.unreceivedProps);
    expect([logIn(), waiting(), account.money]).toEqual([undefined, [], 50_000 + 4_050_000]);
    expect(ask(CmdType.GET_QUALIFYING_INFO, HallCmd.GetQualifyingInfoResult)).toMatchObject({
      qNumber: 4,
      qTime: '2024.02.01 - 2024.02.29',
      currentLevel: 1,
      currentLevelScore: 0,
    });
    const { historyLevelData } = ask(CmdType.GET_HISTORY_LEVEL_INFO, HallCmd.GetHistoryLevelInfoResult);
    expect(historyLevelData).toEqual([{ qNumber: 3, level: 9 }]);
  });

  // Ending in tier 3 gives 50,000 * 3 ** 2 = 450,000. After two claims only tier 3's own 150,000
  // is left, so the login brings 600,000, all in one grant, as nothing waits afterwards.
  it.each([
    [0, 50_000 + 100_000 + 150_000],
    [2, 150_000],
    [3, 0],
  ])('brings the tier awards along that are left after %i claims, once', (claims, left) => {
    const { server, account, play, claim, take, logIn, waiting } = player();
    account.qLevel = 3;
    play({ gain: 1 });
    for (let i = 0; i < claims; i++) take(claim().unreceivedProps);
    server.clock.moveOn(20 * DAY);
    const before = account.money;
    take(logIn()?.unreceivedProps);
    expect([account.money - before, waiting()]).toEqual([450_000 + left, []]);
  });

  // Without a round there is no season award, only the 50,000 of tier 1, and that waits in the
  // list. By April, 80 days on, the seasons missed in between have added nothing.
  it.each([20, 80])('brings them also to a player without a round, %i days later', (days) => {
    const { server, logIn, waiting } = player();
    server.clock.moveOn(days * DAY);
    expect(logIn()).toMatchObject({ qRankingList: 0 });
    expect(waiting().map(({ props }) => props[0].count)).toEqual([50_000]);
  });

  it('keeps an award that was not taken for the next login', () => {
    const { logIn, waiting } = afterSeason(20);
    const award = logIn()?.unreceivedProps;
    expect([logIn(), waiting()]).toEqual([undefined, [award]]);
  });

  // The login names the season just before the present one. After 50 days that is season 4, in
  // which nobody played, while the award of season 3 still waits in the list.
  it.each([
    ['has not played', 20, false, 3, 0],
    ['has stayed away for another season', 50, true, 4, 1],
  ])('names no place to a player who %s', (_, days, hasPlayed, qNumber, awards) => {
    const { logIn, waiting } = afterSeason(days, hasPlayed);
    expect(logIn()).toEqual({ qNumber, qRankingList: 0 });
    expect(waiting()).toHaveLength(awards);
  });

  it('counts those who have already begun the next one', () => {
    const world = ranked();
    const players = [player(world), player(world)];
    players.forEach(({ account, play }, i) => {
      Object.assign(account, { qLevel: 9, qScore: 5000 - i });
      play({ gain: 1 });
    });
    world.server.clock.moveOn(20 * DAY);
    // The logins run in turn, so the first player is already in season 4 when the second one asks.
    // With 5009 points against 5010 the second must still be told 2, and not move up.
    expect(players.map(({ logIn }) => logIn()?.qRankingList)).toEqual([1, 2]);
  });
});
