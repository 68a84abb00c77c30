/*
 * Plays the dialogs that offer beans or goods to a player, with the client and its server running
 * side by side. Rounds are settled directly on the server; the offer comes back as a reply or a
 * pushed packet and goes into a dialog through `popUp`, whose counters tell how the dialog ended.
 * Buttons are then pressed by name, and the account on the server is compared with what was shown.
 * Time moves by `app.run`, so a request has to go out before the run that brings its answer.
 */
import { describe, expect, it, vi } from 'vitest';
import type { SettledRound } from '../../server/room/outcomes';
import { settle } from '../../server/roundBonus/testing';
import type { Settings } from '../../server/settings';
import { DataEnum } from '../../src/core/enums/DataEnum';
import { PayRechargeTypeEnum } from '../../src/core/enums/PayRechargeTypeEnum';
import { UIEnum } from '../../src/core/enums/UIEnum';
import { RoomUtil } from '../../src/core/room/RoomUtil';
import type { BaseUI } from '../../src/core/ui/BaseUI';
import { open } from '../../src/core/ui/views';
import { host } from '../../src/engine';
import { ask } from '../../src/net/ask';
import { CmdType } from '../../src/net/CmdType';
import { type Cmd, GameCmd, RoomCmd } from '../../src/net/messages';
import type { Reply } from '../../src/net/ResultCode';
import { beansIn } from '../../src/rewards/claim/beansIn';
import { cutAt } from './cutAt';
import { press, reads, seen, texts } from './finger';
import { choose, isOpen } from './goBroke';
import { payAtOnce } from './payAtOnce';
import { startTogether } from './startTogether';

const REWARD = 'AcquireUnreceivedPropsDialog';

/** The server answers these requests in the hall too, which spares the cases a table. */
async function inHall(settings: Settings = {}) {
  // The balance starts at 0 unless `settings` says otherwise, so the sums that the reward cases
  // expect are the awards alone.
  const together = await startTogether({ money: 0, ...settings });
  await together.app.run(20, isOpen('QuickStart'));
  await together.app.run(1);
  const account = together.server.accounts.find(appContext.userHelper.myUserName ?? '');
  if (!account) throw new Error('the player has no account');
  return { ...together, account };
}
type Hall = Awaited<ReturnType<typeof inHall>>;

/** Opens a dialog as a queue of pop-ups does. */
function popUp(view: UIEnum, data: (goOn: () => void) => unknown[]) {
  // The returned function reads the counters at the moment it is called: `[1, 0]` is a dialog that
  // was closed, `[0, 1]` one that reported a reward. `data` is given the reward counter too, for
  // dialogs that take it among their data.
  const [closed, rewarded] = [vi.fn(), vi.fn()];
  appContext.uiMgr.showUI(view, (dialog: BaseUI) => {
    (dialog as BaseUI & { bindData(...data: unknown[]): void }).bindData(...data(rewarded));
    dialog.bindCloseCallback(closed);
    dialog.bindRewardCallback(rewarded);
  });
  return () => [closed.mock.calls.length, rewarded.mock.calls.length];
}

async function answerTo<T extends Reply>({ app }: Hall, request: Cmd.Packet, key: string): Promise<T> {
  // `ask` runs at once inside the promise, so the request is out before time moves. If no answer
  // ever comes, the promise stays open and the case ends by its timeout.
  const answer = new Promise<T>((resolve) => ask<T>(request, key, resolve));
  await app.run(0.5);
  return answer;
}

/** What the player has been given, taken or not. */
const granted = ({ server, account }: Hall): number =>
  account.money + beansIn(server.grants.waitingFor(account).flatMap(({ props }) => props));

describe('rewards after a round', () => {
  const bonus =
    (gain: number, request: () => Cmd.Packet, key: string) => async (hall: Hall, view: UIEnum) => {
      // A round is settled for a fresh account only. Opening the offer a second time asks about
      // the same round, so a second award could come from nothing but a repeated claim.
      if (hall.account.roundCount === 0) settle(hall, { gain });
      const offer = await answerTo(hall, request(), key);
      return popUp(view, () => [offer]);
    };
  const victory = bonus(
    30_000,
    () => appContext.cmdBuilder.createGetSweepBoardInfo(),
    DataEnum.GET_SWEEP_BOARD_INFO_RESULT,
  );
  // The table below builds on these gains: the loss of 9,000 brings 4,500 back, and the gain of
  // 60,000 under `crit` brings 12,000.
  const refund = bonus(
    -9_000,
    () => appContext.cmdBuilder.createGetGameFreeInfo(),
    DataEnum.GET_GAME_FREE_INFO_RESULT,
  );
  const crit = bonus(
    60_000,
    () => appContext.cmdBuilder.createGetLuckyCriticalHitAward(),
    DataEnum.GET_LUCKY_CRITICAL_HIT_INFO_RESULT,
  );
  async function task(hall: Hall, view: UIEnum) {
    // The loop fills up to three rounds, so a second call settles none and asks about the same
    // three.
    while (hall.account.roundCount < 3) settle(hall);
    const request = appContext.cmdBuilder.createGetRoundTaskInfo();
    const { taskInfo, nonceCode } = await answerTo<RoomCmd.GetRoundTaskInfoResult>(
      hall,
      request,
      DataEnum.GET_ROUND_TASK_INFO_RESULT,
    );
    return popUp(view, (goOn) => [taskInfo[0], nonceCode, goOn]);
  }

  const TASK = CmdType.ACQUIRE_ROUND_TASK_AWARD;
  // The fourth column is the command that claims, which the cut cases interrupt; then come the
  // beans paid and the text that shows them. 万 is 10,000, so '1.2万' stands for 12,000. The same
  // task pays 50,000 by the normal button and five times that by the video button.
  describe.each([
    [
      UIEnum.COMPLETE_VICTORY_DIALOG,
      'ReceivedButton',
      victory,
      CmdType.ACQ_GET_SWEEP_BOARD_INFO,
      50_000,
      '5万',
    ],
    [UIEnum.GAME_WITHOUT_LOSING_DIALOG, 'ReceivedButton', refund, CmdType.ACQ_GAME_FREE_INFO, 4_500, '4500'],
    [UIEnum.LUCKY_CRIT_DIALOG, 'ReceivedButton', crit, CmdType.ACQ_LUCKY_CRITICAL_HIT_INFO, 12_000, '1.2万'],
    [
      UIEnum.NEW_LUCKY_CRIT_DIALOG,
      'ReceivedButton',
      crit,
      CmdType.ACQ_LUCKY_CRITICAL_HIT_INFO,
      12_000,
      '1.2万',
    ],
    [UIEnum.ACQ_ROUND_TASK_AWARD_DIALOG, 'BtnReceive_Normal', task, TASK, 50_000, '5万金豆'],
    [UIEnum.ACQ_ROUND_TASK_AWARD_DIALOG, 'BtnReceive_Video', task, TASK, 250_000, '25万金豆'],
    [UIEnum.ACQ_ROUND_TASK_AWARD_DIALOG_OLD, 'BtnReceive', task, TASK, 250_000, 'x25万'],
  ])('%s, %s', (view, button, offer, code, beans, shown) => {
    const start = () => inHall({ switches: { newLuckyCritSwitch: view === UIEnum.NEW_LUCKY_CRIT_DIALOG } });

    it('is declined once and then pays what it shows once, when pressed twice', async () => {
      const hall = await start();
      const declined = await offer(hall, view);
      await choose(hall, view, 'CloseBtn');
      // The second press must change nothing: the close callback has run once, and no child turns
      // up under `Effects` for half a second, as it would for a payment.
      press('CloseBtn', view);
      expect(await hall.app.run(0.5, () => Boolean(seen('Effects')?.children.length))).toBe(false);
      expect([declined(), seen(view)]).toEqual([[1, 0], undefined]);

      const taken = await offer(hall, view);
      await choose(hall, view, button);
      press(button, view);
      expect(texts()).toContain(shown);
      await choose(hall, REWARD, 'ReceiveButton');
      await hall.app.run(1);
      // Both sums agree when nothing is left waiting. Had the double press claimed twice, one of
      // them would be too high, such as 100,000 in place of 50,000 for the victory dialog.
      expect([hall.account.money, granted(hall), taken()]).toEqual([beans, beans, [0, 1]]);
      expect([appContext.uiMgr.getPopUICount(), hall.app.errors]).toEqual([0, []]);
    });

    // The claim is cut off either on its way to the server or on the way back. The total has to be
    // the same both ways, although the award may already be granted in the second.
    it.each(['request', 'answer'] as const)(
      'pays once when it is claimed again after a cut at its %s',
      async (moment) => {
        const hall = await start();
        await offer(hall, view);
        cutAt(hall.server, code, moment);
        await choose(hall, view, button);
        expect(await hall.app.run(8, () => !seen(view))).toBe(true);
        await hall.app.run(3);
        await offer(hall, view);
        await choose(hall, view, button);
        await hall.app.run(1);
        // The reward dialog is not confirmed here, so the beans may still be waiting; `granted`
        // counts them either way.
        expect(granted(hall)).toBe(beans);
      },
    );
  });

  it('the list of tasks follows a plain claim, which needs no reward dialog', async () => {
    const hall = await inHall();
    for (let round = 0; round < 5; round++) settle(hall);
    settle(hall, {}, 1001);
    await answerTo(hall, appContext.cmdBuilder.createGetRoundTaskInfo(), DataEnum.GET_ROUND_TASK_INFO_RESULT);
    open(UIEnum.ROUND_TASK_DIALOG);
    await choose(hall, 'RoundTaskDialog', 'GainButton');
    // `FiveFold` takes the multiplication off: the text is 'x5万' where the table above expects
    // 'x25万' from the same dialog, and the claim pays 50,000.
    await choose(hall, 'AcqRoundTaskAwardDialogOld', 'FiveFold');
    expect(texts()).toEqual(expect.arrayContaining(['5局', 'x5万']));
    press('BtnReceive');
    expect(await hall.app.run(1, () => Boolean(seen('Effects')?.children.length))).toBe(true);
    expect(await hall.app.run(2, isOpen(REWARD))).toBe(false);
    expect([appContext.userHelper.money, seen('GainButton')]).toEqual([50_000, undefined]);
  });

  it('a task without a prize is no trap', async () => {
    const hall = await inHall();
    // A freshly created task has no prize set. The button must still close the dialog and run the
    // close callback, or a queue of pop-ups would be stuck behind it.
    const calls = popUp(UIEnum.ACQ_ROUND_TASK_AWARD_DIALOG_OLD, () => [
      RoomCmd.RoundTaskInfo.create(),
      'code',
    ]);
    await choose(hall, 'AcqRoundTaskAwardDialogOld', 'BtnReceive');
    await hall.app.run(0.5);
    expect([appContext.uiMgr.getPopUICount(), calls()]).toEqual([0, [1, 0]]);
  });
});

describe('offers for money', () => {
  // A packet that was not sent yields no bytes, which decode to a message with default fields. The
  // failure then shows up later, when the dialog lacks its text or its goods.
  function pushOf(packets: Cmd.Packet[], code: number): Uint8Array {
    return packets.find(({ type }) => type === code)?.content ?? new Uint8Array();
  }
  const cards = (round: Partial<SettledRound>) => (hall: Hall) => [
    GameCmd.PushPropStoreData.fromBinary(pushOf(settle(hall, round), CmdType.PUSH_PROP_STORE_DATA)),
  ];
  const firstGift = (gain: number) => (hall: Hall) => {
    // With two rounds on record, the one settled here is the third. The table takes the beans gift
    // from a loss and the props gift from a win.
    hall.account.roundCount = 2;
    const push = pushOf(settle(hall, { gain }), CmdType.PUSH_NOVICE_FIRST_RECHARGE_INFO);
    const { recharge, expireTime } = RoomCmd.PushNoviceFirstRechargeInfo.fromBinary(push);
    return [recharge, expireTime];
  };
  const { CIRT_CARD, SHIELD_CARD, REVIVE_CARD, FIRST_RECHARGE_BEANS, FIRST_RECHARGE_PROPS } =
    PayRechargeTypeEnum;

  // The last two columns are the card counts after the purchase, and how often the close callback
  // runs on buying: once for the three card dialogs, not at all for the two first gifts.
  it.each([
    [
      UIEnum.SETTLEMENT_CRIT_CARD_DIALOG,
      cards({ gain: 1 }),
      'MoreButton',
      '暴击卡x3',
      CIRT_CARD,
      { 19: 3 },
      1,
    ],
    [
      UIEnum.SETTLEMENT_SHIELD_CARD_DIALOG,
      cards({ gain: 0 }),
      'MostButton',
      '包赔卡x10',
      SHIELD_CARD,
      { 5: 10 },
      1,
    ],
    [
      UIEnum.SETTLEMENT_REVIVE_CARD_DIALOG,
      cards({ gaveUp: true }),
      'MoreButton',
      '复活卡x3',
      REVIVE_CARD,
      { 20: 3 },
      1,
    ],
    [
      UIEnum.FIRST_RECHARGE_BEANS_DIALOG,
      firstGift(-1),
      'BuyButton',
      '180万',
      FIRST_RECHARGE_BEANS,
      { 21: 1 },
      0,
    ],
    [
      UIEnum.FIRST_RECHARGE_PROPS_DIALOG,
      firstGift(1),
      'BuyButton',
      '复活卡x3',
      FIRST_RECHARGE_PROPS,
      { 21: 3 },
      0,
    ],
  ])('%s is closed, and then bought', async (view, dataOf, button, shown, entry, goods, closings) => {
    const hall = await inHall({ cards: { 5: 0, 19: 0, 20: 0 } });
    // The round is settled once and its data serve both dialogs, so declining must not use up the
    // offer. `paid` fills while the case runs and has to hold one entry at the end.
    const [data, paid] = [dataOf(hall), payAtOnce(hall)];
    const declined = popUp(view, () => data);
    await choose(hall, view, 'CloseButton');
    press('CloseButton', view);
    await hall.app.run(0.5);
    expect(declined()).toEqual([1, 0]);

    const bought = popUp(view, () => data);
    await choose(hall, view, button);
    expect(texts()).toContain(shown);
    await choose(hall, REWARD, 'ReceiveButton');
    await hall.app.run(1);
    expect(hall.account.cards).toMatchObject(goods);
    expect([paid, bought(), appContext.uiMgr.getPopUICount()]).toEqual([[entry], [closings, 0], 0]);
  });

  it('a first gift goes when its time is over', async () => {
    const hall = await inHall();
    const [recharge] = firstGift(-1)(hall);
    // The expiry from the server is dropped for one that lies 3,000 ms ahead: the dialog is still
    // there after 2 seconds and gone after 4.
    const end = host.now() + 3_000;
    const calls = popUp(UIEnum.FIRST_RECHARGE_BEANS_DIALOG, () => [recharge, end]);
    await hall.app.run(2);
    expect(seen('FirstRechargeBransDialog')).toBeDefined();
    await hall.app.run(2);
    expect([seen('FirstRechargeBransDialog'), calls()]).toEqual([undefined, [1, 0]]);
  });

  it('who has gone broke finds the comeback offer in the hall until it is bought', async () => {
    const before = await inHall();
    expect(seen('ComebackGiftButton')).toBeUndefined();
    settle(before, { bankruptcies: 1 });
    // A second start goes on from the state of `before`. Its `app` replaces the old one in the
    // spread, while `account`, which `inHall` had added, is carried over.
    const hall = { ...before, ...(await startTogether({}, before)) };
    await choose(hall, 'HallPanel', 'ComebackGiftButton');
    payAtOnce(hall);
    await choose(hall, 'ComebackDialog', 'BuyButton');
    expect(texts()).toEqual(expect.arrayContaining(['200%', '360万金豆', '18元']));
    await choose(hall, REWARD, 'ReceiveButton');
    await hall.app.run(1);
    expect([hall.account.money, seen('ComebackGiftButton'), seen('ComebackDialog')]).toEqual([
      3_600_000,
      undefined,
      undefined,
    ]);
    // Hiding the button is not enough: the server has to refuse another order as well.
    expect(() => hall.server.orders.create(hall.account, 7001)).toThrow();
  });
});

describe('a room that is refused for want of beans', () => {
  const BAG = 'EnterRoomGiftBagDialog';

  async function knock(money: number, roomId: number) {
    const hall = await inHall({ money, diamonds: 2_000 });
    await answerTo(hall, appContext.cmdBuilder.createChoosePlayMode(3), DataEnum.CHOOSE_PLAY_MODE_RESULT);
    // No particular reply is awaited, since the outcome depends on the balance: a gift bag or the
    // relief dialog.
    appContext.networkManager.send(appContext.cmdBuilder.createChooseRoom(roomId));
    await hall.app.run(1);
    return hall;
  }

  // For room 3002 the account ends at 2,000 + 800,000 = 802,000 beans and 2,000 - 60 = 1,940
  // diamonds.
  it.each([
    [3002, 800_000, 60],
    [3003, 6_000_000, 450],
    [3004, 26_400_000, 1_980],
  ])('is entered with its gift bag: %i', async (roomId, beans, diamonds) => {
    const hall = await knock(2_000, roomId);
    await choose(hall, BAG, 'BuyButton');
    await choose(hall, REWARD, 'ReceiveButton');
    expect(await hall.app.run(10, () => RoomUtil.getRoomId() === roomId)).toBe(true);
    expect([hall.account.money, hall.account.secondMoney]).toEqual([2_000 + beans, 2_000 - diamonds]);
  });

  it('leads to a cheaper one, and its bag is not shown for another room', async () => {
    const hall = await knock(50_000, 3002);
    await choose(hall, BAG, 'CloseButton');
    await choose(hall, 'QuickStartTip', 'CloseButton');
    // The bag belonged to room 3002. A refusal by another room must bring the message about too
    // few beans, with nothing left over from the first.
    appContext.networkManager.send(appContext.cmdBuilder.createChooseRoom(3005));
    expect(await hall.app.run(2, reads('您的金豆不足'))).toBe(true);
    expect(seen(BAG)).toBeUndefined();
  });

  it('brings the relief and no bag, as long as there is any', async () => {
    await knock(0, 3001);
    expect([isOpen('BenefitDialog')(), isOpen(BAG)()]).toEqual([true, false]);
  });
});
