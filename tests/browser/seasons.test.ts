/*
 * Goes through the season's dialogs by touch: the award must bring the purse to 100,000, and the
 * leaderboard must say that nobody is on it yet.
 */
import { expect, it } from 'vitest';
import { openGame } from './openGame';

it('a player takes the award of their tier and looks at the leaderboard', async () => {
  const game = await openGame({ qOnline: true });
  await game.press('Rank');
  await game.press('Award');
  await game.press('ReceiveButton');
  await game.reads('已领取');
  await game.until(() => appContext.userHelper.money === 100_000);
  await game.press('排行榜');
  await game.reads('未上榜');
  await game.reads('本赛季还没有人上榜');
  expect(game.errors).toEqual([]);
});
