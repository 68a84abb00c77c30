/*
 * Shows the stored settings on two switches and carries each change through to storage, the audio
 * and the statistics. `onLoad` reads the saved text into `userSettingStorage`, and `onShow` then
 * sets the switches from it, so the reading has to come first. From then on the handlers read a
 * switch and write its state back through `userSettingStorage`. The other buttons copy a text,
 * call the support or open a further dialog, and the private `report` names most of these steps
 * for the statistics.
 */
import { HallStatisticEnum } from '../../core/analytics/HallStatisticEnum';
import { UserSettingData } from '../../core/config/UserSettingData';
import { DataEnum } from '../../core/enums/DataEnum';
import { LocalStorageEnum } from '../../core/enums/LocalStorageEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { BaseUI } from '../../core/ui/BaseUI';
import type { Label, Node, Toggle } from '../../engine';
import type { UserCmd } from '../../net/messages';
import { stored } from '../../net/store';
import { contactSupport } from '../../payment/contactSupport';
import { versionLine } from './publishing';

/** So many changes of the sound switch, while the dialog is open, turn on the debug mode. */
const CHANGES_TO_DEBUG = 15;

/** Music and sounds on or off, and the ways to support, agreements and the account. */
export class SettingDialog extends BaseUI {
  // Linked by the prefab.
  /** The support's WeChat account. */
  wxLable!: Label;
  version!: Label;
  playSoundEffectToggle!: Toggle;
  playBackGroundMusicToggle!: Toggle;
  userAgreementAndPrivacyNode!: Node;

  userSettingStorage = new UserSettingData();
  /** The player's id. */
  userName = '';
  /**
   * Counts changes of the sound switch in either direction, not clicks on a button of its own.
   */
  clickDebugOpenCount = 0;

  override onLoad(): void {
    const text = appContext.sdk.getStorageSync(LocalStorageEnum.USER_SETTING_STORAGE);
    // With nothing saved, or something other than text, the defaults of `UserSettingData` stay in
    // force.
    if (typeof text === 'string' && text) this.userSettingStorage.readSetting(text);
  }

  override onShow(): void {
    report('show');
    appContext.statisticsMgr.newUserEvent(HallStatisticEnum.HALL_SETTING_SHOW_SUCCESS);
    this.#showSwitches();
    // If no user is stored, the id from an earlier showing is kept, or the empty text, which
    // `copy` ignores.
    this.userName = stored<UserCmd.User>(DataEnum.USER)?.username ?? this.userName;
    this.version.string = versionLine();
    this.userAgreementAndPrivacyNode.active = true;
  }

  /**
   * Reads the switch after it has changed, so `isChecked` is already the new state; the music
   * follows at once.
   */
  setBGMSwitch(): void {
    report('set_bgm');
    const { isChecked } = this.playBackGroundMusicToggle;
    this.userSettingStorage.setBGMSwitch(isChecked);
    if (isChecked) appContext.audioManager.playBgm();
    else appContext.audioManager.stopBgm();
  }

  setEfxSwitch(): void {
    report('set_efx');
    this.userSettingStorage.setEfxSwitch(this.playSoundEffectToggle.isChecked);
    this.clickDebugOpenCount++;
    // The fourteenth change returns here, the fifteenth goes on to store the debug flag.
    if (this.clickDebugOpenCount < CHANGES_TO_DEBUG) return;
    appContext.uiMgr.showToast('开启调试模式成功');
    appContext.sdk.setStorageSync(LocalStorageEnum.DEBUG_MODE, true);
  }

  /**
   * The switches come last because they are drawn from the settings, which must have been reset by
   * then.
   */
  onClickResetGameButton(): void {
    report('click_resetGame');
    this.userSettingStorage.resetUserSetting();
    appContext.audioManager.playBgm();
    this.#showSwitches();
  }

  onClickCopyWXInfoButton(): void {
    report('copy_wxinfo');
    copy(this.wxLable.string);
  }

  onClickCopyMyIDInfoButton(): void {
    report('copy_username');
    copy(this.userName);
  }

  onClickContactusButton(): void {
    report('click_contactus');
    contactSupport();
  }

  onClickPublishedInfoButton(): void {
    report('click_publishedInfo');
    appContext.uiMgr.showUI(UIEnum.PUBLISHED_INFO_DIALOG);
  }

  onClickPrivacy(): void {
    report('click_privacy');
    appContext.uiMgr.showUI(UIEnum.PRIVACY_POLICY_DIALOG);
  }

  onClickUserPolicy(): void {
    report('click_userPolicy');
    appContext.uiMgr.showUI(UIEnum.USER_POLICY_DIALOG);
  }

  /**
   * Deletes nothing itself: the dialog it opens asks for confirmation first. Logging out works in
   * the same way.
   */
  onClickDeleteAccount(): void {
    appContext.uiMgr.showUI(UIEnum.DELETE_ACCOUNT_CONFIRM_DIALOG);
  }

  onClickExitLogin(): void {
    appContext.uiMgr.showUI(UIEnum.EXIT_LOGIN_CONFIRM_DIALOG);
  }

  onClickExitButton(): void {
    report('close');
    appContext.statisticsMgr.newUserEvent(HallStatisticEnum.HALL_SETTING_CLICK_CLOSE);
    appContext.uiMgr.hideUI(UIEnum.SETTING_DIALOG);
  }

  /** Nothing is stored or counted by this: only a press changes a setting. */
  #showSwitches(): void {
    // `Boolean` turns whatever form the setting is kept in into the plain true or false that a
    // toggle takes.
    this.playSoundEffectToggle.isChecked = Boolean(this.userSettingStorage.efxIsOpen);
    this.playBackGroundMusicToggle.isChecked = Boolean(this.userSettingStorage.bgmIsOpen);
  }
}

/**
 * The prefix is part of the recorded name: `report('show')` is counted as `setting_dialog_show`,
 * so changing either part starts a new name in the statistics.
 */
const report = (what: string): void =>
  appContext.statisticsMgr.addQuibIndividualBehavior(`setting_dialog_${what}`);

/** Without a text there is nothing to copy, and nothing to boast of. */
function copy(text: string): void {
  if (!text) return;
  // `tell` returns a function instead of showing the toast, so the message waits until the
  // clipboard call has succeeded or failed.
  const tell = (outcome: string) => () => appContext.uiMgr.showToast(outcome);
  appContext.sdk.setClipboardData(text, tell('内容已复制'), tell('复制失败'));
}

/**
 * The key is the one under which the dialog's bundle hands over its layout.
 */
declare global {
  interface Views {
    SettingDialog: SettingDialog;
  }
}
