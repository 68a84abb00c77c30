/** What opens by itself waits until nothing else is open. */
import { describe, expect, it } from 'vitest';
import type { TestSettings } from '../../server/testing';
import { UserPopConfigContainer } from '../../src/core/config/remote/UserPopConfigContainer';
import { CmdType } from '../../src/net/CmdType';
import { startSettings } from '../startSettings';
import { afterWelcome, comeBackWith, dialogs } from './afterWelcome';
import { cutAt } from './cutAt';
import { hold, press, seen } from './finger';
import { choose, goBroke, isOpen } from './goBroke';
import { startTogether } from './startTogether';

const BIG = 'RankSettlementDialog';
const REWARD = 'AcquireUnreceivedPropsDialog';

describe('the offers of a settlement', () => {
  /** The result has just come up, and an offer is due in five seconds. */
  async function atSettlement(settings: TestSettings = {}) {
    // The given settings are spread last, so a case can replace these defaults as well as add to
    // them.
    const hall = await comeBackWith(
      300_000,
      await afterWelcome({ speed: 50, matchSeconds: 150, ...settings }),
    );
    await hall.tap('QuickStart');
    expect(await hall.app.run(600, () => Boolean(seen('NextRound')), 0.1)).toBe(true);
    await hall.app.run(1);
    expect(dialogs()).toEqual([BIG]);
    return hall;
  }

  // Either offer will do, so the cases do not depend on which one is chosen.
  const OFFER = /GameWithoutLosing|CompleteVictory/;

  it('wait until what Detail has opened is closed', async () => {
    const { app } = await atSettlement();
    press('Detail', BIG);
    // Six seconds go past the moment at which the offer is due, so its absence shows that it is
    // held back and not merely still to come.
    await app.run(6);
    expect(dialogs()).toEqual([BIG, 'RoundRecordInSettleDialog']);
    press('CloseButton', dialogs()[1]);
    await app.run(3);
    expect(dialogs()).toEqual([BIG, expect.stringMatching(OFFER)]);
  });

  it('wait until the finger has left the table behind it', async () => {
    const { app } = await atSettlement();
    // The finger stays down until the returned function is called, here well after the offer was
    // due.
    const lift = hold('LookAtTable');
    await app.run(6);
    expect(dialogs()).toEqual([BIG]);
    lift();
    await app.run(5);
    expect(dialogs()).toHaveLength(2);
  });

  // The second column only completes the title. The third is the test for having arrived: the
  // settlement is gone, or the reminder lies on top of it.
  it.each([
    ['NextRound', 'a table', () => !dialogs().includes(BIG)],
    ['ReturnHall', 'the reminder', () => dialogs()[1] === 'RoundTaskClearDialog'],
  ])('come at a press of %s, which then leads to %s', async (button, _, isThere) => {
    const { app, asked } = await atSettlement();
    press(button, BIG);
    // The second press must neither open another offer nor lead to a second request later on.
    press(button, BIG);
    await app.run(1);
    expect(dialogs()).toEqual([BIG, expect.stringMatching(OFFER)]);
    // With the offer left open for twenty seconds, no request may go out: moving on waits for it
    // to be closed, not for a time.
    await app.run(20);
    expect(asked(CmdType.ONE_MORE_ROUND)).toBe(0);
    press('CloseBtn', dialogs()[1]);
    expect(await app.run(2, isThere)).toBe(true);
    // Three more seconds give a surplus request time to show up. NextRound must have sent exactly
    // one, ReturnHall none.
    await app.run(3);
    expect([asked(CmdType.ONE_MORE_ROUND), app.errors]).toEqual([button === 'NextRound' ? 1 : 0, []]);
  });

  it('keep nobody who wants to go on, though no question of the settlement is answered', async () => {
    // The const assertion keeps the literal type 'silent', which would otherwise widen to string.
    const silent = { how: 'silent' } as const;
    const { GET_BANKRUPTCY_COMPENSATION_BONUS, GET_PIGGY_BANK_INFO } = CmdType;
    const { app } = await atSettlement({
      fail: { [GET_BANKRUPTCY_COMPENSATION_BONUS]: silent, [GET_PIGGY_BANK_INFO]: silent },
    });
    press('NextRound');
    expect(await app.run(3, () => !dialogs().includes(BIG))).toBe(true);
  });

  it('end with the request for the next round, however long that takes', async () => {
    const { app, server } = await atSettlement();
    press('NextRound');
    await app.run(1);
    // The cut has to be in place before the offer is closed, because closing it is what sends the
    // request for the next round.
    cutAt(server, CmdType.ONE_MORE_ROUND, 'request');
    press('CloseBtn', dialogs()[1]);
    await app.run(6);
    expect(dialogs()).toEqual([BIG]);
    // The request is still without effect, yet the settlement must take another press and lead to
    // the hall's reminder.
    press('ReturnHall');
    expect(await app.run(1, () => dialogs()[1] === 'RoundTaskClearDialog')).toBe(true);
  });
});

it('a reward that is open when the round ends is shown again with the settlement, and no help is offered', async () => {
  const broke = await goBroke({
    ...startSettings(),
    popUps: { smallSettlement: [], hallPanelPopUIQueue: null },
  });
  const { app, account, round } = broke;
  appContext.networkManager.send(appContext.cmdBuilder.createGiveUp());
  await choose(broke, 'RankSmallSettlementDialog', 'OneMoreRoundButton');
  await choose(broke, 'BenefitDialog', 'ReceiveBtn_Normal');
  expect(await app.run(5, isOpen(REWARD))).toBe(true);
  expect(dialogs()).toEqual(['RankSmallSettlementDialog', REWARD]);

  // Emptying the wall in place leaves nothing to draw, which brings the round to its end while the
  // reward is still open.
  round()?.wall.splice(0);
  expect(await app.run(60, isOpen(BIG))).toBe(true);
  await app.run(5);
  expect(dialogs()).toEqual([BIG, REWARD]);
  press('ReceiveButton');
  await app.run(1);
  expect(account.money).toBe(20_000);
});

it('a welcome gift that comes late on a bad line waits until the player has closed the settings', async () => {
  const { app } = await startTogether(startSettings());
  const { configMgr } = appContext;
  const { getConfig } = configMgr;
  const isLate = (kind: unknown) => kind === UserPopConfigContainer;
  // Only the one kind of config is answered with null, as if it had not arrived; requests for
  // other kinds go through.
  configMgr.getConfig = (kind) => (isLate(kind) ? null : getConfig.call(configMgr, kind)) as never;
  expect(await app.run(20, () => Boolean(seen('QuickStart')))).toBe(true);
  await app.run(1);
  press('Setting');
  await app.run(1);
  // The config becomes available only once the settings are open. Restored earlier, the gift could
  // open first and the wait would not be tested.
  configMgr.getConfig = getConfig;
  await app.run(5);
  expect(dialogs()).toEqual(['SettingDialog']);
  press('CloseButton', 'SettingDialog');
  await app.run(1);
  expect(dialogs()).toEqual(['NewComerGiftDialog']);
});
