/*
 * Answers what a player asks before sitting down: the rooms of a play mode, and whether and where
 * to enter one. Choosing a room looks first at the seat the account already has, then at the
 * tables that features bring, then at the coin rooms; only these last check the player's money. It
 * keeps no state of its own: seats, tables and choices belong to `server.rooms`.
 */
import { RedDotCodeEnum } from '../src/core/enums/RedDotCodeEnum';
import { roomTable } from '../src/core/enums/roomTable';
import { CmdType } from '../src/net/CmdType';
import { HallCmd, RedPointCmd } from '../src/net/messages';
import { ResultCode } from '../src/net/ResultCode';
import { ServerType } from '../src/net/ServerType';
import type { Feature } from './feature';
import { addressOf } from './links';
import { answered, Refusal, type Requests } from './requests';
import { COIN_MODES, roomsOfMode, stakesOf } from './rooms';
import type { GameServer } from './server';

/** What the hall answers. The client asks the server that it connected last, so the tables answer these too. */
const requests: Requests = {
  [CmdType.CHOOSE_PLAY_MODE]: answered(
    CmdType.CHOOSE_PLAY_MODE,
    HallCmd.ChoosePlayMode,
    HallCmd.ChoosePlayModeResult,
    ({ server }, { code }) => {
      if (!COIN_MODES.includes(code)) throw new Refusal('没有这个玩法');
      const roomInfo = roomsOfMode(code).map(({ roomId, lower, upper, bottomPoint }) => ({
        roomId,
        name: roomTable[roomId]?.nextRoomText ?? '',
        lowerLimit: lower,
        higherLimit: upper,
        playerCount: playerCount(server, roomId),
        bottomPoint,
        maxFan: -1,
      }));
      // The list of rooms is serialized on its own and travels as bytes inside the outer message,
      // so the reader has to decode twice.
      return { playMode: { code, data: HallCmd.ClassicModeData.toBinary({ roomInfo }) } };
    },
  ),

  [CmdType.LEAVE_PLAY_MODE]: answered(
    CmdType.LEAVE_PLAY_MODE,
    HallCmd.LeavePlayMode,
    HallCmd.LeavePlayModeResult,
    () => {},
  ),

  [CmdType.CHOOSE_ROOM]: answered(
    CmdType.CHOOSE_ROOM,
    HallCmd.ChooseRoom,
    HallCmd.ChooseRoomResult,
    ({ server, link, account, before }, request) => {
      // Who has a seat is sent back to it, whatever room was asked for: with a seat in room 5, a
      // request for room 7 answers 5. Money is not checked again, so a player who has lost much
      // can still return.
      const seat = server.rooms.seatOf(account);
      const roomId = seat ?? request.roomId;
      if (seat === null && roomId in server.merged((feature) => feature.tables)) {
        server.rooms.chooseRoom(account, roomId);
      } else if (seat === null) {
        // The id comes from the client, so it may name no room at all.
        const stakes = stakesOf(roomId);
        if (!stakes) throw new Refusal('房间不存在');
        const { lower, upper } = stakes;
        if (account.money < lower) {
          // Features may add packets here, such as the offer of a gift bag, besides the refusal
          // itself.
          before.push(
            ...server.features.flatMap(
              (feature) => feature.onRoomRefused?.({ server, account }, stakes) ?? [],
            ),
          );
          return { result: { code: ResultCode.NO_MONEY_TO_PLAY }, roomId };
        }
        // An `upper` of 0 means no limit. Both comparisons are strict, so a balance equal to
        // either limit gets in.
        if (upper > 0 && account.money > upper)
          return { result: { code: ResultCode.TOO_MUCH_MONEY_STOP_ENTER }, roomId };
        server.rooms.chooseRoom(account, roomId);
      }
      return { roomId, roomServer: { type: ServerType.Room, url: addressOf('/room', link) } };
    },
  ),

  [CmdType.REFRESH_USER_ACCESSIBLE_INFO]: answered(
    CmdType.REFRESH_USER_ACCESSIBLE_INFO,
    RedPointCmd.RefreshUserAccessibleInfo,
    RedPointCmd.RefreshUserAccessibleInfoResult,
    () => ({ item: Object.values(RedDotCodeEnum).map((code) => ({ code, isAccessible: false })) }),
  ),
};

export const hall: Feature = { requests };

/** How many sit there now, bots included. A table also keeps those who have left its round. */
function playerCount({ rooms }: GameServer, roomId: number) {
  // Someone who left may be in the `players` of an old table while sitting at a new one, so a
  // human counts only where `tableOf` points now. A table with one bot, one human present and one
  // gone counts 2.
  const tables = [...rooms.tables].filter(({ stakes }) => stakes.roomId === roomId);
  return tables.flatMap((table) =>
    table.players.filter(({ isBot, account }) => isBot || rooms.tableOf(account) === table),
  ).length;
}
