import { host } from '../../engine';
import { PlatformCodeEnum } from '../enums/PlatformCodeEnum';

/** Which host the client runs on. */
export const PlatformUtil = {
  /** The start-up of the QQ H5 page sets it. */
  isQQH5: false,

  checkWechatEnv(): boolean {
    return host.isWechat;
  },

  get isIos(): boolean {
    return globalThis.appContext?.sdk?.getSystemInfo()?.platform === 'ios';
  },

  get isQQH5Platform(): boolean {
    return host.isBrowser && PlatformUtil.isQQH5;
  },

  get isNativeAndroid(): boolean {
    return host.isNative && host.os === 'Android';
  },

  get isNativeIOS(): boolean {
    return host.isNative && host.os === 'iOS';
  },

  getPlatformNumber(): PlatformCodeEnum {
    if (!host.isWechat) {
      return PlatformUtil.isQQH5Platform ? PlatformCodeEnum.QQH5 : PlatformCodeEnum.WECHAT_ANDOIRD;
    }
    if (PlatformUtil.isIos) return PlatformCodeEnum.WECHAT_IOS;
    return host.isNative ? PlatformCodeEnum.WECHAT_PC : PlatformCodeEnum.WECHAT_ANDOIRD;
  },

  /** The platform's part of the ad-report addresses. */
  get platformNumber(): number {
    return host.isWechat ? 10 : 13;
  },
};
