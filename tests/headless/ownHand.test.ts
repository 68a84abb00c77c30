/*
 * Plays an arranged round through the real table and compares the hand on show with the one the
 * server holds. Each test first sits down by quick start and then lets time pass in small steps,
 * reading both sides afresh through short functions. One test drags tiles out during the draw; the
 * other plays two equal rounds and measures how long the hands differ and whether nodes are left
 * over.
 */
import { expect, it } from 'vitest';
import type { ArrangedRound } from '../../server/room/round/deal';
import { OperateEnum } from '../../src/core/enums/OperateEnum';
import { SceneEnum } from '../../src/core/enums/SceneEnum';
import { ServerGameState } from '../../src/core/enums/ServerGameState';
import { RoomUtil } from '../../src/core/room/RoomUtil';
import { scenes } from '../../src/engine';
import { dragTile, tapTile } from '../../src/table/cards/testing';
import { startTogether } from './startTogether';

const { ROUNDING, MO_PAI, CHU_PAI, ROUND_END, BETWEEN_ROUND } = ServerGameState;

/** The player draws two flowers at their second turn, and can claim a tile soon after. */
const round: ArrangedRound = {
  seed: 7,
  banker: 1,
  hands: { 1: [11, 12, 13, 14, 15, 16, 17, 18, 19, 21, 21, 22, 28, 39] },
  wall: [31, 32, 33, 61, 52, 35, 21, 34],
};

/** Takes what is offered, else taps the first tile of the hand: once raises it, twice discards it. */
function play(): void {
  const { gameDataHelper, mineHandCards } = gameContext;
  const offer = gameDataHelper.getMineSeatData()?.operateList[0];
  // Only the first offer is looked at. If that is PASS, the turn goes on as if nothing had been
  // offered.
  if (offer && offer.type !== OperateEnum.PASS) {
    const { networkManager, cmdBuilder } = appContext;
    networkManager.send(cmdBuilder.createOperate(offer.type, offer.cards[0]));
  } else if (gameDataHelper.getGameState() === CHU_PAI && gameDataHelper.isPlayerGamingTurn()) {
    tapTile(mineHandCards.cardList.findIndex(({ node }) => node.active));
  }
}

const state = () => gameContext.gameDataHelper.getGameState();

async function sitDown() {
  const { app, server } = await startTogether({ bots: 'idle', round });
  await app.run(20, () => scenes.current === SceneEnum.HALL);
  RoomUtil.quickStart();
  await app.run(20, () => scenes.current === SceneEnum.ROOM);
  const account = server.accounts.find(appContext.userHelper.myUserName ?? '');
  // Looked up anew at each call, because the round is replaced between games. Without an account,
  // table or round the hand is empty.
  const held = () => (account && server.rooms.tableOf(account)?.round?.seats[0].hand) ?? [];
  return { app, server, held };
}

it('a tile can be dragged out while the table still shows the draw, and its flowers', async () => {
  const { app, held } = await sitDown();
  const shown = (slot: number) => gameContext.mineHandCards.cardList[slot].value;
  // The 39 is the last of the fourteen tiles dealt, so it stands in slot 13. After 31, 32 and 33
  // for the other seats, the player draws 61 and 52, both flowers, and then 35. With 11 gone, 12
  // is first.
  for (const [dragged, drawn] of [
    [11, 39],
    [12, 35],
  ]) {
    expect(await app.run(40, () => state() === MO_PAI && shown(13) === drawn)).toBe(true);
    await app.run(0.25);
    expect([state(), shown(0)]).toEqual([MO_PAI, dragged]);
    dragTile(0, 200)();
    // The server waits for the flowers.
    expect(await app.run(2, () => !held().includes(dragged))).toBe(true);
  }
  expect(gameContext.gameDataHelper.getMineSeatData()?.flowers).toEqual(expect.arrayContaining([61, 52]));
  expect(app.errors).toEqual([]);
});

it('the own hand shows what the server holds, and a second round needs no more nodes than the first', async () => {
  const { app, server, held } = await sitDown();
  const shown = () => {
    const { cardList } = gameContext.mineHandCards;
    return cardList.filter(({ node }) => node.active).map(({ value }) => value);
  };

  /** Plays to the end. Gives back for how many seconds at a time the hand showed something else. */
  const playRound = async () => {
    expect(await app.run(30, () => state() === ROUNDING)).toBe(true);
    let late = 0;
    let latest = 0;
    // The comparison relies on the numeric order of the states: those of a running round lie below
    // ROUND_END.
    for (let frame = 1; state() < ROUND_END; frame++) {
      await app.run(1 / 30);
      // Acting on one frame in twenty means every two thirds of a second, so a discard, which
      // needs two taps, takes two such turns.
      if (frame % 20 === 0) play();
      // Three differing frames in a row add up to 0.1 seconds, and a match sets the count back to
      // 0. The order of the tiles matters too, since the lists are compared as text.
      late = String(shown()) === String(held()) ? 0 : late + 1 / 30;
      latest = Math.max(latest, late);
    }
    expect(await app.run(20, () => state() === BETWEEN_ROUND)).toBe(true);
    return latest;
  };
  const nodes = () => [...(scenes.node?.walk() ?? [])].length;

  // Two replaced flowers are on show for a third of a second each.
  expect(await playRound()).toBeLessThan(0.8);
  expect(gameContext.gameDataHelper.getMineSeatData()?.flowers).toEqual(expect.arrayContaining([61, 52]));
  const before = nodes();

  // The same arrangement is set before the next round is asked for; with other tiles the two node
  // counts would not be comparable.
  server.settings.round = round;
  appContext.networkManager.send(appContext.cmdBuilder.createOneMoreRound(1));
  expect(await app.run(10, () => state() < ROUNDING)).toBe(true);
  // Two flowers take about 0.67 seconds, which leaves some 0.13 for any other delay.
  expect(await playRound()).toBeLessThan(0.8);
  expect(nodes()).toBe(before);
  expect(app.errors).toEqual([]);
}, 30_000);
