/*
 * Tests the server's gifts and their limits by sending a client's messages and reading the
 * answers. Clocks are moved by hand to cross days and rests. Where an answer alone would not prove
 * a payment, the tests look at the grants that wait for the account, and take them to clear the
 * way for the next claim.
 */
import { expect, it } from 'vitest';
import { OperateEnum } from '../src/core/enums/OperateEnum';
import { PropCodeEnum } from '../src/core/enums/PropCodeEnum';
import { RechargeLabelEnum } from '../src/core/enums/RechargeLabelEnum';
import { ServerGameState } from '../src/core/enums/ServerGameState';
import { CmdType } from '../src/net/CmdType';
import { CheckInCmd, GameCmd, HallCmd, RoomCmd, UserCmd } from '../src/net/messages';
import { DAY } from './clock';
import { Random } from './random';
import { keep, MONTH_CARD } from './rewards/lastingGoods';
import { goBroke, sitDown } from './room/testing';
import { enterHall, startServer, type TestLink } from './testing';
import { drawPrize, PRIZES } from './turntable/prizes';

function inHall() {
  const { server, time } = startServer();
  return { server, ...enterHall(server, time) };
}

const weekOf = (link: TestLink) =>
  link.ask(
    CmdType.GET_NEW_COMERS_LIMIT_LUXURY_GIFT_DATA,
    HallCmd.GetNewcomersLimitLuxuryGiftData,
    {},
    HallCmd.GetNewcomersLimitLuxuryGiftDataResult,
  );

/**
 * Gives back the message of the result, which is empty when the bow went through. Without a nonce
 * it is a plain bow.
 */
const bow = (link: TestLink, nonceCode = '') =>
  link.ask(CmdType.BAI_CAI_SHEN, HallCmd.BaiCaiShen, { nonceCode }, HallCmd.BaiCaiShenResult).result?.msg;

it('the wheel keeps to the odds that it publishes', () => {
  const random = new Random(7);
  const won = Array.from({ length: 100_000 }, () => drawPrize(random));
  for (const { props, percent } of PRIZES) {
    // 100,000 draws divided by 1000 give percent, and a precision of 0 allows less than 0.5 either
    // way: 28.12 may come out between 27.62 and 28.62. Prizes are compared by identity, as
    // drawPrize returns the object from the table.
    expect(won.filter((prize) => prize === props).length / 1000).toBeCloseTo(percent, 0);
  }
});

it('a round fills the piggy bank, counts for the newcomer, and ends the label of a new player', () => {
  // A finished hand: the runs from 11 to 19, the run 21 to 23 and a pair of 25. The win is
  // therefore on offer without playing a tile.
  const hand = [11, 12, 13, 14, 15, 16, 17, 18, 19, 21, 22, 23, 25, 25];
  const me = sitDown({ round: { banker: 1, hands: { 1: hand } } });
  me.untilOffered(OperateEnum.ZI_MO);
  me.choose(OperateEnum.ZI_MO);
  me.until(({ state }) => state === ServerGameState.BETWEEN_ROUND);
  const { link } = me;
  const events = link.frames.flat().filter(({ type }) => type === CmdType.EVENT_RECORD_MSG);
  const shown = events
    .flatMap(({ content = new Uint8Array() }) => RoomCmd.EventRecordMsg.fromBinary(content).record)
    .reduce((sum, { piggyBankAward }) => sum + piggyBankAward, 0);
  expect(link.last(CmdType.PUSH_USER_LABEL, UserCmd.PushUserLabel).activeLabel).toBe(
    RechargeLabelEnum.TODAY_NEW_USER,
  );

  const bank = link.ask(
    CmdType.GET_PIGGY_BANK_INFO,
    HallCmd.GetPiggyBankInfo,
    {},
    HallCmd.GetPiggyBankInfoResult,
  );
  expect(shown).toBeGreaterThan(0);
  // The first amount is the sum of the next two: what the round's events showed, and 1000 more.
  // The fourth entry has no reward.
  expect(bank.tomorrow.map(({ reward }) => reward?.count)).toEqual([shown + 1000, shown, 1000, undefined]);
  expect(weekOf(link).accumulatedGamesCountToday).toBe(1);
});

it('a bankruptcy earns feedback until midnight', () => {
  const me = goBroke();
  me.link.send(CmdType.GIVE_UP, RoomCmd.GiveUp);
  me.time.step(1000);
  const states = () =>
    me.link
      .ask(CmdType.GET_RELIEF_INFO, HallCmd.GetReliefInfo, {}, HallCmd.GetReliefInfoResult)
      .reliefAwards.map(({ status }) => status);
  expect(states()).toEqual([1, 0, 0]);
  me.server.clock.moveOn(DAY);
  expect(states()).toEqual([0, 0, 0]);
});

it('a month card doubles the check-in and adds draws', () => {
  const { server, account, hall } = inHall();
  keep({ server, account }, { code: MONTH_CARD });
  const days = hall.ask(
    CmdType.GET_USER_CHECK_IN_INFO,
    CheckInCmd.GetUserCheckinInfo,
    {},
    CheckInCmd.GetUserCheckinInfoResult,
  );
  const wheel = hall.ask(
    CmdType.GET_LUCKY_TURNTABLE_DATA,
    HallCmd.GetLuckyTurntableData,
    {},
    HallCmd.GetLuckyTurntableDataResult,
  );
  // Twice the 100,000 of an ordinary first day, and the wheel's 5 free draws with 3 more.
  expect([days.checkinAward[0].normalProps[0].count, wheel.leftCount]).toEqual([200_000, 8]);
});

it('a check-in is paid also after the date of the server went back', () => {
  const { server, account, hall } = inHall();
  const { GET_USER_CHECK_IN_INFO, ACQ_CHECK_IN_AWARD } = CmdType;
  const { GetUserCheckinInfo, GetUserCheckinInfoResult, AcqCheckinAward, AcqCheckinAwardResult } = CheckInCmd;
  // Fetches the nonce anew each time, so a refusal does not come from an outdated one.
  const claim = () => {
    const { nonceCode } = hall.ask(GET_USER_CHECK_IN_INFO, GetUserCheckinInfo, {}, GetUserCheckinInfoResult);
    return hall.ask(ACQ_CHECK_IN_AWARD, AcqCheckinAward, { nonceCode }, AcqCheckinAwardResult).result?.code;
  };
  const first = claim();
  server.clock.moveOn(-3 * DAY);
  // The earlier date has no check-in yet, so the first claim there is paid and the second refused.
  expect([first, claim(), claim()]).toEqual([0, 0, 400]);
  const earned = server.grants.waitingFor(account).map(({ props }) => props[0].count);
  expect(earned).toEqual([100_000, 100_000]);
});

it('a day that one page has claimed is not promised again by another, which still shows it as due', () => {
  const { server, account, hall } = inHall();
  // Fetched once and sent with each claim, as a page left open would do.
  const { nonceCode } = weekOf(hall);
  const { NewcomersAcqCheckinAward, NewcomersAcqCheckinAwardResult } = CheckInCmd;
  const claim = () =>
    hall.ask(
      CmdType.ACQ_NEW_COMER_CHECK_IN_AWARD,
      NewcomersAcqCheckinAward,
      { nonceCode, dayNo: 1 },
      NewcomersAcqCheckinAwardResult,
    );
  const { id = '' } = claim().unreceivedProps ?? {};
  // An untaken gift is handed out again under the same id. Once it is taken, the same nonce is
  // refused.
  expect(claim().unreceivedProps?.id).toBe(id);
  server.grants.take(account, id);
  expect(claim().result?.msg).toBe('奖励已失效，请重新打开');
});

it('one press at any level pays what all of them hold for the player, once', () => {
  const { server, account, hall } = inHall();
  account.vipCurLevel = 3;
  const claim = (level: number) => {
    const { ACQ_VIP_AWARD } = CmdType;
    const { unreceivedProps } = hall.ask(
      ACQ_VIP_AWARD,
      GameCmd.AcqVipAward,
      { level },
      GameCmd.AcqVipAwardResult,
    );
    // Taken at once, or the next claim would get the waiting gift again.
    const goods = unreceivedProps ? server.grants.take(account, unreceivedProps.id).props : [];
    return goods.reduce((sum, { code, count }) => sum + (code === PropCodeEnum.GOLDEN_EGG ? count : 0), 0);
  };
  // Level 4 is out of reach. The first press at 3 pays 600,000 for the levels, 60,000 as the daily
  // gifts of 1 and 2, and 60,000 for today; after that nothing is due.
  expect([4, 3, 3, 1].map(claim)).toEqual([0, 720_000, 0, 0]);
  const { GET_VIP_INFO } = CmdType;
  const info = hall.ask(GET_VIP_INFO, GameCmd.GetVipInfo, {}, GameCmd.GetVipInfoResult);
  expect(info).toMatchObject({ canAcqLevels: [], isAcqDaily: false });
  server.clock.moveOn(DAY);
  // Only the day's gift of level 3 is new: 3 times 20,000.
  expect([3, 3].map(claim)).toEqual([60_000, 0]);
});

it('the god refuses a made-up nonce, a bow in his rest, and the sixth of a day, but repeats what was not taken', () => {
  const { server, account, hall } = inHall();
  const { grants } = server;
  const take = () => grants.waitingFor(account).map(({ id }) => grants.take(account, id));
  // The second plain bow goes through because it repeats the gift not yet taken, so take finds
  // just one below.
  expect([bow(hall, 'made up'), bow(hall), bow(hall)]).toEqual(['奖励已失效，请重新打开', '', '']);
  expect([take().length, bow(hall)]).toEqual([1, '时间还未到噢~']);
  const later = [2, 3, 4, 5, 6].map(() => {
    // Exactly the length of the rest, which is enough. After the first bow, four more fill the
    // day's five.
    server.clock.moveOn(300_000);
    const answer = bow(hall);
    take();
    return answer;
  });
  expect(later).toEqual(['', '', '', '', '已达今天领取次数上限~']);
});

it.each([
  ['a later day', 1, { acqType: 0, dayNo: 3 }],
  ['a missed day as if it were today', 1, { acqType: 1, dayNo: 1 }],
  ['a day before the first', 1, { acqType: 2, dayNo: 0 }],
  ['a missed day after the week', 7, { acqType: 2, dayNo: 1 }],
])('a newcomer cannot claim %s', (_, days, claim) => {
  const { server, account, hall } = inHall();
  const { nonceCode } = weekOf(hall);
  server.clock.moveOn(days * DAY);
  hall.send(CmdType.ACQ_NEW_COMER_CHECK_IN_AWARD, CheckInCmd.NewcomersAcqCheckinAward, {
    ...claim,
    nonceCode,
  });
  // Looks at what waits for the account, not at the answer, so a payment would show however the
  // server replied.
  expect(server.grants.waitingFor(account)).toEqual([]);
});

it('nothing is paid for what has not been earned', () => {
  const { server, account, hall } = inHall();
  for (const type of [0, 1, 4])
    hall.send(CmdType.ACQ_PIGGY_BANK_REWARD, HallCmd.AcqPiggyBankReward, { type });
  hall.send(CmdType.ACQ_RELIEF_AWARDS, HallCmd.AcqReliefAwards);
  hall.send(CmdType.NEW_COMERS_ACQ_ACCUMULATED_GAMES_AWARD, HallCmd.NewcomersAcqAccumulatedGamesAward);
  // This account does have free draws, but the request brings no nonce.
  hall.send(CmdType.ACQ_LUCKY_TURNTABLE_DATA, HallCmd.AcqLuckyTurntableData);
  expect(server.grants.waitingFor(account)).toEqual([]);
});
