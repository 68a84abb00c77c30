import { DataEnum } from '../../core/enums/DataEnum';
import { LocalStorageEnum } from '../../core/enums/LocalStorageEnum';
import { LogUtil } from '../../core/log/LogUtil';
import type { HallCmd } from '../messages';
import { isOk } from '../ResultCode';
import { BaseCmdHandler } from './BaseCmdHandler';

/** Forgets the player, and nothing else that the storage holds, and starts over. */
export class CloseAccountResultHandler extends BaseCmdHandler<HallCmd.CloseAccountResult> {
  handle(message: HallCmd.CloseAccountResult | null): void {
    if (!message?.result) return;
    if (!isOk(message)) {
      LogUtil.log(message.result.msg);
      return;
    }
    appContext.dataRep.clearContainer(DataEnum.USER);
    // The login is forgotten last, unless another page has stored a newer one.
    const { LOGIN_INFO, ...entries } = LocalStorageEnum;
    for (const key of Object.values(entries)) appContext.sdk.removeStorageSync(key);
    // The sound switches went with the rest, and without them nothing sounds.
    appContext.configHelper.getUserSettingStorage()?.resetUserSetting();
    appContext.uiMgr.clearDialog();
    appContext.loginManager.clearAccountRelogin();
  }
}
