import { it } from 'vitest';
import { openGame } from './openGame';

it('leads through the rooms of a mode to a table', async () => {
  const game = await openGame({ money: 300_000 });
  await game.reads('快速开始');
  await game.until(() => !appContext.uiMgr.waitingCircle?.background?.active);
  const { width, height } = game.page.viewportSize() ?? { width: 0, height: 0 };
  // The middle one of the three cards.
  await game.page.mouse.click(width / 2, height * 0.45);
  await game.reads('巅峰场');
  await game.reads('20万-500万');
  await game.press('平民场');
  await game.until(() => engine.scenes.current === 'game2D' && appContext.loginManager.loginRoomOk);
});
