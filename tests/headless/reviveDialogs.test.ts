/*
 * Checks the dialogs that meet a player who has run out of beans, and what the client does when
 * they are used, refused or left alone. A fresh table is set up before each test and kept in a
 * shared variable, through which the helpers advance the app's time. One group of tests opens a
 * dialog by hand and binds the server's message to it. The group about the offers writes the
 * message into the store instead, so that the client itself decides which dialog comes and in what
 * order. Many checks depend on seconds: a wait that is made shorter or longer can end on the other
 * side of a countdown.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { BonusCode } from '../../src/core/enums/BonusCode';
import { DataEnum } from '../../src/core/enums/DataEnum';
import { ListenerEnum } from '../../src/core/enums/ListenerEnum';
import { PropCodeEnum } from '../../src/core/enums/PropCodeEnum';
import { RechargeType } from '../../src/core/enums/RechargeType';
import { UIEnum } from '../../src/core/enums/UIEnum';
import { LoadStatics } from '../../src/core/LoadStatics';
import type { BaseUI } from '../../src/core/ui/BaseUI';
import { root } from '../../src/engine';
import { answerWith } from '../../src/gallery/answerWith';
import { CmdType } from '../../src/net/CmdType';
import { BonusCmd, HallCmd, RoomCmd, type UserCmd } from '../../src/net/messages';
import { store, stored } from '../../src/net/store';
import { ReviveGiveUpDialog } from '../../src/roundend/revive/giveUp/ReviveGiveUpDialog';
import { PushChongChuJiangHuInfoHandler } from '../../src/roundend/revive/PushChongChuJiangHuInfoHandler';
import { press, reads, seen, texts } from './finger';
import { type Broke, choose, gaveUp, isOpen, sitAtRuin } from './goBroke';

/**
 * Lets the tests hand data to whichever dialog they open. The arguments are unknown, so the
 * compiler doesn't notice data that a dialog can't use.
 */
interface Bindable extends BaseUI {
  bindData(...data: unknown[]): void;
}

/**
 * Replaced before each test. The helpers read it when they are called, so they act on the table of
 * the running test.
 */
let table: Broke;
const run = (seconds: number) => table.app.run(seconds);

/** The player still has beans here: the test tells the client what the server would. */
beforeEach(async () => {
  table = await sitAtRuin({ bots: 'idle', cards: { [PropCodeEnum.REVIVE_CARD]: 1 } });
  // Vitest calls a function that beforeEach returns once the test is over. An error that the app
  // has collected thus fails a test whose own expectations hold.
  return () => expect(table.app.errors).toEqual([]);
});

/**
 * The data is bound in the callback of showUI. The expectation then stops the test here if the
 * dialog isn't open within 5 seconds, instead of letting a later check fail without a clear
 * reason.
 */
async function open(view: UIEnum, ...data: unknown[]) {
  appContext.uiMgr.showUI(view, (dialog) => (dialog as Bindable).bindData(...data));
  expect(await table.app.run(5, isOpen(view))).toBe(true);
}

/**
 * The values follow from the code, so that a text on the screen tells which gift it belongs to:
 * code 3 gives 30,000 beans for 203 diamonds with 2 shields, and code 1 has no shield. The changes
 * are spread last and replace the derived values.
 */
const gift = (code: number, changes = {}) => ({
  code,
  ableAcqGoldCoins: code * 10_000,
  needDiamonds: 200 + code,
  shield: code - 1,
  ...changes,
});
/**
 * Months count from 0 in a Date, so these are 2 February and 31 December, which the dialog writes
 * as 02.02-12.31.
 */
const activity = {
  extraGiftPercent: 50,
  activityStartTime: new Date(2024, 1, 2).getTime(),
  activityEndTime: new Date(2024, 11, 31).getTime(),
};

describe('the gifts', () => {
  it('stand by their codes, the first three of them', async () => {
    // Out of order and one too many: the expected texts show that the gifts are sorted by code and
    // that the fourth is dropped.
    const offer = { reviveGiftData: [3, 1, 4, 2].map((code) => gift(code)) };
    await open(UIEnum.RESURGENCE_DIALOG, RoomCmd.PushReviveGiftData.create(offer), 45);
    await run(2);
    expect(texts().filter((text) => /金豆$/.test(text))).toEqual(['1万金豆', '2万金豆', '3万金豆']);
    // Two cards for three gifts, because the gift with code 1 has 0 shields and shows no card.
    expect(texts().filter((text) => /^(包赔卡|x\d)$/.test(text))).toEqual(['包赔卡', 'x1', '包赔卡', 'x2']);
    expect(seen('Activity')).toBeUndefined();
  });

  it('hold more during an activity', async () => {
    const offer = { reviveGiftData: [1, 2, 3].map((code) => gift(code)), ...activity };
    await open(UIEnum.RESURGENCE_DIALOG, RoomCmd.PushReviveGiftData.create(offer), 45);
    // Half of 10,000, 20,000 and 30,000 beans, next to the share and the dates. The order of the
    // texts and further ones on the screen don't matter to arrayContaining.
    const more = ['50%金豆', '02.02-12.31', '5000', '1万', '1.5万'];
    expect(texts()).toEqual(expect.arrayContaining(more));
  });

  it.each([
    [RechargeType.FIRST_REVIVE_GIFT, '终身限购 只此一次'],
    [RechargeType.NORMAL_REVIVE_GIFT, '额外赠送50%金豆'],
  ])('can be a single one of kind %i', async (rechargeType, note) => {
    const reviveGiftData = gift(1, { recharge: { rechargeType, price: 600 } });
    const offer = RoomCmd.PushSingleGiftReviveGiftData.create({ reviveGiftData, ...activity });
    await open(UIEnum.SINGLE_RESURGENCE_DIALOG, offer, 45);
    // Both kinds hold the same gift, 10,000 beans with 5000 on top for 201 diamonds, so the note
    // is what the kind changes.
    expect(texts()).toEqual(expect.arrayContaining([note, '金豆5000', '1万', 'x201钻']));
  });

  it('go when the exchange is refused, and nobody gives up', async () => {
    const offer = { reviveGiftData: [gift(1, { needDiamonds: 200 })] };
    await open(UIEnum.RESURGENCE_DIALOG, RoomCmd.PushReviveGiftData.create(offer), 30);
    await choose(table, 'ResurgenceDialog', 'BuyButton');
    expect(await table.app.run(3, () => !seen('ResurgenceDialog'))).toBe(true);
    expect(reads('没有这个礼包')()).toBe(true);
    // Longer than the 30 seconds that the dialog was given. A countdown that outlived the dialog
    // would have given up by now.
    await run(40);
    expect(gaveUp(table)).toBe(0);
  });

  it('are paid with money by players who lack diamonds', async () => {
    // One diamond more than in the refused exchange above is enough to send the player the other
    // way, to the recharge.
    const offer = { reviveGiftData: [gift(1, { needDiamonds: 201, recharge: { price: 600 } })] };
    await open(UIEnum.RESURGENCE_DIALOG, RoomCmd.PushReviveGiftData.create(offer), 30);
    await choose(table, 'ResurgenceDialog', 'BuyButton');
    // The notice that payment isn't possible here proves that a payment was tried. The count below
    // proves that no exchange was asked for besides.
    expect(await table.app.run(1, reads('当前环境不能支付！'))).toBe(true);
    expect(table.asked(CmdType.EXCHANGE_REVIVE_GIFT_INFO)).toBe(0);
  });
});

it('the relief waits while a video plays, and then closes once', async () => {
  let closed = 0;
  const point = { code: 1005, type: 2, award: [{ code: 1, count: 20_000 }] };
  appContext.uiMgr.showUI(UIEnum.ROOM_RELIEF_DIALOG, (dialog: Bindable) => {
    dialog.bindData(point);
    dialog.bindCloseCallback(() => closed++);
  });
  await run(10);
  appContext.listenerMgr.trigger(ListenerEnum.WATCH_AD_START);
  // The time of the video must not count. Ten seconds before it and 18 after it make 28, and the
  // dialog is still open; 5 more make 33, and it has closed. With the video counted, it would have
  // been gone long before.
  await run(40);
  expect(reads('剩余时间：')()).toBe(true);
  appContext.listenerMgr.trigger(ListenerEnum.WATCH_AD_CANCEL);
  await run(18);
  expect(closed).toBe(0);
  await run(5);
  expect([closed, seen('RoomReliefDialog')]).toEqual([1, undefined]);
});

describe('a player who wants to give up a ready hand', () => {
  // Both modes get the same two waits, so the different results come from the mode alone. The
  // beans are 50 times the fan: 54 gives 2700 and 24 gives 1200.
  const waits = [
    { ting_Card: 39, totalFan: 8, huType: 1 },
    { ting_Card: 100001, totalFan: 5, huType: 1 },
  ];

  it.each([
    [3, ['9', '54', '2700']],
    [4, ['3', '24', '1200']],
  ])('is told in mode %i what it could bring', async (mode, [tiles, fan, beans]) => {
    const { gameDataHelper } = gameContext;
    // The seat has just these two fields. The cast to never makes it fit the real type, so the
    // compiler won't tell when the dialog starts to read another field.
    gameDataHelper.getMineSeatData = () => ({ tingList: waits, seatState: [] }) as never;
    gameDataHelper.getPlayMode = () => mode as never;
    gameDataHelper.isShowPingHu = () => true;
    await open(UIEnum.REVIVE_GIVE_UP_DIALOG, { price: 600 });
    await run(0.5);
    const [dialog] = root.getComponentsInChildren(ReviveGiveUpDialog);
    const { huXCountLabel, totalFanLabel, currentRoundMoney } = dialog.giveUpUI;
    expect([huXCountLabel.string, totalFanLabel.string, currentRoundMoney.string]).toEqual([
      tiles,
      fan,
      beans,
    ]);
    // The price of 600 is written as 6 yuan, so it is counted in hundredths.
    expect(dialog.reviveGiveUpDetail).toBe('6元_已听牌');
  });
});

describe('the offers to a broke player', () => {
  // Writes an offer into the store under its key. One key takes a list of gifts and the others a
  // single one, and the time has a different field name for the key with 30 seconds.
  const push = (key: string) => {
    const seconds = key === DataEnum.PUSH_CHONG_CHU_JIANG_HU_GIFT ? { leftTime: 30 } : { waitReviveTime: 60 };
    store(key, { reviveGiftData: key === DataEnum.PUSH_REVIVE_GIFT_DATA ? [gift(1)] : gift(1), ...seconds });
  };

  it('are not made offline: the player gives up at once', async () => {
    LoadStatics.isGreenVersion = true;
    // The packets are recorded here and go no further, so the server doesn't react to them.
    const send = vi.spyOn(appContext.networkManager, 'send').mockReturnValue();
    for (const key of [
      DataEnum.PUSH_REVIVE_GIFT_DATA,
      DataEnum.PUSH_SINGLE_GIFT_REVIVE_GIFT_DATA,
      DataEnum.PUSH_CHONG_CHU_JIANG_HU_GIFT,
    ])
      push(key);
    await run(2);
    // The comparison covers whatever was sent: three pushes lead to three packets that give up,
    // and to no request for a bonus in between.
    expect(send.mock.calls.map(([packet]) => packet?.type)).toEqual(Array(3).fill(CmdType.GIVE_UP));
    expect(appContext.uiMgr.getPopUICount()).toBe(0);
    expect(gameContext.gameDataHelper.isLoseWinBroken).toBe(false);
  });

  it('leave out a relief that is used up', async () => {
    // Two claims on the server's count for the day use the relief up, so the gifts open in its
    // place.
    for (let i = 0; i < 2; i++) table.server.dayCounts.add(table.account, 'bonus 1005');
    push(DataEnum.PUSH_REVIVE_GIFT_DATA);
    expect(await table.app.run(2, isOpen('ResurgenceDialog'))).toBe(true);
    await run(0.5);
    expect(texts().some((text) => /^59|60$/.test(text))).toBe(true);
    expect(gameContext.gameDataHelper.isLoseWinBroken).toBe(true);
  });

  it.each([
    ['the relief of another room', BonusCode.ROOM_RELIEF_ZONG_SHI, 'RoomReliefDialog'],
    ['a reward that is no relief', BonusCode.CUSTOMER_AWARD, 'ResurgenceDialog'],
  ])('go by the answer when it names %s', async (_case, code, dialog) => {
    // Both cases have one claim left, so the code in the answer is what decides between the two
    // dialogs.
    answerWith(BonusCmd.GetBonusInfoResult, { bonusInfo: [{ code, leftCount: 1 }] });
    push(DataEnum.PUSH_REVIVE_GIFT_DATA);
    expect(await table.app.run(2, isOpen(dialog))).toBe(true);
  });

  it('follow each other anew with each push, the card until one has been used', async () => {
    // The card stands in the queue twice, yet after it is closed it doesn't come back within the
    // same push. The second push opens it again.
    const queue = ['revive_card_dialog', 'new_year', 'revive_card_dialog'];
    appContext.configMgr.getUserPopConfigData = () => ({ revivePopUIQueue: queue }) as never;
    for (const _ of [1, 2]) {
      push(DataEnum.PUSH_CHONG_CHU_JIANG_HU_GIFT);
      await choose(table, 'ReviveCardDialog', 'CloseButton');
      await run(1);
      expect(seen('ReviveCardDialog')).toBeUndefined();
    }
    // The flag is static and belongs to the class, not to one handler. Once it is set, the card is
    // passed over although the queue still names it.
    PushChongChuJiangHuInfoHandler.isUserReviveCard = true;
    push(DataEnum.PUSH_CHONG_CHU_JIANG_HU_GIFT);
    await run(1);
    expect(seen('ReviveCardDialog')).toBeUndefined();
  });

  it('take the time from a script that changes it', async () => {
    const queue = ['revive_card_dialog', 'chong_chu_jiang_hu'];
    appContext.configMgr.getUserPopConfigData = () => ({ revivePopUIQueue: queue }) as never;
    push(DataEnum.PUSH_CHONG_CHU_JIANG_HU_GIFT);
    expect(await table.app.run(3, isOpen('ReviveCardDialog'))).toBe(true);
    const { allHandlers } = appContext.cmdHandlerManager;
    const handler = allHandlers.find((one) => one instanceof PushChongChuJiangHuInfoHandler);
    // Changed while the first dialog is open, so that the second one has to read the time when its
    // turn comes. If no handler is found, the value lands in an empty object and the check for 80
    // to 89 seconds fails, since the push itself gave 30.
    Object.assign(handler ?? {}, { leftTime: 90 });
    await choose(table, 'ReviveCardDialog', 'CloseButton');
    expect(await table.app.run(3, isOpen('ReturnToJiangHuDialog'))).toBe(true);
    expect(texts().some((text) => /^8\d$/.test(text))).toBe(true);
  });

  it('end by themselves', async () => {
    push(DataEnum.PUSH_CHONG_CHU_JIANG_HU_GIFT);
    // The whole user is replaced under its key, so the other fields have to be copied along.
    store(DataEnum.USER, { ...(stored<UserCmd.User>(DataEnum.USER) as UserCmd.User), money: 50_000 });
    expect(await table.app.run(3, isOpen('ReviveCardDialog'))).toBe(true);
    await run(0.5);
    // Half a second has passed, and the countdown reads 19. Another 20 seconds are enough to see
    // it end.
    expect(texts()).toEqual(expect.arrayContaining(['x400万', '(19s)']));
    await run(20);
    expect(seen('ReviveCardDialog')).toBeUndefined();
  });
});

it('the fund closes by itself when the player has beans again', async () => {
  const fund = HallCmd.PushHousingReliefFundInfo.create({ leftCount: 1, moneyLowerLimit: 2000 });
  // Exactly the lower limit: a player who has reached it no longer needs the fund. The dialog
  // opens, closes within a second and asks the server for nothing.
  store(DataEnum.USER, { ...(stored<UserCmd.User>(DataEnum.USER) as UserCmd.User), money: 2000 });
  await open(UIEnum.BENEFIT_DIALOG, fund);
  await run(1);
  expect([seen('BenefitDialog'), table.asked(CmdType.ACQ_HOUSING_RELIEF_FUND_INFO)]).toEqual([undefined, 0]);
});

it('a subsidy that is refused goes without calling back', async () => {
  let rewarded = 0;
  appContext.uiMgr.showUI(UIEnum.BANKRUPTCY_SUBSIDY_DIALOG, (dialog: Bindable) => {
    dialog.bindData({ money: 123_456 });
    dialog.bindRewardCallback(() => rewarded++);
  });
  await run(1);
  expect(texts()).toContain('12.3万');
  press('ReceivedButton');
  expect(await table.app.run(3, () => !seen('BankruptcySubsidyDialog'))).toBe(true);
  // The notice says that the reward was already received. The dialog goes all the same, but the
  // callback for a reward must stay silent.
  expect([rewarded, reads('奖励已领取')()]).toEqual([0, true]);
});
