/*
 * Checks which dialogs the hall and the end of a round open by themselves, in which order, and
 * that a closed one lets the next come. Single entries are run through runEntry, which calls
 * getTask on a queue directly. Whole rows are set up in the server settings and followed by what
 * dialogs lists. What makes an entry due is either stored in the client as if the server had sent
 * it, or brought about on the server with settle. A hall passed on as the second argument of
 * inHall is the same player coming back.
 */
import { describe, expect, it, vi } from 'vitest';
import type { Who } from '../../server/requests';
import { settle } from '../../server/roundBonus/testing';
import type { TestSettings } from '../../server/testing';
import { DataEnum } from '../../src/core/enums/DataEnum';
import { PopUIEnum as Pop } from '../../src/core/enums/PopUIEnum';
import { SceneEnum } from '../../src/core/enums/SceneEnum';
import { LoadStatics } from '../../src/core/LoadStatics';
import { host, Node, root, scenes } from '../../src/engine';
import { HallPanel } from '../../src/hall/panel/HallPanel';
import { CmdType } from '../../src/net/CmdType';
import { BonusCmd, GameCmd, HallCmd, RechargeCmd, RoomCmd } from '../../src/net/messages';
import { store } from '../../src/net/store';
import { HallBankruptcyFeedbackDialog } from '../../src/rewards/bankruptcyFeedback/HallBankruptcyFeedbackDialog';
import { HallLuckyTurntableDialog } from '../../src/rewards/turntable/HallLuckyTurntableDialog';
import { PopUI } from '../../src/roundend/popUps/PopUI';
import { SmallSettlementPopUi } from '../../src/roundend/popUps/SmallSettlementPopUi';
import { startSettings } from '../startSettings';
import { afterWelcome, comeBackWith, dialogs, leaveTable } from './afterWelcome';
import { beansOn } from './beansOn';
import { cutAt } from './cutAt';
import { press, seen } from './finger';
import { choose, goBroke, isOpen, sitAtRuin } from './goBroke';
import { type Hall, inHall } from './inHall';
import { payAtOnce } from './payAtOnce';

/**
 * In milliseconds, the unit in which the host's clock is moved on.
 */
const DAY = 86_400_000;
/**
 * Looked up for each use, because the panel is built anew when the player comes back to the hall.
 */
const hallPanel = () => seen('HallPanel')?.getComponent(HallPanel) as HallPanel;
/**
 * Settings with which the server answers requests of this code with the result 400.
 */
const refused = (code: number): TestSettings => ({ fail: { [code]: { result: 400 } } });
/**
 * Gives a function instead of acting at once, so that the tables below can name it while there is
 * no client yet. pushFund and others do the same.
 */
const forget = (key: string) => () => appContext.dataRep.clearContainer(key);
const underReview = () => {
  appContext.configHelper.getGiftCheck = () => true;
};

const recharge = RechargeCmd.Recharge.create({ code: 1, price: 600, goods: [{ code: 1, count: 100 }] });
const pushComeback = () =>
  store(
    DataEnum.PUSH_COME_BACK_GIFT_INFO,
    BonusCmd.PushComeBackGiftInfo.create({ giftInfo: [{ recharge }] }),
  );
/**
 * What is left decides: with 2 the benefit dialog is due, with 0 it is skipped.
 */
const pushFund = (leftCount: number) => () =>
  store(
    DataEnum.PUSH_HOUSING_RELIEF_FUND_INFO,
    HallCmd.PushHousingReliefFundInfo.create({ leftCount, normalAward: recharge.goods }),
  );
const pushFeedback = () =>
  store(
    DataEnum.GET_RELIEF_INFO_RESULT,
    HallCmd.GetReliefInfoResult.create({ reliefAwards: [{ count: 1, status: 1, props: recharge.goods[0] }] }),
  );

/**
 * The dialogs do not agree on the name of this button. The first that can be seen in the view is
 * pressed, and Close is tried when neither of the others is there.
 */
const close = (view: string) =>
  press(['CloseButton', 'CloseBtn'].find((name) => seen(name, view)) ?? 'Close', view);

/**
 * All that runEntry needs, so that the panel of the hall and the queues after a round both fit.
 */
type Queue = Pick<PopUI, 'getTask'>;

/** Runs one entry, and leaves its dialog as a player would. Tells what opened, and whether the queue went on. */
async function runEntry({ app }: Pick<Hall, 'app'>, queue: Queue, entry: Pop) {
  let hasGoneOn = false;
  // The first callback is how the entry hands over to the next one. An entry that is not due has
  // to call it as well, or the row would stand still.
  queue.getTask(
    entry,
    () => {
      hasGoneOn = true;
    },
    () => {},
  );
  await app.run(1);
  // Undefined when nothing has opened, which is what the skipped entries are checked for.
  const [opened] = dialogs();
  if (opened) {
    // As long as the dialog is open the queue has to wait.
    expect(hasGoneOn).toBe(false);
    close(opened);
    // Some dialogs hand out their reward when they are closed.
    for (let i = 0; i < 3 && !hasGoneOn; i++) {
      // Tries up to three times, 1.5 seconds apart, and takes a reward that stands in the way of
      // the queue.
      await app.run(1.5);
      if (!hasGoneOn && seen('ReceiveButton')) press('ReceiveButton');
    }
  }
  return { opened, hasGoneOn };
}

describe('an entry of the hall', () => {
  // Once this record is in the store, the check-in opens CheckInDialog in place of the newcomers'
  // gift.
  const oldPlayer = () => store(DataEnum.HALL_LOGIN_EXTRA_DATA, HallCmd.HallLoginExtraData.create());
  // due is run before the entry that has to open, skip before the one that must not. Both act on a
  // hall that is already there, while skipWith changes the server's settings and so is needed
  // before the start.
  const cases: Array<{
    entry: Pop;
    view: string;
    due?: () => void;
    skip?: () => void;
    skipWith?: TestSettings;
  }> = [
    { entry: Pop.COMEBACK_DIALOG, view: 'ComebackDialog', due: pushComeback },
    { entry: Pop.CHECK_IN, view: 'NewcomersLimitLuxuryGiftDialog', skip: underReview },
    {
      entry: Pop.CHECK_IN,
      view: 'CheckInDialog',
      due: oldPlayer,
      // Forgetting the check-in alone would not do, as a new player would be offered the
      // newcomers' gift instead.
      skip() {
        oldPlayer();
        forget(DataEnum.GET_USER_CHECK_IN_INFO_RESULT)();
      },
    },
    { entry: Pop.DAILY_GIFT_BAG_DIALOG, view: 'DailyGiftBagDialog', skip: underReview },
    {
      entry: Pop.HALL_BANKRUPTCY_FEEDBACK_DIALOG,
      view: 'HallBankruptcyFeedbackDialog',
      due: pushFeedback,
    },
    {
      entry: Pop.HALL_FIRST_RECHARGE_GIFT_DIALOG,
      view: 'HallFirstRechargeGiftDialog',
      skip: forget(DataEnum.GET_FIRST_RECHARGE_GIFT_DATA_RESULT),
    },
    { entry: Pop.LUCKY_TURNTABLE, view: 'HallLuckyTurntableDialog', skip: underReview },
    { entry: Pop.PIGGY_BANK, view: 'PiggyBankDialog', skipWith: refused(CmdType.GET_PIGGY_BANK_INFO) },
    { entry: Pop.MONTH_CARD, view: 'MonthCardDialog', skip: underReview },
    { entry: Pop.BENEFIT_DIALOG, view: 'BenefitDialog', due: pushFund(2), skip: pushFund(0) },
    {
      entry: Pop.CUSTOMER_AWARD,
      view: 'CustomerAwardDialog',
      skipWith: refused(CmdType.GET_CUSTOMER_AWARD_INFO),
    },
    { entry: Pop.VIP_DIALOG, view: 'VipDialog', skipWith: { switches: { vipSwitch: false } } },
    {
      entry: Pop.DAILY_WELFARE,
      view: 'DailyWelfareDialog',
      skipWith: { switches: { newDailyWalfareSwitch: false } },
    },
  ];

  // The way back to the hall is added here alone, since nothing in the table says how it would be
  // skipped.
  it.each([...cases, { entry: Pop.BACK_HALL_NAVIGATE, view: 'BackHallNavigateDialog', due: undefined }])(
    '$entry opens $view when it is due, and goes on when that is closed',
    async ({ entry, view, due }) => {
      const hall = await inHall();
      due?.();
      expect(await runEntry(hall, hallPanel(), entry)).toEqual({ opened: view, hasGoneOn: true });
      expect(hall.app.errors).toEqual([]);
    },
  );

  // The two added entries are tested in this direction alone. The season's end needs no skip, as
  // for a new player there is none to tell of.
  it.each([
    ...cases,
    { entry: Pop.SEASON_UPDATE, view: 'SeasonUpdateDialog' },
    { entry: Pop.NEW_COMER_GIFT, view: 'NewComerGiftDialog', skip: oldPlayer },
  ] as typeof cases)('$entry skips $view when it is not', async ({ entry, skip, skipWith }) => {
    const hall = await inHall(skipWith);
    skip?.();
    expect(await runEntry(hall, hallPanel(), entry)).toEqual({ opened: undefined, hasGoneOn: true });
  });
});

describe('the queues of the hall', () => {
  it('offer no first gift to a player who has bought it and comes back from a table', async () => {
    // The threshold of -1 lies below any purse, so the row for rich players holds for everybody,
    // even with 0 beans.
    const offers = { hightJinDou: -1, hightConfig: [Pop.HALL_FIRST_RECHARGE_GIFT_DIALOG] };
    const hall = await inHall({ matchSeconds: 3, popUps: { roomReturnHallPopUIQueue: offers } });
    payAtOnce(hall.who);
    // Sits down and leaves again, which makes the hall use its row for returns and not the one for
    // the first login.
    const comeBack = async () => {
      await hall.tap('QuickStart');
      expect(await hall.app.run(10, () => scenes.current === SceneEnum.ROOM)).toBe(true);
      await leaveTable(hall);
      return dialogs();
    };
    expect(await comeBack()).toEqual(['HallFirstRechargeGiftDialog']);
    await hall.gainOf('BuyButton');
    // The same way once more, and the one thing that has changed in between is the purchase.
    expect(await comeBack()).toEqual([]);
  });

  const { DAILY_WELFARE, VIP_DIALOG, NEW_YEAR } = Pop;

  // The limits are 100 and 50, and neither belongs to a row: 101 gets the high one, 49 the low
  // one, and 100 and 50 get nothing.
  it.each([
    { money: 101, opens: ['DailyWelfareDialog'] },
    { money: 100, opens: [] },
    { money: 50, opens: [] },
    { money: 49, opens: ['VipDialog'] },
  ])(
    'a player with $money beans meets $opens, and nothing behind an unknown name',
    async ({ money, opens }) => {
      // VIP_DIALOG stands behind NEW_YEAR, for which the hall has no dialog. The row ends there,
      // so closing the first dialog brings up nothing more.
      const firstLogin = { hightConfig: [DAILY_WELFARE, NEW_YEAR, VIP_DIALOG], lowConfig: [VIP_DIALOG] };
      const hall = await inHall({
        money,
        popUps: { hallPanelPopUIQueue: { hightJinDou: 100, lowJinDou: 50, firstLogin } },
      });
      expect(dialogs()).toEqual(opens);
      if (opens[0]) await hall.tap('CloseButton', opens[0]);
      await hall.app.run(1);
      expect(dialogs()).toEqual([]);
    },
  );

  it('offer the check-in alone to a player who has come for a friend', async () => {
    // The property is a getter, so the getter itself is replaced.
    vi.spyOn(LoadStatics, 'isFriendUser', 'get').mockReturnValue(true);
    const firstLogin = { hightConfig: [DAILY_WELFARE, Pop.CHECK_IN] };
    await inHall({ popUps: { hallPanelPopUIQueue: { hightJinDou: -1, firstLogin } } });
    // Put back before the check, because a failed check would otherwise leave the mock to the
    // tests that follow.
    vi.restoreAllMocks();
    expect(dialogs()).toEqual(['NewcomersLimitLuxuryGiftDialog']);
  });

  it('lets as many returns from a room through as the day allows', async () => {
    const roomReturnHallPopUIQueue = { hightJinDou: -1, hightConfig: [DAILY_WELFARE], popCount: 1 };
    const hall = await inHall({ popUps: { roomReturnHallPopUIQueue } });
    const counts: number[] = [];
    for (let i = 0; i < 3; i++) {
      // These two lines put the panel into the state of a return from a room, so that no table is
      // needed for each of the three tries.
      LoadStatics.isRoomReturnHall = true;
      hallPanel().roomReturnHallUIArray = [];
      hallPanel().hallPopUI();
      await hall.app.run(1);
      counts.push(dialogs().length);
      // An open dialog would be counted again in the next try.
      if (dialogs()[0]) await hall.tap('CloseButton', dialogs()[0]);
    }
    // With a popCount of 1 the first two returns open the dialog and the third does not.
    expect(counts).toEqual([1, 1, 0]);
  });

  it("tells a returning player of the season's end once, and then offers the check-in", async () => {
    const before = await afterWelcome();
    // The player needs a result in the season that ends, or there would be nothing to tell.
    settle(before.who, { gain: 1 });
    // No month has 32 days, so the calendar month has changed when the player comes back.
    before.app.host.pass(32 * DAY);
    const hall = await inHall({}, before);
    expect(dialogs()).toEqual(['SeasonUpdateDialog']);
    await hall.tap('NewSeason');
    await hall.takeAll();
    expect(dialogs()).toEqual(['CheckInDialog']);
    // The check-in is taken and the season's end has been read, so the next return on the same day
    // finds nothing to open.
    await hall.gainOf('CheckInNormal');
    await inHall({}, hall);
    expect(dialogs()).toEqual([]);
  });
});

describe('a reward never lies under another dialog:', () => {
  const REWARD = 'AcquireUnreceivedPropsDialog';

  /** A player whom the hall knows comes back on the next day. */
  async function comeBack(USER_TAG: string, prepare: (hall: Hall) => void) {
    // This first visit uses up what belongs to a new player, so that the second one shows what a
    // known player meets.
    const before = await inHall({ ...startSettings({ USER_TAG }), activeLabel: 4 });
    prepare(before);
    // What prepare has done to the account and the clock is in place before the second login asks
    // for it.
    return inHall({}, before);
  }

  /** Presses where a finger can, and tells what the purse has got of it. */
  async function take(hall: Hall): Promise<number> {
    // The purse on the server is compared, not a text, so a press that another dialog has
    // swallowed gives 0.
    const before = hall.account.money;
    await hall.tap('ReceiveButton', REWARD);
    return hall.account.money - before;
  }

  it('not under the check-in that is due after a cut, and waits for its own to close', async () => {
    // Lets three things fall together: the end of a season, the check-in of a new day and a gift
    // of 777 beans.
    const hall = await comeBack('A', ({ app, who }) => {
      settle(who, { gain: 1 });
      app.host.pass(32 * DAY);
      who.server.grants.give(who.account, [{ code: 1, count: 777 }]);
    });
    // Cuts the link, after which the client has to connect again with its dialogs still open.
    hall.server.crash();
    await hall.app.run(5);
    // The last in the list lies on top, where a finger can reach it.
    expect(dialogs().at(-1)).toBe(REWARD);
    expect(await take(hall)).toBe(777);
    // The season's awards: for the tier, and for the place.
    expect(await hall.takeAll()).toBe(1);
    await hall.tap('NewSeason', 'SeasonUpdateDialog');
    expect(await hall.takeAll()).toBe(1);
    await hall.tap('CloseButton', 'CheckInDialog');
    // Read before the press, since the dialog with the sum is gone afterwards.
    const said = beansOn(REWARD);
    expect(await take(hall)).toBe(said);
    expect(dialogs()).not.toContain('CheckInDialog');
  });

  it('that of the bankruptcy feedback not under the rest of the queue', async () => {
    const hall = await comeBack('B', ({ who }) => settle(who, { bankruptcies: 1 }));
    // Closes what stands in the row before the feedback and takes what that brings. The limit
    // keeps a row that does not move on from hanging the test.
    for (let i = 0; i < 5 && !seen('FeedbackReceive'); i++) {
      close(dialogs()[0]);
      await hall.takeAll(1);
    }
    // Read before the claim, to be compared with what reaches the purse.
    const said = seen('HallBankruptcyFeedbackDialog')?.getComponent(HallBankruptcyFeedbackDialog)
      ?.canReceiveLabel.string;
    await hall.tap('FeedbackReceive');
    await hall.app.run(1);
    expect(await take(hall)).toBe(Number(said));
    // The row goes on when the reward has been taken, with the next dialog and no other.
    expect(dialogs()).toEqual(['HallFirstRechargeGiftDialog']);
  });
});

describe('a row of the hall goes on', () => {
  // VIP_DIALOG is put at the end of each row as a mark: when it opens, the row has got past the
  // entry under test.
  const rowOf = (...hightConfig: Pop[]) => ({
    popUps: {
      hallPanelPopUIQueue: { hightJinDou: -1, firstLogin: { hightConfig: [...hightConfig, Pop.VIP_DIALOG] } },
    },
  });

  // The name of the case, the settings, the dialog that opens first and the button that is pressed
  // in it.
  it.each<[string, TestSettings, string, string]>([
    ['after a purchase', rowOf(Pop.DAILY_GIFT_BAG_DIALOG), 'DailyGiftBagDialog', 'BuyButton'],
    [
      'after a refused claim',
      { ...rowOf(Pop.CHECK_IN), ...refused(CmdType.ACQ_NEW_COMER_CHECK_IN_AWARD) },
      'NewcomersLimitLuxuryGiftDialog',
      'NewCheckInVideo',
    ],
  ])('%s', async (_, settings, view, button) => {
    const hall = await inHall(settings);
    payAtOnce(hall.who);
    expect(dialogs()).toEqual([view]);
    // In the second case the server refuses this claim, so no reward comes whose closing could
    // move the row on.
    await hall.tap(button);
    await hall.takeAll(1);
    expect(dialogs()).toEqual(['VipDialog']);
  });
});

it('the wheel counts the draws of the gift that was bought before it in the row', async () => {
  // The order matters: the wheel comes up after the gift has been bought, and must not show a
  // count from before.
  const hightConfig = [Pop.HALL_FIRST_RECHARGE_GIFT_DIALOG, Pop.LUCKY_TURNTABLE];
  const hall = await inHall({
    popUps: { hallPanelPopUIQueue: { hightJinDou: -1, firstLogin: { hightConfig } } },
  });
  payAtOnce(hall.who);
  await hall.gainOf('BuyButton');
  const wheel = seen('HallLuckyTurntableDialog')?.getComponent(HallLuckyTurntableDialog);
  // Has to include the draws from the gift, though the wheel opened without a new login.
  expect(wheel?.leftCount).toBe(6);
});

describe('an entry after a round', () => {
  // The type decides which card is offered: 19 is used for the crit card, 5 for the shield and 20
  // for the revival.
  const pushCards = (propsType: number) => () =>
    store(
      DataEnum.PUSH_PROP_STORE_DATA,
      GameCmd.PushPropStoreData.create({ propStoreData: { propsType, recharge: [recharge, recharge] } }),
    );
  // Type 1 leads to the dialog with beans and type 2 to the one with props. The expiry lies so far
  // ahead that the offer cannot run out during a test.
  const pushFirst = (type: number) => () =>
    store(
      DataEnum.PUSH_NOVICE_FIRST_RECHARGE_INFO,
      RoomCmd.PushNoviceFirstRechargeInfo.create({ type, recharge, expireTime: 9e12 }),
    );
  const pushBag = () =>
    store(
      DataEnum.PUSH_LIMIT_PROPS_GIFT_INFO_RESULT,
      BonusCmd.PushLimitPropsGiftInfo.create({
        giftType: 2,
        limitPropsGiftChargeInfo: {},
        limitPropsGiftExchangeInfo: {},
      }),
    );
  // Takes the whole purse on the server, and fixes the client's sum at 0 without waiting for a
  // message about it.
  const bePoor = ({ server, account }: Who) => {
    server.accounts.pay(account, -account.money, 'grant');
    Object.defineProperty(appContext.userHelper, 'money', { value: 0 });
    appContext.userHelper.checkIsPopGift = () => true;
  };

  // One entry, the dialog it opens and the conditions for it. An entry may need a gain or loss,
  // something that was sent, or both.
  interface Case {
    entry: Pop;
    view: string;
    /** What the round has brought when the entry is due. It is not after the opposite, or without `due`. */
    gain?: number;
    /**
     * Gets the table, as some conditions are brought about on the server for this very account.
     */
    due?: (table: Awaited<ReturnType<typeof sitAtRuin>>) => void;
    /**
     * The revival belongs to the queue of the small settlement, which is another class than that
     * of the others.
     */
    isSmall?: boolean;
  }
  const cases: Case[] = [
    { entry: Pop.COMEBACK_DIALOG, view: 'ComebackDialog', due: pushComeback },
    { entry: Pop.BANKRUPTCY_GIFT_BAG_DIALOG, view: 'BankruptcyGiftBagDialog', due: pushBag },
    { entry: Pop.ROOM_RELIEF_DIALOG, view: 'RoomReliefDialog', due: bePoor },
    {
      entry: Pop.BENEFIT_DIALOG,
      view: 'BenefitDialog',
      // An empty purse is not enough here, a fund with something left has to be there too.
      due(table) {
        bePoor(table);
        pushFund(1)();
      },
    },
    { entry: Pop.GAME_WITHOUT_LOSING_DIALOG, view: 'GameWithoutLosingDialog', gain: -900 },
    { entry: Pop.COMPLETE_VICTORY_DIALOG, view: 'CompleteVictoryDialog', gain: 900 },
    { entry: Pop.LUCKY_CRIT_DIALOG, view: 'LuckyCritDialog', gain: 900 },
    {
      entry: Pop.ACQ_ROUND_TASK_AWARD_DIALOG,
      view: 'AcqRoundTaskAwardDialogOld',
      // Three settled rounds fulfil the task. They are settled on the server directly, without
      // being played.
      due: (table) => [1, 2, 3].map(() => settle(table)),
    },
    { entry: Pop.MAGIC_CARD, view: 'MagicCardDialog', gain: -900 },
    {
      entry: Pop.SETTLEMENT_CIRT_CARD_DIALOG,
      view: 'SettlementCritCardDialog',
      gain: 900,
      due: pushCards(19),
    },
    {
      entry: Pop.SETTLEMENT_SHIELD_CARD_DIALOG,
      view: 'SettlementShieldCardDialog',
      gain: -900,
      due: pushCards(5),
    },
    {
      entry: Pop.SETTLEMENT_REVIVE_CARD_DIALOG,
      view: 'SettlementReviveCardDialog',
      due: pushCards(20),
      isSmall: true,
    },
    { entry: Pop.FIRST_RECHARGE_BEANS_DIALOG, view: 'FirstRechargeBransDialog', due: pushFirst(1) },
    { entry: Pop.FIRST_RECHARGE_PROPS_DIALOG, view: 'FirstRechargePropsDialog', due: pushFirst(2) },
  ];

  it.each(cases)(
    '$entry is skipped until it is due, then opens $view and goes on',
    async ({ entry, view, gain = 0, due, isSmall }) => {
      // Idle bots and turns of ten minutes keep the table as it is, so that no real end of a round
      // opens dialogs of its own.
      const table = await sitAtRuin({ bots: 'idle', turnSeconds: 600 });
      // The queue under test sits on a node of its own, apart from those that the table would
      // make.
      const node = new Node();
      const queue = node.addComponent(isSmall ? SmallSettlementPopUi : PopUI);
      root.addChild(node);
      // Some frames have to pass for the new component to be started before it is asked for a
      // task.
      await table.app.run(0.1);
      // Sets the same start for all cases. bePoor turns it to true where the entry needs it.
      appContext.userHelper.checkIsPopGift = () => false;
      // The opposite result: an entry for a gain of 900 is first asked after a loss of 900.
      queue.changeBeans = -gain;
      // With a gain, all other conditions are met in this first run, so the sign alone can hold
      // the entry back. Without one, it is the missing due that does.
      if (gain) {
        settle(table, { gain });
        due?.(table);
      }
      expect(await runEntry(table, queue, entry)).toEqual({ opened: undefined, hasGoneOn: true });

      // The same queue is asked again, now with the right result, so a skipped entry must not
      // count as used up.
      queue.changeBeans = gain;
      due?.(table);
      expect(await runEntry(table, queue, entry)).toEqual({ opened: view, hasGoneOn: true });
      expect(table.app.errors).toEqual([]);
    },
  );

  it('pays the subsidy to a player who has given up', async () => {
    // Without a row in the hall, nothing has to be closed on the way to the table.
    const { app, account, asked } = await goBroke({
      ...startSettings(),
      popUps: { hallPanelPopUIQueue: null },
    });
    appContext.networkManager.send(appContext.cmdBuilder.createGiveUp());
    await app.run(10, isOpen('BankruptcySubsidyDialog'));
    // Read while the dialog is open, to be compared with the purse at the end.
    const shown = beansOn('BankruptcySubsidyDialog');
    await choose({ app }, 'BankruptcySubsidyDialog', 'ReceivedButton');
    await choose({ app }, 'AcquireUnreceivedPropsDialog', 'ReceiveButton');
    await app.run(4);
    // The settlement is left alone on the screen, and the bonus was asked for once. A second
    // request could pay twice or be refused.
    expect([dialogs(), asked(CmdType.ACQ_BANKRUPTCY_COMPENSATION_BONUS)]).toEqual([
      ['RankSmallSettlementDialog'],
      1,
    ]);
    // The purse was empty before, so the subsidy is all that is in it.
    expect(account.money).toBe(shown);
  });

  it('pays the prize of a round task after the round that has earned it', async () => {
    const hall = await comeBackWith(300_000, await afterWelcome({ speed: 50, matchSeconds: 150 }));
    // Two rounds are settled in advance. The real one that follows is the third, which fulfils the
    // task.
    for (const _ of [1, 2]) settle(hall.who);
    await hall.tap('QuickStart');
    // A whole round has to be played here, so there is a long limit and coarse steps of 0.1
    // seconds.
    expect(await hall.app.run(600, isOpen('AcqRoundTaskAwardDialogOld'), 0.1)).toBe(true);
    const shown = beansOn('AcqRoundTaskAwardDialogOld');
    expect(await hall.gainOf('BtnReceive')).toBe(shown);
  });

  // late is in milliseconds and rounds says how many are settled in advance. With 2 a task prize
  // would be due after the real round, yet with answers 3 seconds late the player is gone before
  // it can open.
  it.each([
    ['still gets what the round has earned', 1_200, 0, ['RankSettlementDialog', 'GameWithoutLosingDialog']],
    ['meets nothing on the way to the next table', 3_000, 2, []],
  ])('when answers are late, a quick player %s', async (_, late, rounds, met) => {
    const hall = await comeBackWith(300_000, await afterWelcome({ speed: 50, matchSeconds: 150 }));
    const { app, server } = hall;
    for (let round = 0; round < rounds; round++) settle(hall.who);
    const { connect } = server;
    // Each frame from the server is held back by a timer of the host, which runs in the time of
    // the test. What the client sends goes out at once.
    server.connect = (address, handlers, ...from) => {
      const onFrame = (frame: Uint8Array) => void host.setTimer(() => handlers.onFrame(frame), late);
      // Called on the server, since connect has been taken off it and would lose its this.
      return connect.call(server, address, { ...handlers, onFrame }, ...from);
    };
    await hall.tap('QuickStart');
    await app.run(600, () => Boolean(seen('NextRound')), 0.1);
    // Short enough that the late answers are still on their way when the button is pressed.
    await app.run(0.6);
    press('NextRound');
    // One dialog, the settlement, is open at first. The wait ends when an offer joins it or when
    // it has gone.
    await app.run(12, () => dialogs().length !== 1);
    const first = dialogs();
    await app.run(2);
    // Looked at twice, two seconds apart, so that an offer that comes later or vanishes by itself
    // is noticed as well.
    expect([first, dialogs()]).toEqual([met, met]);
  });

  it('comes after a cut of the link too, just when it was asked for', async () => {
    const hall = await comeBackWith(300_000, await afterWelcome({ speed: 50, matchSeconds: 150 }));
    await hall.tap('QuickStart');
    // The link is cut at the answer that the offer waits for, so the client has to get it again
    // after it has connected anew.
    cutAt(hall.server, CmdType.GET_GAME_FREE_INFO, 'answer');
    expect(await hall.app.run(600, isOpen('GameWithoutLosingDialog'), 0.1)).toBe(true);
  });

  it('follows a real round once the result has been read, and alone', async () => {
    const { app, tap } = await comeBackWith(300_000, await afterWelcome({ speed: 50, matchSeconds: 150 }));
    await tap('QuickStart');
    await app.run(600, () => Boolean(seen('NextRound')), 0.1);
    // Time to read the result: 4.5 seconds after the button has come nothing may cover it, and the
    // offer has to be there one second later.
    await app.run(4.5);
    expect(dialogs()).toEqual(['RankSettlementDialog']);
    await app.run(1);
    const [, offer] = dialogs();
    // Either may come, depending on whether the player has lost or won the round.
    expect(['GameWithoutLosingDialog', 'CompleteVictoryDialog']).toContain(offer);
    close(offer);
    await app.run(3);
    // Closing the offer brings no second one, and the settlement still waits for the player.
    expect(dialogs()).toEqual(['RankSettlementDialog']);
  });
});
