import { expect, it } from 'vitest';
import { FriendTable } from '../../server/friends/FriendTable';
import { cutWall, quickWin } from '../../server/friends/testing';
import type { Round } from '../../server/room/round/Round';
import { type Game, openGame } from './openGame';

declare global {
  /** The phrases and props that the page's table has shown. */
  var chatShown: string[];
}

/** A bubble may come and go between two looks at a slow page, so the page keeps a list. */
const watchChat = ({ frame }: Game) =>
  frame.evaluate(() => {
    globalThis.chatShown = [];
    const { audioManager } = appContext;
    const { setAudio } = audioManager;
    audioManager.setAudio = (path) => {
      if (path.startsWith('interaction/')) chatShown.push(path.replace(/_\w+$/, ''));
      setAudio.call(audioManager, path);
    };
  });

/** From the own seat on, in turn order. */
const pointsShown = ({ frame }: Game) =>
  frame.evaluate(() =>
    appContext.chatMgr?.infos.playerInfoList.map(({ integral }) => Number(integral?.string)),
  );

it('two people meet in a friend room, talk, play a round with bots and begin the next', async () => {
  const host = await openGame({
    seed: 1,
    speed: 2,
    turnSeconds: 120,
    bots: 'idle',
    round: quickWin(),
    switches: { userPopConfigVersion: '' },
  });
  const { server } = host;
  // Two tables are drawn in software at once.
  await host.page.setViewportSize({ width: 667, height: 375 });
  const guest = await host.openBeside();
  const both = (act: (game: Game) => Promise<unknown>) => Promise.all([host, guest].map(act));

  await host.press('FriendRoom');
  await host.reads('ReadyButton');
  const [table] = [...server.rooms.tables].filter((found) => found instanceof FriendTable);
  await host.reads(String(table.inviteCode));
  await guest.press('joinInFriendRoom');
  for (const digit of String(table.inviteCode)) await guest.press(`Key${digit}`);
  await guest.reads('ReadyButton');

  await both(watchChat);
  await host.press('Chat');
  await host.press('搞快点');
  // The face that is drawn last is that of the player on the left: the host.
  await guest.press('Avatar');
  await guest.press('番茄');
  await both((game) => game.until(() => chatShown.length >= 2));

  await both((game) => game.press('ReadyButton'));
  await host.until(() => gameContext.gameDataHelper.getGameState() === 505);
  cutWall(table.round as Round);
  await host.frame.evaluate(() => appContext.networkManager.send(appContext.cmdBuilder.createPlayCard(28)));
  await guest.press('Hu');
  await both((game) => game.reads('本局结算'));
  const points = table.players.map((player) => table.pointsOf(player));
  expect(points[1]).toBeGreaterThan(0);
  await both((game) => game.reads(`+${points[1]}`));

  await both((game) => game.press('再来一局'));
  await both((game) => game.until(() => gameContext.gameDataHelper.getGameState() === 505));
  // A flower kong of the deal may have moved some more.
  const kept = points.map((sum, i) => sum + table.gainOf(table.players[i]));
  expect(await both(pointsShown)).toEqual([kept, [...kept.slice(1), kept[0]]]);
  for (const { frame, errors } of [host, guest]) {
    expect(await frame.evaluate(() => chatShown)).toEqual(['interaction/text/103', 'interaction/action/205']);
    expect(errors).toEqual([]);
  }
}, 400_000);
