/*
 * Tests purchases in the shop and what goods do afterwards: what may be worn, how VIP experience
 * and gifts come in, and how much a win grows. `customer` buys and wears through packets on a hall
 * link, while `handOver` gives goods directly where the way to them does not matter. Time is
 * stepped, so terms run out only when a test moves the clock.
 */
import { expect, test } from 'vitest';
import { OpreateType } from '../../src/core/enums/bagEnums';
import { GoodsEnum } from '../../src/core/enums/GoodsEnum';
import { OperateEnum } from '../../src/core/enums/OperateEnum';
import { PropCodeEnum } from '../../src/core/enums/PropCodeEnum';
import { BackpackCmdType } from '../../src/net/BackpackCmdType';
import { CmdType } from '../../src/net/CmdType';
import { GameCmd, HallCmd, StoreCmd } from '../../src/net/messages';
import { isOk } from '../../src/net/ResultCode';
import { ShopCmdType } from '../../src/net/ShopCmdType';
import { takeOffExpired } from '../backpack/wardrobe';
import { DAY } from '../clock';
import type { Who } from '../requests';
import { type Goods, handOver, vipExp } from '../rewards/goods';
import { MONTH_CARD } from '../rewards/lastingGoods';
import { goBroke, sitDown } from '../room/testing';
import { enterHall, startServer } from '../testing';

/**
 * The result has `server` and `account`, so it also serves as the `Who` that `handOver` and
 * `takeOffExpired` ask for.
 */
function customer() {
  const { server, time } = startServer({ diamonds: 1000 });
  const { hall, account } = enterHall(server, time);
  const { ExchangeProps, ExchangePropsResult } = StoreCmd;
  const { OperateBagItem, OperateBagItemResult } = HallCmd;
  return {
    server,
    account,
    hall,
    buy: (exchangeCode: number, order = 0, count = 1) =>
      hall.ask(
        ShopCmdType.EXCHANGE_PROPS,
        ExchangeProps,
        { exchangeCode, order, count },
        ExchangePropsResult,
      ),
    wear(type: GoodsEnum, code: number) {
      const fields = { type, code, operateType: OpreateType.USE };
      return isOk(hall.ask(BackpackCmdType.OPREATE_BAG_ITEM, OperateBagItem, fields, OperateBagItemResult));
    },
  };
}

// 3201 has only the orders 0 and 1, and 205 costs 1280 diamonds where the customer has 1000.
test.each([
  ['what is not sold', 5111, 0, 1],
  ['a term that is not offered', 3201, 2, 1],
  ['less than nothing', 201, 0, -1],
  ['more than the diamonds buy', 205, 0, 1],
])('the shop refuses %s', (_, code, order, count) => {
  const me = customer();
  expect([isOk(me.buy(code, order, count)), me.account.secondMoney]).toEqual([false, 1000]);
});

test('goods that wait are not paid again, and what lasts for ever is not sold twice', () => {
  const me = customer();
  const id = me.buy(3201, 1).unreceivedProps?.id ?? '';
  expect(me.buy(3201, 1).unreceivedProps?.id).toBe(id);
  // The permanent ware is still waiting in its grant here, and that is enough to refuse the
  // shorter term.
  expect(isOk(me.buy(3201, 0))).toBe(false);
  me.server.grants.take(me.account, id);
  // The permanent term costs 60 × 4 = 240 diamonds, so 760 left of 1000 shows that three requests
  // for it were paid once.
  expect([isOk(me.buy(3201, 1)), me.account.secondMoney]).toEqual([false, 760]);
});

test('a player wears only what is owned, or lent by a month card until it ends, however often it is renewed', () => {
  const me = customer();
  expect(me.wear(GoodsEnum.RING, 3301)).toBe(false);
  handOver(me, { code: MONTH_CARD, count: 1, leftTime: 7 * DAY });
  // 3301 is accepted as a ring below but not as gloves, so the type must fit the code; 4102 is
  // refused even with the card.
  expect([me.wear(GoodsEnum.GLOVES, 3301), me.wear(GoodsEnum.TABLE_CLOTH, 4102)]).toEqual([false, false]);
  expect(me.wear(GoodsEnum.RING, 3301)).toBe(true);
  handOver(me, { code: MONTH_CARD, count: 1, leftTime: 7 * DAY });
  const wornAfter = (days: number) => {
    me.server.clock.moveOn(days * DAY);
    takeOffExpired(me);
    return me.account.decorations[GoodsEnum.RING];
  };
  // The moves add up: two cards of 7 days last 14, so the ring is still worn after 13 days and
  // gone one day later.
  expect([13, 1].map(wornAfter)).toEqual([3301, undefined]);
});

test('each yuan brings 100 VIP experience, whatever is bought for it', () => {
  const offers = ({ server, account }: Who) =>
    server.features.flatMap((feature) => feature.offers?.({ server, account }) ?? []);
  // Each offer is bought by a fresh player, so that the experience read at the end comes from that
  // one purchase.
  const earned = offers(goBroke()).map(({ code, name, yuan }) => {
    const { server, account } = goBroke();
    const orderNo = server.orders.create(account, code).newOrder?.orderNo;
    server.orders.pay(account, 10 * yuan);
    for (const { id } of server.orders.check(account, orderNo).unreceivedPropsList)
      server.grants.take(account, id);
    return { name, perYuan: account.vipCurExp / yuan };
  });
  // Makes sure that offers were found at all, since the check below would also pass on an empty
  // list.
  expect(earned.map(({ name }) => name)).toContain('复活礼包');
  expect(earned.filter(({ perYuan }) => perYuan !== 100)).toEqual([]);
});

test('the gifts of the VIP levels are given once, and not for a level that is not reached', () => {
  const me = customer();
  handOver(me, vipExp(3000));
  const claim = (level: number) => {
    const answer = me.hall.ask(
      CmdType.ACQ_VIP_AWARD,
      GameCmd.AcqVipAward,
      { level },
      GameCmd.AcqVipAwardResult,
    );
    // The gift is taken at once, so the second claim for level 1 meets a gift already received and
    // not one that still waits.
    if (answer.unreceivedProps) me.server.grants.take(me.account, answer.unreceivedProps.id);
    return isOk(answer);
  };
  expect([3, -1, 1, 1, 2, 2].map(claim)).toEqual([false, false, true, false, false, false]);
});

/** The beans that one and the same win brings a player who has been given these goods. */
function winWith(...goods: Goods[]): number {
  // Without the 39 the hand is four runs and a single 38. The three 21s are drawn first, and then
  // the 38 completes the pair for a win by own draw.
  const hand = [11, 12, 13, 16, 17, 18, 24, 25, 26, 33, 34, 35, 38, 39];
  const me = sitDown({ cards: {}, round: { banker: 1, hands: { 1: hand }, wall: [21, 21, 21, 38] } });
  for (const each of goods) handOver(me, each);
  me.untilTurn();
  me.discard(39);
  me.untilOffered(OperateEnum.ZI_MO);
  // Read after the offer and before the choice, so that the difference holds what the win itself
  // brings.
  const { money } = me.account;
  me.choose(OperateEnum.ZI_MO);
  me.time.step(500);
  return me.account.money - money;
}

// Each function turns the plain win into the expected one: 10,000 beans would become 11,000,
// 15,000 and 40,000.
test.each([
  ['VIP10', vipExp(2_000_000), (plain: number) => Math.round(plain * 1.1)],
  ['a month card, up to its limit,', { code: MONTH_CARD, count: 1 }, (plain: number) => plain + 5000],
  ['a super-double card', { code: PropCodeEnum.CHAO_JI_JIA_BEI_KA, count: 1 }, (plain: number) => plain * 4],
])('%s raises a win', (_, goods, raised) => {
  const plain = winWith();
  // With a plain win of 0 the cases that multiply would pass without showing anything.
  expect(plain).toBeGreaterThan(0);
  expect(winWith(goods)).toBe(raised(plain));
});
