/*
 * Follows goods from the server to the purse: one test grants beans to the account directly, the
 * other pays for diamonds in the page of a host. The server runs in the test's own process, so the
 * tests read its accounts as objects and can tell the same account from an equal one.
 */
import { expect, it } from 'vitest';
import type { Account } from '../../server/accounts';
import { diamondPacks, rechargeRecord } from '../../server/recharge/offers';
import { beans } from '../../server/rewards/goods';
import { type Game, openGame } from './openGame';

/**
 * Waits for the hall first, because the name to look up is there only after the login.
 */
async function accountOf(game: Game): Promise<Account> {
  await game.reads('快速开始');
  const name = await game.frame.evaluate(() => appContext.userHelper.myUserName);
  const account = game.server.accounts.find(name ?? '');
  if (!account) throw new Error('the player has no account');
  return account;
}

it('a granted reward is taken, flies to the purse, and is there after a reload', async () => {
  const game = await openGame({ money: 1000 });
  const account = await accountOf(game);
  game.server.grants.give(account, [beans(50_000)]);
  await game.load();
  await game.reads('x5万');
  await game.press('领取');
  await game.reads('5.1万');
  expect(account.money).toBe(51_000);
  await game.load();
  await game.reads('5.1万');
  expect(game.errors).toEqual([]);
});

it('diamonds are bought through the page of the host, whose player stays the same', async () => {
  const game = await openGame({ diamonds: 0 });
  // The pack is worked out in the test and handed over as an argument, since the page can't see
  // the test's imports.
  const buy = () =>
    game.frame.evaluate(
      (pack) => appContext.paymentHelper.pay(pack, 8),
      rechargeRecord(diamondPacks[0], true),
    );
  await game.loadAtHost();
  const account = await accountOf(game);

  await buy();
  // The payment buttons belong to the host, so they are sought in the page and not in the game's
  // frame.
  await game.page.getByText('¥6').waitFor();
  await game.page.getByRole('button', { name: '取消' }).click();
  await game.reads('是否取消订单');
  await game.press('取消订单');
  await game.press('确定');
  await game.until(() => !appContext.uiMgr.isDialogShow('CheckOrderDialog'));

  await buy();
  await game.page.getByRole('button', { name: '确认支付' }).click();
  await game.reads('x120');
  await game.load('host.html');
  expect(await accountOf(game)).toBe(account);
  await game.press('领取');
  await game.until(() => appContext.userHelper.sceondMoney === 120);
  expect(game.errors).toEqual([]);
});
