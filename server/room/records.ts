import type { PartialMessage } from '@protobuf-ts/runtime';
import { dragonsOf } from '../../src/core/enums/GameModeEnum';
import { roomTable } from '../../src/core/enums/roomTable';
import { RoomCmd, type UserCmd } from '../../src/net/messages';
import { type Account, userRecord } from '../accounts';
import { modeOf, roomsOfMode, type Stakes } from '../rooms';
import { REVIVE_CARD_AWARD } from './revive/BrokePlayers';

/** No cap on what a win counts. */
const NO_LIMIT = -1;

export function roomRecord({ roomId, bottomPoint, roundTicket }: Stakes): PartialMessage<RoomCmd.Room> {
  const data = { bottomPoint, roundTicket, maxFan: NO_LIMIT, reviveCardAward: REVIVE_CARD_AWARD };
  return { roomId, data: RoomCmd.RoomData.toBinary(data) };
}

/** The rooms of the same play mode. Without the two permissions there is no chat and no touching of avatars. */
export function roomItems(stakes: Stakes): PartialMessage<RoomCmd.RoomItems> {
  const rooms = roomsOfMode(modeOf(stakes.roomId));
  return {
    roomItem: (rooms.length > 0 ? rooms : [stakes]).map(({ roomId, lower, upper }) => ({
      roomId,
      lower,
      upper,
      ableSendTextMsg: true,
      ableOperateInterAction: true,
      reviveVideoBonusCode: roomTable[roomId]?.roundBonusCode ?? 0,
    })),
  };
}

export const dragonsIn = (roomId: number): number => dragonsOf(modeOf(roomId));

/** A player as the others at the table see it. */
export function publicRecord(account: Account, host: string): UserCmd.User {
  return { ...userRecord(account, host), accountId: 0, secondMoney: 0, vipCurExp: 0, propCards: [] };
}
