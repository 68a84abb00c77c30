import { GameModeEnum } from '../src/core/enums/GameModeEnum';
import { RoomIdEnum } from '../src/core/enums/RoomIdEnum';
import { roomTable } from '../src/core/enums/roomTable';

/** The stakes of a room, in beans. */
export interface Stakes {
  roomId: number;
  /** What a player needs to enter, and may have at most; 0: no limit. */
  lower: number;
  upper: number;
  /** Price of one flower. */
  bottomPoint: number;
  /** Taken from each player every round. */
  roundTicket: number;
}

/**
 * From the novice room up. A quick start leads to the last room that the beans reach, so each room after the first asks
 * for 1200 hua or more: with those, less than one round in a hundred costs all beans, and less than one in ten half.
 */
const LEVELS: [lower: number, upper: number, bottomPoint: number, roundTicket: number][] = [
  [2_000, 1_500_000, 50, 200],
  [600_000, 15_000_000, 500, 2_000],
  [6_000_000, 150_000_000, 5_000, 20_000],
  [25_000_000, 500_000_000, 20_000, 100_000],
  [120_000_000, 2_500_000_000, 100_000, 400_000],
  [500_000_000, 0, 400_000, 2_000_000],
  [2_500_000_000, 0, 2_000_000, 10_000_000],
];

const coinRooms: Stakes[] = Object.values(RoomIdEnum)
  .filter((roomId) => roomId !== RoomIdEnum.FRIEND_FIELD)
  .sort((a, b) => a - b)
  .map((roomId) => {
    const [lower, upper, bottomPoint, roundTicket] = LEVELS[(roomId % 1000) - 1];
    // The highest room of a mode is open to all who are too rich for the others, whatever its level.
    return { roomId, lower, upper: roomTable[roomId + 1] ? upper : 0, bottomPoint, roundTicket };
  });

export function stakesOf(roomId: number) {
  return coinRooms.find((room) => room.roomId === roomId);
}

/** The rooms of a play mode, cheapest first: the client takes the last one that the player can afford. */
export function roomsOfMode(mode: number | undefined) {
  return coinRooms.filter((room) => roomTable[room.roomId]?.playMode === mode);
}

export function modeOf(roomId: number): GameModeEnum | undefined {
  return roomTable[roomId]?.playMode;
}

export const COIN_MODES: readonly number[] = [
  GameModeEnum.XUE_LIU_CHENG_HE,
  GameModeEnum.LIU_GE_HONG_ZHONG,
  GameModeEnum.WU_HONG_ZHONG,
];

/** 1 for the cheapest room of each mode. */
export const levelOf = (roomId: number) => roomId % 1000;
