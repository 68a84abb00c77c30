/*
 * Lets people meet at a private table by a shared invite number. The hall question and the room
 * login both look the number up through `openTable`, so a table that closes, fills or starts
 * between the two steps is still refused at login. A login without a number may open a new table
 * instead. Ready and kick requests go through `placeBetweenRounds`, which turns them down during a
 * round. Seats live in `server.rooms`, and refusals are thrown before a handler changes any seat.
 */
import { RoomIdEnum } from '../../src/core/enums/RoomIdEnum';
import { CmdType } from '../../src/net/CmdType';
import { HallCmd, RoomCmd } from '../../src/net/messages';
import { ResultCode } from '../../src/net/ResultCode';
import type { Feature } from '../feature';
import { addressOf, packet } from '../links';
import { keepPace } from '../pace';
import { answered, type Call, Refusal, type Requests } from '../requests';
import type { Place } from '../room/Rooms';
import type { GameServer } from '../server';
import { FriendTable, SENT_AWAY } from './FriendTable';
import { takeUntold } from './sendAway';
import { countWrongNumber, refuseGuesser } from './wrongNumbers';

/** What strangers hear of any room that they can't enter: guessing numbers tells nothing. */
const NOT_OPEN = '房间不存在、已满员或正在对局';

const requests: Requests = {
  [CmdType.GET_FRIEND_ROOM_SERVER]: answered(
    CmdType.GET_FRIEND_ROOM_SERVER,
    HallCmd.GetFriendRoomServer,
    HallCmd.GetFriendRoomServerResult,
    (call, { inviteCode }) => {
      const { server, account, link } = call;
      const roomId = RoomIdEnum.FRIEND_FIELD;
      const table = openTable(call, inviteCode);
      const place = server.rooms.placeOf(account);
      // `giveUp` runs at once and only its packet waits in `call.after`. If it throws, the room
      // choice below is not made. Somebody who reopens the link of their own table keeps the seat.
      if (place && place.table !== table) call.after.push(giveUp(call, place));
      server.rooms.chooseRoom(account, roomId);
      return { roomId, url: addressOf('/room', link) };
    },
  ),

  [CmdType.READY]: answered(CmdType.READY, RoomCmd.Ready, RoomCmd.ReadyResult, (call, { ready }) => {
    const { table, player } = placeBetweenRounds(call);
    keepPace(call);
    table.setReady(player, ready);
  }),

  [CmdType.KICK_OUT_PLAYER]: answered(
    CmdType.KICK_OUT_PLAYER,
    RoomCmd.KickOutPlayer,
    RoomCmd.KickOutPlayerResult,
    (call, { username }) => {
      const { table, player } = placeBetweenRounds(call);
      if (!player.master) throw new Refusal('只有房主可以请人离开');
      const guest = table.players.find(({ account }) => account.username === username);
      // The master can't remove themselves, and gets the same answer as for a name that isn't at
      // the table.
      if (!guest || guest === player) throw new Refusal('这位玩家不在房间里');
      if (guest.isBot) table.leave(guest);
      else table.turnAway(guest, call.link);
    },
  ),
};

export const friends: Feature = {
  switches: { friendModeSwitch: true },
  requests,
  tables: { [RoomIdEnum.FRIEND_FIELD]: tableFor },
  roomData({ server, account }) {
    const table = server.rooms.tableOf(account);
    return table instanceof FriendTable ? { notice: table.takeNotice(account) } : {};
  },
  // Taking also deletes, so a reason is told once: the next call gives an empty list.
  hallPushes: ({ account }) => takeUntold(account),
};

/** The table of the number that the login brings; without one, a new table. */
function tableFor(call: Call, login: RoomCmd.RoomLogin, isChosen: boolean): FriendTable {
  // A missing parameter decodes as an empty message, whose number is 0. If `isChosen` is false,
  // that 0 goes on to `openTable` and matches no table, since `freeCode` starts at 100000.
  const { inviteCode } = RoomCmd.EnterFriendRoomParam.fromBinary(login.enterRoomParam ?? new Uint8Array());
  if (!inviteCode && isChosen) return new FriendTable(call.server, freeCode(call.server));
  return openTable(call, inviteCode);
}

function openTable(call: Call, inviteCode: number): FriendTable {
  // Comes before the lookup, so a refused guesser learns nothing about the number.
  refuseGuesser(call);
  const table = tableWith(call.server, inviteCode);
  if (!table) countWrongNumber(call);
  if (table?.guests.refuses(call.account, call.link)) throw new Refusal(SENT_AWAY);
  // A missing table gives undefined here, so a wrong number and a full table get the same words.
  if (!table?.takesGuests) throw new Refusal(NOT_OPEN);
  const isEarly = table.isPlaying && table.guests.misses(call.account);
  if (isEarly) throw new Refusal(`本局结束后，${table.wayBack}`);
  return table;
}

function tableWith(server: GameServer, inviteCode: number): FriendTable | undefined {
  return [...server.rooms.tables]
    .filter((table) => table instanceof FriendTable)
    .find((table) => table.inviteCode === inviteCode);
}

/** Six digits; a leading zero would be lost on the wire. */
function freeCode(server: GameServer): number {
  const code = server.random.between(100_000, 999_999);
  // A number in use is drawn again: if 123456 has a table, the function calls itself until one is
  // free.
  return tableWith(server, code) ? freeCode(server) : code;
}

/** The seat to which the game has led somebody who opened it by another friend's link. It ends no table. */
function giveUp({ server, account }: Call, { table, player }: Place) {
  if (table.isBound(player)) throw new Refusal('您当前在房间内,请返回大厅重新点击邀请卡片');
  player.link = null;
  server.rooms.standUp(account);
  return packet(CmdType.LEAVE_ROOM_RESULT, RoomCmd.LeaveRoomResult, { result: { code: ResultCode.OK } });
}

function placeBetweenRounds({ server, account }: Call) {
  const place = server.rooms.placeOf(account);
  // Having no seat at all fails this test too, and callers get the table typed as a `FriendTable`.
  if (!(place?.table instanceof FriendTable)) throw new Refusal('当前不在好友房内');
  if (place.table.isPlaying) throw new Refusal('对局正在进行');
  return { table: place.table, player: place.player };
}
