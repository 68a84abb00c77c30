/*
 * Drives a player into bankruptcy at the table and follows the offers that can bring them back:
 * first the free relief, then gifts, a comeback pack or a revive card. Cases either end in
 * expectToPlayOn or check that the seat is out and how many give-ups were counted. Others disturb
 * the way there with late or lost messages, a reload, a hidden page, a shifted device clock or an
 * unfinished payment. Server and client run in one process, so both sides can be inspected and
 * time is moved by hand.
 */
import { describe, expect, it, vi } from 'vitest';
import { reviveGifts } from '../../server/room/revive/reviveGifts';
import type { Stakes } from '../../server/rooms';
import { GameServer } from '../../server/server';
import type { TestSettings } from '../../server/testing';
import { DataEnum } from '../../src/core/enums/DataEnum';
import { OrderHandleCode } from '../../src/core/enums/orderEnums';
import { PropCodeEnum } from '../../src/core/enums/PropCodeEnum';
import { LoadStatics } from '../../src/core/LoadStatics';
import { host } from '../../src/engine';
import { ask } from '../../src/net/ask';
import { CmdType } from '../../src/net/CmdType';
import { canCrit, hasPropCenter } from '../../src/table/ui/offers/critCards';
import { startSettings } from '../startSettings';
import { cutAt } from './cutAt';
import { press, reads, seen, texts } from './finger';
import { type Broke, choose, gaveUp, goBroke, isOpen, sitAtRuin } from './goBroke';
import { openPayWindow } from './payAtOnce';
import { startTogether } from './startTogether';

/**
 * The test's settings are spread last and win over the defaults of the start. The spread is
 * shallow, so a nested setting such as cards replaces the default as a whole.
 */
const brokeAtStart = (settings: TestSettings = {}) => goBroke({ ...startSettings(), ...settings });
/**
 * Closing the relief is what brings up the next offer, so tests of the paid offers begin with it.
 */
const leaveRelief = (broke: Broke) => choose(broke, 'RoomReliefDialog', 'CloseButton');

/**
 * The player is back when the seat is no longer broke and no dialog is open. Two more seconds pass
 * before the same is asked again, so that a late dialog or a give-up still under way would be
 * noticed. A seat that does not exist fails on isOut, which must be false and not undefined.
 */
async function expectToPlayOn(broke: Broke) {
  const { app, seat } = broke;
  const isBack = () => !seat()?.isBroke && appContext.uiMgr.getPopUICount() === 0;
  expect(await app.run(10, isBack)).toBe(true);
  await app.run(2);
  expect([seat()?.isOut, gaveUp(broke), isBack()]).toEqual([false, 0, true]);
  expect(app.errors).toEqual([]);
}

/** A bad line: the next request with this code is on its way for so many ms. */
function delay(code: number, milliseconds: number) {
  const { networkManager } = appContext;
  const { send } = networkManager;
  // Packets with another code go through at once. The first match puts the original send back
  // before the timer starts, so a repeat of the request is not held up, and the held packet itself
  // leaves by the normal way.
  networkManager.send = (packet) => {
    if (packet?.type !== code) return send.call(networkManager, packet);
    networkManager.send = send;
    host.setTimer(() => networkManager.send(packet), milliseconds);
  };
}

describe('a broke player plays on', () => {
  it('with the free relief', async () => {
    const broke = await brokeAtStart();
    await choose(broke, 'RoomReliefDialog', 'ReceiveButton');
    await expectToPlayOn(broke);
    // Server and client are compared separately, since the client's balance is a copy that has to
    // be brought up to date.
    expect([broke.account.money, appContext.userHelper.money]).toEqual([20_000, 20_000]);
  });

  it.each(['gifts', 'single'] as const)('with one of the %s', async (revive) => {
    const broke = await brokeAtStart({ revive });
    await leaveRelief(broke);
    await choose(broke, revive === 'gifts' ? 'ResurgenceDialog' : 'SingleResurgenceDialog', 'BuyButton');
    await choose(broke, 'AcquireUnreceivedPropsDialog', 'ReceiveButton');
    await expectToPlayOn(broke);
    // Beans and the diamonds left over. Players start with 200 diamonds, so a gift costs 60 and
    // the single offer 180.
    const paid = revive === 'gifts' ? [600_000, 140] : [1_880_000, 20];
    expect([broke.account.money, appContext.userHelper.sceondMoney]).toEqual(paid);
  });

  it('with a revive card, when the relief is left', async () => {
    // With this entry in the cards, the offer after the relief is the revive card and not the
    // gifts.
    const broke = await brokeAtStart({ cards: { [PropCodeEnum.SHIELD_CARD]: 0 } });
    await choose(broke, 'RoomReliefDialog', 'CloseButton');
    await choose(broke, 'ReviveCardDialog', 'BuyButton');
    await choose(broke, 'AcquireUnreceivedPropsDialog', 'ReceiveButton');
    await expectToPlayOn(broke);
    expect(broke.account.money).toBe(4_000_000);
  });
});

it.each<[string, TestSettings, boolean]>([
  ['the relief cannot be asked for', { fail: { [CmdType.GET_BONUS_INFO]: { how: 'silent' } } }, false],
  ['the player came by a friend’s invitation', {}, true],
])('a revive card is offered also when %s', async (_, settings, isFriendUser) => {
  // Set before the game starts, so the client sees the same value from its first look on.
  vi.spyOn(LoadStatics, 'isFriendUser', 'get').mockReturnValue(isFriendUser);
  const broke = await brokeAtStart({ cards: { [PropCodeEnum.SHIELD_CARD]: 0 }, ...settings });
  // In the other row the request for the relief stays unanswered, so there is no relief dialog to
  // close and the card is expected directly.
  if (isFriendUser) await leaveRelief(broke);
  await choose(broke, 'ReviveCardDialog', 'BuyButton');
  await choose(broke, 'AcquireUnreceivedPropsDialog', 'ReceiveButton');
  await expectToPlayOn(broke);
});

it('until the configuration is there, 胡 spends no crit card, and a revive card is offered', async () => {
  // The real method is taken before the spy goes in. Looked up later, it would be the spy itself,
  // and the call inside would recurse without end.
  const { http } = GameServer.prototype;
  const answers = vi.spyOn(GameServer.prototype, 'http').mockImplementation(function (
    this: GameServer,
    ...request
  ) {
    const [method, url, ...rest] = request;
    // Only addresses containing 'gameConfig' are changed, so other requests are answered as usual.
    // Using call keeps the server instance as this.
    return http.call(this, method, url.replace('gameConfig', 'missing'), ...rest);
  });
  const broke = await brokeAtStart({ cards: { [PropCodeEnum.SHIELD_CARD]: 0 } });
  // Two crit cards are held, and still none may be spent as long as the configuration has not
  // arrived.
  expect([appContext.userHelper.getCritCard(), canCrit()]).toEqual([2, false]);
  expect(await broke.app.run(10, isOpen('ReviveCardDialog'))).toBe(true);
  answers.mockRestore();
  // With the real method back, the client gets the configuration on a further attempt of its own.
  // The dialog opened before that must still be able to sell the card.
  expect(await broke.app.run(15, hasPropCenter)).toBe(true);
  await choose(broke, 'ReviveCardDialog', 'BuyButton');
  await choose(broke, 'AcquireUnreceivedPropsDialog', 'ReceiveButton');
  await expectToPlayOn(broke);
});

describe('a player gives up', () => {
  it('by closing everything', async () => {
    const broke = await brokeAtStart();
    await leaveRelief(broke);
    // With the switch off, closing the gifts gives up directly. Otherwise ReviveGiveUpDialog would
    // ask first.
    gameContext.gameDataHelper.getCurReviveGiveUpSwitch = () => false;
    await choose(broke, 'ResurgenceDialog', 'CloseButton');
    expect(await broke.app.run(2, () => broke.seat()?.isOut === true)).toBe(true);
    expect(gaveUp(broke)).toBe(1);
  });

  it('by looking on until all time has run out', async () => {
    const broke = await brokeAtStart();
    // Nobody touches the relief, so its time runs out and the gifts take over by themselves.
    expect(await broke.app.run(35, isOpen('ResurgenceDialog'))).toBe(true);
    await broke.app.run(1);
    // The countdown is found by its text: exactly one number from 40 to 45 may be on the screen.
    expect(texts().filter((text) => /^4[0-5]$/.test(text))).toHaveLength(1);
    expect(await broke.app.run(50, () => broke.seat()?.isOut === true)).toBe(true);
    await broke.app.run(0.5);
    expect([gaveUp(broke), isOpen('ResurgenceDialog')()]).toEqual([1, false]);
  });

  it('after second thoughts, while the time for the gifts goes on', async () => {
    const broke = await brokeAtStart();
    const { app, seat } = broke;
    await leaveRelief(broke);
    await choose(broke, 'ResurgenceDialog', 'CloseButton');
    expect(await app.run(2, isOpen('ReviveGiveUpDialog'))).toBe(true);
    expect(reads('真的要放弃吗')()).toBe(true);
    // Ten seconds are spent on the question. The gifts started at about 45, so 30 to 34 must be
    // showing afterwards; a timer that paused would still be above 34.
    await app.run(10);
    press('BuyButton', 'ReviveGiveUpDialog');
    expect(await app.run(2, () => !seen('ReviveGiveUpDialog'))).toBe(true);
    expect(texts().filter((text) => /^3[0-4]$/.test(text))).toHaveLength(1);
    expect(gaveUp(broke)).toBe(0);

    press('CloseButton');
    await choose(broke, 'ReviveGiveUpDialog', 'GiveUpButton');
    // The count is not expected to reach zero at any point in the two seconds, and the one dialog
    // found at the end is the settlement.
    const dialogs = () => appContext.uiMgr.getPopUICount();
    // The settlement follows at once.
    expect(await app.run(2, () => dialogs() === 0)).toBe(false);
    expect([seat()?.isOut, gaveUp(broke)]).toEqual([true, 1]);
    expect([dialogs(), isOpen('RankSmallSettlementDialog')()]).toEqual([1, true]);
  });
});

describe('nothing that a player has taken is lost', () => {
  it('when a paid gift is left unopened until the time is over', async () => {
    const broke = await brokeAtStart();
    const { app, account } = broke;
    await leaveRelief(broke);
    await choose(broke, 'ResurgenceDialog', 'BuyButton');
    expect(await app.run(5, isOpen('AcquireUnreceivedPropsDialog'))).toBe(true);
    // Longer than the whole time for offers. The beans are already in the account, so the seat
    // stays in although the dialog with the goods was not touched.
    await app.run(80);
    expect([gaveUp(broke), account.money > 0, broke.seat()?.isOut]).toEqual([0, true, false]);
    press('ReceiveButton');
    await expectToPlayOn(broke);
    expect(account.secondMoney).toBe(140);
    // The sum of grants shows that the gift was given once: a second one would make it 1,200,000.
    expect(broke.server.accounts.flows.get('grant')).toBe(600_000);
  });

  it('when the answer to the claimed relief is late', async () => {
    // Fifteen claims in a row go unanswered, so the client has to keep asking until one gets
    // through.
    const broke = await brokeAtStart({ fail: { [CmdType.ACQ_BONUS_AWARD]: { how: 'silent', times: 15 } } });
    await choose(broke, 'RoomReliefDialog', 'ReceiveButton');
    // Untouched, the relief would have given way to the gifts by about now. A claim under way has
    // to keep it open.
    await broke.app.run(32);
    expect([isOpen('RoomReliefDialog')(), isOpen('ResurgenceDialog')()]).toEqual([true, false]);
    await expectToPlayOn(broke);
  });

  it.each<[string, string, number, TestSettings]>([
    ['a gift', 'ResurgenceDialog', CmdType.EXCHANGE_REVIVE_GIFT_INFO, {}],
    [
      'the comeback pack',
      'ReturnToJiangHuDialog',
      CmdType.CHONG_CHU_JIANG_HU_DIAMONDS_EXCHANGE_INFO,
      { revive: 'comeback' },
    ],
    [
      'a revive card',
      'ReviveCardDialog',
      CmdType.USE_REVIVE_CARD,
      { cards: { [PropCodeEnum.SHIELD_CARD]: 0 } },
    ],
  ])('when %s is paid for, and the answer is late', async (_, dialog, code, settings) => {
    const broke = await brokeAtStart(settings);
    await leaveRelief(broke);
    // Set just before the purchase, because only the next request with this code is held back.
    // Eight seconds are long enough for the client to be left waiting for its answer.
    delay(code, 8000);
    await choose(broke, dialog, 'BuyButton');
    await choose(broke, 'AcquireUnreceivedPropsDialog', 'ReceiveButton');
    await expectToPlayOn(broke);
  });

  // A lost request has not reached the server, while a lost answer means the server has already
  // paid. The client sees the same broken link in both cases and may ask again.
  it.each([
    ['the relief', 'request', CmdType.ACQ_BONUS_AWARD],
    ['the relief', 'answer', CmdType.ACQ_BONUS_AWARD],
    ['a gift', 'answer', CmdType.EXCHANGE_REVIVE_GIFT_INFO],
  ] as const)('when the link breaks at %s and the %s is lost', async (_, moment, code) => {
    const broke = await brokeAtStart();
    const { account, server } = broke;
    cutAt(server, code, moment);
    const isGift = code === CmdType.EXCHANGE_REVIVE_GIFT_INFO;
    if (isGift) await leaveRelief(broke);
    if (isGift) await choose(broke, 'ResurgenceDialog', 'BuyButton');
    else await choose(broke, 'RoomReliefDialog', 'ReceiveButton');
    await expectToPlayOn(broke);
    // One grant and one price, even if the request was made twice: the relief leaves the 200
    // diamonds alone, and a gift takes 60 of them once.
    const paid = isGift ? [600_000, 140] : [20_000, 200];
    expect([server.accounts.flows.get('grant'), account.secondMoney]).toEqual(paid);
  });

  it('when the page is loaded anew before anything was taken', async () => {
    const broke = await brokeAtStart();
    expect(await broke.app.run(5, isOpen('RoomReliefDialog'))).toBe(true);
    const again = await startTogether({}, broke);
    await choose(again, 'RoomReliefDialog', 'ReceiveButton');
    // The later spread wins, so the reloaded client replaces the old one while the rest of the
    // broke player's state is kept.
    await expectToPlayOn({ ...broke, ...again });
  });
});

describe('there is one offer at a time', () => {
  const dialogs = () => appContext.uiMgr.getPopUICount();

  // Ends with the gifts open and half a second gone, time enough for the countdown to be on the
  // screen.
  async function waitInGifts(settings = {}) {
    const broke = await brokeAtStart(settings);
    await leaveRelief(broke);
    expect(await broke.app.run(5, isOpen('ResurgenceDialog'))).toBe(true);
    await broke.app.run(0.5);
    return broke;
  }

  it('so that the one after a new login takes the place of the old gifts', async () => {
    const broke = await waitInGifts();
    broke.server.crash();
    // The new login starts again at the relief. The gifts from before must be closed, which the
    // count of one dialog proves.
    expect(await broke.app.run(10, isOpen('RoomReliefDialog'))).toBe(true);
    await broke.app.run(1);
    expect(dialogs()).toBe(1);
    press('ReceiveButton');
    await expectToPlayOn(broke);
  });

  it('and a request that got lost with the old one does not end it', async () => {
    const broke = await waitInGifts();
    // Two entries use up the day's relief, so the new login brings the gifts straight away and not
    // the relief as in the case above.
    for (const _ of [1, 2]) broke.server.dayCounts.add(broke.account, 'bonus 1005');
    cutAt(broke.server, CmdType.EXCHANGE_REVIVE_GIFT_INFO, 'request');
    press('BuyButton');
    // Gives the lost request time to run out while the new offer is already open. Its failure must
    // not close that offer.
    await broke.app.run(8);
    await choose(broke, 'ResurgenceDialog', 'BuyButton');
    await choose(broke, 'AcquireUnreceivedPropsDialog', 'ReceiveButton');
    await expectToPlayOn(broke);
  });

  it.each(['RoomReliefDialog', 'ResurgenceDialog'])(
    'and %s goes when the time has run out behind a hidden page',
    async (dialog) => {
      const broke = dialog === 'ResurgenceDialog' ? await waitInGifts() : await brokeAtStart();
      expect(await broke.app.run(5, isOpen(dialog))).toBe(true);
      // Time passes for the host without the client's frames running, as it does for a page in the
      // background.
      broke.app.host.pass(80_000);
      await broke.app.run(3);
      // The seat is out through the server's own clock, with no give-up from the client. Compare
      // the player who looks on until the end, for whom one is counted.
      expect([broke.seat()?.isOut, gaveUp(broke)]).toEqual([true, 0]);
      expect([isOpen('RoomReliefDialog')(), isOpen('ResurgenceDialog')()]).toEqual([false, false]);
    },
  );

  it('whose time passes behind a hidden page', async () => {
    const broke = await waitInGifts();
    broke.app.host.pass(20_000);
    await broke.app.run(0.1);
    // About 44.5 seconds were left, and 20 of them passed unseen, which leaves 24 or 23.
    expect(texts().filter((text) => /^2[34]$/.test(text))).toHaveLength(1);
  });

  it('which has only the time that is left when it came behind a hidden page', async () => {
    const broke = await sitAtRuin(startSettings());
    const { host } = broke.app;
    appContext.networkManager.send(appContext.cmdBuilder.createPlayCard(28));
    // Moves on in steps of 100 ms without running the client, so the bankruptcy itself happens
    // while the page is hidden.
    while (!broke.seat()?.isBroke) host.pass(100);
    host.pass(40_000);
    // The device's clock now runs a minute ahead. If the time left were worked out from it, the
    // offer would seem to be long over.
    host.clockAhead = 60_000;
    await leaveRelief(broke);
    expect(await broke.app.run(5, isOpen('ResurgenceDialog'))).toBe(true);
    await broke.app.run(0.5);
    // The 40 hidden seconds count against the total for both offers, so the gifts get what remains
    // and not their usual 45 seconds.
    expect(texts().filter((text) => /^3[0-4]$/.test(text))).toHaveLength(1);
  });

  it("which lasts as long when the device's clock is set right meanwhile", async () => {
    const broke = await waitInGifts();
    broke.app.host.clockAhead = 60_000;
    await broke.app.run(5);
    // Five seconds after about 44.5 the countdown stands at 39 or 40, whatever the jump of the
    // clock.
    expect([gaveUp(broke), texts().filter((text) => /^(39|40)$/.test(text)).length]).toEqual([0, 1]);
  });

  it('and it ends also when little time was left for it', async () => {
    // Ten seconds for everything is less than the gifts would usually have, yet the player must be
    // counted as giving up once, as after a full countdown.
    const broke = await waitInGifts({ reviveSeconds: 10 });
    expect(texts().filter((text) => /^-\d+$/.test(text))).not.toContain('-5');
    await broke.app.run(10);
    expect([gaveUp(broke), isOpen('ResurgenceDialog')()]).toEqual([1, false]);
  });

  it('and it goes when beans have come another way', async () => {
    const broke = await waitInGifts();
    const { id } = broke.server.grants.give(broke.account, [{ code: 1, count: 20_000 }]);
    // The client collects the grant by its id, past the dialog, which then has to close because
    // the seat is no longer broke.
    appContext.networkManager.send(appContext.cmdBuilder.createAcqUnreceivedProps(id));
    await expectToPlayOn(broke);
  });

  it('and nobody gives up who has paid money and has the goods still to take', async () => {
    // Without diamonds the button leads to a payment with money.
    const broke = await waitInGifts({ diamonds: 0 });
    const { app } = broke;
    const payWindow = openPayWindow(broke);
    press('BuyButton');
    await app.run(1);
    payWindow.pay();
    payWindow.close();
    expect(await app.run(5, isOpen('AcquireUnreceivedPropsDialog'))).toBe(true);
    // The time for the gifts runs out with the goods still unopened. Having paid must keep the
    // player in.
    await app.run(50);
    press('ReceiveButton');
    await expectToPlayOn(broke);
  });

  it('and who has paid money gets the goods when the shop answers again', async () => {
    const broke = await waitInGifts({ diamonds: 0 });
    const { sdk } = appContext;
    const post = sdk.wxRequestPost;
    // A fixed moment, not a delay per request: a post made at second 4 waits ten seconds, and one
    // made after second 14 goes out at once.
    const answersFrom = host.elapsed() + 14_000;
    const wxRequestPost = (...request: Parameters<typeof post>) =>
      void host.setTimer(() => post.apply(sdk, request), Math.max(0, answersFrom - host.elapsed()));
    // The replacement is in place before the pay window opens, so requests made during the
    // purchase are held back too.
    Object.assign(sdk, { wxRequestPost });
    const payWindow = openPayWindow(broke);
    press('BuyButton');
    payWindow.pay();
    payWindow.close();
    await broke.app.run(10);
    await choose(broke, 'AcquireUnreceivedPropsDialog', 'ReceiveButton');
    await expectToPlayOn(broke);
  });

  it('and a payment that did not come is looked for no longer than the offer lasts', async () => {
    const broke = await waitInGifts({ diamonds: 0 });
    const payWindow = openPayWindow(broke);
    press('BuyButton');
    payWindow.close();
    // Closing the window without paying starts a search for the order. The seat is lost while that
    // search is still on the screen, and it has to end soon after.
    expect(await broke.app.run(75, () => broke.seat()?.isOut === true)).toBe(true);
    expect(isOpen('CheckOrderDialog')()).toBe(true);
    await broke.app.run(16);
    expect([isOpen('CheckOrderDialog')(), isOpen('ResurgenceDialog')()]).toEqual([false, false]);
  });

  it('and the server waits for no order, and sells nothing, when the time is over', async () => {
    const { server, account, app, seat } = await brokeAtStart();
    // The gifts depend on the stakes of the table, so the code is taken from the list for this
    // very table.
    const [{ code }] = reviveGifts(server.rooms.tableOf(account)?.stakes as Stakes);
    server.orders.create(account, code);
    appContext.networkManager.send(appContext.cmdBuilder.createGiveUp(true));
    expect(await app.run(80, () => seat()?.isOut === true)).toBe(true);
    // The order was made in time but is paid too late, so the server refuses it although it
    // exists.
    expect(() => server.orders.pay(account, 60)).toThrow('商品已下架');
    // Cancelled so that no open order stands in the way when a new one is tried.
    server.orders.handle(account, OrderHandleCode.CANCEL);
    expect(() => server.orders.create(account, code)).toThrow('商品已下架');
    // The third way to buy is a direct exchange for diamonds. The callback is empty because the
    // refusal is looked for as text on the screen.
    ask(
      appContext.cmdBuilder.createExchangeReviveGiftInfo(code),
      DataEnum.EXCHANGE_REVIVE_GIFT_INFO_RESULT,
      () => {},
    );
    expect(await app.run(2, reads('复活时间已过'))).toBe(true);
  });
});
