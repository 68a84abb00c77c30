import { expect, test } from 'vitest';
import { SeatStateEnum } from '../../src/core/enums/SeatStateEnum';
import { CmdType } from '../../src/net/CmdType';
import { RoomCmd } from '../../src/net/messages';
import { OperateEnum } from '../../src/table/enums/OperateEnum';
import { ServerGameState } from '../../src/table/enums/ServerGameState';
import { goBroke, sitDown, type TestPlayer } from './testing';

const { GIVE_UP, DEFAULT } = SeatStateEnum;

const giveUp = (me: TestPlayer) => me.link.send(CmdType.GIVE_UP, RoomCmd.GiveUp);
const goesOn = (me: TestPlayer) => me.until(({ state }) => state === ServerGameState.MO_PAI);

test('the round stands still for a broke player, who is offered gifts', () => {
  const me = goBroke();
  expect(me.account.money).toBe(0);
  expect(me.view).toMatchObject({ state: ServerGameState.OPERATE, leftTime: 75 });
  const { waitReviveTime, reviveGiftData } = me.link.last(
    CmdType.PUSH_REVIVE_GIFT_DATA,
    RoomCmd.PushReviveGiftData,
  );
  expect(waitReviveTime).toBe(60);
  expect(reviveGiftData).toMatchObject([
    { code: 2200, needDiamonds: 60, ableAcqGoldCoins: 20_000, shield: 0, recharge: { price: 600 } },
    { code: 2211, needDiamonds: 180, ableAcqGoldCoins: 75_000, shield: 1, recharge: { price: 1800 } },
    { code: 2222, needDiamonds: 300, ableAcqGoldCoins: 150_000, shield: 2, recharge: { price: 3000 } },
  ]);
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

test('nobody waits for ever: silence is giving up', () => {
  const me = goBroke();
  me.link.link.close();
  me.time.step(75_000);
  expect(me.round.seats[0]).toMatchObject({ isBroke: false, isOut: true });
});

test('with new beans the player plays on', () => {
  const me = goBroke();
  me.server.accounts.pay(me.account, 50_000, 'test');
  me.table.endWait(me.table.players[0]);
  const { states } = goesOn(me).seat[0];
  expect(states).toEqual([DEFAULT]);
  giveUp(me);
  me.untilTurn();
  expect(me.own.states).toEqual([DEFAULT]);
});

test('a bot gets new beans once a round', () => {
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
  me.until(({ state, curSeat }) => state === ServerGameState.MO_PAI && curSeat === 2);
  expect(bots.map(({ money }) => money)).toEqual([20_000, 20_000, 0]);
  makePoor();
  me.until(({ state }) => state === ServerGameState.ROUND_END);
  expect(me.round.seats.map(({ isOut }) => isOut)).toEqual([false, true, true, true]);
});
