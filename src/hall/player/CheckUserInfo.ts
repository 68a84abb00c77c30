import { News } from '../../core/data/News';
import { DataEnum } from '../../core/enums/DataEnum';
import { LoadStatics } from '../../core/LoadStatics';
import { LogUtil } from '../../core/log/LogUtil';
import { uiHelper } from '../../core/ui/uiHelper';
import { StringUtil } from '../../core/util/StringUtil';
import { Component, host, isValid } from '../../engine';
import { ask } from '../../net/ask';
import type { HallCmd, UserCmd } from '../../net/messages';
import { store, stored } from '../../net/store';
import { askForRewards } from '../../rewards/claim/askForRewards';

type Settings = { authSetting?: Record<string, boolean | undefined> } | null;

/** What the WeChat runtime says of the player. */
interface WechatProfile {
  userInfo: {
    nickName: string;
    gender: number;
    city: string;
    province: string;
    country: string;
    avatarUrl: string;
  };
}

/** Drawn by WeChat over everything of ours. */
interface UserInfoButton {
  onTap(run: (result: { errMsg: string }) => void): void;
  destroy(): void;
}

const scopeOf = (settings: unknown) => (settings as Settings)?.authSetting?.['scope.userInfo'];

/**
 * Asks WeChat players for their name and picture and keeps the server's record of them up to date. Other hosts know
 * nothing of their players.
 *
 * WeChat gives a profile only after a touch on a button of its own. That one lies, unseen, over the player's corner.
 */
export class CheckUserInfo extends Component {
  isAuthorize = false;
  /** The runtime has said what the player allows; before that there is no need for a button. */
  isGetSetting = false;

  readonly #profile = new News<HallCmd.UserWxData>(DataEnum.USER_WX_DATA);
  #button: UserInfoButton | null = null;
  /** This runtime has no such button, so the player was asked directly: once a visit is enough. */
  #hasNoButton = false;

  check(): void {
    if (!LoadStatics.isWechat || this.isAuthorize) return;
    appContext.sdk.getSetting((settings) => {
      this.isGetSetting = true;
      this.isAuthorize = scopeOf(settings) === true;
      if (this.isAuthorize) this.#fetchProfile();
      else this.#createButton();
    });
  }

  override update(): void {
    if (!LoadStatics.isWechat) return;
    if (this.isGetSetting) {
      // Nobody shall press it through an open dialog.
      if (appContext.uiMgr.getPopUICount() > 0) this.#destroyButton();
      else this.#createButton();
    }
    if (!this.#profile.arrived()) return;
    const profile = this.#profile.value;
    if (profile && !isKnown(profile)) sendProfile(profile);
  }

  override onDisable(): void {
    this.#destroyButton();
  }

  #createButton(): void {
    if (this.#button || this.isAuthorize || this.#hasNoButton || !isValid(this.node)) return;
    const { windowWidth = 0, windowHeight = 0 } = appContext.sdk.getSystemInfo() ?? {};
    const style = { left: 0, top: 0, width: windowWidth * 0.3, height: windowHeight * 0.2 };
    const button = appContext.sdk.createUserInfoButton('image', 'img/transparent.png', style);
    if (!button) {
      this.#hasNoButton = true;
      this.#askDirectly();
      return;
    }
    this.#button = button as unknown as UserInfoButton;
    this.#button.onTap(({ errMsg }) => {
      if (/ok|OK/.test(errMsg)) this.#fetchProfile(() => this.#accept());
      else this.#refuse();
    });
    // The hall may close while the runtime is still drawing it.
    host.setTimer(() => {
      if (!isValid(this.node)) button.destroy();
    }, 1000);
  }

  #destroyButton(): void {
    this.#button?.destroy();
    this.#button = null;
  }

  #askDirectly(): void {
    LogUtil.log('用户不支持授权按钮');
    const { sdk } = appContext;
    const accept = () => this.#fetchProfile(() => this.#accept());
    sdk.getSetting((settings) => {
      const scope = scopeOf(settings);
      if (scope === undefined) {
        sdk.authorize(accept, () => this.#refuse());
      } else if (scope) {
        LogUtil.log('已授权');
        accept();
      } else {
        this.#refuse();
      }
    });
  }

  #accept(): void {
    this.isAuthorize = true;
    this.#destroyButton();
  }

  /** The button stays, so that the player can think again. */
  #refuse(): void {
    appContext.uiMgr.showToast('授权失败！');
  }

  #fetchProfile(onWritten?: () => void): void {
    appContext.sdk.getUserInfo((result) => {
      const { userInfo } = result as WechatProfile;
      store<HallCmd.UserWxData>(DataEnum.USER_WX_DATA, {
        ...(stored<HallCmd.UserWxData>(DataEnum.USER_WX_DATA) as HallCmd.UserWxData),
        nickName: userInfo.nickName,
        sex: userInfo.gender,
        city: userInfo.city,
        province: userInfo.province,
        country: userInfo.country,
        headIcon: userInfo.avatarUrl,
      });
      onWritten?.();
    });
  }
}

/** Whether the server has the same name, picture and sex. */
function isKnown(profile: HallCmd.UserWxData): boolean {
  const user = stored<UserCmd.User>(DataEnum.USER);
  return (
    StringUtil.areEqual(user?.nickname, profile.nickName) &&
    StringUtil.areEqual(user?.headIcon, profile.headIcon) &&
    user?.sex === profile.sex
  );
}

/** Shows the player the result: the card with the new name, and what they are given for it. */
function sendProfile(profile: HallCmd.UserWxData): void {
  appContext.dataRep.clearContainer(DataEnum.UPDATE_USER_WX_DATA_RESULT);
  const request = appContext.cmdBuilder.createUpdateUserWxData(profile);
  ask(request, DataEnum.UPDATE_USER_WX_DATA_RESULT, () => {
    appContext.uiMgr.showUI(uiHelper.personalInfo);
    askForRewards();
  });
}
