import { describe, expect, it } from 'vitest';
import { DAY } from '../../server/clock';
import { PiggySlot, saveForTomorrow } from '../../server/piggyBank/savings';
import { settle } from '../../server/roundBonus/testing';
import { UIEnum } from '../../src/core/enums/UIEnum';
import { CmdType } from '../../src/net/CmdType';
import { atFirstTable, dialogs, leaveTable } from './afterWelcome';
import { beansOn } from './beansOn';
import { claims } from './claims';
import { cutAt } from './cutAt';
import { press, reads, seen, texts } from './finger';
import { type Hall, inHall } from './inHall';

const WEEK = [1, 2, 3, 4, 5, 6, 7];
const MINUTE = 60_000;

const close = (hall: Hall, view: string) => hall.tap('CloseButton', view);

/** The daily check-in as the player sees it: x claimed, ! today, - neither. */
const checkIns = () =>
  WEEK.map((day) => (seen('Claimed', `Day${day}`) ? 'x' : seen('Claimable', `Day${day}`) ? '!' : '-')).join(
    '',
  );

/** The newcomer's week: x claimed, ? missed. */
const newcomerDays = () =>
  WEEK.map((day) => (seen('Received', `NewDay${day}`) ? 'x' : seen(`Resign${day}`) ? '?' : '-')).join('');

async function openInHub(hall: Hall, entry: string): Promise<void> {
  await hall.tap('FuLiCenterButton');
  await hall.tap(entry);
}

async function leaveHub(hall: Hall, view: string): Promise<void> {
  await close(hall, view);
  await close(hall, UIEnum.DAILY_WELFARE_DIALOG);
}

it('eight days of a new player', { timeout: 120_000 }, async () => {
  let hall = await atFirstTable();
  await leaveTable(hall);
  settle(hall.who, { isForBeans: false });
  const comeBack = async (days: number) => {
    expect(hall.app.errors).toEqual([]);
    hall.app.host.pass(days * DAY);
    hall = await inHall({}, hall);
  };
  const WEEK_DIALOG = UIEnum.NEW_COMERS_LIMIT_LUXURY_GIFT_DIALOG;
  /** With a new day the hall opens anew once nobody does anything, and then the week. */
  const skipWeek = async () => {
    expect(await hall.app.run(15, () => dialogs().includes(WEEK_DIALOG))).toBe(true);
    await hall.app.run(1);
    appContext.uiMgr.hideUI(WEEK_DIALOG);
    await hall.app.run(1);
  };
  /** A press pays what a card shows, and that is so much. */
  const expectPaid = async (beans: number, card: string, button: string, view?: string) =>
    expect([beansOn(card), await hall.gainOf(button, view)]).toEqual([beans, beans]);

  // Day 1: everything up to its limit. The first hall after the table opens the week.
  expect([seen('CheckIn'), dialogs()]).toEqual([undefined, [WEEK_DIALOG]]);
  expect(texts()).toEqual(expect.arrayContaining(['7天', '差5局可领奖']));
  await expectPaid(250_000, 'NewDay1', 'NewCheckInVideo');
  await close(hall, WEEK_DIALOG);

  await openInHub(hall, 'HubCheckIn');
  expect(checkIns()).toBe('!------');
  await expectPaid(100_000, 'Day1', 'CheckInNormal');
  expect(checkIns()).toBe('x------');
  await leaveHub(hall, UIEnum.CHECK_IN_DIALOG);

  for (const beans of [50_000, 50_000, 50_000, 50_000, 50_000, 0])
    expect(await hall.gainOf('FreeJinDou')).toBe(beans);

  await hall.tap('BaiCaiShen');
  for (let bow = 1; bow <= 5; bow++) {
    expect(texts()).toContain('20000金豆x2');
    expect(await hall.gainOf('BowDouble')).toBe(40_000);
    expect(texts()).toContain(`${bow}/10`);
    await hall.tap('BowGrey');
    expect(texts()).toContain(bow < 5 ? '时间还未到噢~' : '已达今天领取次数上限~');
    hall.app.host.pass(5 * MINUTE);
    await hall.app.run(3);
  }
  expect([hall.asked(CmdType.BAI_CAI_SHEN), reads('已达到今天领取次数上限')()]).toEqual([5, true]);
  await close(hall, UIEnum.BAI_CAI_SHEN_DIALOG);

  await hall.tap('LuckyTurntableButton');
  for (let draw = 1; draw <= 5; draw++) await hall.gainOf('Spin');
  await hall.tap('Spin');
  expect([
    hall.asked(CmdType.ACQ_LUCKY_TURNTABLE_DATA),
    hall.asked(CmdType.GET_FIRST_RECHARGE_GIFT_DATA),
  ]).toEqual([5, 1]);
  saveForTomorrow(hall.who, PiggySlot.WINS, 700);
  saveForTomorrow(hall.who, PiggySlot.ROUNDS, 3000);

  await close(hall, UIEnum.HALL_FIRST_RECHARGE_GIFT_DIALOG);
  await close(hall, UIEnum.HALL_LUCKY_TURNTABLE_DIALOG);

  // Day 2, on the same page: the limits are new, and the piggy bank opens. Midnight comes over the check-in.
  hall.app.host.pass(DAY);
  await skipWeek();
  expect(await hall.gainOf('FreeJinDou')).toBe(50_000);
  await hall.tap('LuckyTurntableButton');
  expect(texts()).toContain('5');
  await close(hall, UIEnum.HALL_LUCKY_TURNTABLE_DIALOG);
  saveForTomorrow(hall.who, PiggySlot.ROUNDS, 1000);
  await hall.tap('PiggyBankBtn');
  expect(texts()).toEqual(expect.arrayContaining(['700', '3000', '1000', '明日可领']));
  expect(await hall.gainOf('Gain1')).toBe(700);
  expect([seen('Gain1'), seen('Gain3')]).toEqual([undefined, undefined]);
  await close(hall, UIEnum.PIGGY_BANK_DIALOG);

  await openInHub(hall, 'HubCheckIn');
  expect(checkIns()).toBe('x!-----');
  hall.app.host.pass(DAY);
  await expectPaid(100_000, 'Day2', 'CheckInNormal');
  expect(checkIns()).toBe('x-x----');
  await leaveHub(hall, UIEnum.CHECK_IN_DIALOG);

  // Day 3: what was left in the piggy bank is still there. A new start opens the week, and midnight comes over it.
  await skipWeek();
  await hall.tap('PiggyBankBtn');
  expect([seen('Gain1'), await hall.gainOf('Gain2')]).toEqual([undefined, 4000]);
  await close(hall, UIEnum.PIGGY_BANK_DIALOG);
  await comeBack(0);
  expect([dialogs(), newcomerDays()]).toEqual([[WEEK_DIALOG], 'x?-----']);
  await expectPaid(500_000, 'NewDay2', 'Resign2');
  hall.app.host.pass(DAY);
  expect(await hall.gainOf('NewCheckInVideo')).toBe(0);
  await skipWeek();

  // Day 4: a missed day is worth the same without the switch, and closing the dialog takes the day.
  await hall.tap('NewCheckIn');
  expect([newcomerDays(), texts().includes('4天')]).toEqual(['xx?----', true]);
  await hall.tap('Choice');
  await expectPaid(750_000, 'NewDay3', 'Resign3');
  await expectPaid(200_000, 'NewDay4', 'CloseButton', WEEK_DIALOG);
  expect(seen(WEEK_DIALOG)).toBeUndefined();

  // Day 5, still on the same page: yesterday's answer must not come back with the dialog.
  hall.app.host.pass(DAY);
  await hall.tap('NewCheckIn');
  await expectPaid(1_250_000, 'NewDay5', 'NewCheckInVideo');

  // Day 7, after a day away: the god's level rises with the tenth bow.
  await comeBack(2);
  expect([newcomerDays(), texts().includes('1天')]).toEqual(['xxxxx?-', true]);
  await hall.tap('Choice');
  await expectPaid(350_000, 'NewDay7', 'NewCheckInNormal');
  await close(hall, WEEK_DIALOG);
  await openInHub(hall, 'HubCheckIn');
  expect(checkIns()).toBe('x-x---!');
  await expectPaid(225_000, 'Day7', 'CloseButton', UIEnum.CHECK_IN_DIALOG);
  await hall.tap('HubWealthGod');
  await hall.tap('Choice');
  for (let bow = 6; bow <= 10; bow++) {
    expect(await hall.gainOf('BowSingle')).toBe(20_000);
    hall.app.host.pass(5 * MINUTE);
    await hall.app.run(0.1);
  }
  expect(texts()).toEqual(expect.arrayContaining(['0/10', '40000金豆x2', '60000金豆x2']));

  // Day 8: the week is over, and the check-in begins anew.
  await comeBack(1);
  expect([seen('NewCheckIn'), dialogs()]).toEqual([undefined, [UIEnum.CHECK_IN_DIALOG]]);
  expect(checkIns()).toBe('!------');
  expect(hall.app.errors).toEqual([]);
});

describe.each(Object.entries(claims))('%s pays once', (_, { code, open, button, beans }) => {
  async function ready(): Promise<Hall> {
    const hall = await inHall({ money: 10_000 });
    await open(hall);
    await hall.app.run(1);
    return hall;
  }

  async function expectPaidOnce(hall: Hall): Promise<void> {
    await hall.takeAll(8);
    expect([hall.account.money, appContext.userHelper.money]).toEqual([10_000 + beans, 10_000 + beans]);
    expect(hall.server.grants.waitingFor(hall.account)).toEqual([]);
    expect(hall.app.errors).toEqual([]);
  }

  it('when it is pressed twice, and the second press gets past the mask', async () => {
    const hall = await ready();
    appContext.uiMgr.showLoading = () => {};
    press(button);
    press(button);
    await expectPaidOnce(hall);
  });

  it('when its answer is lost', async () => {
    const hall = await ready();
    cutAt(hall.server, code, 'answer');
    press(button);
    await expectPaidOnce(hall);
  });

  it('when its request is lost and the player tries again', async () => {
    const hall = await ready();
    cutAt(hall.server, code, 'request');
    press(button);
    // Some claims are repeated without the player.
    if ((await hall.takeAll(12)) === 0) {
      if (!seen(button)) await open(hall);
      await hall.app.run(1);
      press(button);
    }
    await expectPaidOnce(hall);
  });
});
