import { LogUtil } from '../../core/log/LogUtil';
import type { LaunchOptions } from '../../core/util/wechat';
import { host } from '../../engine';
import { FriendPaymentData } from '../FriendPaymentData';
import type { PlatformTempData } from '../PlatformTempData';

type Query = NonNullable<LaunchOptions['query']>;

/** What every link says with which the game comes to the foreground. What it leaves out is cleared. */
export function noteLink(data: PlatformTempData, query: Query): void {
  for (const key of ['userName', 'shareType', 'weixinadinfo', 'inviteCode'] as const)
    data[key] = query[key] ?? null;
  if (query.friendPaymentData) data.friendPaymentData = readFriendPayment(query.friendPaymentData);
  data.timestamp = host.now();
}

/** What counts only in the link that has started the game. */
export function noteLaunchLink(data: PlatformTempData, query: Query): void {
  const keys = [
    'politeInviteCode',
    'shareValue',
    'rewardValue',
    'videoAdUnitId',
    'inviteUserId',
    'sceneId',
  ] as const;
  for (const key of keys) data[key] = query[key] ?? null;
  if (query.wxgamecid) data.wxgamecid = query.wxgamecid;
}

/** Anybody can write a link: a broken record must not cost the invitation beside it. */
function readFriendPayment(text: string): FriendPaymentData | null {
  try {
    const { agentDemandNo, nickName } = JSON.parse(text);
    return new FriendPaymentData(agentDemandNo, nickName);
  } catch (error) {
    LogUtil.error('friendPaymentData', error);
    return null;
  }
}
