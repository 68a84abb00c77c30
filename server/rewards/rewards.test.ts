/*
 * Plays the client's side of grants, closed gifts and reward points against a test server. The
 * helpers send the real requests, so the tests see the same answers and refusal codes as a client.
 * Most tests repeat a request on purpose: a repeat must neither pay twice nor use up anything
 * more.
 */
import { expect, test } from 'vitest';
import { BonusCode } from '../../src/core/enums/BonusCode';
import { PropCodeEnum } from '../../src/core/enums/PropCodeEnum';
import { UnreceivedPropType } from '../../src/core/enums/UnreceivedPropType';
import { CmdType } from '../../src/net/CmdType';
import { BonusCmd, UnreceivedCmd } from '../../src/net/messages';
import type { Settings } from '../settings';
import { enterHall, startServer, type TestLink } from '../testing';
import { claimOnceADay } from './claimOnceADay';
import { beans, diamonds } from './goods';

/**
 * Starts from 1000 beans and no diamonds unless the settings say otherwise; the sums expected
 * below rest on these.
 */
function enter(settings: Settings = {}) {
  const { server, time } = startServer({ money: 1000, diamonds: 0, ...settings });
  return { server, ...enterHall(server, time) };
}

const take = (hall: TestLink, id: string) =>
  hall.ask(
    CmdType.ACQ_UNRECEIVED_PROPS,
    UnreceivedCmd.AcqUnreceivedProps,
    { id },
    UnreceivedCmd.AcqUnreceivedPropsResult,
  );
const waiting = (hall: TestLink) =>
  hall
    .ask(
      CmdType.GET_UNRECEIVE_PROPS,
      UnreceivedCmd.GetUnreceivedProps,
      {},
      UnreceivedCmd.GetUnreceivedPropsResult,
    )
    .unreceivedProps.map(({ id }) => id);
const open = (hall: TestLink, id: string) =>
  hall.ask(
    CmdType.UNRECEIVED_PROPS_EXCHANGE,
    UnreceivedCmd.UnreceivedPropsExchange,
    { id },
    UnreceivedCmd.UnreceivedPropsExchangeResult,
  );
const bonus = (hall: TestLink, code: number) =>
  hall.ask(CmdType.GET_BONUS_INFO, BonusCmd.GetBonusInfo, { code: [code] }, BonusCmd.GetBonusInfoResult)
    .bonusInfo[0];
const claim = (hall: TestLink, code: number, nonceCode: string) =>
  hall.ask(
    CmdType.ACQ_BONUS_AWARD,
    BonusCmd.AcqBonusAward,
    { code, nonceCode },
    BonusCmd.AcqBonusAwardResult,
  );

test('a grant with an amount that is no number, from an older file, hides none of the others', () => {
  const { server, hall, account } = enter();
  // Three grants bring 3 diamonds each, hence 9, but only the last has a valid amount of beans:
  // 1000 + 500 = 1500.
  const ids = [Number.NaN, null as never, 500].map(
    (count) => server.grants.give(account, [beans(count), diamonds(3)]).id,
  );
  expect(waiting(hall)).toEqual(ids);
  for (const id of ids) take(hall, id);
  expect([account.money, account.secondMoney]).toEqual([1500, 9]);
});

test('a grant is paid when its player takes it, and only once', () => {
  const { server, hall, account } = enter();
  const other = server.accounts.register();
  const { id } = server.grants.give(account, [
    beans(500),
    diamonds(3),
    { code: PropCodeEnum.CRIT_CARD, count: 1 },
  ]);
  const foreign = server.grants.give(other, [beans(500)]);
  expect([account.money, waiting(hall)]).toEqual([1000, [id]]);

  // An id is not enough: the grant of another account is refused.
  expect(take(hall, foreign.id).result?.code).toBe(400);
  // A repeated take still succeeds, as the client may not have seen the first answer, but the
  // balances stay as they were.
  for (let i = 0; i < 3; i++) {
    const { result, user } = take(hall, id);
    expect([result?.code, user?.money, user?.secondMoney]).toEqual([0, 1500, 3]);
  }
  expect(account.cards[PropCodeEnum.CRIT_CARD]).toBe(3);
  expect(waiting(hall)).toEqual([]);
});

test('a closed gift is opened once, and its contents are taken once', () => {
  const { server, hall, account } = enter();
  const gift = server.grants.give(account, [beans(500)], UnreceivedPropType.BANKRUPTCY_GIFT);
  const contents = open(hall, gift.id).unreceivedProps;
  // Until the contents are taken, opening again returns the same grant rather than a second one.
  expect(open(hall, gift.id).unreceivedProps).toEqual(contents);
  expect(contents?.type).toBe(0);
  take(hall, contents?.id ?? '');
  // Once the contents are taken, the gift can no longer be opened.
  expect(open(hall, gift.id).result?.code).toBe(400);
  expect([account.money, waiting(hall)]).toEqual([1500, []]);
});

test('a reward point gives as often as the day allows, and once for each code', () => {
  const { server, hall, account } = enter();
  const code = BonusCode.FREE_JIN_DOU;
  // No code has been offered yet, so there is none that a claim could match.
  expect(claim(hall, code, '').result?.code).toBe(400);
  expect(claim(hall, code, 'made up').result?.code).toBe(400);
  for (let left = 5; left > 0; left--) {
    const { leftCount, nonceCode } = bonus(hall, code);
    expect(leftCount).toBe(left);
    // All three claims send one code, so the second and third get the stored grant, and a single
    // use is counted.
    const answers = [1, 2, 3].map(() => claim(hall, code, nonceCode).unreceivedProps?.id);
    expect(new Set(answers).size).toBe(1);
    take(hall, answers[0] ?? '');
  }
  // Five claims of 50,000 on top of the first 1000.
  expect(account.money).toBe(251_000);
  const { leftCount, type, nonceCode } = bonus(hall, code);
  // An offer without uses still carries a fresh code, so it is the day's limit that refuses this
  // claim.
  expect([leftCount, type, claim(hall, code, nonceCode).result?.code]).toEqual([0, 4, 400]);
  server.clock.moveOn(86_400_000);
  expect(bonus(hall, code).leftCount).toBe(5);
});

test('what can be claimed once a day waits until it is taken, and is then refused until the next', () => {
  const who = enter();
  const claim = () => claimOnceADay(who, 'test', [beans(500)]).id;
  const first = claim();
  expect(claim()).toBe(first);
  take(who.hall, first);
  // The function itself is passed, so that `toThrow` can call it and catch the refusal.
  expect(claim).toThrow('奖励已领取');
  who.server.clock.moveOn(86_400_000);
  expect(claim()).not.toBe(first);
});

test('each known reward point is answered once, however long the list', () => {
  const { FREE_JIN_DOU: free, ROOM_RELIEF_GAO_SHOU: relief } = BonusCode;
  // The unknown 77 is dropped and the 30,000 repeats count as one, which leaves two answers in the
  // order of first appearance.
  const code = [relief, 77, ...Array(30_000).fill(free), relief];
  const { GetBonusInfo, GetBonusInfoResult } = BonusCmd;
  const { bonusInfo } = enter().hall.ask(CmdType.GET_BONUS_INFO, GetBonusInfo, { code }, GetBonusInfoResult);
  expect(bonusInfo.map(({ code }) => code)).toEqual([relief, free]);
});

test('the relief of a room is for players at its tables', () => {
  // With no beans and a valid code, what remains to refuse the claim is that the player sits at no
  // table. The offer is still answered, only with no uses left.
  const { hall } = enter({ money: 0 });
  const code = BonusCode.ROOM_RELIEF_GAO_SHOU;
  expect(claim(hall, code, bonus(hall, code).nonceCode).result?.code).toBe(400);
});
