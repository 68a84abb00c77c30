import { expect, it } from 'vitest';
import type { ArrangedRound } from '../../server/room/round/deal';
import { AnimationState } from '../../src/core/enums/AnimationState';
import { OperateEnum } from '../../src/core/enums/OperateEnum';
import { SceneEnum } from '../../src/core/enums/SceneEnum';
import { ServerGameState } from '../../src/core/enums/ServerGameState';
import { RoomUtil } from '../../src/core/room/RoomUtil';
import { scenes } from '../../src/engine';
import { press, seen } from './finger';
import { heldPanel, shownPanel } from './shownPanel';
import { heldTable, shownTable } from './shownTable';
import { startTogether } from './startTogether';

const { FA_PAI, ROUNDING, CHU_PAI, ROUND_END } = ServerGameState;

/** The player draws two flowers at their second turn, and can claim a tile soon after. */
const round: ArrangedRound = {
  seed: 7,
  banker: 1,
  hands: { 1: [11, 12, 13, 14, 15, 16, 17, 18, 19, 21, 21, 22, 28, 39] },
  wall: [31, 32, 33, 61, 52, 35, 21, 34],
};

const state = () => gameContext.gameDataHelper.getGameState() ?? ServerGameState.ERROR;
const gate = () => gameContext.animationStateMgr.animationState;
const own = () => gameContext.gameDataHelper.getMineSeatData();
const canClaim = () => own()?.operateList.some(({ type }) => type === OperateEnum.PENG) ?? false;

function discard(): void {
  const tile = own()?.handCards.at(-1);
  if (state() !== CHU_PAI || !gameContext.gameDataHelper.isPlayerGamingTurn() || !tile) return;
  appContext.networkManager.send(appContext.cmdBuilder.createPlayCard(tile));
}

it('a link that breaks leads back to what the server holds, whatever the table was showing', async () => {
  const { app, server } = await startTogether({ bots: 'idle', round });
  await app.run(20, () => scenes.current === SceneEnum.HALL);
  RoomUtil.quickStart();
  await app.run(20, () => scenes.current === SceneEnum.ROOM);

  const isSettled = () => Boolean(seen('SettlementDialog'));
  const isWhole = () =>
    String([shownTable(), shownPanel()]) === String([heldTable(server), heldPanel(server)]);
  const moments = [
    { name: 'the deal', isNow: () => state() === FA_PAI, isBack: isWhole },
    { name: 'own flowers', isNow: () => gate() === AnimationState.BU_HUA, isBack: isWhole },
    { name: 'an offer', isNow: canClaim, isBack: () => isWhole() && Boolean(seen('Peng', 'Offers')) },
    { name: "another seat's flowers", isNow: () => gate() === AnimationState.OTHER_BU_HUA, isBack: isWhole },
    { name: 'a drawn round', isNow: () => state() === ROUND_END, isBack: isSettled },
    { name: 'the settlement', isNow: isSettled, isBack: isSettled },
  ];
  for (const { name, isNow, isBack } of moments) {
    const isReached = await app.run(200, () => {
      discard();
      return isNow();
    });
    expect(isReached, name).toBe(true);
    server.crash();
    await app.run(1);
    expect(await app.run(5, isBack), name).toBe(true);
  }
  // The settlement's question about the piggy bank was lost, and its mask stays for some seconds.
  await app.run(6, () => appContext.uiMgr.waitingCircle?.showCount === 0);
  press('NextRound');
  expect(await app.run(15, () => state() === ROUNDING)).toBe(true);
  expect(app.errors).toEqual([]);
}, 60_000);
