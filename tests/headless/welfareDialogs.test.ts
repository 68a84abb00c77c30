/*
 * Enters the hall headlessly for each test and plays its reward dialogs as a player would: the
 * wheel, the check-in, the piggy bank, the support, the gifts and the newcomer's week. A test
 * first arranges the account, the server, the clock or the sdk, then opens a view by tapping its
 * entry or directly with `open` or `showUI`. What the screen says is compared with what the
 * account gained and with how often the server was asked. A view that is opened directly needs
 * some `app.run` before it is read or pressed. Passing a former hall to `inHall` lets the same
 * player start anew.
 */
import { describe, expect, it, vi } from 'vitest';
import { DAY } from '../../server/clock';
import { PiggySlot, saveForTomorrow } from '../../server/piggyBank/savings';
import { settle } from '../../server/roundBonus/testing';
import { PRIZES } from '../../server/turntable/prizes';
import { DataEnum } from '../../src/core/enums/DataEnum';
import { PropCodeEnum } from '../../src/core/enums/PropCodeEnum';
import { SceneEnum } from '../../src/core/enums/SceneEnum';
import { UIEnum } from '../../src/core/enums/UIEnum';
import { LoadStatics } from '../../src/core/LoadStatics';
import { open, type ViewOf } from '../../src/core/ui/views';
import { Label, scenes, sizeOf } from '../../src/engine';
import { beans, diamonds, goods } from '../../src/gallery/sampleGoods';
import { ask } from '../../src/net/ask';
import { CmdType } from '../../src/net/CmdType';
import type { HallCmd } from '../../src/net/messages';
import { stored } from '../../src/net/store';
import { showWelcomeGift } from '../../src/rewards/welcomeGift/showWelcomeGift';
import { dialogs } from './afterWelcome';
import { press, reads, seen, texts } from './finger';
import { type Hall, inHall } from './inHall';
import { payAtOnce } from './payAtOnce';

const MINUTE = 60_000;

/** Opens a view as a queue of pop-ups does. Gives the queue's next step. */
async function popUp<Name extends UIEnum>({ app }: Hall, name: Name, bind?: (view: ViewOf<Name>) => void) {
  // The number of its calls tells how often the queue would have moved on: 0 while the view holds
  // it up, 1 after a proper close, 2 if closing counted twice.
  const goOn = vi.fn();
  appContext.uiMgr.showUI(name, (view) => {
    bind?.(view);
    view.bindCloseCallback(goOn);
  });
  await app.run(1);
  return goOn;
}

/**
 * Takes the check-in info that the store already holds after entering the hall, so nothing is
 * asked of the server here.
 */
const pushedCheckIn = (hall: Hall) =>
  popUp(hall, UIEnum.CHECK_IN_DIALOG, (view) =>
    view.bindData(stored(DataEnum.GET_USER_CHECK_IN_INFO_RESULT)),
  );

describe('the wheel', () => {
  /** What the field says that lies nearest to the pointer. */
  function underPointer(): string | undefined {
    // With the wheel closed both fallbacks apply, and the result is undefined instead of an
    // exception, so the comparison in the test reports it.
    const pointer = seen('Pointer')?.worldPosition ?? { x: 0, y: 0 };
    const labels = seen('Dial')?.getComponentsInChildren(Label) ?? [];
    // Matching x alone is not enough: the field straight across the dial lies on the same vertical
    // line. The limit of 150 below the pointer leaves that one out.
    return labels.find(({ node }) => {
      const { x, y } = sizeOf(node).toWorld({ x: 0, y: 0 });
      return Math.abs(x - pointer.x) < 1 && pointer.y - y < 150;
    })?.string;
  }

  it('stops on each of the eight prizes, and keeps the player until it has', async () => {
    const hall = await inHall();
    // Eight spins need eight draws: five are free each day and these three cards pay for the rest.
    // That is why no card is left at the end.
    hall.account.cards[PropCodeEnum.TURN_TABLE] = 3;
    await hall.tap('LuckyTurntableButton');
    let below = 0;
    for (const { props, percent } of PRIZES) {
      // The middle of the prize's share, well away from its borders. Shares of 20 and then 10
      // percent would give 0.1 and 0.25.
      const chance = (below + percent / 2) / 100;
      below += percent;
      hall.server.random.next = () => chance;
      await hall.tap('Spin');
      // Closing while the dial turns must only bring up the notice; the dialog has to stay for the
      // prize that is awaited next.
      await hall.tap('CloseButton', UIEnum.HALL_LUCKY_TURNTABLE_DIALOG);
      expect(texts()).toContain('您当前正在抽奖噢~');
      expect(await hall.app.run(3, () => Boolean(seen('ReceiveButton')))).toBe(true);
      expect(underPointer()).toBe(String(props.count));
      // The reward lies over the wheel and has to be taken before the next spin can be pressed.
      await hall.takeAll(0.5);
    }
    expect([hall.account.money, hall.account.secondMoney]).toEqual([50_000 + 4_300_000, 50 + 60]);
    expect(hall.account.cards[PropCodeEnum.TURN_TABLE]).toBe(0);
  });

  it('turns on with the draws of the gift that is offered once it is empty', async () => {
    const hall = await inHall();
    payAtOnce(hall.who);
    // Uses up the five free draws on the server without spinning, so the first press on `Spin`
    // leads to the offer.
    for (let draw = 0; draw < 5; draw++) hall.server.dayCounts.add(hall.account, 'turntable');
    await hall.tap('LuckyTurntableButton');
    await hall.tap('Spin');
    await hall.gainOf('BuyButton');
    await hall.gainOf('Spin');
    await hall.tap('Spin');
    // Of the three presses only the middle one reaches the server as a draw: the first opened the
    // offer, and the last found the bought draw used and the gift no longer on offer.
    expect([hall.asked(CmdType.ACQ_LUCKY_TURNTABLE_DATA), reads('今日次数已用尽~')()]).toEqual([1, true]);
  });

  it('sorts its prizes, and has no offer for a player without draws who has bought the first gift', async () => {
    const hall = await inHall();
    // Changes the stored login data before the wheel opens, as if the gift had been bought
    // earlier.
    Object.assign(stored(DataEnum.HALL_LOGIN_EXTRA_DATA) ?? {}, { isBoughtFirstGift: true });
    // The prizes arrive as 102, 100, 101. The pointer rests on the first field, so it reads 100
    // only if the dialog sorts them by `order`.
    const award = [2, 0, 1].map((order) => ({ order, props: beans(100 + order) }));
    open(UIEnum.HALL_LUCKY_TURNTABLE_DIALOG, [{ award, leftCount: 0, nonceCode: '', acqType: 1 }]);
    await hall.app.run(1);
    expect(underPointer()).toBe('100');
    await hall.tap('Spin');
    expect(texts()).toContain('今日次数已用尽~');
    expect(hall.asked(CmdType.GET_FIRST_RECHARGE_GIFT_DATA)).toBe(0);
  });
});

describe('the check-in', () => {
  it('offers the larger reward only where there are videos', async () => {
    const hall = await inHall();
    // Has to be set before the dialog opens, which then starts with the double reward chosen.
    Object.assign(appContext.sdk, { bonusInfoSwitch: true });
    await pushedCheckIn(hall);
    expect(texts()).toEqual(expect.arrayContaining(['2倍领取', '20万金豆', 'vip经验+10']));
    // The first tap on the choice falls back to the plain claim, the second brings the double one
    // back. It pays 200000, twice the 100000 of a plain first day.
    await hall.tap('Choice');
    expect([reads('20万金豆')(), Boolean(seen('CheckInNormal'))]).toEqual([false, true]);
    await hall.tap('Choice');
    expect(await hall.gainOf('CheckInVideo')).toBe(200_000);
    expect(seen('Choice')).toBeUndefined();
    await hall.tap('CheckInPlay');
    expect(await hall.app.run(10, () => scenes.current === SceneEnum.ROOM)).toBe(true);
  });

  it('is claimed by closing it, and lets a queue go on only when the reward is taken', async () => {
    const hall = await inHall();
    const goOn = await pushedCheckIn(hall);
    // The close button claims the day first. The queue must wait, or its next pop-up would cover
    // the reward.
    await hall.tap('CloseButton', UIEnum.CHECK_IN_DIALOG);
    expect(goOn).not.toHaveBeenCalled();
    await hall.app.run(1);
    press('ReceiveButton');
    // It goes below the reward, and is not seen once more.
    expect(await hall.app.run(1, () => dialogs().at(-1) === UIEnum.CHECK_IN_DIALOG)).toBe(false);
    expect([goOn.mock.calls.length, dialogs()]).toEqual([1, []]);
  });

  it('closes when its claim is refused', async () => {
    // The server answers the claim with 400 and a message. No reward follows that could release
    // the queue, so the dialog itself has to close and let it go on.
    const hall = await inHall({ fail: { [CmdType.ACQ_CHECK_IN_AWARD]: { result: 400, msg: '不行' } } });
    const goOn = await pushedCheckIn(hall);
    await hall.tap('CheckInNormal');
    expect([goOn.mock.calls.length, seen(UIEnum.CHECK_IN_DIALOG), reads('不行')()]).toEqual([
      1,
      undefined,
      true,
    ]);
  });
});

it.each([
  UIEnum.DAILY_WELFARE_DIALOG,
  UIEnum.HALL_LUCKY_TURNTABLE_DIALOG,
  UIEnum.BAI_CAI_SHEN_DIALOG,
  UIEnum.PIGGY_BANK_DIALOG,
  UIEnum.HALL_BANKRUPTCY_FEEDBACK_DIALOG,
  UIEnum.NEW_NEW_COMERS_LIMIT_LUXURY_GIFT_DIALOG,
])('%s, closed twice, lets a queue go on once', async (name) => {
  const hall = await inHall();
  const goOn = await popUp(hall, name);
  // `press` is not awaited, so the tap after it hits a dialog that is already closing.
  press('CloseButton', name);
  await hall.tap('CloseButton', name);
  expect([goOn.mock.calls.length, seen(name), hall.app.errors]).toEqual([1, undefined, []]);
});

it.each([
  ['BaiCaiShen', UIEnum.BAI_CAI_SHEN_RULE_DIALOG],
  ['LuckyTurntableButton', UIEnum.HALL_LUCKY_TURNTABLE_RULE_DIALOG],
  ['PiggyBankBtn', UIEnum.PIGGY_BANK_RULE_DIALOG],
])('%s has rules, and is back when they are closed', async (entry, rules) => {
  const hall = await inHall();
  await hall.tap(entry);
  await hall.tap('Rule');
  await hall.tap('CloseButton', rules);
  // One pop-up is left, the dialog with the rules button: it was neither closed along with its
  // rules nor opened a second time.
  expect([seen(rules), appContext.uiMgr.getPopUICount()]).toEqual([undefined, 1]);
});

it.each([
  ['HubTurntable', 'Spin', 5],
  ['HubWealthGod', 'BowDouble', 5],
  ['HubCheckIn', 'CheckInNormal', 1],
])(
  '%s has the new day after a night on a sleeping device, whose clock is ahead',
  async (entry, button, perDay) => {
    const hall = await inHall();
    // Some prizes of the wheel go to `secondMoney`. A fixed number draws the same prize each time
    // and keeps the gain predictable.
    hall.server.random.next = () => 0;
    await hall.tap('FuLiCenterButton');
    await hall.tap(entry);
    for (let claim = 1; claim <= perDay; claim++) {
      expect(await hall.gainOf(button)).toBeGreaterThan(0);
      // A second bow to the god is refused when it comes too soon, so five minutes pass after each
      // claim.
      hall.app.host.pass(5 * MINUTE);
      await hall.app.run(1);
    }
    const { host } = hall.app;
    host.clockAhead = 15_000;
    hall.server.crash();
    // `setHours(24, 0, 0, 0)` is the coming midnight, so at 10:00 this passes 14 hours. The 30
    // seconds that follow outlast the 15 by which the device is ahead, and leave time to connect
    // again.
    host.pass(new Date(host.now()).setHours(24, 0, 0, 0) - host.now());
    await hall.app.run(30);
    expect(await hall.gainOf(button)).toBeGreaterThan(0);
  },
);

it('a piggy bank that pops up offers its reminder with the first slot, and with no other', async () => {
  const hall = await inHall();
  // Each slot gets its own amount, 100 for slot 1 and 200 for slot 2, so a gain shows which slot
  // has paid.
  for (const slot of Object.values(PiggySlot)) saveForTomorrow(hall.who, slot, 100 * slot);
  hall.server.clock.moveOn(DAY);
  const offered = vi.spyOn(appContext.subscribeMgr, 'requestSubscribe');
  // The slots of today are handed over in reverse order, so the reminder has to go by the slot
  // itself and not by its place in the list.
  ask<HallCmd.GetPiggyBankInfoResult>(
    appContext.cmdBuilder.createGetPiggyBankInfo(),
    DataEnum.GET_PIGGY_BANK_INFO_RESULT,
    (savings) => open(UIEnum.PIGGY_BANK_DIALOG, [{ ...savings, today: savings.today.reverse() }, false]),
  );
  await hall.app.run(1);
  expect([await hall.gainOf('Gain2'), offered.mock.calls.length]).toEqual([200, 0]);
  expect([await hall.gainOf('Gain1'), offered.mock.calls.length]).toEqual([100, 1]);
});

it('the support pays only a player who comes back through its card', async () => {
  const hall = await inHall();
  vi.spyOn(LoadStatics, 'isWechat', 'get').mockReturnValue(true);
  await hall.tap('FuLiCenterButton');
  await hall.tap('HubCustomer');
  for (const [path, beans] of [
    ['', 0],
    ['customer_award', 880_000],
  ] as const) {
    // Stands for the trip to the support chat and comes back at once with the given path. Only
    // `customer_award` pays.
    appContext.sdk.openCustomerServiceConversation = (_, onReturn) => onReturn?.({ path });
    expect(await hall.gainOf('Gain')).toBe(beans);
  }
  await hall.tap('Tomorrow');
  expect(texts()).toEqual(expect.arrayContaining(['88万', '今日奖励已经领取，请明日再来~']));
  // The getter belongs to the class and not to this hall, so it is put back for the tests that
  // follow.
  vi.restoreAllMocks();
});

it('the feedback lists bankruptcies in their order and adds up the beans that are due', async () => {
  const hall = await inHall();
  // Given as 3, 1, 2 and expected as 1, 2, 3. The sum takes in beans only: 60000 + 40000 = 100000,
  // without the diamonds.
  const reliefAwards = [
    { count: 3, status: 1, props: beans(60_000) },
    { count: 1, status: 1, props: diamonds(5) },
    { count: 2, status: 1, props: beans(40_000) },
  ];
  open(UIEnum.HALL_BANKRUPTCY_FEEDBACK_DIALOG, [{ acqType: 1, reliefAwards }]);
  await hall.app.run(1);
  expect(texts().join(' ')).toContain('第1次 5 钻石 第2次 40000 金豆 第3次 60000 金豆 可领 100000 金豆');
});

describe('the welcome gift', () => {
  it('claims itself, leads to a first game, and is not offered again', async () => {
    const hall = await inHall({ switches: { newComerGiftAutoConfirm: 3, newComerGiftTextureSwitch: true } });
    expect(showWelcomeGift()).toBe(true);
    // After 2.5 of the 3 seconds the countdown still shows 1. Nobody presses anything; the gift
    // claims itself while `takeAll` runs.
    await hall.app.run(2.5);
    expect([Boolean(seen(UIEnum.NEW_NEW_COMER_GIFT_DIALOG)), texts().includes('1')]).toEqual([true, true]);
    expect(await hall.takeAll(1.5)).toBe(1);
    expect(await hall.app.run(10, () => scenes.current === SceneEnum.ROOM)).toBe(true);
    expect([hall.account.secondMoney, hall.asked(CmdType.CHOOSE_ROOM)]).toEqual([60, 1]);
    // Gives up the seat of that first game before the same player starts anew.
    hall.server.rooms.standUp(hall.account);
    await inHall({}, hall);
    expect(showWelcomeGift()).toBe(false);
  });

  it('starts one game when button and timer have both claimed it', async () => {
    const hall = await inHall();
    showWelcomeGift();
    await hall.app.run(1);
    // The click claims, then an update of one second overruns the 0.01 left on the timer, which
    // claims as well. Two claims go out, yet only one game may start.
    appContext.uiMgr.showUI(UIEnum.NEW_COMER_GIFT_DIALOG, (gift) => {
      gift.timer = 0.01;
      gift.onClickReceiveBtn();
      gift.update(1);
    });
    await hall.takeAll(1);
    expect([CmdType.NEW_USER_ACQ_AWARD_TASK, CmdType.CHOOSE_PLAY_MODE].map(hall.asked)).toEqual([2, 1]);
  });

  it('leaves the cards out of a long list', async () => {
    const hall = await inHall();
    // The count of 7 would show up as x7 if a card were listed.
    const cards = [PropCodeEnum.REVIVE_CARD, PropCodeEnum.SHIELD_CARD, PropCodeEnum.CRIT_CARD];
    open(UIEnum.NEW_COMER_GIFT_DIALOG, [
      [...cards.map((code) => goods(code, 7)), beans(1), diamonds(2), beans(3)],
    ]);
    await hall.app.run(1);
    expect(texts().filter((text) => /^x\d$/.test(text))).toEqual(['x1', 'x2', 'x3']);
  });
});

describe("the newcomer's week", () => {
  it('points at the rounds and at tomorrow once today is claimed', async () => {
    const hall = await inHall();
    await hall.tap('NewCheckIn');
    expect(seen('Finger', 'RoundTask')).toBeUndefined();
    await hall.tap('NewCheckInVideo');
    // The reward lies over the week, which celebrates after it.
    expect(seen('Received', 'NewDay1')).toBeUndefined();
    await hall.takeAll();
    expect(seen('Received', 'NewDay1')).toBeDefined();
    expect([seen('Light')?.x, seen('TomorrowSign')?.x]).toEqual([seen('NewDay2')?.x, seen('NewDay2')?.x]);
    expect(seen('Finger', 'RoundTask')).toBeDefined();
    await hall.tap('RoundTaskButton');
    expect(await hall.app.run(10, () => scenes.current === SceneEnum.ROOM)).toBe(true);
  });

  it('has a dot while the prize for the rounds of the day waits', async () => {
    const before = await inHall();
    const hasDot = () => Boolean(seen('RedDot', 'NewCheckIn'));
    expect(hasDot()).toBe(false);
    // Five rounds are what the prize of the day asks for. They are settled on the server, and the
    // second start brings them to the client.
    for (let round = 0; round < 5; round++) settle(before.who);
    const hall = await inHall({}, before);
    expect(hasDot()).toBe(true);
    await hall.tap('NewCheckIn');
    // The array is filled from left to right, so the dot is looked for only after the prize has
    // been taken.
    expect([await hall.gainOf('RoundTaskButton'), hasDot()]).toEqual([100_000, false]);
  });

  it('shows what the days pay once a month card has been bought behind a question mark', async () => {
    const hall = await inHall();
    payAtOnce(hall.who);
    for (const button of ['NewCheckIn', 'MonthCardOfferExplain', 'BuyButton']) await hall.tap(button);
    await hall.gainOf('BuyButton', 'MonthCardBuyDialog');
    await hall.tap('CloseButton', 'MonthCardDialog');
    expect(texts()).toContain('350万');
    // Twice the 250000 that the first day pays without a month card.
    expect(await hall.gainOf('NewCheckInVideo')).toBe(500_000);
  });

  it('sells the first gift once, and the month card again', async () => {
    const hall = await inHall();
    const { orders } = hall.server;
    // Replaces the payment: creates and pays the order on the local server, then shows what waits
    // for the account. `onDelivered` must be passed on, as the dialog learns through it that the
    // goods have come.
    const pay = vi.spyOn(appContext.paymentHelper, 'pay').mockImplementation((offer, _, onDelivered) => {
      orders.create(hall.account, offer?.code ?? 0);
      orders.pay(hall.account, (offer?.price ?? 0) / 10);
      appContext.queueDialogHelper.showAcqUnreceivedDialogByList(
        hall.server.grants.waitingFor(hall.account),
        true,
        onDelivered,
      );
    });
    await hall.tap('NewCheckIn');
    expect(await hall.gainOf('FirstOfferBuy')).toBe(1_200_000);
    await hall.tap('FirstOfferBuy');
    expect(texts()).toContain('您已购买过该礼包~');
    expect(await hall.gainOf('MonthCardOfferBuy')).toBe(1_800_000);
    // Only two payments were started: the second press on the first gift ended at the notice.
    expect(pay.mock.calls.map(([, entry]) => entry)).toEqual([4, 11]);
  });
});
