import { DataEnum } from '../../core/enums/DataEnum';
import { LogUtil } from '../../core/log/LogUtil';
import { isOk } from '../isOk';
import type { HallCmd } from '../messages';
import { BaseCmdHandler } from './BaseCmdHandler';

/** Forgets the player and starts over. */
export class CloseAccountResultHandler extends BaseCmdHandler<HallCmd.CloseAccountResult> {
  handle(message: HallCmd.CloseAccountResult | null): void {
    if (!message?.result) return;
    if (!isOk(message)) {
      LogUtil.log(message.result.msg);
      return;
    }
    appContext.dataRep.clearContainer(DataEnum.USER);
    appContext.sdk.clearStorageSync();
    appContext.loginManager.clearAccountRelogin();
  }
}
