/*
 * Follows a player who has gone broke: the comeback pack, giving up, the small settlement with its
 * subsidy, and the ways on to a new table or the hall. Helpers build on each other: atPack stops
 * at the pack, closePack gives up there, and giveUp also takes the subsidy and sets the purse.
 * From there tests press buttons, cut the link at a request or answer, or end the round by
 * emptying the wall. The server's grants, diamonds and request counts show that nothing was paid
 * or asked twice, and the pop-up count that nothing was left open.
 */
import { describe, expect, it } from 'vitest';
import { userRecord } from '../../server/accounts';
import type { Who } from '../../server/requests';
import { bonusInfo, usePoint } from '../../server/rewards';
import { handOver } from '../../server/rewards/goods';
import type { Settings } from '../../server/settings';
import { BonusCode } from '../../src/core/enums/BonusCode';
import { DataEnum } from '../../src/core/enums/DataEnum';
import { GameModeEnum } from '../../src/core/enums/GameModeEnum';
import { PayRechargeTypeEnum } from '../../src/core/enums/PayRechargeTypeEnum';
import { PopUIEnum } from '../../src/core/enums/PopUIEnum';
import { PropCodeEnum } from '../../src/core/enums/PropCodeEnum';
import { ServerGameState } from '../../src/core/enums/ServerGameState';
import { RoomUtil } from '../../src/core/room/RoomUtil';
import { input, Label, type Node, screen, sizeOf } from '../../src/engine';
import { CmdType } from '../../src/net/CmdType';
import { store } from '../../src/net/store';
import { startSettings } from '../startSettings';
import { beansOn } from './beansOn';
import { cutAt } from './cutAt';
import { press, reads, seen, texts } from './finger';
import { type Broke, choose, gaveUp, goBroke, isOpen } from './goBroke';
import { inHall } from './inHall';
import { openPayWindow, payAtOnce } from './payAtOnce';
import { heldTable, shownTable } from './shownTable';
import { startTogether } from './startTogether';

const SMALL = 'RankSmallSettlementDialog';
const BIG = 'RankSettlementDialog';
const SUBSIDY = 'BankruptcySubsidyDialog';
const PACK = 'ReturnToJiangHuDialog';
const QUESTION = 'ReturnToJiangHuGiveUpDialog';
const REWARD = 'AcquireUnreceivedPropsDialog';
const GOOD_START = 'GoodStartHongZhongDialog';
const BAG = 'BankruptcyGiftBagDialog';

/**
 * The pack is the only thing offered to the broke player. The caller's settings come last and
 * replace whole entries: a test that passes popUps has to name its revive queue again.
 */
const atPack = (settings: Settings = {}) =>
  goBroke({
    ...startSettings({ REVIVE: 'comeback' }),
    popUps: { revivePopUIQueue: [PopUIEnum.CHONG_CHU_JIANG_HU] },
    ...settings,
  });

/**
 * The seat is looked up at each call, because it changes with the table. A seat that is not there
 * yet counts as not out, so the vanished settlements have to be checked too.
 */
const isAtNewTable =
  ({ seat }: Broke) =>
  () =>
    seat()?.isOut !== true && !seen(SMALL) && !seen(BIG);
const dialogs = () => appContext.uiMgr.getPopUICount();

const read = (view: string) =>
  seen(view)
    ?.getComponentsInChildren(Label)
    .map(({ string }) => string);

/** The subsidy pays what it says. */
async function takeSubsidy(broke: Broke) {
  // The amount is read off the dialog and compared with the gain on the server; the client's purse
  // then has to match the account. Taken together, the three show that what is promised, paid and
  // displayed agree.
  const before = broke.account.money;
  await choose(broke, SUBSIDY, 'ReceivedButton');
  const said = beansOn(SUBSIDY);
  await choose(broke, REWARD, 'ReceiveButton');
  expect(await broke.app.run(3, () => !seen(REWARD))).toBe(true);
  expect([broke.account.money - before, appContext.userHelper.money]).toEqual([said, broke.account.money]);
}

async function closePack(settings: Settings = {}) {
  // With the give-up switch empty, closing the pack gives up at once instead of asking in a second
  // dialog. Other switches of the caller are kept, and may override this one.
  const broke = await atPack({ ...settings, switches: { reviveGiveUpSwitch: [], ...settings.switches } });
  await choose(broke, PACK, 'CloseButton');
  expect(await broke.app.run(3, () => broke.seat()?.isOut === true)).toBe(true);
  return broke;
}

/** At the small settlement with so many beans, and the subsidy is spent. */
async function giveUp(settings: Settings = {}, money = 0) {
  const broke = await closePack(settings);
  const { server, account } = broke;
  await takeSubsidy(broke);
  // Pays the difference, which may be negative: with 50,000 from the subsidy and 5,000 wanted, it
  // is -45,000. The account then holds exactly the sum asked for.
  server.accounts.pay(account, money - account.money, 'grant');
  // The client's copy of the user is replaced by hand, so that its buttons decide by the same sum
  // as the server.
  store(DataEnum.USER, userRecord(account, ''));
  await broke.app.run(1);
  return broke;
}

function useUpRelief({ server, account }: Broke) {
  // Five uses exhaust the day's relief, so that a press leads to the gift bag or the subsidy and
  // not to the relief.
  for (let i = 0; i < 5; i++) server.dayCounts.add(account, 'relief fund');
}

/** The dragons that the player is dealt in the round that comes now; the seed alone gives none. */
async function dragonsDealt({ app, server }: Pick<Broke, 'app' | 'server'>) {
  // Seat 2 gets five dragons, which keeps those out of the player's hand. What is counted there is
  // then 1 for a start with a dragon and 0 for one without.
  server.settings.round = { seed: 2, hands: { 2: [41, 41, 41, 41, 41] }, banker: 2 };
  // The server clears the arranged round when it has used it. Without that condition the running
  // state of the old round would be taken for the new deal.
  const isDealt = () =>
    server.settings.round === undefined &&
    gameContext.gameDataHelper.getGameState() === ServerGameState.ROUNDING;
  expect(await app.run(45, isDealt)).toBe(true);
  return gameContext.gameDataHelper.getMineSeatData()?.handCards.filter((tile) => tile === 41).length;
}

const startsLeft = (who: Who) => bonusInfo(who, BonusCode.HONG_ZHONG_CARD)?.leftCount;

describe('the comeback pack', () => {
  // The 1,800 on top of the pack's 1,200,000 beans equal the loss that the small settlement shows
  // as -1800.
  const PAID = 1_200_000 + 1_800;

  // The seat has to be in play with no request to give up, and the grants have to be exactly one
  // pack: a second payment would raise the sum above 1,201,800.
  async function expectToPlayOn(broke: Broke, diamonds: number) {
    const { app, seat, account, server } = broke;
    expect(await app.run(15, () => !seat()?.isBroke && dialogs() === 0)).toBe(true);
    await app.run(1);
    expect([seat()?.isOut, gaveUp(broke), dialogs()]).toEqual([false, 0, 0]);
    expect([server.accounts.flows.get('grant'), account.secondMoney]).toEqual([PAID, diamonds]);
    expect(app.errors).toEqual([]);
  }

  // The pack costs 60 diamonds. With 60 they are spent and 0 are left; with 59 the price is in
  // money, and all 59 stay.
  it.each([
    [PACK, 60, 0],
    [PACK, 59, 59],
    [QUESTION, 60, 0],
    [QUESTION, 59, 59],
  ])('is bought in %s by a player with %i diamonds', async (dialog, diamonds, left) => {
    const broke = await atPack({ diamonds });
    const paid = payAtOnce(broke);
    if (dialog === QUESTION) {
      await choose(broke, PACK, 'CloseButton');
      expect(await broke.app.run(3, reads(left ? '¥6购买' : '60钻石购买'))).toBe(true);
    }
    await choose(broke, dialog, 'BuyButton');
    // A second press right after the first must not buy another pack.
    if (left === 0) press('BuyButton', dialog);
    await choose(broke, REWARD, 'ReceiveButton');
    await expectToPlayOn(broke, left);
    expect(paid).toEqual(left ? [PayRechargeTypeEnum.RETURN_JIANG_HU] : []);
  });

  it('is not thrown away when its reward is left lying until both countdowns would be over', async () => {
    const broke = await atPack();
    await choose(broke, PACK, 'CloseButton');
    await choose(broke, QUESTION, 'BuyButton');
    // Longer than both countdowns together: while the reward waits to be taken, neither may give
    // up for the player.
    await broke.app.run(70);
    expect(seen(SMALL)).toBeUndefined();
    press('ReceiveButton', REWARD);
    // 200 diamonds at the start less the 60 of the pack.
    await expectToPlayOn(broke, 140);
  });

  it.each(['request', 'answer'] as const)('is paid once when the link breaks at its %s', async (moment) => {
    const broke = await atPack();
    cutAt(broke.server, CmdType.CHONG_CHU_JIANG_HU_DIAMONDS_EXCHANGE_INFO, moment);
    await choose(broke, PACK, 'BuyButton');
    await broke.app.run(8);
    // A lost request bought nothing, so the player has to buy again. When only the answer was lost
    // the server has already paid, and coming back is enough.
    if (moment === 'request') {
      await choose(broke, PACK, 'BuyButton');
      await choose(broke, REWARD, 'ReceiveButton');
    }
    await expectToPlayOn(broke, 140);
  });
});

describe('the small settlement comes, once,', () => {
  /** Without a moment in which the table is free. */
  const followsAtOnce = async ({ app }: Broke) => {
    expect(await app.run(10, () => dialogs() > 0)).toBe(true);
    // Stops at the first moment without a dialog or at the small settlement, whichever comes
    // first. The count above zero afterwards tells that it was the settlement and that there was
    // no gap.
    expect(await app.run(25, () => dialogs() === 0 || isOpen(SMALL)())).toBe(true);
    expect(dialogs()).toBeGreaterThan(0);
  };
  const closeTwice = async (broke: Broke) => {
    await choose(broke, PACK, 'CloseButton');
    await choose(broke, QUESTION, 'GiveUpButton');
    // Pressed again at once; the table below still expects a single request to give up.
    press('GiveUpButton');
    await followsAtOnce(broke);
  };
  // The last column counts the client's requests to give up: one when the player or the pack's
  // countdown does it, none when the server does it by itself.
  it.each([
    ['after giving up', {}, closeTwice, 1],
    ['when the time of the pack is over', { reviveSeconds: 5 }, followsAtOnce, 1],
    [
      'when the server gives up for a player who was offered nothing',
      { reviveSeconds: 5, popUps: { revivePopUIQueue: [] } },
      async () => {},
      0,
    ],
  ])('%s', async (_, settings, act, requests) => {
    const broke = await atPack(settings);
    // Giving up costs five points here, which is why the settlement reads 35/50.
    broke.account.qScore = 40;
    await act(broke);
    expect(await broke.app.run(25, isOpen(SMALL))).toBe(true);
    await broke.app.run(1);
    expect(broke.seat()?.isOut).toBe(true);
    expect([dialogs(), gaveUp(broke)]).toEqual([1, requests]);
    expect(read(SMALL)).toEqual(expect.arrayContaining(['-1800', '35/50', '再玩2局', '获得5万金豆']));
    expect(seen('Tiles', SMALL)?.children).toHaveLength(13);
    await takeSubsidy(broke);
  });
});

describe('the small settlement goes', () => {
  /** The player has pressed an offer's price, and looks at the host's pay window. */
  async function atPayWindow(REVIVE: string, dialog: string) {
    // No diamonds and no cards: nothing in the game can pay for the offer, so its price leads to
    // the host's pay window.
    const broke = await goBroke({
      ...startSettings({ REVIVE, USER_TAG: 'B', DIAMONDS: '0' }),
      cards: { [PropCodeEnum.SHIELD_CARD]: 0, [PropCodeEnum.REVIVE_CARD]: 0 },
    });
    const payWindow = openPayWindow(broke);
    await choose(broke, 'RoomReliefDialog', 'CloseButton');
    await choose(broke, dialog, 'BuyButton');
    return { broke, payWindow };
  }

  it.each([
    ['gifts', 'ResurgenceDialog', 'before'],
    ['single', 'SingleResurgenceDialog', 'before'],
    ['comeback', PACK, 'before'],
    ['gifts', 'ResurgenceDialog', 'after'],
    ['single', 'SingleResurgenceDialog', 'after'],
    ['comeback', PACK, 'after'],
  ])('for a seat that plays on: %s in %s, paid %s the countdown ends', async (kind, dialog, when) => {
    const { broke, payWindow } = await atPayWindow(kind, dialog);
    const { app, seat } = broke;
    if (when === 'before') payWindow.pay();
    // The pay window is still open when the countdown ends, and the small settlement opens behind
    // it. A payment made earlier or four seconds later must take it away again and leave the seat
    // in play.
    expect(await app.run(65, isOpen(SMALL))).toBe(true);
    await app.run(4);
    if (when === 'after') payWindow.pay();
    payWindow.close();
    await choose(broke, REWARD, 'ReceiveButton');
    await app.run(3);
    expect([seat()?.isBroke, seat()?.isOut, dialogs(), app.errors]).toEqual([false, false, 0, []]);
  });

  it('only when the round is over for a player whose pay window is lost, and who gives up', async () => {
    const { broke } = await atPayWindow('gifts', 'ResurgenceDialog');
    // The page is loaded anew, which loses the pay window. The account and server stay the same,
    // so only the app is replaced in what the helpers get.
    const { app, server, account } = { ...broke, ...(await startTogether({}, broke)) };
    await choose({ app }, 'RoomReliefDialog', 'CloseButton');
    await choose({ app }, 'ResurgenceDialog', 'CloseButton');
    await choose({ app }, 'ReviveGiveUpDialog', 'GiveUpButton');
    expect(await app.run(2, () => broke.seat()?.isOut === true)).toBe(true);
    // Giving up withdraws the order: a payment that comes after it is refused.
    expect(() => server.orders.pay(account, 60)).toThrow('商品已下架');
    await choose({ app }, 'RoomReliefDialog', 'CloseButton');
    await takeSubsidy({ ...broke, app });
  });

  it('with the subsidy, for a player who closes the pay window late, and plays the next round', async () => {
    const { broke, payWindow } = await atPayWindow('comeback', PACK);
    expect(await broke.app.run(65, isOpen(SMALL))).toBe(true);
    await broke.app.run(1);
    press('OneMoreRoundButton', SMALL);
    await choose(broke, 'RoomReliefDialog', 'CloseButton');
    await takeSubsidy(broke);
    await choose(broke, 'GameWithoutLosingDialog', 'CloseBtn');
    expect(await broke.app.run(5, isAtNewTable(broke))).toBe(true);
    // The same holds at the next table. The matcher calls pay itself and expects it to throw.
    expect(payWindow.pay).toThrow('商品已下架');
  });

  // Above 1,500,000 beans a tip has to be confirmed first. In both rows the server carries out the
  // request and its answer is lost, so the client learns of the new table only by logging in
  // again.
  it.each([5_000, 1_500_001])('at a new table of which no answer told, with %i beans', async (money) => {
    const broke = await giveUp({ activeLabel: 1 }, money);
    cutAt(broke.server, CmdType.ONE_MORE_ROUND, 'answer');
    press('OneMoreRoundButton', SMALL);
    if (money > 1_500_000) await choose(broke, 'QuickStartTip', 'Confirm');
    await dragonsDealt(broke);
    expect(dialogs()).toBe(0);
  });
});

it("the room's relief goes with the small settlement that has offered it", async () => {
  const { CHONG_CHU_JIANG_HU, ROOM_RELIEF_DIALOG } = PopUIEnum;
  const broke = await closePack({
    popUps: {
      revivePopUIQueue: [CHONG_CHU_JIANG_HU],
      smallSettlement: [ROOM_RELIEF_DIALOG],
      settlement: [],
    },
  });
  expect(await broke.app.run(5, isOpen('RoomReliefDialog'))).toBe(true);
  // The round that goes on without the player ends here, which closes the small settlement; the
  // relief opened above it must not stay behind alone.
  broke.round()?.wall.splice(0);
  expect(await broke.app.run(60, () => !seen(SMALL))).toBe(true);
  await broke.app.run(0.5);
  expect(dialogs()).toBe(0);
});

describe('the subsidy', () => {
  async function endRound(broke: Broke) {
    broke.round()?.wall.splice(0);
    expect(await broke.app.run(60, isOpen(BIG))).toBe(true);
  }

  it('is offered again when the round ends while it is open', async () => {
    const broke = await closePack();
    expect(await broke.app.run(5, isOpen(SUBSIDY))).toBe(true);
    await endRound(broke);
    await takeSubsidy(broke);
  });

  it.each(['OneMoreRoundButton', 'HongZhongStartBtn'])(
    'comes at a press of %s, and leads on',
    async (button) => {
      const broke = await closePack();
      // With the relief used up, the press has only the subsidy to offer.
      useUpRelief(broke);
      await choose(broke, SMALL, button);
      await takeSubsidy(broke);
      expect(await broke.app.run(5, isAtNewTable(broke))).toBe(true);
      // The press is remembered: once the reward is taken, one request for a new table goes out
      // without another press.
      expect([broke.asked(CmdType.ONE_MORE_ROUND), broke.app.errors]).toEqual([1, []]);
    },
  );

  it('is not offered again when the round ends before its reward is taken', async () => {
    const broke = await closePack();
    await choose(broke, SUBSIDY, 'ReceivedButton');
    await endRound(broke);
    // The big settlement is already open when the reward is taken, so it must know that the
    // subsidy was claimed though not yet collected.
    await choose(broke, REWARD, 'ReceiveButton');
    expect(await broke.app.run(6, isOpen(SUBSIDY))).toBe(false);
  });

  it('is not offered again once it is taken', async () => {
    const broke = await giveUp();
    await endRound(broke);
    expect(await broke.app.run(6, isOpen(SUBSIDY))).toBe(false);
  });
});

describe('each button after a round leads somewhere', () => {
  const [plain, dragon, hall] = ['OneMoreRoundButton', 'HongZhongStartBtn', 'ReturnHallButton'];
  const TABLE = 'a new table';

  async function finish(money: number, settings: Settings, isBig: boolean) {
    const broke = await giveUp({ activeLabel: 1, ...settings }, money);
    if (isBig) {
      // The other seats' round is cut short, as only its end opens the big settlement. The dialog
      // above it is closed, so that the buttons can be reached.
      broke.round()?.wall.splice(0);
      expect(await broke.app.run(60, isOpen(BIG))).toBe(true);
      await choose(broke, 'GameWithoutLosingDialog', 'CloseBtn');
      await broke.app.run(1);
    }
    return broke;
  }

  // The sums lie at the table's limits: 1,999 is too little and leads to the gift bag, 2,000 and
  // 1,500,000 are let in, and 1,500,001 brings the tip. The settings of a row switch on what comes
  // between the press and the table.
  it.each([
    [plain, 0, {}, BAG],
    [plain, 2_000, {}, TABLE],
    [plain, 1_500_001, {}, 'QuickStartTip'],
    [plain, 2_000, { switches: { warmTipSwitch: 0 } }, 'WarmTipDialog'],
    [dragon, 1_999, {}, BAG],
    [dragon, 1_500_000, {}, TABLE],
    [dragon, 1_500_001, {}, 'QuickStartTip'],
    [dragon, 2_000, { switches: { hzCardShowPropsSwitch: [1] } }, REWARD],
    [hall, 0, {}, 'RoundTaskClearDialog'],
    ['RoundTask', 0, {}, 'RoundTaskDialog'],
    ['GodCardBtn', 0, {}, 'MagicCardDialog'],
    ['NextRound', 0, {}, BAG],
    ['NextRound', 2_000, {}, TABLE],
    ['NextRound', 1_500_001, {}, 'QuickStartTip'],
    ['ReturnHall', 0, {}, 'RoundTaskClearDialog'],
  ])('%s with %i beans and %j: %s', async (button, money, settings, goal) => {
    // These two buttons belong to the big settlement; the rest are on the small one, where the
    // round need not end first.
    const isBig = button === 'NextRound' || button === 'ReturnHall';
    const broke = await finish(money, settings, isBig);
    useUpRelief(broke);
    press(button, isBig ? BIG : SMALL);
    expect(await broke.app.run(3, goal === TABLE ? isAtNewTable(broke) : isOpen(goal))).toBe(true);
    if (goal === 'RoundTaskClearDialog') {
      // The dialog about round tasks asks before the player leaves. Confirming has to reach the
      // hall and clear both that dialog and the settlement.
      await choose(broke, goal, 'LeaveButton');
      expect(await broke.app.run(10, () => isOpen('HallPanel')() && !seen(goal) && !seen(SMALL))).toBe(true);
    }
    expect(broke.app.errors).toEqual([]);
  });

  it('or says why not, and recommends no dragon when none is left', async () => {
    const broke = await giveUp({ switches: { warmTipSwitch: 0 } });
    const { app, server, account } = broke;
    useUpRelief(broke);
    // With the gift check answering true no bag is offered, and the press ends in a message about
    // the missing beans.
    appContext.configHelper.getGiftCheck = () => true;
    press(plain);
    expect(await app.run(7, reads('您的金豆不足'))).toBe(true);

    server.accounts.pay(account, 5_000, 'grant');
    store(DataEnum.USER, userRecord(account, ''));
    // Uses up the dragon starts one by one until none is left to use.
    while (usePoint(broke, BonusCode.HONG_ZHONG_CARD));
    // The way to the hall moves to where this one was.
    const { x, y } = screen.toPixels(sizeOf(seen(plain) as Node).toWorld({ x: -60, y: 0 }));
    expect(await app.run(11, () => !seen(dragon))).toBe(true);
    await app.run(0.2);
    // Touches the remembered spot and not a button by name: a player who aims at the old button as
    // the layout moves must not be sent to the hall.
    input.touchStart(x, y);
    input.touchEnd(x, y);
    expect(await app.run(2, () => !isOpen(SMALL)() || Boolean(seen('RoundTaskClearDialog')))).toBe(false);
    press(plain);
    expect(await app.run(3, isAtNewTable(broke))).toBe(true);
  });
});

it('who has given up has saved nothing in the piggy bank beside the settlement', async () => {
  const { app, round } = await giveUp({}, 5_000);
  round()?.wall.splice(0);
  expect(await app.run(60, isOpen(BIG))).toBe(true);
  await app.run(1);
  expect(reads('明日可领')()).toBe(false);
});

it('without red dragons in the wall, the small settlement offers none', async () => {
  const broke = await atPack({ switches: { reviveGiveUpSwitch: [] } });
  // Changed before the settlement opens. Its dragon and magic card buttons then have to be
  // missing, and the client must not even ask the server how many dragon starts are left.
  gameContext.gameDataHelper.getPlayMode = () => GameModeEnum.WU_HONG_ZHONG;
  await choose(broke, PACK, 'CloseButton');
  await broke.app.run(1);
  expect(['OneMoreRoundButton', 'HongZhongStartBtn', 'GodCardBtn'].filter((name) => seen(name))).toEqual([
    'OneMoreRoundButton',
  ]);
  expect(broke.asked(CmdType.GET_START_WITH_LAI_ZI_INFO)).toBe(0);
});

describe('a broke player gets to the next table', () => {
  // The first number is the sum of all grants, including the correction that giveUp makes. The
  // subsidy's 50,000 are taken off again there, so with a purse of 0 only what comes later is left
  // to count.
  async function expectTable(broke: Broke, money: number, diamonds: number) {
    const { app, account, server } = broke;
    expect(await app.run(5, () => isAtNewTable(broke)() && dialogs() === 0)).toBe(true);
    expect([server.accounts.flows.get('grant'), account.secondMoney]).toEqual([money, diamonds]);
  }

  it('with the relief, and is asked for no diamonds', async () => {
    const broke = await giveUp();
    press('OneMoreRoundButton');
    // Time enough for a wrong gift bag to show up while the relief can still be had.
    await broke.app.run(6);
    expect(seen(BAG)).toBeUndefined();
    await choose(broke, 'BenefitDialog', 'ReceiveBtn_Normal');
    await choose(broke, REWARD, 'ReceiveButton');
    await expectTable(broke, 20_000, 200);
  });

  // The bag costs 30 diamonds. With 29 the player is told that they do not suffice, pays in money
  // and keeps them.
  it.each([
    [30, 0],
    [29, 29],
  ])('with the gift bag and %i diamonds, when no relief is left', async (diamonds, left) => {
    const broke = await giveUp({ diamonds });
    useUpRelief(broke);
    payAtOnce(broke);
    press('OneMoreRoundButton');
    await choose(broke, BAG, 'BuyButton');
    expect(reads('钻石不够')()).toBe(left > 0);
    // Only a purchase in diamonds is pressed twice, and it must be charged once.
    if (left === 0) press('BuyButton', BAG);
    await choose(broke, REWARD, 'ReceiveButton');
    await expectTable(broke, 400_000, left);
  });

  it.each(['request', 'answer'] as const)('with a gift bag whose %s was lost', async (moment) => {
    const broke = await giveUp({ diamonds: 30 });
    useUpRelief(broke);
    cutAt(broke.server, CmdType.EXCHANGE_LIMIT_PROPS_GIFT_INFO, moment);
    press('OneMoreRoundButton');
    await choose(broke, BAG, 'BuyButton');
    // After the link is back the player goes the same way again in both cases. Where the server
    // had already sold the bag, this has to bring its reward without a second charge: 400,000
    // beans and 0 diamonds.
    await broke.app.run(8);
    await choose(broke, SMALL, 'OneMoreRoundButton');
    await choose(broke, BAG, 'BuyButton');
    await choose(broke, REWARD, 'ReceiveButton');
    await expectTable(broke, 400_000, 0);
  });

  it('with the subsidy, when the time of the pack has run out', async () => {
    const broke = await atPack({ reviveSeconds: 5 });
    await choose(broke, SMALL, 'OneMoreRoundButton');
    await takeSubsidy(broke);
    await expectTable(broke, 50_000, 200);
  });

  it('when the request for it was lost', async () => {
    const broke = await giveUp({}, 5_000);
    cutAt(broke.server, CmdType.ONE_MORE_ROUND, 'request');
    press('OneMoreRoundButton');
    await broke.app.run(6);
    await choose(broke, SMALL, 'OneMoreRoundButton');
    await expectTable(broke, 5_000, 200);
  });
});

it.each([false, true])(
  'nothing of a round that is left stays on the next table (good start: %s)',
  async (goodStart) => {
    const broke = await giveUp({}, 5_000);
    const { app, server } = broke;
    await app.run(6);
    // Set only now, so that the next table waits for a good start and the one given up did not.
    server.settings.goodStart = goodStart;
    press('OneMoreRoundButton');
    if (goodStart) await choose(broke, GOOD_START, 'EnterButton');
    await dragonsDealt(broke);
    expect(await app.run(10, () => String(shownTable()) === String(heldTable(server)))).toBe(true);
    expect([dialogs(), app.errors]).toEqual([0, []]);
  },
);

describe('a round begins with a red dragon', () => {
  // The last number is how many of five dragon starts remain: a video uses one, while the magic
  // card and the month card leave all five.
  it.each([
    ['a video', null, 4],
    ['a magic card', PropCodeEnum.MAGIC_CARD_30, 5],
    ['a month card', 15, 5],
  ])('after giving up, for %s, however often the button is pressed', async (_, card, left) => {
    const broke = await giveUp({ activeLabel: 1 }, 5_000);
    if (card) {
      handOver(broke, { code: card, count: 1 });
      // handOver changes the server alone. The client gets the month card by hand and asks again
      // for the state of the dragon button before it is read.
      store(DataEnum.MONTH_CARD_DATA, { hasMonthCard: true });
      appContext.networkManager.send(appContext.cmdBuilder.createGetStartWithLaiZiInfo());
      await broke.app.run(1);
      expect(texts()).toContain(card === 15 ? '5/5' : '剩余30天');
    }
    press('HongZhongStartBtn');
    // The second press must neither add a dragon nor use up another start.
    press('HongZhongStartBtn');
    expect([await dragonsDealt(broke), startsLeft(broke)]).toEqual([1, left]);
  });

  it('after giving up, when the link breaks as the settlement opens', async () => {
    const broke = await atPack({ activeLabel: 1, switches: { reviveGiveUpSwitch: [] } });
    // The settlement asks for the dragon starts as it opens. With that answer lost, the button
    // works only if the question is asked again after the link is back.
    cutAt(broke.server, CmdType.GET_START_WITH_LAI_ZI_INFO, 'answer');
    await choose(broke, PACK, 'CloseButton');
    await takeSubsidy(broke);
    press('HongZhongStartBtn');
    expect([await dragonsDealt(broke), startsLeft(broke)]).toEqual([1, 4]);
  });

  it('after giving up, for a share that outlasts the link', async () => {
    const broke = await giveUp({ activeLabel: 1 }, 5_000);
    const { app, server } = broke;
    // Takes the place of the share: the link breaks while it is open, and the proof of it is
    // handed over only after the client has had time to come back.
    appContext.shareAdHelper.acquire = (info, onEarned) => {
      server.crash();
      app.host.pass(3000);
      onEarned(info?.nonceCode ?? '', 2);
    };
    press('HongZhongStartBtn');
    expect([await dragonsDealt(broke), startsLeft(broke)]).toEqual([1, 4]);
  });

  // Null means that no button is pressed and the wait runs out. With -1 the tip follows the plain
  // start; answered with a dragon it gives one, and left alone it closes by itself and gives none.
  it.each([
    ['ConfirmButton', 4, 1],
    ['EnterButton', 4, 0],
    ['EnterButton', -1, 1, 'WithDragon'],
    ['EnterButton', -1, 0],
    [null, 4, 0],
  ])(
    'or not, at a table that waits: %s, with a tip after round %i: %i for %s',
    async (button, warmTipSwitch, dragons, answer = '') => {
      const together = await startTogether({ goodStart: true, switches: { warmTipSwitch } });
      const { app, server } = together;
      await app.run(20, isOpen('QuickStart'));
      RoomUtil.quickStart();
      expect(await app.run(10, isOpen(GOOD_START))).toBe(true);
      if (button) await choose(together, GOOD_START, button);
      if (answer) await choose(together, 'WarmTipDialog', answer);
      expect(await dragonsDealt(together)).toBe(dragons);
      // This start returns no account, so it is looked up by the name the client shows.
      const account = server.accounts.find(appContext.userHelper.myUserName ?? '');
      // Each dragon dealt has used one of the five starts, and no dialog may outlive the wait.
      expect([account && startsLeft({ server, account }), dialogs()]).toEqual([5 - dragons, 0]);
    },
  );

  it('offered also when the link breaks as the table opens', async () => {
    const hall = await inHall({ goodStart: true });
    cutAt(hall.server, CmdType.GET_START_WITH_LAI_ZI_INFO, 'answer');
    RoomUtil.quickStart();
    expect(await hall.app.run(10, isOpen(GOOD_START))).toBe(true);
  });

  async function atWaitingTable() {
    const hall = await inHall({ goodStart: true, activeLabel: 1, matchSeconds: 3 });
    RoomUtil.quickStart();
    expect(await hall.app.run(10, isOpen(GOOD_START))).toBe(true);
    await hall.app.run(0.5);
    return hall;
  }

  it('for a magic card that is bought while the table waits', async () => {
    const hall = await atWaitingTable();
    payAtOnce(hall.who);
    await hall.tap('GodButton');
    await hall.gainOf('Thirty', 'MagicCardDialog');
    expect([seen('MagicCardDialog'), reads('30天')()]).toEqual([undefined, true]);
    await hall.tap('ConfirmButton', GOOD_START);
    // The card bought meanwhile pays for the dragon, so all five starts are left.
    expect([await dragonsDealt(hall), startsLeft(hall.who)]).toEqual([1, 5]);
  });

  // The answer travels under a code of its own, and cutAt has to be given the one that the server
  // logs at that moment.
  it.each([
    ['request', CmdType.START_WITH_LAI_ZI],
    ['answer', CmdType.START_WITH_LAI_ZI_RESULT],
  ] as const)('paid once, when pressed twice and cut at the %s', async (moment, code) => {
    const hall = await atWaitingTable();
    cutAt(hall.server, code, moment);
    press('ConfirmButton', GOOD_START);
    press('ConfirmButton', GOOD_START);
    expect([await dragonsDealt(hall), startsLeft(hall.who)]).toEqual([1, 4]);
  });
});
