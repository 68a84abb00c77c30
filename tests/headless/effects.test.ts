/*
 * Plays one arranged round to its end and checks which table effects are asked for, in which
 * order, and that they are cleared away afterwards. A listener notes the name of each effect,
 * while play answers for the player at intervals until the round is over. The kong and the win on
 * its replacement tile decide the expected list.
 */
import { expect, it } from 'vitest';
import { GameListenerEnum } from '../../src/core/enums/GameListenerEnum';
import { OperateEnum } from '../../src/core/enums/OperateEnum';
import { SceneEnum } from '../../src/core/enums/SceneEnum';
import { ServerGameState } from '../../src/core/enums/ServerGameState';
import { TableEffectTypeEnum } from '../../src/core/enums/TableEffectTypeEnum';
import { RoomUtil } from '../../src/core/room/RoomUtil';
import { root, scenes } from '../../src/engine';
import { TableEffectManager } from '../../src/table/effects/TableEffectManager';
import { startTogether } from './startTogether';

/** The player holds a kong and wins with the tile that replaces it. */
const round = {
  seed: 3,
  banker: 1,
  hands: { 1: [61, 62, 51, 51, 11, 11, 11, 11, 21, 22, 23, 24, 25, 26, 31, 32, 33, 35] },
  wall: [35],
};

/** Takes what is offered, else discards the tile drawn last. */
function play(): void {
  const { gameDataHelper } = gameContext;
  const { networkManager: net, cmdBuilder } = appContext;
  const seat = gameDataHelper.getMineSeatData();
  // Only the first offer counts; it is taken with its first card. A pass in that place falls
  // through to the discard.
  const offer = seat?.operateList[0];
  if (offer && offer.type !== OperateEnum.PASS)
    net.send(cmdBuilder.createOperate(offer.type, offer.cards[0]));
  else if (gameDataHelper.getGameState() === ServerGameState.CHU_PAI && gameDataHelper.isPlayerGamingTurn()) {
    net.send(cmdBuilder.createPlayCard(seat?.handCards.at(-1) ?? 0));
  }
}

/**
 * Looks the name up by its value, and falls back to the bare number, so an unknown effect can
 * still be read in a failed comparison.
 */
const nameOf = (kind: number) =>
  Object.entries(TableEffectTypeEnum).find(([, value]) => value === kind)?.[0] ?? String(kind);

it('a round is told in effects, and leaves none behind', async () => {
  const { app } = await startTogether({ bots: 'idle', round });
  await app.run(20, () => scenes.current === SceneEnum.HALL);
  const asked: string[] = [];
  // Added before the game starts, or the first effect would be missed.
  appContext.listenerMgr.add(
    GameListenerEnum.PLAY_GAME_2D_EFFECT,
    {},
    (kind) => void asked.push(nameOf(kind)),
  );
  RoomUtil.quickStart();
  await app.run(20, () => scenes.current === SceneEnum.ROOM);

  let frame = 0;
  const isOver = () => gameContext.gameDataHelper.getGameState() === ServerGameState.BETWEEN_ROUND;
  await app.run(300, () => {
    // Acting on every 20th frame leaves the server time to answer before the same move would be
    // sent again.
    if (++frame % 20 === 0) play();
    return isOver();
  });
  const amounts = ['SCORE', 'SCORE', 'SCORE', 'SCORE'];
  // Twelve entries: the start, the kong with four amounts, then the two effects of the win with
  // four more.
  expect(asked.slice(0, 12)).toEqual([
    ...['START_GAME', 'XIA_YU', ...amounts],
    ...['ZI_MO', 'GANG_SHANG_KAI_HUA', ...amounts],
  ]);

  // The last effects need time to run out before the list can be empty.
  await app.run(6);
  const [effects] = root.getComponentsInChildren(TableEffectManager);
  // The places of the seats stay.
  expect([effects._effectList.length, effects.node.children.length]).toEqual([0, 5]);
  expect(app.errors).toEqual([]);
}, 60_000);
