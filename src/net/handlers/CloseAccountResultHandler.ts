import { DataEnum } from '../../core/enums/DataEnum';
import { LocalStorageEnum } from '../../core/enums/LocalStorageEnum';
import { LogUtil } from '../../core/log/LogUtil';
import type { HallCmd } from '../messages';
import { isOk } from '../ResultCode';
import { BaseCmdHandler } from './BaseCmdHandler';

/** The switches belong to the device. The login is forgotten below, unless another page has stored a newer one. */
const staying: readonly string[] = [LocalStorageEnum.USER_SETTING_STORAGE, LocalStorageEnum.LOGIN_INFO];

/** Forgets the player, and nothing else that the storage holds, and starts over. */
export class CloseAccountResultHandler extends BaseCmdHandler<HallCmd.CloseAccountResult> {
  handle(message: HallCmd.CloseAccountResult | null): void {
    if (!message?.result) return;
    if (!isOk(message)) {
      LogUtil.log(message.result.msg);
      return;
    }
    appContext.dataRep.clearContainer(DataEnum.USER);
    for (const key of Object.values(LocalStorageEnum)) {
      if (!staying.includes(key)) appContext.sdk.removeStorageSync(key);
    }
    appContext.uiMgr.clearDialog();
    appContext.loginManager.clearAccountRelogin();
  }
}
