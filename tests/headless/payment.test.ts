/*
 * Buys diamonds in a client that runs against its server, and checks that what was paid for
 * arrives once, whatever gets lost on the way. enterHall logs a player in through a stubbed host
 * page, and buy starts a purchase there. The host then calls payWindow, which each test sets
 * before it buys, to say whether money is taken and what the client is told. Takings are collected
 * with takeAll and checked against the account on the server. Passing the earlier hall to
 * enterHall restarts the client on what that run has left.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { diamondPacks, rechargeRecord } from '../../server/recharge/offers';
import type { GameServer } from '../../server/server';
import { LocalStorageEnum } from '../../src/core/enums/LocalStorageEnum';
import { PayResultEnum } from '../../src/core/enums/orderEnums';
import { PayRechargeTypeEnum } from '../../src/core/enums/PayRechargeTypeEnum';
import { PlatformUtil } from '../../src/core/util/PlatformUtil';
import { host } from '../../src/engine';
import { CheckOrderDialog } from '../../src/payment/orders/CheckOrderDialog';
import { press, reads, seen, texts } from './finger';
import { startTogether } from './startTogether';

type Together = Awaited<ReturnType<typeof startTogether>>;
/**
 * The first function takes the money on the server, the second tells the client how the window
 * ended. Being apart, they can contradict each other, as when the money is taken and the window is
 * reported closed.
 */
type PayWindow = (pay: () => void, tell: (result: 'paid' | 'closed') => void) => void;

/** 6 yuan: 60 diamonds, and as many again the first time. */
const [pack] = diamondPacks;
const recharge = rechargeRecord(pack, true);

/** What the player does when the host asks for the money. */
let payWindow: PayWindow;
/**
 * Kept outside enterHall so that a second call in the same test logs the same player in again.
 * Undefined asks for a new one.
 */
let player: { openId: unknown; openKey: unknown } | undefined;

beforeEach(() => {
  player = undefined;
  payWindow = (pay, tell) => {
    pay();
    tell('paid');
  };
});

/** Enters the hall through the page of a host. */
async function enterHall(before?: Together) {
  // The purse starts at 0, so that each balance below is the sum of the purchases alone.
  const together = await startTogether({ diamonds: 0 }, before);
  const { app, server } = together;
  player = server.hostPlayers.enter(player?.openId, player?.openKey);
  // All this has to be in place before the client runs on, since its login reads the platform and
  // the launch arguments.
  PlatformUtil.isQQH5 = true;
  appContext.sdk.setStorageSync(LocalStorageEnum.AGREE_POLICY, true);
  const args = appContext.sdk.getPlatformTempData()?.luanchArgs;
  args?.set('gameopenid', String(player.openId)).set('gameopenkey', String(player.openKey));
  vi.stubGlobal('QGame', qGame(server));
  expect(await app.run(20, () => Boolean(seen('QuickStart')))).toBe(true);
  await app.run(1);
  // Looked up after the hall has opened, when the login is done.
  const account = server.hostPlayers.find(player.openId, player.openKey);
  if (!account) throw new Error('the player has no account');
  return { ...together, account };
}

type Hall = Awaited<ReturnType<typeof enterHall>>;

const qGame = (server: GameServer) => ({
  // Reads player and payWindow at the time of the call, so a test may change the window between
  // two purchases.
  pay({ config, onSuccess, onClose }: Parameters<NonNullable<typeof QGame>['pay']>[0]) {
    const account = server.hostPlayers.find(player?.openId, player?.openKey);
    payWindow(
      () => account && server.orders.pay(account, config.n),
      (result) => (result === 'paid' ? onSuccess(1) : onClose(2)),
    );
  },
});

/**
 * Starts the purchase without waiting, and gives back a function that tells how often the delivery
 * has been reported for this purchase.
 */
function buy(): () => number {
  let calls = 0;
  appContext.paymentHelper.pay(recharge, PayRechargeTypeEnum.SHOP, () => calls++);
  return () => calls;
}

/** Takes every reward that is shown, until none has come for a while. */
async function takeAll({ app }: Together): Promise<void> {
  // Eight seconds without a reward end the loop. After a press it waits for the button to go, so
  // that the same reward is not pressed twice.
  while (await app.run(8, () => Boolean(seen('ReceiveButton')))) {
    press('ReceiveButton');
    await app.run(7, () => !seen('ReceiveButton'));
  }
}

/** Gives up the open order, in whichever dialog shows it. */
async function cancelOrder({ app }: Together): Promise<void> {
  // This dialog cancels with one press. The other one asks first whether the order shall really be
  // cancelled, and that needs its own confirmation.
  if (seen('UnhandleOrderDialog')) press('CloseOrder');
  else {
    press('CloseButton');
    expect(await app.run(2, reads('是否确认取消'))).toBe(true);
    await app.run(0.5);
    press('Confirm');
  }
  await app.run(2);
}

it('what is paid for is looked for, shown and taken', async () => {
  const hall = await enterHall();
  const calls = buy();
  expect(await hall.app.run(5, reads('恭喜获得'))).toBe(true);
  await hall.app.run(1);
  // 60 diamonds and 60 more for the first purchase make the 120.
  expect(texts()).toEqual(expect.arrayContaining(['x120', '正在查询订单，请稍后']));
  // The goods are on show but not taken yet, and the purchase is reported as delivered only after
  // that.
  expect(calls()).toBe(0);
  await takeAll(hall);
  expect([calls(), hall.account.secondMoney, appContext.userHelper.sceondMoney]).toEqual([1, 120, 120]);
  expect(seen('CheckOrderDialog')).toBeUndefined();

  // The bonus of the first purchase comes only once.
  buy();
  await takeAll(hall);
  // The second purchase brings 60 without the bonus: 120 + 60 = 180.
  expect(hall.account.secondMoney).toBe(180);
  expect(hall.app.errors).toEqual([]);
});

describe('a closed pay window', () => {
  it('leaves nothing behind once the order is cancelled', async () => {
    const hall = await enterHall();
    payWindow = (_, tell) => tell('closed');
    const calls = buy();
    expect(await hall.app.run(5, reads('是否取消订单'))).toBe(true);
    await hall.app.run(1);
    await cancelOrder(hall);
    expect(seen('CheckOrderDialog')).toBeUndefined();
    expect([calls(), hall.account.secondMoney]).toEqual([0, 0]);

    // Some window may report its closing after the success. That must not bring up the question
    // whether to cancel the order.
    payWindow = (pay, tell) => {
      pay();
      tell('paid');
      tell('closed');
    };
    const later = buy();
    expect(await hall.app.run(5, reads('是否取消订单'))).toBe(false);
    await takeAll(hall);
    expect([later(), hall.account.secondMoney]).toEqual([1, 120]);
  });

  it('delivers all the same when the money was taken', async () => {
    const hall = await enterHall();
    payWindow = (pay, tell) => {
      pay();
      tell('closed');
    };
    const calls = buy();
    await takeAll(hall);
    // The client believed the window closed, so the caller of buy is told nothing, yet the goods
    // arrive through the look for the order.
    expect([calls(), hall.account.secondMoney, seen('CheckOrderDialog')]).toEqual([0, 120, undefined]);
  });
});

/** Lets the next request to a service of the recharge server get lost, or only its answer. */
function lose(service: string, part: 'request' | 'answer'): void {
  // Whatever fetch is at this moment is kept, for the other requests to pass through and to be put
  // back later.
  const working = fetch;
  vi.stubGlobal('fetch', async (input: RequestInfo | URL, init?: RequestInit) => {
    const address = input instanceof Request ? input.url : String(input);
    if (!address.includes(`/recharge/${service}`)) return working(input, init);
    // Put back before anything is awaited or thrown, so that exactly one request is hit and a
    // retry gets through.
    vi.stubGlobal('fetch', working);
    // With a lost answer the server has done its work, although the client sees the same failure
    // as with a lost request. A blind repetition could then order or deliver twice.
    if (part === 'answer') await working(input, init);
    throw new TypeError('connection lost');
  });
}

describe.each(['request', 'answer'] as const)('a purchase whose %s is lost', (part) => {
  it.each(['create', 'handle', 'check'])('at the service "%s" is delivered once', async (service) => {
    const hall = await enterHall();
    lose(service, part);
    const calls = buy();
    await hall.app.run(7);
    await takeAll(hall);
    // Whoever sees nothing tries again, and is shown the order that is still open.
    for (let i = 0; i < 3 && hall.account.secondMoney === 0; i++) {
      buy();
      await hall.app.run(2);
      if (seen('UnhandleOrderDialog')) {
        press('Payed');
        await takeAll(hall);
        if (seen('UnhandleOrderDialog')) await cancelOrder(hall);
      }
      await takeAll(hall);
    }
    expect(hall.account.secondMoney).toBe(120);
    // Counts for the first purchase alone. It stays 0 when the goods came by way of a later try.
    expect(calls()).toBeLessThanOrEqual(1);
    await reloaded(hall, 120);
  });
});

/** After a restart the player has what was paid for, and can buy again. */
async function reloaded(hall: Hall, diamonds: number): Promise<void> {
  const again = await enterHall(hall);
  await takeAll(again);
  expect(again.account.secondMoney).toBe(diamonds);
  payWindow = (pay, tell) => {
    pay();
    tell('paid');
  };
  buy();
  await takeAll(again);
  // The bonus was used up before the restart, so this purchase adds 60, as 120 + 60 = 180.
  expect(again.account.secondMoney).toBe(diamonds + 60);
  expect(again.app.errors).toEqual([]);
}

describe('the page is closed', () => {
  it('while the window takes the money', async () => {
    const hall = await enterHall();
    // The money is taken, but the client never hears of it.
    payWindow = (pay) => pay();
    buy();
    await hall.app.run(1);
    await reloaded(hall, 120);
  });

  it('before the goods are taken', async () => {
    const hall = await enterHall();
    buy();
    // The reward is waited for but not pressed, so it has to come up again after the restart.
    expect(await hall.app.run(5, () => Boolean(seen('ReceiveButton')))).toBe(true);
    await reloaded(hall, 120);
  });
});

it('a second order has to wait for the first', async () => {
  const hall = await enterHall();
  // Neither pays nor reports, which leaves the order open.
  payWindow = () => {};
  buy();
  // The mask behind the window has gone by then.
  await hall.app.run(11);
  const calls = buy();
  expect(await hall.app.run(2, reads('您有未完成的订单'))).toBe(true);
  await hall.app.run(1);
  press('Payed');
  // The player claims to have paid, but the server has no payment, and the text says that the
  // payment failed.
  expect(await hall.app.run(1, reads('支付失败,订单已经取消了哦'))).toBe(true);
  await cancelOrder(hall);
  expect([calls(), hall.account.secondMoney, seen('UnhandleOrderDialog')]).toEqual([0, 0, undefined]);
});

it('a late answer about an earlier order does not end the look for the present one', async () => {
  const hall = await enterHall();
  payWindow = (_, tell) => tell('closed');
  buy();
  await hall.app.run(2);
  const dialog = seen('CheckOrderDialog')?.getComponent(CheckOrderDialog);
  if (!dialog) throw new Error('no order is looked for');
  const { orderNo } = dialog;
  // The server refuses the look for this one, which would close the dialog.
  dialog.bind('earlier', pack.code, null, PayResultEnum.SUCCESS);
  dialog.checkOrder();
  // Bound back before any frame runs, so the answer for the earlier order arrives when the dialog
  // looks for this one.
  dialog.bind(orderNo, pack.code, null, PayResultEnum.SUCCESS);
  await hall.app.run(2);
  hall.server.orders.pay(hall.account, 60);
  await takeAll(hall);
  expect(hall.account.secondMoney).toBe(120);
});

it('an order is looked for ever more seldom, and the player is asked after five minutes', async () => {
  const hall = await enterHall();
  payWindow = (_, tell) => tell('closed');
  buy();
  await hall.app.run(1, () => Boolean(seen('CheckOrderDialog')));
  const start = host.now();
  const times: number[] = [];
  const working = fetch;
  vi.stubGlobal('fetch', (input: Request) => {
    // Notes the second of each check, counted from when the dialog was seen, and then lets the
    // request through.
    if (input.url.includes('/recharge/check')) times.push(Math.round((host.now() - start) / 1000));
    return working(input);
  });
  // One second short of five minutes the question must not be there. It has to come within the
  // next five.
  await hall.app.run(299, reads('是否确认取消'), 1 / 8);
  expect(reads('是否确认取消')()).toBe(false);
  await hall.app.run(5, reads('是否确认取消'), 1 / 8);
  expect(reads('是否确认取消')()).toBe(true);
  // Five gaps of 1 second lead to 5, five of 2 to 15 and five of 4 to 35. The next is 8, which
  // gives 43.
  expect(times.slice(0, 17)).toEqual([0, 1, 2, 3, 4, 5, 7, 9, 11, 13, 15, 19, 23, 27, 31, 35, 43]);
});
