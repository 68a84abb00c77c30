import { roomTable } from '../../src/core/enums/roomTable';
import { CmdType } from '../../src/net/CmdType';
import { RoomCmd } from '../../src/net/messages';
import { ServerTableState } from '../../src/table/enums/ServerGameState';
import { type Account, userRecord } from '../accounts';
import { answered, Refusal, silent } from '../requests';
import { modeOf, roomsOfMode, stakesOf } from '../rooms';
import type { GameServer } from '../server';
import type { Rooms } from './api';

/** Tables at which nobody else sits down yet: a player who enters keeps waiting for others. */
export function createRooms(_server: GameServer): Rooms {
  const chosen = new Map<Account, number>();

  return {
    seatOf: () => null,

    chooseRoom(account, roomId) {
      chosen.set(account, roomId);
    },

    login({ account, link }) {
      const roomId = chosen.get(account);
      const stakes = stakesOf(roomId ?? 0);
      if (!stakes) throw new Refusal('请先选择房间');
      return {
        room: roomRecord(stakes.roomId),
        roomItems: roomItems(stakes.roomId),
        table: {
          tableId: 1,
          tableType: stakes.roomId,
          tableState: ServerTableState.MATCHING,
          seat: [{ seatNumber: 1, user: userRecord(account, link.host) }],
        },
        extraData: RoomCmd.RoomLoginExtraData.toBinary({ monthCardData: { hasMonthCard: false } }),
      };
    },

    linkClosed() {},

    requests: {
      [CmdType.LEAVE_ROOM]: answered(
        CmdType.LEAVE_ROOM,
        RoomCmd.LeaveRoom,
        RoomCmd.LeaveRoomResult,
        ({ account }) => {
          chosen.delete(account);
        },
      ),
      [CmdType.ONE_MORE_ROUND]: silent(RoomCmd.OneMoreRound, () => {}),
      [CmdType.CANCEL_TEMP_LEAVE]: silent(RoomCmd.CancelTempLeave, () => {}),
      [CmdType.PLAY_CARD]: silent(RoomCmd.PlayCard, () => {}),
      [CmdType.OPERATE]: silent(RoomCmd.Operate, () => {}),
    },
  };
}

function roomRecord(roomId: number) {
  const { bottomPoint = 1, roundTicket = 0 } = stakesOf(roomId) ?? {};
  const data = { bottomPoint, roundTicket, maxFan: -1, reviveCardAward: 4_000_000 };
  return { roomId, data: RoomCmd.RoomData.toBinary(data) };
}

/** The rooms of the same play mode. Without the two permissions there is no chat and no touching of avatars. */
function roomItems(roomId: number) {
  return {
    roomItem: roomsOfMode(modeOf(roomId)).map(({ roomId, lower, upper }) => ({
      roomId,
      lower,
      upper,
      ableSendTextMsg: true,
      ableOperateInterAction: true,
      reviveVideoBonusCode: roomTable[roomId]?.roundBonusCode ?? 0,
    })),
  };
}
