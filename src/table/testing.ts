import type { PartialMessage } from '@protobuf-ts/runtime';
import { vi } from 'vitest';
import { DataEnum } from '../core/enums/DataEnum';
import { LoginDataKey } from '../core/enums/LoginDataKey';
import { ServerTableState } from '../core/enums/ServerGameState';
import { instantiate, resetScenes, root } from '../engine';
import { HeadlessApp } from '../engine/headless';
import { CmdType } from '../net/CmdType';
import { type Cmd, RoomCmd } from '../net/messages';
import { store } from '../net/store';
import { startNetwork } from '../net/testing';
import { HandCardPool } from './HandCardPool';
import { gameScene } from './scene/GameScenePrefab';

/** What a test tells of a seat; the others take no part. */
export type SeatTold = PartialMessage<RoomCmd.SeatData>;

/**
 * The real table without a screen, where the test is the server and the player sits in seat 1:
 *
 *     const table = startTable();
 *     table.tell({ state: ServerGameState.CHU_PAI, curSeat: 1 }, { cards: [11, 12, …] });
 *     table.step();
 *     expect(table.sent).toEqual(…);
 */
export function startTable({ tableType = 3001 } = {}) {
  const { app, host } = startNetwork();
  resetScenes();
  const headless = new HeadlessApp(host);
  const sent: string[] = [];
  vi.spyOn(app.networkManager, 'send').mockImplementation(
    (packet) => void (packet && sent.push(read(packet))),
  );
  const heard: unknown[][] = [];
  const trigger = app.listenerMgr.trigger.bind(app.listenerMgr);
  vi.spyOn(app.listenerMgr, 'trigger').mockImplementation((event, ...args) => {
    heard.push([event, ...args]);
    return trigger(event, ...args);
  });
  app.configHelper.getUIConfig = () => null;
  const scheduleOnce = (run: () => void) => void host.setTimer(run, 1);
  Object.assign(app, {
    scheduleOnce,
    cardPool: new HandCardPool(),
    audioManager: { setAudioWityEnum: vi.fn(), setPaiAudio: vi.fn(), playAudioEffect: vi.fn() },
    deviceManager: { isIpad: () => false },
  });
  store(LoginDataKey.LOGIN_INFO, { username: 'me' });
  const scene = instantiate(gameScene);
  if (scene) root.addChild(scene);

  const step = (seconds = 1 / 30) => {
    for (let left = seconds; left > 1e-6; left -= 1 / 30) headless.step(Math.min(left, 1 / 30));
  };
  step();

  return {
    app,
    headless,
    scene,
    /** What the player has asked of the server: "PLAY_CARD 15". */
    sent,
    /** The events of the bus. */
    heard,
    step,

    /** A table record with four seats. */
    sit(tableState: number, seats: PartialMessage<RoomCmd.Seat>[] = []): void {
      const seat = [1, 2, 3, 4].map((seatNumber, i) => ({
        seatNumber,
        user: { username: i === 0 ? 'me' : `bot${seatNumber}` },
        ...seats[i],
      }));
      store(DataEnum.TABLE, RoomCmd.Table.create({ tableType, tableState, seat }));
    },

    /** A round record; the seats are given in their order. */
    tell(round: PartialMessage<RoomCmd.GameData>, ...seats: SeatTold[]): void {
      const seat = [1, 2, 3, 4].map((number, i) => {
        const told = seats[i] ?? {};
        return { number, cardLeftCount: told.cards?.length ?? 13, ...told };
      });
      host.pass(1);
      const record = RoomCmd.GameData.create({ curSeat: 1, ...round, seat });
      store(DataEnum.GAME_DATA, RoomCmd.GameData.toBinary(record));
    },

    /** Sits down, and lets a round begin that has been dealt. The player has seen their tiles. */
    play(round: PartialMessage<RoomCmd.GameData>, ...seats: SeatTold[]): void {
      this.sit(ServerTableState.GAMING);
      step();
      this.tell(round, ...seats);
      step(0.3);
    },
  };
}

function read({ type, content: bytes = new Uint8Array() }: Cmd.Packet): string {
  const name = Object.entries(CmdType).find(([, code]) => code === type)?.[0];
  if (type === CmdType.PLAY_CARD) return `${name} ${RoomCmd.PlayCard.fromBinary(bytes).card}`;
  if (type === CmdType.OPERATE) {
    const { type, value } = RoomCmd.Operate.fromBinary(bytes);
    return `${name} ${type}${value ? ` of ${value}` : ''}`;
  }
  return String(name);
}
