import { it } from 'vitest';
import { openGame } from './openGame';

it('leads through the rooms of a mode to a table', async () => {
  const game = await openGame({ money: 300_000 });
  await game.reads('快速开始');
  await game.press('LiuHongZhongModeButton');
  await game.reads('巅峰场');
  await game.reads('20万-500万');
  await game.press('平民场');
  await game.until(() => engine.scenes.current === 'game2D' && appContext.loginManager.loginRoomOk);
});
