import { describe, expect, it, vi } from 'vitest';
import { DAY, type SteppedScheduler } from '../../server/clock';
import { openRoom } from '../../server/friends/testing';
import { ruin } from '../../server/room/testing';
import { settle } from '../../server/roundBonus/testing';
import { SceneEnum } from '../../src/core/enums/SceneEnum';
import { ServerGameState } from '../../src/core/enums/ServerGameState';
import { scenes } from '../../src/engine';
import { CmdType } from '../../src/net/CmdType';
import { startSettings } from '../startSettings';
import { afterWelcome, comeBackWith, dialogs, leaveTable } from './afterWelcome';
import { beansOn } from './beansOn';
import { reads, seen } from './finger';
import { choose } from './goBroke';
import { inHall } from './inHall';
import { startTogether } from './startTogether';

const GIFT = 'NewComerGiftDialog';
const WEEK = 'NewcomersLimitLuxuryGiftDialog';
const FEEDBACK = 'HallBankruptcyFeedbackDialog';

it('a new player is greeted with the gift, which pays what it shows, leads to a table and is not offered again', async () => {
  const hall = await inHall(startSettings());
  expect(dialogs()).toEqual([GIFT]);
  const shown = beansOn(GIFT);
  expect(await hall.gainOf('TakeGift')).toBe(shown);
  expect(scenes.current).toBe(SceneEnum.ROOM);
  hall.server.rooms.standUp(hall.account);
  await inHall({}, hall);
  expect(dialogs()).toEqual([]);
});

describe('a newcomer who comes by an invitation', () => {
  /** At the friend's table, after a round there. Fetching the table takes so many seconds. */
  async function invited(secondsToLoad = 0) {
    const together = await startTogether(startSettings());
    const { app, server } = together;
    const time = { step: (ms: number) => app.host.pass(ms) } as SteppedScheduler;
    const { inviteCode } = openRoom({ server, time });
    Object.assign(appContext.sdk.getPlatformTempData() ?? {}, {
      inviteCode: String(inviteCode),
      timestamp: 1,
    });
    const { preload } = scenes;
    vi.spyOn(scenes, 'preload').mockImplementation((name, ...rest) => {
      const delay = name === SceneEnum.ROOM ? 1000 * secondsToLoad : 0;
      app.host.setTimer(() => preload.call(scenes, name, ...rest), delay);
    });
    expect(await app.run(20 + secondsToLoad, reads(String(inviteCode)))).toBe(true);
    vi.mocked(scenes.preload).mockRestore();
    const account = server.accounts.find(appContext.userHelper.myUserName ?? '');
    if (!account) throw new Error('the player has no account');
    expect(server.log.filter(({ code }) => code === CmdType.NEW_USER_ACQ_AWARD_TASK)).toEqual([]);
    settle({ server, account }, { isForBeans: false });
    return together;
  }

  it.each([0, 12])('gets the gift back in the hall, when the table took %i s to load', async (seconds) => {
    await leaveTable(await invited(seconds));
    expect(dialogs()).toEqual([GIFT]);
  });

  it('is offered the gift on a later day too, until it is taken', async () => {
    const first = await invited();
    await leaveTable(first);
    first.app.host.pass(DAY);
    const hall = await inHall({}, first);
    expect(dialogs()).toEqual([WEEK]);
    await hall.tap('CloseButton', WEEK);
    await hall.tap('ReceiveButton');
    await hall.app.run(1);
    expect(dialogs()).toEqual([GIFT]);
    await inHall({}, hall);
    expect(dialogs()).toEqual([GIFT]);
  });
});

it('who has gone broke finds the feedback in the hall, until it is claimed', async () => {
  const hall = await comeBackWith(ruin.money, await afterWelcome({ bots: ruin.bots }));
  const { app, server, account } = hall;
  expect(dialogs()).toEqual([]);
  server.settings.round = structuredClone(ruin.round);
  account.cards = {};
  await hall.tap('QuickStart');
  await app.run(40, () => globalThis.gameContext?.gameDataHelper.getGameState() === ServerGameState.CHU_PAI);
  appContext.networkManager.send(appContext.cmdBuilder.createPlayCard(28));
  expect(await app.run(20, () => Boolean(seen('RoomReliefDialog')))).toBe(true);
  appContext.networkManager.send(appContext.cmdBuilder.createGiveUp());
  await app.run(1);
  await leaveTable(hall);
  expect(dialogs()).toEqual([FEEDBACK]);

  const later = await inHall({}, hall);
  expect(dialogs()).toEqual([FEEDBACK]);
  const shown = beansOn(FEEDBACK);
  expect(await later.gainOf('FeedbackReceive')).toBe(shown);
  await inHall({}, later);
  expect(dialogs()).toEqual([]);
});

describe('tag B offers no relief that it would refuse', () => {
  it('after a round, to a player who can play on', async () => {
    const hall = await inHall({
      ...startSettings({ USER_TAG: 'B', BEANS: '10000', SPEED: '50' }),
      bots: 'idle',
      popUps: { hallPanelPopUIQueue: null },
    });
    await hall.tap('QuickStart');
    await hall.app.run(600, () => Boolean(seen('NextRound')), 0.1);
    await hall.app.run(5);
    expect(hall.asked(CmdType.GET_BONUS_INFO)).toBe(1);
    expect(dialogs()).not.toContain('RoomReliefDialog');
  });

  it('in the hall, to a player whom the check-in has just helped', async () => {
    const firstLogin = { hightConfig: ['check_in', 'benefit_dialog'] };
    const hall = await inHall({
      ...startSettings({ USER_TAG: 'B', BEANS: '100' }),
      popUps: { hallPanelPopUIQueue: { hightJinDou: -1, firstLogin } },
    });
    await choose(hall, WEEK, 'CloseButton');
    await choose(hall, 'AcquireUnreceivedPropsDialog', 'ReceiveButton');
    await hall.app.run(3);
    expect(dialogs()).toEqual([]);
  });
});
