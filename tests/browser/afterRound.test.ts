import { expect, it } from 'vitest';
import { ruin } from '../../server/room/testing';
import { PopUIEnum } from '../../src/core/enums/PopUIEnum';
import { openGame } from './openGame';

it('a player gives up, buys a gift bag, and begins the next round with a red dragon', async () => {
  const game = await openGame({
    ...structuredClone(ruin),
    turnSeconds: 600,
    reviveSeconds: 600,
    speed: 1.3,
    revive: 'comeback',
    popUps: { revivePopUIQueue: [PopUIEnum.CHONG_CHU_JIANG_HU] },
  });
  await game.press('快速开始');
  await game.until(() => globalThis.gameContext?.gameDataHelper.getGameState() === 505);
  await game.page.evaluate(() => appContext.networkManager.send(appContext.cmdBuilder.createPlayCard(28)));
  await game.reads('重出江湖');
  await game.press('CloseButton');
  await game.press('GiveUpButton');
  await game.reads('再玩2局');
  // On a slow machine the others would finish the round meanwhile, and its settlement would take this one's place.
  for (const table of game.server.rooms.tables) table.close();

  // While there is free relief, nothing is for sale.
  const name = await game.page.evaluate(() => appContext.userHelper.myUserName ?? '');
  const account = game.server.accounts.find(name);
  for (let i = 0; account && i < 5; i++) game.server.dayCounts.add(account, 'relief fund');
  await game.press('HongZhongStartBtn');
  await game.reads('破产礼包');
  await game.press('BuyButton');
  await game.reads('恭喜获得');
  await game.press('ReceiveButton');
  await game.until(() => appContext.uiMgr.getPopUICount() === 1 && appContext.userHelper.money === 400_000);

  // The other five dragons are given away.
  game.server.settings.round = { seed: 2, banker: 1, hands: { 2: [41, 41, 41, 41, 41] } };
  await game.press('HongZhongStartBtn');
  await game.until(() => gameContext.gameDataHelper.getMineSeatData()?.handCards.includes(41));
  expect(game.errors).toEqual([]);
}, 240_000);
