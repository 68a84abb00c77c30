/** The two ways in which WeChat lets the game's makers and a player reach each other: support chat and reminders. */
import { BonusCode } from '../../core/enums/BonusCode';
import { LogUtil } from '../../core/log/LogUtil';
import { GeneralUtil } from '../GeneralUtil';
import type { HostResult } from '../ISdk';
import type { Wx } from './wx';

/** A runtime that does not tell its version counts as new enough. */
export function isAtLeast(version: string): boolean {
  // Without a comparison result, `?? 0` counts as equal and passes.
  return (GeneralUtil.compareVersion(appContext.sdk.getSystemInfo()?.SDKVersion, version) ?? 0) >= 0;
}

export function openSupportChat(wx: Wx, showCard: boolean, onSuccess?: HostResult, path?: string): void {
  const device = appContext.sdk.getSystemInfo();
  // Only a warning: on other platforms the chat is still tried.
  if (device && !['ios', 'android'].includes(device.platform)) {
    LogUtil.warn('设备不是安卓或者iphone，可能不能使用客服功能');
  }
  // Thrown before anything opens; inside `withWx` this is logged and leads to `otherwise`.
  if (!wx.openCustomerServiceConversation) throw new Error('this runtime has no customer service');
  // The card is optional in two steps: without `showCard` its fields are left out, and with it a
  // missing share record gives an empty title and image. `path` counts only together with the
  // card.
  const card = showCard ? appContext.configHelper.getShareInfo(BonusCode.CUSTOMER_AWARD) : null;
  wx.openCustomerServiceConversation({
    ...(showCard && {
      showMessageCard: true,
      sendMessageTitle: card?.title ?? '',
      sendMessageImg: card?.imgUrl ?? '',
    }),
    ...(showCard && path && { sendMessagePath: path }),
    success(result: unknown) {
      LogUtil.log('CustomerServiceConversation Success');
      onSuccess?.(result);
    },
    fail: () => LogUtil.log('CustomerServiceConversation Fail'),
    complete: () => LogUtil.log('CustomerServiceConversation complete'),
  });
}

/**
 * Exactly one of the callbacks is chosen once the runtime reports success; an unsupported runtime
 * or a failed request calls neither.
 */
export function askForReminder(
  wx: Wx,
  tmplIds: string[],
  onAccepted?: HostResult,
  onRefused?: HostResult,
): void {
  const { statisticsMgr, uiMgr } = appContext;
  if (!wx.requestSubscribeMessage || !isAtLeast('2.4.4')) {
    uiMgr.showToast('您的微信暂不支持订阅功能，请升级微信');
    return;
  }
  wx.requestSubscribeMessage({
    tmplIds,
    success(answer) {
      LogUtil.log('request subscribe message success: ', answer);
      // The first template alone decides. With several ids, the answers to the others reach the
      // callback but do not change the choice, and an empty list counts as refused.
      const isAccepted = answer[tmplIds[0]] === 'accept';
      for (const event of isAccepted ? ['订阅_点击允许', '订阅_成功订阅'] : ['订阅_点击取消'])
        statisticsMgr.sendEvent(event);
      (isAccepted ? onAccepted : onRefused)?.(answer);
      // Runs after a refusal too, since a successful request only means that the player has
      // answered.
      reportAnswer();
    },
    fail: ({ errCode, errMsg }) => LogUtil.log('request subscribe message fail: ', errCode, errMsg),
  });
}

/**
 * Does nothing where the configuration has no address. The reply is only logged, so a failed post
 * does not affect the player.
 */
function reportAnswer(): void {
  const address = appContext.configHelper.getGameConfigData().pipData?.subscribeUrl;
  if (!address) return;
  const body = { openId: appContext.userHelper.myUserName };
  appContext.sdk.wxRequestPost(address, body, (code, reply) => {
    if (code === 0 && reply) LogUtil.log('postSubscribeInfoToService success');
  });
  LogUtil.log('request subscribe: ', address, body);
}
