import { expect } from 'vitest';
import { Random } from '../../server/random';
import { UIEnum } from '../../src/core/enums/UIEnum';
import { MathUtil } from '../../src/core/util/MathUtil';
import { AI } from '../../src/localserver/bots/AI';
import { LSGameData } from '../../src/localserver/LSGameData';
import { LSGameStateCodeEnum as State } from '../../src/localserver/LSGameStateCodeEnum';
import { LSSeatData } from '../../src/localserver/LSSeatData';
import { type Cmd, UserCmd } from '../../src/net/messages';
import { seen } from './finger';
import { startTogether } from './startTogether';

/** The whole client, sent to the offline table by the gate. The first round is being matched. */
export async function startOffline(seed = 1) {
  const random = new Random(seed);
  MathUtil.randomRangeInt = (min, max) => random.between(min, max - 1);
  const together = await startTogether({ needGreenVersion: true });
  const { app } = together;
  expect(await app.run(20, () => Boolean(seen(UIEnum.GREEN_GAME_PAENEL)))).toBe(true);
  return {
    ...together,
    random,
    /** Runs until the offline server is in the state. */
    async reach(code: State, seconds = 60): Promise<void> {
      expect(await app.run(seconds, () => state() === code, 0.1), `state ${code}`).toBe(true);
    },
    /** Sends requests, and lets each be served. */
    send(...packets: Cmd.Packet[]): void {
      for (const packet of packets) appContext.networkManager.send(packet);
      for (const _ of packets) app.step();
    },
  };
}

export const state = () => localServer.stateMachine.currentState?.code;
export const round = () => localServer.stateData.round;

/** Tiles that are of no use to each other. */
export const LOOSE = [11, 14, 17, 21, 24, 27, 31, 34, 37, 12, 18, 22, 28];

interface Scene {
  /** The player's seat. */
  own: number;
  turn: number;
  /** By number; those left out hold loose tiles. Everybody has 10,000 coins, unless `money` says otherwise. */
  seats: Record<number, Partial<LSSeatData> & { money?: number }>;
  /** What is drawn next stands last. */
  wall?: number[];
}

/** Puts a round in the middle of play in the place of the running one. */
export function stage(code: State, { own, turn, seats, wall = [39, 39, 39, 39] }: Scene): LSGameData {
  const staged = Object.assign(new LSGameData(), {
    tableState: State.GAING,
    curSeat: turn,
    cards: [...wall],
  });
  localServer.aiManager.clearAI();
  staged.seats = [1, 2, 3, 4].map((num) => {
    const { money = 10_000, ...fields } = structuredClone(seats[num] ?? {});
    const isMine = num === own;
    const user = UserCmd.User.create({ username: isMine ? 'mine' : 'guest', money });
    if (!isMine) {
      const bot = new AI();
      bot.bindData(num);
      localServer.aiManager.addAI(bot);
    }
    return Object.assign(new LSSeatData(num, user), { isMine, handCards: [...LOOSE] }, fields);
  });
  localServer.stateData.lsGameData = staged;
  localServer.stateMachine.switchToState(code);
  return staged;
}
