import { expect, it } from 'vitest';
import { CmdType } from '../../src/net/CmdType';
import { startSettings } from '../startSettings';
import { openGame } from './openGame';

/** Where a drawn tile stands, apart from the hand. */
const drawnTile = { x: 1257, y: 660 };

it('a newcomer takes the gift, plays a round by touches up to the settlement, and begins the next', async () => {
  const game = await openGame(startSettings({ SEED: '7', SPEED: '4' }));
  const { page } = game;
  // The gift is claimed by itself after a few seconds.
  await game.press('ReceiveButton');
  await game.until(() => Number(globalThis.gameContext?.gameDataHelper.getGameState()) >= 500);
  const [table] = game.server.rooms.tables;

  while (!(await page.evaluate(() => appContext.uiMgr.isDialogShow('RankSettlementDialog')))) {
    if (!(await game.pressIfShown('Hu')) && !(await game.pressIfShown('Guo'))) {
      // The first touch raises the tile, the second throws it.
      await page.mouse.click(drawnTile.x, drawnTile.y);
      await page.waitForTimeout(150);
      await page.mouse.click(drawnTile.x, drawnTile.y);
    }
    await page.waitForTimeout(300);
  }
  const thrown = game.server.log.filter(({ from, code }) => from === 'client' && code === CmdType.PLAY_CARD);
  expect(thrown.length).toBeGreaterThan(2);

  // One offer follows, after a win as after a loss.
  if (table.gainOf(table.people[0]) !== 0) await game.press('CloseBtn');
  await game.until(() => appContext.uiMgr.getPopUICount() === 1);
  await game.press('再来一局');
  await game.until(() => gameContext.gameDataHelper.getGameState() === 500);
  expect(game.errors).toEqual([]);
}, 400_000);
