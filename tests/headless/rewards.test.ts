/*
 * Follows rewards from the server to the player's purse, with the client and the server running
 * together in the test. A grant is stored for the account, the client shows it in a dialog, and
 * the receive button takes the goods. The tests compare three things: what the dialog says, what
 * the client believes the purse to hold, and what the server's account holds. Entering the hall
 * again with an earlier result stands for a reload, and the helper for free beans covers the
 * rewards that the client must claim first.
 */
import { describe, expect, it } from 'vitest';
import { beans, diamonds, vipExp } from '../../server/rewards/goods';
import { BonusCode } from '../../src/core/enums/BonusCode';
import { UnreceivedPropType } from '../../src/core/enums/UnreceivedPropType';
import { CmdType } from '../../src/net/CmdType';
import { LoginCmdType } from '../../src/net/LoginCmdType';
import propTable from '../../src/resources/config/PropConfig.json';
import { cutAt } from './cutAt';
import { press, reads, seen, texts } from './finger';
import { startTogether } from './startTogether';

type Together = Awaited<ReturnType<typeof startTogether>>;

const FREE_BEANS = 50_000;
const isShown = () => Boolean(seen('ReceiveButton'));

/**
 * Starts the client, or restarts it when an earlier result is given, and waits for the hall's
 * quick start button. The server's account is then looked up by the name that the client knows,
 * which lets a test compare both sides.
 */
async function enterHall(before?: Together) {
  const together = await startTogether({ money: 1000, diamonds: 0 }, before);
  expect(await together.app.run(20, () => Boolean(seen('QuickStart')))).toBe(true);
  await together.app.run(1);
  const account = together.server.accounts.find(appContext.userHelper.myUserName ?? '');
  if (!account) throw new Error('the player has no account');
  return { ...together, account };
}

/** Takes every reward that is shown, until none has come for a while. */
async function takeAll({ app }: Pick<Together, 'app'>): Promise<number> {
  let taken = 0;
  // Ends after 8 seconds without a dialog. Inside the loop the old dialog has to vanish first; one
  // that is still there after 7 seconds would be pressed and counted again.
  while (await app.run(8, isShown)) {
    press('ReceiveButton');
    taken++;
    await app.run(7, () => !isShown());
  }
  return taken;
}

/**
 * Asks for the state of the reward point first and gives the answer a second to arrive, and then
 * claims it.
 */
async function claimFreeBeans({ app }: Pick<Together, 'app'>): Promise<() => number> {
  let calls = 0;
  appContext.networkManager.send(appContext.cmdBuilder.createGetBonusInfo([BonusCode.FREE_JIN_DOU]));
  await app.run(1);
  appContext.bonusInfoHelper.acquireBonusInfoAaward(BonusCode.FREE_JIN_DOU, () => calls++);
  // A function and not a number: the callback can come after this helper has returned, so the
  // caller reads the count once the dialogs are through.
  return () => calls;
}

it('a granted reward is shown, flies to the purse and is there after a reload', async () => {
  const hall = await enterHall();
  // The two lots of beans are shown as one, x5200, and bring the purse from 1000 to 6200.
  hall.server.grants.give(hall.account, [beans(5000), beans(200), diamonds(3)]);
  const again = await enterHall(hall);
  expect(await again.app.run(3, isShown)).toBe(true);
  await again.app.run(1);
  expect(texts()).toEqual(expect.arrayContaining(['恭喜获得', '金豆', 'x5200', '钻石', 'x3']));
  const pictureOf = (name: string) => appContext.spriteManager.getSpriteFrameByName(name);
  // Collects the entries without a picture instead of counting them, so that a failure names them.
  const withoutPicture = propTable.propConfigData.filter(
    ({ code, image }) => code < 3000 && !pictureOf(image),
  );
  expect(withoutPicture).toEqual([]);
  press('ReceiveButton');
  // The second press comes before the server could answer the first. The log below must still hold
  // a single request for the goods.
  press('ReceiveButton');
  expect(await again.app.run(2, () => !isShown())).toBe(true);
  expect(await again.app.run(1, () => Boolean(seen('Effects')?.children.length))).toBe(true);
  expect([again.account.money, appContext.userHelper.money]).toEqual([6200, 6200]);
  expect(again.server.log.filter(({ code }) => code === CmdType.ACQ_UNRECEIVED_PROPS)).toHaveLength(1);

  // Another reload finds nothing left to take, so the goods can't be paid out twice.
  const later = await enterHall(again);
  expect(await takeAll(later)).toBe(0);
  expect(reads('6200')()).toBe(true);
  expect(later.app.errors).toEqual([]);
});

it('a reward without beans sends none to the purse', async () => {
  const hall = await enterHall();
  hall.server.grants.give(hall.account, [diamonds(3), vipExp(5)]);
  const { app } = await enterHall(hall);
  expect(await app.run(3, isShown)).toBe(true);
  await app.run(1);
  press('ReceiveButton');
  expect(await app.run(2, () => !isShown())).toBe(true);
  // The whole second must pass without an effect. The test above sees one within the same time
  // when beans are among the goods.
  expect(await app.run(1, () => Boolean(seen('Effects')?.children.length))).toBe(false);
});

// Four cases in all. A lost request has not reached the server and must be sent again; after a
// lost answer the server has already paid, and a repeat must not pay once more.
describe.each(['request', 'answer'] as const)('when the link breaks and the %s is lost', (moment) => {
  it.each([
    ['the claim of a reward', CmdType.ACQ_BONUS_AWARD],
    ['the taking of the goods', CmdType.ACQ_UNRECEIVED_PROPS],
  ])('%s pays once', async (_, code) => {
    const hall = await enterHall();
    cutAt(hall.server, code, moment);
    const calls = await claimFreeBeans(hall);
    // The number of dialogs is left open here. What has to be exact is the callback, the money and
    // the server's count for the day.
    expect(await takeAll(hall)).toBeGreaterThan(0);
    expect(calls()).toBe(1);
    expect(hall.account.money).toBe(1000 + FREE_BEANS);
    expect(appContext.userHelper.money).toBe(hall.account.money);
    // More than one login shows that the link really broke. Without this check the test would also
    // pass if the cut had no effect.
    const logins = hall.server.log.filter(({ code }) => code === LoginCmdType.HALL_LOGIN);
    expect(logins.length).toBeGreaterThan(1);
    expect(hall.server.dayCounts.get(hall.account, `bonus ${BonusCode.FREE_JIN_DOU}`)).toBe(1);
  });
});

it('a reward point is claimed as often as the server allows', async () => {
  const hall = await enterHall();
  for (let i = 0; i < 5; i++) {
    const calls = await claimFreeBeans(hall);
    expect([await takeAll(hall), calls()]).toEqual([1, 1]);
  }
  // The sixth claim of the day. It brings a notice but neither a callback nor money, so the purse
  // stays at 1000 + 5 x 50,000 = 251,000.
  const refused = await claimFreeBeans(hall);
  expect(await hall.app.run(1, reads('今日次数用尽，请明天再来~'))).toBe(true);
  expect([refused(), hall.account.money]).toEqual([0, 1000 + 5 * FREE_BEANS]);
});

describe('waiting rewards', () => {
  it('come one at a time, the newest first, and each once', async () => {
    const { app, server, account } = await enterHall();
    const grants = [1, 2, 3].map((count) => server.grants.give(account, [diamonds(count)]));
    const shown: string[] = [];
    const { queueDialogHelper } = appContext;
    // The first grant opens at once and the others wait, which is why x1 comes before x3 and x2.
    // The third and the first are listed twice but shown once, and the diamonds add up to 1 + 2 +
    // 3 = 6.
    queueDialogHelper.showAcqUnreceivedDialogByList([...grants, grants[2], grants[0]]);
    while (await app.run(3, isShown)) {
      shown.push(texts().find((text) => /^x\d$/.test(text)) ?? '');
      press('ReceiveButton');
      await app.run(3, () => !isShown());
    }
    expect(shown).toEqual(['x1', 'x3', 'x2']);
    expect(account.secondMoney).toBe(6);
  });

  it('go on after a dialog that was closed by a new panel', async () => {
    const { app, server, account } = await enterHall();
    const first = server.grants.give(account, [diamonds(1)]);
    appContext.queueDialogHelper.showAcqUnreceivedDialog(first);
    expect(await app.run(3, isShown)).toBe(true);
    // Closes the dialog without its button. The queue must notice that too, or the next reward
    // would wait for a dialog that is gone.
    appContext.uiMgr.clearDialog();
    await app.run(1);
    appContext.queueDialogHelper.showAcqUnreceivedDialog(server.grants.give(account, [diamonds(2)]));
    expect(await app.run(3, isShown)).toBe(true);
    expect(texts()).toContain('x2');
  });

  it('are opened first when they are gifts, and skipped when that fails', async () => {
    const hall = await enterHall();
    const { server, account } = hall;
    const gift = server.grants.give(account, [diamonds(8)], UnreceivedPropType.BANKRUPTCY_GIFT);
    // A copy with an id that the server didn't hand out, so it can't be opened. It must neither
    // show a dialog nor block the queue: one is taken, with 8 diamonds.
    const gone = { ...gift, id: 'gone' };
    appContext.queueDialogHelper.showAcqUnreceivedDialogByList([gift, gone]);
    expect([await takeAll(hall), account.secondMoney]).toEqual([1, 8]);
  });
});
