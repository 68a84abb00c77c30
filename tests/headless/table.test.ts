import { expect, it, vi } from 'vitest';
import { packet } from '../../server/links';
import type { ServerLink } from '../../server/server';
import { CommonPool } from '../../src/core/assets/CommonPool';
import { GameListenerEnum } from '../../src/core/enums/GameListenerEnum';
import { LocalStorageEnum } from '../../src/core/enums/LocalStorageEnum';
import { OperateEnum } from '../../src/core/enums/OperateEnum';
import { SceneEnum } from '../../src/core/enums/SceneEnum';
import { ServerGameState } from '../../src/core/enums/ServerGameState';
import { director, effects, root, scenes } from '../../src/engine';
import { CmdType } from '../../src/net/CmdType';
import { RoomCmd } from '../../src/net/messages';
import { ChatManager } from '../../src/table/ui/chat/ChatManager';
import { heldTable, shownTable } from './shownTable';
import { startTogether } from './startTogether';

type Together = Awaited<ReturnType<typeof startTogether>>;

const FRAME = 1 / 15;

const state = () => gameContext?.gameDataHelper.getGameState() ?? -1;

async function sitDown(together: Together): Promise<void> {
  await together.app.run(20, () => scenes.current === SceneEnum.HALL);
  appContext.networkManager.send(appContext.cmdBuilder.createChooseRoom(3001));
  expect(await together.app.run(20, () => scenes.current === SceneEnum.ROOM)).toBe(true);
}

/** Takes the best that is offered, else discards the last tile. */
function answer(): void {
  const { networkManager, cmdBuilder } = appContext;
  const { gameDataHelper } = gameContext;
  const seat = gameDataHelper.getMineSeatData();
  if (!seat) return;
  const { ZI_MO, HU, GANG, PENG } = OperateEnum;
  const offers = [ZI_MO, HU, GANG, PENG].map((type) => seat.operateList.find((offer) => offer.type === type));
  const best = offers.find(Boolean);
  if (best) networkManager.send(cmdBuilder.createOperate(best.type, best.cards[0]));
  else if (state() === ServerGameState.CHU_PAI && gameDataHelper.isPlayerGamingTurn() && !seat.isHu) {
    const tile = seat.handCards.at(-1);
    if (tile) networkManager.send(cmdBuilder.createPlayCard(tile));
  }
}

interface Watching {
  /** The player answers when nothing has happened at the table for so long. */
  thinks: number;
  /** A table that has changed sooner than that had no time to show it. */
  patience: number;
  until?: () => boolean;
}

/**
 * Plays on, to the settlement if nothing else is said. Each time when the server is about to change the table, the
 * client has to show all that was on it before. Gives back what did not fit, and how often that was looked at.
 */
async function watch({ app, server }: Together, { thinks, patience, until }: Watching) {
  const isDone = until ?? (() => state() === ServerGameState.BETWEEN_ROUND);
  const differences: object[] = [];
  let looks = 0;
  let still = 0;
  let held = heldTable(server);
  for (let time = 0; time < 600 && !(isDone() && still > patience); time += FRAME) {
    const shown = shownTable();
    await app.run(FRAME, undefined, FRAME);
    const next = heldTable(server);
    still += FRAME;
    if (String(next) === String(held)) {
      if (still % thinks < FRAME) answer();
      continue;
    }
    if (held.length > 0 && still >= patience) {
      looks++;
      if (String(shown) !== String(held)) differences.push({ still, held, shown });
    }
    held = next;
    still = 0;
  }
  // A client that has only just caught up with a fast server still has discards in the air.
  await app.run(1, () => String(shownTable()) === String(held), FRAME);
  expect(shownTable()).toEqual(held);
  return { differences, looks };
}

it.each([
  { speed: 1, thinks: 0.5, patience: 0, least: 100 },
  { speed: 20, thinks: 3, patience: 2.5, least: 8 },
])(
  'at speed $speed the table shows each step of a round',
  async ({ speed, least, ...watching }) => {
    const together = await startTogether({ speed });
    await sitDown(together);
    const { differences, looks } = await watch(together, watching);
    expect(differences).toEqual([]);
    expect(looks).toBeGreaterThan(least);
    expect(together.app.errors).toEqual([]);
  },
  60_000,
);

it.each<{ what: string; disturb: (together: Together) => Together | Promise<Together> }>([
  {
    what: 'the link breaks',
    disturb: (together) => {
      together.server.crash();
      return together;
    },
  },
  {
    what: 'the page is loaded anew',
    disturb: async (together) => {
      const again = await startTogether({}, together);
      await again.app.run(20, () => scenes.current === SceneEnum.ROOM);
      return again;
    },
  },
  {
    what: 'the player is not let go',
    disturb: (together) => {
      appContext.listenerMgr.trigger(GameListenerEnum.RECOVERY_CARD_POOL);
      appContext.networkManager.send(appContext.cmdBuilder.createLeaveRoom());
      return together;
    },
  },
])(
  'the table is whole again after $what in the middle of a round',
  async ({ disturb }) => {
    const before = await startTogether({ speed: 20 });
    await sitDown(before);
    const watching = { thinks: 3, patience: 2.5 };
    const isHalfPlayed = () => gameContext.gameDataHelper.getGameLeftCard() < 40;
    const { differences } = await watch(before, { ...watching, until: isHalfPlayed });
    const after = await disturb(before);
    await after.app.run(2.5);
    expect(shownTable()).toEqual(heldTable(after.server));
    const rest = await watch(after, watching);
    expect([...differences, ...rest.differences]).toEqual([]);
    expect([...before.app.errors, ...after.app.errors]).toEqual([]);
  },
  60_000,
);

it.each([
  { page: 'hidden', isAsleep: false },
  { page: 'sleeping', isAsleep: true },
])('a minute behind a $page page goes by without its sounds and effects', async ({ isAsleep }) => {
  const together = await startTogether();
  await sitDown(together);
  const { app, server } = together;
  appContext.sdk.setStorageSync(LocalStorageEnum.USER_SETTING_STORAGE, '{"bgmIsOpen":1,"efxIsOpen":1}');
  await app.run(20, () => state() === ServerGameState.CHU_PAI);
  await app.run(5);
  const played = vi.spyOn(effects, 'playOnce');
  const shown = vi.spyOn(CommonPool.prototype, 'getInstanceByUrl');
  const flown = vi.spyOn(ChatManager.prototype, 'sendInteractionPropMsg');
  vi.clearAllMocks();
  const { link, number } = server.rooms.placeOf(server.accounts.all[0])?.player ?? {};
  const thrown = { fromSeatNum: (Number(number) % 4) + 1, toSendSeatNum: number, interActionCode: 205 };
  const { handlers } = link as ServerLink;
  const { onFrame } = handlers;
  const held: Uint8Array[] = [];
  // The device takes what is sent to a page that sleeps, and hands it over when the page wakes up.
  if (isAsleep) handlers.onFrame = (frame) => held.push(frame);
  link?.send(packet(CmdType.B_INTER_ACTION, RoomCmd.BInterAction, thrown));
  app.host.pass(60_000);
  handlers.onFrame = onFrame;
  for (const frame of held) onFrame(frame);
  expect(appContext.cmdRouter.hasUnread).toBe(true);
  expect(await app.run(4, () => !appContext.cmdRouter.hasUnread)).toBe(true);
  // Some 35 belong to the whole minute, and a few of them to its last seconds, which are still news.
  expect(played.mock.calls.length + shown.mock.calls.length).toBeLessThan(10);
  expect(flown).not.toHaveBeenCalled();
  await app.run(4, () => String(shownTable()) === String(heldTable(server)));
  expect(shownTable()).toEqual(heldTable(server));
  // The game goes on as loud as ever.
  played.mockClear();
  await app.run(20);
  expect(played).toHaveBeenCalled();
  expect(app.errors).toEqual([]);
});

it('twenty rounds leave nothing behind', async () => {
  const together = await startTogether({ speed: 1000 });
  await sitDown(together);
  const { app, server } = together;
  const account = server.accounts.find(appContext.userHelper.myUserName ?? '');
  const counts: number[][] = [];
  for (let round = 0; round < 20; round++) {
    await watch(together, { thinks: 0.2, patience: 2 });
    counts.push([[...root.walk()].length, director.liveComponents, director.tweens.size]);
    // Nobody goes home broke, or too rich for the room.
    if (account) server.accounts.pay(account, 50_000 - account.money, 'test');
    appContext.networkManager.send(appContext.cmdBuilder.createOneMoreRound(0));
    await app.run(10, () => state() < ServerGameState.ROUND_END, FRAME);
  }
  // Effects still play at the end of some rounds. The places of tiles are kept, as many as the fullest round needed.
  const least = (rounds: number[][], i: number) => Math.min(...rounds.map((count) => count[i]));
  for (const i of [0, 1, 2]) {
    expect(least(counts.slice(10), i)).toBeLessThan(1.15 * least(counts.slice(0, 10), i) + 10);
  }
}, 120_000);
