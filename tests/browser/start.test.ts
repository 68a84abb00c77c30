import { expect, it } from 'vitest';
import { openGame } from './openGame';

it('leads a new player to the hall, and knows them the next time', async () => {
  const game = await openGame();
  await game.reads('...');
  await game.until(() => engine.scenes.current === 'hall');
  const name = () => game.page.evaluate(() => appContext.userHelper.myUserName);
  const first = await name();
  await game.load();
  await game.until(() => engine.scenes.current === 'hall');
  expect(await name()).toBe(first);
  expect(game.errors).toEqual([]);
});
