import { DataEnum } from '../../core/enums/DataEnum';
import type { RoomCmd } from '../messages';
import { isOk } from '../ResultCode';
import { store } from '../store';
import { BaseDispatcher } from './BaseDispatcher';

/** The server seats players by itself: at their first table and for each next round. */
export class EnterTableResultDispatcher extends BaseDispatcher<RoomCmd.EnterTableResult> {
  protected override followUp(message: RoomCmd.EnterTableResult): void {
    const { result, table } = message;
    if (isOk(message)) {
      if (table) store(DataEnum.TABLE, table);
    } else if (result) {
      appContext.uiMgr.showToast(result.msg);
    }
  }
}
