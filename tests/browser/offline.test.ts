import { expect, it } from 'vitest';
import { openGame } from './openGame';

/** Runs in the page: the offline server waits for nobody but the player, until they have discarded three times. */
function hurry(): void {
  const { stateMachine, stateData } = localServer;
  const { ownSeat, curSeat } = stateData.round;
  const state = stateMachine.currentState;
  const isAsked =
    state?.code === 505 ? curSeat === ownSeat?.num : state?.code === 502 && ownSeat?.operateList.length;
  if (!state || (isAsked && Number(ownSeat?.playedCards.length) < 3)) return;
  // For this one step the state's time is up.
  Object.defineProperty(state, 'startTime', { value: Number.NEGATIVE_INFINITY, configurable: true });
  stateMachine.update(4);
  Reflect.deleteProperty(state, 'startTime');
}

/** Runs in the page: where the last tile of the hand is, while the player is to discard. */
function lastTile(): { x: number; y: number } | null {
  const { stateMachine, stateData } = localServer;
  if (stateMachine.currentState?.code !== 505 || !stateData.round.seatOnTurn.isMine) return null;
  const { width, height } = engine.screen.window;
  const { x, y } = gameContext.mineHandCards.cardList[13].node.worldPosition;
  return { x: width / 2 + (x * height) / 20, y: height / 2 - (y * height) / 20 };
}

it('plays a round without a server, by touches, up to the settlement, and begins the next', async () => {
  const game = await openGame({ needGreenVersion: true });
  const { page } = game;
  await game.reads('系统已为您选好');
  await game.stopServer();

  while (!(await page.evaluate(() => appContext.uiMgr.isDialogShow('GreenSettlementDialog')))) {
    const tile = await page.evaluate(lastTile);
    if (tile) await page.mouse.click(tile.x, tile.y);
    else await game.pressIfShown('Guo');
    for (let step = 0; step < 4; step++) await page.evaluate(hurry);
    await game.frames(1);
  }
  expect(await page.evaluate(() => gameContext.mineHandCards.playedCardsCount)).toBeGreaterThan(0);

  await game.press('再来一局');
  await game.until(() => gameContext.gameDataHelper.getGameState() === 200);
  // Only the faces of new bots are missed.
  expect(game.errors.filter((error) => !error.includes('加载头像失败'))).toEqual([]);
}, 400_000);
