import { expect, it } from 'vitest';
import type { BotOrders } from '../../server/room/botOrders';
import type { ArrangedRound } from '../../server/room/round/deal';
import { balanceOf } from '../../server/room/round/payments';
import { settlementLine } from '../../server/room/testing';
import { viewOf } from '../../server/room/view';
import { PropCodeEnum } from '../../src/core/enums/PropCodeEnum';
import { SceneEnum } from '../../src/core/enums/SceneEnum';
import { ServerGameState } from '../../src/core/enums/ServerGameState';
import { RoomUtil } from '../../src/core/room/RoomUtil';
import { StringExtension } from '../../src/core/util/StringExtension';
import { root, scenes } from '../../src/engine';
import type { RoomCmd } from '../../src/net/messages';
import { SettlementDialog } from '../../src/roundend/settlement/SettlementDialog';
import { hold, press, seen, texts } from './finger';
import { choose } from './goBroke';
import { startTogether } from './startTogether';

type Together = Awaited<ReturnType<typeof startTogether>>;

/** Sits the player down in seat 1 of a new table. */
async function sitDown(round?: ArrangedRound, bots: BotOrders = 'idle'): Promise<Together> {
  const cards = { [PropCodeEnum.SHIELD_CARD]: 0 };
  const together = await startTogether({ turnSeconds: 1, money: 400_000, cards, round, bots });
  const { app } = together;
  await app.run(20, () => scenes.current === SceneEnum.HALL);
  RoomUtil.quickStart();
  await app.run(20, () => scenes.current === SceneEnum.ROOM);
  return together;
}

async function playRound(round: ArrangedRound, bots?: BotOrders): Promise<Together> {
  const together = await sitDown(round, bots);
  await untilSettled(together);
  return together;
}

function roundOf({ server }: Together) {
  const account = server.accounts.find(appContext.userHelper.myUserName ?? '');
  return account && server.rooms.tableOf(account)?.round;
}

/** Waits for the first turn. Few tiles are left in the wall then, so that the round is a short one. */
async function shorten(together: Together): Promise<void> {
  const { ROUNDING } = ServerGameState;
  expect(await together.app.run(30, () => gameContext.gameDataHelper.getGameState() === ROUNDING)).toBe(true);
  roundOf(together)?.wall.splice(0, 50);
}

/** Takes every win that is offered. */
async function untilSettled(together: Together): Promise<void> {
  await shorten(together);
  const isSettled = () => {
    if (seen('Hu')) press('Hu');
    return Boolean(seen('SettlementDialog'));
  };
  expect(await together.app.run(300, isSettled)).toBe(true);
  await together.app.run(1);
}

/** What the settlement tells of the result, the beans of each seat, and the big winners. */
function shown() {
  const { winOrLoserSprite, labelList, daYingJiaList } = (
    root.getComponentsInChildren(SettlementDialog)[0] as SettlementDialog
  ).changeCoin;
  return {
    result: winOrLoserSprite.frame?.name,
    beans: labelList.map(({ string }) => string),
    champions: daYingJiaList.map(({ active }) => active),
  };
}

/** The same as the server counts it: the wins alone. */
function counted(together: Together) {
  const round = roundOf(together);
  const wins = round?.events.filter(({ worth }) => worth) ?? [];
  const beans = [1, 2, 3, 4].map((seat) => balanceOf(wins, seat));
  const most = Math.max(...beans);
  return {
    beans: beans.map((sum) => `${sum < 0 ? '' : '+'}${StringExtension.getCnSimpleNumber(sum)}`),
    champions: beans.map((sum) => sum > 0 && sum === most),
  };
}

/** The line below the hand adds up to what the server has counted for the last win of the seat. */
function expectLineOf(together: Together, seat: number) {
  const round = roundOf(together);
  const record = round && viewOf(round, seat, 0).seat[seat - 1].eventRecord.at(-1);
  const { text, sum } = settlementLine(record as RoomCmd.EventRecord);
  expect(texts()).toContain(text);
  expect(sum).toBe(round?.events.filter((event) => event.worth && event.seat === seat).at(-1)?.hua);
}

it('a won round is shown as the server counts it, and the next one starts from here', async () => {
  const together = await playRound({
    seed: 3,
    banker: 1,
    hands: { 1: [61, 62, 51, 11, 12, 13, 14, 15, 16, 17, 18, 19, 22, 22, 22, 35, 35] },
  });
  const { app } = together;
  expect(shown()).toEqual({ result: 'result/win', ...counted(together) });
  expectLineOf(together, 1);

  press('NextRound');
  expect(await app.run(3, () => !seen('SettlementDialog'))).toBe(true);
  await untilSettled(together);
  press('ReturnHall');
  await choose(together, 'RoundTaskClearDialog', 'LeaveButton');
  expect(await app.run(10, () => Boolean(seen('HallPanel')))).toBe(true);
  expect(seen('SettlementDialog')).toBeUndefined();
  expect(app.errors).toEqual([]);
}, 60_000);

it("a lost round shows the winner's hand, and the table for as long as a finger wants to see it", async () => {
  const together = await playRound(
    {
      seed: 3,
      banker: 1,
      hands: {
        1: [11, 11, 14, 14, 17, 17, 21, 27, 29, 31, 31, 36, 39, 38],
        2: [61, 62, 51, 51, 23, 23, 23, 11, 12, 13, 24, 25, 26, 33, 34, 35, 38],
      },
    },
    { 2: ['hu', 'idle'], 3: ['idle'], 4: ['idle'] },
  );
  expect(shown()).toEqual({ result: 'result/lose', ...counted(together) });
  expect(shown().beans[0]).toMatch(/^-/);
  expectLineOf(together, 2);

  const settled = shown();
  const lift = hold('LookAtTable');
  expect([seen('Content'), seen('Shade')]).toEqual([undefined, undefined]);
  lift();
  expect(seen('NextRound')).toBeDefined();
  expect(shown()).toEqual(settled);
}, 60_000);

it('a round without a winner has no winners', async () => {
  await playRound({
    seed: 3,
    hands: { 1: [11, 14, 17, 22, 25, 28, 33, 36, 39, 12, 18, 24, 31] },
  });
  expect(shown()).toEqual({
    result: 'result/draw',
    beans: ['+0', '+0', '+0', '+0'],
    champions: [false, false, false, false],
  });
  expect(texts().join()).not.toContain('成牌');
}, 60_000);

it('a round that ends while the link is cut is settled on return, and followed by the next one', async () => {
  const together = await sitDown();
  const { app, server } = together;
  await shorten(together);
  await app.run(300, () => roundOf(together)?.state === ServerGameState.ROUND_END);
  const { openSocket } = appContext.networkManager;
  appContext.networkManager.openSocket = (url) => {
    const socket = openSocket(url);
    socket.close();
    return socket;
  };
  server.crash();
  await app.run(3);
  expect(seen('SettlementDialog')).toBeUndefined();
  appContext.networkManager.openSocket = openSocket;

  expect(await app.run(10, () => Boolean(seen('SettlementDialog')))).toBe(true);
  await app.run(1);
  press('NextRound');
  expect(await app.run(3, () => !seen('SettlementDialog'))).toBe(true);
  await shorten(together);
  expect(app.errors).toEqual([]);
}, 60_000);
