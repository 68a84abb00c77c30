import { PlatformUtil } from '../core/util/PlatformUtil';

/** Opens the host's chat with the support, where it has one. */
export function contactSupport(): void {
  const { sdk, uiMgr } = appContext;
  if (sdk.enableCustomerService()) sdk.openCustomerServiceConversation();
  else uiMgr.showToast(PlatformUtil.checkWechatEnv() ? '您的微信暂不支持客服功能，请升级微信' : '暂未开启~');
}
