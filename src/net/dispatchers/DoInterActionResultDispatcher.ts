import { DataEnum } from '../../core/enums/DataEnum';
import { RoomCmd } from '../messages';
import { isOk } from '../ResultCode';
import { store } from '../store';
import { BaseDispatcher } from './BaseDispatcher';

/** The server tells only the others of a thrown egg or rose; the own one joins theirs here. */
export class DoInterActionResultDispatcher extends BaseDispatcher<RoomCmd.DoInterActionResult> {
  protected override followUp(message: RoomCmd.DoInterActionResult): void {
    if (!isOk(message)) return;
    const { fromSeatNum, toSendSeatNum, interActionCode } = message;
    const action = RoomCmd.BInterAction.create({ fromSeatNum, toSendSeatNum, interActionCode });
    store(DataEnum.B_INTER_ACTION, action);
  }
}
