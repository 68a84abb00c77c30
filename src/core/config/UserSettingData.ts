import { LocalStorageEnum } from '../enums/LocalStorageEnum';
import { SettingDialogSwitchStateEnum } from '../enums/SettingDialogSwitchStateEnum';
import { LogUtil } from '../log/LogUtil';

const { ON, OFF } = SettingDialogSwitchStateEnum;

/** The sound switches. They live in the device's storage, where the sounds look them up; each change is stored. */
export class UserSettingData {
  bgmIsOpen: SettingDialogSwitchStateEnum = ON;
  efxIsOpen: SettingDialogSwitchStateEnum = ON;

  constructor(record?: Pick<UserSettingData, 'bgmIsOpen' | 'efxIsOpen'>) {
    if (!record) return;
    this.bgmIsOpen = record.bgmIsOpen;
    this.efxIsOpen = record.efxIsOpen;
  }

  setBGMSwitch(on: boolean): void {
    this.bgmIsOpen = on ? ON : OFF;
    this.#store();
  }

  setEfxSwitch(on: boolean): void {
    this.efxIsOpen = on ? ON : OFF;
    this.#store();
  }

  resetUserSetting(): void {
    this.bgmIsOpen = ON;
    this.efxIsOpen = ON;
    this.#store();
  }

  /** Takes what a stored text says; what it leaves out stays. */
  readSetting(text: string): void {
    try {
      const stored: Partial<UserSettingData> | null = JSON.parse(text);
      this.bgmIsOpen = stored?.bgmIsOpen ?? this.bgmIsOpen;
      this.efxIsOpen = stored?.efxIsOpen ?? this.efxIsOpen;
    } catch (error) {
      LogUtil.error(error);
    }
  }

  #store(): void {
    try {
      appContext.sdk.setStorageSync(LocalStorageEnum.USER_SETTING_STORAGE, JSON.stringify(this));
    } catch (error) {
      LogUtil.error(error);
    }
  }
}
