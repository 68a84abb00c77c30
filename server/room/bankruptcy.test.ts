/*
 * Plays rounds in which someone at the table runs out of beans, and checks what is offered, who
 * stays in the round and what is paid. `goBroke` leaves the player at a table that stands still.
 * Help then comes in two steps: a request or a paid order leaves a grant under an id, and taking
 * that grant brings the beans. The tests move time themselves, with `time.step` in milliseconds or
 * by waiting for a state with `until`.
 */
import { expect, test } from 'vitest';
import { BonusCode } from '../../src/core/enums/BonusCode';
import { OperateEnum } from '../../src/core/enums/OperateEnum';
import { PropCodeEnum } from '../../src/core/enums/PropCodeEnum';
import { SeatStateEnum } from '../../src/core/enums/SeatStateEnum';
import { ServerGameState } from '../../src/core/enums/ServerGameState';
import { CmdType } from '../../src/net/CmdType';
import { BonusCmd, GameCmd, RoomCmd, UnreceivedCmd } from '../../src/net/messages';
import { DAY } from '../clock';
import { gateLogin } from '../testing';
import { goBroke, ruin, sitDown, sitDownToo, type TestPlayer } from './testing';

const { WAIT_RECHARGE, GIVE_UP, DEFAULT } = SeatStateEnum;

/**
 * Sent without waiting for an answer, so its effect has to be read from the seat or from a later
 * state.
 */
const giveUp = (me: TestPlayer, how = {}) => me.link.send(CmdType.GIVE_UP, RoomCmd.GiveUp, how);
const goesOn = (me: TestPlayer) => me.until(({ state }) => state === ServerGameState.MO_PAI);
const take = (me: TestPlayer, id = '') =>
  me.link.ask(
    CmdType.ACQ_UNRECEIVED_PROPS,
    UnreceivedCmd.AcqUnreceivedProps,
    { id },
    UnreceivedCmd.AcqUnreceivedPropsResult,
  ).result?.code;

/**
 * Gift 2211 costs 180 diamonds, so a player who starts with 200 can buy it once and keeps 20.
 */
const buyGift = (me: TestPlayer, code = 2211) =>
  me.link.ask(
    CmdType.EXCHANGE_REVIVE_GIFT_INFO,
    RoomCmd.ExchangeReviveGiftInfo,
    { code },
    RoomCmd.ExchangeReviveGiftInfoResult,
  );
const useCard = (me: TestPlayer) =>
  me.link.ask(CmdType.USE_REVIVE_CARD, GameCmd.UseReviveCard, {}, GameCmd.UseReviveCardResult);

const buyPack = (me: TestPlayer) =>
  me.link.ask(
    CmdType.CHONG_CHU_JIANG_HU_DIAMONDS_EXCHANGE_INFO,
    RoomCmd.ChongChuJiangHuDiamondsExchangeInfo,
    {},
    RoomCmd.ChongChuJiangHuDiamondsExchangeInfoResult,
  );
/**
 * `ruin.cards` is spread first, so the count given here wins while the other cards stay as they
 * are.
 */
const ownsCards = (count: number) => ({ cards: { ...ruin.cards, [PropCodeEnum.REVIVE_CARD]: count } });

/**
 * Claims in two steps, because the claim has to carry the `nonceCode` that the bonus info has just
 * handed out. The answer names a grant; the beans come only when that is taken.
 */
function takeRelief(me: TestPlayer, code: number = BonusCode.ROOM_RELIEF_XIN_SHOU) {
  const { bonusInfo } = me.link.ask(
    CmdType.GET_BONUS_INFO,
    BonusCmd.GetBonusInfo,
    { code: [code] },
    BonusCmd.GetBonusInfoResult,
  );
  const { nonceCode } = bonusInfo[0];
  const claim = { code, nonceCode };
  return me.link.ask(CmdType.ACQ_BONUS_AWARD, BonusCmd.AcqBonusAward, claim, BonusCmd.AcqBonusAwardResult);
}

test('the round stands still for a broke player, who is offered gifts', () => {
  const me = goBroke();
  expect(me.account.money).toBe(0);
  // The table waits 75 seconds although the offer below speaks of 60, so a late answer still has
  // 15 seconds to arrive.
  expect(me.view).toMatchObject({ state: ServerGameState.OPERATE, leftTime: 75 });
  const { waitReviveTime, reviveGiftData } = me.link.last(
    CmdType.PUSH_REVIVE_GIFT_DATA,
    RoomCmd.PushReviveGiftData,
  );
  expect(waitReviveTime).toBe(60);
  expect(reviveGiftData).toMatchObject([
    { code: 2200, needDiamonds: 60, ableAcqGoldCoins: 600_000, shield: 0, recharge: { price: 600 } },
    { code: 2211, needDiamonds: 180, ableAcqGoldCoins: 1_880_000, shield: 1, recharge: { price: 1800 } },
    { code: 2222, needDiamonds: 300, ableAcqGoldCoins: 3_300_000, shield: 2, recharge: { price: 3000 } },
  ]);
  // Emptied in place, since the link goes on adding to this same array. The step of 70 seconds
  // ends after the 60 of the offer and before the 75 of the table, and nothing may be sent in
  // between.
  const { frames } = me.link;
  frames.length = 0;
  me.time.step(70_000);
  expect(frames).toEqual([]);
});

test('who gives up is out of the round, and the others play on', () => {
  const me = goBroke();
  giveUp(me);
  expect(goesOn(me).seat[0].states).toEqual([GIVE_UP]);
  expect(me.server.rooms.seatOf(me.account)).toBe(null);
});

// With the link closed no message can give up for the player, so the 75 seconds of the table alone
// must put them out.
test('nobody waits for ever: silence is giving up', () => {
  const me = goBroke();
  me.link.link.close();
  me.time.step(75_000);
  expect(me.round.seats[0]).toMatchObject({ isBroke: false, isOut: true });
});

test.each([
  ['the free relief', takeRelief, 20_000, 1],
  ['a gift', buyGift, 1_880_000, 1],
  ['the revive card', useCard, 4_000_000, 0],
  ['the pack that its owner is offered too', buyPack, 1_201_800, 1],
])('with %s the player plays on, whatever else is asked meanwhile', (_, help, beans, cardsLeft) => {
  // With 200 diamonds and a card in hand, the later refusals cannot come from want of means: after
  // the free relief, for example, both the gift and the card could still be paid for.
  const me = goBroke({ diamonds: 200, ...ownsCards(1) });
  const { id } = help(me).unreceivedProps ?? {};
  // Once help is on its way, giving up must change nothing, neither before the grant is taken nor
  // after.
  giveUp(me);
  expect([buyGift(me).result?.code, useCard(me).result?.code]).toEqual([400, 400]);
  // The entries are evaluated from left to right: the money is still 0 before the first take. The
  // second take of the same id is answered with 0 as well, but must not pay again, which the exact
  // sum below proves.
  expect([me.account.money, take(me, id), take(me, id)]).toEqual([0, 0, 0]);
  giveUp(me);
  expect(goesOn(me).seat[0].states).toEqual([DEFAULT]);
  expect([me.account.money, me.account.cards[PropCodeEnum.REVIVE_CARD]]).toEqual([beans, cardsLeft]);
});

// One absence ends well within the 75 seconds of the table, the other goes beyond them.
test.each([
  ['comes back', 5_000],
  ['stays away', 80_000],
])('a player who has paid and then %s loses neither beans nor seat', (_, away) => {
  const me = goBroke({ diamonds: 200 });
  const { id } = buyGift(me).unreceivedProps ?? {};
  me.link.link.close();
  me.time.step(away);
  const { token } = gateLogin(me.server, me.time, me.login);
  me.enter({ username: me.login.username, token });
  me.time.step(100);
  // The beans are there although the player has not taken the grant: 200 - 180 leaves 20 diamonds,
  // and the gift has brought its 1,880,000. Taking it afterwards is answered with 0 and adds
  // nothing.
  expect([me.account.money, me.account.secondMoney]).toEqual([1_880_000, 20]);
  expect(me.round.seats[0]).toMatchObject({ isBroke: false, isOut: false });
  expect([take(me, id), me.account.money]).toEqual([0, 1_880_000]);
});

test('a player who comes back without beans is offered them again, for the time that is left', () => {
  const me = goBroke({ revive: 'single' });
  me.link.link.close();
  me.time.step(20_000);
  const { token } = gateLogin(me.server, me.time, me.login);
  me.enter({ username: me.login.username, token });
  const { PUSH_SINGLE_GIFT_REVIVE_GIFT_DATA } = CmdType;
  const offer = me.link.last(PUSH_SINGLE_GIFT_REVIVE_GIFT_DATA, RoomCmd.PushSingleGiftReviveGiftData);
  // Of the 60 seconds 20 have passed, so coming back does not start the time anew. A table set to
  // 'single' sends one gift, not a list.
  expect(offer).toMatchObject({ waitReviveTime: 40, reviveGiftData: { code: 2211 } });
});

test('who owns revive cards is offered one a round, and then what the others are', () => {
  const me = goBroke({ diamonds: 200, ...ownsCards(2) });
  const { PUSH_CHONG_CHU_JIANG_HU_GIFT, PUSH_REVIVE_GIFT_DATA } = CmdType;
  // A frame holds several messages, so the frames are flattened before the two kinds of offer are
  // picked out.
  const offers = () =>
    me.link.frames
      .flat()
      .map(({ type }) => type)
      .filter((type) => type === PUSH_CHONG_CHU_JIANG_HU_GIFT || type === PUSH_REVIVE_GIFT_DATA);
  expect(offers()).toEqual([PUSH_CHONG_CHU_JIANG_HU_GIFT]);
  take(me, useCard(me).unreceivedProps?.id);
  me.untilTurn();
  // Paying the difference leaves exactly 100 beans, whatever was there before: from 4,000,000 it
  // takes 3,999,900 away. The next loss then makes the player broke again in the same round.
  me.server.accounts.pay(me.account, 100 - me.account.money, 'test');
  me.discard(28);
  me.until(({ seat }) => seat[0].states.includes(WAIT_RECHARGE));
  // One of the two cards is left, yet the second offer is the ordinary one and the pack is
  // refused, because both belong to the first offer of a round.
  expect([offers(), buyPack(me).result?.code]).toEqual([[PUSH_REVIVE_GIFT_DATA], 400]);
});

test("a player's own word ends the round for them, and the order that they have left open", () => {
  const me = goBroke();
  const { server, account } = me;
  const { newOrder } = server.orders.create(account, 2200);
  // While an order is open, a message that only says that the time is up does not end the wait,
  // since the payment may still come. Without that flag it is the player's own decision, which
  // also withdraws the order.
  giveUp(me, { isTimeUp: true });
  expect(me.round.seats[0].isOut).toBe(false);
  giveUp(me);
  expect(me.round.seats[0].isOut).toBe(true);
  expect(() => server.orders.pay(account, 60)).toThrow('商品已下架');
  expect(server.orders.create(account, 101).newOrder?.orderNo).not.toBe(newOrder?.orderNo);
});

// The order is as open as in the test before, but it belongs to an offer that the relief has
// already settled, so here the end of the time does put the player out.
test('nobody waits for an order left open by an earlier offer, when the time is over', () => {
  const me = goBroke();
  me.server.orders.create(me.account, 2200);
  take(me, takeRelief(me).unreceivedProps?.id);
  me.untilTurn();
  me.server.accounts.pay(me.account, 100 - me.account.money, 'test');
  me.discard(28);
  me.until(({ seat }) => seat[0].states.includes(WAIT_RECHARGE));
  giveUp(me, { isTimeUp: true });
  expect(me.round.seats[0].isOut).toBe(true);
});

test('what a player cannot pay for, or is not offered, is refused', () => {
  // One diamond short of the cheapest gift, which costs 60. The other three requests name a gift
  // that is not on the list, a card and a relief that this player is not offered.
  const me = goBroke({ diamonds: 59 });
  const answers = [buyGift(me, 2200), buyGift(me, 2266), useCard(me), takeRelief(me, 1007)];
  expect(answers.map(({ result }) => result?.code)).toEqual([400, 400, 400, 400]);
  expect([me.account.secondMoney, me.server.grants.waitingFor(me.account)]).toEqual([59, []]);
});

test('gifts are sold for money at their own tables only', () => {
  const me = goBroke({ debugIds: true });
  const order = (rechargeCode: string) => {
    const body = JSON.stringify({
      username: me.account.username,
      authCode: me.account.username,
      rechargeCode,
    });
    const answer = me.server.http('POST', '/api/recharge/create/10/1', body).body;
    return JSON.parse(new TextDecoder().decode(answer)).resultCode;
  };
  // Both orders are made while the player is broke, so the code alone decides: 2200 is one of the
  // gifts offered here, 235 is not.
  expect([order('235'), order('2200')]).toEqual([400, 0]);
  me.server.orders.pay(me.account, 60);
  giveUp(me);
  // Payment from outside the link gives no id in an answer, so the grant is looked up among those
  // that wait. It also keeps the player in the round when they give up.
  const [{ id }] = me.server.grants.waitingFor(me.account);
  take(me, id);
  expect(goesOn(me).seat[0].states).toEqual([DEFAULT]);
  expect(me.account.money).toBe(600_000);
});

test('a round in which the player went broke brings a subsidy, once it is over', () => {
  const me = goBroke();
  const ask = () =>
    me.link.ask(
      CmdType.GET_BANKRUPTCY_COMPENSATION_BONUS,
      RoomCmd.GetBankruptcyCompensationBonus,
      {},
      RoomCmd.GetBankruptcyCompensationBonusResult,
    );
  const claim = () =>
    me.link.ask(
      CmdType.ACQ_BANKRUPTCY_COMPENSATION_BONUS,
      RoomCmd.AcqBankruptcyCompensationBonus,
      {},
      RoomCmd.AcqBankruptcyCompensationBonusResult,
    );
  // While the player can still be helped there is nothing to claim; giving up ends the round for
  // them and opens the subsidy.
  expect([ask().leftCount, claim().result?.code]).toEqual([0, 400]);
  giveUp(me);
  expect(ask()).toMatchObject({ leftCount: 1, money: 50_000 });
  const { id } = claim().unreceivedProps ?? {};
  // Claiming again before taking gives the same grant, not a second one.
  expect(claim().unreceivedProps?.id).toBe(id);
  take(me, id);
  expect([claim().result?.code, ask().leftCount, me.account.money]).toEqual([400, 0, 50_000]);
});

test('the others go on seeing who has left without beans', () => {
  // A copy, so that whatever the table changes in its settings does not reach the other tests that
  // use `ruin`.
  const me = sitDown(structuredClone(ruin));
  const other = sitDownToo(me);
  me.untilTurn();
  me.discard(28);
  // Seats have the same index in everybody's view: the player who discards is `seat[0]` here too,
  // and the one who wins is `seat[1]`.
  other.until(({ seat }) => seat[1].operateList.length > 0);
  other.choose(OperateEnum.HU);
  me.until(({ seat }) => seat[0].states.includes(WAIT_RECHARGE));
  giveUp(me);
  me.link.ask(CmdType.LEAVE_ROOM, RoomCmd.LeaveRoom, {}, RoomCmd.LeaveRoomResult);
  // Beans that arrive after leaving must not show at the table, where the seat keeps the 0 it
  // ended with.
  me.server.accounts.pay(me.account, 5000, 'test');
  goesOn(other);
  const { seat } = other.link.last(CmdType.GAME_CMD_RESULT, RoomCmd.GameCmdResult);
  expect(seat[0].user).toMatchObject({ username: me.account.username, money: 0 });
});

test('a bot gets new beans once a round', () => {
  // Without the 39 this hand waits, with 26 and 27, for a 25 or a 28. The bots draw 21, 29 and 19
  // from the wall, and then the 28 comes to the player.
  const ready = [61, 62, 51, 51, 11, 12, 13, 22, 23, 24, 33, 34, 35, 26, 27, 36, 36];
  const me = sitDown({
    round: { banker: 1, hands: { 1: [...ready, 39] }, wall: [21, 29, 19, 28, 21, 29, 19, 25] },
    bots: { 2: ['gang 41'], 3: ['gang 41'], 4: ['idle'] },
  });
  me.untilTurn();
  me.discard(39);
  me.untilOffered(OperateEnum.ZI_MO);
  const [, ...bots] = me.table.players.map(({ account }) => account);
  const makePoor = () => {
    for (const bot of bots) me.server.accounts.pay(bot, 100 - bot.money, 'test');
  };
  makePoor();
  me.choose(OperateEnum.ZI_MO);
  // For bots the table stands still for 10 seconds, not 75.
  expect(me.until(({ seat }) => seat[1].states.includes(WAIT_RECHARGE)).leftTime).toBe(10);
  me.until(({ state, curSeat }) => state === ServerGameState.MO_PAI && curSeat === 2);
  expect(bots.map(({ money }) => money)).toEqual([20_000, 20_000, 0]);
  makePoor();
  me.until(({ state }) => state === ServerGameState.ROUND_END);
  // Made poor a second time, bots 2 and 3 get nothing more and are out like bot 4.
  expect(me.round.seats.map(({ isOut }) => isOut)).toEqual([false, true, true, true]);
});

test('what the last day has left for the hall is no help in a round over which midnight passes', () => {
  const me = goBroke();
  const { server, account } = me;
  server.dayCounts.add(account, 'feedback earned');
  server.clock.moveOn(DAY);
  expect(buyGift(me, 2200).result?.msg).toBe('您的钻石不足');
  me.enter();
  giveUp(me);
  expect(me.round.seats[0].isOut).toBe(true);
  // The count of the day before has become a grant, but it does not keep the player in the round
  // as a paid gift does. It goes on waiting after they are out.
  expect([account.money, server.grants.waitingFor(account).length]).toEqual([0, 1]);
});
