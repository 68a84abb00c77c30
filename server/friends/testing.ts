import { RoomIdEnum } from '../../src/core/enums/RoomIdEnum';
import { CmdType } from '../../src/net/CmdType';
import { HallCmd, RoomCmd } from '../../src/net/messages';
import type { SteppedScheduler } from '../clock';
import type { ArrangedRound } from '../room/round/deal';
import type { Round } from '../room/round/Round';
import { TestPlayer } from '../room/testing';
import { enterHall, type TestLink, type WatchedServer } from '../testing';

const roomId = RoomIdEnum.FRIEND_FIELD;

interface World {
  server: WatchedServer;
  time: SteppedScheduler;
}

export class Friend extends TestPlayer {
  get inviteCode(): number {
    return RoomCmd.FriendTableData.fromBinary(this.entry.table?.tableData ?? new Uint8Array()).inviteCode;
  }

  ready(ready = true) {
    return this.link.ask(CmdType.READY, RoomCmd.Ready, { ready }, RoomCmd.ReadyResult).result;
  }

  kick({ username }: { username: string }) {
    const { KickOutPlayer, KickOutPlayerResult } = RoomCmd;
    return this.link.ask(CmdType.KICK_OUT_PLAYER, KickOutPlayer, { username }, KickOutPlayerResult).result;
  }

  leave() {
    return this.link.ask(CmdType.LEAVE_ROOM, RoomCmd.LeaveRoom, {}, RoomCmd.LeaveRoomResult).result;
  }
}

/** A new guest who has opened a friend room. */
export function openRoom({ server, time }: World): Friend {
  const { hall, username, token, account } = enterHall(server, time);
  hall.ask(CmdType.CHOOSE_ROOM, HallCmd.ChooseRoom, { roomId }, HallCmd.ChooseRoomResult);
  return new Friend(server, time, account, { username, token, roomId });
}

/** A new guest who asks the hall for a room's number, and logs in to it whatever the hall has said. */
export function joinRoom({ server, time }: World, inviteCode: number): Friend & { isFound: boolean } {
  const { hall, username, token, account } = enterHall(server, time);
  const { url } = findRoom(hall, inviteCode);
  const enterRoomParam = RoomCmd.EnterFriendRoomParam.toBinary({ inviteCode });
  const login = { username, token, roomId, enterRoomParam };
  return Object.assign(new Friend(server, time, account, login), { isFound: Boolean(url) });
}

/** Makes new guests who come from an address. */
export function playersFrom({ server, time }: World) {
  const connect = server.connect.bind(server);
  return (address: string, number: number) => {
    server.connect = (path, handlers, name) => connect(path, handlers, name, address);
    return joinRoom({ server, time }, number);
  };
}

export function findRoom(link: TestLink, inviteCode: number): HallCmd.GetFriendRoomServerResult {
  const { GetFriendRoomServer: question, GetFriendRoomServerResult: answer } = HallCmd;
  return link.ask(CmdType.GET_FRIEND_ROOM_SERVER, question, { inviteCode }, answer);
}

/** Seat 1 discards 28 by itself, and seat 2 can win on it. */
export const quickWin = (): ArrangedRound => ({
  banker: 1,
  hands: {
    1: [11, 11, 12, 14, 15, 17, 19, 31, 33, 34, 36, 38, 39, 28],
    2: [21, 21, 22, 22, 23, 23, 24, 25, 26, 27, 28, 28, 29],
  },
});

/** Leaves a round that has been dealt only a few draws. */
export function cutWall({ wall }: Round, draws = 0) {
  wall.splice(0, wall.length - draws);
}
