/*
 * Passes a phrase or a thrown prop from one player to the others at the same table. Both requests
 * go the same way: find the sender's place, check the code against the client's own configuration,
 * keep the pace, push to the others and answer the sender with the same content. Nothing is stored
 * here.
 */
import { CmdType } from '../../src/net/CmdType';
import { type Cmd, RoomCmd } from '../../src/net/messages';
import { text as phrases, action as props } from '../../src/resources/config/interaction.json';
import type { Feature } from '../feature';
import { packet } from '../links';
import { keepPace } from '../pace';
import { answered, type Call, Refusal, type Requests } from '../requests';
import type { Place } from '../room/Rooms';

const requests: Requests = {
  [CmdType.SEND_TEXT_MSG]: answered(
    CmdType.SEND_TEXT_MSG,
    RoomCmd.SendTextMsg,
    RoomCmd.SendTextMsgResult,
    (call, { textCode }) => {
      const place = placeOf(call);
      if (!phrases.some(({ code }) => code === textCode)) throw new Refusal('没有这句话');
      // Comes after the checks, so a request that they refuse does not get this far, and before
      // the push, so one refused here reaches nobody.
      keepPace(call);
      const said = { fromSeatNum: place.player.number, textCode };
      tellOthers(place, packet(CmdType.B_TEXT_MSG, RoomCmd.BTextMsg, said));
      return said;
    },
  ),

  [CmdType.DO_INTER_ACTION]: answered(
    CmdType.DO_INTER_ACTION,
    RoomCmd.DoInterAction,
    RoomCmd.DoInterActionResult,
    (call, { interActionCode, toSeatNum }) => {
      const place = placeOf(call);
      if (!props.some(({ code }) => code === interActionCode)) throw new Refusal('没有这个表情');
      const target = place.table.players.find(({ number }) => number === toSeatNum);
      // An empty seat, a seat number that does not exist and the sender's own seat are all refused
      // alike.
      if (!target || target === place.player) throw new Refusal('这个座位上没有别的玩家');
      keepPace(call);
      const thrown = { fromSeatNum: place.player.number, toSendSeatNum: toSeatNum, interActionCode };
      tellOthers(place, packet(CmdType.B_INTER_ACTION, RoomCmd.BInterAction, thrown));
      return thrown;
    },
  ),
};

/** Phrases and thrown props, at every kind of table. */
export const chat: Feature = { requests };

function placeOf({ server, account }: Call): Place {
  const place = server.rooms.placeOf(account);
  if (!place) throw new Refusal('当前不在房间内');
  return place;
}

/** The sender's client plays the answer, and would play a push as well. */
function tellOthers({ table, player }: Place, push: Cmd.Packet) {
  // A player without a link is skipped and does not get the message later.
  for (const other of table.players) if (other !== player) other.link?.send(push);
}
