import { CmdType } from '../../src/net/CmdType';
import { type Cmd, RoomCmd } from '../../src/net/messages';
import { ResultCode } from '../../src/net/ResultCode';
import type { Account } from '../accounts';
import { packet } from '../links';
import type { Player } from '../room/Table';
import type { GameServer } from '../server';

/** The hall shows such a message in a tip of its own. */
const IMPORTANT = 1;

/** For those who were not there to be told. */
const untold = new WeakMap<Account, Cmd.Packet>();

/** Takes a person's seat. The client goes back to the hall as if it had asked to, and says there why. */
export function sendAway(server: GameServer, player: Player, msg: string) {
  const { account, link } = player;
  player.link = null;
  server.rooms.standUp(account);
  const reason = packet(CmdType.PUSH_KICK_OUT_MSG, RoomCmd.PushKickOutMsg, { type: IMPORTANT, msg });
  const left = packet(CmdType.LEAVE_ROOM_RESULT, RoomCmd.LeaveRoomResult, {
    result: { code: ResultCode.OK },
  });
  if (link && !link.isSilent) return link.send(reason, left);
  untold.set(account, reason);
  // A line that recovers leads to the hall too.
  link?.send(left);
}

export function takeUntold(account: Account): Cmd.Packet[] {
  const reason = untold.get(account);
  untold.delete(account);
  return reason ? [reason] : [];
}
