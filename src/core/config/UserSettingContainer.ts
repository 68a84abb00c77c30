import { LocalStorageEnum } from '../enums/LocalStorageEnum';
import { LogUtil } from '../log/LogUtil';
import { BaseConfigContainer, type ConfigCallback } from './BaseConfigContainer';
import { loadConfigFile } from './loadConfigFile';
import { UserSettingData } from './UserSettingData';

/** The sound switches as they stood at the start. */
export class UserSettingContainer extends BaseConfigContainer {
  userSettingData = new UserSettingData();

  constructor(callback: ConfigCallback) {
    super();
    const stored: unknown = appContext.sdk.getStorageSync(LocalStorageEnum.USER_SETTING_STORAGE);
    if (typeof stored === 'string' && stored) {
      this.userSettingData.readSetting(stored);
      return;
    }
    // Stored before the file is in: without the entry nothing sounds.
    this.userSettingData.resetUserSetting();
    loadConfigFile<UserSettingData>(
      'config/userConfig',
      (file) => {
        this.userSettingData = new UserSettingData(file);
        callback?.();
      },
      (error) => LogUtil.error(error),
    );
  }
}
