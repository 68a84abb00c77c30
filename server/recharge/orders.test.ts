/*
 * Follows orders from creation to payment and delivery, partly through the posted services and
 * partly by calling `server.orders` directly. Each test starts a server of its own, so no purchase
 * carries over from one to the next. Within a test the order of calls matters: an open order must
 * be paid and its goods taken, or be cancelled, before `create` makes another.
 */
import { expect, test } from 'vitest';
import { OrderHandleCode, OrderStatus } from '../../src/core/enums/orderEnums';
import { DAY } from '../clock';
import type { Feature } from '../feature';
import { beans, diamonds } from '../rewards/goods';
import { post, startServer } from '../testing';

// The segment after `create` is the platform, which can make the service fill in a missing
// `authCode` with the name. None of these addresses may turn that into a proof.
test.each(['0/x', '1/1', '10/1'])('nobody orders in the name of another at create/%s', (address) => {
  const { server } = startServer();
  const { openId: username, openKey } = post(server, 'host/enter');
  const stranger = post(server, 'host/enter').openKey;
  const guest = server.accounts.register().username;
  const order = (proof: object) =>
    post(server, `recharge/create/${address}`, { username, rechargeCode: '101', ...proof }).resultCode;

  // In turn: no proof, the name as its own code, a real key that belongs to somebody else, and a
  // guest's name alone.
  const forged = [{}, { authCode: username }, { authCode: stranger, openKey: stranger }, { username: guest }];
  expect(forged.map(order)).toEqual([400, 400, 400, 400]);
  // The key goes in twice, since `openKey` has to find the host's player and `authCode` has to
  // equal it.
  expect(order({ authCode: openKey, openKey })).toBe(0);
});

test('offers know what the player has bought, and when', () => {
  const shop: Feature = {
    offers: () =>
      (['first purchase', 'once', 'daily'] as const).map((limit, i) => ({
        code: 9001 + i,
        name: limit,
        yuan: 6,
        goods: [beans(1)],
        limit,
      })),
    onPaid: (_, { code }) => (code === 9002 ? [diamonds(5)] : undefined),
  };
  const { server } = startServer({ features: [shop], diamonds: 0, money: 0 });
  const { orders, grants, clock } = server;
  const account = server.accounts.register();
  const buy = (code: number) => {
    orders.create(account, code);
    // Six yuan are 60 units. The refused 59 leave the order open, so the right amount can still be
    // paid.
    expect(() => orders.pay(account, 59)).toThrow('金额与订单不符');
    orders.pay(account, 60);
    // The goods still wait, so this finds the same order already paid and grants nothing more.
    orders.pay(account, 60);
    for (const { id } of grants.waitingFor(account)) grants.take(account, id);
  };

  // This purchase also rules out 9001, whose limit counts purchases of any offer.
  buy(9002);
  buy(9003);
  for (const code of [9001, 9002, 9003]) expect(() => buy(code)).toThrow('商品已下架');
  clock.moveOn(DAY);
  buy(9003);
  expect(() => buy(9002)).toThrow('商品已下架');
  // Three purchases gave one bean each, and `onPaid` added 5 diamonds for the single 9002.
  expect(account).toMatchObject({ money: 3, secondMoney: 5 });
});

test('an order that was given up can be asked about, and is forgotten with the next one', () => {
  const { server } = startServer();
  const { orders } = server;
  const account = server.accounts.register();
  const order = () => orders.create(account, 101).newOrder?.orderNo;
  const paid = order();
  orders.pay(account, 60);
  server.grants.take(account, server.grants.waitingFor(account)[0].id);

  // Each new order drops the unpaid one before it, so the account holds one paid and one cancelled
  // order every time and its text keeps its length.
  const sizes = [1, 2, 3].map(() => {
    const unpaid = order();
    orders.handle(account, OrderHandleCode.CANCEL);
    expect(orders.check(account, unpaid)).toEqual({ status: OrderStatus.PAYING, unreceivedPropsList: [] });
    return JSON.stringify(account).length;
  });
  expect(new Set(sizes).size).toBe(1);
  expect(orders.check(account, paid).status).toBe(OrderStatus.SUCCESS);
});

test('a stranger who knows a name cannot keep its player from paying', () => {
  const { server } = startServer();
  const { openId: username, openKey } = post(server, 'host/enter');
  post(server, 'recharge/create/0/x', { username, rechargeCode: '101', authCode: openKey, openKey });
  // Cancelling takes only the name. The payment then falls back on the unpaid order and clears the
  // cancellation, so a repeated payment finds the order open.
  post(server, 'recharge/handle', { username, handleMethod: OrderHandleCode.CANCEL });
  const pay = () => post(server, 'host/pay', { openId: username, openKey, n: 60 });
  // The second time, the answer had got lost.
  expect([pay(), pay()]).toEqual([{ errorMsg: '' }, { errorMsg: '' }]);
  const account = server.accounts.find(username);
  expect(account && server.grants.waitingFor(account)).toHaveLength(1);
});
