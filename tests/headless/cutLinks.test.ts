/*
 * Breaks the link between client and server at chosen moments and checks that the client comes
 * back to what the server holds. atTable starts both with idle bots and an arranged round, and
 * playUntil discards for the player until a condition holds. server.crash breaks the link at once,
 * while cutAt waits for a certain request or its answer. The tests then compare the table and
 * panel shown with those held by the server, or count how often something was shown.
 */
import { expect, it, vi } from 'vitest';
import type { ArrangedRound } from '../../server/room/round/deal';
import { AnimationState } from '../../src/core/enums/AnimationState';
import { OperateEnum } from '../../src/core/enums/OperateEnum';
import { SceneEnum } from '../../src/core/enums/SceneEnum';
import { ServerGameState } from '../../src/core/enums/ServerGameState';
import { RoomUtil } from '../../src/core/room/RoomUtil';
import { opacityOf, scenes } from '../../src/engine';
import { CmdType } from '../../src/net/CmdType';
import { LoginCmdType } from '../../src/net/LoginCmdType';
import { PushChongChuJiangHuInfoHandler } from '../../src/roundend/revive/PushChongChuJiangHuInfoHandler';
import { tapTile } from '../../src/table/cards/testing';
import { startSettings } from '../startSettings';
import { cutAt } from './cutAt';
import { press, seen } from './finger';
import { isOpen } from './goBroke';
import { inHall } from './inHall';
import { heldPanel, shownPanel } from './shownPanel';
import { heldTable, shownTable } from './shownTable';
import { startTogether } from './startTogether';

const { FA_PAI, ROUNDING, CHU_PAI, ROUND_END, BETWEEN_ROUND } = ServerGameState;

/** The player draws two flowers at their second turn, and can claim a tile soon after. */
const round: ArrangedRound = {
  seed: 7,
  banker: 1,
  hands: { 1: [11, 12, 13, 14, 15, 16, 17, 18, 19, 21, 21, 22, 28, 39] },
  wall: [31, 32, 33, 61, 52, 35, 21, 34],
};

const state = () => gameContext.gameDataHelper.getGameState();
const gate = () => gameContext.animationStateMgr.animationState;
const own = () => gameContext.gameDataHelper.getMineSeatData();
/**
 * False also while there is no seat yet, so it can be asked at any time of the deal.
 */
const canClaim = () => own()?.operateList.some(({ type }) => type === OperateEnum.PENG) ?? false;

/**
 * Does nothing unless it is the player's turn to discard, so it may be called over and over while
 * time runs. It plays the tile at the end of the hand.
 */
function discard(): void {
  const tile = own()?.handCards.at(-1);
  if (state() !== CHU_PAI || !gameContext.gameDataHelper.isPlayerGamingTurn() || !tile) return;
  appContext.networkManager.send(appContext.cmdBuilder.createPlayCard(tile));
}

const isSettled = isOpen('RankSettlementDialog');

/**
 * The idle bots leave the course of the round to the arranged tiles and to the player. held looks
 * the round up again at each call, because a new round is a new object.
 */
async function atTable() {
  const together = await startTogether({ ...startSettings(), bots: 'idle', round });
  const { app, server } = together;
  await app.run(20, isOpen('QuickStart'));
  await app.run(1);
  RoomUtil.quickStart();
  await app.run(20, () => scenes.current === SceneEnum.ROOM);

  /** The player discards what is drawn. */
  const playUntil = (isNow: () => boolean) =>
    app.run(200, () => {
      discard();
      return isNow();
    });
  return { ...together, playUntil, held: () => [...server.rooms.tables][0]?.round };
}

it('a link that breaks leads back to what the server holds, whatever the table was showing', async () => {
  const { app, server, playUntil } = await atTable();
  // Both sides are compared as text, so nested lists count as equal when their contents are.
  const isWhole = () =>
    String([shownTable(), shownPanel()]) === String([heldTable(server), heldPanel(server)]);
  // In the order in which they come up in a single round: the loop plays on from one break to the
  // next and never starts over.
  const moments = [
    { name: 'the deal', isNow: () => state() === FA_PAI, isBack: isWhole },
    { name: 'own flowers', isNow: () => gate() === AnimationState.BU_HUA, isBack: isWhole },
    { name: 'an offer', isNow: canClaim, isBack: () => isWhole() && Boolean(seen('Peng', 'Offers')) },
    { name: "another seat's flowers", isNow: () => gate() === AnimationState.OTHER_BU_HUA, isBack: isWhole },
    { name: 'a drawn round', isNow: () => state() === ROUND_END, isBack: isSettled },
    { name: 'the settlement', isNow: isSettled, isBack: isSettled },
  ];
  for (const { name, isNow, isBack } of moments) {
    expect(await playUntil(isNow), name).toBe(true);
    server.crash();
    // Without this second, isBack could be true of the picture that was there before the break,
    // and would prove nothing.
    await app.run(1);
    expect(await app.run(5, isBack), name).toBe(true);
  }
  press('NextRound');
  expect(await app.run(15, () => state() === ROUNDING)).toBe(true);
  expect(app.errors).toEqual([]);
}, 60_000);

it.each([
  ['its deal and its end', true],
  ['all of it', false],
])(
  'a round gets its settlement, once, when cuts hide %s',
  async (_, isSeenRunning) => {
    const { app, server, playUntil, held } = await atTable();
    // With an empty wall nobody can draw, and the round ends without a winner.
    const endSoon = () => held()?.wall.splice(0);
    /** Nothing gets through for a while, and then the link breaks. */
    async function missUntil(isOver: () => boolean) {
      // What arrives is dropped, yet time passes, at most 1000 steps of 100. Reading is restored
      // only after the crash, so what was dropped can reach the client only through the new login.
      const dead = vi.spyOn(appContext.cmdRouter, 'offerReadCmd').mockImplementation(() => {});
      for (let i = 0; i < 1000 && !isOver(); i++) app.host.pass(100);
      expect(isOver()).toBe(true);
      server.crash();
      dead.mockRestore();
      await app.run(3);
    }
    await playUntil(() => state() === CHU_PAI);
    endSoon();
    expect(await playUntil(isSettled)).toBe(true);
    await app.run(1);
    const first = held();
    // The old round has to be ruled out, or its own last state would count as that of the next
    // one.
    const isAt = (state: ServerGameState) => () => held() !== first && held()?.state === state;
    const showUI = vi.spyOn(appContext.uiMgr, 'showUI');
    // Set as if left over from the round before; coming back into the running round has to clear
    // it.
    PushChongChuJiangHuInfoHandler.isUserReviveCard = true;

    press('NextRound');
    if (isSeenRunning) {
      await missUntil(isAt(CHU_PAI));
      expect([isSettled(), PushChongChuJiangHuInfoHandler.isUserReviveCard]).toEqual([false, false]);
    }
    await missUntil(() => {
      // Asked at each step, since the new round has no wall to empty until it has been dealt.
      if (isAt(CHU_PAI)()) endSoon();
      return isAt(BETWEEN_ROUND)();
    });
    // The settlement gets time to open, and a second break gets time to open it again. The spy was
    // set after the first round's settlement, so exactly one call may be found.
    await app.run(8);
    server.crash();
    await app.run(10);
    expect(showUI.mock.calls.filter(([view]) => view === 'RankSettlementDialog')).toHaveLength(1);
    expect([isSettled(), app.errors]).toEqual([true, []]);
  },
  60_000,
);

// Each look is the number of tiles in the hand and then, if one lies on the table, the first
// discard. A lost request goes from 13 back to 14, and the second try gives 13 and then 13 with
// tile 15. A lost answer never shows 14 again.
it.each([
  ['never arrives', 'request', [[13], [14], [13], [13, 15]]],
  ['is taken unseen', 'answer', [[13], [13, 15]]],
] as const)('a discard that %s is never lost nor shown twice', async (_, moment, expected) => {
  const { app, server } = await atTable();
  expect(await app.run(20, () => state() === CHU_PAI)).toBe(true);
  await app.run(1);
  const { cardList } = gameContext.mineHandCards;
  /** How many tiles the player holds, and those that lie before them. */
  const look = () => {
    const [, own] = shownTable();
    return [
      cardList.filter(({ node }) => node.active).length,
      ...(own.match(/(?<=discards )\d+/) ?? []).map(Number),
    ];
  };
  const looks: number[][] = [];
  const watch = () => {
    // Only changes are kept. The false makes the run last its full two seconds, so a short flicker
    // is recorded too.
    if (String(look()) !== String(looks.at(-1))) looks.push(look());
    return false;
  };
  cutAt(server, CmdType.PLAY_CARD, moment);
  // Two taps on the same tile make one discard, hence time runs only after every second tap. Four
  // taps allow two tries, and the loop stops once a discard is lying there.
  for (let tap = 0; tap < 4 && looks.at(-1)?.length !== 2; tap++) {
    tapTile(4);
    if (tap % 2 === 1) await app.run(2, watch);
  }
  expect([looks, app.errors]).toEqual([expected, []]);
});

it.each(['request', 'answer'] as const)(
  'a link that breaks again at the %s of its login is made anew',
  async (moment) => {
    const { app, server } = await atTable();
    expect(await app.run(20, () => state() === CHU_PAI)).toBe(true);
    // Set before the crash, so that it is the login after the first break which is cut as well.
    cutAt(server, LoginCmdType.ROOM_LOGIN, moment);
    server.crash();
    await app.run(2);
    expect([appContext.loginManager.loginRoomOk, shownTable()]).toEqual([true, heldTable(server)]);
  },
);

it('an offer whose answer was lost looks and works as before', async () => {
  const { app, server, playUntil, held } = await atTable();
  expect(await playUntil(() => Boolean(seen('Peng', 'Offers')))).toBe(true);
  await app.run(1);
  // The opacity of each node of the offers: a button left dim after the lost press would make the
  // lists differ.
  const look = () => [...(seen('Offers')?.walk() ?? [])].map((node) => opacityOf(node).value);
  const before = look();
  cutAt(server, CmdType.OPERATE, 'request');
  press('Peng', 'Offers');
  await app.run(3);
  expect(look()).toEqual(before);
  press('Peng', 'Offers');
  expect(await app.run(2, () => held()?.seats[0].melds.length === 1)).toBe(true);
});

it('a link that breaks while the beans of the welcome gift fly costs nobody the first game', async () => {
  const { app, server, tap } = await inHall(startSettings());
  await tap('TakeGift');
  await tap('ReceiveButton');
  // For one second no new connection can be opened either, so the first attempts to come back fail
  // while the beans are flying.
  const openSocket = vi.spyOn(appContext.networkManager, 'openSocket').mockImplementation(() => {
    throw new Error('no network');
  });
  server.crash();
  await app.run(1);
  openSocket.mockRestore();
  expect(await app.run(15, () => scenes.current === SceneEnum.ROOM)).toBe(true);
});
