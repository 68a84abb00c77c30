import { DataEnum } from '../../core/enums/DataEnum';
import { type Cmd, RoomCmd } from '../../net/messages';
import { store } from '../../net/store';
import type { LSGameData } from '../LSGameData';
import type { ILocalDispatcher } from './ILocalDispatcher';
import { OK, readRequest } from './packets';

// What the player says or throws is answered, and comes back at once for the table to show.

export class ExpressionInteractionResultLocalDispatcher implements ILocalDispatcher {
  dispatch(packet: Cmd.Packet, round: LSGameData | undefined): void {
    const { interActionCode, toSeatNum } = readRequest(RoomCmd.DoInterAction, packet);
    const echo = { fromSeatNum: round?.ownSeat?.num, toSendSeatNum: toSeatNum, interActionCode };
    store(DataEnum.DO_INTER_ACTION_RESULT, RoomCmd.DoInterActionResult.create(OK));
    store(DataEnum.B_INTER_ACTION, RoomCmd.BInterAction.create(echo));
  }
}

export class SendTextMsgLocalDispatcher implements ILocalDispatcher {
  dispatch(packet: Cmd.Packet, round: LSGameData | undefined): void {
    const { textCode } = readRequest(RoomCmd.SendTextMsg, packet);
    store(DataEnum.SEND_TEXT_MSG_RESULT, RoomCmd.SendTextMsgResult.create(OK));
    store(DataEnum.B_TEXT_MSG, RoomCmd.BTextMsg.create({ fromSeatNum: round?.ownSeat?.num, textCode }));
  }
}

/** Registered under no code: there is no request for emoji, and no message to echo one with. */
export class SendEmojiMsgLocalDispatcher implements ILocalDispatcher {
  dispatch(): void {}
}
