import { DataEnum } from '../../core/enums/DataEnum';
import { LoadStatics } from '../../core/LoadStatics';
import type { RoomCmd } from '../messages';
import { isOk } from '../ResultCode';
import { BaseCmdHandler } from './BaseCmdHandler';

const tableData: readonly DataEnum[] = [
  DataEnum.GAME_CMD_RESULT,
  DataEnum.GAME_DATA,
  DataEnum.BREADY_OR_NOT,
  DataEnum.CHANGE_TABLE_RESULT,
  DataEnum.READY_RESULT,
  DataEnum.TABLE,
  DataEnum.PUSH_RECHARGE_ITEM,
];

/**
 * The way back to the hall. It leads through the gate, which knows whether the player still has a seat; so does
 * a refusal.
 */
export class LeaveRoomResultHandler extends BaseCmdHandler<RoomCmd.LeaveRoomResult> {
  handle(message: RoomCmd.LeaveRoomResult | null): void {
    if (!message) return;
    appContext.loginManager.startGateLogin();
    if (!isOk(message)) return;
    for (const key of tableData) appContext.dataRep.clearContainer(key);
    LoadStatics.isRoomReturnHall = true;
  }
}
