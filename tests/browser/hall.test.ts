/*
 * Goes by presses from the hall through a mode's rooms to a table, until the room has accepted the
 * login.
 */
import { it } from 'vitest';
import { openGame } from './openGame';

it('leads through the rooms of a mode to a table', async () => {
  const game = await openGame({ money: 700_000 });
  await game.reads('快速开始');
  await game.press('LiuHongZhongModeButton');
  await game.reads('巅峰场');
  await game.reads('60万-1.5千万');
  await game.press('平民场');
  await game.until(() => engine.scenes.current === 'game2D' && appContext.loginManager.loginRoomOk);
});
