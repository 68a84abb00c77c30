import { BonusCode } from '../../src/core/enums/BonusCode';
import { BonusGetTypeEnum } from '../../src/core/enums/BonusGetTypeEnum';
import { roomTable } from '../../src/core/enums/roomTable';
import type { Account } from '../accounts';
import type { Who } from '../requests';
import { levelOf, stakesOf } from '../rooms';
import type { GameServer } from '../server';
import { beans, type Goods } from './goods';
import { privilegesOf } from './privileges';

/** What the server gives a few times a day. */
export interface RewardPoint {
  /** How it is earned. Nobody can prove a video or a share: they are believed, up to the day's limit. */
  type: BonusGetTypeEnum;
  perDay: number;
  award(who: Who): Goods[];
  /** Who may have it; anybody when left out. */
  isFor?: (account: Account, server: GameServer) => boolean;
}

/** With fewer beans no room is open. Whoever has gone broke in a round has none at all. */
const CHEAPEST_ROOM = Math.min(
  ...Object.keys(roomTable).map((id) => stakesOf(Number(id))?.lower ?? Infinity),
);

/** Nobody at a cheap table gets what is given at a dear one. */
const relief = (level: number, bottomPoint: number): RewardPoint => ({
  type: BonusGetTypeEnum.VEDIO_AD,
  perDay: 2,
  award: (who) => [beans(400 * bottomPoint * privilegesOf(who).reliefMultiple)],
  isFor: (account, { rooms }) =>
    account.money < CHEAPEST_ROOM && levelOf(rooms.tableOf(account)?.stakes.roomId ?? 0) === level,
});

/** By bonus code. */
export const rewardPoints: Partial<Record<number, RewardPoint>> = {
  [BonusCode.FREE_JIN_DOU]: { type: BonusGetTypeEnum.VEDIO_AD, perDay: 5, award: () => [beans(50_000)] },
};

// The relief of a room is worth more where more is played for.
for (const [id, room] of Object.entries(roomTable)) {
  const stakes = stakesOf(Number(id));
  if (!stakes || !room) continue;
  for (const code of [room.roundBonusCode, room.settlementBonusCode]) {
    if (code) rewardPoints[code] = relief(levelOf(stakes.roomId), stakes.bottomPoint);
  }
}
