/*
 * Starts from settings that let one thrown tile ruin the player, takes the relief in the browser,
 * then asks the server whether the player still has a seat in the round.
 */
import { expect, it } from 'vitest';
import { ruin } from '../../server/room/testing';
import { openGame } from './openGame';

it('a player who loses all beans at the table takes the relief and plays on', async () => {
  const game = await openGame({ ...structuredClone(ruin), turnSeconds: 600, speed: 1.3 });
  await game.press('快速开始');
  await game.until(() => globalThis.gameContext?.gameDataHelper.getGameState() === 505);
  await game.page.evaluate(() => appContext.networkManager.send(appContext.cmdBuilder.createPlayCard(28)));
  await game.reads('别灰心');
  await game.press('免费领取');
  await game.until(() => appContext.userHelper.money === 20_000);
  const username = await game.page.evaluate(() => appContext.userHelper.myUserName ?? '');
  const account = game.server.accounts.find(username);
  // Gives undefined without an account, a table or a round, and the poll below then asks again
  // until 30 seconds are over.
  const seat = () => account && game.server.rooms.tableOf(account)?.round?.seats[0];
  await expect.poll(seat, { timeout: 30_000 }).toMatchObject({ isBroke: false, isOut: false });
  expect(game.errors).toEqual([]);
});
