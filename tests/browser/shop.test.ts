/*
 * Starts without diamonds, pays for a pack at the host, exchanges diamonds for a tile back and
 * puts it on. The page is then loaded again, and the tiles at the table must carry the texture of
 * the same code, 4202.
 */
import { expect, it } from 'vitest';
import { openGame } from './openGame';

it('diamonds are bought from the host and buy a tile back, which shows at the table', async () => {
  const game = await openGame({ diamonds: 0 }, undefined, { viewport: { width: 800, height: 450 } });
  // Ends only when no dialog is left and a few more frames are drawn, so that the next press meets
  // the panel below.
  const takeGoods = async () => {
    await game.press('ReceiveButton');
    await game.until(() => appContext.uiMgr.getPopUICount() === 0);
    await game.frames(3);
  };
  await game.loadAtHost();
  await game.press('商城');
  await game.press('60钻石');
  await game.page.getByRole('button', { name: '确认支付' }).click();
  await takeGoods();
  await game.until(() => appContext.userHelper.sceondMoney === 120);

  for (const button of ['Tab牌桌', 'Kind8', '好运锦鲤', 'Exchange', '确认购买']) await game.press(button);
  await takeGoods();
  await game.press('背包');
  await game.reads('BackpackPanel');
  for (const button of ['Tab牌桌', 'Kind8', '好运锦鲤', 'UseButton']) await game.press(button);
  await game.until(() => appContext.userHelper.getDecorationCode(8) === 4202);

  await game.load('host.html');
  await game.press('快速开始');
  await game.reads('GamePanel');
  await game.until(() => gameContext.cardModelManager.normalCardMaterial.mainTexture?.name === '4202');
  await game.frames(3);
  expect(game.errors).toEqual([]);
});
