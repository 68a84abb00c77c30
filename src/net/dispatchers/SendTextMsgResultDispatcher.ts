import { DataEnum } from '../../core/enums/DataEnum';
import { RoomCmd } from '../messages';
import { isOk } from '../ResultCode';
import { store } from '../store';
import { BaseDispatcher } from './BaseDispatcher';

/** The server tells only the others of a chat line; the own one joins theirs here. */
export class SendTextMsgResultDispatcher extends BaseDispatcher<RoomCmd.SendTextMsgResult> {
  protected override followUp(message: RoomCmd.SendTextMsgResult): void {
    if (!isOk(message)) return;
    const { fromSeatNum, textCode } = message;
    store(DataEnum.B_TEXT_MSG, RoomCmd.BTextMsg.create({ fromSeatNum, textCode }));
  }
}
